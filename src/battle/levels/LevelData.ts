import { LevelJson, type LevelRow } from '#shell/tables/LevelJson';
import type { StageRow } from '#shell/tables/StageJson';
import { chance } from '../core/chance.ts';

/** The level that a run plays, and where it stands. */
export class LevelData_Base {
  id = 1;
  /** The floor, or the turn in modes without floors; from 1. */
  currentLevel = 1;
  totalLevel = 1;
  bossId = 0;
  boss_hp = 0;
  hp_start = 0;
  hp_end = 0;
  attack_start = 0;
  attack_end = 0;
  /** Bonuses to choose before the first volley. */
  challenge_bonus_time = 0;
  challenge_bonus_maxtime = 0;

  /** A value that grows in a straight line from the first floor to the last. */
  grown(start: number, end: number): number {
    return Math.ceil(start + ((end - start) / Math.max(1, this.totalLevel - 1)) * (this.currentLevel - 1));
  }
}

/** Draws by weight; the last one when the weights run out. */
export function pickWeighted<T extends { weight: number }>(list: readonly T[]): T | undefined {
  let rest = chance.roll() * list.reduce((sum, one) => sum + one.weight, 0);
  for (const one of list) {
    rest -= one.weight;
    if (rest <= 0) return one;
  }
  return list.at(-1);
}

/** What comes in on a range of floors. */
export class LevelData_Level {
  readonly startLevel: number;
  readonly endLevel: number;
  /** Per mille, one roll each. */
  readonly enemyBorn: readonly number[];
  readonly stoneBorn: readonly number[];
  private readonly kinds: { id: number; weight: number }[] = [];

  constructor(row: LevelRow) {
    this.startLevel = row.levels[0] ?? 1;
    this.endLevel = row.levels[1] ?? this.startLevel;
    this.enemyBorn = row.enemyBorn ?? [];
    this.stoneBorn = row.stone ?? [];
    for (const slot of [1, 2, 3, 4, 5] as const) {
      const id = row[`enemy${slot}_id`] ?? 0;
      if (id) this.kinds.push({ id, weight: row[`enemy${slot}_weight`] ?? 0 });
    }
  }

  getEnemyId(): number {
    return pickWeighted(this.kinds)?.id ?? 0;
  }
}

/** A chapter. */
export class LevelData_Stage extends LevelData_Base {
  conf: StageRow | undefined;
  private ranges: LevelData_Level[] = [];

  setConf(row: StageRow | undefined): void {
    this.conf = row;
    this.currentLevel = 1;
    if (!row) return;
    this.id = row.id;
    this.totalLevel = row.levelNum;
    this.bossId = row.boss;
    this.boss_hp = row.boss_hp;
    this.hp_start = row.hp_start;
    this.hp_end = row.hp_end;
    this.attack_start = row.attack_start;
    this.attack_end = row.attack_end;
    this.ranges = (LevelJson.getStageLevels(row.id) ?? []).map((level) => new LevelData_Level(level));
  }

  /** The range of the current floor; the first one when none holds it. */
  getCurrentLevelData(): LevelData_Level | undefined {
    const { currentLevel: floor } = this;
    return this.ranges.find((range) => floor >= range.startLevel && floor <= range.endLevel) ?? this.ranges[0];
  }
}
