import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { EBuyState, EShopBuyCode, EShopType, EShopUseCurrencyType } from '#shell/data/ShopConst';
import { buyState, giftNum, isUnlocked } from '#shell/rules/goods';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { ShopItemJson, type ShopItemRow } from '#shell/tables/ShopItemJson';
import type { Answer, Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { count } from './counts.ts';
import { give, take } from './items.ts';
import { extendCard } from './monthlyCards.ts';
import { playerLevel } from './player.ts';
import { clearedStages } from './stage.ts';

const MOST_AT_ONCE = 10_000;
/** Seconds after which a simulated payment completes. */
const SETTLING = 2;

interface Order {
  sn: string;
  itemId: number;
  /** The instance id, for a limited gift. */
  instance: number;
  openedAt: number;
}

const own = section('shop', () => ({
  /** Purchases by goods id, in the current period of each shop type. */
  bought: {} as Record<number, number>,
  order: null as Order | null,
  /** The number of the last delivered order, until the client has asked for its status. */
  delivered: '',
  /** Suppresses paid offers, whose pop-ups would disturb tests and screenshots. */
  isLeftAlone: false,
  orders: 0,
  /** Yuan paid: in total, and today. */
  paid: 0,
  paidToday: 0,
}));

/** The rules for selling one shop type. Absent members use the default behaviour. */
interface SaleRules {
  /** Purchases are not counted against the goods' limit; `check` limits each instance instead. */
  byInstance?: boolean;
  /** Refuses goods that are not on sale now. For goods that cost money, the request's `num` is passed as `instance`. */
  check?: (player: Player, row: ShopItemRow, instance: number) => void;
  deliver?: (player: Player, row: ShopItemRow, times: number, instance: number) => void;
}

const saleRules = new Map<EShopType, SaleRules>();

/** Registers the rules of some shop types. Goods of an unregistered type cannot be bought. */
export function sell(types: readonly EShopType[], rules: SaleRules = {}): void {
  for (const type of types) saleRules.set(type, rules);
}

export const bought = (player: Player, id: number): number => own(player).bought[id] ?? 0;
/** Paid offers are made only when the server can take payments. */
export const getsOffers = (player: Player): boolean => player.world.sellsForMoney && !own(player).isLeftAlone;

/** Total yuan paid. */
export const paidEver = (player: Player): number => own(player).paid;
export const paidToday = (player: Player): number => own(player).paidToday;

/** The goods of a shop type, optionally only those of one event. */
const goodsOf = (type: EShopType, event?: number): ShopItemRow[] =>
  ShopItemJson.getDatasByType(type).filter(({ special }) => event === undefined || special === event);

/** Purchase counts by goods id, including zeros, because the client keeps the old count of goods not sent. */
export function boughtOf(player: Player, type: EShopType, event?: number): Record<number, number> {
  return Object.fromEntries(goodsOf(type, event).map(({ id }) => [id, bought(player, id)]));
}

/** Resets the purchase counts of a shop type, optionally only those of one event. */
export function resetPurchases(player: Player, type: EShopType, event?: number): void {
  for (const { id } of goodsOf(type, event)) delete own(player).bought[id];
}

sell([EShopType.yue_ka], {
  deliver(player, row) {
    give(player, row.buy_items ?? []);
    extendCard(player, row);
  },
});

sell([EShopType.cost_diamond, EShopType.buy_diamond], {
  deliver(player, row, times) {
    const { item_id = 0, item_num = 0 } = row;
    give(player, [[item_id, item_num + giftNum(row, bought(player, row.id))]], times);
  },
});

function rulesOf(row: ShopItemRow): SaleRules {
  const rules = saleRules.get(row.shop_type);
  must(rules, '商品暂未出售');
  return rules;
}

function deliver(player: Player, row: ShopItemRow, times: number, instance = 0): void {
  const rules = rulesOf(row);
  if (rules.deliver) rules.deliver(player, row, times, instance);
  else give(player, row.buy_items ?? [], times);
  if (row.shop_type === EShopType.cost_diamond) count(player, ETaskCount.shopping, times);
  if (!rules.byInstance) own(player).bought[row.id] = bought(player, row.id) + times;
}

/** Charges for goods that cost no money: they are free, paid by an advertisement, or paid in diamonds. */
function charge(player: Player, row: ShopItemRow, num: number, isAd: boolean): void {
  const state = buyState(row, bought(player, row.id));
  if (state === EBuyState.free || state === EBuyState.ad) {
    must(num === 1 && (state === EBuyState.free || isAd), '请求无法识别');
    return;
  }
  must(row.currency === EShopUseCurrencyType.diamond, '已售罄');
  must(row.limit === 0 || bought(player, row.id) + num <= row.limit, '购买次数不足');
  take(player, EItemID.DIAMOND, row.price * num);
}

/** Whether this instance of the goods is in the pending order. */
export function isOrdered(player: Player, itemId: number, instance: number): boolean {
  const { order } = own(player);
  return order?.itemId === itemId && order.instance === instance;
}

/** The order that is being paid; without payments an order stays open for ever. */
const pendingOrder = (player: Player): Order | null => (player.world.sellsForMoney ? own(player).order : null);

/** Delivers the pending order once it counts as paid, whether or not the client still asks for its status. */
function settle(player: Player): void {
  const order = pendingOrder(player);
  if (order && player.now >= order.openedAt + SETTLING) complete(player, order);
}

function complete(player: Player, order: Order): void {
  const state = own(player);
  const row = ShopItemJson.getData(order.itemId);
  if (!row) return;
  state.order = null;
  state.delivered = order.sn;
  state.paid += row.price;
  state.paidToday += row.price;
  for (const feature of player.features) feature.onPaid?.(player);
  deliver(player, row, 1, order.instance);
}

/** Opens an order for goods that cost money; delivers all other goods at once. */
function purchase(player: Player, { itemId = 0, num = 1, isAd = false }: game.ShopBuy): Answer {
  settle(player); // a new order replaces the pending one
  const row = ShopItemJson.getData(itemId);
  must(row && num >= 1 && Number.isSafeInteger(num), '请求无法识别');
  must(isUnlocked(row, clearedStages(player), playerLevel(player)), '商品未解锁');
  must(buyState(row, bought(player, itemId)) !== EBuyState.soldOut, '已售罄');
  rulesOf(row).check?.(player, row, num);
  if (row.currency === EShopUseCurrencyType.legal) {
    must(player.world.sellsForMoney, '本服务器未接入支付，无法购买', EShopBuyCode.CreateOrderErr);
    const state = own(player);
    const sn = `${player.id}-${++state.orders}`;
    state.order = { sn, itemId, instance: num, openedAt: player.now };
    return { purchase: { sn } };
  }
  must(num <= MOST_AT_ONCE, '请求无法识别');
  charge(player, row, num, isAd);
  deliver(player, row, num);
  return undefined;
}

/** The shop: prices, purchase limits, and orders for goods that cost money. */
export const shop: Feature = {
  state: (player) => ({
    shopAll: {
      shopRecord: {
        [EShopType.cost_diamond]: {
          endTime: nextMidnight(player.today),
          buyCount: boughtOf(player, EShopType.cost_diamond),
        },
        [EShopType.buy_diamond]: { buyCount: boughtOf(player, EShopType.buy_diamond) },
      },
    },
    totalAmount: paidEver(player),
  }),

  /** An order counts for the day, the event run and the fund round in which it was opened. */
  beforeNewDay(player) {
    const order = pendingOrder(player);
    if (!order) return;
    const paidAt = Math.min(order.openedAt + SETTLING, nextMidnight(order.openedAt) - 1);
    player.asOf(paidAt, () => complete(player, order));
  },

  newDay(player) {
    resetPurchases(player, EShopType.cost_diamond);
    own(player).paidToday = 0;
  },

  afterRequest(player) {
    settle(player);
    return undefined;
  },

  routes: {
    'POST shop/buy': purchase,
    'POST shop/third-pay': purchase,

    /** Cancels the pending order, unless it is already paid. */
    'POST cancel-pay'(player) {
      settle(player);
      own(player).order = null;
      return undefined;
    },

    'POST purchase/status'(player, { sn = '' }) {
      settle(player);
      const state = own(player);
      must(state.order?.sn !== sn, '订单处理中', EShopBuyCode.ShopWaiting);
      must(sn && state.delivered === sn, '订单不存在', EShopBuyCode.ShopPayErr);
      state.delivered = '';
      return undefined;
    },

    'POST shop/dev/leave-alone'(player) {
      own(player).isLeftAlone = true;
      return undefined;
    },
  },
};
