/*
 * Checks scene items and field effects on a hand-built field: how many hits an item takes, what it
 * gives, what happens on the last row, and how flashing stones, totems and mines act over rounds
 * and scrolls. Each test makes a new TestField, acts through the enemy manager and lets game time
 * pass before it looks at the field, since removal and effects are delayed. Gifts are observed
 * through spies on shared singletons.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { DropItemManager } from '../core/DropItemManager.ts';
import { ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import type { Enemy_Base } from './Enemy_Base.ts';
import { loadBattle, TestField } from './TestField.testing.ts';

beforeAll(loadBattle);
// The spies sit on singletons that outlive a test, so a fixed getAttack or a muted addDropHero
// would otherwise reach the next one.
afterEach(() => vi.restoreAllMocks());

const HIT = { type: ILevelAnalyDamageType.bullet, flag: EFlag_Type.Physics };

/**
 * Zero damage shows that the hit itself counts. The result tells whether the item accepted it.
 */
const hit = (thing: Enemy_Base): boolean => thing.beAttack(0, HIT);

/** Returns the number of hits after which the item leaves its cell. */
function hitsOf(thing: Enemy_Base): number {
  // Read once before the first hit, so the check does not rely on the item's own reference after
  // it goes.
  const { cell } = thing;
  for (let hits = 0; hits < 99; hits++) {
    if (cell?.enemy !== thing) return hits;
    hit(thing);
  }
  // Stands for an item that is still there after 99 hits.
  return 99;
}

it('takes the number of hits of its kind, whatever their damage', () => {
  const field = new TestField();
  const { enemies } = field;
  // Uses rows 1 and 3. Indices 2 and 4 are skipped below, which leaves the cell to the right of
  // each cage free.
  const free = (i: number) => field.cell(i % 7, 2 * Math.floor(i / 7) + 1);
  const things = [
    enemies.newEnemy_StoneWall(free(0), 15),
    enemies.newEnemy_Cage(free(1), 7, 5),
    enemies.newEnemy_Cage(free(3), 1, 5),
    enemies.newEnemy_Bonus(free(5)),
    enemies.newEnemy_Box(free(6), 5),
    enemies.newEnemy_Stone(free(7), 1),
    enemies.newEnemy_StaticStone(free(8), 4),
    enemies.newEnemy_Tuteng(free(9), 2, 1000),
  ];
  expect(things.map(hitsOf)).toEqual([15, 10, 4, 1, 1, 99, 99, 99]);
  // An item opens first and is removed from the list 0.55 s later, so one second is enough.
  field.play(1);
  expect(enemies.data_all.enemys).toEqual(things.slice(5));
});

it('a cage that was hit keeps its hits when the run is resumed', () => {
  const field = new TestField();
  const cage = field.enemies.newEnemy_Cage(field.cell(3, 3), 1, 5);
  hit(cage);
  const save = JSON.parse(JSON.stringify(field.enemies.getSaveObj()));
  const other = new TestField();
  other.enemies.setSaveObj(save);
  // This cage takes 4 hits in all and one was dealt before saving, which leaves 3.
  expect(hitsOf(other.cell(3, 3).enemy as Enemy_Base)).toBe(3);
});

it('gives its content once', () => {
  const field = new TestField();
  const picks = vi.spyOn(field.control, 'getBonus');
  const bullets = vi.spyOn(GameData.getInstance(), 'addBullet');
  const heroes = vi.spyOn(DropItemManager.getInstance(), 'addDropHero').mockImplementation(() => {});
  const chest = field.enemies.newEnemy_Bonus(field.cell(0, 1));
  const box = field.enemies.newEnemy_Box(field.cell(1, 1), 5);
  const cage = field.enemies.newEnemy_Cage(field.cell(3, 2), 7, 5);
  // The second hit comes while the opened item still awaits removal, and must be refused.
  for (const thing of [chest, box]) expect([hit(thing), hit(thing)]).toEqual([true, false]);
  // Two hits more than the 10 this cage takes, so a second hero would show up in the calls.
  for (let i = 0; i < 12; i++) hit(cage);
  field.play(1);
  expect(picks).toHaveBeenCalledTimes(1);
  expect(bullets.mock.calls).toEqual([[5, 1]]);
  expect(heroes.mock.calls).toEqual([[field.cell(3, 2), 7, 5]]);
  expect(field.enemies.data_all.enemys).toEqual([]);
});

it('is lost on the last row, but a caged hero is freed there', () => {
  const field = new TestField();
  const picks = vi.spyOn(field.control, 'getBonus');
  const heroes = vi.spyOn(DropItemManager.getInstance(), 'addDropHero').mockImplementation(() => {});
  const { enemies } = field;
  enemies.newEnemy_Bonus(field.cell(0, 8));
  enemies.newEnemy_Box(field.cell(1, 8), 5);
  enemies.newEnemy_Stone(field.cell(2, 8), 1);
  enemies.newEnemy_Cage(field.cell(3, 8), 7, 5);
  // Static stones and stone walls are the kinds that stay on the last row.
  const stays = [enemies.newEnemy_StaticStone(field.cell(5, 8), 1), enemies.newEnemy_StoneWall(field.cell(6, 8), 3)];
  expect(enemies.checkAttack()).toBe(0);
  field.play(1);
  expect([picks.mock.calls.length, heroes.mock.calls.length]).toEqual([0, 1]);
  expect(enemies.data_all.enemys).toEqual(stays);
});

it('flashes from cell to cell, waits for a free one, and hides', () => {
  const field = new TestField();
  // The first number of a pair is a cell id, row × 7 + column: 43 is (1, 6) and 44 is (2, 6). The
  // pair of zeros is the step on which the stone hides.
  const stone = field.enemies.newEnemy_FlashStone(field.cell(1, 6), [
    [43, 1],
    [44, 1],
    [0, 0],
  ]);
  const at = (): string[] =>
    field.grid.field.filter(({ enemy }) => enemy === stone).map((cell) => `${cell.index_X},${cell.index_Y}`);
  // Blocks the stone's next cell, so the first scroll leaves it in place and takes 0 seconds.
  const guest = field.enemies.newEnemy_StaticStone(field.cell(2, 6), 1);
  const seconds = [field.scroll()];
  expect(at()).toEqual(['1,6']);
  guest.die();
  seconds.push(field.scroll());
  expect(at()).toEqual(['2,6']);
  seconds.push(field.scroll());
  expect([at(), stone.node.active]).toEqual([[], false]);
  field.enemies.newEnemy_Normal(field.cell(2, 6), 11, 100, 0);

  // resuming now must not displace the cell's occupant
  const save = JSON.parse(JSON.stringify(field.enemies.getSaveObj()));
  // Restores the monster before the stone, the order in which a stone that claimed its cell would
  // displace it.
  save.enemys.reverse();
  const other = new TestField();
  other.enemies.setSaveObj(save);
  expect(other.cell(2, 6).enemy?.data.id).toBe(11);
  other.scroll();
  // After hiding, the stone starts its list again at (1, 6).
  expect([other.cell(1, 6).enemy?.data.id, seconds]).toEqual([997, [0, 0.8, 0.5]]);
});

it('a totem burns its neighbours each round, a boss only once per round', () => {
  const field = new TestField();
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(100);
  const totem = field.enemies.newEnemy_Tuteng(field.cell(2, 4), 2, 1000);
  const boss = field.enemies.newEnemy_Boss(field.cell(4, 4), 16, 100_000);
  const lost = [1, 2, 3].map(() => {
    const before = boss.data.hp_current;
    field.play(field.enemies.doRound() + 0.1);
    return before - boss.data.hp_current;
  });
  // The boss loses one attack of 100 in each of two rounds, then nothing, as the totem has burnt
  // out.
  expect(lost).toEqual([100, 100, 0]);
  expect(totem.data.isDie).toBe(true);
});

it('sets off a mine that it moves onto', () => {
  const field = new TestField();
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(100);
  field.cell(3, 4).setDilei(2000);
  field.cell(4, 4).setDilei(2000);
  const big = field.enemies.newEnemy_Big(field.cell(3, 3), 55, 10_000, 0);
  const near = field.enemies.newEnemy_Normal(field.cell(2, 3), 11, 10_000, 0);
  expect(field.scroll()).toBeCloseTo(1);
  const lost = [big, near].map(({ data }) => data.hp_total - data.hp_current);
  // Each mine deals 200 here. The big monster takes both, its neighbour in column 2 takes one.
  expect(lost).toEqual([400, 200]);
  expect(field.grid.all.some((cell) => cell.getDileiValue() > 0)).toBe(false);
});
