import { LevelManager } from '#battle/levels/LevelManager';
import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EFirstPayId, EShowedOneDayId } from '#shell/data/ShopConst';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { askGame } from '#shell/net/askGame';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { ui } from '#ui/panels/ui';
import { ShopFirstPayInfo } from './ShopFirstPayInfo.ts';

const { page1, page2, page3 } = EFirstPayId;
/** Ids of the cumulative gifts, which are claimable once the total paid reaches their price. */
export const TOTAL_GIFTS = [15, 16] as const;
/** Highest chapter at which a defeat still opens the become-stronger panel. */
const LAST_BEGINNER_CHAPTER = 10;
/** Last day of the account on which a defeat opens the first-charge offer. */
const LAST_DAY = 7;

/** Once-a-day marks of pop-ups. */
interface DayMarks {
  isShowedOneDayRed(key: number): boolean;
  setIsShowedOneDayRed(key: number): void;
}

/**
 * The first-charge packs, the cumulative gifts, and the rules for their pop-ups. A server that sells nothing for money
 * does not push them, and they stay hidden.
 */
export class FirstPayments {
  private readonly pages = [page1, page2, page3].map((id) => new ShopFirstPayInfo(id));
  /** The player has just come home after losing a chapter. */
  private _isFallBack = false;
  /** True until the panel has popped up once since the game started. */
  private isFirstPayLoginRed = true;

  constructor(private readonly marks: DayMarks) {}

  refreshFirstPay(charge: game.FirstCharge): void {
    this.getFirstPayInfo(page1).p = charge;
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  refreshFirstChargeAdvanced({ mapOfKind }: game.FirstChargeAdvanced): void {
    for (const page of this.pages) page.p = mapOfKind[page.id] ?? page.p;
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  getFirstPayInfo(id: EFirstPayId): ShopFirstPayInfo {
    return this.pages.find((page) => page.id === id) as ShopFirstPayInfo;
  }

  /** The packs that are unlocked and not fully claimed. */
  getFirstPayList(): ShopFirstPayInfo[] {
    return this.pages.filter((page) => page.p && page.isUnlock() && !this.isGetOneFirstPayById(page.id));
  }

  /** Picture of the home button, 1 to 3: the number of the most expensive pack on offer. */
  getFirstPayIconId(): number {
    const highest = this.getFirstPayList().at(-1);
    return highest ? this.pages.findIndex(({ id }) => id === highest.id) + 1 : 1;
  }

  get isFirstPay(): boolean {
    return this.getFirstPayList().length > 0;
  }

  /** Whether all three packs are bought and fully claimed. */
  isGetAllFirstPay(): boolean {
    return this.pages.every(({ id }) => this.isGetOneFirstPayById(id));
  }

  isCanBuyFirstPay(id: EFirstPayId): boolean {
    const page = this.getFirstPayInfo(id);
    return page.isUnlock() && !page.isBuy;
  }

  /** Whether a day of the pack can be claimed or, for the first pack `withTotal`, a cumulative gift. */
  isFirstChargeRed(id: EFirstPayId, withTotal = false): boolean {
    return this.getFirstPayInfo(id).isRed() || (withTotal && id === page1 && this.getIsTotalPayRed());
  }

  get isFirstPayRed(): boolean {
    return this.pages.some((page) => page.isRed()) || this.getIsTotalPayRed();
  }

  /** Whether a pack is fully claimed. For the first pack this includes both cumulative gifts. */
  isGetOneFirstPayById(id: EFirstPayId): boolean {
    const { p, isEmpty } = this.getFirstPayInfo(id);
    return isEmpty && (id !== page1 || (p?.claim2 === true && p.claim3 === true));
  }

  // ---- cumulative gifts ---------------------------------------------------------------------------------------------

  /** The total paid in yuan, and whether each cumulative gift is claimed. */
  getTotalPayInfo(): { total: number; states: boolean[] } {
    const { chargeAmount = {}, claim2 = false, claim3 = false } = this.getFirstPayInfo(page1).p ?? {};
    return { total: Math.max(0, ...Object.values(chargeAmount)), states: [claim2, claim3] };
  }

  getIsTotalPayRed(gift?: number): boolean {
    if (!this.getFirstPayInfo(page1).isBuy) return false;
    const { total, states } = this.getTotalPayInfo();
    return TOTAL_GIFTS.some(
      (id, i) => !states[i] && (gift ?? id) === id && (ShopItemJson.getData(id)?.price ?? 0) <= total,
    );
  }

  reqChargeReward(shopItemId: number, boxDay: number, done?: () => void, refused?: (message: string) => void): void {
    askGame('POST charge/reward', { shopItemId, boxDay }, done, { refused });
  }

  // ---- pop-ups at home ----------------------------------------------------------------------------------------------

  setIsFallBack(isLost: boolean): void {
    this._isFallBack = isLost;
  }

  /** Must run before `checkShowFirstPay`, which clears the defeat flag. */
  checkShowBeStronger(): void {
    const isBeginner = LevelManager.getInstance().level_normal.maxStage <= LAST_BEGINNER_CHAPTER;
    if (this._isFallBack && isBeginner && !this.marks.isShowedOneDayRed(EShowedOneDayId.be_stronger))
      ui.open('PrefabUI_BeStronger');
  }

  /** Opens the first-charge panel after a defeat, or once after the game has started. */
  checkShowFirstPay(): void {
    const isLost = this._isFallBack;
    this._isFallBack = false;
    const system = SystemManager.getInstance();
    if (!system.isOpenSystem(ESystem_ID.FirstPay, true) || !this.getFirstPayInfo(page1).p) return;
    if (this.isGetAllFirstPay()) return;
    if (isLost) {
      if (this.isDueAfterLoss()) ui.open({ panel: 'PrefabUI_ShopFirstPay', data: { isFallJump: true } });
      return;
    }
    if (!this.isFirstPayLoginRed || !this.pages.some((page) => !page.isBuy || page.isRed())) return;
    this.resetFirstPayLoginRed();
    system.removeOpenTipIds(ESystem_ID.FirstPay);
    ui.open('PrefabUI_ShopFirstPay');
  }

  resetFirstPayLoginRed(): void {
    this.isFirstPayLoginRed = false;
  }

  /** In the first two days an unbought first pack pops up after every defeat; otherwise at most once a day. */
  private isDueAfterLoss(): boolean {
    const day = GameData.getInstance().getCreateRoleDay();
    const onOffer = this.pages.filter(({ id }) => this.isCanBuyFirstPay(id));
    if (day > LAST_DAY || onOffer.length === 0) return false;
    if (day <= 2 && onOffer[0]?.id === page1) return true;
    if (this.marks.isShowedOneDayRed(page1)) return false;
    this.marks.setIsShowedOneDayRed(page1);
    return true;
  }
}
