import { Table } from './Table.ts';

export interface AltarLvlRow {
  /** Altar level, from 0. */
  id: number;
  rank: number;
  /** What this level adds to the main hero. */
  majorHpAdd: number;
  majorAtkAdd: number;
  /** Soul stones for the level; star soul stones for the first level of a rank. */
  cost: number | null;
  rankCost: number | null;
  openSite: number;
  /** Per mille of attack after each beast skill. */
  rank4atk: number;
}

class AltarLvlTable extends Table<AltarLvlRow> {
  /** Last level of each rank. */
  private readonly lastLevels = this.lookup((rows) => {
    const sorted = [...rows].sort((a, b) => a.id - b.id);
    return new Map(sorted.map((row) => [row.rank, row.id]));
  });

  getLvNumByStage(rank: number): number {
    return this.lastLevels().get(rank) ?? 0;
  }

  isMax(rank: number, lv: number): boolean {
    const [lastRank, lastLevel] = [...this.lastLevels()].at(-1) ?? [0, 0];
    return rank >= lastRank && lv >= lastLevel;
  }

  get rank4Attacl(): number {
    return this.jsonData.findLast((row) => row.rank4atk > 0)?.rank4atk ?? 0;
  }
}

export const AltarLvlJson = new AltarLvlTable('AltarLvl');
