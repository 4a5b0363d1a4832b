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

/** Seconds between two questions after an order. */
const PAUSE = 1.5;
/** Questions after which the player may play on while the order is still open. */
const PATIENCE = 80;
const CENTS = 100;

type Done = () => void;
type Fail = (message: string) => void;

/** Everything that a purchase may say beside its goods. */
export interface Purchase {
  /** How many; of a limited gift its instance. */
  num?: number;
  isLimit?: boolean;
  /** The player has watched an advertisement for it. */
  isAd?: boolean;
  /** The activity that sells it. */
  actId?: number;
  onDone?: Done;
  onErr?: Fail;
}

const showRefusal = (message: string): void => {
  if (message) prompt.toast(message);
};

/**
 * The purchase under way. What is free, for diamonds or for an advertisement comes with the answer. What costs money
 * becomes an order: the host takes the payment, and the server is asked until it has delivered.
 */
export class ShopOrder {
  /** Number of the open order, "" for none. */
  private sn = '';
  /** Of the limited gift that is bought, 0 for all else. */
  private instance = 0;
  private onDone: Done | undefined;
  private next: Timer | null = null;
  private asked = 0;
  /** The screen is covered, so that nothing else is bought meanwhile. */
  private isCovering = false;
  private isAsking = false;

  /** The server opens an order with this push. */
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
    if (this.isAsking || this.isCovering) return;
    this.forget();
    this.isAsking = true;
    this.onDone = onDone;
    this.instance = isLimit ? (num ?? 0) : 0;
    const answered = (): void => {
      this.isAsking = false;
      if (this.sn) this.await(itemId, byHost);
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

  /** The host could not take the payment. */
  doPayError(): void {
    if (!this.sn) return;
    this.forget();
    this.reqCancelPay();
  }

  /** Asks the server to drop the open order. */
  reqCancelPay(): void {
    askGame('POST cancel-pay', null, undefined, { refused: () => {} });
  }

  /** Ends the purchase without a word. An answer that is still on its way finds nobody. */
  forget(): void {
    this.next?.dispose();
    this.next = null;
    this.sn = '';
    this.onDone = undefined;
    this.uncover();
  }

  private finish(): void {
    const { onDone } = this;
    this.forget();
    onDone?.();
  }

  private await(itemId: number, byHost: boolean): void {
    this.isCovering = true;
    prompt.showLoading(1);
    this.asked = 0;
    this.reqStatus();
    const price = ShopItemJson.getData(itemId)?.price ?? 0;
    if (byHost) API.pay(String(itemId), Consts.IS_TEST_THRITPAY ? 1 : price * CENTS, this.sn);
  }

  private reqStatus(): void {
    const { sn, instance } = this;
    const refused = (message: string, code: number): void => {
      if (sn !== this.sn) return;
      if (code === EShopBuyCode.ShopWaiting) {
        if (++this.asked === PATIENCE) this.uncover();
        this.next = timers.after(PAUSE, () => this.reqStatus(), this);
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

  private uncover(): void {
    if (this.isCovering) prompt.hideLoading();
    this.isCovering = false;
  }

  private lacksCoupons(itemId: number): boolean {
    const { currency, price = 0 } = ShopItemJson.getData(itemId) ?? {};
    if (currency !== EShopUseCurrencyType.legal || !Consts.IS_CashCoupon || price <= 0) return false;
    return !ItemManager.getInstance().hasEnough(EItemID.CashCoupon, price);
  }
}
