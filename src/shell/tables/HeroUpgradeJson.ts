import { Table } from './Table.ts';

/** One purchase on the way up; the rows stand in the order in which they are bought. */
export interface HeroUpgradeRow {
  id: number;
  /** Level and star after the purchase. */
  level: number;
  star: number;
  /** Price: shards of the hero, pine cones (level rows), star stones (star rows). */
  heroPart: number;
  lvCoin: number;
  starCoin: number;
}

export interface HeroUpgradeStep {
  /** The purchase that led here, none for a hero not yet owned. */
  cur: HeroUpgradeRow | null;
  next: HeroUpgradeRow;
}

class HeroUpgradeTable extends Table<HeroUpgradeRow> {
  private readonly steps = this.lookup((rows) => {
    const steps = new Map<string, HeroUpgradeStep>();
    let cur: HeroUpgradeRow | null = null;
    for (const next of rows) {
      steps.set(`${cur?.level ?? 0}_${cur?.star ?? 0}`, { cur, next });
      cur = next;
    }
    return steps;
  });

  /** Nothing past the last purchase. */
  getHeroUpgradeTabe(level: number, star: number): HeroUpgradeStep | undefined {
    return this.steps().get(`${level}_${star}`);
  }

  getNeedStar(level: number): number | undefined {
    return this.jsonData.findLast((row) => row.level === level)?.star;
  }

  getNeedLv(star: number): number | undefined {
    return this.jsonData.findLast((row) => row.star === star)?.level;
  }
}

export const HeroUpgradeJson = new HeroUpgradeTable('HeroUpgrade');
