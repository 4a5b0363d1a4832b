/*
 * Checks the beasts' attributes, the altar's totals and costs, the order of the lists and the
 * badges against the built configuration tables. Beasts, altar and items are set by emitting
 * protocol messages, the way a push would arrive, so the managers' message handling is tested as
 * well. Each test begins with fresh singletons, a cleared event bus, stubbed saving and the
 * feature switched on.
 */
import { readFile } from 'node:fs/promises';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { files } from '#engine';
import type { MessageName } from '#proto';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { resetAllSingle } from '#shell/events/singleton';
import { SaveManager } from '#shell/save/SaveManager';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { RedPointManager } from '#ui/badges/RedPointManager';
import { AlterLvUpRed } from './AlterLvUpRed.ts';
import { AlterSeatRed } from './AlterSeatRed.ts';
import { BeastListRed } from './BeastListRed.ts';
import { BeastManager } from './BeastManager.ts';
import { BeastSummonFiveRed } from './BeastSummonFiveRed.ts';
import { BeastSummonRed } from './BeastSummonRed.ts';

const beasts = () => BeastManager.getInstance();
/**
 * What the mocked `isOpenSystem` answers for every system.
 */
let isOpen: boolean;

// Reads the tables from the build directory, so the tests need a finished build and their expected
// numbers depend on its contents.
beforeAll(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  files.source = { read: (address) => readFile(new URL(`../../../build/${address}`, import.meta.url)) };
  await LoaderManager.getInstance().loadConf();
});

beforeEach(() => {
  // Old instances and listeners go first, so that the managers created below are the ones that
  // hear the pushes.
  resetAllSingle();
  eventer.clear();
  isOpen = true;
  GameData.getInstance().init();
  for (const manager of [ItemManager, BeastManager]) manager.getInstance().parseConf();
  // The mock reads `isOpen` on each call, which lets a test close the feature halfway through.
  vi.spyOn(SystemManager.getInstance(), 'isOpenSystem').mockImplementation(() => isOpen);
  vi.spyOn(SaveManager.getInstance(), 'saveGame').mockReturnValue(undefined);
});

/**
 * `never` lets messages with different fields share this helper, at the price that the fields of
 * `init` are not checked.
 */
const push = (message: { name: MessageName; create(init: never): object }, init: object): void =>
  eventer.emit(message.name, message.create(init as never));
/**
 * Keys are beast ids and values are levels. Object keys come back as strings, hence the `Number`.
 */
const own = (levels: Record<number, number>): void =>
  push(game.BeastList, { list: Object.entries(levels).map(([id, lvl]) => ({ beastId: Number(id), lvl })) });
const altar = (lvl: number, stage: number, site = [0, -1, -1]): void => push(game.Altar, { lvl, stage, site });
const hold = (items: Record<number, number>): void =>
  push(game.BagAll, {
    bagMap: { 0: { items: Object.entries(items).map(([id, num]) => ({ id: Number(id), num })) } },
  });

// Levels raise the four attributes in a cycle of four. After 20 levels each has been raised five
// times, giving 10, 100, 500 and 10, and level 21 begins the next round by adding 20 to the
// second.
test.each([
  [0, [0, 0, 0, 0]],
  [1, [0, 20, 0, 0]],
  [6, [2, 40, 200, 2]],
  [20, [10, 100, 500, 10]],
  [21, [10, 120, 500, 10]],
  [100, [50, 500, 2500, 50]],
])('level %i raises the attributes in turn', (level, values) => {
  own({ 1: level });
  const info = beasts().getBeastInfo(1);
  expect(Object.values(info?.attrMap ?? {})).toEqual(values);
  const gains = info?.nextAddAttrMap() ?? {};
  // `info` is not fetched again, so the test also requires the push to update the same object.
  own({ 1: level + 1 });
  const changes = Object.values(info?.attrMap ?? {}).map((value, i) => value - (values[i] ?? 0));
  // Level 100 is the last, so its preview is empty instead of four zeros.
  expect(Object.values(gains)).toEqual(level < 100 ? changes : []);
});

test('a push holds the beasts that changed; all owned ones count, on the altar or not', () => {
  const stages = vi.fn();
  eventer.on('EVENT_RESET_BEASTSKILL', stages, stages);
  // Id 99 leaves no trace: no event below and no share in attack or hp.
  own({ 1: 6, 2: 4, 99: 5 });
  // Beast 1 is absent from this push but keeps its level 6. Level 5 takes beast 2 from stage 1 to
  // 2.
  own({ 2: 5 });
  expect(stages.mock.calls).toEqual([
    [1, 2],
    [2, 1],
    [2, 2],
  ]);
  // Attack is 40 from beast 1 at level 6 plus 40 from beast 2 at level 5; hp is 200 plus 100.
  expect(beasts().attrMap).toMatchObject({ attack: 80, hp: 300, windDmgAdd: 2, lightningDmgAdd: 2 });
});

test('the altar adds up level by level, and asks for stones or star stones', () => {
  altar(50, 1);
  expect([beasts().getJitanAttack(), beasts().getJitanHp(), beasts().score]).toEqual([1250, 6250, 0]);
  // Level 50 at stage 1 has to rank up first. The same level at stage 2 asks for the ordinary item
  // again.
  expect(beasts().getAlterStep()).toEqual({ isRankUp: true, item: EItemID.SoulStone, cost: 80 });
  altar(50, 2);
  expect(beasts().getAlterStep()).toEqual({ isRankUp: false, item: EItemID.SiritStone, cost: 220 });
  altar(500, 4);
  expect([beasts().getJitanAttack(), beasts().score, beasts().getAlterStep()]).toEqual([40000, 50000, null]);
  // A push with level 0 does not overwrite the altar, which stays at 500.
  altar(0, 0);
  expect(beasts().alterInfo.lvl).toBe(500);
  isOpen = false;
  expect([beasts().getJitanAttack(), beasts().getJitanHp(), beasts().score]).toEqual([0, 0, 0]);
});

test('lists beasts that can be unlocked, then those that can be upgraded, then the others', () => {
  own({ 1: 3, 2: 9, 6: 1, 14: 100 });
  altar(1, 1, [2, -1, -1]);
  // The ids end in the beast's number. Beasts 3 and 11 are not owned and can be unlocked, and
  // beast 1 can be upgraded. Beast 14 has plenty but is at level 100, so it falls among the
  // others.
  hold({ 104003: 30, 104011: 30, 104001: 60, 104014: 9999 });
  expect(
    beasts()
      .getBeastList()
      .map(({ id }) => id)
      .slice(0, 7),
  ).toEqual([11, 3, 1, 14, 6, 2, 12]);
  // Beast 2 sits on the altar and so comes first, although 14 and 6 precede it in the list above.
  expect(
    beasts()
      .getActiveList()
      .map(({ id }) => id),
  ).toEqual([2, 14, 6, 1]);
});

test('badges follow the available actions', () => {
  const manager = RedPointManager.getInstance();
  const rules = { BeastSummonFiveRed, BeastSummonRed, AlterLvUpRed, AlterSeatRed, BeastListRed };
  for (const [name, Rule] of Object.entries(rules)) {
    manager.injection(new Rule(name));
    manager.getRule(name)?.addCallback(() => {}, rules);
  }
  const shown = (): string[] => Object.keys(rules).filter((name) => manager.getRule(name)?.visible);
  beasts().setAdRedByNewDay();
  // The vouchers, soul stones and shards are each one short of what the second `hold` gives. The
  // 9999 of the other stone do not help, because the altar at level 50 and stage 1 needs a
  // rank-up.
  hold({ [EItemID.SummonVouchers]: 4, [EItemID.SoulStone]: 79, [EItemID.SiritStone]: 9999, 104001: 29 });
  altar(50, 1);
  expect(shown()).toEqual([]);
  beasts().newDay();
  hold({ [EItemID.SummonVouchers]: 5, [EItemID.SoulStone]: 80, 104001: 30 });
  own({ 2: 1 });
  expect(shown()).toEqual(Object.keys(rules));
  // Beast 2, the only one owned, now has a seat, so there is none left to place, and the altar at
  // level 500 has no next step.
  altar(500, 4, [2, 0, 0]);
  expect(shown()).toEqual(['BeastSummonFiveRed', 'BeastSummonRed', 'BeastListRed']);
  isOpen = false;
  // `isOpen` is a plain variable, so this push gives the rules an event to react to.
  altar(1, 1);
  expect(shown()).toEqual([]);
});
