/*
 * Turns a chapter's table row into battle level data, with one `rangeOf` entry per level row.
 */
import { LevelJson, type LevelRow } from '#shell/tables/LevelJson';
import type { StageRow } from '#shell/tables/StageJson';
import { LevelData_Floors, type LevelData_Level, type MonsterKind } from './LevelData_Floors.ts';

/** Level data of a chapter. */
export class LevelData_Stage extends LevelData_Floors<StageRow> {
  setConf(row: StageRow | undefined): void {
    this.conf = row;
    this.currentLevel = 1;
    // Without a row, the boss and the level list keep their previous values.
    if (!row) return;
    this.read(row);
    this.bossId = row.boss;
    this.levelDatas = (LevelJson.getStageLevels(row.id) ?? []).map(rangeOf);
  }
}

function rangeOf(row: LevelRow): LevelData_Level {
  // `[3]` covers only level 3; an empty list covers only level 1.
  const [startLevel = 1, endLevel = startLevel] = row.levels;
  // A slot without an id is dropped, but one without a weight stays, at weight 0.
  const kinds = ([1, 2, 3, 4, 5] as const)
    .map((slot): MonsterKind => ({ id: row[`enemy${slot}_id`] ?? 0, weight: row[`enemy${slot}_weight`] ?? 0 }))
    .filter(({ id }) => id > 0);
  return { startLevel, endLevel, enemyBorn: row.enemyBorn ?? [], stoneBorn: row.stone ?? [], kinds };
}
