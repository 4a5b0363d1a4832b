/*
 * Holds the look of eight lands as plain data, with a few helpers that recolour emoji or draw
 * custom landmarks. The scenes.ts file goes through LANDS to draw the scenery of each land, and
 * screens.ts goes through it again to draw the islands of the world map. Both number their
 * pictures by position in the list, so the order of the entries decides which land a picture name
 * stands for.
 */
import { type Art, shape } from '#art/Art';
import { emoji } from '#art/emoji';
import { solid } from '#art/shapes';

/** The look of a land: its colours from top to bottom, its vegetation and its landmark. */
export interface Land {
  /**
   * Becomes one vertical gradient, first colour on top.
   */
  sky: string[];
  /**
   * Needs three colours, because the map island reads them as the top, middle and deep tones of
   * its grass. The near hills end in the first one, which is why they run into the ground without
   * an edge.
   */
  ground: string[];
  /** The top and bottom colour of the far hills, and the top colour of the near ones. */
  hills: [far: [string, string], near: string];
  /**
   * Picks the formula for the hill outline in scenes.ts: a smooth wave, a row of teeth, or the
   * same wave rounded to flat levels.
   */
  ridge: 'round' | 'peaks' | 'steps';
  /** The battlefield's colour. It must be darker than the monsters and items on it. */
  field: string;
  /** The faint tint of its cells. */
  cell: string;
  /**
   * The first is drawn on the right of the map island and the second on the left; in the scenery
   * they are tree/1 and tree/2.
   */
  trees: [Art, Art];
  /**
   * The map island shows the first two, while the scenery uses all three.
   */
  plants: [Art, Art, Art];
  landmark: Art;
  cloud: Art;
}

/**
 * Shared by the lands that keep the cloud's own colours; the others start from it and repaint it.
 */
const cloud = emoji('cloud');
/**
 * Green and blue get the same colour, so the parts painted in either end up in one tone.
 */
const fir = (colour: string): Art => emoji('evergreen-tree').repaint({ green: colour, blue: colour });
const oak = (colour: string): Art => emoji('deciduous-tree').repaint({ green: colour, blue: colour });
const rock = (colour: string): Art => emoji('rock').repaint({ grey: colour });

/**
 * The four numbers at the end are the box around the drawing: x from -4 to 40 and y from 4 to 32
 * give a width of 44 and a height of 28. They have to follow the path when it changes. The dark
 * triangle shades the right face, and the thin lines stop at the slopes.
 */
const pyramid: Art = shape(
  `${solid('M18 4L40 32H-4Z', ['#ffe7a8', '#e0a54a'])}<path d="M18 4L40 32H24Z" fill="#9a5f1e" opacity=".45"/><path d="M8 17H28.2M1.5 25H34.5M13 10.5H23" stroke="#9a5f1e" stroke-width=".8" opacity=".45"/>
  <path d="M14 32V27Q18 23 22 27V32Z" fill="#5b3413"/>`,
  -4,
  4,
  44,
  28,
);
/**
 * Serves the fourth land twice, as its first tree and, doubled with a smaller copy at the right
 * edge, as its landmark. Its box is also tight: x from 2 to 31, y from 7 to 32.
 */
const mesa: Art = shape(
  `${solid('M2 32L6 10L10 7H22L27 11L31 32Z', ['#ffb27a', '#d9683e', '#9a3a2e'])}<path d="M5 17H28M4 23H29.5" stroke="#7a2a24" stroke-width="1.6" opacity=".4"/><path d="M20 7H22L27 11L31 32H22Z" fill="#7a2a24" opacity=".35"/>`,
  2,
  7,
  29,
  25,
);

/**
 * The entry at index 0 gives the pictures 1/sky and map/island1, and so on up to 8. Inserting or
 * moving an entry therefore renames the pictures of the lands after it, while adding one at the
 * end leaves the existing names alone.
 */
export const LANDS: readonly Land[] = [
  {
    sky: ['#5c8dff', '#a9d4ff', '#eef6e0'],
    ground: ['#8fce63', '#5fae55', '#3c8a4c'],
    hills: [['#b4e487', '#8fcb70'], '#9bd678'],
    ridge: 'round',
    field: '#17422f',
    cell: '#d3f2a6',
    trees: [emoji('deciduous-tree'), emoji('evergreen-tree')],
    plants: [emoji('tulip'), emoji('blossom'), emoji('herb')],
    landmark: emoji('castle'),
    cloud,
  },
  {
    sky: ['#3f78b8', '#7fc4b8', '#dcecb0'],
    ground: ['#79a850', '#417f4e', '#285a43'],
    hills: [['#7fb88a', '#5c9a78'], '#5f9a5c'],
    ridge: 'round',
    field: '#173c38',
    cell: '#c0e59a',
    trees: [fir('#2f7d5a'), emoji('mushroom')],
    plants: [emoji('brown-mushroom'), emoji('mushroom'), emoji('shamrock')],
    landmark: emoji('hut'),
    cloud: cloud.repaint({ all: '#dff0d0' }),
  },
  {
    sky: ['#4aa8ee', '#bfe4f5', '#ffeec4'],
    ground: ['#f7dc98', '#ecbf6c', '#cf9247'],
    hills: [['#fbe6ae', '#efcb80'], '#f5d58a'],
    ridge: 'round',
    field: '#4f2f1e',
    cell: '#fff3c8',
    trees: [emoji('palm-tree'), emoji('cactus')],
    plants: [emoji('cactus'), emoji('bone'), rock('#dba45a')],
    landmark: pyramid,
    cloud,
  },
  {
    sky: ['#6a4ac0', '#f2704e', '#ffd78f'],
    ground: ['#eba566', '#c9713f', '#8f4430'],
    hills: [['#f59a6a', '#d9704e'], '#d97a4a'],
    ridge: 'steps',
    field: '#47211f',
    cell: '#ffd9ac',
    trees: [mesa, emoji('cactus').repaint({ green: '#7a8a3a' })],
    plants: [rock('#c25a3a'), emoji('fallen-leaf'), emoji('wood')],
    landmark: mesa.with(mesa, { x: 1.02, y: 0.64, size: 0.7 }),
    cloud: cloud.repaint({ all: '#ffd9b8' }),
  },
  {
    sky: ['#6fa8f5', '#c4e2ff', '#f6fbff'],
    ground: ['#ffffff', '#dcecfa', '#a9c9ea'],
    hills: [['#eaf4ff', '#c8def5'], '#ffffff'],
    ridge: 'peaks',
    field: '#20365e',
    cell: '#8fc4f0',
    trees: [fir('#a9d8ee'), fir('#5f9ec0')],
    plants: [emoji('snowman'), rock('#b8d8f2'), emoji('snowflake')],
    landmark: emoji('snow-capped-mountain').repaint({
      green: '#dcecfa',
      orange: '#8fa8d0',
      red: '#7a94c0',
      yellow: '#a9bfe0',
    }),
    cloud,
  },
  {
    sky: ['#16225e', '#2a7fa0', '#8ff0c4'],
    ground: ['#b4ecf5', '#6fb8e4', '#3468b5'],
    hills: [['#4f8fc0', '#33699e'], '#7fc8e4'],
    ridge: 'peaks',
    field: '#182f66',
    cell: '#e2fbff',
    trees: [fir('#2f8f9e'), emoji('ice')],
    plants: [emoji('ice'), rock('#7fc4f0'), emoji('snowflake')],
    landmark: emoji('mount-fuji').repaint({ grey: '#6f9ee0' }),
    cloud: cloud.repaint({ all: '#7fb8e0' }),
  },
  {
    sky: ['#2e1230', '#a8323a', '#ffa04a'],
    ground: ['#94524a', '#64343c', '#3a1f30'],
    hills: [['#8a3a40', '#5f2838'], '#6f3038'],
    ridge: 'peaks',
    field: '#261422',
    cell: '#ffb48a',
    trees: [emoji('wood').repaint({ orange: '#5a3a40', red: '#4a2a34' }), rock('#6a3a48')],
    plants: [emoji('fire'), rock('#7a3a3a'), emoji('bone')],
    landmark: emoji('volcano'),
    cloud: cloud.repaint({ all: '#7a4a5e' }),
  },
  {
    sky: ['#1a1244', '#4a3a9e', '#b08ae0'],
    ground: ['#6a74ac', '#4a4f8c', '#2c2c60'],
    hills: [['#5a4a9e', '#40347c'], '#4c4a8a'],
    ridge: 'steps',
    field: '#1c1a44',
    cell: '#c4c8ff',
    trees: [oak('#6a4ab0'), fir('#3f4a8e')],
    plants: [emoji('jack-o-lantern'), emoji('headstone'), emoji('red-paper-lantern')],
    landmark: emoji('castle').repaint({ grey: '#8f86c8', red: '#5a3ab0', pink: '#5a3ab0' }),
    cloud: cloud.repaint({ all: '#8a7ad0' }),
  },
];
