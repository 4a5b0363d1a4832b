import { groupBy, Table } from './Table.ts';

/** Monster density of a range of floors, by difficulty stage. */
export interface DailyChallengeLevelRow {
  id: number;
  stage?: number;
  levels?: [first: number, last: number];
  /** Chances in per mille, each rolled once. */
  enemyBorn: number[];
  stone: number[];
}

class DailyChallengeLevelTable extends Table<DailyChallengeLevelRow> {
  private readonly byStage = this.lookup((rows) =>
    groupBy(rows, (row) => (row.levels ? row.stage || undefined : undefined)),
  );

  getDatasByStage(stage: number): DailyChallengeLevelRow[] | undefined {
    return this.byStage().get(stage);
  }
}

export const DailyChallengeLevelJson = new DailyChallengeLevelTable('DailyChallengeLevel');
