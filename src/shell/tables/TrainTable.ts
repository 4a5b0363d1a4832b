import { Table } from './Table.ts';

export type TalentType = 'attack' | 'hp' | 'attackRate' | 'hpRate' | 'bulletNum' | 'bonus' | 'addHero';

/** A talent of the training camp. The talents of a level are adjacent, in learning order. */
export interface TrainRow {
  id: number;
  /** Player level. */
  need_lvl: number;
  name: string;
  desc: string;
  talent_type: TalentType;
  /** Rates in whole percent. */
  talent_value: number;
  cost: number;
}

interface Place {
  lv: number;
  index: number;
}

export class TrainTable extends Table<TrainRow> {
  private readonly places = this.lookup((rows) => {
    const configs = new Map<string, TrainRow>();
    const places = new Map<number, Place>();
    let [lv, index] = [0, 0];
    for (const row of rows) {
      if (row.need_lvl > lv) [lv, index] = [row.need_lvl, 0];
      configs.set(`${lv}_${index}`, row);
      places.set(row.id, { lv: row.need_lvl, index });
      index++;
    }
    return { configs, places };
  });

  /** The talent at an index, from 0, among those of the level. */
  getConfig(level: number, index: number): TrainRow | undefined {
    return this.places().configs.get(`${level}_${index}`);
  }

  getLvIndex(id: number): Place | undefined {
    return this.places().places.get(id);
  }
}
