/*
 * Shows seven day cells and claims the sign-in reward when one is tapped. The cells are collected
 * once at load; opening the panel and each sign-in event then redraw them from the manager's
 * `sevenSignProxy`.
 */
import { bindView, type Node } from '#engine';
import { claim } from '#features/common/claim';
import { drawSignDays } from '#features/common/drawSignDays';
import { GameEvent } from '#shell/events/GameEvent';
import { SysJson } from '#shell/tables/SysJson';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_NewPlayerSignPanel } from '#views';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';

/** `Sys` row with the rewards of each day. */
const REWARDS = 20;

/** The seven-day sign-in of the new-player programme. */
export class PrefabUI_NewPlayerSignPanel extends UIBase {
  private days: Node[] = [];

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_NewPlayerSignPanel>(this.node);
    this.days = ([1, 2, 3, 4, 5, 6, 7] as const).map((day) => view[`nd_item${day}`]);
  }

  override onUIOpen(): void {
    this.initEvent(GameEvent.EVENT_REFRESH_SEVENSIGH, () => this.refreshView());
    for (const cell of this.days) this.onTapEvent(cell.find('img_touch'), () => this.onTapItem());
    this.refreshView();
  }

  private refreshView(): void {
    // Until a record has arrived, day 0 and an empty claimed list are drawn, so no day counts as
    // claimed.
    const { day = 0, claimedDay = [] } = NewPlayerActiveManager.getInstance().sevenSignProxy ?? {};
    const rewards = SysJson.getData(REWARDS)?.arr3 ?? [];
    drawSignDays(this.days, rewards, day, (one) => claimedDay.includes(one));
  }

  /**
   * Takes no day: a tap on any cell sends the same request.
   */
  private onTapItem(): void {
    claim((done) => NewPlayerActiveManager.getInstance().reqSevenSingReward(done));
  }
}
