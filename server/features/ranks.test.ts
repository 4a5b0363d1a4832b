/*
 * Tests the server-wide leaderboards through their routes: order, bots, the tier board, and the
 * rewards that open to everyone once somebody reaches a target. Scores come from players created
 * with given progress and are written to the boards during those players' own requests. Ids follow
 * the order of creation on a new server, so the first player is 1 and the second 2.
 */
import { beforeEach, expect, it } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { StageJson } from '#shell/tables/StageJson';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import '../tables.ts';

/**
 * These are the ids of the boards, which the reward table uses too.
 */
const [POWER, CHAPTER, TOWER, TIERS] = [1, 2, 3, 4];
/**
 * Just above the best bot's 9 chapters, so only a real player can reach it.
 */
const TARGET = 10;

/**
 * Unlike the server, the clock is not reset between tests: what one test adds carries over to the
 * next.
 */
let now = Date.UTC(2026, 0, 9, 4);
let services: Services;

beforeEach(() => {
  services = createServer({ data: ':memory:', developer: true, now: () => now });
});

const boards = async (player: TestPlayer) =>
  (await player.post('rank-list', game.ReqRankList.create({ size: 100 }))).data?.rankPermanent?.rank ?? {};
const claim = (player: TestPlayer, type: number, target: number) =>
  player.post('rank/reward', game.ReqRankReward.create({ type, target }));

it('orders players by score, and equal scores by who reached them first', async () => {
  const anna = await seasonedPlayer(services, { account: 'anna', chapters: 12 });
  now += 60_000;
  const bella = await seasonedPlayer(services, { account: 'bella', chapters: 12 });
  const newcomer = await seasonedPlayer(services, { account: 'carl' });
  // A later request with an unchanged score must not move Anna behind Bella.
  await anna.post('heartbeat', game.ReqHeartbeat.create());
  const { [POWER]: power, [CHAPTER]: chapter, [TOWER]: tower } = await boards(bella);
  expect(chapter?.list.slice(0, 3).map(({ rank, suid, score }) => [rank, suid, score])).toEqual([
    [1, 1, 12],
    [2, 2, 12],
    [3, expect.any(Number), 9],
  ]);
  // A place of 0 means that the player is not in the list.
  expect([chapter?.my, chapter?.myScore, tower?.my]).toEqual([2, 12, 0]);
  expect(power?.list.find(({ suid }) => suid === 2)?.score).toBe(bella.state.combat);
  expect((await boards(newcomer))[CHAPTER]?.my).toBe(0);
});

it('has a board of tiers once the first season has begun', async () => {
  const anna = await seasonedPlayer(services, { account: 'anna', items: { [EItemID.EXP]: 1e6 } });
  expect((await boards(anna))[TIERS]).toBeUndefined();
  now += 7 * 86400_000;
  await anna.enter();
  await anna.post('ranked-match/enter', game.ReqRankedMatchEnter.create());
  await anna.post('ranked-match/result', game.ReqRankedMatchResult.create({ damage: 5e9 }));
  // The next week settles the round, and the win lifts Anna to tier 2.
  now += 7 * 86400_000;
  await anna.enter();
  const { [TIERS]: tiers } = await boards(anna);
  // The board sorts by tier * 1e14 + best match. Anna's 2e14 + 5e9 splits into tier 2 and 5e9
  // again, and beats any score in tier 1.
  expect(tiers?.list.slice(0, 2).map(({ suid, ranked, score }) => [suid, ranked, score])).toEqual([
    [1, 2, 5e9],
    [expect.any(Number), 1, 910_000],
  ]);
  // The top score kept for this board is the tier, 2, not the combined score, because targets are
  // tiers.
  expect([tiers?.my, tiers?.myScore, anna.state.redOfRankTop1Score?.map[TIERS]]).toEqual([1, 5e9, 2]);
  expect((await claim(anna, TIERS, 2)).data).toBeDefined();
  expect((await claim(anna, TIERS, 3)).msg).toBe('目标尚未达成');
});

it('counts the last chapter, although no further one unlocks', async () => {
  const last = StageJson.jsonData.length;
  const anna = await seasonedPlayer(services, { chapters: last });
  expect((await boards(anna))[CHAPTER]?.myScore).toBe(last);
});

it('pays every player once when the first one reaches a target', async () => {
  const waiting = await seasonedPlayer(services, { account: 'anna' });
  expect((await claim(waiting, CHAPTER, TARGET)).msg).toBe('目标尚未达成');
  await seasonedPlayer(services, { account: 'bella', chapters: 11 });
  const before = waiting.held(EItemID.DIAMOND);
  expect((await claim(waiting, CHAPTER, TARGET)).data?.rankPermanent?.rank[CHAPTER]?.claimedList).toEqual([TARGET]);
  // The copy in the player's state is renewed after each of their own requests, here the claim.
  expect(waiting.state.redOfRankTop1Score?.map[CHAPTER]).toBe(11);
  expect(waiting.held(EItemID.DIAMOND)).toBe(before + 20);
  expect((await claim(waiting, CHAPTER, TARGET)).msg).toBe('奖励已领取');
  // Bella's 11 chapters would suffice, but the reward table has no such target.
  expect((await claim(waiting, CHAPTER, 11)).data).toBeUndefined();

  await seasonedPlayer(services, { account: 'carl', chapters: 12 });
  const { data } = await waiting.post('rank/first-reach', game.ReqRankList.create());
  // Carl's 12 raises the top score from 11, and target 10 is not above 11, so Bella stays the
  // first to have reached it.
  expect(data?.rankFirstReachMap?.map[CHAPTER]?.list.map(({ target, suid }) => [target, suid])).toEqual([[TARGET, 2]]);
});
