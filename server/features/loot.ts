import type { game } from '#proto';
import { SeedRandom } from '#shell/data/SeedRandom';
import { type BossLoot, DEFAULT_SEED, Loot, wholeCount } from '#shell/rules/loot';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { DropRow } from '#shell/tables/StageDropJson';

export interface Kills {
  /** The number of ordinary monsters killed. */
  monsters: number;
  boss: BossLoot | null;
  /** The senior boss's loot, and the number of monsters killed before it. */
  senior?: { loot: BossLoot; after: number } | null;
}

/**
 * Whether the boss has dropped its loot, which it does once a run. A boss that splits drops it then, but has fallen only
 * when the last piece dies.
 */
export const hasBossDropped = ({ bossDrop = 0, bossNum = 0 }: Partial<game.FightResult>): boolean =>
  bossDrop > 0 || bossNum === 1;

/** Recomputes the loot of a run from its seed and its kill counts. */
export function lootOf(row: DropRow, seed: number, { monsters, boss, senior }: Kills): ItemCount[] {
  const loot = new Loot(row, seed);
  const sums = new Map<number, number>();
  const add = (items: ItemCount[]): void => {
    for (const [item, count] of items) sums.set(item, (sums.get(item) ?? 0) + count);
  };
  for (let kill = 0; kill <= monsters; kill++) {
    if (senior && kill === Math.min(senior.after, monsters)) add(loot.boss(senior.loot));
    if (kill < monsters) add(loot.monster());
  }
  if (boss) add(loot.boss(boss));
  return [...sums].map(([item, count]) => [item, wholeCount(count)]);
}

/** The number of monsters that a seed spawns. `floors` holds the spawn chance of each cell, per mille, by floor. */
export function monstersBorn(seed: number, floors: readonly (readonly number[])[]): number {
  const stream = new SeedRandom(seed || DEFAULT_SEED);
  return floors.flat().filter((chance) => stream.range(0, 1000) < chance).length;
}
