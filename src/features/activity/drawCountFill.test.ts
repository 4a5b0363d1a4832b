/*
 * Pins the fill for six uneven targets: 10 ends the first segment at 1/6, and 1 is lifted from
 * 0.0167 to 0.0273.
 */
import { expect, it } from 'vitest';
import { drawCountFill } from './drawCountFill.ts';

it('gives every target the same length, and keeps a very small progress visible', () => {
  const targets = [10, 25, 50, 75, 100, 150];
  const fills = [0, 1, 2, 10, 30, 149, 150, 400].map((count) => Number(drawCountFill(count, targets).toFixed(4)));
  expect(fills).toEqual([0, 0.0273, 0.0333, 0.1667, 0.3667, 0.9967, 1, 1]);
});
