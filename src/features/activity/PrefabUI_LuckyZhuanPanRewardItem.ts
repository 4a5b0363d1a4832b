/*
 * Draws one prize and lights it up for a short time when it is won. `updateView` stores the slot
 * number, which `updateViewForSelect` later needs to decide on the star effect. Each path that
 * clears the highlight also cancels its timer.
 */
import { bindView, Particles } from '#engine';
import { GRAND } from '#shell/rules/wheel';
import type { WheelDrawRow } from '#shell/tables/WheelDrawJson';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_LuckyZhuanPanRewardItem } from '#views';

/** Seconds for which a won slot stays highlighted. */
const LIT = 2;

/** A slot of the wheel. */
export class PrefabUI_LuckyZhuanPanRewardItem extends UINodeComponent {
  private slot = GRAND;

  private get view(): auto_PrefabUI_LuckyZhuanPanRewardItem {
    return bindView(this.node);
  }

  updateView([id, num]: WheelDrawRow['dropWeight'][number], slot: number): void {
    this.slot = slot;
    this.view.ItemIcon.get(ItemComponent)?.show({ id, num });
    this.view.nd_bigAward.active = slot === GRAND;
    this.hideRewardSelected();
  }

  /** Highlights the slot as won. */
  updateViewForSelect(): void {
    const { img_select, star } = this.view;
    img_select.active = true;
    star.active = this.slot === GRAND;
    if (star.active) star.get(Particles)?.play();
    // Drops the timer of an earlier win, which would otherwise end this highlight too soon.
    this.unscheduleAllCallbacksExtend();
    // The panel shows the prizes 1.5 seconds after the stop, so the highlight outlasts that moment
    // by 0.5 seconds.
    this.scheduleOnceExtend(() => this.hideRewardSelected(), LIT);
  }

  hideRewardSelected(): void {
    this.unscheduleAllCallbacksExtend();
    const { img_select, star } = this.view;
    img_select.active = false;
    star.active = false;
  }

  /**
   * A slot that is hidden while lit would otherwise come back still highlighted.
   */
  override onDisable(): void {
    this.hideRewardSelected();
  }
}
