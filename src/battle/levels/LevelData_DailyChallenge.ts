/*
 * Combines three tables into the data of one run: the stage row gives length and strengths, the
 * enemy row gives the boss and monster kinds, and the level rows give spawn chances by floor
 * range.
 */
import { DailyChallengeEnemyJson, type DailyChallengeEnemyRow } from '#shell/tables/DailyChallengeEnemyJson';
import { DailyChallengeLevelJson } from '#shell/tables/DailyChallengeLevelJson';
import { DailyStageJson, type DailyStageRow } from '#shell/tables/DailyStageJson';
import { LevelData_Floors, type MonsterKind } from './LevelData_Floors.ts';

/** Level data of a daily challenge: strengths come from the stage, monster kinds from the day's enemy row. */
export class LevelData_DailyChallenge extends LevelData_Floors<DailyStageRow> {
  setConf(stage: number, enemyRow: number): void {
    const row = DailyStageJson.getData(stage);
    const enemies = DailyChallengeEnemyJson.getData(enemyRow);
    this.conf = row;
    this.currentLevel = 1;
    // If either row is missing, the values of an earlier call remain, apart from conf and the
    // floor.
    if (!row || !enemies) return;
    this.read(row);
    this.bossId = enemies.boss;
    // Must follow read, which sets senior_id from the stage row; here that column only decides
    // whether there is a senior boss.
    this.senior_id = row.senior_id > 0 ? enemies.senior_id : 0;
    const kinds = kindsOf(enemies);
    this.levelDatas = (DailyChallengeLevelJson.getDatasByStage(stage) ?? []).map(({ levels, enemyBorn, stone }) => {
      // A row without a range covers the whole run.
      const [startLevel, endLevel] = levels ?? [1, row.levelNum];
      return { startLevel, endLevel, enemyBorn, stoneBorn: stone, kinds };
    });
  }
}

/**
 * Empty slots are dropped; an entry 5, 1, 30 becomes id 5 with weight 30.
 */
const kindsOf = (row: DailyChallengeEnemyRow): MonsterKind[] =>
  [row.enemy1, row.enemy2, row.enemy3, row.enemy4, row.enemy5].flatMap((entry) =>
    entry ? [{ id: entry[0], weight: entry[2] }] : [],
  );
