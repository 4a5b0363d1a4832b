/*
 * Draws particles, small objects, elemental balls, spells and status marks. Some pictures are
 * written directly as SVG; others start as art that is repainted, combined, outlined or given a
 * glow before `picture` turns it into its final form. The tables are filled while the module
 * loads, so the const helpers they call have to stand above them. At the end the names are put
 * under `effect/`, `magic/` or `mark/` and merged into one set.
 */
import { type Art, shape } from '#art/Art';
import { orb } from '#art/bullets';
import { ELEMENTS, type Element, INK } from '#art/colours';
import { element, MAGIC } from '#art/elements';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { crystal, solid } from '#art/shapes';

/** A low-resolution picture for particles and effects. White ones can be tinted. */
const soft = (size: number, svg: string): Picture => ({ width: size, height: size, scale: 1, svg });

/**
 * Has to be placed in the same SVG as the shape that uses it, or `url(#g)` finds nothing. The
 * white is opaque in the centre and clear at the rim: in `light`, with a radius of 80, the opacity
 * has dropped to 0.75 at 28 from the centre.
 */
const glow = `<radialGradient id="g"><stop stop-color="#fff"/><stop offset=".35" stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>`;

/**
 * Shading is mostly done with opacity, which leaves the white free for a tint. The exceptions are
 * `puff`, which shades to pale violet, and `shard`, which has a facet darkened with black. `ray`
 * is not square, so it is written out without `soft`; it narrows from 40 at the top to 12 at the
 * bottom.
 */
const PARTICLES: Record<string, Picture> = {
  dot: soft(32, `${glow}<circle cx="16" cy="16" r="16" fill="url(#g)"/>`),
  light: soft(160, `${glow}<circle cx="80" cy="80" r="80" fill="url(#g)"/>`),
  ring: soft(
    160,
    '<circle cx="80" cy="80" r="70" fill="none" stroke="#fff" stroke-width="10" opacity=".9"/><circle cx="80" cy="80" r="60" fill="none" stroke="#fff" stroke-width="5" opacity=".35"/>',
  ),
  puff: soft(
    72,
    `<radialGradient id="p" cx=".4" cy=".32" r=".75"><stop stop-color="#fff"/><stop offset=".7" stop-color="#f1ecf8"/><stop offset="1" stop-color="#cfc6e0"/></radialGradient><path d="M14 50Q2 48 4 36Q6 26 16 26Q18 8 36 8Q52 8 55 22Q69 24 68 38Q67 50 54 51Q50 64 36 64Q20 64 14 50Z" fill="url(#p)"/>`,
  ),
  spark: soft(48, '<path d="M24 0Q26 20 48 24Q26 28 24 48Q22 28 0 24Q22 20 24 0Z" fill="#fff"/>'),
  shard: soft(
    32,
    '<path d="M4 28L12 4L28 14L20 30Z" fill="#fff"/><path d="M12 4L16 18L4 28Z" fill="#000" opacity=".18"/>',
  ),
  slash: soft(
    160,
    '<path d="M8 112Q40 20 152 24Q70 44 40 124Q24 132 8 112Z" fill="#fff"/><path d="M22 110Q56 40 130 30Q70 56 44 112Z" fill="#fff" opacity=".6"/>',
  ),
  ray: {
    width: 40,
    height: 160,
    scale: 1,
    svg: '<linearGradient id="r" x2="0" y2="1"><stop stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff"/></linearGradient><path d="M0 0H40L26 160H14Z" fill="url(#r)"/>',
  },
  swirl: soft(
    160,
    '<g fill="none" stroke="#fff" stroke-linecap="round"><path d="M80 12A68 68 0 0 1 148 80" stroke-width="12"/><path d="M80 148A68 68 0 0 1 12 80" stroke-width="12"/><path d="M112 48A46 46 0 0 1 112 112" stroke-width="7" opacity=".7"/><path d="M48 112A46 46 0 0 1 48 48" stroke-width="7" opacity=".7"/></g>',
  ),
};

/**
 * These share the `effect/` folder with PARTICLES and are merged after them, so reusing a
 * particle's name here would replace that particle.
 */
const THINGS: Record<string, Art> = {
  flame: emoji('fire'),
  snow: emoji('snowflake'),
  bolt: element('Lightning'),
  wind: element('Wind'),
  leaf: emoji('leaf-fluttering-in-wind'),
  heart: emoji('red-heart'),
  star: emoji('star'),
  note: emoji('musical-notes').silhouette('#b678ff'),
  bang: emoji('collision'),
  skull: emoji('skull'),
  drop: emoji('droplet'),
  rock: emoji('rock'),
  coin: emoji('coin'),
  clock: emoji('alarm-clock'),
  rocket: emoji('rocket').turn(-45),
  rabbit: emoji('rabbit-face'),
  plus: emoji('plus').repaint({ purple: '#35c25c', blue: '#35c25c' }),
  wave: emoji('water-wave'),
  eagle: emoji('eagle').repaint({ red: '#8f55e6', orange: '#8f55e6', grey: '#e2c8ff' }),
  fish: emoji('tropical-fish'),
};

/** A lightning bolt; its lower end is the point of impact. */
const strike = (core: string, edge: string): Picture => ({
  width: 110,
  height: 420,
  scale: 1,
  svg: `<g fill="none" stroke-linejoin="round" stroke-linecap="round"><path id="b" d="M60 4L34 96L70 120L38 214L74 236L48 320L60 412" stroke="${edge}" stroke-width="26" opacity=".45"/>
    <path d="M60 4L34 96L70 120L38 214L74 236L48 320L60 412" stroke="${edge}" stroke-width="14"/><path d="M60 4L34 96L70 120L38 214L74 236L48 320L60 412" stroke="${core}" stroke-width="6"/>
    <path d="M70 120L100 160M38 214L8 250M74 236L102 268" stroke="${edge}" stroke-width="6"/></g>`,
});

/** Spikes that break out of the ground. */
const spikes = shape(
  [
    [-9, 0.7],
    [9, 0.75],
    [-4, 0.9],
    [5, 0.95],
    [0, 1.25],
  ]
    .map(([x = 0, high = 1]) =>
      solid(`M${16 + x} ${28 - 24 * high}L${20.5 + x} 29H${11.5 + x}Z`, ['#ffffff', '#8fe0ff', '#2f8fe0']),
    )
    .join(''),
  2,
  -2,
  28,
  31,
);

/**
 * Takes the height first, whereas `picture` takes the width first. Without a width the result is
 * 0.7 times as wide as high, so a height of 200 gives 140. `scale` follows the spread so that it
 * overrides any scale returned by `picture`.
 */
const tall = (height: number, art: Art, width = height * 0.7): Picture => ({
  ...art.picture(width, height, { margin: 0, shadow: false }),
  scale: 1,
});
/**
 * Two flames, one inside the other: the outer takes the given colours and the inner is a fixed
 * yellow. Both end at y 420, the lower edge, so the pillar meets the ground without a gap.
 */
const pillar = (colours: string[]): Picture => ({
  width: 110,
  height: 420,
  scale: 1,
  svg: `${solid('M20 420Q-6 260 18 140Q30 60 22 0Q50 40 55 90Q62 30 92 4Q80 70 94 150Q116 280 90 420Z', colours)}${solid('M36 420Q22 290 38 190Q48 130 52 120Q60 200 72 200Q84 300 74 420Z', ['#fff3b0', '#ffd94a'])}`,
});

/** Spell pictures. The `Super` variants are the upgraded spells. */
const SPELLS: Record<string, Picture> = {
  Lightning: strike('#fff', '#a95cf6'),
  SuperLightning: strike('#fff7c8', '#ff9b2a'),
  Ice: tall(130, spikes, 120),
  SuperIce: tall(170, spikes.glow('#bff0ff', 0.1), 150),
  Fire: tall(130, emoji('fire'), 120),
  SuperFire: tall(170, emoji('fire').glow('#ffd94a', 0.1), 150),
  pillar: pillar(['#ff9b2a', '#f2464e', '#99182a']),
  icicle: tall(200, crystal(['#ffffff', '#7fdcff', '#2272c2']).turn(180), 110),
  meteor: tall(130, emoji('comet').flip(), 130),
};

/**
 * The white outline is applied last, so it surrounds the whole composition, including an arrow
 * added by `raised`.
 */
const badge = (art: Art, size = 56): Picture => art.outline('#fff', 0.05).picture(size, size, { margin: 0 });
/**
 * Adds a half-size up arrow at the lower right, repainted from blue to green. Marks for `attack`
 * and for the names in MAGIC use it, which sets them apart from the plain art.
 */
const raised = (art: Art): Art =>
  art.with(emoji('up-arrow').repaint({ blue: '#3fae58' }), { x: 0.84, y: 0.76, size: 0.5 });

/** A shield bubble around a character. */
const bubble = ({ light, base }: { light: string; base: string }): Picture => ({
  width: 150,
  height: 150,
  scale: 1,
  svg: `<radialGradient id="bub"><stop offset=".55" stop-color="${light}" stop-opacity=".08"/><stop offset=".9" stop-color="${light}" stop-opacity=".55"/><stop offset="1" stop-color="${base}" stop-opacity=".95"/></radialGradient>
    <circle cx="75" cy="75" r="73" fill="url(#bub)"/><path d="M28 50Q40 24 66 18" stroke="#fff" stroke-width="8" opacity=".8" fill="none" stroke-linecap="round"/>`,
});

/** Status markers, shown on a character while an effect lasts. */
const MARKS: Record<string, Picture> = {
  frozen: {
    width: 100,
    height: 100,
    svg: `${solid('M14 10L50 2L88 12L98 50L90 92L48 98L8 88L2 48Z', ['#ffffff', '#9fe0ff', '#4aa8ee'])}<path d="M14 10L36 40L8 88M88 12L64 44L90 92M36 40H64" stroke="#fff" stroke-width="3" opacity=".7" fill="none"/>`,
  },
  dizzy: badge(emoji('dizzy'), 64),
  burn: badge(emoji('fire')),
  target: badge(emoji('bullseye'), 72),
  disarmed: badge(emoji('prohibited').with(emoji('dagger'), { size: 0.86 })),
  furious: badge(emoji('anger-symbol')),
  attack: badge(raised(emoji('crossed-swords'))),
  heal: badge(emoji('mending-heart')),
  sleep: badge(emoji('zzz')),
  shield: bubble({ light: '#a9d8ff', base: '#4a9bf8' }),
  invincible: bubble({ light: '#fff0a0', base: '#ffb52a' }),
  ...Object.fromEntries(MAGIC.map((name) => [name, badge(raised(element(name)))])),
};

/**
 * Three groups share `effect/`, so their names must differ, or the later spread replaces the
 * earlier. The balls get a compound name: the element `Ice` becomes `effect/ballIce`.
 */
export default pictures({
  ...prefixed('effect', PARTICLES),
  ...prefixed(
    'effect',
    Object.fromEntries(
      Object.entries(THINGS).map(([name, art]) => [name, art.picture(64, 64, { margin: 0, shadow: false })]),
    ),
  ),
  ...prefixed(
    'effect',
    Object.fromEntries(
      (Object.keys(ELEMENTS) as Element[]).map((name) => [
        `ball${name}`,
        orb(ELEMENTS[name]).outline(INK, 0.05).picture(56, 56, { margin: 0, shadow: false }),
      ]),
    ),
  ),
  ...prefixed('magic', SPELLS),
  ...prefixed('mark', MARKS),
});

/**
 * Must remain a function declaration as long as it stands below the export that calls it, since a
 * const would not be initialised yet. It changes the keys alone: `burn` becomes `mark/burn` with
 * the same picture object.
 */
function prefixed(folder: string, all: Record<string, Picture>): Record<string, Picture> {
  return Object.fromEntries(Object.entries(all).map(([name, picture]) => [`${folder}/${name}`, picture]));
}
