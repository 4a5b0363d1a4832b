import { type Timer, timers } from '#engine';
import type { game } from '#proto';
import { EVipPrivilege } from '#shell/data/cardPlaces';
import { EShopCardId } from '#shell/data/ShopConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { VipPrivilegeJson } from '#shell/tables/VipPrivilegeJson';
import type { ShopInfo } from './ShopInfo.ts';

/** Privileges that the two cards grant under names of their own, and that count together. */
const TOGETHER: { readonly [Privilege in EVipPrivilege]?: readonly EVipPrivilege[] } = {
  [EVipPrivilege.maxHp]: [EVipPrivilege.maxHp, EVipPrivilege.maxHp2],
  [EVipPrivilege.maxHp2]: [EVipPrivilege.maxHp, EVipPrivilege.maxHp2],
  [EVipPrivilege.addSweep]: [EVipPrivilege.addSweep, EVipPrivilege.addSweep2],
  [EVipPrivilege.addSweep2]: [EVipPrivilege.addSweep, EVipPrivilege.addSweep2],
};

/** What the monthly cards grant while they last. */
export class MonthlyCards {
  /** Sums over the active cards. */
  private cardAtribute = new Map<number, number>();
  private expiry: Timer | null = null;

  constructor(private readonly getShopInfo: (id: number) => ShopInfo | undefined) {}

  /** 0 leaves a card's end as it is. */
  refreshCardInfo({ normalEndTime, superEndTime }: game.MonthlyCard): void {
    const [normal, best] = [this.getShopInfo(EShopCardId.normal), this.getShopInfo(EShopCardId.super)];
    if (normal && normalEndTime) normal.endTime = normalEndTime;
    if (best && superEndTime) best.endTime = superEndTime;
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
    this.refreshShopCardAttr();
  }

  /** Now, and again whenever a card runs out. */
  refreshShopCardAttr(): void {
    const active = [EShopCardId.normal, EShopCardId.super].flatMap((id) => {
      const card = this.getShopInfo(id);
      return card?.isActive ? [card] : [];
    });
    this.cardAtribute = new Map();
    for (const id of active.flatMap(({ c }) => c.privileges ?? [])) {
      const value = VipPrivilegeJson.getData(id)?.privilegeValue ?? 0;
      this.cardAtribute.set(id, (this.cardAtribute.get(id) ?? 0) + value);
    }
    this.clear();
    const left = Math.min(...active.map(({ endTime }) => time.getLeftTime(endTime)));
    if (active.length > 0) this.expiry = timers.afterReal(left, () => this.refreshShopCardAttr(), this);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOPCARD);
  }

  getCardAttribute(privilege: EVipPrivilege): number {
    return (TOGETHER[privilege] ?? [privilege]).reduce((sum, id) => sum + (this.cardAtribute.get(id) ?? 0), 0);
  }

  clear(): void {
    this.expiry?.dispose();
    this.expiry = null;
  }
}
