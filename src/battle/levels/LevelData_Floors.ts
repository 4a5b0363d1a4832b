import { LevelData_Base, pickWeighted } from './LevelData.ts';

export interface MonsterKind {
  id: number;
  weight: number;
}

/** What comes in on a range of floors. */
export interface LevelData_Level {
  readonly startLevel: number;
  readonly endLevel: number;
  /** Per mille, one roll each. */
  readonly enemyBorn: readonly number[];
  readonly stoneBorn: readonly number[];
  readonly kinds: readonly MonsterKind[];
}

/** What the rows of chapters and of daily challenges have in common. */
export interface FloorsRow {
  id: number;
  levelNum: number;
  boss_hp: number;
  boss_attack: number;
  /** 0: there is no lesser boss half way. */
  senior_id: number;
  senior_hp: number;
  senior_attack: number;
  attack_start: number;
  attack_end: number;
  hp_start: number;
  hp_end: number;
}

/** A level of floors, with a boss on the last. */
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

  /** The range of the current floor; the first one when none holds it. */
  getCurrentLevelData(): LevelData_Level | undefined {
    const { currentLevel: floor } = this;
    return this.levelDatas.find((range) => floor >= range.startLevel && floor <= range.endLevel) ?? this.levelDatas[0];
  }

  /** Draws who comes in on this floor. */
  getEnemyId(): number {
    return pickWeighted(this.getCurrentLevelData()?.kinds ?? [])?.id ?? 0;
  }
}
