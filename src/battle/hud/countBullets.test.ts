/*
 * Checks the order and the counts of `countBullets` on a test field, first with the plain sword
 * and then with a fashion's sword in its place.
 */
import { beforeAll, expect, it } from 'vitest';
import { GameData } from '#shell/data/GameData';
import { battleHooks } from '../core/battleHooks.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { countBullets } from './countBullets.ts';

beforeAll(loadBattle);

it('lists the bullets of the run first, and counts a fashion sword as the plain sword', () => {
  new TestField();
  const { currentData } = GameData.getInstance();
  Object.assign(currentData, { bullets: [0, 102, 0, 0, 102], bulletsByHero: [5] });
  const held = (): string[] =>
    countBullets()
      .filter(({ num }) => num > 0)
      .map(({ id, num }) => `${num} × ${id}`);
  // Three kinds are held, so indexes 3 to 6 are the element swords without bullets, still in
  // ascending order because the sort is stable.
  expect([held(), countBullets().slice(3, 7)]).toEqual([
    ['3 × 0', '2 × 102', '1 × 5'],
    [101, 103, 104, 105].map((id) => ({ id, num: 0 })),
  ]);
  // The three bullets stored as 0 are now listed under 203.
  battleHooks.upFashionBulletId = () => 203;
  expect(held()[0]).toBe('3 × 203');
});
