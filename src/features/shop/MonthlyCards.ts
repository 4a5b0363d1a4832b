import type { game } from '#proto';
import { EShopCardId, type EVipPrivilege } from '#shell/data/ShopConst';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { privilegeOf } from '#shell/rules/privileges';
import type { ShopItemRow } from '#shell/tables/ShopItemJson';
import type { ShopInfo } from './ShopInfo.ts';

/** The privileges of the active monthly cards. */
export class MonthlyCards {
  /** Rows of the cards active at the last push or expiry. Unlike the catalogue, they are not reset at midnight. */
  private active: readonly ShopItemRow[] = [];
  private expiry: Disposable | null = null;

  constructor(private readonly getShopInfo: (id: number) => ShopInfo | undefined) {}

  /** An end time of 0 leaves that card's known end unchanged. */
  refreshCardInfo({ normalEndTime, superEndTime }: game.MonthlyCard): void {
    const [normal, best] = [this.getShopInfo(EShopCardId.normal), this.getShopInfo(EShopCardId.super)];
    if (normalEndTime) normal?.setEndTime(normalEndTime);
    if (superEndTime) best?.setEndTime(superEndTime);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
    this.refreshShopCardAttr();
  }

  /** Recomputes the privileges, and schedules itself for the next expiry. */
  refreshShopCardAttr(): void {
    const cards = [EShopCardId.normal, EShopCardId.super].flatMap((id) => this.getShopInfo(id) ?? []);
    const active = cards.filter(({ isActive }) => isActive);
    this.active = active.map(({ c }) => c);
    this.clear();
    if (active.length > 0) {
      const nextEnd = Math.min(...active.map(({ endTime }) => endTime));
      this.expiry = time.when(nextEnd, () => this.refreshShopCardAttr());
    }
    eventer.emit(GameEvent.EVENT_REFRESH_SHOPCARD);
  }

  getCardAttribute(kind: EVipPrivilege): number {
    return privilegeOf(this.active, kind);
  }

  clear(): void {
    this.expiry?.dispose();
    this.expiry = null;
  }
}
