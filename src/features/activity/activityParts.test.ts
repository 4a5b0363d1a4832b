/*
 * Tests three activity parts without a server: each test builds a part, feeds it hand-made
 * messages through `resetProxy` and reads the derived state back. The tables, singletons and event
 * listeners are set up anew before each test, so the tests share only the row builders and the
 * ball's activity type. Expected arrays are evaluated from left to right, and the order of the
 * pushes inside them is part of what is tested.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { resetAllSingle } from '#shell/events/singleton';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { initTableJsons } from '#shell/tables/store';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { SubActivityRankInfo } from './SubActivityRankInfo.ts';
import { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';
import { SubActivityZhuanPanInfo } from './SubActivityZhuanPanInfo.ts';

const BALL = EActivityType.qing_dian_wu_hui;
const table = (rows: object[]) => [{ client_key: 'id' }, ...rows];
/**
 * The reward's amount equals the row's id, so the amounts read back in the rank test tell which
 * row was chosen.
 */
const rankReward = (id: number, special2: number[]) => ({ id, type: 3, activityId: BALL, special2, reward: [[2, id]] });
const step = (id: number, target: number) => ({
  ...{ id, type: 7, subType: BALL, target, reward: [[1, 10]] },
  buyReward: [
    [9, id],
    [2, 5],
  ],
});

beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  // The steps are deliberately listed as 2, 1, 3; the pass test expects them back as 1, 2, 3.
  initTableJsons({
    Activity: table([{ id: 4 }, { id: 8 }]),
    ActivityReward: table([rankReward(1, [1]), rankReward(2, [4, 10]), rankReward(3, [11, 9999])]),
    OftenTask: table([step(2, 300), step(1, 0), step(3, 500)]),
  });
});

it('emits one event per draw, none for the result sent at login, and one for a repeated result', () => {
  const wheel = new SubActivityZhuanPanInfo();
  let draws = 0;
  eventer.on(GameEvent.EVENT_ACTIVITY_ZHUAN_PAN_DRAW_SUCCESS, () => draws++);
  // Returns the running total of events, not the number caused by this push.
  const pushed = (...awardIndex: number[]): number => {
    wheel.resetProxy(game.ActOfDraw.create({ awardIndex }));
    return draws;
  };
  // The first push only sets the starting point, the second counts as a draw, and the third adds
  // nothing while that result has not been taken.
  expect([pushed(3), pushed(3), pushed(3), pushed()]).toEqual([0, 1, 1, 1]);
  // Once `takeAwards` has handed out the 3, the same index counts as a new draw, which raises the
  // total to 2.
  expect([wheel.takeAwards(), wheel.isZhuanPanDraw(3), pushed(3)]).toEqual([[3], false, 2]);
});

it('counts down to the settlement and then to the end, and finds the rewards of each rank', () => {
  const rank = new SubActivityRankInfo();
  rank.initInfo({ mainActId: BALL, mainEntityId: 1, subActType: ESubActivityType.rank });
  const push = (more: Partial<game.ActOfRank>) =>
    rank.resetProxy(game.ActOfRank.create({ settleTime: 1000, endTime: 2000, ...more }));
  const at = (seconds: number) => {
    // The settlement second itself already counts as settled: at 1000 the countdown switches from
    // 1000 to 2000.
    ServeTimeUtils.Instance.initServeTime(seconds);
    return [rank.isRankSettle, rank.activityEndTime];
  };
  push({ list: [game.RankUser.create({ suid: 5 })], my: 7 });
  expect([at(900), at(1000)]).toEqual([
    [false, 1000],
    [true, 2000],
  ]);
  push({ myScore: 30 }); // a push without the list keeps the known one
  expect([rank.rankList.length, rank.myRank, rank.myRankScore]).toEqual([1, 7, 30]);
  // Rank 2 lies in the gap between the rows for 1 and 4 to 10, and 20000 lies past the last row,
  // so both get nothing, as does rank 0.
  const prizes = [0, 1, 2, 10, 9999, 20000].map((my) => {
    push({ list: [game.RankUser.create({ suid: 5 })], my });
    return rank.myRankRewards.map(({ num }) => num);
  });
  expect(prizes).toEqual([[], [1], [], [2], [3], []]);
  ServeTimeUtils.Instance.clear();
});

it('unlocks the steps of a pass by charm, and the paid track only once the pass is bought', () => {
  const pass = new SubActivityZhanlingInfo();
  pass.initInfo({ mainActId: BALL, mainEntityId: 1, subActType: ESubActivityType.zhan_ling });
  ItemManager.getInstance().getNum = (id) => (id === EItemID.MeiliScore ? 300 : 0);
  const states = (pushed: Partial<game.ActOfFund>) => {
    pass.resetProxy(game.ActOfFund.create(pushed));
    return pass.taskList.map(({ state, buyState }) => `${state}${buyState}`).join(' ');
  };
  // Each pair is the free state, then the paid state. With 300 charm the targets 0 and 300 are
  // reached and 500 is not; `free: 1` turns only the first step's free state to 2.
  expect([states({}), states({ free: 1 }), states({ free: 2, isBuy: true })]).toEqual([
    ...['10 10 00', '20 10 00', '21 21 00'],
  ]);
  // Without `all`, only the two reached steps count: 5 + 5 of item 2 and 1 + 2 of item 9. With it,
  // step 3 adds 5 and 3.
  const sums = (all: boolean) => pass.getBuyRewards(all).map(({ id, num }) => `${id}x${num}`);
  expect([sums(false), sums(true)]).toEqual([
    ['2x10', '9x3'],
    ['2x15', '9x6'],
  ]);
});
