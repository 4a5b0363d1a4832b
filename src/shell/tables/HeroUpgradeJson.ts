import { Table } from './Table.ts';

/** One upgrade step of a hero; the rows are in purchase order. */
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

interface HeroUpgradeStep {
  /** The step that led to this level and star; undefined for a hero that is not owned. */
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

  /** Returns undefined after the last step. */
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
