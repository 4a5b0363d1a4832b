/*
 * Draws the flying weapons and projectiles by id, either as hand-written SVG shapes or as emoji
 * that are recoloured, turned, cut or combined. Fixed shapes are constants built once when the
 * module loads; the table wraps everything in functions, so the emoji recipes run only when a
 * bullet is requested. Hand-written shapes state their own box, which later spots and sizes are
 * relative to, so a changed path may need a changed box.
 */
import { type Art, shape, short, sum } from './Art.ts';
import { ELEMENTS, type Element, type Tone } from './colours.ts';
import { emoji } from './emoji.ts';
import { crystal, solid } from './shapes.ts';

const STEEL = ['#f7f5ff', '#b9b4d2', '#6f698f'] as const;
const WOOD = ['#c98a50', '#7a4318'] as const;

/**
 * Fixes the order from light to dark, which the gradients rely on, and leaves out the pale glow.
 */
const tones = (name: Element): [string, string, string] => {
  const { light, base, deep } = ELEMENTS[name];
  return [light, base, deep];
};

/** A ball lit from above. */
export const orb = ({ light, base, deep }: Omit<Tone, 'pale'>): Art => {
  // The id is a hash of the three colours, so orbs of different tones in one picture keep separate
  // gradients, and equal orbs merely repeat the same definition.
  const id = `orb${sum(light + base + deep)}`;
  return shape(
    `<radialGradient id="${id}" cx=".38" cy=".3" r=".75"><stop stop-color="#fff"/><stop offset=".3" stop-color="${light}"/><stop offset=".7" stop-color="${base}"/><stop offset="1" stop-color="${deep}"/></radialGradient>
    <circle cx="16" cy="16" r="14" fill="url(#${id})"/><ellipse cx="11.5" cy="9" rx="4.5" ry="2.6" transform="rotate(-35 11.5 9)" fill="#fff" opacity=".8"/>`,
    2,
    2,
    28,
    28,
  );
};

/** All weapons in this file point up; the game rotates them in flight. */
const blade = (colours: readonly string[], guard: readonly string[], curve = 0): Art => {
  // A larger curve moves the control points of both edges outwards: 0 puts them at 21.5 and 11.5,
  // 3 at 24.5 and 8.5. The edges stay within the box, whose width of 16 is that of the guard, from
  // 8 to 24.
  const edge = short(11.5 - curve);
  return shape(
    `${solid(`M16 0Q${21.5 + curve} 5 21 12L19.5 22H12.5L11 12Q${edge} 5 16 0Z`, colours, true)}<path d="M16 2.5V21" stroke="#fff" stroke-width="1.5" opacity=".65"/>
    ${solid('M14 23H18V30Q16 32.5 14 30Z', WOOD)}${solid('M8 20.5Q16 24 24 20.5V24Q16 27 8 24Z', guard)}<circle cx="16" cy="23.6" r="1.7" fill="#fff"/>`,
    8,
    0,
    16,
    32,
  );
};

const ARROW = shape(
  `<path d="M16 4V30" stroke="#94602f" stroke-width="2.2"/>${solid('M16 0L21 9L16 7L11 9Z', STEEL)}${solid('M16 24L21 27V32L16 29L11 32V27Z', ['#b3f5c2', '#23a06e'])}`,
  11,
  0,
  10,
  32,
);
/**
 * The shaft ends at 32, but its round cap adds half the stroke width, 1.2, so the box is 33 high
 * rather than 32.
 */
const SPEAR = shape(
  `<path d="M16 10V32" stroke="#2f7d6a" stroke-width="2.4" stroke-linecap="round"/>${solid('M16 0Q22 7 19 13L16 16L13 13Q10 7 16 0Z', ['#eafff2', '#58d69b', '#1f8a63'], true)}
  <path d="M16 2V14" stroke="#fff" stroke-width="1" opacity=".7"/><path d="M12 15Q16 19 20 15" stroke="#ffd35a" stroke-width="2.2" fill="none" stroke-linecap="round"/>`,
  10,
  0,
  12,
  33,
);
const SHURIKEN = shape(
  `${solid('M16 1Q18 10 22 10Q29 12 31 16Q22 18 22 22Q20 29 16 31Q14 22 10 22Q3 20 1 16Q10 14 10 10Q12 3 16 1Z', STEEL, true)}
  <path d="M16 4V28M4 16H28" stroke="#fff" stroke-width="1.2" opacity=".6"/><circle cx="16" cy="16" r="3.4" fill="#33244d"/><circle cx="16" cy="16" r="1.7" fill="#6fe0a8"/>`,
  1,
  1,
  30,
  30,
);
/**
 * One claw is drawn three times, shifted by 8 units. The middle one is longer, reaching from 30 up
 * to 0, while the outer two run from 27 up to 4.
 */
const CLAWS = shape(
  [-8, 0, 8]
    .map((x, i) =>
      solid(
        `M${11.5 + x} ${i === 1 ? 30 : 27}Q${10 + x} 12 ${20 + x} ${i === 1 ? 0 : 4}Q${21.5 + x} 15 ${16.5 + x} 29Z`,
        ['#fff', '#c98aff', '#6526b4'],
      ),
    )
    .join(''),
  3,
  0,
  26,
  30,
);
/**
 * The gold stroke is 2 units narrower than the dark one on the same circle, which leaves a dark
 * rim of 1 unit inside and outside. The outer edge lies at 11.5 + 3.25 = 14.75 from the middle,
 * just within the box.
 */
export const RING = shape(
  `<circle cx="16" cy="16" r="11.5" fill="none" stroke="#b8600c" stroke-width="6.5"/><circle cx="16" cy="16" r="11.5" fill="none" stroke="#ffcf33" stroke-width="4.5"/>
  <circle cx="16" cy="15.5" r="12" fill="none" stroke="#fff6c8" stroke-width="1.3" stroke-dasharray="14 8"/>`,
  1,
  1,
  30,
  30,
);
const ICICLE = shape(
  `${solid('M16 0L21 11L19 32L13 32L11 11Z', ['#ffffff', '#7fdcff', '#2272c2'])}<path d="M16 0L14.5 12L15.5 32H13L11 11Z" fill="#fff" opacity=".55"/><path d="M9 18L12 22L11 32L8 27ZM23 16L20 21L21 32L24 26Z" fill="#5fc4f7"/>`,
  8,
  0,
  16,
  32,
);

/**
 * A clockwise turn by 135 degrees brings a blade that points to the lower left upright. Turning
 * also measures the box again, so spots refer to the upright sword.
 */
const sword = (colour: string): Art => emoji('dagger').repaint({ grey: colour }).turn(135);
const fashionSword = (name: Element): Art => {
  const [light, base, deep] = tones(name);
  // The guard ends in the element's deep colour, which ties it to the blade; the curve of 3 makes
  // this blade broader than the plain one.
  return blade([light, base, deep], ['#ffe08a', deep], 3);
};

/** By the ids of the bullet table. */
const BULLETS: Record<number, () => Art> = {
  0: () => emoji('dagger').turn(135),
  1: () => emoji('bone'),
  2: () => emoji('meat-on-bone'),
  3: () => emoji('axe').repaint({ red: '#a39db8', pink: '#a39db8' }),
  4: () => emoji('kitchen-knife'),
  5: () => emoji('joker'),
  // The mirrored axe lies behind and a little to the right, so that the two cross.
  6: () => emoji('axe').with(emoji('axe').flip(), { x: 0.62, y: 0.5, size: 1, behind: true }),
  7: () => emoji('folding-hand-fan'),
  8: () => SHURIKEN,
  9: () => ICICLE,
  10: () => emoji('fire'),
  11: () => ARROW,
  // The symbol is centred by default and takes 0.7 of the ball's 28 units, about 20, so the rim of
  // the ball stays visible.
  12: () => orb(ELEMENTS.Lightning).with(emoji('high-voltage'), { size: 0.7 }),
  // Keeps the full width but only the upper half of the box.
  13: () => emoji('telescope').cut(0, 0, 1, 0.5),
  14: () => emoji('hammer').with(emoji('high-voltage'), { x: 0.25, y: 0.28, size: 0.5 }),
  15: () => emoji('droplet'),
  16: () => orb(ELEMENTS.Fire).with(emoji('fire'), { size: 0.66 }),
  17: () => emoji('wrench'),
  18: () => emoji('musical-note').silhouette('#b678ff'),
  19: () => crystal(['#f0d0ff', '#b35cf6', '#5f22b0']),
  20: () => emoji('bomb'),
  21: () => blade(['#ffffff', '#8fe0ff', '#2f8fe0'], ['#d5e4ff', '#4a6fb0']),
  22: () => SPEAR,
  23: () => CLAWS,
  24: () => emoji('paintbrush').with(emoji('star'), { x: 0.24, y: 0.74, size: 0.54 }),
  25: () => RING.with(emoji('fire'), { y: 0.06, size: 0.42 }),
  // The snowflake becomes a flat white shape, slightly transparent so that the diamond shows
  // through.
  26: () => emoji('large-blue-diamond').with(emoji('snowflake').silhouette('#fff', 0.85), { size: 0.5 }),
  101: () => sword('#a95cf6'),
  102: () => sword('#39b6ff'),
  103: () => sword('#ff5a2e'),
  104: () => sword('#3fcb8e'),
  105: () =>
    blade(['#fffbe0', '#ffd94a', '#f59a1c'], ['#fff', '#f2464e']).with(emoji('sparkles'), {
      x: 0.9,
      y: 0.14,
      size: 0.4,
    }),
  201: () => fashionSword('Lightning'),
  202: () => fashionSword('Ice'),
  203: () => fashionSword('Fire'),
  204: () => fashionSword('Wind'),
};

/**
 * Object keys are strings, hence the conversion; whole-number keys come in ascending order,
 * however the table is arranged.
 */
export const BULLET_IDS = Object.keys(BULLETS).map(Number);

export function bullet(id: number): Art {
  // The ids have gaps, such as 27 to 100, and an id in a gap ends in the error below.
  const draw = BULLETS[id];
  if (!draw) throw new Error(`bullet ${id} has no drawing: add one to tools/assets/art/bullets.ts`);
  return draw();
}
