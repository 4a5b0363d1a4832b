import { Table } from './Table.ts';

/** A landscape: the sprites of its stones and, under "enemy" + id, each monster's skin (default 1). */
export interface HomeSceneRow {
  id: number;
  name: string;
  stone: number[];
  [enemy: `enemy${number}`]: number | undefined;
}

class HomeSceneTable extends Table<HomeSceneRow> {
  /** A monster's skin in a landscape. */
  lookOf(scene: number, enemy: number): number {
    return this.getData(scene)?.[`enemy${enemy}`] || 1;
  }
}

export const HomeSceneJson = new HomeSceneTable('HomeScene');
