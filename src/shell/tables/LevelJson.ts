import { groupBy, Table } from './Table.ts';

type Slot = 1 | 2 | 3 | 4 | 5;

/** The spawns of a range of floors of a chapter: up to five monster kinds by weight. */
export interface LevelRow
  extends Partial<Record<`enemy${Slot}_id`, number>>,
    Partial<Record<`enemy${Slot}_weight`, number>> {
  id: number;
  stage: number;
  /** First and last floor, or a single floor. */
  levels: number[];
  /** Per mille, one roll for a monster each. */
  enemyBorn: number[];
  /** Per mille, one roll for a stone each. */
  stone: number[];
}

class LevelTable extends Table<LevelRow> {
  private readonly byStage = this.lookup((rows) => groupBy(rows, (row) => row.stage));

  getStageLevels(stage: number): LevelRow[] | undefined {
    return this.byStage().get(stage);
  }
}

export const LevelJson = new LevelTable('Level');
