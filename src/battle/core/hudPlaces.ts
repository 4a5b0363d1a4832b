import type { Node, Point } from '#engine';

/** Where things of the battlefield fly to. The bars put their counters here when they load. */
export const hudPlaces = {
  bulletCounter: (): Node | null => null,
  /** World place of the counter of an item. */
  dropCounter: (_itemId: number): Point | null => null,
};
