/*
 * Drives the ball's ranking and pass through requests to an in-memory server, whose clock stands
 * at Monday 9:00 until a test moves it. Charm is granted through a developer route and feeds both
 * the leaderboard and the steps of the pass. The tests then compare replies, mail and the player's
 * state. A run is over by the next Monday morning, so moving seven days ahead shows both the
 * closing mail and the fresh state of the next run.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY, HOUR } from '#shell/rules/durations';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { MeiliScore: CHARM, DIAMOND } = EItemID;
const PASS = 10001901;
const MONDAY = new Date(2026, 0, 12, 9).getTime();

let services: Services;
let anna: TestPlayer;

beforeEach(async () => {
  services = createServer({ data: ':memory:', developer: true, now: () => MONDAY });
  anna = await seasonedPlayer(services, { chapters: 10 });
});

/**
 * The heartbeat comes after the move, so that anna makes a request at the new time before her
 * state is read.
 */
async function later(seconds: number): Promise<void> {
  services.world.moveClock(seconds);
  await anna.post('heartbeat', game.ReqHeartbeat.create());
}

const parts = () => Object.values(anna.state.activityMap?.map ?? {})[0]?.group as Required<game.ActivityGroup>;
/**
 * The entity id comes from anna's state even when another player asks.
 */
const ask = (route: string, part: 'rank' | 'fund', player = anna) =>
  player.post(`activity/${route}`, game.ReqActivity.create({ entityId: parts()[part].entityId }));
const dance = (num: number, player = anna) =>
  player.post('bag/dev/give', game.GiveItem.create({ items: [{ id: CHARM, num }] }));

async function places(player = anna): Promise<game.ActOfRank> {
  return (await ask('rank', 'rank', player)).data?.actOfRank as game.ActOfRank;
}

it('ranks players among bots that gain charm daily, until the ranking is final', async () => {
  const ben = await seasonedPlayer(services, { account: 'ben', chapters: 10 });
  await later(2 * DAY);
  const early = await places();
  expect(early.list.length).toBeGreaterThan(20);
  expect([early.my ?? 0, early.myScore ?? 0]).toEqual([0, 0]);

  await dance(100_000);
  await dance(100_000, ben);
  const { list, my } = await places(ben);
  expect(my).toBe(2); // anna reached the score first
  expect(list.map(({ rank }) => rank)).toEqual(list.map((_, i) => i + 1));
  const scores = list.map(({ score = 0 }) => score);
  // The copy is needed because sort works in place and would otherwise compare the array with
  // itself.
  expect(scores).toEqual([...scores].sort((a, b) => b - a));

  await later(4 * DAY + 14 * HOUR); // an hour before midnight
  const settled = await places();
  await dance(100_000, ben);
  expect((await places()).list).toEqual(settled.list);
  // Anna and ben took the first two places, so index 2 is the first place left to a bot.
  expect(settled.list[2]?.score).toBeGreaterThan(early.list[0]?.score ?? 0);
});

it('mails the reward for the final rank when the next run starts', async () => {
  await dance(100_000);
  await later(7 * DAY);
  const { data } = await anna.post('email', game.ReqId.create());
  const letter = data?.emailList?.list.find(({ title }) => title === '活动排名奖励');
  expect(letter?.content).toContain('第1名');
  expect(letter?.items).toContainEqual(expect.objectContaining({ id: DIAMOND, num: 3000 }));
  expect((await places()).myScore ?? 0).toBe(0);
});

/**
 * Orders the pass and then asks for the purchase's status, three seconds later by the server's
 * clock. A refused order has no data and skips the second request; its message is returned.
 */
async function buyPass(): Promise<string | undefined> {
  const { data, msg } = await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: PASS, num: 1 }));
  services.world.moveClock(3);
  if (data) await anna.post('purchase/status', game.Purchase.create({ sn: data.purchase?.sn }));
  return msg;
}

it("pays each step of the pass once, and the paid track's earlier steps after a purchase", async () => {
  await dance(250);
  await ask('fundRwd', 'fund');
  // A charm of 250 reaches only step 70001, and the paid track stays at 0 until the pass is
  // bought.
  expect([parts().fund.free, parts().fund.advanced ?? 0]).toEqual([70001, 0]);
  const before = anna.held(DIAMOND);
  await ask('fundRwd', 'fund');
  expect(anna.held(DIAMOND)).toBe(before);

  await buyPass();
  expect(parts().fund.isBuy).toBe(true);
  // The free track is already at 70001, so whatever this claim pays comes from the paid track.
  await ask('fundRwd', 'fund');
  const paid = anna.held(DIAMOND) - before;
  expect([parts().fund.advanced, paid > 0]).toEqual([70001, true]);
  await ask('fundRwd', 'fund');
  expect(anna.held(DIAMOND) - before).toBe(paid);
  expect(await buyPass()).toBe('已购买');
});

it("mails the pass's unclaimed steps after the run, and sells the pass again", async () => {
  await dance(5000);
  await buyPass();
  await later(7 * DAY);
  const { data } = await anna.post('email', game.ReqId.create());
  expect(data?.emailList?.list.map(({ title }) => title)).toContain('忘了领的奖励');
  // The pass's state belongs to a run, so the new one starts unbought and with no claimed step.
  expect([parts().fund.isBuy ?? false, parts().fund.free ?? 0]).toEqual([false, 0]);
  expect(await buyPass()).toBeFalsy();
});

it.each([
  ['ten minutes', 600],
  ['one second', 1],
])('counts a pass ordered %s before the end for that run, although the game was closed', async (_, secondsLeft) => {
  await dance(3000);
  // Claiming the free track first leaves only paid rewards for the mail, so the mail proves that
  // the late purchase counted.
  await ask('fundRwd', 'fund');
  // Stops exactly secondsLeft before the end: with the end at 1000, the clock at 400 and 10
  // seconds left, it moves by 590.
  await later((parts().fund.endTime ?? 0) - services.world.now() - secondsLeft);
  await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: PASS }));
  await later(secondsLeft);
  const { data } = await anna.post('email', game.ReqId.create());
  expect(data?.emailList?.list.map(({ title }) => title)).toContain('忘了领的奖励');
  // The purchase leaves no trace in the new run or in the new day's charge; it appears in the
  // charge history instead.
  expect([parts().fund.isBuy ?? false, anna.state.dailyCharge?.charge ?? 0]).toEqual([false, 0]);
  expect(anna.state.dailyCharge?.hisCharge).toHaveLength(1);
});
