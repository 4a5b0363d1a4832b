/*
 * Turns each land into a set of layers and sprites for its scenery, and adds the camp's buildings
 * with their locked versions. The function land gathers the pictures of one land under short
 * names, and the export puts the land's number in front. Sky, ground, hills and cells are made to
 * be stretched or repeated, so their edges matter more than their size. Emoji sprites pass through
 * sceneSprite, which gives them a common scale.
 */
import { type Art, short } from '#art/Art';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { fade } from '#art/shapes';
import { LANDS, type Land } from './_lands.ts';

/** A narrow vertical gradient, to be stretched to any width. */
const strip = (colours: string[]): Picture => {
  const { def, fill } = fade(colours);
  return { width: 16, height: 512, scale: 0.5, borders: 0, svg: `${def}<path d="M0 0H16V512H0Z" fill="${fill}"/>` };
};

const WIDE = 1200;
const HIGH = 240;

/** Returns the outline of the hills. Both ends have the same height, so it tiles horizontally. */
function ridge(kind: Land['ridge'], base: number, height: number, shift: number): string {
  // The 97 points include both ends, 12.5 apart, so the last one falls exactly on WIDE.
  const steps = 96;
  const points = Array.from({ length: steps + 1 }, (_, i) => {
    const turn = (i / steps) * 2 * Math.PI;
    // The waves turn 1, 3 and 5 whole times across the width, which makes the ends meet; a
    // fractional count would leave a step at the seam. Their weights add up to 1, so the result
    // stays between -1 and 1.
    const round =
      Math.sin(turn + shift) * 0.5 + Math.sin(3 * turn + shift * 2) * 0.34 + Math.sin(5 * turn - shift) * 0.16;
    // Seven whole teeth, again so that the ends meet, on top of a slow wave. The value stays
    // within 0.9 of zero. The shift must not be negative, because % would then give negative
    // remainders and break the teeth.
    const saw = Math.abs((((i / steps) * 7 + shift) % 1) - 0.5) * 2 - 0.5 + Math.sin(2 * turn + shift) * 0.4;
    // Steps come from rounding the wave to thirds: 0.4 becomes 1/3 and 0.6 becomes 2/3.
    const lift = kind === 'round' ? round : kind === 'peaks' ? saw : Math.round(round * 3) / 3;
    // SVG's y grows downwards, so a positive lift is subtracted. The far hills, with base 90 and
    // height 62, reach up to y = 28 at most.
    return `${short((i / steps) * WIDE)} ${short(base - lift * height)}`;
  });
  return `M0 ${HIGH}L${points.join('L')}L${WIDE} ${HIGH}Z`;
}

/** The far and near hills. The near ones blend into the ground colour. */
function hills({ hills: [far, near], ridge: kind, ground }: Land): Picture {
  // The ground colour is listed twice to hold the lower part of the near hills at that colour.
  const [a, b] = [fade(far), fade([near, ground[0] as string, ground[0] as string])];
  return {
    width: WIDE,
    height: HIGH,
    scale: 0.75,
    borders: 0,
    svg: `${a.def}${b.def}<path d="${ridge(kind, 90, 62, 1.3)}" fill="${a.fill}"/><path d="${ridge(kind, 160, 46, 4.2)}" fill="${b.fill}"/>`,
  };
}

/**
 * A cell is a square of 92 with a margin of 3 on each side, so neighbours are 6 apart, also across
 * the seam of two tiles.
 */
const CELL = 98;

/** A tile of two by two cells in a checkerboard pattern, repeated over the field. */
function cells(colour: string): Picture {
  const one = (column: number, row: number): string => {
    // An odd sum of column and row is the stronger shade. Two by two cells are the smallest block
    // that repeats this pattern.
    const light = (column + row) % 2 ? 0.15 : 0.09;
    return `<g transform="translate(${column * CELL + 3} ${row * CELL + 3})"><rect width="92" height="92" rx="16" fill="${colour}" fill-opacity="${light}"/><path d="M16 2H76" stroke="#fff" stroke-opacity=".08" stroke-width="3" stroke-linecap="round"/></g>`;
  };
  return { width: 2 * CELL, height: 2 * CELL, borders: 0, svg: one(0, 0) + one(1, 0) + one(0, 1) + one(1, 1) };
}

/**
 * The corners, with a radius of 22, fit inside the border of 40, so stretching the middle leaves
 * them round.
 */
const field = ({ field: ground, cell: colour }: Land): Picture => ({
  width: 120,
  height: 120,
  borders: 40,
  svg: `<rect width="120" height="120" rx="22" fill="${ground}" fill-opacity=".94"/><rect x="2.5" y="2.5" width="115" height="115" rx="20" fill="none" stroke="${colour}" stroke-opacity=".4" stroke-width="5"/>`,
});

/**
 * The scale comes after the spread so that it replaces any scale the picture brings along.
 */
const sceneSprite = (art: Art, size: number): Picture => ({ ...art.picture(size), scale: 1.2 });

/**
 * These keys become the second half of the picture names, with trees and plants counted from 1
 * although the arrays start at 0. The cloud skips sceneSprite because it has no shadow and a scale
 * of 1.
 */
const land = (one: Land): Record<string, Picture> => ({
  sky: strip(one.sky),
  ground: strip(one.ground),
  hills: hills(one),
  field: field(one),
  cells: cells(one.cell),
  'tree/1': sceneSprite(one.trees[0], 160),
  'tree/2': sceneSprite(one.trees[1], 160),
  'plant/1': sceneSprite(one.plants[0], 70),
  'plant/2': sceneSprite(one.plants[1], 70),
  'plant/3': sceneSprite(one.plants[2], 70),
  landmark: sceneSprite(one.landmark, 190),
  cloud: { ...one.cloud.picture(200, 130, { shadow: false }), scale: 1 },
});

/**
 * The white outline sets the sign apart from the building behind it.
 */
const withSign = (building: Art, sign: Art, x: number, y: number, size: number): Art =>
  building.with(sign.outline('#fff', 0.04), { x, y, size });
/**
 * Each key gives two pictures, such as building/tavern and building/tavern_lock.
 */
const BUILDINGS: Record<string, Art> = {
  tavern: withSign(emoji('house'), emoji('beer-mug'), 0.8, 0.74, 0.56),
  train: withSign(emoji('classical-building'), emoji('crossed-swords'), 0.5, 0.2, 0.36),
  gate: emoji('castle'),
  statue: emoji('moai')
    .with(emoji('leafy-green'), { x: 0.04, y: 0.92, size: 0.34 })
    .with(emoji('leafy-green').flip(), { x: 0.94, y: 0.94, size: 0.28 }),
  camp: emoji('tent'),
};
/** The locked version of a building. */
const closed = (building: Art): Art =>
  building
    .grey()
    .fade(0.9)
    .with(emoji('construction'), { y: 0.9, size: 0.5 })
    .with(emoji('locked').outline('#fff', 0.05), { y: 0.52, size: 0.27 });

/**
 * In a locked building the greying and fading come before the barrier and the lock are added, so
 * those two keep their colours. It is also drawn smaller, at 220 instead of 240.
 */
export default pictures({
  ...Object.fromEntries(
    LANDS.flatMap((one, i) => Object.entries(land(one)).map(([name, picture]) => [`${i + 1}/${name}`, picture])),
  ),
  ...Object.fromEntries(
    Object.entries(BUILDINGS).flatMap(([name, art]) => [
      [`building/${name}`, sceneSprite(art, 240)],
      [`building/${name}_lock`, sceneSprite(closed(art), 220)],
    ]),
  ),
  'building/fire': sceneSprite(emoji('fire').with(emoji('wood').turn(90), { y: 1.02, size: 0.6, behind: true }), 120),
  /** The lighter path on the ground. */
  path: {
    width: 220,
    height: 400,
    scale: 0.4,
    svg: '<linearGradient id="p"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".3" stop-color="#fff" stop-opacity=".5"/><stop offset=".7" stop-color="#fff" stop-opacity=".5"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><path d="M0 0H220V400H0Z" fill="url(#p)"/>',
  },
});
