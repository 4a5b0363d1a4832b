/*
 * Plays the lucky wheel through real requests, with the clock and the random draws under the
 * test's control. `turn` and `ask` send requests for the parts of the running event, and `parts`
 * reads back what the client was told. The expected key counts start from 100, one more than the
 * 99 set up here.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { ItemJson } from '#shell/tables/ItemJson';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { LuckyCoin: KEY, GOLD, DIAMOND } = EItemID;
/**
 * Indexes into the wheel's slots, as they appear in `awardIndex`.
 */
const [GRAND, COINS] = [0, 7];
/** The grand prize, and a gift pack that is free once and then costs an advertisement. */
const [COSTUME, FREE_PACK] = [200039, 10002001];
/**
 * Months count from 0, so this is 12 January 2026, 9:00 local time. A run lasts a week, so seven
 * days later the next one is on.
 */
const MONDAY = new Date(2026, 0, 12, 9).getTime();

let services: Services;
let anna: TestPlayer;
/** The result of every random draw: 0 wins the grand prize, 0.8 wins gold. */
let luck = 0.8;

// `random` reads `luck` at each draw, so a test can change the outcome halfway.
beforeEach(async () => {
  luck = 0.8;
  services = createServer({ data: ':memory:', developer: true, now: () => MONDAY, random: () => luck });
  anna = await seasonedPlayer(services, { chapters: 10, items: { [KEY]: 99, [DIAMOND]: 1000 } });
});

/**
 * Looked up anew on each call, so that expectations see the state after the latest reply.
 */
function parts() {
  const wheel = Object.values(anna.state.activityMap?.map ?? {}).find(({ configId }) => configId === 10002);
  return wheel?.group as Required<game.ActivityGroup>;
}
const ask = (route: string, part: 'draw' | 'progressRwd', id: number) =>
  anna.post(`activity/${route}`, game.ReqActivity.create({ entityId: parts()[part].entityId, id }));
/**
 * For a draw, the request's `id` carries the number of turns.
 */
const turn = (times: number) => ask('draw', 'draw', times);

it('takes a key per turn, gives each prize, and lists the slots only in that reply', async () => {
  const gold = anna.held(GOLD);
  const { data } = await turn(5);
  expect(data?.actOfDraw?.awardIndex).toEqual([COINS, COINS, COINS, COINS, COINS]);
  expect([anna.held(KEY), anna.held(GOLD) - gold]).toEqual([95, 1000]);
  expect([parts().draw.cur, parts().draw.awardIndex ?? [], parts().progressRwd.cur]).toEqual([5, [], 5]);
});

// 15 × 5 + 1 turns bring the count to 76. The next five reach 77, 78, 79 and 80, so the fourth
// wins the grand prize and sets the count to 0, and the fifth makes it 1. With `luck` 0 the first
// slot wins at once, long before the guarantee.
it('gives and announces the grand prize by the eightieth turn, and restarts the count', async () => {
  for (let i = 0; i < 15; i++) await turn(5);
  await turn(1);
  expect([parts().draw.cur, anna.held(COSTUME)]).toEqual([76, 0]);
  const { data } = await turn(5);
  expect(data?.actOfDraw?.awardIndex).toEqual([COINS, COINS, COINS, GRAND, COINS]);
  expect(data?.marqueeList?.list).toMatchObject([{ marqueeId: 8, argStr: ['勇者1', ItemJson.getData(COSTUME)?.name] }]);
  expect([parts().draw.cur, anna.held(COSTUME)]).toEqual([1, 1]);
  luck = 0;
  await turn(1);
  expect([parts().draw.cur, anna.held(COSTUME)]).toEqual([0, 2]);
});

it('refuses any count but one or five, and a player without keys', async () => {
  for (const times of [0, 2, -1, 100]) expect((await turn(times)).msg, `${times} turns`).toBe('请求无法识别');
  // Takes 99 of the 100 keys. The one left is too few for five turns, and the refusal must neither
  // take it nor move the count.
  await anna.post('bag/dev/give', game.GiveItem.create({ items: [{ id: KEY, num: -99 }] }));
  expect((await turn(5)).msg).toBe('幸运钥匙不足');
  expect([anna.held(KEY), parts().draw.cur ?? 0]).toEqual([1, 0]);
});

it('resets progress rewards and gift limits with each run, but not the grand prize count', async () => {
  expect((await ask('progressRwd', 'progressRwd', 16)).msg).toBe('进度不足');
  for (let i = 0; i < 2; i++) await turn(5);
  await ask('progressRwd', 'progressRwd', 16);
  expect((await ask('progressRwd', 'progressRwd', 16)).msg).toBe('奖励已领取');
  await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: FREE_PACK, num: 1 }));
  expect([anna.held(KEY), parts().gift.buyCount[FREE_PACK]]).toEqual([92, 1]);

  // One day later the same run is still on, so the gift stays used up. Six more days lead into the
  // next run: gift and progress start again, while the 10 turns towards the grand prize remain.
  services.world.moveClock(DAY);
  await anna.post('heartbeat', game.ReqHeartbeat.create());
  expect(parts().gift.buyCount[FREE_PACK]).toBe(1);
  services.world.moveClock(6 * DAY);
  await anna.post('heartbeat', game.ReqHeartbeat.create());
  expect([parts().gift.buyCount[FREE_PACK], parts().progressRwd.cur ?? 0, parts().draw.cur]).toEqual([0, 0, 10]);
});

// Here no heartbeat comes between the runs, so entering the game has to do the reset.
it('resets the gift limits for a player whose second visit is in the next run', async () => {
  await anna.post('shop/third-pay', game.ShopBuy.create({ itemId: FREE_PACK, num: 1 }));
  services.world.moveClock(7 * DAY);
  await anna.enter();
  expect(parts().gift.buyCount[FREE_PACK]).toBe(0);
});
