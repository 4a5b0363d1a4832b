/*
 * Tests the stored leaderboards, their rewards and the score texts against small hand-made tables.
 * Emitting a message on `eventer` under its name stands for a server push, so no connection is
 * needed.
 */
import { beforeEach, expect, it } from 'vitest';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { initTableJsons } from '#shell/tables/store';
import { EBoard } from './EBoard.ts';
import { RankManager } from './RankManager.ts';
import { RankUtil } from './RankUtil.ts';

/**
 * Puts a header row, which names `id` as the key, before the data rows.
 */
const table = (rows: object[]) => [{ client_key: 'id' }, ...rows];
const reward = (id: number, rankId: number, target: number) => ({ id, rankId, target, reward: [[2, 20]] });
const ranks = () => RankManager.getInstance();
const push = (name: MessageName, record: object) => eventer.emit(name, record, '');
const pushBoards = (rank: Record<number, object>) => push(game.RankPermanent.name, game.RankPermanent.create({ rank }));

// Clearing the listeners keeps the previous test's manager from receiving pushes. The tables have
// to be filled before `parseConf`, which reads the reward rows.
beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  initTableJsons({
    RankReward: table([reward(1, 1, 500), reward(2, 1, 100), reward(3, 4, 2), reward(4, 2, 10)]),
    Stage: table([
      { id: 1, name: '草地' },
      { id: 2, name: '山谷' },
    ]),
  });
  ranks().parseConf();
});

it('makes a milestone claimable once anybody has reached it, and only once', () => {
  // `isRed` is false while the system is closed, so the check is replaced to open it.
  SystemManager.getInstance().isOpenSystem = () => true;
  const states = () =>
    ranks()
      .getRewardList(EBoard.power)
      .map(({ state }) => state);
  // A top score of 499 reaches the target 100 but not 500. The states come out in target order,
  // although the table lists 500 first.
  push(game.RedOfRankTop1Score.name, game.RedOfRankTop1Score.create({ map: { 1: 499, 4: 2 } }));
  expect([states(), ranks().isRed()]).toEqual([[1, 0], true]);
  // Once 100 is claimed the home badge goes out, although board 4 still has a claimable reward,
  // since `isRed` leaves that board out.
  pushBoards({ 1: { list: [{ suid: 5, rank: 1 }], claimedList: [100] } });
  expect([states(), ranks().isRed(), ranks().isRankRed(EBoard.ranked)]).toEqual([[2, 0], false, true]);
});

it('keeps the stored fields that a partial push lacks', () => {
  pushBoards({ 1: { list: [{ rank: 2 }, { rank: 1 }], my: 7, myScore: 50 }, 9: { my: 1 } });
  // The 0 counts as lacking, so the stored 7 stays; the missing list and score are kept too.
  pushBoards({ 1: { my: 0, claimedList: [100] }, 2: { my: 3 } });
  const power = ranks().getRankInfo(EBoard.power);
  expect([power?.list.map(({ rank }) => rank), power?.my, power?.myScore]).toEqual([[1, 2], 7, 50]);
  // Board 3 was never pushed, and board 9 was dropped because it has no reward rows.
  expect([2, 3, 9].map((board) => ranks().getRankInfo(board)?.my)).toEqual([3, undefined, undefined]);
});

it.each([
  [EBoard.power, 499, '499'],
  [EBoard.chapter, 0, '第1章\n草地'],
  [EBoard.chapter, 999, '第2章\n山谷'],
  [EBoard.tower, 250, '第250层'],
])('formats a score of board %d', (board, score, text) => {
  expect(RankUtil.showRankNumStr(board, score)).toBe(text);
});
