/*
 * Supplies the base counter with the tower voucher count, its limit and the time of the next
 * voucher. A tower event redraws it through refreshStamina(), and the add button opens the
 * voucher's sources.
 */
import type { Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { towerRules } from '#shell/rules/modes';
import { type Refill, RefillCounter } from './RefillCounter.ts';
import { openItemSources } from './UICommon_MyProp.ts';

/**
 * Pads to at least two digits and never cuts: 5 becomes "05", 120 stays "120".
 */
const two = (value: number): string => String(value).padStart(2, '0');

/** The counter of tower vouchers, with a button that leads to their sources. */
export class UICommon_MyTowerVoucher extends RefillCounter {
  btn_add: Node | null = null;
  isJumpClossAll = true;

  override onLoad(): void {
    // Stays subscribed while disabled; refreshStamina() then does nothing, and onEnable() catches
    // up.
    eventer.on(GameEvent.EVENT_REFRESH_TOWER, this.refreshStamina, this);
    this.btn_add?.on('click', this.onAddHandler, this);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  onAddHandler(): void {
    openItemSources(EItemID.TowerVoucher, this.isJumpClossAll);
  }

  protected state(): Refill {
    const items = ItemManager.getInstance();
    return { count: items.getNum(EItemID.TowerVoucher), max: towerRules.mostVouchers(), next: items.towerNextTime };
  }

  protected request(): void {
    ItemManager.getInstance().reqRefreshTower();
  }

  /** Two hours read "120:00". */
  protected timeText(seconds: number): string {
    // Minutes are not carried into hours: 7265 seconds give 121 minutes and 5 seconds, "121:05".
    return `${two(Math.floor(seconds / 60))}:${two(Math.floor(seconds % 60))}`;
  }
}
