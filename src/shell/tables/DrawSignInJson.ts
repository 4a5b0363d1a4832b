/*
 * Types the `DrawSignIn` table, where a day has a single reward.
 */
import type { ItemCount } from './ItemCount.ts';
import { Table } from './Table.ts';

export interface DrawSignInRow {
  id: number;
  day: number;
  reward: ItemCount;
}

export const DrawSignInJson = new Table<DrawSignInRow>('DrawSignIn');
