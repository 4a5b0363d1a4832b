/*
 * Checks the meshes of sliced, tiled and filled pictures with one trimmed frame and one box.
 * Vertices are found by texture coordinates to check placement, and triangle areas are summed to
 * check coverage. Overlapping triangles count twice in that sum.
 */
import { expect, test } from 'vitest';
import { SpriteFrame } from './SpriteFrame.ts';
import { filledSurface, slicedSurface, type Triangles, tiledSurface } from './Surface.ts';

const box = { x: -50, y: -20, width: 100, height: 40 };
/** 40 by 20, with its transparent left quarter trimmed. */
const frame = new SpriteFrame('frame', '', {
  kind: 'frame',
  atlas: '',
  at: [0, 0, 30, 20],
  scale: 1,
  full: [40, 20, 10, 0],
  borders: [5, 12, 5, 12],
});

/** The position of the vertex that has these texture coordinates. */
function placeOf({ positions, uvs }: Triangles, u: number, v: number): number[] | undefined {
  for (let i = 0; i < uvs.length; i += 2) {
    if (Math.abs((uvs[i] as number) - u) + Math.abs((uvs[i + 1] as number) - v) < 1e-6)
      return positions.slice(i, i + 2);
  }
  return undefined;
}

function areaOf({ positions: p, indices }: Triangles): number {
  let area = 0;
  for (let i = 0; i < indices.length; i += 3) {
    const [a, b, c] = indices.slice(i, i + 3).map((at) => ({ x: p[2 * at] as number, y: p[2 * at + 1] as number }));
    if (a && b && c) area += Math.abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / 2;
  }
  // Fan corners come from sines and cosines, so rounding lets `toBe` compare exactly.
  return Math.round(area);
}

test('sliced pictures keep their borders, also when they were trimmed', () => {
  const surface = slicedSurface(frame, box);
  expect(placeOf(surface, 0, 0)).toEqual([-40, 20]); // the trimmed margin is not stretched
  // The right border starts at 40 - 12 = 28 in the frame, so u is (28 - 10) / 30 and x is 50 - 12.
  expect(placeOf(surface, 18 / 30, 0.25)).toEqual([38, 15]);
  expect(placeOf(surface, 1, 1)).toEqual([50, -20]);
  expect(areaOf(surface)).toBe(90 * 40);
});

test('tiles repeat at their own size, and the last ones are clipped', () => {
  // Tiles start at 0, 40 and 80; each loses its 10 trimmed units, and the last is cut to 20,
  // leaving 10.
  expect(areaOf(tiledSurface(frame, box))).toBe((30 + 30 + 10) * 40);
});

// The frame is stretched 2.5 times across, so its trimmed quarter takes 25 units: the left half
// shows 50 - 25.
test.each([
  ['horizontal', 0, 0.5, 25 * 40],
  ['horizontal', 1, -0.25, 25 * 40],
  ['vertical', 0, 0.5, 75 * 20],
  ['radial', 0, 0.25, 50 * 20],
  ['radial', 0.25, -0.25, 50 * 20],
  ['radial', 0, 1, 75 * 40],
  ['radial', 0, 0, 0],
] as const)('filled %s from %s by %s shows its share', (fill, start, range, area) => {
  expect(areaOf(filledSurface(frame, box, fill, start, range))).toBe(area);
});
