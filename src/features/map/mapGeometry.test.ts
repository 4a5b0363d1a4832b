import { expect, test } from 'vitest';
import { BANDS, MapGeometry, SKY, STRIDE } from './mapGeometry.ts';

test('chapters climb the map, seven to a tile, and the scroll limit is just above the next one', () => {
  const map = new MapGeometry(70);
  expect([map.tiles, map.tileOf(1), map.tileOf(7), map.tileOf(8), map.tileOf(70)]).toEqual([10, 9, 9, 8, 0]);
  expect([1, 7, 8].map((chapter) => map.slotOf(chapter))).toEqual([1, 7, 1]);
  expect([1, 2, 8].map((chapter) => map.heightOf(chapter))).toEqual([375, 915, STRIDE + 375]);
  // First slot of a tile: the view ends 250 units above its band. Seventh slot: the next tile stays behind the title.
  const above = BANDS.slice(1).reduce((sum, height) => sum + height, 0);
  expect([map.topFor(8), map.topFor(7)]).toEqual([SKY + 8 * STRIDE + above - 250, 9 * STRIDE]);
  expect(map.topFor(70)).toBe(0);
});
