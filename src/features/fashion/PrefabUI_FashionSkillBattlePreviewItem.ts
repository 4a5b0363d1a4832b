/*
 * Draws one row of the battle panel from a FashionSkill. The battle object supplies the name and
 * the charge text, while quality and star level come from the fashion that owns the skill.
 */
import type { FashionSkill } from '#battle/heroes/FashionSkill';
import { bindView } from '#engine';
import { Language } from '#shell/text/Language';
import { toRoman } from '#shell/text/numbers';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_FashionSkillBattlePreviewItem } from '#views';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { FashionUtil } from './FashionUtil.ts';

/** An equipped fashion skill during a battle: its level and its charge. */
export class PrefabUI_FashionSkillBattlePreviewItem extends UINodeComponent {
  updateView({ id, c, cdStr }: FashionSkill): void {
    const view = bindView<auto_PrefabUI_FashionSkillBattlePreviewItem>(this.node);
    // If no fashion is found, quality and level both fall back to 1, so the name ends in the
    // numeral for 1.
    const fashion = FashionUtil.getFashionInfoByFashionSkillId(id);
    view.FashionSkillIcon.get(FashionSkillComponent)?.show({ id, quality: fashion?.c.quality ?? 1 });
    this.setText(view.lb_name, `${Language.getStrByStr(c.name)} ${toRoman(fashion?.fashionStarLevel ?? 1)}`);
    this.setText(view.lb_cd, cdStr);
  }
}
