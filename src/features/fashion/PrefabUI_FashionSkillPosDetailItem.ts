import { bindView, Layout } from '#engine';
import { SKILLS_PER_SLOT } from '#shell/rules/fashionGrowth';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { showCopies } from '#ui/lists/showCopies';
import type { auto_PrefabUI_FashionSkillPosDetailItem } from '#views';
import { FashionManager } from './FashionManager.ts';
import { FashionUtil } from './FashionUtil.ts';
import { PrefabUI_FashionSkillDescItem } from './PrefabUI_FashionSkillDescItem.ts';
import type { SkillSlot } from './PrefabUI_FashionSkillPosItem.ts';

/** Above and below the skills together. */
const MARGIN = 24;

/** All that a slot brings into battle. */
export class PrefabUI_FashionSkillPosDetailItem extends ListItemRender<SkillSlot> {
  protected override onRender({ index, skills }: SkillSlot): void {
    const view = bindView<auto_PrefabUI_FashionSkillPosDetailItem>(this.node);
    const fashions = FashionManager.getInstance();
    const flag = fashions.getSkillSlotFashionSkillFlagByPosIdx(index + 1);
    view.img_empty.active = !flag;
    view.img_flagBg.active = Boolean(flag);
    if (flag) {
      this.setSpriteFrame(view.img_flagBg, `fashion_flagBg_${flag}`);
      this.setSpriteFrame(view.icon_flag, `attr_bigFlag_${flag}`);
    }
    const places = Array.from({ length: SKILLS_PER_SLOT }, (_, i) => ({
      fashion: FashionUtil.getFashionInfoByFashionSkillId(skills[i] ?? 0),
    }));
    showCopies(view.skill, places, (line, place) => line.get(PrefabUI_FashionSkillDescItem)?.onBaseRender(place));
    view.nd_skills.get(Layout)?.refresh();
    this.node.height = view.nd_skills.height + MARGIN;
  }
}
