import { EItemID } from '../data/ItemConst.ts';
import { SeedRandom } from '../data/SeedRandom.ts';
import type { DailyStageDropRow } from '../tables/DailyStageDropJson.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import type { DropRow } from '../tables/StageDropJson.ts';
import { equipmentLoot } from './equipmentLoot.ts';
import { positionAt, total } from './weights.ts';

/** For a run without a seed. */
export const DEFAULT_SEED = 10;
/** Rare chances are given per ten thousand, common ones in percent. */
const RARE = 10_000;

/** A boss's loot: fixed items, a chance of a star stone, and treasure stones and equipment drawn by weight. */
export interface BossLoot {
  sure: ItemCount[];
  /** The star stone's chance per ten thousand; when absent, no random number is consumed. */
  star?: number;
  treasure: readonly (readonly number[])[];
  equipment: readonly number[];
  equipmentRates: readonly number[][];
}

/**
 * The loot of a run, kill by kill. It is drawn from the run's seed in a fixed order, so client and server compute the
 * same loot from the same kills.
 */
export class Loot {
  readonly stream: SeedRandom;

  constructor(
    private readonly row: DropRow,
    seed: number,
  ) {
    this.stream = new SeedRandom(seed || DEFAULT_SEED);
  }

  /** An ordinary monster's loot. Always consumes seven random numbers. */
  monster(): ItemCount[] {
    const { row } = this;
    const kinds: [EItemID, number, number, number][] = [
      [EItemID.HeroUpCoin, row.songguo, row.songguoRate, 100],
      [EItemID.BLUECOIN, row.lankuang, row.langkuangRate, 100],
      [EItemID.GOLD, row.gold, row.goldRate, 100],
      [EItemID.HeroStarCoin, row.shengxing, row.shengxingRate, RARE],
      [EItemID.ExploreGem2, row.ptXunbao, row.ptXunbaoRate, RARE],
      [EItemID.ExploreGem3, row.jyXunbao, row.jyXunbaoRate, RARE],
      [EItemID.ExploreGem4, row.dsXunbao, row.dsXunbaoRate, RARE],
    ];
    return kinds.flatMap(([item, count, chance, whole]): ItemCount[] =>
      this.stream.range(0, whole) < chance ? [[item, count]] : [],
    );
  }

  boss(boss = bossLoot(this.row)): ItemCount[] {
    const { stream } = this;
    const star: ItemCount[] =
      boss.star !== undefined && stream.range(0, RARE) < boss.star ? [[EItemID.HeroStarCoin, 1]] : [];
    const stones = [EItemID.ExploreGem2, EItemID.ExploreGem3, EItemID.ExploreGem4].map(
      (stone, kind): ItemCount => [stone, drawCount(stream, boss.treasure[kind] ?? [])],
    );
    const pieces = equipmentLoot(stream, boss.equipment, boss.equipmentRates).map((piece): ItemCount => [piece, 1]);
    return [...boss.sure, ...star, ...stones.filter(([, count]) => count > 0), ...pieces];
  }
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

/** A chapter's senior boss drops only its fixed loot and elite equipment. */
export function chapterSeniorLoot(row: DropRow): BossLoot {
  return {
    sure: [
      [EItemID.GOLD, row.senior_gold],
      [EItemID.BLUECOIN, row.senior_lankuang],
      [EItemID.HeroUpCoin, row.senior_songguo],
    ],
    treasure: [],
    equipment: row.eliteEquipmentDrop,
    equipmentRates: row.eliteEquipmentRate,
  };
}

/** The senior boss of a daily challenge may also drop a star stone and treasure stones. */
export function seniorLoot(row: DailyStageDropRow): BossLoot {
  const treasure = [row.elitePtXunbao, row.eliteJyxunbao, row.eliteDsXunbao];
  return { ...chapterSeniorLoot(row), star: row.senior_shengxing, treasure };
}

/** Rounds the summed fractions of an item up, ignoring floating-point error. */
export const wholeCount = (count: number): number => Math.ceil(Math.round(count * 100) / 100);

/** Draws a count by `weights`, which start at count 0. Consumes no random number when all weights are 0. */
function drawCount(stream: SeedRandom, weights: readonly number[]): number {
  return total(weights) > 0 ? positionAt(weights, stream.range(0, total(weights))) : 0;
}
