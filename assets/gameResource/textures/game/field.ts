/*
 * Builds the pictures of what stands on or marks the cells of the battlefield, along with a few
 * line markers. Composed art goes through `thing` or `item`, which settle size and margin, `item`
 * adding a rim first. Shapes written as SVG come from functions that take colours, so variants
 * such as the two barriers or the three cell highlights share one drawing. Everything is built as
 * the module loads and exported in one object, with keys grouped under `item/`, `cell/` and
 * `line/`.
 */
import { type Art, shape } from '#art/Art';
import { quality, RIM } from '#art/colours';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { chest, crystal, fade, solid } from '#art/shapes';

/** Pictures of the objects on the battlefield. A cell is 98 units wide. */
const WOOD = ['#e2a45c', '#b5702e', '#7a4318'] as const;

/** The front or back bars of a hero's cage. */
const bars = (front: boolean): Picture => {
  // `fill` refers to the gradient in `def`, so `def` has to be part of the same SVG. The back bars
  // get the darker tones, which makes them recede.
  const { def, fill } = fade(front ? ['#e8e4f4', '#8f8aab'] : ['#8f8aab', '#5c5778']);
  // The back rods sit in the gaps between the front ones when both pictures are laid over each
  // other. The first front gap runs from x 16 to 34, and the first back rod from 20 to 28.
  const rods = (front ? [8, 34, 60, 86] : [20, 47, 74]).map(
    (x) => `<rect x="${x}" y="10" width="8" height="100" rx="4" fill="${fill}"/>`,
  );
  // Both halves have the same size so that they line up. Only the front gets a roof and a base,
  // drawn after the rods to cover their ends: the rods stop at y 110, while the base begins at
  // 100.
  return {
    width: 102,
    height: 120,
    svg: `${def}${rods.join('')}${front ? `${solid('M0 10Q51 -10 102 10V22H0Z', ['#d9a24a', '#8a551d'])}${solid('M0 100H102V118Q51 124 0 118Z', ['#b5702e', '#6a3c14'])}` : ''}`,
  };
};

/** The totem, which damages monsters around it. */
const totem: Art = shape(
  `${solid('M7 30L9 3Q16 0 23 3L25 30Z', ['#ffb04a', '#c2452c', '#7a1f2a'])}<path d="M2 8Q9 5 9 12L7 16Q1 15 2 8ZM30 8Q23 5 23 12L25 16Q31 15 30 8Z" fill="#ffd35a"/>
  <path d="M9 11H23M8 20H24" stroke="#5b1a24" stroke-width="1.4"/><path d="M11 5L15 7.5H11ZM21 5L17 7.5H21ZM10.5 13L15 15.5H10.5ZM21.5 13L17 15.5H21.5Z" fill="#fff6c8"/>
  <path d="M12 9Q16 11 20 9M11 17.5Q16 20 21 17.5" stroke="#fff6c8" stroke-width="1.3" fill="none"/><path d="M11 24Q16 28 21 24L20 27H12Z" fill="#5b1a24"/>`,
  1.8,
  1,
  28.4,
  29,
).with(emoji('fire'), { y: -0.08, size: 0.42 });

/** A breakable wall. */
const barrier = (light: string, deep: string): Picture => ({
  width: 98,
  height: 60,
  svg: `<path d="M2 20H96V58H2Z" fill="#1a1030" opacity=".25"/>${[0, 1, 2].map((i) => solid(`M${3 + i * 31} 8Q${18 + i * 31} 0 ${33 + i * 31} 8V56H${3 + i * 31}Z`, [light, deep])).join('')}<path d="M2 20H96M2 44H96" stroke="#5b3413" stroke-width="5" opacity=".7"/>`,
});

/** A glowing circle on the ground. */
const circle = (light: string, base: string): Picture => ({
  width: 98,
  height: 98,
  scale: 1,
  svg: `<radialGradient id="c"><stop stop-color="${light}" stop-opacity=".25"/><stop offset=".75" stop-color="${light}" stop-opacity=".7"/><stop offset="1" stop-color="${base}" stop-opacity="0"/></radialGradient><circle cx="49" cy="49" r="48" fill="url(#c)"/>
    <circle cx="49" cy="49" r="36" fill="none" stroke="#fff" stroke-width="3" opacity=".7" stroke-dasharray="16 9"/>`,
});

/** The highlight of a selectable, selected or threatened cell. */
const cellHighlight = (colour: string, strength: number): Picture => ({
  width: 98,
  height: 98,
  borders: 30,
  svg: `<rect x="4" y="4" width="90" height="90" rx="16" fill="${colour}" fill-opacity="${strength}" stroke="${colour}" stroke-width="5"/><path d="M4 30V20Q4 4 20 4H30M68 4H78Q94 4 94 20V30M94 68V78Q94 94 78 94H68M30 94H20Q4 94 4 78V68" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round"/>`,
});

/** The exit of a cleared floor. */
const door = (): Picture => ({
  width: 180,
  height: 200,
  scale: 1.2,
  svg: `<ellipse cx="90" cy="186" rx="86" ry="14" fill="#1a1030" opacity=".3"/>${solid('M10 190V80Q10 6 90 6T170 80V190H142V84Q142 36 90 36T38 84V190Z', ['#f4f1fc', '#b3adcb', '#77719a'])}
    <radialGradient id="d" cx=".5" cy=".6" r=".7"><stop stop-color="#fff"/><stop offset=".4" stop-color="#9fe8ff"/><stop offset="1" stop-color="#4a5fe0"/></radialGradient><path d="M38 190V84Q38 36 90 36T142 84V190Z" fill="url(#d)"/>
    <path d="M62 150Q54 96 90 84Q124 80 116 116Q106 140 84 128" stroke="#fff" stroke-width="7" opacity=".75" fill="none" stroke-linecap="round"/>${emoji('star').in(90, 20, 40)}`,
});

/**
 * The default of 96 is slightly less than the cell's width of 98. Art that should have no rim,
 * such as the fire, is passed here directly instead of through `item`.
 */
const thing = (art: Art, size = 96): Picture => art.picture(size, size, { margin: 1 });
/** An occupant of a cell, with the same light rim as the monsters. */
const item = (art: Art): Picture => thing(art.outline(RIM, 0.026));
/**
 * Both the grey and the purple tones are replaced, giving the cloud two shades of pale violet.
 */
const mist = emoji('cloud').repaint({ grey: '#cfc6e0', purple: '#b9aed2' });

/**
 * The closed and open states of a chest take the same colours and differ in the last flag; for the
 * wooden one, `undefined` holds the place of the second colour set, so both states treat it alike.
 * `cell/cloud` sets its scale after the spread so that this value wins. In `line/danger` the side
 * borders of 40 match the gradient stops at 0.33 and 0.67 of 120, about 40 and 80: the fading ends
 * lie in the borders, and the middle is an even red that can be stretched.
 */
export default pictures({
  'item/box': item(chest(WOOD)),
  'item/boxOpen': item(chest(WOOD, undefined, true)),
  'item/bonus': item(chest(['#ffe99a', '#f5b52a', '#b5700c'], ['#ff9c94', '#b8263a'])),
  'item/bonusOpen': item(chest(['#ffe99a', '#f5b52a', '#b5700c'], ['#ff9c94', '#b8263a'], true)),
  'item/cageFront': bars(true),
  'item/cageBack': bars(false),
  'item/totem': totem.outline(RIM, 0.02).picture(90, 120, { margin: 1 }),
  'item/stoneWall': item(emoji('brick')),
  'item/flashStone': thing(emoji('rock').repaint({ grey: '#a468f2' }).glow('#d4aaff', 0.08)),
  'item/flashStoneShade': thing(emoji('rock').repaint({ grey: '#a468f2' }).fade(0.35)),
  'item/iceWall': barrier('#e8faff', '#5fb8f0'),
  'item/wall': barrier('#ffd98a', '#b5702e'),
  'item/hp': emoji('red-heart').outline('#fff', 0.07).picture(48, 48, { margin: 0 }),
  'cell/fire': thing(
    emoji('fire')
      .with(emoji('fire'), { x: 0.02, y: 0.7, size: 0.6 })
      .with(emoji('fire'), { x: 0.98, y: 0.72, size: 0.6 }),
  ),
  'cell/mine': emoji('bomb').with(emoji('warning'), { x: 0.5, y: 0.62, size: 0.5 }).picture(64),
  'cell/heal': circle('#a5f0a0', '#3fae58'),
  'cell/summon': circle('#e2b4ff', '#8a3fe0'),
  'cell/cloud': { ...mist.picture(150, 110, { margin: 0, shadow: false }), scale: 1 },
  'cell/free': cellHighlight('#8fe06a', 0.22),
  'cell/chosen': cellHighlight('#ffcf33', 0.35),
  'cell/danger': cellHighlight('#f2464e', 0.3),
  'cell/door': door(),
  'cell/crystal': thing(crystal([quality(2).light, quality(2).base, quality(2).deep])),
  /** Warns that monsters on the last row are about to attack. */
  'line/danger': {
    width: 120,
    height: 30,
    borders: [0, 40, 0, 40],
    svg: `<linearGradient id="w"><stop stop-color="#ff3b4a" stop-opacity="0"/><stop offset=".33" stop-color="#ff3b4a"/><stop offset=".67" stop-color="#ff3b4a"/><stop offset="1" stop-color="#ff3b4a" stop-opacity="0"/></linearGradient><rect y="4" width="120" height="22" fill="url(#w)" opacity=".4"/><rect y="12" width="120" height="6" fill="url(#w)"/>`,
  },
  'line/point': {
    width: 20,
    height: 20,
    svg: '<circle cx="10" cy="10.8" r="9.2" fill="#33244d" opacity=".45"/><circle cx="10" cy="10" r="8" fill="#fff"/>',
  },
  'line/end': {
    width: 56,
    height: 56,
    svg: '<circle cx="28" cy="28" r="21" fill="none" stroke="#33244d" stroke-width="8" opacity=".4"/><circle cx="28" cy="28" r="21" fill="none" stroke="#fff" stroke-width="4.5" stroke-dasharray="22 11"/><circle cx="28" cy="28" r="5" fill="#fff"/>',
  },
});
