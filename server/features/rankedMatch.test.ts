/*
 * Exercises the ranked season through the routes of an in-memory server, whose clock the tests
 * move by hand. A test sets `now` and then sends a request. Rounds are settled and groups joined
 * only while a request is handled, so a jump in time has no effect on a player until that player's
 * next request. The round calendar is also tested directly, through `roundAt`, which counts in
 * seconds while `now` is in milliseconds.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import { WEEK_REWARD } from '#shell/rules/rankedWeek';
import { RankedJson } from '#shell/tables/RankedJson';
import { TrieUtil } from '#shell/text/TrieUtil';
import { createServer, type Services } from '../createServer.ts';
import { seasonedPlayer } from '../seasonedPlayer.testing.ts';
import type { TestPlayer } from '../TestPlayer.testing.ts';
import { roundAt } from './seasonCalendar.ts';

/** A time in the machine's time zone, in milliseconds. */
const at = (month: number, day: number, hour: number) => new Date(2026, month - 1, day, hour).getTime();
const TUESDAY = at(1, 6, 12);

let now: number;
let services: Services;

// The server reads `now` through a closure, so a later assignment moves its clock. Resetting it
// before `createServer` makes every test start with a new server on the same Tuesday.
beforeEach(() => {
  now = TUESDAY;
  services = createServer({ data: ':memory:', developer: true, now: () => now });
});

const enter = (player: TestPlayer) => player.post('ranked-match/enter', game.ReqRankedMatchEnter.create());
const result = (player: TestPlayer, damage: number) =>
  player.post('ranked-match/result', game.ReqRankedMatchResult.create({ damage }));
/**
 * `type` is either `WEEK_REWARD` or the number of a tier.
 */
const claim = (player: TestPlayer, type: number) =>
  player.post('ranked-match/ranked-reward', game.ReqRankedMatchReward.create({ type }));
const list = async (player: TestPlayer) =>
  (await player.post('ranked-match/list', game.ReqRankedMatch.create())).data?.rankedMatch?.list ?? [];
const fight = async (player: TestPlayer, damage: number) => {
  await enter(player);
  return result(player, damage);
};
/** A player above level 17, at which the season unlocks. */
const veteran = (account: string) => seasonedPlayer(services, { account, items: { [EItemID.EXP]: 1e6 } });

describe('the rounds of a server that opened on a Tuesday', () => {
  // In this zone summer time begins on 29 March.
  beforeAll(() => void vi.stubEnv('TZ', 'Europe/Berlin'));
  // Without this, the tests further down would compute their dates in Berlin time too.
  afterAll(() => void vi.unstubAllEnvs());

  it.each([
    ['before the first', '01-06T12:00', [1, 1], '01-08', '01-11'],
    ['in the short first week', '01-08T06:00', [1, 1], '01-08', '01-11'],
    ['until the next one begins', '01-12T05:59', [1, 1], '01-08', '01-11'],
    ['from Monday morning', '01-12T06:00', [1, 2], '01-12', '01-18'],
    ['in the last week of the season', '03-15T12:00', [1, 10], '03-09', '03-15'],
    ['in the season that follows at once', '03-16T06:00', [2, 1], '03-16', '03-22'],
    ['in the week in which summer time begins', '03-30T05:59', [2, 2], '03-23', '03-29'],
    ['in summer time', '03-30T06:00', [2, 3], '03-30', '04-05'],
    ['in its last one', '05-17T21:00', [2, 9], '05-11', '05-17'],
  ])('%s', (_, moment, expected, firstDay, lastDay) => {
    // A date with a time but no offset is parsed as local time, so 06:00 stays 06:00 on the clock
    // when summer time begins.
    const local = (date: string) => Date.parse(`2026-${date}`) / 1000;
    const { season, round, roundStart, roundEnd } = roundAt(services.world, local(moment));
    expect([season, round]).toEqual(expected);
    expect([roundStart, roundEnd]).toEqual([local(`${firstDay}T06:00`), local(`${lastDay}T22:00`)]);
  });

  it('never end', () => {
    // Season 1 takes ten weeks and season 2 nine. If nine is kept from then on, (1000 - 10) / 9 =
    // 110 seasons follow the first two, which gives season 112. Starting from noon keeps an hour
    // of summer time from moving the result into another week.
    const { season, round, seasonEnd, roundEnd } = roundAt(services.world, at(1, 5, 12) / 1000 + 1000 * 7 * DAY);
    expect([season, round > 0, seasonEnd >= roundEnd]).toEqual([112, true, true]);
  });
});

it('allows two free matches a day, more for a voucher, and only while a round runs', async () => {
  const anna = await veteran('anna');
  // The first round starts on Thursday 8 January, so on Tuesday there is none to enter.
  expect((await enter(anna)).msg).toBe('每周结算中, 周一上午6:00开启。');
  now = at(1, 9, 12);
  await enter(anna);
  const { battleKey = 0 } = anna.state.myRankedMatch ?? {};
  await enter(anna);
  // A count of 2 also shows that the refused attempt on Tuesday used up no free match.
  expect(anna.state.myRankedMatch).toMatchObject({ enterCount: 2, battleKey: battleKey + 1, ranked: 1, maxRanked: 1 });
  // The third match costs a voucher. It is taken before the count goes up, so this refusal leaves
  // the count at 2.
  expect((await enter(anna)).msg).toBe('段位赛入场券不足');
  await anna.post('bag/dev/give', game.GiveItem.create({ items: [{ id: EItemID.RankVoucher, num: 1 }] }));
  await enter(anna);
  expect([anna.state.myRankedMatch?.enterCount, anna.held(EItemID.RankVoucher)]).toEqual([3, 0]);

  now += DAY * 1000;
  expect((await enter(anna)).data?.myRankedMatch?.enterCount).toBe(1);
  // The end is exclusive: at 22:00 sharp on Sunday the round is already over.
  now = at(1, 11, 22);
  expect((await enter(anna)).data).toBeUndefined();
  const newcomer = await seasonedPlayer(services, { account: 'bella' });
  // A round is running again by now, so only the newcomer's low level can be the cause of the
  // refusal.
  now = at(1, 12, 12);
  expect((await enter(newcomer)).msg).toBe('段位赛暂未开放');
});

it('accepts one result per match, and rejects an impossible one', async () => {
  now = at(1, 9, 12);
  const anna = await veteran('anna');
  expect((await result(anna, 500)).msg).toBe('本次战斗已结算');
  await enter(anna);
  // Both values are refused before the match is closed, so the valid result below still counts for
  // the same match.
  for (const damage of [-1, Number.MAX_SAFE_INTEGER + 1]) expect((await result(anna, damage)).data).toBeUndefined();
  const { data } = await result(anna, 500);
  expect(data?.rankedMatch?.list.find(({ suid }) => suid === 1)?.score).toBe(500);
  expect((await result(anna, 500)).msg).toBe('本次战斗已结算');
  await fight(anna, 200);
  // The round's total adds up both matches, 500 + 200, while the best match stays at 500.
  expect(anna.state.myRankedMatch).toMatchObject({ score: 700, maxScore: 500 });
});

it('fills a group of fifty with bots, whose scores grow through the week', async () => {
  // An hour after the second round began. Both players are in tier 1 and the group has room, so
  // they share it.
  now = at(1, 12, 7);
  const anna = await veteran('anna');
  const bella = await veteran('bella');
  const early = await list(anna);
  now = at(1, 18, 21);
  const late = await list(bella);
  // Bots have negative ids, real players positive ones.
  const others = late.filter(({ suid = 0 }) => suid < 0);
  expect([early.length, late.length, others.length]).toEqual([50, 50, 48]);
  // `map` makes a new array, so the in-place sort leaves the list under test alone.
  expect(late.map(({ score = 0 }) => score)).toEqual(late.map(({ score = 0 }) => score).sort((a, b) => b - a));
  expect(new Set(late.map(({ nickName }) => nickName)).size).toBe(50);
  // Spreading a name counts its characters by code point, not by UTF-16 unit.
  expect(others.filter(({ nickName = '' }) => TrieUtil.hasSensitiveness(nickName) || [...nickName].length > 7)).toEqual(
    [],
  );
  // A bot's id, seed and planned matches depend on the group and its index, not on the time. The
  // same id is therefore the same bot in both lists, and time can only add matches to its score.
  const earlier = new Map(early.map(({ suid, score = 0 }) => [suid, score]));
  expect(others.every(({ suid, score = 0 }) => score >= (earlier.get(suid) ?? 0) && score > 0)).toBe(true);
});

it('settles a week by rank: changes the tier, pays once, and mails an unclaimed reward', async () => {
  now = at(1, 12, 7);
  const anna = await veteran('anna');
  await fight(anna, 1e9);
  // The round ended at 22:00, but it is settled only when the next one begins on Monday at 06:00.
  // Until then there is no rank to reward.
  now = at(1, 18, 23);
  expect((await claim(anna, WEEK_REWARD)).msg).toBe('奖励已领取');
  now = at(1, 19, 6);
  // This request settles the week: rank 1 lifts the player to tier 2, and joining a group there
  // raises `maxRanked` as well.
  await anna.get('ranked-match/my');
  expect(anna.state.myRankedMatch).toMatchObject({
    ranked: 2,
    maxRanked: 2,
    lastRanked: 1,
    lastRank: 1,
    lastWeekReward: false,
  });
  expect([anna.state.rankedMatchSeason?.round, anna.state.myRankedMatch?.score]).toEqual([3, 0]);
  const diamonds = anna.held(EItemID.DIAMOND);
  await claim(anna, WEEK_REWARD);
  expect([anna.held(EItemID.DIAMOND) - diamonds, anna.state.title?.titles?.list.map(({ Id }) => Id)]).toEqual([
    200,
    [500008],
  ]);
  expect((await claim(anna, WEEK_REWARD)).msg).toBe('奖励已领取');

  now = at(1, 26, 7); // last in the silver group
  await anna.get('ranked-match/my');
  // Without a match the score is 0, below all bots, so the player drops a tier. The highest tier
  // of the season remains.
  expect(anna.state.myRankedMatch).toMatchObject({ ranked: 1, maxRanked: 2, lastRanked: 2, lastRank: 50 });
  now = at(2, 2, 7);
  await anna.get('ranked-match/my');
  const { data } = await anna.post('email', game.EmailIds.create());
  const letters = data?.emailList?.list.filter(({ title }) => title === '段位赛每周奖励') ?? [];
  // Only the week in tier 2 is mailed. The first week's reward was claimed, and that of the week
  // just settled can still be claimed.
  expect(letters.map(({ items }) => items[0])).toEqual([{ id: EItemID.DIAMOND, num: 30 }]);
});

it('pays every tier once a season, with a title that outlasts the season by a week', async () => {
  now = at(1, 12, 7);
  const anna = await veteran('anna');
  expect((await claim(anna, 2)).msg).toBe('尚未达到该段位');
  await claim(anna, 1);
  const [title] = anna.state.title?.titles?.list ?? [];
  // The season's last round ends on 15 March and the next season starts on the 16th; a week later,
  // the title lasts through the final second of 22 March.
  expect([title?.Id, title?.ExpireAt]).toEqual([500001, at(3, 23, 0) / 1000 - 1]);
  expect((await claim(anna, 1)).msg).toBe('奖励已领取');
  now = at(3, 16, 7);
  await anna.enter();
  // The new season clears the claims, and joining a group in the same request sets `maxRanked` to
  // 1 again.
  expect(anna.state.myRankedMatch).toMatchObject({ claimed: [], maxRanked: 1 });
  expect((await claim(anna, 1)).data).toBeDefined();
});

it('mails the tier rewards left at the end of a season, including a promotion in its last round', async () => {
  // The tenth and last round of season 1.
  now = at(3, 10, 12);
  const anna = await veteran('anna');
  await claim(anna, 1);
  await fight(anna, 1e9);
  now = at(3, 16, 7);
  await anna.enter();
  const { data } = await anna.post('email', game.EmailIds.create());
  const letters = data?.emailList?.list.filter(({ title }) => title === '段位赛赛季奖励') ?? [];
  const silver = RankedJson.getConfigBySeasonLv(2, 1)?.reward.map(([id, num]) => ({ id, num }));
  // Settling raises the tier to 2 before the season's rewards are mailed, though `maxRanked` is
  // still 1. Tier 1 was claimed, so the single letter holds the reward of tier 2 alone.
  expect(letters).toMatchObject([{ content: expect.stringContaining('白银'), items: silver }]);
});

it('goes on counting seasons after the last one of the tables, by its rules', async () => {
  // Season 2 ended on 17 May, so this is the first round of season 3.
  now = at(5, 19, 12);
  const anna = await veteran('anna');
  expect(anna.state.rankedMatchSeason).toMatchObject({ season: 3, round: 1 });
  expect((await fight(anna, 100)).data?.rankedMatch?.list).toHaveLength(50);
  expect((await claim(anna, 1)).data).toBeDefined();
});
