/*
 * Tests the ranked season's manager and rules against the game's real `Ranked` and `RankedMatch`
 * tables, so the expected tiers and amounts depend on their contents. Emitted messages take the
 * place of the server, and `clockAt` sets the server time by which a round opens and closes. Each
 * test starts from fresh singletons and a newly parsed configuration.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { timers } from '#engine';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { HOUR } from '#shell/rules/durations';
import { ERankZone, rankedWeek } from '#shell/rules/rankedWeek';
import { initTableJsons } from '#shell/tables/store';
import Ranked from '../../../assets/gameResource/tableJsons/Ranked.ts';
import RankedMatch from '../../../assets/gameResource/tableJsons/RankedMatch.ts';
import { type Table, tableJson } from '../../../tools/assets/table.ts';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';

/**
 * Start and end of the round in seconds, from which the time cases below are reckoned.
 */
const [START, END] = [1_000_000, 1_500_000];
const season = () => RankCompetionManager.getInstance();
const push = (name: MessageName, record: object) => eventer.emit(name, record, '');
/**
 * By default the season ends long after the round, so this is not the last round. Fields in
 * `record` override the defaults.
 */
const pushSeason = (record: object = {}) =>
  push(
    game.RankedMatchSeason.name,
    game.RankedMatchSeason.create({ season: 1, round: 2, roundStart: START, roundEnd: END, seasonEnd: 9e6, ...record }),
  );
const pushOwn = (record: object) => push(game.MyRankedMatch.name, game.MyRankedMatch.create(record));
/**
 * The records carry no rank, so the manager has to work it out from the scores.
 */
const pushGroup = (scores: [suid: number, score: number][]) =>
  push(game.RankedMatch.name, game.RankedMatch.create({ list: scores.map(([suid, score]) => ({ suid, score })) }));
const clockAt = (seconds: number) => ServeTimeUtils.Instance.initServeTime(seconds);

beforeEach(() => {
  resetAllSingle();
  eventer.clear();
  initTableJsons({
    Ranked: tableJson(Ranked as unknown as Table),
    RankedMatch: tableJson(RankedMatch as unknown as Table),
  });
  // The player is the one with `suid` 7 in the groups below.
  GameData.getInstance().userId = '7';
  season().parseConf();
});

describe('the window of a round', () => {
  // The round stays open for two hours after its end: the last open second is END + 7199, and at
  // END + 7200 it is closed.
  it.each([
    [START - 1, false],
    [START, true],
    [END, true],
    [END + 2 * HOUR - 1, true],
    [END + 2 * HOUR, false],
  ])('at %d is open: %s', (now, isOpen) => {
    const isClosed = () => !SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion);
    clockAt(now);
    // Before a season message arrives both the system and the round are closed, whatever the time.
    // Afterwards the system is open in all five cases, and only the round depends on the clock.
    expect([isClosed(), season().isOpen()]).toEqual([true, false]);
    pushSeason();
    expect([isClosed(), season().isOpen()]).toEqual([false, isOpen]);
  });

  // Before the round the request is due one second after its start: 100 + 1 = 101. After it, the
  // request is due one second after END + 8 hours, which at 2 hours and 60 seconds past the end
  // leaves 6 hours - 59 seconds. At 9 hours that moment has passed, and the delay is 31 seconds.
  // The last round schedules nothing.
  it.each([
    ['before the round', START - 100, {}, [101]],
    ['after it', END + 2 * HOUR + 60, {}, [6 * HOUR - 59]],
    ['in the last one', START, { seasonEnd: END }, []],
    ['of a server that is late', END + 9 * HOUR, {}, [31]],
  ])('schedules one request for the next round: %s', (_, now, record, delays) => {
    // The spy has to be in place before the push, because the push does the scheduling.
    const after = vi.spyOn(timers, 'after');
    clockAt(now);
    pushSeason(record);
    expect(after.mock.calls.map(([seconds]) => Math.round(seconds))).toEqual(delays);
    after.mockRestore();
  });
});

it("re-sorts the group with the player's newest score", () => {
  // Without group data the player's rank is 30.
  expect(season().rankIndex).toBe(30);
  pushOwn({ ranked: 2, score: 900 });
  // The group still lists player 7 with 100, but the 900 pushed before it counts. That ties with
  // players 1 and 3, who stay ahead because they come earlier in the list.
  pushGroup([
    [1, 900],
    [2, 500],
    [3, 900],
    [7, 100],
  ]);
  expect(
    season()
      .getListMatchUserByType(ERankZone.up)
      .map(({ suid, rank }) => [suid, rank]),
  ).toEqual([
    [1, 1],
    [3, 2],
    [7, 3],
    [2, 4],
  ]);
  // All four players fit into the upper zone, so the middle one is empty.
  expect([season().rankIndex, season().getListMatchUserByType(ERankZone.keep)]).toEqual([3, []]);
  // One more point breaks the tie and moves the player to first place, without a new group
  // message.
  pushOwn({ ranked: 2, score: 901 });
  expect(season().rankIndex).toBe(1);
});

// In tier 2, rank 20 rises, 30 stays and 41 falls. Tier 1 has nothing below it, so rank 50 stays
// there. Tier 7 does not rise even at rank 1, and already falls at rank 21.
it.each([
  [2, 20, 3],
  [2, 41, 1],
  [2, 30, 2],
  [1, 50, 1],
  [7, 1, 7],
  [7, 21, 6],
  [9, 1, 9],
])('moves from tier %d at rank %d to tier %d', (tier, rank, next) => {
  expect(RankCompetionUtil.getNextRenkedByCurRankedAndIndex(tier, rank)).toBe(next);
});

it('pays by rank, and gives the last reward to all lower ranks', () => {
  // Takes the amount from the first reward pair. Ranks 25 and 99 both get 150, the last reward.
  const diamonds = (rank: number) => rankedWeek.rewardOf(Ranked.rows[5], rank)[0]?.[1];
  expect([1, 4, 25, 99].map(diamonds)).toEqual([1000, 300, 150, 150]);
});

it('shows a badge for an unclaimed tier reward, and until the first visit of the day', () => {
  SystemManager.getInstance().isOpenSystem = () => true;
  clockAt(START);
  pushSeason();
  pushOwn({ enterCount: 5, maxRanked: 3, claimed: [1, 3] });
  // The highest tier reached is 3, so tier 4 is unreached (0). Tiers 1 and 3 are claimed (2),
  // which leaves tier 2 claimable (1).
  expect([1, 2, 3, 4].map((tier) => season().getRankRewardState(tier))).toEqual([2, 1, 2, 0]);
  // After five entries no free ones are left and the daily badge is off, so the unclaimed reward
  // of tier 2 alone lights the badge.
  expect([season().getFreeTimes(), season().isDayFirstRed(), season().isRed()]).toEqual([0, false, true]);
  // Now no tier reward is open, and the badge comes from the day's first visit.
  pushOwn({ enterCount: 1, maxRanked: 1, claimed: [1] });
  expect([season().isRankRewardRed(), season().isRed()]).toEqual([false, true]);
  // Saving marks the visit and puts the badge out, until `newDay` brings it back.
  season().setSaveObj({});
  expect(season().isRed()).toBe(false);
  season().newDay();
  expect(season().isRed()).toBe(true);
});
