/*
 * Types the rows of the 'Skill' table and exports its shared instance.
 */
import { Table } from './Table.ts';

export interface SkillRow {
  id: number;
  name: string;
  instructions: string;
  type: string;
  upgredeId: number;
  mp: number;
}

export const SkillJson = new Table<SkillRow>('Skill');
