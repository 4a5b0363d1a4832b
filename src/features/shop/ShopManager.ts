import { GuideManager } from '#battle/levels/GuideManager';
import { game } from '#proto';
import { EShopCardId, EShopType, EVipPrivilege } from '#shell/data/ShopConst';
import { APIEvent } from '#shell/events/APIEvent';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { API } from '#shell/host/API';
import { Consts } from '#shell/launch/Consts';
import { netChannel } from '#shell/net/netChannel';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';
import { SaveManager } from '#shell/save/SaveManager';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { DailyRebate } from './DailyRebate.ts';
import { FirstPayments } from './FirstPayments.ts';
import { GiftPacks } from './GiftPacks.ts';
import { LimitGifts } from './LimitGifts.ts';
import { LoginDayGift } from './LoginDayGift.ts';
import { MonthlyCards } from './MonthlyCards.ts';
import { ShopInfo } from './ShopInfo.ts';
import { ShopOrder } from './ShopOrder.ts';

/** A card gets its renewal badge when fewer seconds than this are left. */
const ENDING = 3 * DAY;
/** Guide value, stored on the server: the player has seen the card tab. */
const CARDS_SEEN = 'isShowedCardRed';

interface Section {
  _isShowedOneDayRed?: Record<string, number>;
  _isNewShopLimitRed?: string[];
  readMap?: Record<string, boolean>;
}

/** The catalogue of all goods, the player's purchase counts, and the one entry point for buying. */
export class ShopManager {
  static getInstance(): ShopManager {
    return singleton(ShopManager);
  }

  /** Next reset of the daily shop, in server seconds. */
  dailyEndTime = 0;
  readonly limitGifts = new LimitGifts();
  readonly giftPacks = new GiftPacks(this);
  readonly firstPayments = new FirstPayments(this);
  readonly rebate = new DailyRebate();
  readonly loginGift = new LoginDayGift();

  private readonly goods = new Map<number, ShopInfo>();
  private readonly order = new ShopOrder();
  private readonly cards = new MonthlyCards((id) => this.getShopInfo(id));
  /** Once-a-day marks, keyed by an id of goods or an `EShowedOneDayId`. */
  private shownToday = new Set<number>();

  parseConf(): void {
    this.resetAllData();
    netChannel.subscribeHttp(game.ShopAll, this.refreshShopInfo, this);
    netChannel.subscribeHttp(game.MonthlyCard, this.cards.refreshCardInfo, this.cards);
    netChannel.subscribeHttp(game.Purchase, this.order.refreshPurchase, this.order);
    const payments = this.firstPayments;
    netChannel.subscribeHttp(game.FirstCharge, payments.refreshFirstPay, payments);
    netChannel.subscribeHttp(game.FirstChargeAdvanced, payments.refreshFirstChargeAdvanced, payments);
    for (const list of [game.GrowthGiftList, game.AdvancedGrowthGiftList, game.AltarGiftList]) {
      netChannel.subscribeHttp(list, this.limitGifts.refreshLimitGift, this.limitGifts);
    }
    const packs = this.giftPacks;
    netChannel.subscribeHttp(game.StarterGift, packs.refreshStartGiftInfo, packs);
    netChannel.subscribeHttp(game.DailyGift, packs.refreshDailyGiftInfo, packs);
    netChannel.subscribeHttp(game.WeeklyGift, packs.refreshWeekGiftInfo, packs);
    netChannel.subscribeHttp(game.ChapterGiftList, packs.refreshChapterGift, packs);
    netChannel.subscribeHttp(game.DailyCharge, this.rebate.refreshDailyChargeInfo, this.rebate);
    netChannel.subscribeHttp(game.DrawSignIn, this.loginGift.updateQianChouGift, this.loginGift);
    eventer.on(GameEvent.EVENT_REFRESH_STAGE, packs.refreshChapterGiftRed, packs);
    eventer.on(GameEvent.EVENT_REFRESH_BeforeNEWDAY, this.resetAllData, this);
    API.event.on(APIEvent.PAY_ERROR, this.order.doPayError, this.order);
  }

  clear(): void {
    API.event.off(APIEvent.PAY_ERROR, this.order.doPayError, this.order);
    this.order.forget();
    this.cards.clear();
  }

  /** Rebuilds the catalogue without purchase state. The server pushes that again after midnight. */
  resetAllData(): void {
    this.goods.clear();
    for (const row of ShopItemJson.jsonData) this.goods.set(row.id, new ShopInfo(row));
  }

  // ---- goods -------------------------------------------------------------------------------------------------------

  getShopInfo(id: number): ShopInfo | undefined {
    return this.goods.get(id);
  }

  /** The unlocked goods among `count` consecutive ids. */
  getShopInfos(firstId: number, count: number): ShopInfo[] {
    const ids = Array.from({ length: count }, (_, i) => firstId + i);
    return ids.flatMap((id) => this.goods.get(id) ?? []).filter((info) => info.isUnlock());
  }

  /** The unlocked goods of a type. */
  getShopsByType(type: EShopType): ShopInfo[] {
    return this.ofType(type).filter((info) => info.isUnlock());
  }

  /** The gift packs of an activity. */
  getActLiBaoShopInfosByActType(activity: number): ShopInfo[] {
    return this.getShopsByType(EShopType.activity_li_bao).filter(({ c }) => c.special === activity);
  }

  /** All goods of a type, including locked ones. */
  ofType(type: EShopType): ShopInfo[] {
    return [...this.goods.values()].filter((info) => info.type === type);
  }

  private refreshShopInfo({ shopRecord }: game.ShopAll): void {
    for (const { endTime, buyCount } of Object.values(shopRecord)) {
      if (endTime) this.dailyEndTime = endTime;
      this.setBuyTimes(buyCount);
    }
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  /** Applies purchase counts from the server, keyed by id of goods. */
  setBuyTimes(counts: Readonly<Record<number, number>>): void {
    for (const [id, count] of Object.entries(counts)) this.goods.get(Number(id))?.setBuyTimes(count);
  }

  // ---- buying ------------------------------------------------------------------------------------------------------

  /**
   * Buys any goods. `onDone` runs after the delivery has been pushed. With `isLimit`, `num` is the id of a limited
   * gift's instance. Without `onErr` a refusal is shown as a toast.
   */
  reqShopBuy(
    itemId: number,
    num?: number,
    isAd?: boolean,
    onDone?: () => void,
    isLimit?: boolean,
    onErr?: (message: string) => void,
    actId?: number,
  ): void {
    const purchase = { num, isAd, onDone, isLimit, onErr, actId };
    if (!Consts.IS_USESERCER) onDone?.();
    else if (Consts.IS_USE_THRITPAY) this.order.reqShopBuyThirdPay(itemId, purchase);
    else this.order.reqShopBuyDirect(itemId, purchase);
  }

  // ---- monthly cards -----------------------------------------------------------------------------------------------

  getCardAttribute(privilege: EVipPrivilege): number {
    return this.cards.getCardAttribute(privilege);
  }

  isOpenDoubleSpeed(): boolean {
    return this.getCardAttribute(EVipPrivilege.doubleSpeed) > 0;
  }

  /** Whether a card is about to expire. With `respectsShown` it is false once the card was seen today. */
  getCardRed(id: EShopCardId, respectsShown = true): boolean {
    const card = this.getShopInfo(id);
    if (!card?.isActive || (respectsShown && this.isShowedOneDayRed(id))) return false;
    return time.getLeftTime(card.endTime) < ENDING;
  }

  /** Whether a card is about to expire, or the player has never seen the card tab. */
  isCardRed(): boolean {
    const isNew = GuideManager.getInstance().getUnlockSystemGuideStepValue(CARDS_SEEN) === 0;
    return isNew || this.getCardRed(EShopCardId.normal) || this.getCardRed(EShopCardId.super);
  }

  /** Whether at least one card is not active. */
  isCardOnOffer(): boolean {
    return this.ofType(EShopType.yue_ka).some(({ isActive }) => !isActive);
  }

  readCards(): void {
    GuideManager.getInstance().reqDoUnlockSystemGuide(CARDS_SEEN, 1);
    // One event, after both marks: a listener that still saw the badge would call this again.
    this.setIsShowedOneDayRed(EShopCardId.normal, false);
    this.setIsShowedOneDayRed(EShopCardId.super);
  }

  // ---- badges -------------------------------------------------------------------------------------------------------

  isRed(): boolean {
    const packs = this.giftPacks;
    return this.isDailyRed() || packs.isDailyWeekGiftRed() || packs.isChapterGiftRed();
  }

  /** Whether any tab of the welfare panel has a badge. */
  isFuliRed(): boolean {
    if (this.isCardRed() || this.giftPacks.isStartGiftRed()) return true;
    return this.rebate.isDailyBackRed() || this.loginGift.isQianChouGiftRed();
  }

  /** Whether the daily shop has a free purchase left. */
  isDailyRed(): boolean {
    return this.ofType(EShopType.cost_diamond).some(({ isRed }) => isRed);
  }

  isShowedOneDayRed(key: number): boolean {
    return this.shownToday.has(key);
  }

  setIsShowedOneDayRed(key: number, emits = true): void {
    const save = SaveManager.getInstance();
    save.saveGame(); // a save on a new date clears the old marks, and must not clear this one
    this.shownToday.add(key);
    save.saveGame();
    if (emits) eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  newDay(): void {
    this.shownToday.clear();
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): Section {
    const read = [...this.goods.values()].filter(({ isRead }) => isRead);
    return {
      _isShowedOneDayRed: Object.fromEntries([...this.shownToday].map((key) => [key, 1])),
      _isNewShopLimitRed: this.limitGifts._newShopLimitRed,
      readMap: Object.fromEntries(read.map(({ c }) => [c.id, true])),
    };
  }

  setSaveObj({ _isShowedOneDayRed = {}, _isNewShopLimitRed = [], readMap = {} }: Section = {}): void {
    this.shownToday = new Set(Object.keys(_isShowedOneDayRed).map(Number));
    this.limitGifts._newShopLimitRed = _isNewShopLimitRed;
    for (const id of Object.keys(readMap)) this.goods.get(Number(id))?.setIsRead();
    this.giftPacks.refreshChapterGiftRed();
  }
}
