import type { ItemCount } from './ItemCount.ts';
import { groupBy, Table } from './Table.ts';

/** First and last rank; empty if no player of the tier moves in that direction. */
export type Places = [from: number, to: number] | [];

/** A tier of the ranked season. */
export interface RankedRow {
  id: number;
  season: number;
  ranked: number;
  name: string;
  /** 1: groups mix players of several servers. */
  crossServer: number;
  /** The tier that a player begins the next season in. */
  seasonInherit: number;
  /** Percent of the hero's hit points. */
  bossAttack: number;
  upRank: Places;
  noChange: Places;
  downRank: Places;
  reward: ItemCount[];
  weekReward: [places: [from: number, to: number], ...items: ItemCount[]][];
  robotAddScore: [low: number, high: number];
}

class RankedTable extends Table<RankedRow> {
  private readonly byTier = this.lookup((rows) => new Map(rows.map((row) => [`${row.ranked}_${row.season}`, row])));
  private readonly bySeason = this.lookup((rows) => groupBy(rows, (row) => row.season));

  getConfigBySeasonLv(rankTier: number, season: number): RankedRow | undefined {
    return this.byTier().get(`${rankTier}_${this.listed(season)}`);
  }

  getConfigsBySeason(season: number): RankedRow[] | undefined {
    return this.bySeason().get(this.listed(season));
  }

  /** Seasons after the last one of the table use its rows. */
  private listed(season: number): number {
    return Math.min(season, this.jsonData.at(-1)?.season ?? season);
  }
}

export const RankedJson = new RankedTable('Ranked');
