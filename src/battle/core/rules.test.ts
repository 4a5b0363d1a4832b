/*
 * Plays small battle situations on a test field and checks the rules that span several managers:
 * launching, speeding up and recalling a volley, aiming, enemy attacks, and what a monster's death
 * does to its neighbours. Spies on the shared managers fix the level terms, bonuses and attack
 * values, so that the expected hit points can be worked out by hand. Where an effect takes time,
 * `field.play` lets the game run before the result is read.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { EFlag_Type, GameConsts } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { BulletManager } from '../heroes/BulletManager.ts';
import { ILevelAnalyDamageType } from '../heroes/DamageOpt.ts';
import type { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { AimSearch } from './AimSearch.ts';
import { EGameControl_Step } from './EGameControl_Step.ts';
import { launchTowards, walkPath } from './flight.ts';
import { SpeedManager } from './SpeedManager.ts';

beforeAll(loadBattle);
// The spies sit on shared instances, so a value forced in one test would otherwise carry over into
// the next.
afterEach(() => vi.restoreAllMocks());

const HIT = { type: ILevelAnalyDamageType.bullet, flag: EFlag_Type.Physics };

/**
 * Terms that a test does not name count as 0, so only the listed ones are in effect.
 */
function fieldWith(terms: Partial<Record<ELevelTermEffectType, number>> = {}): TestField {
  const field = new TestField();
  field.addHero(1000);
  vi.spyOn(field.level.currentLevel, 'getTermEffectValue').mockImplementation((key) => terms[key] ?? 0);
  return field;
}

/**
 * Angles run counterclockwise from the right: 0° flies right, 90° straight up. The velocity has
 * the length `BULLET_SPEED` at every angle.
 */
function shoot(field: TestField, degrees: number): void {
  const radians = (degrees * Math.PI) / 180;
  field.control.startShoot(Math.cos(radians) * GameConsts.BULLET_SPEED, Math.sin(radians) * GameConsts.BULLET_SPEED);
}

// `ShootBack` mirrors the aim: 180 − 15 = 165. `ShootRandom` spreads it by up to 20° either way,
// which would be −5° to 35°, but the lower end is expected to stop at 10°.
it.each([
  [{}, 15, 15, 1],
  [{ ShootBack: 1 }, 165, 165, 1],
  [{ ShootRandom: 20 }, 10, 35, 8],
])('launches a volley aimed at 15° with the terms %j between %i° and %i°', (terms, least, most, distinct) => {
  const field = fieldWith(terms);
  vi.spyOn(GameData.getInstance(), 'getTotalBulletNum').mockReturnValue(30);
  const launch = vi.spyOn(BulletManager.getInstance(), 'newBullet');
  shoot(field, 15);
  field.play(3);
  const angles = launch.mock.calls.map(([, , , vx, vy]) => Math.round((Math.atan2(vy, vx) * 180) / Math.PI));
  expect(angles.filter((angle) => angle < least || angle > most)).toEqual([]);
  // This also catches a volley that launches nothing, since an empty list of angles passes the
  // check above.
  expect(new Set(angles).size).toBeGreaterThanOrEqual(distinct);
});

it('speeds a long volley up every 5 s, rushes it from 30 s and recalls it after 35 s', () => {
  const field = fieldWith();
  const speed = SpeedManager.getInstance();
  shoot(field, 60);
  // The volley's age after each update is 4, 6, 29 and 31 s. At 6 s one step of 0.5 has been
  // added, at 29 s five: 1 + 5 × 0.5 = 3.5. The last update, 5 s more, makes it 36 s and so passes
  // the recall limit.
  const factors = [4, 2, 23, 2].map((seconds) => {
    speed.mUpdate(seconds);
    return speed.getGameSpeed() / speed.getBaseGameSpeed();
  });
  expect(factors.map((factor) => factor.toFixed(1))).toEqual(['1.0', '1.5', '3.5', '6.0']);
  speed.mUpdate(5);
  expect(field.control.step).toBe(EGameControl_Step.RECOVING);
});

it('auto-aims along a path that reaches the target cell past a stone', () => {
  const field = fieldWith();
  field.enemies.newEnemy_StaticStone(field.cell(5, 4));
  const target = field.cell(5, 2);
  // The target is given as a single index, row × 7 + column, here 19 for the cell (5, 2).
  const aim = new AimSearch(field.grid, 0).find(7 * 2 + 5, false);
  // `enter` must answer null for other cells, because false would end the walk there. Without
  // bounces the walk fails at the first blocking cell that turns it, so the stone has to be
  // missed; side walls may be used freely.
  const rules = { bounces: false, walls: 99, enter: (_from: unknown, to: unknown) => to === target || null };
  expect(walkPath(field.grid, launchTowards(0, aim), 300, rules)).toBe(true);
});

it('lets a beam hit the hero the moment it is fired, from any distance', () => {
  const field = fieldWith();
  const hero = field.addHero(1000);
  const boss = field.enemies.newEnemy_Boss(field.cell(3, 1), 51, 1000, 100);
  field.enemies.checkAttack();
  field.play(0.5);
  // The first value guards the second: with an attack of 0, a beam that missed would also match.
  expect([boss.data.attack > 0, 1000 - hero.data.curHp]).toEqual([true, boss.data.attack]);
});

it('heals the neighbours of a dead monster under the term enemyDieAddHp', () => {
  const field = fieldWith({ enemyDieAddHp: 200 });
  // Side by side in one row: `near` touches the dying monster, `far` is two columns away and must
  // stay at 500, while `near` gains 200.
  const [dying, near, far] = [3, 4, 5].map((x) => field.enemies.newEnemy_Normal(field.cell(x, 3), 11, 1000, 0));
  for (const monster of [near, far]) monster?.beAttack(500, HIT);
  dying?.beAttack(1000, HIT);
  expect([near?.data.hp_current, far?.data.hp_current]).toEqual([700, 500]);
});

it.each([
  [0, 1],
  [1000, 2],
])('with a double chance of %i per mille the fire kill bonus hits a neighbour %i time(s)', (double, hits) => {
  const field = fieldWith();
  const bonuses = BonusManager.getInstance().data_all;
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(100);
  vi.spyOn(bonuses, 'getKillEnemyFire').mockReturnValue([2500, 1667, 2, 3]);
  vi.spyOn(bonuses, 'getKillEnemyDoubleAttack').mockReturnValue(double);
  const [dying, near, far] = [3, 4, 5].map((x) => field.enemies.newEnemy_Normal(field.cell(x, 3), 11, 1000, 0));
  dying?.beAttack(1000, HIT);
  field.play(1);
  // One hit deals 100 × 2500 / 1000 = 250, so `near` is left with 750, or with 500 after a double
  // hit. It burns already, but the burn has not cost it any hit points yet.
  expect([near?.data.hp_current, near?.data.isBurning, far?.data.hp_current]).toEqual([1000 - 250 * hits, true, 1000]);
});
