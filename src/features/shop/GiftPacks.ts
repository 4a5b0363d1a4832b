import type { game } from '#proto';
import { EBuyState, EShopType } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { roundGoods, starterGiftIds } from '#shell/rules/giftPeriods';
import { SaveManager } from '#shell/save/SaveManager';
import type { ShopInfo } from './ShopInfo.ts';

/** The part of `ShopManager` that the gift packs use. */
interface Goods {
  getShopInfo(id: number): ShopInfo | undefined;
  getShopInfos(firstId: number, count: number): ShopInfo[];
  ofType(type: EShopType): ShopInfo[];
  setBuyTimes(counts: Readonly<Record<number, number>>): void;
}

/** The chapter tab is filled up to this many rows with locked gifts. */
const MIN_CHAPTER_ROWS = 3;

const isForSale = (info: ShopInfo): boolean => info.buyState() === EBuyState.price;

/** The gift packs: starter, daily and weekly ones, whose goods change by round, and those of the chapters. */
export class GiftPacks {
  /** The last push of each kind, or null before the first. */
  startGiftProxy: game.StarterGift | null = null;
  dailyGiftProxy: game.DailyGift | null = null;
  weekGiftProxy: game.WeeklyGift | null = null;
  dailyGiftInfos: ShopInfo[] = [];
  weekGiftInfos: ShopInfo[] = [];

  private _chapterGiftRed = false;

  constructor(private readonly goods: Goods) {}

  // ---- starter gifts -----------------------------------------------------------------------------------------------

  refreshStartGiftInfo(gift: game.StarterGift): void {
    this.startGiftProxy = gift;
    this.goods.setBuyTimes(gift.record);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  /** The goods of the current round, sold out or not. */
  getStartGiftInfos(): ShopInfo[] {
    const ids = starterGiftIds(this.startGiftProxy?.round ?? 0);
    return ids.flatMap((id) => this.goods.getShopInfo(id) ?? []);
  }

  isStartGiftOnSale(): boolean {
    return !ServeTimeUtils.Instance.isOver(this.startGiftProxy?.endTime ?? 0);
  }

  /** Whether a free starter gift is left. */
  isStartGiftRed(): boolean {
    return this.isStartGiftOnSale() && this.getStartGiftInfos().some(({ isRed }) => isRed);
  }

  // ---- daily and weekly gifts --------------------------------------------------------------------------------------

  refreshDailyGiftInfo(gift: game.DailyGift): void {
    this.dailyGiftProxy = gift;
    this.dailyGiftInfos = this.ofRound(EShopType.daily_li_bao, gift);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  refreshWeekGiftInfo(gift: game.WeeklyGift): void {
    this.weekGiftProxy = gift;
    this.weekGiftInfos = this.ofRound(EShopType.weekly_li_bao, gift);
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  isDailyGiftRed(): boolean {
    return this.dailyGiftInfos[0]?.isRed ?? false;
  }

  isWeekGiftRed(): boolean {
    return this.weekGiftInfos[0]?.isRed ?? false;
  }

  isDailyWeekGiftRed(): boolean {
    if (!SystemManager.getInstance().isOpenSystem(ESystem_ID.Tehui)) return false;
    return this.isDailyGiftRed() || this.isWeekGiftRed();
  }

  private ofRound(type: EShopType, { round, record }: game.DailyGift | game.WeeklyGift): ShopInfo[] {
    this.goods.setBuyTimes(record);
    const ids = roundGoods(type, round);
    return this.goods.getShopInfos(ids[0] ?? 0, ids.length);
  }

  // ---- chapter gifts ------------------------------------------------------------------------------------------------

  refreshChapterGift({ list }: game.ChapterGiftList): void {
    this.goods.setBuyTimes(Object.fromEntries(list.map((gift) => [gift.shopItemId, gift.claimed ? 1 : 0])));
    this.refreshChapterGiftRed();
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  /** The badge is on while a chapter gift is for sale that the player has not seen. */
  refreshChapterGiftRed(): void {
    this._chapterGiftRed = this.unlocked().some((info) => !info.isRead && isForSale(info));
    eventer.emit(GameEvent.EVENT_REFRESH_SHOPRED);
  }

  isChapterGiftRed(): boolean {
    return this._chapterGiftRed;
  }

  readAllChapterGifts(): void {
    for (const info of this.unlocked()) info.setIsRead();
    this._chapterGiftRed = false;
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_REFRESH_SHOPRED);
  }

  /** The gifts for sale, highest chapter first, then the next locked one, and more locked ones up to `MIN_CHAPTER_ROWS` rows. */
  getShowChapterGifts(): ShopInfo[] {
    const open = this.unlocked().filter(isForSale).reverse();
    const locked = this.goods.ofType(EShopType.chapter_li_bao).filter((info) => !info.isUnlock());
    return [...open, ...locked.slice(0, Math.max(1, MIN_CHAPTER_ROWS - open.length))];
  }

  private unlocked(): ShopInfo[] {
    return this.goods.ofType(EShopType.chapter_li_bao).filter((info) => info.isUnlock());
  }
}
