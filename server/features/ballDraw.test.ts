/*
 * Plays the balloon draw, the grand prizes and the rewards for used tickets through the server's
 * routes. The server's random numbers come from `luck`, so a test picks the outcome: at 0.99 the
 * premium box stays hidden until the other prizes are gone, at 0 the first burst clears the floor.
 * `ball` and `draw` read the state anew at each call, as a burst may have changed the floor.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

const { WuhuiVoucher: TICKET, WuhuiCoin: COIN, GOLD, MeiliScore: CHARM } = EItemID;
const MONDAY = new Date(2026, 0, 12, 9).getTime();

let services: Services;
let anna: TestPlayer;
/** The result of every random draw: 0 gives the premium box, nearly 1 the last of the other prizes. */
let luck = 0.99;

// `luck` outlives a test and has to be reset. The server reads it through a function, so a test
// can also change it between draws.
beforeEach(async () => {
  luck = 0.99;
  services = createServer({ data: ':memory:', developer: true, now: () => MONDAY, random: () => luck });
  // Five welcome tickets bring these to 3000.
  anna = await seasonedPlayer(services, { chapters: 10, items: { [TICKET]: 2995 } });
});

/**
 * The default `[]` lets a missing event give the id NaN and no group, instead of failing while
 * destructuring.
 */
const ball = () => {
  const [[id, main] = []] = Object.entries(anna.state.activityMap?.map ?? {});
  return { id: Number(id), group: main?.group as Required<game.ActivityGroup> };
};
const draw = () => ball().group.danceDraw;

/**
 * `more` is spread last, so that a test can replace either id.
 */
function burst(index: number, more: Partial<game.ReqActDraw> = {}): Promise<game.BaseRes> {
  const request = { entityId: draw().entityId, mainEntityId: ball().id, index, ...more };
  return anna.post('activity/danceDraw', game.ReqActDraw.create(request));
}
const ask = (route: string, part: 'danceDraw' | 'progressRwd', id: number) =>
  anna.post(`activity/${route}`, game.ReqActivity.create({ entityId: ball().group[part].entityId, id }));

it("hides one of the floor's prizes in each balloon, the premium box in the last one at the latest", async () => {
  const [gold, coins] = [anna.held(GOLD), anna.held(COIN)];
  for (const cell of [2, 4, 1]) await burst(cell);
  expect(draw()).toMatchObject({ floors: 1, maxFloors: 1, rwdIndex: [2, 4, 1] });
  const charm = anna.state.activityMap?.processItems?.items[CHARM];
  expect([anna.held(GOLD) - gold, anna.held(COIN) - coins, charm]).toEqual([100, 500, 100]);
  // The floor's three other prizes are gone, so this burst finds the premium box whatever `luck`
  // says.
  await burst(3);
  expect(draw()).toMatchObject({ floors: 2, maxFloors: 2, rwdIndex: [] });
  expect([anna.held(200006), anna.held(102002), anna.held(TICKET)]).toEqual([6, 1, 2996]);
  expect(ball().group.progressRwd.cur).toBe(4);
});

it('gives all remaining prizes with the premium box', async () => {
  luck = 0;
  const [gold, coins] = [anna.held(GOLD), anna.held(COIN)];
  await burst(1);
  expect(draw().floors).toBe(2);
  expect([anna.held(GOLD) - gold, anna.held(COIN) - coins, anna.held(200006)]).toEqual([100, 500, 6]);
});

it('bursts only intact balloons of the current run, for tickets', async () => {
  await burst(1);
  for (const [index, more, msg] of [
    [0, {}, '请求无法识别'],
    [1, {}, '请求无法识别'],
    [5, {}, '请求无法识别'],
    [2, { entityId: 7 }, '活动已结束'],
    [2, { mainEntityId: 7 }, '活动已结束'],
  ] as const) {
    expect((await burst(index, more)).msg, `${index} ${JSON.stringify(more)}`).toBe(msg);
  }
  // One ticket for the first burst, none for the five refusals.
  expect(anna.held(TICKET)).toBe(2999);
  await anna.post('bag/dev/give', game.GiveItem.create({ items: [{ id: TICKET, num: -2999 }] }));
  expect((await burst(2)).msg).toBe('舞会入场券不足');
  expect(draw().rwdIndex).toEqual([1]);
});

it('gives grand prizes in their order, once, for floors that were passed', async () => {
  luck = 0;
  // Each burst clears a floor, so 14 of them lead to floor 15. Its grand prize needs that floor
  // passed, not just reached.
  for (let floor = 1; floor < 15; floor++) await burst(1);
  expect([draw().floors, (await ask('superRwd', 'danceDraw', 15)).msg]).toEqual([15, '奖励不可领取']);
  // These 26 bursts pass floor 40 and wrap around to floor 1, while `maxFloors` stays at 41 to
  // show that all were passed.
  for (let floor = 15; floor <= 40; floor++) await burst(1);
  // The second round has the same floors.
  expect(draw()).toMatchObject({ floors: 1, maxFloors: 41 });
  // Floor 20 has been passed, but the prize of floor 15 must be claimed first.
  expect((await ask('superRwd', 'danceDraw', 20)).msg).toBe('奖励不可领取');
  const before = anna.held(200007);
  for (const lv of [15, 20, 25, 30, 35, 40]) await ask('superRwd', 'danceDraw', lv);
  expect([draw().superDraw, anna.held(200007) - before]).toEqual([40, 425]);
  expect((await ask('superRwd', 'danceDraw', 40)).msg).toBe('奖励不可领取');
  await burst(1);
  expect(draw()).toMatchObject({ floors: 2, maxFloors: 41 });
});

it('rewards the tickets used', async () => {
  // Row 8 is still refused after nine bursts and is granted after the tenth.
  for (let i = 0; i < 10; i++) {
    expect((await ask('progressRwd', 'progressRwd', 8)).msg).toBe('进度不足');
    luck = 0;
    await burst(1);
  }
  const before = anna.held(200007);
  for (const [id, msg] of [
    [8, undefined],
    [8, '奖励已领取'],
    [9, '进度不足'],
    [1, '请求无法识别'],
    [16, '请求无法识别'],
  ] as const) {
    expect((await ask('progressRwd', 'progressRwd', id)).msg || undefined, `row ${id}`).toBe(msg);
  }
  expect([anna.held(200007) - before, ball().group.progressRwd.rwd]).toEqual([5, [8]]);
});
