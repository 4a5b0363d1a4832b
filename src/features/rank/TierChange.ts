/*
 * Plays the change of a tier icon as one tween sequence: the old icon grows, stays and shrinks to
 * nothing, then the new one grows in its place. The idle effects are off meanwhile and return just
 * before `done` is called. Disabling the component stops the sequence, and `done` is then not
 * called.
 */
import { bindView, Skeleton, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';
import { PositionAnimComp2D } from '#ui/motion/PositionAnimComp2D';
import { showSpine } from '#ui/motion/showSpine';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_RankCompeSeasonStartPane } from '#views';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';

/** Seconds for which the tier's icon grows, stays and shrinks. */
export const CHANGE = { grow: 0.3, stay: 0.6, shrink: 0.2 };

type View = Pick<
  auto_PrefabUI_RankCompeSeasonStartPane,
  'nd_rankIcon' | 'nd_float' | 'icon_rankLv' | 'lb_rankLv' | 'spine_light' | 'spine_change' | 'par_xingxing'
>;

/** Animates the change from one tier's icon to another. */
export class TierChange extends UINodeComponent {
  /**
   * Bound in `onLoad`, so `play` must not be called earlier.
   */
  private view!: View;

  override onLoad(): void {
    this.view = bindView<View>(this.node);
  }

  override onEnable(): void {
    this.reuse();
  }

  override onDisable(): void {
    // Without this the remaining steps could still change the nodes and call `done` after the
    // component is disabled.
    tweens.stopTarget(this.view.nd_rankIcon);
    this.dispose();
  }

  /** With `celebrates` the new tier appears in a burst of light. */
  play(from: number, to: number, celebrates: boolean, done: () => void): void {
    const { nd_rankIcon, spine_change, spine_light } = this.view;
    // Has to precede `showSpine`, because it switches `spine_light` off.
    this.rest(false);
    this.show(from);
    // Hides the burst of an earlier run; without `celebrates` it stays hidden.
    spine_change.active = false;
    showSpine(spine_light, 'idle');
    playSound('bossShow');
    // The tween runs on `nd_rankIcon`, the target that `onDisable` stops. The steps take 0.3 + 0.6
    // + 0.2 + 0.3 = 1.4 seconds, with the swap after 1.1.
    tween(nd_rankIcon.setScale(0))
      .to(CHANGE.grow, { scale: 1 }, { easing: 'backOut' })
      .delay(CHANGE.stay)
      .call(() => playSound('rankNewSeason'))
      .to(CHANGE.shrink, { scale: 0 })
      .call(() => {
        // The scale is 0 at this moment, so the swap of picture and name is not seen.
        this.show(to);
        if (celebrates) showSpine(spine_change);
      })
      .to(CHANGE.grow, { scale: 1 }, { easing: 'backOut' })
      .call(() => {
        this.rest(true);
        done();
      })
      .start();
  }

  private show(tier: number): void {
    this.setSpriteFrame(this.view.icon_rankLv, `rankLvIcon_${tier}`);
    this.setText(this.view.lb_rankLv, RankCompetionUtil.getRankName(tier, RankCompetionManager.getInstance().season));
  }

  /** The idle effects after the animation: floating, light and stars. */
  private rest(on: boolean): void {
    const { nd_float, spine_light, par_xingxing } = this.view;
    const floating = nd_float.get(PositionAnimComp2D);
    if (floating) floating.enabled = on;
    par_xingxing.active = on;
    spine_light.active = on;
    if (on) spine_light.get(Skeleton)?.play('idle', { loop: true });
  }
}
