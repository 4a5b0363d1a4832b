import { EItemID } from '#shell/data/ItemConst';
import { SeedRandom } from '#shell/data/SeedRandom';
import type { ItemCount } from '#shell/tables/ItemCount';
import { LevelJson } from '#shell/tables/LevelJson';
import type { StageDropRow } from '#shell/tables/StageDropJson';
import { positionAt, total } from '../weights.ts';
import { equipmentLoot } from './equipmentLoot.ts';

/** Of ten thousand, as rare chances are written; the common ones are percent. */
const RARE = 10_000;

/**
 * The loot of a chapter run. It is drawn from the seed that the run began with, always in the same order, so that the
 * number of kills tells it all: seven draws for each monster, then the boss's.
 */
export function chapterLoot(row: StageDropRow, seed: number, kills: number, boss: boolean): ItemCount[] {
  const stream = new SeedRandom(seed || DEFAULT_SEED);
  const loot = new Map<number, number>();
  const add = (item: EItemID, count: number) => loot.set(item, (loot.get(item) ?? 0) + count);
  const common: [EItemID, number, number, number][] = [
    [EItemID.HeroUpCoin, row.songguo, row.songguoRate, 100],
    [EItemID.BLUECOIN, row.lankuang, row.langkuangRate, 100],
    [EItemID.GOLD, row.gold, row.goldRate, 100],
    [EItemID.HeroStarCoin, row.shengxing, row.shengxingRate, RARE],
    [EItemID.ExploreGem2, row.ptXunbao, row.ptXunbaoRate, RARE],
    [EItemID.ExploreGem3, row.jyXunbao, row.jyXunbaoRate, RARE],
    [EItemID.ExploreGem4, row.dsXunbao, row.dsXunbaoRate, RARE],
  ];
  for (let kill = 0; kill < kills; kill++) {
    for (const [item, count, chance, whole] of common) if (stream.range(0, whole) < chance) add(item, count);
  }
  if (boss) {
    add(EItemID.GOLD, row.boss_gold);
    add(EItemID.BLUECOIN, row.boss_lankuang);
    add(EItemID.HeroUpCoin, row.boss_songguo);
    if (stream.range(0, RARE) < row.boss_shengxing) add(EItemID.HeroStarCoin, 1);
    add(EItemID.ExploreGem2, drawCount(stream, row.bossPtXunbao));
    add(EItemID.ExploreGem3, drawCount(stream, row.bossJyXunbao));
    add(EItemID.ExploreGem4, drawCount(stream, row.bossDsXunbao));
    for (const piece of equipmentLoot(stream, row.bossEquipmentDrop, row.bossEquipmentRate)) add(piece, 1);
  }
  return [...loot].map(([item, count]) => [item, wholeCount(count)]);
}

/** Shares of an item add up over a run; the sum is rounded up, but not for the dust of floating point. */
function wholeCount(count: number): number {
  return Math.ceil(Math.round(count * 100) / 100);
}

/** `weights` by count, from none on; without any weight nothing is drawn. */
function drawCount(stream: SeedRandom, weights: readonly number[]): number {
  return total(weights) > 0 ? positionAt(weights, stream.range(0, total(weights))) : 0;
}

/** How many monsters the run's spawn stream lets in up to that floor. */
export function monstersBorn(stage: number, seed: number, lastFloor: number): number {
  const stream = new SeedRandom(seed || DEFAULT_SEED);
  const ranges = LevelJson.getStageLevels(stage) ?? [];
  let born = 0;
  for (let floor = 1; floor <= lastFloor; floor++) {
    const range = ranges.find(({ levels: [first = 0, last = first] }) => first <= floor && floor <= last) ?? ranges[0];
    for (const chance of range?.enemyBorn ?? []) if (stream.range(0, 1000) < chance) born++;
  }
  return born;
}

/** The client's, for a seed of 0. */
const DEFAULT_SEED = 10;
