import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { DropRow } from '#shell/tables/StageDropJson';
import { positionAt, total } from '../weights.ts';
import { equipmentLoot } from './equipmentLoot.ts';

/** The client's, for a seed of 0. */
const DEFAULT_SEED = 10;
/** Of ten thousand, as rare chances are written; the common ones are percent. */
const RARE = 10_000;

/** What a boss holds: sure loot, a star stone by chance, treasure stones and equipment by weight. */
export interface BossLoot {
  sure: ItemCount[];
  star: number;
  treasure: readonly (readonly number[])[];
  equipment: readonly number[];
  equipmentRates: readonly number[][];
}

export interface Kills {
  /** Ordinary monsters that gave loot. */
  monsters: number;
  boss: BossLoot | null;
  /** A lesser boss, and how many monsters had fallen before it. */
  senior?: { loot: BossLoot; after: number } | null;
}

/**
 * The loot of a run. It is drawn from the seed that the run began with, always in the same order, so that the numbers of
 * kills tell it all: seven draws for each monster, and those of each boss when it fell.
 */
export function lootOf(row: DropRow, seed: number, { monsters, boss, senior }: Kills): ItemCount[] {
  const stream = new SeedRandom(seed || DEFAULT_SEED);
  const loot = new Map<number, number>();
  const add = (item: number, count: number) => loot.set(item, (loot.get(item) ?? 0) + count);
  const common: [EItemID, number, number, number][] = [
    [EItemID.HeroUpCoin, row.songguo, row.songguoRate, 100],
    [EItemID.BLUECOIN, row.lankuang, row.langkuangRate, 100],
    [EItemID.GOLD, row.gold, row.goldRate, 100],
    [EItemID.HeroStarCoin, row.shengxing, row.shengxingRate, RARE],
    [EItemID.ExploreGem2, row.ptXunbao, row.ptXunbaoRate, RARE],
    [EItemID.ExploreGem3, row.jyXunbao, row.jyXunbaoRate, RARE],
    [EItemID.ExploreGem4, row.dsXunbao, row.dsXunbaoRate, RARE],
  ];
  for (let kill = 0; kill <= monsters; kill++) {
    if (senior && kill === Math.min(senior.after, monsters)) addBoss(stream, senior.loot, add);
    if (kill === monsters) break;
    for (const [item, count, chance, whole] of common) if (stream.range(0, whole) < chance) add(item, count);
  }
  if (boss) addBoss(stream, boss, add);
  return [...loot].map(([item, count]) => [item, wholeCount(count)]);
}

function addBoss(stream: SeedRandom, boss: BossLoot, add: (item: number, count: number) => void): void {
  for (const [item, count] of boss.sure) add(item, count);
  if (stream.range(0, RARE) < boss.star) add(EItemID.HeroStarCoin, 1);
  const stones = [EItemID.ExploreGem2, EItemID.ExploreGem3, EItemID.ExploreGem4];
  for (const [kind, stone] of stones.entries()) add(stone, drawCount(stream, boss.treasure[kind] ?? []));
  for (const piece of equipmentLoot(stream, boss.equipment, boss.equipmentRates)) add(piece, 1);
}

export function bossLoot(row: DropRow): BossLoot {
  return {
    sure: [
      [EItemID.GOLD, row.boss_gold],
      [EItemID.BLUECOIN, row.boss_lankuang],
      [EItemID.HeroUpCoin, row.boss_songguo],
    ],
    star: row.boss_shengxing,
    treasure: [row.bossPtXunbao, row.bossJyXunbao, row.bossDsXunbao],
    equipment: row.bossEquipmentDrop,
    equipmentRates: row.bossEquipmentRate,
  };
}

/** Shares of an item add up over a run; the sum is rounded up, but not for the dust of floating point. */
function wholeCount(count: number): number {
  return Math.ceil(Math.round(count * 100) / 100);
}

/** `weights` by count, from none on; without any weight nothing is drawn. */
function drawCount(stream: SeedRandom, weights: readonly number[]): number {
  return total(weights) > 0 ? positionAt(weights, stream.range(0, total(weights))) : 0;
}

/** How many monsters the run's spawn stream lets in; `floors`: for each floor the chances of its places. */
export function monstersBorn(seed: number, floors: readonly (readonly number[])[]): number {
  const stream = new SeedRandom(seed || DEFAULT_SEED);
  return floors.flat().filter((chance) => stream.range(0, 1000) < chance).length;
}
