import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface HeroSkillRow {
  id: number;
  name: string;
  awakeName: string;
  flag: EFlag_Type;
  /** The skill's behaviour; equals the id. */
  effectType: number;
  /** 0 for a single-use skill without a cooldown. */
  isNeedCD: number;
  /** Milliseconds of game time that the cast takes. */
  actionTime: number;
  /** Tags of the plain and of the awakened skill. */
  type: number[];
  awakeType: number[];
  /** Texts of a level: {v0} a value of its `effect`, {p0} the value / 10, {a0} without its sign. */
  effectDesc1: string;
  effectDesc2: string;
  effectDesc3: string;
  effectDesc4: string;
  effectDesc5: string;
  /** Added up from level 1 to the current one; position 0 is the cooldown in turns. */
  effect1: number[];
  effect2: number[];
  effect3: number[];
  effect4: number[];
  effect5: number[];
}

export const HeroSkillJson = new Table<HeroSkillRow>('HeroSkill');
