import { Table } from './Table.ts';

/** A landscape: the pictures of its stones and, as "enemy" + id, the look that a monster has in it (1 when left out). */
export interface HomeSceneRow {
  id: number;
  name: string;
  stone: number[];
  [enemy: `enemy${number}`]: number | undefined;
}

export const HomeSceneJson = new Table<HomeSceneRow>('HomeScene');
