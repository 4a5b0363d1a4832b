import type { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SaveManager } from '#shell/save/SaveManager';
import { ui } from '#ui/panels/ui';
import { ShopLimitGiftInfo } from './ShopLimitGiftInfo.ts';

/** The limited-time gifts that the server offers, and which of them are new to the player. */
export class LimitGifts {
  /** Keys of the gifts that arrived during play and that the player has not looked at. */
  _newShopLimitRed: string[] = [];

  /** Every gift pushed since the game started, by key, in order of arrival. */
  private readonly known = new Map<string, ShopLimitGiftInfo>();
  private isInit = false;
  /** True until the panel has popped up once since the game started. */
  private isLoginRed = true;

  refreshLimitGift({ list }: game.GrowthGiftList): void {
    const fresh: string[] = [];
    for (const entry of list) {
      const id = ShopLimitGiftInfo.idOf(entry);
      const gift = this.known.get(id);
      if (gift) gift.p = entry;
      else {
        this.known.set(id, new ShopLimitGiftInfo(entry));
        if (this.isInit) fresh.push(id);
      }
    }
    this.isInit = true;
    this.setNewShopLimitRed(fresh);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOPLIMIT);
  }

  getLimitList(): ShopLimitGiftInfo[] {
    return [...this.known.values()].filter(({ isActive }) => isActive);
  }

  /** The earliest end among the active gifts, in server seconds; 0 without any. */
  getLimitEndTime(): number {
    const ends = this.getLimitList().map(({ endTime }) => endTime);
    return ends.length > 0 ? Math.min(...ends) : 0;
  }

  get isLimitRed(): boolean {
    return this.isLoginRed || this.getNewLimitRed() !== '';
  }

  /** Key of the newest active gift that the player has not looked at, or "". */
  getNewLimitRed(): string {
    return this._newShopLimitRed.findLast((id) => this.known.get(id)?.isActive) ?? '';
  }

  /** Marks gifts as new, by their keys. */
  setNewShopLimitRed(keys: readonly string[]): void {
    if (keys.length === 0) return;
    this._newShopLimitRed.push(...keys);
    SaveManager.getInstance().saveGame();
  }

  resetNewShopLimitRed(): void {
    this._newShopLimitRed = [];
  }

  resetLoginLimitRed(): void {
    this.isLoginRed = false;
  }

  checKShowLimitGift(): void {
    if (this.getLimitList().every((gift) => gift.getIsShow())) return;
    ui.open({ panel: 'PrefabUI_ShopLimitGiftPanel', data: { isPop: true } });
  }
}
