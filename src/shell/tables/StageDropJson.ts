import { Table } from './Table.ts';

/** Loot that chapters and the daily challenge share. Item names: songguo pine cones, lankuang blue ore, shengxing star
 * stones; pt, jy and ds Xunbao normal, elite and master treasure stones. */
export interface DropRow {
  id: number;
  /** Experience of every settlement, and what a whole run yields: the base of idle rewards. */
  total_exp: number;

  /** Of an ordinary monster: amount, and chance in percent. */
  exp: number;
  expRate: number;
  songguo: number;
  songguoRate: number;
  lankuang: number;
  langkuangRate: number;
  gold: number;
  goldRate: number;
  /** Amount, and chance per ten thousand. */
  shengxing: number;
  shengxingRate: number;
  ptXunbao: number;
  ptXunbaoRate: number;
  jyXunbao: number;
  jyXunbaoRate: number;
  dsXunbao: number;
  dsXunbaoRate: number;

  boss_exp: number;
  boss_songguo: number;
  boss_lankuang: number;
  boss_gold: number;
  /** Chance per ten thousand of one star stone. */
  boss_shengxing: number;
  /** Weights of getting none, one, two ... stones. */
  bossPtXunbao: number[];
  bossJyXunbao: number[];
  bossDsXunbao: number[];

  senior_exp: number;
  senior_songguo: number;
  senior_lankuang: number;
  senior_gold: number;

  /** Chances per ten thousand, one a piece. */
  eliteEquipmentDrop: number[];
  bossEquipmentDrop: number[];
  /** Rows of [equipment level, weight of quality 0 ... 4]. */
  eliteEquipmentRate: number[][];
  bossEquipmentRate: number[][];
}

export interface StageDropRow extends DropRow {
  total_songguo: number;
  total_lankuang: number;
  total_gold: number;
  total_shengxing: number;
}

export const StageDropJson = new Table<StageDropRow>('StageDrop');
