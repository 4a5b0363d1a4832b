import type { Picture } from './picture.ts';

/** Names a family of icons by kind and id: `icons('itemIcon', { 1: … })` gives "itemIcon/itemIcon_1". */
export function icons(kind: string, all: Record<string | number, Picture>): Record<string, Picture> {
  return Object.fromEntries(Object.entries(all).map(([id, picture]) => [`${kind}/${kind}_${id}`, picture]));
}

/** Creates one picture for each id. */
export function each<Id extends string | number>(
  ids: readonly Id[],
  draw: (id: Id, index: number) => Picture,
): Record<Id, Picture> {
  return Object.fromEntries(ids.map((id, index) => [id, draw(id, index)])) as Record<Id, Picture>;
}

/** The ids from `from` to `to`, inclusive. */
export const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);
