import type { game } from '#proto';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ActivityUtil } from './ActivityUtil.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** The wheel: how far it is from its grand prize, and what the last turns won. */
export class SubActivityZhuanPanInfo extends SubActivityBaseInfo<game.ActOfDraw> {
  /** Slots in the order of the turns, until the player has seen their prizes. */
  zhuanPanAwardIndexs: readonly number[] = [];

  /** Only the reply to a draw names slots. Those told at the login were won, and shown, before. */
  override resetProxy(p: game.ActOfDraw): void {
    const isFirst = this.p === null;
    super.resetProxy(p);
    if (isFirst || p.awardIndex.length === 0 || `${p.awardIndex}` === `${this.zhuanPanAwardIndexs}`) return;
    this.zhuanPanAwardIndexs = p.awardIndex;
    eventer.emit(GameEvent.EVENT_ACTIVITY_ZHUAN_PAN_DRAW_SUCCESS);
  }

  /** Turns since the last grand prize. */
  get zhuanPanCurCount(): number {
    return this.p?.cur ?? 0;
  }

  isZhuanPanDraw(slot: number): boolean {
    return this.zhuanPanAwardIndexs.includes(slot);
  }

  /** Gives the slots that wait to be shown: the next draw may win the same. */
  takeAwards(): readonly number[] {
    const slots = this.zhuanPanAwardIndexs;
    this.zhuanPanAwardIndexs = [];
    return slots;
  }

  override isRed(): boolean {
    const costItemId = ActivityUtil.getSubActivityDrawCostItemId(this.mainActivityId);
    return costItemId !== null && ItemManager.getInstance().hasEnough(costItemId, 1);
  }
}
