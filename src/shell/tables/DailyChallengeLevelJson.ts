import { groupBy, Table } from './Table.ts';

/** How full a range of floors is, by difficulty stage. */
export interface DailyChallengeLevelRow {
  id: number;
  stage?: number;
  levels?: [first: number, last: number];
  /** Per mille, one roll each. */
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
