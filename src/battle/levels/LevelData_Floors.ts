import { LevelData_Base, pickWeighted } from './LevelData.ts';

export interface MonsterKind {
  id: number;
  weight: number;
}

/** The spawns of a range of floors. */
export interface LevelData_Level {
  readonly startLevel: number;
  readonly endLevel: number;
  /** Spawn chances per mille; each is rolled once per floor. */
  readonly enemyBorn: readonly number[];
  readonly stoneBorn: readonly number[];
  readonly kinds: readonly MonsterKind[];
}

/** The columns that the chapter table and the daily challenge table share. */
interface FloorsRow {
  id: number;
  levelNum: number;
  boss_hp: number;
  boss_attack: number;
  /** 0 when the stage has no senior boss. */
  senior_id: number;
  senior_hp: number;
  senior_attack: number;
  attack_start: number;
  attack_end: number;
  hp_start: number;
  hp_end: number;
}

/** Level data of a run over several floors, with a boss on the last. */
export abstract class LevelData_Floors<Row extends FloorsRow = FloorsRow> extends LevelData_Base {
  conf: Row | undefined;
  senior_id = 0;
  protected levelDatas: LevelData_Level[] = [];

  protected read(row: Row): void {
    this.id = row.id;
    this.totalLevel = row.levelNum;
    this.boss_hp = row.boss_hp;
    this.hp_start = row.hp_start;
    this.hp_end = row.hp_end;
    this.attack_start = row.attack_start;
    this.attack_end = row.attack_end;
    this.senior_id = row.senior_id;
  }

  /** The range that contains the current floor, or else the first range. */
  getCurrentLevelData(): LevelData_Level | undefined {
    const { currentLevel: floor } = this;
    return this.levelDatas.find((range) => floor >= range.startLevel && floor <= range.endLevel) ?? this.levelDatas[0];
  }

  /** Picks a random monster kind for the current floor. */
  getEnemyId(): number {
    return pickWeighted(this.getCurrentLevelData()?.kinds ?? [])?.id ?? 0;
  }
}
