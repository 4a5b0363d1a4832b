/*
 * Draws the icons of monsters, loose stones and permanent obstacles. Monster names are filtered
 * from the keys of the shared figures, so a new figure whose name fits the pattern gets an icon
 * without a change here. Stones and blocks are composed from emoji, numbered, and given the same
 * outline before they become pictures.
 */
import type { Art } from '#art/Art';
import { RIM } from '#art/colours';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { pictures } from '#art/picture';
import { figures } from '../spine/_figures/figures.ts';
import { figure } from './_portraits.ts';

/** Figure names of every monster in every look. */
const MONSTERS = Object.keys(figures).filter((name) => /^enemy_\d+_\d+$/.test(name));

/** Stones for the five looks: meadow, forest, desert, snow and lava. */
const STONES: Record<number, Art[]> = {
  1: [
    emoji('rock'),
    emoji('rock').turn(70).with(emoji('seedling'), { x: 0.3, y: 0.1, size: 0.4 }),
    emoji('rock').flip().with(emoji('leafy-green'), { x: 0.8, y: 0.86, size: 0.4 }),
  ],
  2: [
    emoji('wood'),
    emoji('rock').repaint({ grey: '#6f9e6a' }).with(emoji('mushroom'), { x: 0.76, y: 0.2, size: 0.42 }),
    emoji('wood').flip().with(emoji('brown-mushroom'), { x: 0.2, y: 0.16, size: 0.42 }),
  ],
  3: [
    emoji('rock').repaint({ grey: '#e0a050' }),
    emoji('rock').turn(80).repaint({ grey: '#cf7a3e' }),
    emoji('amphora'),
  ],
  4: [
    emoji('ice'),
    emoji('rock').repaint({ grey: '#8fd0f5' }),
    emoji('rock').flip().with(emoji('snowflake'), { x: 0.7, y: 0.3, size: 0.44 }),
  ],
  5: [
    emoji('rock').repaint({ grey: '#7a4a5e' }),
    emoji('rock').turn(70).repaint({ grey: '#8a3a34' }).with(emoji('fire'), { x: 0.6, y: 0.1, size: 0.44 }),
    emoji('headstone'),
  ],
};
/**
 * Each land has a block of ten ids and uses the offsets 1, 3 and 4: land 1 gives 1, 3 and 4, and
 * land 3 gives 21, 23 and 24. A fourth stone in a land would have no offset and get NaN as its id,
 * which the cast hides from the type checker.
 */
const looseStones = Object.entries(STONES).flatMap(([land, stones]) =>
  stones.map((stone, i) => [10 * (Number(land) - 1) + ([1, 3, 4][i] as number), stone] as const),
);

/** Permanent obstacles, drawn as masonry. */
const BLOCKS: Art[] = [
  emoji('brick'),
  emoji('brick').repaint({ orange: '#5a9e6a', red: '#4a8a5a' }),
  emoji('brick').repaint({ orange: '#e8b25a', red: '#d9963a' }),
  emoji('brick').repaint({ orange: '#6fc4f2', red: '#5aaee8' }),
  emoji('brick').repaint({ orange: '#7a5a9e', red: '#6a4a8e' }),
];

/**
 * The boss has no digits in its figure name, so the MONSTERS pattern skips it and it gets its key
 * by hand. As the last source of Object.assign it would win over a monster with the same key.
 */
export default pictures({
  ...Object.assign(
    {},
    ...MONSTERS.map((name) => {
      // The name enemy_12_3 splits into three parts. The first is skipped, which leaves id 12 and
      // look 3.
      const [, id, look] = name.split('_');
      return { [`enemyIcon/enemyIcon_${id}_${look}`]: figure(name).picture(84, 84, { margin: 1 }) };
    }),
    { 'enemyIcon/enemyIcon_2000_1': figure('enemy_shitouBoss').picture(84, 84, { margin: 1 }) },
  ),
  ...icons(
    'stoneIcon',
    Object.fromEntries(
      looseStones.map(([id, stone]) => [id, stone.outline(RIM, 0.026).picture(96, 96, { margin: 0 })]),
    ),
  ),
  ...icons(
    'staticStoneIcon',
    each(range(1, 5), (id) => (BLOCKS[id - 1] as Art).outline(RIM, 0.026).picture(96, 96, { margin: 0 })),
  ),
});
