import { Table } from './Table.ts';

/** A landscape: the pictures of its stones and, as "enemy" + id, the look that a monster has in it (1 when left out). */
export interface HomeSceneRow {
  id: number;
  name: string;
  stone: number[];
  [enemy: `enemy${number}`]: number | undefined;
}

class HomeSceneTable extends Table<HomeSceneRow> {
  /** How a monster is dressed in a landscape. */
  lookOf(scene: number, enemy: number): number {
    return this.getData(scene)?.[`enemy${enemy}`] || 1;
  }
}

export const HomeSceneJson = new HomeSceneTable('HomeScene');
