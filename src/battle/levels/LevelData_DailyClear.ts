/*
 * Keeps the table row that setConf looks up for a stage; config is undefined until then.
 */
import { DailyClearStageJson, type DailyClearStageRow } from '#shell/tables/DailyClearStageJson';
import { LevelData_Base } from './LevelData.ts';

/** The board of one difficulty. */
export class LevelData_DailyClear extends LevelData_Base {
  config: DailyClearStageRow | undefined;

  setConf(stage: number): void {
    this.config = DailyClearStageJson.getData(stage);
  }
}
