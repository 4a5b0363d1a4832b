import { Table } from './Table.ts';

type Entry = [enemy: number, look: number, weight: number];

/** A set of monsters with its two bosses. */
export interface DailyChallengeEnemyRow {
  id: number;
  boss: number;
  senior_id: number;
  enemy1?: Entry;
  enemy2?: Entry;
  enemy3?: Entry;
  enemy4?: Entry;
  enemy5?: Entry;
}

export const DailyChallengeEnemyJson = new Table<DailyChallengeEnemyRow>('DailyChallengeEnemy');
