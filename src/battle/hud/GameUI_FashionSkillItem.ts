/*
 * Draws a fashion skill's icon, quality background and charge bar, and lights its effect node
 * while the skill's isNeedUse is set.
 */
import { bindView } from '#engine';
import { FashionJson } from '#shell/tables/FashionJson';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_GameUI_FashionSkillItem } from '#views';
import type { FashionSkill } from '../heroes/FashionSkill.ts';

/** The icon of a fashion skill with its charge. */
export class GameUI_FashionSkillItem extends UINodeComponent {
  refreshView({ id, progress, isNeedUse }: FashionSkill): void {
    const view = bindView<auto_GameUI_FashionSkillItem>(this.node);
    this.setSpriteFrame(view.icon, `fashionSkillIcon_${id}`);
    // A skill without a table row gets the background of quality 1.
    this.setSpriteFrame(view.icon_bg, `fashionSkillQuality_${FashionJson.getData(id)?.quality ?? 1}`);
    this.setProgress(view.pb_cd, progress);
    view.sp.active = isNeedUse;
  }
}
