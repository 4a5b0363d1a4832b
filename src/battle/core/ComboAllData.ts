import { ComboJson } from '#shell/tables/ComboJson';
import type { EMagic_Type } from '../heroes/magic/EMagic_Type.ts';
import { Combo } from './Combo.ts';

/** A list of combo triggers, in the order in which they were added. */
export class ComboAllData {
  combos: Combo[] = [];

  /** Adds the trigger of a `Combo` table row. `interval` 0 takes the row's interval. */
  add(id: number, interval = 0): void {
    const row = ComboJson.getData(id);
    if (row) this.combos.push(new Combo(id, row.magic as EMagic_Type, interval || row.interval));
  }
}
