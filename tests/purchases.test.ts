/*
 * Buys goods through the shop's panels and checks what arrives, what the buttons and labels then
 * say, and what happens when a payment is refused or an advertisement cancelled. `enter` prepares
 * a player and fills the shared `game`; the tests then tap real buttons, or call the shop manager
 * where the way to the goods does not matter. Balances are compared around a tap by `game.gain`.
 * Some tests change global switches or replace methods, and the hook after each test puts both
 * back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { FoundManager } from '#features/shop/FoundManager';
import { ShopManager } from '#features/shop/ShopManager';
import { game as proto } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EFuliType, EShopBuyCode, EShopCardId, EShoptTabType } from '#shell/data/ShopConst';
import { eventer } from '#shell/events/eventer';
import { API } from '#shell/host/API';
import { Consts } from '#shell/launch/Consts';
import { ServerManager } from '#shell/net/ServerManager';
import { DAY } from '#shell/rules/durations';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import { ui } from '#ui/panels/ui';
import { type Past, seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { DIAMOND, GOLD, EXP } = EItemID;
/** Diamond packs for 30 and 68 yuan. */
const [PACK_30, PACK_68] = [9, 10];
/** Shards of the hero in the first-charge gifts. */
const SHARDS = 103010;
const [LEVEL_FUND, CHAPTER_FUND] = [3, 4];

let game: PlayedGame;
/**
 * A copy taken while the module loads, before a test can change a switch; assigning it back undoes
 * such changes.
 */
const switches = { ...Consts };

afterEach(() => {
  // Switches and spies are restored before the error check, because a failing expectation ends the
  // hook and would otherwise pass them on to the next test.
  Object.assign(Consts, switches);
  vi.restoreAllMocks();
  expect(game.errors).toEqual([]);
  game.close();
});

const shop = () => ShopManager.getInstance();
const held = (id: number): number => ItemManager.getInstance().getNum(id);
const text = (name: string) => game.find(name)?.text.trim();

async function enter(past: Past = {}): Promise<void> {
  game = await openGame();
  // The spread comes last, so `enter({ chapters: 6 })` replaces the default of 3, while other
  // fields are simply added.
  await seasonedPlayer(game.services, { chapters: 3, ...past });
  await game.enter();
}

async function tapTo(name: string, panel: string): Promise<void> {
  await game.tap(name);
  // The second name may be any node that appears after the tap, not just a panel; one test waits
  // for a button this way.
  await game.until(panel);
  await game.wait(0.5);
}

async function openShop(type: EShoptTabType): Promise<void> {
  await ui.open({ panel: 'PrefabUI_ShopPanel', data: { type } });
  await game.wait(1);
}

/**
 * Buys through the manager without opening the shop, and resolves only after the purchase has
 * called back, so totals can be checked afterwards.
 */
async function pay(goods: number): Promise<void> {
  let isDelivered = false;
  shop().reqShopBuy(goods, 1, false, () => {
    isDelivered = true;
  });
  await game.until(() => isDelivered);
}

test.each(['POST shop/third-pay', 'POST purchase/status'])(
  'a refusal of %s is shown, delivers nothing, and leaves the shop usable',
  async (refusedRoute) => {
    await enter();
    await openShop(EShoptTabType.Diamond);
    const server = ServerManager.getInstance();
    // Kept before the spy replaces the method; calling `server.sendToGame` inside the replacement
    // would call the replacement itself again. The binding preserves `this`.
    const send = server.sendToGame.bind(server);
    // The payment host does nothing, so no payment comes from there.
    vi.spyOn(API, 'pay').mockImplementation(() => {});
    vi.spyOn(server, 'sendToGame').mockImplementation((route, fields, answer) => {
      // Runs as the answer to the cancel request, so the buyer hears of the refusal only after the
      // order has been dealt with. It goes to the callback of the original request.
      const refuse = () => answer?.(proto.BaseRes.create({ code: EShopBuyCode.ShopPayErr, msg: '支付失败' }));
      // The local server would settle an open order by itself, so it is made to drop it.
      if (route === refusedRoute) send('POST cancel-pay', null, refuse);
      else send(route, fields, answer);
    });
    const diamonds = held(DIAMOND);
    await game.tap('nd_cost2');
    await game.until(() => text('PrefabTip_Text') === '支付失败');
    // Leaves time for a late delivery, which would show in the balance or as a reward panel.
    await game.wait(3);
    expect([held(DIAMOND), game.find('PrefabTip_ShowReward')]).toEqual([diamonds, null]);

    vi.restoreAllMocks();
    // The same button must work again with the real methods back, which shows that the refusal
    // left no purchase blocked.
    expect(await game.gain(DIAMOND, () => game.tap('nd_cost2'))).toBe(120);
  },
);

test('without a payment host, real-money goods need enough cash coupons', async () => {
  await enter({ items: { [EItemID.CashCoupon]: 5 } });
  // Set after entering and before the shop opens; together the two switches send the purchase to
  // the coupons.
  Object.assign(Consts, { IS_USE_THRITPAY: false, IS_CashCoupon: true });
  await openShop(EShoptTabType.Diamond);
  await game.tap('nd_cost2');
  await game.until(() => text('PrefabTip_Text') === '代金券不足，请联系GM发放');
  // Five coupons were too few and the sixth is enough, so the pack costs six.
  ItemManager.getInstance().reqAddItem(EItemID.CashCoupon, 1);
  await game.wait(1);
  expect(await game.gain(DIAMOND, () => game.tap('nd_cost2'))).toBe(120);
});

test('an advertisement that is cancelled buys nothing', async () => {
  await enter();
  await openShop(EShoptTabType.DailtLimit);
  // Reports at once that the video was not watched to its end, without showing one.
  vi.spyOn(API, 'ad_IncentiveVideo_Open').mockImplementation((done) => done(false));
  // These spies only record and still call the real methods. They must exist before the tap.
  const [buy, statistics] = [vi.spyOn(shop(), 'reqShopBuy'), vi.spyOn(ServerManager.getInstance(), 'reqStatistical')];
  await game.tap('nd_adFree');
  await game.wait(1);
  expect(buy).not.toHaveBeenCalled();
  expect(statistics).toHaveBeenLastCalledWith({ ADCancel: 1 });
});

test('the weekly gifts have their own free pack and their own paid ones', async () => {
  await enter({ chapters: 6 });
  await openShop(EShoptTabType.DailyWeekGift);
  await game.tap('PrefabUI_ShopDailyGiftPanel/tab_2');
  for (const button of ['img_backFree', 'img_backNormal']) {
    await game.tap(`PrefabUI_ShopDailyGiftPanel/${button}`);
    await game.takeReward();
  }
  // Adds up the purchases of one group. The free pack and the paid one count as two for the week,
  // and the daily group must stay at 0.
  const bought = (infos: { buyTimes: number }[]) => infos.reduce((sum, { buyTimes }) => sum + buyTimes, 0);
  expect([bought(shop().giftPacks.dailyGiftInfos), bought(shop().giftPacks.weekGiftInfos)]).toEqual([0, 2]);
});

test('the card tab loses its badge when it is drawn, and a renewal adds thirty days', async () => {
  await enter({ chapters: 12 });
  await tapTo('btn_Fuli', 'PrefabUI_FuliPanel');
  expect([shop().isCardRed(), game.find('PrefabUI_FuliPanel/tab_1/red')]).toEqual([false, null]);

  // Reads the end time anew at each call; without a card it is 0.
  const endTime = () => shop().getShopInfo(EShopCardId.normal)?.endTime ?? 0;
  await game.gain(DIAMOND, () => game.tap('PrefabUI_ShopCard1/btn_buy'));
  const first = endTime();
  expect(text('PrefabUI_ShopCard1/lb_RMB')).toBe('30元续费');
  expect(await game.gain(DIAMOND, () => game.tap('PrefabUI_ShopCard1/btn_buy'))).toBe(300);
  // The thirty days are added to the old end. Counted from the moment of the second purchase, the
  // difference would be just the little time between the two.
  expect(endTime() - first).toBe(30 * DAY);
});

test('the rebate has its fixed second rewards, and a past day is claimable whatever was recorded for it', async () => {
  await enter({ chapters: 12 });
  const { rebate } = shop();
  const second = rebate.rows.map(({ reward }) => reward[1]);
  // A reward is a pair of item and count, and the template string joins it with a comma:
  // `103010,20` means 20 of item 103010.
  expect([0, 1, 2, 12, 13, 14].map((i) => `${second[i]}`)).toEqual([
    ...['103010,20', '103010,30', '103022,50'],
    ...['103010,20', '103010,30', '103022,150'],
  ]);
  await ui.open({ panel: 'PrefabUI_FuliPanel', data: { type: EFuliType.DailyBack } });
  await game.wait(1);
  expect(game.find('btn_recive')).toBeNull();
  // Keeps the other fields of the current record but moves it to day 3 with no recorded charges.
  // The button must appear all the same.
  rebate.refreshDailyChargeInfo(proto.DailyCharge.create({ ...rebate.dailyChargeProxy, day: 3, hisCharge: [] }));
  await game.until('btn_recive');
  expect(text('lb_pb')).toBe('30/30');
});

test('the cumulative gifts lead to the shop until their total is reached, and are then claimed', async () => {
  // With the gifts' hero owned already, no showcase of a new hero comes between the steps.
  await enter({ offers: true, items: { [SHARDS]: 1 } });
  await game.until('PrefabUI_ShopFirstPay');
  await game.wait(0.5);
  // The purchase made here counts 6 yuan towards the total that is read below.
  await tapTo('btn_buyDay', 'btn_buyDayGot');
  await game.tap('part_2');
  await game.tap('PrefabUI_ShopFirstPay/tab_1'); // the current page: the gift tab stays
  expect(text('lb_leiji')).toBe('已累计充值：6/36元');
  await tapTo('btn_goShop', 'PrefabUI_ShopPanel');
  ui.closeAllUI();
  // 6 + 30 = 36 yuan reaches the second gift's total exactly.
  await pay(PACK_30);

  await tapTo('btn_firstPay', 'PrefabUI_ShopFirstPay');
  expect([text('lb_leiji'), game.find('claimed0')]).toEqual(['已达到累计充值要求', null]);
  expect(await game.gain(GOLD, () => game.tap('btn_leichongRecive'))).toBe(500);
  // After claiming, the rewards carry their marks and the button is gone.
  expect([game.find('claimed3'), game.find('btn_leichongRecive')]).toEqual([expect.anything(), null]);
  await game.tap('part_3');
  expect([text('lb_leiji'), game.find('claimed0')]).toEqual(['已累计充值：36/100元', null]);
  // 36 + 68 = 104 yuan passes the 100 of the third gift. The panel stays open meanwhile and must
  // update by itself.
  await pay(PACK_68);
  await game.wait(1);
  expect(await game.gain(GOLD, () => game.tap('btn_leichongRecive'))).toBe(1000);
});

test('buying a limited gift delivers it, and the next one pops up when the panel closes', async () => {
  await enter({ offers: true, items: { [SHARDS]: 1 } }); // a new hero brings the first of a series of gifts
  await game.until('PrefabUI_ShopFirstPay');
  ui.close('PrefabUI_ShopFirstPay');
  await game.until('PrefabUI_ShopLimitGiftPanel');
  await game.wait(0.5);
  const offered = () => shop().limitGifts.getLimitList();
  // Takes the last gift on offer, which is the one the panel is expected to show.
  const gift = offered().at(-1);
  const [item = 0, count] = gift?.getRewards()[0] ?? [];
  expect(await game.gain(item, () => game.tap('PrefabUI_ShopLimitGiftPanel/btn_buy'))).toBe(count);
  expect([offered().includes(gift as never), game.find('btn_buyGot')]).toEqual([false, expect.anything()]);

  ui.close('PrefabUI_ShopLimitGiftPanel');
  await game.wait(1.5);
  // The follower is looked up in the shop table through the bought gift's `next`, so the reopened
  // panel must show that gift's price.
  const next = ShopItemJson.getData(gift?.c?.next ?? 0);
  expect(text('PrefabUI_ShopLimitGiftPanel/lb_price')).toBe(`${next?.price}元`);
});

test('a fund is reached from the camp, marks the progress, and offers its pass from a lock and the header', async () => {
  await enter({ chapters: 16, items: { [EXP]: 20000 } });
  await tapTo('btn_found', 'PrefabUI_FoundationListPanel');
  await tapTo('PrefabUI_FoundationListItem/btn_go', 'PrefabUI_FoundationPanel');
  expect(text('PrefabUI_FoundationPanel/lb_title')).toBe('冒险基金');

  await ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: CHAPTER_FUND } });
  await game.wait(1);
  // The node's name is passed as the message, so a failure tells which of the three is missing.
  for (const part of ['img_line1', 'img_line', 'nd_line']) expect(game.find(part), part).not.toBeNull();
  for (const button of ['item_node1/nd_lock', 'advance_back']) {
    await tapTo(button, 'PrefabUI_FoundationBuyTip');
    ui.close('PrefabUI_FoundationBuyTip');
    await game.wait(0.5);
  }

  // A push that names one fund leaves the others as they are.
  const progress = () => FoundManager.getInstance().getTasks(LEVEL_FUND)[0]?.progress;
  // Has to be above 0, otherwise an unchanged value would prove nothing: progress wiped to 0 would
  // look the same.
  const before = progress();
  eventer.emit(proto.FundMap.name as never, proto.FundMap.create({ fundMap: { [CHAPTER_FUND]: {} } }) as never);
  expect([before && before > 0, progress()]).toEqual([true, before]);
});
