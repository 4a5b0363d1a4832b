import { type Timer, timers } from '#engine';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EShopBuyCode, EShopUseCurrencyType } from '#shell/data/ShopConst';
import { API } from '#shell/host/API';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { prompt } from '#shell/prompt';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { toast } from '#shell/toast';

/** Seconds between two status polls of an order. */
const POLL_INTERVAL = 1.5;
/** Polls after which the loading mask is lifted while polling goes on. */
const MASKED_POLLS = 80;
const CENTS = 100;

type Done = () => void;
type Fail = (message: string) => void;

/** Options of a purchase. */
export interface Purchase {
  /** The quantity, or with `isLimit` the id of the limited gift's instance. */
  num?: number;
  isLimit?: boolean;
  /** The player has watched an advertisement for it. */
  isAd?: boolean;
  /** Entity id of the sub-activity that sells the goods. */
  actId?: number;
  onDone?: Done;
  onErr?: Fail;
}

const showRefusal = (message: string): void => {
  if (message) prompt.toast(message);
};

/**
 * The purchase under way. Goods that are free or paid with diamonds or an advertisement are delivered with the reply.
 * Real-money goods open an order: the host takes the payment, and the server is polled until it has delivered.
 */
export class ShopOrder {
  /** Number of the open order, "" for none. */
  private sn = '';
  /** Instance id of the limited gift being bought; 0 for other goods. */
  private instance = 0;
  private onDone: Done | undefined;
  private next: Timer | null = null;
  private polls = 0;
  /** Whether this order holds the loading mask. */
  private holdsMask = false;
  private isAsking = false;

  /** The reply that opens an order carries its number. */
  refreshPurchase({ sn }: game.Purchase): void {
    if (sn) this.sn = sn;
  }

  /** Real-money goods are paid through the native host. */
  reqShopBuyThirdPay(itemId: number, purchase: Purchase): void {
    this.buy(itemId, purchase, true);
  }

  /** For builds without a payment host: real-money goods are paid with cash coupons. */
  reqShopBuyDirect(itemId: number, purchase: Purchase): void {
    if (this.lacksCoupons(itemId)) toast('代金券不足，请联系GM发放');
    else this.buy(itemId, purchase, false);
  }

  /** A purchase is ignored while another one is under way, as when two fingers tap two buttons. */
  private buy(itemId: number, { num, isLimit, isAd, actId, onDone, onErr = toast }: Purchase, byHost: boolean): void {
    if (this.isAsking || this.holdsMask) return;
    this.forget();
    this.isAsking = true;
    this.onDone = onDone;
    this.instance = isLimit ? (num ?? 0) : 0;
    const answered = (): void => {
      this.isAsking = false;
      if (this.sn) this.followOrder(itemId, byHost);
      else this.finish();
    };
    const refused = (message: string): void => {
      this.isAsking = false;
      this.forget();
      onErr(message);
    };
    const request = game.ShopBuy.create({ itemId, isAd: isAd || undefined, num: num || undefined, actId });
    askGame(byHost ? 'POST shop/third-pay' : 'POST shop/buy', request, answered, { refused });
  }

  /** Handles the host's payment error: drops the order. */
  doPayError(): void {
    if (!this.sn) return;
    this.forget();
    this.reqCancelPay();
  }

  /** Asks the server to drop the open order. */
  reqCancelPay(): void {
    askGame('POST cancel-pay', null, undefined, { refused: () => {} });
  }

  /** Drops the purchase without a message or callback. A status reply that arrives later is ignored. */
  forget(): void {
    this.next?.dispose();
    this.next = null;
    this.sn = '';
    this.onDone = undefined;
    this.releaseMask();
  }

  private finish(): void {
    const { onDone } = this;
    this.forget();
    onDone?.();
  }

  private followOrder(itemId: number, byHost: boolean): void {
    this.holdsMask = true;
    prompt.showLoading(1);
    this.polls = 0;
    this.reqStatus();
    const price = ShopItemJson.getData(itemId)?.price ?? 0;
    if (byHost) API.pay(String(itemId), Consts.IS_TEST_THRITPAY ? 1 : price * CENTS, this.sn);
  }

  private reqStatus(): void {
    const { sn, instance } = this;
    const refused = (message: string, code: number): void => {
      if (sn !== this.sn) return;
      if (code === EShopBuyCode.ShopWaiting) {
        if (++this.polls === MASKED_POLLS) this.releaseMask();
        this.next = timers.after(POLL_INTERVAL, () => this.reqStatus(), this);
        return;
      }
      this.forget();
      showRefusal(message);
    };
    const delivered = (): void => {
      if (sn === this.sn) this.finish();
    };
    askGame('POST purchase/status', { sn, instance }, delivered, { refused });
  }

  private releaseMask(): void {
    if (this.holdsMask) prompt.hideLoading();
    this.holdsMask = false;
  }

  private lacksCoupons(itemId: number): boolean {
    const { currency, price = 0 } = ShopItemJson.getData(itemId) ?? {};
    if (currency !== EShopUseCurrencyType.legal || !Consts.IS_CashCoupon || price <= 0) return false;
    return !ItemManager.getInstance().hasEnough(EItemID.CashCoupon, price);
  }
}
