/*
 * Shows seven sign-in cells and redraws them on opening and on each sign-in refresh event. A tap
 * sends the claim request, and the event then brings the new state to the cells.
 */
import { bindView, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { drawSignDays } from '#features/common/drawSignDays';
import { GameEvent } from '#shell/events/GameEvent';
import type { auto_PrefabUI_WuhuiSignPanel } from '#views';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityQiandaoInfo } from './SubActivityQiandaoInfo.ts';

/** The seven-day sign-in of an activity. */
export class PrefabUI_SubActivitySingPanel extends SubActivityPanel<SubActivityQiandaoInfo> {
  private view!: auto_PrefabUI_WuhuiSignPanel;
  private days: Node[] = [];

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.days = ([1, 2, 3, 4, 5, 6, 7] as const).map((day) => this.view[`nd_item${day}`]);
  }

  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_SIGN_REFRESH, () => this.refreshView());
    for (const cell of this.days) {
      // The request carries no day, so a tap on any of the seven cells asks for the same thing.
      this.onTapEvent(cell.find('img_touch'), () => claim((done) => this.info.reqSingReward(done)));
    }
    this.refreshView();
  }

  private refreshView(): void {
    // Without sign-in data both numbers are 0. With `claimedDay` 3, the test holds for days 1 to 3
    // and fails for 4.
    const { day = 0, claimedDay = 0 } = this.info.p ?? {};
    drawSignDays(this.days, this.info.getRewards(), day, (one) => one <= claimedDay);
  }
}
