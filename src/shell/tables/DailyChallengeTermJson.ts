import { Table } from './Table.ts';

/** A rule that changes a daily challenge. */
export interface DailyChallengeTermRow {
  id: number;
  name: string;
  comment: string;
  /** 1 helps, 2 hinders. */
  type: number;
  weight: number;
  /** Terms that are never combined with it. */
  incompatible: number[];
  effect: [key: string, ...amounts: number[]][];
}

export const DailyChallengeTermJson = new Table<DailyChallengeTermRow>('DailyChallengeTerm');
