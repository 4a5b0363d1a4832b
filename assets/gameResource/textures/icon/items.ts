/*
 * Composes the item icons from emoji, shapes and portraits and exports them in two sets, a large
 * plain one and a small outlined one. ITEMS maps an item id to a function that draws it, with
 * small builders for families such as tickets, eggs and partner cards. Parts of heroes and beasts
 * and the slot scrolls are generated as further pairs of key and function. All pairs are joined,
 * drawn once each, and the resulting art feeds both sets.
 */
import type { Art, Spot } from '#art/Art';
import { beast } from '#art/beasts';
import { INK, quality } from '#art/colours';
import { emoji } from '#art/emoji';
import { icons } from '#art/icons';
import { pictures } from '#art/picture';
import { banner, card, chest, crystal, figures, jewel, pouch } from '#art/shapes';
import { costume, hero } from './_portraits.ts';
import { SLOTS, slot } from './_slots.ts';

type Trio = [light: string, base: string, deep: string];

/**
 * Turns the named colours of a quality into the light, base, deep order that the shape builders
 * take.
 */
const tones = (number: number): Trio => {
  const { light, base, deep } = quality(number);
  return [light, base, deep];
};

const STARLIGHT: Trio = ['#fff3b8', '#ffbf3f', '#b8600c'];
const SPIRIT: Trio = ['#a9f5ea', '#35c2b8', '#12706f'];
const CORE: Trio = ['#e6b8ff', '#a34df0', '#5a1fa8'];
const WOOD: Trio = ['#e2a45c', '#b5702e', '#7a4318'];
const SILVER: Trio = ['#f4f2fc', '#bdb8d6', '#7f799e'];
const LEATHER: Trio = ['#e5ad72', '#b87435', '#74431b'];

/**
 * Shared between item 2 and the purse of item 200036, so a change of colour shows in both.
 */
const green = emoji('gem-stone').repaint({ blue: '#25b85c' });
/**
 * Shared between item 3 and the pouch of item 200034.
 */
const ore = emoji('rock').repaint({ grey: '#3f8ff5' });
/**
 * Positions and sizes are fractions of the art they are added to, so this spot stays at the lower
 * right whatever the size of the box.
 */
const CORNER: Spot = { x: 0.8, y: 0.78, size: 0.5 };

/**
 * The ticket is stretched before the emblem goes on, so the emblem keeps its own proportions.
 */
const ticket = (colour: string, emblem: string): Art =>
  emoji('ticket')
    .repaint({ yellow: colour, orange: colour })
    .stretch(1, 1.25)
    .with(emoji(emblem), { x: 0.5, y: 0.5, size: 0.52 });
const coin = (colour: string, emblem: string): Art =>
  emoji('blue-circle').repaint({ blue: colour }).with(emoji(emblem), { size: 0.62 });
/**
 * Places the contents below the middle, at 0.64 of the height, so that they sit on the body of the
 * bag or chest.
 */
const full = (bag: Art, what: Art, size = 0.46): Art => bag.with(what, { y: 0.64, size });

const PIECE = emoji('puzzle-piece');
/**
 * Marks the art as a fragment of a whole. The dark outline keeps the puzzle piece distinct from
 * the portrait under it.
 */
const part = (whole: Art): Art => whole.with(PIECE.outline(INK, 0.07), { x: 0.86, y: 0.86, size: 0.4 });

/** Badges on boxes: a hand for a choice of contents, a question mark for random contents. */
const PICK = emoji('backhand-index-pointing-up').outline('#fff', 0.07);
const CHANCE = emoji('white-question-mark').outline(INK, 0.09);
const partners = (of: number, badge: Art): Art =>
  card(tones(of)).with(emoji('bust-in-silhouette').silhouette('#fff'), { y: 0.46, size: 0.5 }).with(badge, CORNER);
const egg = (of: number, badge: Art): Art =>
  emoji('egg')
    .repaint({ all: quality(of).base })
    .with(emoji('paw-prints').silhouette('#fff'), { y: 0.56, size: 0.42 })
    .with(badge, CORNER);
/**
 * The map is added behind the chest and near its top, so it sticks out of the box. ITEMS calls
 * this for ten values: 200021 shows 10, 200023 shows 30 and 200030 shows 100.
 */
const mapBox = (level: number): Art =>
  chest(['#f5d08a', '#c98737', '#8a551d'], ['#a5e887', '#3a8a3a'])
    .with(emoji('world-map'), { y: 0.1, size: 0.6, behind: true })
    .with(figures(level), { x: 0.5, y: 0.82, size: 0.56 });

const ITEMS: Record<number, () => Art> = {
  // currencies and materials
  1: () => emoji('coin'),
  2: () => green,
  3: () => ore,
  4: () => crystal(CORE).glow('#d9a8ff', 0.1),
  5: () => emoji('star').repaint({ yellow: '#35b0f5', orange: '#35b0f5' }),
  6: () => emoji('high-voltage'),
  7: () => crystal(SPIRIT),
  8: () => crystal(STARLIGHT).with(emoji('sparkles'), { x: 0.75, y: 0.2, size: 0.5 }),
  9: () => ticket('#a468f2', 'paw-prints'),
  10: () => emoji('seedling'),
  11: () => emoji('military-medal'),
  12: () => ticket('#3f9bf5', 'japanese-castle'),
  13: () => ticket('#f2464e', 'crossed-swords'),
  14: () => jewel(tones(1)),
  15: () => jewel(tones(2)).with(emoji('sparkles'), { x: 0.82, y: 0.16, size: 0.42 }),
  16: () => jewel(tones(3)).with(emoji('crown'), { y: 0.02, size: 0.5 }),
  17: () => ticket('#3fcb8e', 'stopwatch'),
  19: () => emoji('fleur-de-lis'),
  102001: () => emoji('chestnut'),
  102002: () => emoji('star'),
  120001: () => emoji('yen-banknote'),
  // activity points
  110001: () => emoji('sun'),
  110002: () => emoji('spiral-calendar'),
  // the ball and the wheel
  10001: () => ticket('#f2649c', 'rose'),
  10002: () => coin('#e072d8', 'musical-note'),
  10003: () => emoji('performing-arts'),
  10004: () => emoji('growing-heart'),
  10005: () => emoji('key').with(emoji('four-leaf-clover'), { x: 0.16, y: 0.8, size: 0.5 }),
  // boxes, cards and bags
  200001: () => chest(WOOD),
  200002: () => chest(SILVER, ['#a9d8ff', '#4a7fc0']),
  200003: () => emoji('package').with(PICK, CORNER),
  200004: () => chest(['#ffe99a', '#f5b52a', '#b5700c'], ['#ff9c94', '#b8263a']),
  200005: () =>
    emoji('wrapped-gift').with(emoji('crescent-moon').outline('#fff', 0.06), { x: 0.8, y: 0.74, size: 0.46 }),
  // The ids of the partner cards and eggs do not run in order of quality, so the quality and the
  // badge are written out for each. For example, 200010 is quality 1 while 200011 is quality 2.
  200006: () => partners(3, PICK),
  200007: () => partners(4, PICK),
  200008: () => partners(2, CHANCE),
  200009: () => partners(3, CHANCE),
  200010: () => partners(1, CHANCE),
  200011: () => partners(2, PICK),
  200012: () => partners(4, CHANCE),
  200013: () => egg(3, PICK),
  200014: () => egg(2, CHANCE),
  200015: () => egg(3, CHANCE),
  200016: () => egg(4, CHANCE),
  // The badge sits further right than CORNER and is a little smaller, which leaves more of the
  // jewel in view.
  200017: () =>
    full(chest(['#d4aaff', '#8f55e6', '#50279a']), jewel(tones(3)), 0.5).with(PICK, { x: 0.9, y: 0.8, size: 0.44 }),
  200018: () => full(pouch(tones(1)), emoji('star'), 0.56),
  200019: () =>
    emoji('envelope').with(ticket('#a468f2', 'paw-prints'), { y: 0.1, size: 0.74, turn: -12, behind: true }),
  200020: () => egg(4, PICK),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((ten) => [200020 + ten, () => mapBox(ten * 10)])),
  200031: () => full(pouch(LEATHER), emoji('chestnut')),
  // Has a larger chestnut than 200031 and two more beside the pouch, so the two items can be told
  // apart.
  200032: () =>
    full(pouch(LEATHER), emoji('chestnut'), 0.56)
      .with(emoji('chestnut'), { x: 0.14, y: 0.84, size: 0.4 })
      .with(emoji('chestnut'), { x: 0.86, y: 0.86, size: 0.4 }),
  200033: () => full(chest(tones(0)), emoji('chestnut'), 0.56),
  200034: () => full(pouch(LEATHER), ore, 0.52),
  200035: () => full(chest(CORE, ['#fff', '#b9a8d9']), crystal(CORE), 0.66),
  200036: () => emoji('purse').with(green, { y: 0.66, size: 0.5 }),
  200037: () => full(pouch(SPIRIT), crystal(SPIRIT), 0.56),
  200038: () => emoji('bento-box'),
  200039: () => chest(tones(3), ['#fff', '#ffcf70'], true).with(emoji('kimono'), { y: 0.14, size: 0.7 }),
  200040: () => emoji('toolbox').with(emoji('thread'), { x: 0.78, y: 0.72, size: 0.52 }),
  // costumes and titles
  430000: () => emoji('thread').with(emoji('star'), { x: 0.8, y: 0.76, size: 0.52 }),
  430001: () => costume(1),
  430002: () => costume(2),
  430003: () => costume(3),
  430004: () => costume(4),
  // One picture stands for all title items; icons.test.ts maps every item of the title type to
  // this id.
  500000: () => banner(tones(4)).with(emoji('star'), { y: 0.3, size: 0.6 }),
};

/**
 * Ids run from 103001 for hero 1 to 103026 for hero 26.
 */
const HERO_PARTS = Array.from({ length: 26 }, (_, i) => i + 1).map(
  (id) => [103000 + id, () => part(hero(id))] as const,
);
/**
 * Ids run from 104001 for beast 1 to 104015 for beast 15.
 */
const BEAST_PARTS = Array.from({ length: 15 }, (_, i) => i + 1).map(
  (id) => [104000 + id, () => part(beast(id))] as const,
);
/**
 * Keyed by the slot word instead of a number.
 */
const MAPS = SLOTS.map(
  (word) => [word, () => emoji('scroll').with(slot(word, 1), { x: 0.56, y: 0.54, size: 0.62 })] as const,
);

/**
 * Calls each drawing function once, so both exported sets start from the same art. If a key
 * occurred twice, Object.fromEntries below would keep the later entry, so generated items would
 * win over ITEMS.
 */
const all = [...Object.entries(ITEMS), ...HERO_PARTS, ...BEAST_PARTS, ...MAPS].map(
  ([id, draw]) => [id, draw()] as const,
);

export default pictures({
  ...icons('itemIcon', Object.fromEntries(all.map(([id, art]) => [id, art.picture(88)]))),
  ...icons(
    'itemOutLineIcon',
    Object.fromEntries(all.map(([id, art]) => [id, art.outline(INK).picture(50, 50, { margin: 0, shadow: false })])),
  ),
});
