import { Table } from './Table.ts';

export type HeroMilestone = 'skillLvUp' | 'bulletLvUp' | 'selfBulletAdd' | 'addFlagValue';
type QualityColumn = 'quality1' | 'quality2' | 'quality3' | 'quality4';

/** What a hero gains at every fifth level, by its quality. */
export interface HeroFiveLevelRow extends Record<QualityColumn, HeroMilestone> {
  id: number;
  /** 5 × id. */
  level: number;
}

class HeroFiveLevelTable extends Table<HeroFiveLevelRow> {
  private readonly bulletLevels = this.lookup((rows) => levelsOf(rows, 'bulletLvUp', [1]));
  private readonly skillLevels = this.lookup((rows) => levelsOf(rows, 'skillLvUp', []));

  /** The hero level at which the bullet of a hero of that quality reaches `bulletLv`. */
  getBulletLvUnlockByQuality(bulletLv: number, quality: number): number | undefined {
    return this.bulletLevels()[quality - 1]?.[bulletLv - 1];
  }

  getSkillLvUnlockByQuality(skillLv: number, quality: number): number | undefined {
    return this.skillLevels()[quality - 1]?.[skillLv - 1];
  }
}

/** For each quality, the hero levels of that milestone, preceded by `first`. */
function levelsOf(rows: readonly HeroFiveLevelRow[], milestone: HeroMilestone, first: number[]): number[][] {
  const columns: QualityColumn[] = ['quality1', 'quality2', 'quality3', 'quality4'];
  return columns.map((column) => [
    ...first,
    ...rows.filter((row) => row[column] === milestone).map((row) => row.level),
  ]);
}

export const HeroFiveLevelJson = new HeroFiveLevelTable('HeroFiveLevel');
