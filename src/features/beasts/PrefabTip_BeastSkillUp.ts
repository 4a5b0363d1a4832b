/*
 * Fills a popup from a beast id and the stage its skill has reached: artwork chosen by quality,
 * the effect text of that stage, and the old and new stage labels. An id without a table row
 * leaves the view as it was.
 */
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { bindView } from '#engine';
import { MythicalBeastJson } from '#shell/tables/MythicalBeastJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_BeastSkillUp } from '#views';
import { showBeast } from './beastLooks.ts';

/** Announces a new stage of a beast's skill. */
export class PrefabTip_BeastSkillUp extends UIBase {
  override onUIOpen({ id, skillLv }: { id: number; skillLv: number }): void {
    const view = bindView<auto_PrefabTip_BeastSkillUp>(this.node);
    const beast = MythicalBeastJson.getData(id);
    if (!beast) return;
    this.setSpriteFrame(view.img_di, `heroQualityDizuo_${beast.quality}`);
    this.setSpriteFrame(view.img_light2, `heroQualityLight2_${beast.quality}`);
    this.setSpriteFrame(view.img_light, `heroQualityLight_${beast.quality}`);
    showBeast(view.icon, id);
    this.setRichText(view.rt_desc, BeastSkillUtil.getSkillEffectStr(beast.skillId, skillLv));
    // The old stage is derived, not passed in: with skillLv 3 the labels show 2 and 3.
    this.setText(view.lb_old, Language.getStrByStr('{lv}阶', { lv: skillLv - 1 }));
    this.setText(view.lb_new, Language.getStrByStr('{lv}阶', { lv: skillLv }));
  }
}
