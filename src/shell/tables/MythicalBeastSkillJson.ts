import { Table } from './Table.ts';

export interface MythicalBeastSkillRow {
  id: number;
  name: string;
  skillType: number;
  /**
   * What the player picks: 1 an enemy, 2 the whole field, 3 the main hero, 4 all partners, 5 the middle of a 3 × 3 area,
   * 6 the start of a wall, 7 an empty cell.
   */
  target: number;
  /** {p0} a value / 10 with its "%", {v0} the value. */
  desc: string;
  /** Added up from stage 1 to the present one. */
  effect1: number[];
  effect2: number[];
  effect3: number[];
  effect4: number[];
  effect5: number[];
  /** When auto battle uses it: 0 never, 1 a monster stands in front, 2 a boss is there, 3 the main hero is half dead. */
  autoUseType: number[];
  autoChooseType: number;
}

export const MythicalBeastSkillJson = new Table<MythicalBeastSkillRow>('MythicalBeastSkill');
