/*
 * Tests exploration through its public surface: server messages are emitted on the event bus, and
 * the manager's state is read back. Each test starts with fresh singletons, small hand-made tables
 * and a server time of NOW. The team choice and the speed-up price are plain functions and are
 * called directly.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { clock, ManualTime, timers } from '#engine';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { resetAllSingle } from '#shell/events/singleton';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { speedUpPrice } from '#shell/rules/exploration';
import { initTableJsons } from '#shell/tables/store';
import { chooseTeam } from './chooseTeam.ts';
import { ExploreManager } from './ExploreManager.ts';

const NOW = 1_750_000_000;
const table = (rows: object[]) => [{ client_key: 'id' }, ...rows];
/**
 * Level 1 gives an advLv of 10, which the single Adventure row below matches.
 */
const reputation = (id: number, needExp: number) => ({ id, needExp, needLv: 0, advLv: 10 * id, advNum: id, type: [1] });
const push = (name: MessageName, record: object) => eventer.emit(name, record, '');
const explorers = () => ExploreManager.getInstance();

beforeEach(() => {
  // Old singletons and listeners go first, so that a manager from an earlier test cannot hear a
  // later push. The tables are filled before the new manager parses them.
  resetAllSingle();
  eventer.clear();
  initTableJsons({
    AdvReputation: table([reputation(1, 0), reputation(2, 40)]),
    Adventure: table([{ id: 1, type: 1, advLv: 10 }]),
    Sys: table([{ id: 26, content_arr_int: [5, 17, 5] }]),
  });
  ServeTimeUtils.Instance.initServeTime(NOW);
  explorers().parseConf();
});

describe('automatic team selection', () => {
  // The id is the position in the list, which tells heroes of equal score apart.
  const heroes = (...scores: number[]) => scores.map((score, id) => ({ id, score, quality: 1 }) as HeroInfo);
  const scores = (team: HeroInfo[]) => team.map(({ score }) => score);

  // The four possible teams total 60, 70, 80 and 90. A need of 65 takes 70, a need of 70 accepts
  // the exact match, and 95 is out of reach, so the team of 90 is chosen.
  it.each([
    [0, [30, 20, 10]],
    [65, [40, 20, 10]],
    [70, [40, 20, 10]],
    [95, [40, 30, 20]],
  ])('is the weakest that has a power of %d, or the strongest', (need, expected) => {
    expect(scores(chooseTeam(heroes(10, 20, 30, 40), need))).toEqual(expected);
  });

  it('among equal teams, takes the first if they are strong enough and the last otherwise', () => {
    const twins = heroes(10, 10, 10, 10);
    expect(chooseTeam(twins, 30).map(({ id }) => id)).toEqual([0, 1, 2]);
    expect(chooseTeam(twins, 99).map(({ id }) => id)).toEqual([1, 2, 3]);
    // With three heroes or fewer there is nothing to choose: both are returned, though 14 is far
    // below 99.
    expect(scores(chooseTeam(heroes(5, 9), 99))).toEqual([9, 5]);
  });
});

it('reports the reputation of a claim once, as a reward', () => {
  // The first push only sets the starting point. The second adds 130 - 100 = 30, and the third
  // raises the level without adding any.
  push(game.Adventure.name, game.Adventure.create({ lvl: 1, exp: 100 }));
  push(game.Adventure.name, game.Adventure.create({ lvl: 1, exp: 130 }));
  push(game.Adventure.name, game.Adventure.create({ lvl: 2, exp: 130 }));
  const { playerExploreData: data } = explorers();
  expect([data?.isMaxLv, data?.needExp, data?.c.advNum]).toEqual([true, 40, 2]);
  expect([data?.doCheckExtraReward(), data?.doCheckExtraReward()]).toEqual([[{ id: 19, num: 30 }], []]);
});

it('keeps teams until they have ended, and their heroes busy', () => {
  const team = (id: number, heros: number[], endTime: number) => ({ id, adventureId: 1, heros, endTime });
  const tell = (...list: object[]) => push(game.AdventureList.name, game.AdventureList.create({ list }));
  tell(team(2, [4, 5, 6], NOW + 301), team(1, [1, 2, 3], NOW - 1));
  // Team 1 is absent from this second list but has already ended, so it must stay claimable; team
  // 2 only gets a new end time.
  tell(team(2, [4, 5, 6], NOW + 300));
  expect(
    explorers()
      .getAllExploreInfos()
      .map((one) => [one.entityId, one.isCanGetReward]),
  ).toEqual([
    [1, true],
    [2, false],
  ]);
  eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_DELETE, 1);
  // No team has id 7, and deleting it must leave the others alone.
  eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_DELETE, 7);
  expect([1, 4].map((id) => explorers().isExploringByHeroId(id))).toEqual([false, true]);
  explorers().clear();
});

it('reports the return of a team although heartbeats move the clock', () => {
  const device = new ManualTime(0);
  clock.source = device;
  ServeTimeUtils.Instance.initServeTime(NOW);
  const claimable: boolean[] = [];
  // Records what a listener sees at the moment of the event, so the team must already be claimable
  // when it fires.
  const ask = (): void => void claimable.push(explorers().getAllExploreInfos()[0]?.isCanGetReward === true);
  eventer.on(GameEvent.EVENT_EXPLORE_CAN_GET_REWARD_RED, ask);
  const pass = (seconds: number): void => {
    device.advance(seconds * 1000);
    timers.advance(0);
  };
  const send = (): void => {
    const list = [{ id: 1, adventureId: 1, heros: [1], endTime: NOW + 300 }];
    push(game.AdventureList.name, game.AdventureList.create({ list }));
  };
  send();
  pass(299.5);
  // This sets the clock back from NOW + 299.5 to NOW + 299. After 0.6 more seconds it reads NOW +
  // 299.6, too early to report, although 300.1 seconds have passed on the device. Another 0.5
  // gives NOW + 300.1.
  ServeTimeUtils.Instance.initServeTime(NOW + 299); // the server sends whole seconds
  pass(0.6);
  expect(claimable).toEqual([]);
  pass(0.5);
  expect(claimable).toEqual([true]);
  ServeTimeUtils.Instance.initServeTime(NOW);
  send();
  // The server time jumps to the end while the device clock stands still; the report must follow
  // within the next 60 seconds.
  ServeTimeUtils.Instance.initServeTime(NOW + 300); // the device slept
  pass(60);
  expect(claimable).toEqual([true, true]);
  clock.reset();
});

// Each started 300 seconds costs one voucher, so 300 costs 1 and 301 costs 2.
it.each([
  [0, 0],
  [1, 1],
  [300, 1],
  [301, 2],
  [3600, 12],
])('ends an adventure %d seconds early for %d vouchers', (seconds, vouchers) => {
  expect(speedUpPrice(seconds)).toEqual([17, vouchers]);
});
