/*
 * Buys goods through the shop's routes and checks the charges, the deliveries, and the funds,
 * cards and gift offers that depend on them. Each test gets a fresh in-memory server that reads
 * its time from `clock`, so a test moves time by adding milliseconds to it. Goods that cost money
 * take two steps, opening an order and letting it settle, which `pay` combines. Settling happens
 * during a request, so tests send one after moving the clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { game } from '#proto';
import { EShopBuyCode, EShopCardId } from '#shell/data/ShopConst';
import { DAY } from '#shell/rules/durations';
import { fundSteps, PAID } from '#shell/rules/funds';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import { TestPlayer } from '../TestPlayer.testing.ts';

/**
 * The first is an item id, the others are goods ids; the two number ranges are unrelated.
 */
const [DIAMOND, PACK, FREE_DIAMONDS, GOLD_FOR_DIAMONDS] = [2, 8, 1, 3];

let clock: number;
let services: Services;
let player: TestPlayer;

beforeEach(async () => {
  clock = Date.UTC(2026, 0, 5, 4);
  services = createServer({ data: ':memory:', developer: true, now: () => clock });
  player = await seasonedPlayer(services, { chapters: 12, items: { [DIAMOND]: 100 }, offers: true });
});

afterEach(() => services.close());

/**
 * This route shares its handler with `shop/buy`, so the helper also works for free goods and goods
 * priced in diamonds.
 */
const buy = (itemId: number, more: Partial<game.ShopBuy> = {}, who = player): Promise<game.BaseRes> =>
  who.post('shop/third-pay', game.ShopBuy.create({ itemId, ...more }));
const status = (sn?: string): Promise<game.BaseRes> => player.post('purchase/status', game.Purchase.create({ sn }));

/** Opens an order and waits until it counts as paid. */
async function pay(itemId: number, more?: Partial<game.ShopBuy>): Promise<game.BaseRes> {
  const { data } = await buy(itemId, more);
  // Three seconds exceed the two that a simulated payment needs, so the status request below finds
  // the order paid and delivered.
  clock += 3000;
  return status(data?.purchase?.sn);
}

test('enforces limits and prices whatever the client sends', async () => {
  const refused = async (itemId: number, more?: Partial<game.ShopBuy>) =>
    expect((await buy(itemId, more)).data).toBeUndefined();
  await refused(FREE_DIAMONDS, { num: 2 });
  await buy(FREE_DIAMONDS);
  // The free purchase is used up; the next one needs `isAd`, and after that one even an
  // advertisement is refused.
  await refused(FREE_DIAMONDS);
  await buy(FREE_DIAMONDS, { isAd: true });
  await refused(FREE_DIAMONDS, { isAd: true });
  await refused(GOLD_FOR_DIAMONDS, { num: 6 });
  // A negative number would pass the limit check and turn the price negative, so it has to be
  // refused before charging.
  await refused(GOLD_FOR_DIAMONDS, { num: -1 });
  await refused(15); // a gift that is claimed, not bought
  await refused(20005); // needs chapter 25
  // Read after the free diamonds have arrived, so the difference is the price alone: 5 * 20 = 100.
  const before = player.held(DIAMOND);
  await buy(GOLD_FOR_DIAMONDS, { num: 5 });
  expect(player.held(DIAMOND)).toBe(before - 100);

  // `DAY` is in seconds and `clock` in milliseconds. The new day clears the purchase counts, which
  // makes the free offer available again.
  clock += DAY * 1000;
  expect((await buy(FREE_DIAMONDS)).data).toBeDefined();
});

test('an order is delivered once, when it is paid', async () => {
  const before = player.held(DIAMOND);
  // For goods that cost money `num` names an instance and not an amount, so asking for 50 still
  // delivers one pack.
  const { data } = await buy(PACK, { num: 50 });
  const sn = data?.purchase?.sn;
  expect((await status(sn)).code).toBe(EShopBuyCode.ShopWaiting);
  clock += 3000;
  await status(sn);
  expect(player.held(DIAMOND)).toBe(before + 120); // doubled the first time
  // The successful status request cleared the delivered number, so asking again finds no such
  // order and delivers nothing.
  expect((await status(sn)).code).toBe(EShopBuyCode.ShopPayErr);
  await pay(PACK);
  // The second pack is not doubled: 120 + 60 = 180. Its two payments of 6 yuan make the total of
  // 12.
  expect(player.held(DIAMOND)).toBe(before + 180);
  expect(player.state.totalAmount).toBe(12);
});

test('delivers a paid order even if the client no longer asks', async () => {
  const before = player.held(DIAMOND);
  const { data } = await buy(PACK);
  clock += 3000;
  await player.enter(); // the page was reloaded
  expect(player.held(DIAMOND)).toBe(before + 120);
  // The delivered number is kept until the client asks, so a late request still succeeds without a
  // second delivery.
  expect((await status(data?.purchase?.sn)).code).toBe(0);
  expect(player.held(DIAMOND)).toBe(before + 120);
  // Neither a new order nor a cancellation discards a paid order.
  await buy(PACK);
  clock += 3000;
  // Opening an order settles the previous one first, and so does cancelling. Each adds 60
  // diamonds: 120 + 60 + 60 = 240.
  await buy(PACK);
  clock += 3000;
  await player.post('cancel-pay', game.Purchase.create());
  expect(player.held(DIAMOND)).toBe(before + 240);
});

test("a fund's paid track needs the pass; what is unclaimed when the round ends is mailed", async () => {
  const [FUND, PASS] = [2, 28];
  const paidTrack = game.ReqFundReward.create({ fundType: FUND, freeOrPaid: PAID, maxTaskId: 1e9 });
  expect((await player.post('fund/reward', paidTrack)).msg).toBe('奖励不可领取');
  await pay(PASS);
  const fund = player.state.fundMap?.fundMap[FUND];
  expect(fund?.isBuy).toBe(true);
  // The player must already have reached a step, or the defaults below would make the test look
  // for item 0 in the mail.
  const reached = fundSteps(FUND, 1).filter(({ target }) => target <= (fund?.record[0] ?? 0));
  const [[item = 0, count = 0] = []] = reached.at(-1)?.buyReward ?? [];
  // Long enough to end the round. The paid rewards were never claimed, because the only request
  // for them came before the pass was bought.
  clock += 32 * DAY * 1000;
  await player.enter();
  expect(player.state.fundMap?.fundMap[FUND]).toMatchObject({ round: 2, isBuy: false, reward: [] });
  const { data } = await player.post('email', game.ReqId.create());
  const sent = data?.emailList?.list.flatMap(({ title, items }) => (title === '忘了领的奖励' ? items : []));
  expect(sent).toContainEqual({ id: item, num: count });
});

test('sells nothing for money without simulated payments', async () => {
  const shop = createServer({ data: ':memory:', now: () => clock });
  // A new player suffices, as the pack is unlocked from the start; the refusal comes after the
  // unlock and sold-out checks.
  const customer = await new TestPlayer(shop).enter();
  const { code, data } = await buy(PACK, {}, customer);
  expect([code, data]).toEqual([EShopBuyCode.CreateOrderErr, undefined]);
  // `afterEach` closes only the shared server, so this one is closed here.
  shop.close();
});

test('a card brings thirty gifts, more stamina and more sweeps', async () => {
  await pay(EShopCardId.normal);
  // The thirty days run from delivery, not from the opening of the order three seconds earlier.
  expect(player.state.monthlyCard?.normalEndTime).toBe(clock / 1000 + 30 * DAY);
  const gifts = async (): Promise<number> => {
    const { data } = await player.post('email', game.ReqId.create());
    const letters = data?.emailList?.list.filter(({ title }) => title === '月卡每日礼物') ?? [];
    // Counts gifts by their diamonds, 50 each, so a letter holding 100 would count as two.
    return letters.reduce((sum, { items }) => sum + (items.find(({ id }) => id === DIAMOND)?.num ?? 0) / 50, 0);
  };
  expect(await gifts()).toBe(1);
  clock += 10 * DAY * 1000;
  await player.enter();
  // One gift came with the purchase and one for each of the ten days since.
  expect(await gifts()).toBe(11);
  expect(player.state.stamina?.stamina).toBe(70);
  clock += 30 * DAY * 1000;
  await player.enter();
  // Day 40 is past the card's end, so of thirty gifts in all, eleven are gone: 30 - 11 = 19.
  expect(await gifts()).toBe(19); // the other letters have expired
});

test('offers a gift for a level, once and for a day', async () => {
  const [EXP, CONES, LEVEL_8] = [5, 102001, 19];
  const offers = (): game.GrowthGift[] => player.state.growthGiftList?.list ?? [];
  const before = offers().length;
  await player.post('bag/dev/give', game.GiveItem.create({ items: [{ id: EXP, num: 20000 }] }));
  // Looks only at offers added by the level gain, since earlier ones stand first in the list.
  const gift = offers()
    .slice(before)
    .find(({ shopItemId }) => shopItemId === 100);
  expect(offers().some(({ shopItemId }) => shopItemId === LEVEL_8)).toBe(true);
  const cones = player.held(CONES);
  // The offer's own id travels in `num`, so the purchase uses up this one offer and a repeat is
  // refused.
  await pay(100, { num: gift?.id });
  expect(player.held(CONES)).toBe(cones + 15000);
  expect((await buy(100, { num: gift?.id })).data).toBeUndefined();
  clock += DAY * 1000;
  expect((await buy(LEVEL_8, { num: offers().find(({ shopItemId }) => shopItemId === LEVEL_8)?.id })).msg).toBe(
    '礼包已过期',
  );
});

test("offers gifts for a hero's new level and for the altar's next stage", async () => {
  const [HERO, SHARDS, CONES, STARS] = [10, 103010, 102001, 102002];
  // Far more material than the upgrades need, so that no step stops for lack of it.
  const items = [SHARDS, CONES, STARS, 7, 8].map((id) => ({ id, num: 10_000_000 }));
  await player.post('bag/dev/give', game.GiveItem.create({ items }));
  const offers = (): number[] => (player.state.growthGiftList?.list ?? []).map(({ shopItemId = 0 }) => shopItemId);
  expect(offers()).not.toContain(54001);
  const level = () => player.state.heroList?.list.find(({ heroId }) => heroId === HERO)?.level ?? 0;
  // The cap of 60 attempts lets a refused upgrade end in a failed expectation and not an endless
  // loop.
  for (let i = 0; i < 60 && level() < 35; i++)
    await player.post('hero/lvl/up', game.ReqHeroLevelUp.create({ heroId: HERO }));
  expect(offers()).toEqual(expect.arrayContaining([54001, 54002]));
  const gift = player.state.growthGiftList?.list.find(({ shopItemId }) => shopItemId === 54001);
  // Read after the upgrades, which may have spent shards.
  const shards = player.held(SHARDS);
  await pay(54001, { num: gift?.id });
  expect(player.held(SHARDS)).toBe(shards + 60);

  const SECOND_STAGE = 105;
  for (let i = 0; i < 100 && !offers().includes(SECOND_STAGE); i++) {
    const { data } = await player.get('altar/lvl/up');
    // A refused level-up has no data; the altar is then advanced by rank before the next attempt.
    if (!data) await player.get('altar/rank/up');
  }
  expect(offers()).toContain(SECOND_STAGE);
});
