import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface HeroRow {
  id: number;
  name: string;
  /** Occupation, shown as "occupation·name". */
  occName: string;
  instruction: string;
  /** One line for small tips. */
  instruction1: string;
  /** Item that upgrades the hero: its shards. */
  partId: number;
  /** 1 to 4. */
  quality: number;
  flag: EFlag_Type;
  skillId: number;
  bullet: number;
  /** The hero's own shots per volley, and the gain per milestone. */
  baseBulletNum: number;
  selfBulletAdd: number;
  /** Values at level 1 and the gain of each level from 2 on. */
  hpBase: number;
  hpGrowup: number[];
  atkBase: number;
  atkGrowup: number[];
  /** Per mille: the gain of star 1, and of each star from 2 on. */
  hpStarBase: number;
  hpStarGrowup: number[];
  atkStarBase: number;
  atkStarGrowup: number[];
  /** Element that the hero strengthens for the whole roster, per mille a milestone and a star from 2 on. */
  addFlagType: EFlag_Type;
  addFlagValue: number;
  flagStarGrowup: number[];
}

class HeroTable extends Table<HeroRow> {
  private readonly bySkill = this.lookup((rows) => new Map(rows.map((row) => [row.skillId, row.id])));

  getHeroIdBySkillId(skillId: number): number | undefined {
    return this.bySkill().get(skillId);
  }
}

export const HeroJson = new HeroTable('Hero');
