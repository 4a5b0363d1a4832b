/*
 * Fills the popup for a new altar rank and plays its sound and animation. The rank is read from
 * `BeastManager` on opening, so the popup must be opened after the new rank has been stored there.
 */
import { bindView, Label } from '#engine';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_JiTanUpTip } from '#views';
import { BeastManager } from './BeastManager.ts';
import { BeastUtil, RANK_PERKS } from './BeastUtil.ts';
import { playGlory } from './beastLooks.ts';

/** Announces a new altar rank. */
export class PrefabUI_JiTanUpTip extends UIBase {
  override onUIOpen(): void {
    const view = bindView<auto_PrefabUI_JiTanUpTip>(this.node);
    const { stage = 1 } = BeastManager.getInstance().alterInfo;
    const name = view.lb_name.get(Label);
    playSound('win');
    this.setSpriteFrame(view.img_jitan, `jitanIcon_${stage}`);
    this.setText(view.lb_name, BeastUtil.getAltarName(stage));
    if (name) name.outlineColor = BeastUtil.getStageColor(stage);
    // Ranks start at 1 and the array at 0, so rank 2 reads index 1. A rank without an entry uses
    // the one at index 3.
    this.setText(view.lb_desc, Language.getStrByStr(RANK_PERKS[stage - 1] ?? RANK_PERKS[3]));
    playGlory(view.spine);
  }
}
