/*
 * Builds players whose saved tower progress and soul stones match floors cleared at the former
 * rewards, runs the daily step of the features, and compares the stones held with the table's
 * present total.
 */
import { expect, it } from 'vitest';
import { EItemID } from '#shell/data/ItemConst';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { createServer } from '../createServer.ts';
import { Player } from '../Player.ts';
import { features } from './index.ts';
import { held } from './items.ts';

const { SiritStone } = EItemID;

// The second number is what these floors gave before the upper ones paid for the whole altar.
it.each([
  [100, 18_987],
  [200, 78_804],
  [300, 185_896],
])('makes up once for floors that were cleared for fewer soul stones: up to floor %i', (floors, got) => {
  // Up to floor 100 nothing is owed: `lvl` 101 with `claimed` 0 ends the payment loop before floor
  // 101. The second day would reveal a difference that is paid twice.
  const { world } = createServer({ data: ':memory:' });
  const isTop = floors === EndlessTowerJson.jsonData.length;
  const tower = { lvl: isTop ? floors : floors + 1, claimed: Number(isTop) };
  const player = new Player(1, JSON.stringify({ tower, items: { [SiritStone]: got } }), world, features);
  for (let day = 0; day < 2; day++) for (const feature of features) feature.newDay?.(player);
  const cleared = EndlessTowerJson.jsonData.slice(0, floors).flatMap(({ items }) => items);
  const stones = cleared.filter(([id]) => id === SiritStone).reduce((sum, [, count]) => sum + count, 0);
  expect(held(player, SiritStone)).toBe(stones);
});
