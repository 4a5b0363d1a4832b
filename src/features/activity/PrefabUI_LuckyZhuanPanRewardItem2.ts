/*
 * Shows a reward of the total-draw track and lets the player claim it with a tap. Rendering asks
 * the progress data whether the row is claimable or already taken, and switches the effects to
 * match. The same question is asked again on a tap, so the claim depends on the current state and
 * not on what was last drawn.
 */
import { bindView, type Node, tween, tweens } from '#engine';
import { claim } from '#features/common/claim';
import type { ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_LuckyZhuanPanRewardItem2 } from '#views';
import { LuckyZhuanPanManager } from './LuckyZhuanPanManager.ts';

/** Path of the light that sweeps over a claimable reward. */
const SWEEP = { from: { x: -62, y: 52 }, to: { x: 65, y: -54 }, seconds: 0.6 };

/** A reward for a total number of draws. */
export class PrefabUI_LuckyZhuanPanRewardItem2 extends ListItemRender<ActivityRewardRow> {
  private view!: auto_PrefabUI_LuckyZhuanPanRewardItem2;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_item, () => this.onTapSelf());
  }

  protected override onItemDisable(): void {
    this.showClaimable(false);
  }

  protected override onRender(row: ActivityRewardRow): void {
    const { view, part } = this;
    const isClaimable = part?.isClaimable(row) ?? false;
    // Only the first item of the reward is shown. An empty reward falls back to id 0 and number 0.
    const [[id, num] = [0, 0]] = row.reward;
    this.setText(view.lb_totalCOunt, row.special);
    view.nd_gotReward.active = part?.isProgressRwdGot(row.id) ?? false;
    // The item's own tip is turned off while the reward can be claimed, as a tap then means a
    // claim.
    view.ItemIcon.get(ItemComponent)?.show({ id, num, isShowTip: !isClaimable });
    this.showClaimable(isClaimable);
  }

  private get part() {
    return LuckyZhuanPanManager.getInstance().progressRwdSubActivityData;
  }

  /**
   * Runs with false as well, because a cell can be rendered again for a row that is not claimable
   * and must then lose the effects of the previous one.
   */
  private showClaimable(on: boolean): void {
    const { spine_canReward, nd_mask, nd_item, img_light } = this.view;
    spine_canReward.active = on;
    nd_mask.active = on;
    const wobble = nd_item.get(RotaComp2D);
    if (on) wobble?.play();
    else wobble?.stop();
    sweep(img_light, on);
  }

  private onTapSelf(): void {
    const { data, part } = this;
    if (data && part?.isClaimable(data)) claim((done) => part.reqProgressRwd(data.id, done));
  }
}

function sweep(light: Node, on: boolean): void {
  // Stops the running sweep first, so that repeated renders do not stack endless tweens on one
  // light.
  tweens.stopTarget(light);
  if (on) tween(light).set(SWEEP.from).to(SWEEP.seconds, SWEEP.to).forever().start();
}
