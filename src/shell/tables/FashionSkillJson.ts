import type { EFlag_Type } from '../data/GameConsts.ts';
import { Table } from './Table.ts';

export interface FashionSkillRow {
  id: number;
  name: string;
  flag: EFlag_Type;
  tiggerType: number;
  /** 1 acts at once, 2 waits for the next aim. */
  useType: number;
  /** What a star adds, and the whole skill at that star; "{color0}" is the colour of its numbers. */
  effectDesc1: string;
  effectDesc2: string;
  effectDesc3: string;
  effectDesc4: string;
  effectDesc5: string;
  singleDesc1: string;
  singleDesc2: string;
  singleDesc3: string;
  singleDesc4: string;
  singleDesc5: string;
  /** Values at that star: triggers needed, damage per mille, width, weakness per mille, weakness rounds. */
  effect1: number[];
  effect2: number[];
  effect3: number[];
  effect4: number[];
  effect5: number[];
}

export const FashionSkillJson = new Table<FashionSkillRow>('FashionSkill');
