/*
 * Draws one level of a fashion's skill, bright when reached and dimmed with a lock when not. The
 * icon and lock come from the fashion, the text from the skill's configuration for this level.
 */
import { bindView } from '#engine';
import { Language } from '#shell/text/Language';
import { toRoman } from '#shell/text/numbers';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_FashionSkillDetailItem } from '#views';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { FashionUtil } from './FashionUtil.ts';

interface SkillLevel {
  fashionInfo: FashionInfo;
  level: number;
  isPreView: boolean;
}

const [REACHED, LOCKED] = ['#43789E', '#637384'];

/** One level of a fashion's skill: its effect, and whether the fashion has reached it. */
export class PrefabUI_FashionSkillDetailItem extends ListItemRender<SkillLevel> {
  protected override onRender({ fashionInfo, level, isPreView }: SkillLevel): void {
    const view = bindView<auto_PrefabUI_FashionSkillDetailItem>(this.node);
    const { c, fashionSkillConf: skill, fashionStarLevel } = fashionInfo;
    // With 3 stars, levels 1 to 3 are reached and level 4 is locked. A preview counts every level
    // as reached.
    const isReached = isPreView || fashionStarLevel >= level;
    view.img_light.active = isReached;
    for (const part of [view.img_dark, view.icon_Mask, view.img_lock]) part.active = !isReached;
    this.setSpriteFrame(view.icon_Mask, `bulletQuality_${c.quality}`);
    view.FashionSkillIcon.get(FashionSkillComponent)?.show({
      id: c.skillId,
      quality: c.quality,
      isInteractable: false,
    });
    // Without a configuration the icon and the lock are still drawn, but the name and description
    // are left untouched.
    if (!skill) return;
    this.setText(view.lb_name, `${Language.getStrByStr(skill.name)} ${toRoman(level)}`);
    // Level 2 reads effectDesc2. The cast names one of these keys just to satisfy the type
    // checker.
    const text = skill[`effectDesc${level}` as 'effectDesc1'];
    this.setRichText(view.rt_desc, FashionUtil.getFashionSkillDesc(text, isReached ? REACHED : LOCKED));
  }
}
