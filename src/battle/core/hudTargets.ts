import type { Node, Point } from '#engine';

/** The counters that things on the battlefield fly to. The bars set them when they load; without bars there are none. */
export const hudTargets = {
  bulletCounter: (): Node | null => null,
  /** World position of an item's counter. */
  dropCounter: (_itemId: number): Point | null => null,
};
