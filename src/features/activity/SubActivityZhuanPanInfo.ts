import type { game } from '#proto';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ActivityUtil } from './ActivityUtil.ts';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** The wheel's draw state: the count towards the guaranteed grand prize, and the result of the last request. */
export class SubActivityZhuanPanInfo extends SubActivityBaseInfo<game.ActOfDraw> {
  /** The slots won, in draw order. Kept until their prizes have been shown. */
  zhuanPanAwardIndexs: readonly number[] = [];

  /** Slots in the first push, at login, are from an earlier draw and have been shown already. */
  override resetProxy(p: game.ActOfDraw): void {
    const isFirst = this.p === null;
    super.resetProxy(p);
    if (isFirst || p.awardIndex.length === 0 || `${p.awardIndex}` === `${this.zhuanPanAwardIndexs}`) return;
    this.zhuanPanAwardIndexs = p.awardIndex;
    eventer.emit(GameEvent.EVENT_ACTIVITY_ZHUAN_PAN_DRAW_SUCCESS);
  }

  /** Draws since the last grand prize. */
  get zhuanPanCurCount(): number {
    return this.p?.cur ?? 0;
  }

  isZhuanPanDraw(slot: number): boolean {
    return this.zhuanPanAwardIndexs.includes(slot);
  }

  /** Returns the slots won and clears them, so that an identical next result is recognised as new. */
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
