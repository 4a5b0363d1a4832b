/*
 * Fills the unlock announcement from the beast it is given, plays its sound and animations, and
 * keeps the opener's callback until the tip closes.
 */
import { BeastSkillUtil } from '#battle/heroes/beasts/BeastSkillUtil';
import { bindView, tween, tweens } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_MythicalBeastUnlockTip } from '#views';
import type { BeastInfo } from './BeastInfo.ts';
import { playGlory, showBeast } from './beastLooks.ts';

interface Opening {
  info: BeastInfo;
  /** Called when the tip closes. */
  cb?: () => void;
}

/** Announces a newly unlocked guardian beast. */
export class PrefabUI_MythicalBeastUnlockTip extends UIBase {
  private cb: (() => void) | undefined;

  override onUIOpen({ info, cb }: Opening): void {
    const view = bindView<auto_PrefabUI_MythicalBeastUnlockTip>(this.node);
    this.cb = cb;
    playSound('beastCombine');
    this.setText(view.lb_name, info.name);
    // A quality without a colour of its own gets white.
    this.setTextColor(view.lb_name, GameConsts.getColorByQuality(info.quality) ?? 0xffffff);
    this.setSpriteFrame(view.back, `heroQualityLight2_${info.quality}`);
    this.setRichText(view.lb_desc, BeastSkillUtil.getSkillEffectStr(info.c.skillId, info.skillLv));
    showBeast(view.icon, info.id);
    // Ends a tween left from an earlier opening, so that two do not scale the node at once.
    tweens.stopTarget(view.back);
    tween(view.back.setScale(0)).to(0.5, { scale: 1 }, { easing: 'backOut' }).start();
    playGlory(view.spine);
  }

  protected override doUIclose(): void {
    const { cb } = this;
    // Cleared before the call, so a callback that opens this tip again keeps its new `cb`, and a
    // second close does not repeat the old one.
    this.cb = undefined;
    cb?.();
  }
}
