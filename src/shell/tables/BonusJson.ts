import type { EGame_StageType } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

/** A bonus that the player can pick during a run. */
export interface BonusRow {
  id: number;
  /** 1 normal with three levels, 2 advanced and 3 super with one. */
  quality: number;
  /** Highest chapter that must be reached, 0 for none. */
  unlock: number;
  name: string;
  icon: string;
  type: string;
  subType: string;
  weight: number;
  /** Rich texts by level; a hero's blessing holds {p0} and {v0}. */
  desc1: string;
  desc2?: string;
  desc3?: string;
  /** Modes that offer it. */
  StageType: EGame_StageType[];
  /** Each group must hold one bonus at level 3 (quality 2) or two (quality 3). */
  preIds: number[][];
  /** The values that apply at that level. */
  effect1: number[];
  effect2?: number[];
  effect3?: number[];
  /** 1: the amounts of repeated picks add up. */
  effectPileup: number;
}

export const BonusJson = new Table<BonusRow>('Bonus');
