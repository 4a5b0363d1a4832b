import { Table } from './Table.ts';

/** Magic that the beasts' combo skill sets off every `interval` hits. */
export interface ComboRow {
  id: number;
  magic: string;
  interval: number;
}

export const ComboJson = new Table<ComboRow>('Combo');
