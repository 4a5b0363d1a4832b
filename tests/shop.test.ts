/*
 * Buys and claims goods in a complete running game and checks what the player holds afterwards.
 * Most tests go through `enter`, which opens the game, prepares a player on its services and only
 * then logs in, so that the login finds chapters and items in place. Taps drive the screens, while
 * singletons such as `ShopManager` are asked directly for lists, states and red dots. Every test
 * must assign the shared `game` first, because the hook that runs afterwards reads its errors and
 * closes it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { director, List, type Node } from '#engine';
import { FoundManager } from '#features/shop/FoundManager';
import { playAdVideo } from '#features/shop/playAdVideo';
import { ShopManager } from '#features/shop/ShopManager';
import { game as message } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { EFuliType, EShopCardId, EVipPrivilege } from '#shell/data/ShopConst';
import { APIEvent } from '#shell/events/APIEvent';
import { API } from '#shell/host/API';
import { ServerManager } from '#shell/net/ServerManager';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { ui } from '#ui/panels/ui';
import { seasonedPlayer } from '../server/seasonedPlayer.testing.ts';
import { openGame, type PlayedGame } from './harness.ts';

const { DIAMOND, HeroUpCoin: CONES, GOLD } = EItemID;
const CHAPTER_FUND = 4;

let game: PlayedGame;

// An error that the game recorded fails the test even if all of its own expectations held.
afterEach(() => {
  expect(game.errors).toEqual([]);
  game.close();
});

async function enter(chapters = 3, exp = 0): Promise<void> {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters, items: { [DIAMOND]: 1000, [EItemID.EXP]: exp } });
  await game.enter();
}

const held = (id: number): number => ItemManager.getInstance().getNum(id);

test('the daily shop sells for free, for an advertisement and for diamonds', async () => {
  await enter();
  await game.tap('btn_shop');
  await game.until('PrefabUI_ShopPanel');
  await game.wait(1);
  await game.tap('tab_1');
  expect(await game.gain(DIAMOND, () => game.tap('nd_free'))).toBe(10);
  expect(await game.gain(DIAMOND, () => game.tap('nd_adFree'))).toBe(10);
  // The label reads "sold out" once the first advertisement offer is used. The same node name then
  // leads to another reward, 2000 coins instead of 10 diamonds.
  expect(game.find('lb_none')?.text).toBe('已售罄');
  expect(await game.gain(CONES, () => game.tap('nd_adFree'))).toBe(2000);

  const diamonds = held(DIAMOND);
  await game.tap('nd_cost1');
  await game.until('PrefabUI_ShopBuyTip');
  await game.wait(0.5);
  // More than the shop sells at once. Only 100 diamonds are spent although the player was given
  // 1000, so it is not the purse that limits the number.
  await game.type('PrefabUI_ShopBuyTip/ed_num', '99');
  expect(await game.gain(GOLD, () => game.tap('PrefabUI_ShopBuyTip/btn_sure'))).toBe(1000);
  expect(held(DIAMOND)).toBe(diamonds - 100);
  expect(ShopManager.getInstance().isDailyRed()).toBe(false);
});

test('real-money goods are delivered after the payment, and dropped when the host fails', async () => {
  await enter();
  await ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: 2 } });
  await game.wait(1);
  expect(await game.gain(DIAMOND, () => game.tap('nd_cost2'))).toBe(120);
  expect(game.find('lb_extraNum')?.text).toBe('+300'); // the first pack has no bonus left, so this is the second

  const diamonds = held(DIAMOND);
  await game.tap('nd_cost2');
  await game.wait(0.5);
  // Comes half a second after the tap, before the goods are delivered. The five seconds that
  // follow are as long as the other orders get, so an unchanged total means dropped, not late.
  API.event.emit(APIEvent.PAY_ERROR);
  await game.wait(5);
  expect(held(DIAMOND)).toBe(diamonds);
  // The second order is placed while the first is still pending. Neither may swallow the other:
  // together they bring 2 * 680 = 1360 diamonds.
  for (const pack of [10, 11]) ShopManager.getInstance().reqShopBuy(pack); // two taps at once
  await game.wait(5);
  expect(held(DIAMOND)).toBe(diamonds + 2 * 680);
  await game.tap('tab_1'); // the loading mask is gone
  expect(game.find('nd_free')).not.toBeNull();
});

test('the supreme card skips advertisements until it expires', async () => {
  await enter();
  const shop = ShopManager.getInstance();
  // The spy still calls the real method. It has to be in place before the first advertisement,
  // whose missing `ADStart` report is the proof that nothing was played.
  const statistics = vi.spyOn(ServerManager.getInstance(), 'reqStatistical');
  shop.reqShopBuy(EShopCardId.super);
  await game.wait(5);
  const watched = vi.fn();
  playAdVideo(watched);
  // Nothing is awaited in between, so with the card the callback has to run before `playAdVideo`
  // returns.
  expect(watched).toHaveBeenCalledOnce();
  expect(statistics).not.toHaveBeenCalledWith({ ADStart: 1 });
  expect([EVipPrivilege.maxHp, EVipPrivilege.addSweep].map((kind) => shop.getCardAttribute(kind))).toEqual([30, 7]);
  // The card has run out after 31 days, and its attribute falls from 30 to 0. The short wait lets
  // the game run on the new date.
  game.sleep(31 * 86400);
  await game.wait(2);
  expect(shop.getCardAttribute(EVipPrivilege.maxHp)).toBe(0);
  playAdVideo(watched);
  expect(statistics).toHaveBeenCalledWith({ ADStart: 1 });
  expect(statistics).toHaveBeenCalledWith({ ADEnd: 1 });
});

test('limited gifts pop up once, and a later one is marked as new', async () => {
  await enter();
  const { limitGifts } = ShopManager.getInstance();
  // Feeds the gifts in as a server message would. Ids follow the position, starting at 1, and the
  // key in the list joins both numbers: shop item 301 in first place becomes `1_301`.
  const offer = (...gifts: object[]) =>
    limitGifts.refreshLimitGift(
      message.GrowthGiftList.create({ list: gifts.map((gift, i) => ({ id: i + 1, ...gift })) }),
    );
  const expireAt = ServeTimeUtils.Instance.getTime() + 3600;
  // The third gift expired at second 1, so only two of the three are listed.
  offer({ shopItemId: 301, heroId: 7, expireAt }, { shopItemId: 19, expireAt }, { shopItemId: 100, expireAt: 1 });
  expect(limitGifts.getLimitList().map(({ id }) => id)).toEqual(['1_301', '2_19']);
  expect(limitGifts.getLimitList()[0]?.getRewards()).toEqual([
    [103007, 60],
    [2, 300],
    [102001, 7200],
  ]);
  limitGifts.checKShowLimitGift();
  await game.until('PrefabUI_ShopLimitGiftPanel');
  await game.wait(0.5);
  // The price serves to tell the pages apart, which works because the two gifts cost different
  // amounts.
  const page = game.find('lb_price')?.text;
  await game.tap('btn_right');
  expect(game.find('lb_price')?.text).not.toBe(page);
  ui.close('PrefabUI_ShopLimitGiftPanel');
  await game.wait(1);
  // Both gifts have been shown by now, so this call must open nothing. An absence cannot be
  // awaited, hence the fixed second before the check.
  limitGifts.checKShowLimitGift();
  await game.wait(1);
  expect(game.find('PrefabUI_ShopLimitGiftPanel')).toBeNull();
  // The first gift is now paid for. The other takes position 2 again, but its key `2_104` differs
  // from the earlier `2_19`, and so it counts as new.
  offer({ shopItemId: 301, heroId: 7, expireAt, isCharge: true }, { shopItemId: 104, expireAt });
  expect(limitGifts.getNewLimitRed()).toBe('2_104');
  expect(limitGifts.isLimitRed).toBe(true);
});

test('gift packs are free once per period, and a cleared chapter puts one on sale', async () => {
  await enter(6);
  await game.tap('btn_shop');
  await game.until('PrefabUI_ShopPanel');
  await game.wait(1);
  const { giftPacks } = ShopManager.getInstance();
  expect(giftPacks.getShowChapterGifts().map(({ c }) => c.id)).toEqual([20001, 20002, 20003]);
  expect(game.find('img_new')).not.toBeNull();
  // A function without arguments, so that `game.gain` can compare the coins before and after the
  // whole purchase, including its confirmation.
  const chapterGift = async (): Promise<void> => {
    await game.tap('nd_price');
    await game.until('ConfirmUseItemPrefab');
    await game.wait(0.5);
    await game.tap('ConfirmUseItemPrefab/bt_yes');
  };
  const diamonds = held(DIAMOND);
  expect(await game.gain(CONES, chapterGift)).toBeGreaterThan(1000);
  expect(held(DIAMOND)).toBe(diamonds - 188);
  // Three gifts are on show again: the bought one has left and the next has moved up.
  expect(giftPacks.getShowChapterGifts().map(({ c }) => c.id)).toEqual([20002, 20003, 20004]);

  await game.tap('tab_3');
  expect(await game.gain(DIAMOND, () => game.tap('img_backFree'))).toBe(10);
  // Taking the daily gift clears only the daily dot; the weekly gift is still waiting.
  expect([giftPacks.isDailyGiftRed(), giftPacks.isWeekGiftRed()]).toEqual([false, true]);
});

test('the welfare panel pays the login-day gift and the rebate, and sells cards', async () => {
  await enter(12);
  await ui.open({ panel: 'PrefabUI_FuliPanel', data: { type: EFuliType.QianChouGift } });
  await game.wait(1);
  expect(await game.gain(GOLD, () => game.tap('btn_getAll'))).toBe(200);
  expect(game.find('btn_tomorrow')).not.toBeNull();

  // The card has to be bought before the rebate page is visited, since this payment is what the
  // rebate counts.
  await game.tap('PrefabUI_FuliPanel/tab_1');
  expect(await game.gain(DIAMOND, () => game.tap('PrefabUI_ShopCard1/btn_buy'))).toBe(300);
  expect(game.find('PrefabUI_ShopCard1/lb_Actived')).not.toBeNull();

  await game.tap('PrefabUI_FuliPanel/tab_3'); // thirty yuan were paid today
  expect(await game.gain(EItemID.STAMINA, () => game.tap('nd_mrfl_free'))).toBe(5);
  expect(await game.gain(DIAMOND, () => game.tap('btn_recive'))).toBe(50);
  expect(ShopManager.getInstance().rebate.isDailyBackRed()).toBe(false);
});

test('a growth fund pays its free track, and its paid track once the pass is bought', async () => {
  await enter(16, 20000);
  const funds = FoundManager.getInstance();
  expect(funds.isOpen(CHAPTER_FUND)).toBe(true);
  await ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: CHAPTER_FUND } });
  await game.wait(1);
  const [first] = funds.getTasks(CHAPTER_FUND);
  // The progress equals the 16 chapters given to `enter`. The free reward can be claimed (1),
  // while the paid one is still locked (0).
  expect([first?.progress, first?.state, first?.buyState]).toEqual([16, 1, 0]);
  const [item = 0] = first?.c.reward[0] ?? [];
  expect(await game.gain(item, () => game.tap('item_node0/btn_take'))).toBeGreaterThan(0);

  await game.tap('PrefabUI_FoundationPanel/btn_buy');
  await game.until('PrefabUI_FoundationBuyTip');
  await game.wait(0.5);
  // Taken from the fund's own list before the purchase. If diamonds were not in it, the value
  // would be undefined and the comparison would fail.
  const diamonds = funds.getBuyRewards(CHAPTER_FUND).find(({ id }) => id === DIAMOND)?.num;
  expect(await game.gain(DIAMOND, () => game.tap('btnOK'))).toBe(diamonds);
  // Only the first free reward was taken by hand, so the missing dot means that the purchase left
  // nothing to collect.
  expect(funds.isFoundRed(CHAPTER_FUND)).toBe(false);
});

test('a first-charge pack pops up after login and after a defeat, and pays out day by day', async () => {
  game = await openGame();
  // `enter` does not ask for `offers`, which this test needs for the pack to pop up.
  await seasonedPlayer(game.services, { chapters: 3, offers: true });
  await game.enter();
  await game.until('PrefabUI_ShopFirstPay'); // once after the start
  await game.wait(0.5);
  expect(
    await game.gain(CONES, async () => {
      // The first day's reward can only be taken once the purchase has gone through, which the
      // second button shows. The 5400 coins are the sum over all three steps.
      await game.tap('btn_buyDay');
      await game.until('btn_buyDayGot');
      await game.tap('day1/btn_dayRecive');
    }),
  ).toBe(5400);
  const { firstPayments } = ShopManager.getInstance();
  // The argument 1 means the second day: it is refused right after the purchase and allowed 86400
  // seconds later.
  expect(firstPayments.getFirstPayInfo(14).canClaim(1)).toBe(false);
  // Otherwise the wait at the end would be satisfied by this old panel.
  ui.close('PrefabUI_ShopFirstPay');
  game.sleep(86400);
  await game.wait(5);
  expect(firstPayments.getFirstPayInfo(14).canClaim(1)).toBe(true);
  // Marks a defeat without playing a battle.
  firstPayments.setIsFallBack(true);
  firstPayments.checkShowFirstPay(); // the second pack is offered from the second day
  await game.until('PrefabUI_ShopFirstPay');
});

test('the VIP button appears after a large total, and loses its badge once opened', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 3 });
  await game.enter();
  await game.wait(1);
  expect(game.find('btn_vip')).toBeNull();
  // Set directly, without a payment. The home screen has to notice the new total by itself.
  GameData.getInstance().totalAmount = 1000;
  await game.until('red_vip');
  await game.tap('btn_vip');
  await game.until('PrefabUI_SuperVipPanel');
  await game.until(() => !game.find('red_vip')); // it has been found
});

test('who has lost an early chapter is told once a day how to grow stronger', async () => {
  game = await openGame();
  await seasonedPlayer(game.services, { chapters: 3 });
  await game.enter();
  const { firstPayments } = ShopManager.getInstance();
  firstPayments.setIsFallBack(true);
  firstPayments.checkShowBeStronger();
  await game.until('PrefabUI_BeStronger');
  await game.wait(0.5);
  await game.tap('PrefabUI_BeStronger/btn_go');
  await game.until('PrefabUI_HeroPanel');
  await game.until(() => !game.find('PrefabUI_BeStronger'));
  // The same day again. The first panel must be gone before this call, or the check below would
  // find that one.
  firstPayments.checkShowBeStronger();
  await game.wait(1);
  expect(game.find('PrefabUI_BeStronger')).toBeNull();
});

/** Units from the top of a list to the top of a row; NaN for a row that is not drawn. */
function depthOf(list: string, index: number): number {
  const node = director.scene?.find(list) as Node;
  const row = node.get(List)?.rowAt(index);
  // Rows that are scrolled far out of view have no node to measure.
  if (!row) return Number.NaN;
  // World positions are centres and y grows upwards, so half the height is added to get each top
  // edge. A list at 500 with height 800 ends at 900, a row at 784 with height 200 at 884, and the
  // depth is 16.
  return Math.round(node.toWorld().y + node.height / 2 - row.toWorld().y - row.height / 2);
}

test('the gifts are there when the player comes back to their page', async () => {
  await enter(6);
  await game.tap('btn_shop');
  await game.until('PrefabUI_ShopPanel');
  await game.wait(1);
  await game.tap('tab_3');
  // Drags the list upwards until its first row is no longer drawn, which the NaN below confirms.
  for (let i = 0; i < 4; i++) await game.drag('sc_gifts', 0, 700);
  await game.wait(2);
  expect(depthOf('sc_gifts', 0)).toBeNaN();
  await game.tap('tab_2');
  await game.tap('PrefabUI_ShopPanel/tab_3');
  expect(depthOf('sc_gifts', 0)).toBe(16);
});

// The columns are the login day, the day expected at the top, and its depth. Day 1 rests 16 units
// below the edge, as in an unscrolled list; the scrolled lists put their row exactly at the edge.
test.each([
  [8, 1, 16],
  [9, 5, 0],
  [31, 25, 0],
])('on login day %i the list of login gifts starts with day %i', async (day, first, depth) => {
  await enter(12);
  // Goes day by day, seven times for day 8, and lets the game run for two seconds on each, because
  // login days are counted and not the time that has passed.
  for (let i = 1; i < day; i++) {
    game.sleep(86400);
    await game.wait(2);
  }
  await ui.open({ panel: 'PrefabUI_FuliPanel', data: {} });
  await game.wait(1);
  await game.tap('PrefabUI_FuliPanel/tab_4');
  expect(ShopManager.getInstance().loginGift.qianChouGiftLoginNum).toBe(day);
  // Days count from 1, rows from 0.
  expect(depthOf('sc_reward', first - 1)).toBe(depth);
});
