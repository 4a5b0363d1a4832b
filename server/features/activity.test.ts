/*
 * Plays the ball event's sign-in, shop, tasks, restart and welcome gifts through the server's
 * routes, checking refusals as well as rewards. Each test gets a new in-memory server with a fixed
 * clock, so the date changes when `later` moves it. The helpers act for whoever is in `anna` and
 * take entity ids from that player's current state, so a test may replace her and go on using
 * them.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { WuhuiVoucher: TICKET, WuhuiCoin: COIN, GOLD, DIAMOND, HeroUpCoin: CONES } = EItemID;

let services: Services;
let anna: TestPlayer;

/** The first morning of a run. */
const MONDAY = new Date(2026, 0, 12, 9).getTime();

beforeEach(async () => {
  services = createServer({ data: ':memory:', developer: true, now: () => MONDAY });
  // Ten chapters open the event at once, so she starts with its five welcome tickets.
  anna = await seasonedPlayer(services, { chapters: 10, items: { [DIAMOND]: 1000 } });
});

/**
 * Takes the first event of the activity map. `Required` speaks to the type checker alone: an
 * absent part is still undefined at run time.
 */
function event() {
  const [main] = Object.values(anna.state.activityMap?.map ?? {});
  return main?.group as Required<game.ActivityGroup>;
}

/**
 * The heartbeat is the player's request on the new date and makes it a login day; days that the
 * clock skips do not count.
 */
async function later(days: number): Promise<void> {
  services.world.moveClock(days * DAY);
  await anna.post('heartbeat', game.ReqHeartbeat.create());
}

const ask = (route: string, part: keyof game.ActivityGroup, id?: number) =>
  anna.post(`activity/${route}`, game.ReqActivity.create({ entityId: event()[part]?.entityId, id }));
const readMail = () => anna.post('email/reward', game.EmailIds.create({ isAll: true }));
const exchange = (id: number, num: number) =>
  anna.post('activity/exchange', game.ReqActShop.create({ entityId: event().shop.entityId, id, num }));

it('gives a sign-in reward for every login day, all unclaimed ones at once', async () => {
  expect((await ask('signRwd', 'sign')).data).toBeDefined();
  // Five welcome tickets and five for the first day.
  expect(anna.held(TICKET)).toBe(10);
  expect((await ask('signRwd', 'sign')).msg).toBe('今日已签到');
  await later(1);
  await later(3);
  // Logins on days 1, 2 and 5 of the run make 3, not 5.
  expect([event().sign.day, event().sign.claimedDay]).toEqual([3, 1]);
  const [cones, diamonds] = [anna.held(CONES), anna.held(DIAMOND)];
  await ask('signRwd', 'sign');
  expect([anna.held(CONES) - cones, anna.held(DIAMOND) - diamonds]).toEqual([5000, 100]);
});

// Row 3 costs 15000 coins, so three of it would cost 45000 of the 40000 held. The refusal still
// names the limit, which is checked before the price.
it('exchanges for coins, within limits', async () => {
  const given = [{ id: COIN, num: 40000 }];
  await anna.post('bag/dev/give', game.GiveItem.create({ items: given }));
  for (const [id, num, msg] of [
    [3, 3, '兑换次数不足'],
    [3, 2, ''],
    [3, 1, '兑换次数不足'],
    [4, 2, '舞会纪念币不足'],
    [4, 0, '请求无法识别'],
    [4, -1, '请求无法识别'],
    [99, 1, '请求无法识别'],
  ] as const) {
    expect((await exchange(id, num)).msg ?? '', `${num} of ${id}`).toBe(msg);
  }
  // The refused exchanges left no trace: 40000 - 2 * 15000 = 10000.
  expect([event().shop.exLog, anna.held(COIN), anna.held(200013)]).toEqual([{ 3: 2 }, 10000, 2]);
});

it('counts its tasks from the first day of the run, and pays for them once', async () => {
  const login = 60101;
  expect(event().task.taskRecord[login]).toBe(1);
  expect((await ask('taskRwd', 'task', 60201)).msg).toBe('任务尚未开启');
  await ask('taskRwd', 'task', login);
  expect([event().task.score, anna.state.activityMap?.processItems?.items[EItemID.Shuijinxie]]).toEqual([10, 10]);
  expect((await ask('taskRwd', 'task', login)).msg).toBe('奖励已领取');
  expect((await ask('taskActiveRwd', 'task', 16)).msg).toBe('活跃度不足');
});

// Three tickets are left (5 - 2), worth 4 coins each, and 995 coins are worth 99 gold. Both arrive
// by mail, so the 12 coins come after the old ones were converted and stay with the new run.
it('restarts after its last day, converting leftover tickets into coins and coins into gold', async () => {
  const given = [
    { id: COIN, num: 995 },
    { id: TICKET, num: -2 },
  ];
  await anna.post('bag/dev/give', game.GiveItem.create({ items: given }));
  // Empties the mailbox first, so that gold from earlier mail is already part of the figure below.
  await readMail();
  const past = event().sign.entityId ?? 0;
  const gold = anna.held(GOLD);
  await later(7);
  expect(event().sign).toMatchObject({ day: 1, entityId: past + 700 });
  expect(event().sign.claimedDay ?? 0).toBe(0);
  expect(event().task.taskRecord[60101]).toBe(1);
  // An id from the past run is refused although the same part is running again.
  const stale = game.ReqActivity.create({ entityId: past });
  expect((await anna.post('activity/signRwd', stale)).msg).toBe('活动已结束');
  expect([anna.held(COIN), anna.held(TICKET), anna.held(GOLD)]).toEqual([0, 5, gold]); // the new run's five tickets
  await readMail();
  expect([anna.held(COIN), anna.held(GOLD)]).toEqual([12, gold + 99]);
});

it('gives the tickets and the key once per run, as soon as the event is open for the player', async () => {
  anna = await seasonedPlayer(services, { account: 'bella', chapters: 8 });
  const found = () => [anna.held(TICKET), anna.held(EItemID.LuckyCoin)];
  expect(found()).toEqual([0, 0]);
  await anna.post('stage/sweep/gm', game.Sweep.create({ stage: 9 }));
  expect(found()).toEqual([5, 1]);
  await later(6);
  expect(found()).toEqual([5, 1]);
  // Monday at seven: the old tickets are gone, and the new ones are not due for another hour.
  await later(22 / 24); // the wheel starts at midnight, the ball at eight
  expect(found()).toEqual([0, 2]);
  await later(1 / 24);
  expect(found()).toEqual([5, 2]);
});

it('gives, sends and answers nothing before the feature is unlocked', async () => {
  anna = await seasonedPlayer(services, { account: 'beginner', chapters: 1 });
  // Eight days in all, which lead past a change of day and into the next run.
  for (const days of [1, 7]) await later(days);
  expect([anna.held(TICKET), anna.held(EItemID.LuckyCoin), anna.state.emailNoRead]).toEqual([0, 0, 1]);
  const replies = [
    await ask('signRwd', 'sign'),
    await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: 10001901 })), // the ball's pass
    await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: 30 })), // the chapter fund's pass
    await anna.post('fund/reward', game.ReqFundReward.create({ fundType: 4, maxTaskId: 1e9 })),
    await anna.post('daily-cumulative', game.ReqChargeReward.create({ tType: 1 })),
    await anna.post('drawSignIn/award', game.ReqId.create()),
  ];
  expect(replies.map(({ msg }) => msg)).toEqual(replies.map(() => '功能尚未解锁'));
});
