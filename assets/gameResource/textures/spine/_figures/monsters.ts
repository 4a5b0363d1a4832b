/*
 * Composes the monster figures from emoji parts and drawn shapes. A builder such as `cactus` or
 * `frog` returns a `Build` with actions, layers and pivots; `monster` measures its art, scales it
 * to the wanted size, adds a light rim behind it and completes the bones, and `boss` does the same
 * at boss size with a death action. `inAllLooks` runs a builder once per look and names the
 * results. Within a `Build`, the order of the layers is the drawing order, and later spreads in
 * `actions` override earlier ones, so a special `idle` has to follow the base set.
 */
import { shape } from '#art/Art';
import type { Repaint } from '#art/repaint';
import { chest, jelly } from '#art/shapes';
import type { Motion } from '#engine/fx/Motion';
import { eyes, mouth, piece, place, stone } from './art.ts';
import { cut } from './emoji.ts';
import type { Figure, Joint, Layer } from './Figure.ts';

type Actions = Figure['actions'];

// ---- action sets ----------------------------------------------------------------------------------------------------

const walker: Actions = { idle: 'breathe', attack: 'slam', beattack: 'hurt' };
/**
 * Differs from `walker` only in the attack motion.
 */
const shooter: Actions = { idle: 'breathe', attack: 'spit', beattack: 'hurt' };
/**
 * `boss` adds this to each of its figures, since figures.test.ts asks for `dead` from bosses
 * alone.
 */
const dies: Actions = { dead: 'burst' };
/**
 * The key `effect` is also used by `haunts` and by the single effects `bless` and `conjure`, so a
 * figure can have just one of them.
 */
const leaps: Actions = { effect: 'leap' };
/**
 * Turning to stone, staying so and turning back. Both users, the turtle and `enemy_53_1`, bring a
 * hidden `stone` layer with its pivot on the ground.
 */
const petrifies: Actions = { effect_1: 'petrify', effect_2: 'stone', effect_3: 'thaw' };
/**
 * Raising, holding and lowering the shield, and being hit behind it. Both users, the crab and
 * `enemy_51_1`, bring a hidden `shield` layer that hangs from the root.
 */
const shields: Actions = {
  effect_1: 'shieldUp',
  effect_2: 'shieldHeld',
  effect_3: 'shieldDown',
  beattack_1: 'shieldHit',
};
/**
 * Shares `beattack_1` with `shields`; in a figure that spread both, the later one would replace
 * the other's hit motion.
 */
const haunts: Actions = { effect: 'haunt', beattack_1: 'hauntHit' };
/**
 * Two steps to vanish and two to return, with the same motion for the end of the first half and
 * the start of the second. `enemy_30_1` instead defines only `hide_1` and `show_1`, as digging in
 * takes a single step each way.
 */
const teleports: Actions = { hide_1: 'crouch', hide_2: 'soar', show_1: 'soar', show_2: 'land' };

// ---- figure builders ------------------------------------------------------------------------------------------------

interface Build {
  /** Factor on the standard size; default 1. */
  share?: number;
  /**
   * The y on which the figure stands; default 30. It is also the pivot of the body and the lower
   * end of the height that is scaled.
   */
  ground?: number;
  /**
   * Handed on unchanged. The figures that set it to true hold a weapon on the right and have their
   * muzzle at x = 27.
   */
  flip?: boolean;
  /**
   * Bosses get 1.2 unless their build sets another value.
   */
  pace?: number;
  verve?: number;
  /** The point where projectiles start. */
  muzzle?: [x: number, y: number];
  actions: Actions;
  /**
   * A plain string is short for a layer with only `art`. A layer moves with the bone of its own
   * name unless it names another.
   */
  layers: Record<string, Layer | string>;
  /**
   * Needed only for a pivot, parent or looseness other than the default. An entry called `bullet`
   * would have no effect, because `monster` writes that bone last, from `muzzle`.
   */
  bones?: Record<string, Joint>;
}

/** A monster is scaled until it reaches this width or height, in game units. */
interface Size {
  /**
   * Measured evenly to both sides of x = 16, so a lopsided figure is limited by its longer side.
   */
  width: number;
  height: number;
  /** Width of the light rim, in units. */
  rim: number;
  /** Resolution of its pictures, in pixels per game unit. */
  pixels: number;
}

/** One cell; monsters of four cells are the same figure enlarged. */
const SMALL: Size = { width: 90, height: 84, rim: 2.2, pixels: 2.2 };
/** Three cells by three. */
const BOSS: Size = { width: 270, height: 250, rim: 3.5, pixels: 1.5 };

/**
 * Builds a monster's figure, scaled to fill `size` and with a light rim. Bones are children of "body" and pivot on the
 * centre of the box unless `bones` overrides that.
 */
function monster(
  { layers, bones = {}, muzzle = [8, 18], ground = 30, share = 1, ...build }: Build,
  size = SMALL,
): Figure {
  // Brings both forms of a layer to one shape, so that the steps below need not tell them apart.
  const drawn = Object.entries(layers).map(([name, layer]): [string, Layer] => [
    name,
    typeof layer === 'string' ? { art: layer } : layer,
  ]);
  // Hidden props such as a shield or gravestone do not count for the size; otherwise a large one
  // would shrink the monster that is seen most of the time.
  const atRest = drawn.filter(([name, { bone = name }]) => !bones[bone]?.hidden);
  // Joining the art of the visible layers gives one set of bounds for the whole figure, hats
  // included, so a tall crown makes the rest smaller.
  const { x, y, width } = shape(atRest.map(([, { art }]) => art).join(''));
  // The farthest distance from the centre line: art from x = 4 with a width of 26 reaches 12 to
  // the left and 14 to the right, which gives 14.
  const reach = Math.max(16 - x, x + width - 16);
  // The tighter of width and height decides. For a small monster with a reach of 14, y = 2 and
  // ground 30, that is min(45 / 14, 84 / 28) = 3; a share of 0.82 makes it 2.46. Rounding down to
  // one decimal gives 2.4 and never exceeds the wanted size. The rim is divided by this scale
  // below, so that it comes out equally wide on small and large figures.
  const scale = Math.floor(10 * share * Math.min(size.width / 2 / reach, size.height / (ground - y))) / 10;
  // All rims are drawn behind all layers, so that the figure has one outline.
  const rims = drawn
    .filter(([, { blinks }]) => !blinks)
    .map(([name, { bone = name, art }]): [string, Layer] => [`${name}Rim`, { bone, art, rim: size.rim / scale }]);
  // Bones that layers refer to but the build does not define; they get the centre of the box as
  // pivot. `enemy_21_1` defines none, so its wings, head and eyes all turn about [16, 16]. The
  // body is left out because it gets its own pivot on the ground.
  const implicitBones = drawn.map(([name, { bone = name }]) => bone).filter((bone) => bone !== 'body' && !bones[bone]);
  return {
    ...build,
    scale,
    ground,
    pixels: size.pixels,
    bones: {
      body: { at: [16, ground] },
      ...Object.fromEntries(implicitBones.map((bone) => [bone, { parent: 'body', at: [16, 16] } satisfies Joint])),
      ...Object.fromEntries(Object.entries(bones).map(([name, joint]) => [name, { parent: 'body', ...joint }])),
      bullet: { parent: 'body', at: muzzle },
    },
    layers: Object.fromEntries([...rims, ...drawn]),
  };
}

/**
 * `pace` stands before the spread, so a build can override it; `dies` comes after the build's
 * actions, so `dead` is the same for all bosses.
 */
const boss = (build: Build): Figure => monster({ pace: 1.2, ...build, actions: { ...build.actions, ...dies } }, BOSS);

/**
 * For eyes cut from the emoji itself. The flag also keeps `monster` from drawing a rim around
 * them, which would show as an outline inside the face.
 */
const blinking = (art: string): Layer => ({ art, blinks: true });
/**
 * Returns only art; builders append it to the layer it should move with, such as the head of the
 * turtle.
 */
const crown = (x: number, y: number, size: number, turn = 0): string => piece('crown', { x, y, size, turn });

/** Colours of the five looks: meadow, mushroom forest, desert, snow, lava. */
type Looks = readonly [undefined | Repaint, Repaint, Repaint, Repaint, Repaint];
/**
 * Numbers as they appear in figure names; they start at 1, so a look's colours are at index `look
 * - 1`.
 */
const LOOKS = [1, 2, 3, 4, 5] as const;

/** Returns a monster's figures in all five looks. */
function inAllLooks(id: number, looks: Looks, build: (colours?: Repaint) => Figure): Record<string, Figure> {
  // Looks differ only in colour, so they share the rims of the first.
  const rims = Object.fromEntries(Object.entries(build(looks[0]).layers).filter(([, { rim }]) => rim));
  // Overwriting existing keys keeps their place in the order, so the shared rims stay behind the
  // other layers. This holds as long as a builder gives the same layers and outlines for every
  // look.
  const withSharedRims = (figure: Figure): Figure => ({ ...figure, layers: { ...figure.layers, ...rims } });
  // Look 3, for instance, is built with `looks[2]` and named `enemy_1_3` for id 1.
  return Object.fromEntries(LOOKS.map((look) => [`enemy_${id}_${look}`, withSharedRims(build(looks[look - 1]))]));
}

/**
 * Makes the five looks for an emoji whose main colour is spread over the given families. The first
 * is undefined, which leaves the emoji as it is.
 */
const tint = (...families: (keyof Repaint)[]) => {
  // Gives all families the same colour: for red and pink, the second look is '#a35fe0' under both
  // keys.
  const all = (color: string): Repaint => Object.fromEntries(families.map((family) => [family, color]));
  return [undefined, all('#a35fe0'), all('#e0a83c'), all('#5fbdf2'), all('#d6452f')] as const satisfies Looks;
};

// ---- the monsters --------------------------------------------------------------------------------------------------

const cactus = (colours?: Repaint, hat = ''): Build => ({
  actions: shooter,
  muzzle: [15, 17],
  layers: {
    body: cut('cactus', '', colours) + mouth(15.6, 17.2, 3.6, 0.9, 0) + hat,
    eyes: eyes({ x: 15.6, y: 12.2, gap: 5, size: 2.4 }),
  },
  bones: { eyes: { at: [15.6, 12.2] } },
});

/**
 * The gravestone hangs from the root, so that it stays put while the body moves, and is hidden at
 * rest. The eyes are cut without `colours` and look the same in every land.
 */
const zombie = (colours?: Repaint): Build => ({
  actions: { ...walker, appear1_1: 'bury', appear1_2: 'rise' },
  layers: {
    grave: piece('headstone'),
    body: cut('man-zombie', '0-2', colours),
    head: cut('man-zombie', '3-16 24-30 60-67', colours),
    eyes: blinking(cut('man-zombie', '17-23')),
    clawLeft: cut('man-zombie', '31-46', colours),
    clawRight: cut('man-zombie', '47-59', colours),
  },
  bones: {
    grave: { parent: 'root', at: [16, 30], hidden: true },
    head: { at: [16, 21], loose: 0.3 },
    eyes: { parent: 'head', at: [16, 14.5] },
    clawLeft: { at: [6, 29], loose: 0.2 },
    clawRight: { at: [26, 29], loose: 0.2 },
  },
});

/**
 * A flat ellipse with a paler one half a unit higher as its highlight. The lower edge is at 29.6 +
 * 1.9 = 31.5.
 */
const foot = (x: number, color: string): string =>
  `<ellipse cx="${x}" cy="29.6" rx="4.6" ry="1.9" fill="${color}"/><ellipse cx="${x}" cy="29.1" rx="3.6" ry="1.1" fill="#fff" opacity=".25"/>`;

/**
 * The feet are drawn by hand, so a repaint of the emoji does not reach them and callers pass their
 * colour separately. For the first look that argument is undefined, and the default green applies.
 * Body and hat share a layer, so the helmet of the boss jiggles along.
 */
const frog = (colours?: Repaint, feet = '#3fbf7a', hat = ''): Build => ({
  actions: { ...shooter, idle: 'jiggle', ...leaps },
  ground: 31,
  muzzle: [16, 22],
  layers: {
    legLeft: foot(8, feet),
    legRight: foot(24, feet),
    body: cut('frog', '0-2 7-8', colours) + hat,
    eyes: blinking(cut('frog', '3-6')),
  },
  bones: { legLeft: { at: [10, 28] }, legRight: { at: [22, 28] }, eyes: { at: [16, 8.5] } },
});

/**
 * The `stone` copy is made from the whole emoji without `colours`, so a petrified turtle looks the
 * same in every land. The body comes after legs, tail and head, so that the shell covers where
 * they join. The hat belongs to the head layer, which swings on its own bone.
 */
const turtle = (colours?: Repaint, hat = ''): Build => ({
  actions: { ...walker, ...petrifies },
  muzzle: [4, 20],
  layers: {
    tail: cut('turtle', '18-21', colours),
    legLeft: cut('turtle', '6-11', colours),
    legRight: cut('turtle', '12-17', colours),
    head: cut('turtle', '0-5', colours) + hat,
    eyes: eyes({ x: 5.6, y: 20.5, gap: 3.6, size: 1.7 }),
    body: cut('turtle', '22-24 27-33', colours),
    stone: stone(cut('turtle')),
  },
  bones: {
    tail: { at: [26, 25], loose: 0.4, hang: [1, 0] },
    legLeft: { at: [10, 26] },
    legRight: { at: [24, 26] },
    head: { at: [10, 24], loose: 0.4, hang: [-0.8, 0.6] },
    eyes: { parent: 'head', at: [5.6, 20.5] },
    stone: { at: [16, 30], hidden: true },
  },
});

/**
 * Only one wing is a layer of its own, drawn last and with its pivot at [16, 13.5]; the other
 * elements of the cut move with the body.
 */
const bee = (colours?: Repaint, hat = ''): Build => ({
  actions: { ...shooter, idle: 'flutter' },
  muzzle: [3, 22],
  layers: {
    body: cut('honeybee', '0-39 46-49 54', colours) + hat,
    eyes: eyes({ x: 7, y: 17, gap: 4.4, size: 2.1 }),
    wingLeft: cut('honeybee', '40-45'),
  },
  bones: { wingLeft: { at: [16, 13.5] }, eyes: { at: [7, 17] } },
});

/**
 * The stem is the body and keeps its colours; only the cap is repainted. Eyes, mouth and hat go
 * with the cap, which wobbles on the stem.
 */
const mushroom = (colours?: Repaint, hat = ''): Build => ({
  actions: walker,
  layers: {
    body: cut('mushroom', '0-3'),
    head: cut('mushroom', '4-13', colours) + mouth(16, 19.5, 5.5, 0.3, 2) + hat,
    eyes: eyes({ x: 16, y: 15.5, gap: 7, size: 2.8 }),
  },
  bones: { head: { at: [16, 22], loose: 0.5 }, eyes: { parent: 'head', at: [16, 15.5] } },
});

/**
 * Takes three shades instead of a repaint, because its body is drawn by `jelly` and not cut from
 * an emoji. A `share` below 1 leaves the slime smaller than its cell.
 */
const slime = (colors: readonly [string, string, string], share = 1, hat = ''): Build => ({
  actions: { ...walker, idle: 'jiggle' },
  share,
  layers: {
    body: jelly(colors).svg + mouth(15, 21.5, 5, 0.5, 0) + hat,
    eyes: eyes({ x: 15, y: 17, gap: 8, size: 3, anger: 0.4 }),
  },
  bones: { eyes: { at: [15, 17] } },
});

/**
 * The legs are a separate layer, so that they lie behind the claws, but move with the body. The
 * shield hangs from the root, does not follow the body's movements and stays hidden until an
 * action shows it.
 */
const crab = (colours?: Repaint, hat = ''): Build => ({
  actions: { ...walker, ...shields },
  layers: {
    legs: { bone: 'body', art: cut('crab', '0-8 27-29', colours) },
    clawLeft: cut('crab', '9-10 13-18', colours),
    clawRight: cut('crab', '19-26 30-33', colours),
    body: cut('crab', '34-43', colours) + mouth(16, 22.5, 5, 0.35, 2) + hat,
    eyes: eyes({ x: 16, y: 16.5, gap: 6.5, size: 2.7 }),
    shield: piece('shield', { x: 16, y: 25, size: 17 }, { blue: '#9aa4b8' }),
  },
  bones: {
    clawLeft: { at: [8, 18], loose: 0.3, hang: [0, 1] },
    clawRight: { at: [24, 18], loose: 0.3, hang: [0, 1] },
    eyes: { at: [16, 16.5] },
    shield: { parent: 'root', at: [16, 24], hidden: true },
  },
});

/**
 * The callers repaint just the grey family: for enemy 17, the other families that `tint` fills in
 * are dropped before they get here.
 */
const ghost = (colours?: Repaint, hat = ''): Build => ({
  actions: { ...walker, idle: 'float', ...haunts },
  layers: {
    body: cut('ghost', '0-17 21-22', colours) + hat,
    eyes: blinking(cut('ghost', '18-20')),
  },
  bones: { eyes: { at: [16, 8] } },
});

/**
 * The wand is an emoji of its own, placed at the side and moved by the `weapon` bone. The muzzle
 * at [27, 12] is set apart from that bone, as `monster` hangs it from the body.
 */
const owl = (
  colours?: Repaint,
  hat = '',
  wand = piece('magic-wand', { x: 28, y: 20, size: 15, turn: -20 }),
): Build => ({
  actions: { ...shooter, effect: 'bless' },
  flip: true,
  muzzle: [27, 12],
  layers: {
    body: cut('owl', '0-13', colours),
    head: cut('owl', '14-23 32-33', colours) + hat,
    eyes: blinking(cut('owl', '24-31')),
    weapon: wand,
  },
  bones: {
    head: { at: [16, 13], loose: 0.3 },
    eyes: { parent: 'head', at: [16, 8.5] },
    weapon: { at: [25, 24], loose: 0.2 },
  },
});

/**
 * The legs keep their colours in every look. The wing comes last, so that it lies over the body,
 * and turns about its upper end at [14, 12].
 */
const parrot = (colours?: Repaint): Build => ({
  actions: shooter,
  muzzle: [6, 8],
  layers: {
    tail: cut('parrot', '7-8 30', colours),
    legs: { bone: 'body', art: cut('parrot', '0-6 31-34') },
    body: cut('parrot', '9-14 27-29', colours),
    eyes: eyes({ x: 11.5, y: 6.5, gap: 5, size: 2.4 }),
    wingRight: cut('parrot', '15-22', colours),
  },
  bones: {
    tail: { at: [20, 26], loose: 0.4, hang: [1, 0] },
    eyes: { at: [11.5, 6.5] },
    wingRight: { at: [14, 12], loose: 0.2, hang: [0.3, -1] },
  },
});

/**
 * Elements 7 and 8 are missing from the cut and are not drawn. The mouth is part of the body
 * layer, while the eyes have a bone to move on their own.
 */
const bulb = (colours?: Repaint): Build => ({
  actions: { ...shooter, idle: 'jiggle' },
  muzzle: [16, 18],
  layers: {
    body: cut('light-bulb', '0-6 9-18', colours) + mouth(16, 17, 4.5, 0.5, 0),
    eyes: eyes({ x: 16, y: 11.5, gap: 7, size: 3 }),
  },
  bones: { eyes: { at: [16, 11.5] } },
});

/**
 * The pivot of the eyes repeats their position, [17.5, 16]. Move both together, or the eyes will
 * shift when their bone is scaled.
 */
const pepper = (colours?: Repaint): Build => ({
  actions: shooter,
  muzzle: [8, 22],
  layers: {
    body: cut('hot-pepper', '', colours) + mouth(16.5, 21, 5, 0.6, 2),
    eyes: eyes({ x: 17.5, y: 16, gap: 6, size: 2.6, anger: 1 }),
  },
  bones: { eyes: { at: [17.5, 16] } },
});

/**
 * Sets no muzzle, so its shots start at the default [8, 18].
 */
const snowman = (colours?: Repaint): Build => ({
  actions: shooter,
  layers: {
    body: cut('snowman-without-snow', '', colours),
    eyes: eyes({ x: 15, y: 9, gap: 5.6, size: 2.2 }),
  },
  bones: { eyes: { at: [15, 9] } },
});

/**
 * Light, middle and dark shade for each look, in the same order as `LOOKS`.
 */
const SLIMES = [
  ['#b6f28c', '#67cf4f', '#2f9440'],
  ['#e3b0ff', '#a95fe6', '#6a2fa8'],
  ['#ffe69a', '#f2b63c', '#b5761a'],
  ['#c6f2ff', '#63c3f5', '#2a7cc4'],
  ['#ffb89a', '#f0563c', '#a3241f'],
] as const;

/**
 * Enemy 22 is made with a share of 0.82, so the slimes created by a split are smaller than those
 * of enemy 13 but have the same colours: both use the third row for look 3. Without a share, the
 * builder's default of 1 applies.
 */
const slimes = (id: number, share?: number): Record<string, Figure> =>
  Object.fromEntries(SLIMES.map((colors, i) => [`enemy_${id}_${i + 1}`, monster(slime(colors, share))]));

/**
 * Drawn once and cut in two for `enemy_100_1`: the top 40 % becomes the lid on the head bone, the
 * rest the body. Both cuts must use the same 0.4, or a gap or overlap appears when the lid is
 * shut.
 */
const box = chest(['#d98a4a', '#a85f2e', '#6e3a1c']);
/**
 * Eight teeth of 2.8 units each, from x = 5 to 27.4, with tips at y = 13. For the lid they are
 * flipped by y to 33.2 - y, which puts those tips at 20.2, pointing down.
 */
const TEETH = `<path d="M5 15.5${'l1.4-2.5 1.4 2.5'.repeat(8)}z" fill="#fff"/>`;
/** The chest monster snaps its lid while idle. */
const SNAP: Motion = {
  seconds: 1.9,
  loops: true,
  bones: {
    body: { stretch: [0, 0, 0.35, 0.05, 0.42, -0.1, 0.5, 0.03, 0.7, 0, 1, 0] },
    head: { y: [0, 1, 0.32, 14, 0.4, -2, 0.47, 7, 0.55, 0, 0.8, 0, 1, 1], turn: [0, 0, 0.32, 7, 0.4, 0, 1, 0] },
  },
};

/**
 * Keys are `enemy_`, the id and the look. figures.test.ts takes the look from the land's table and
 * falls back to 1, so monsters that change with the land need all five looks, while a boss gets by
 * with `_1`. Figures made with `monster` instead of `boss`, such as `enemy_55_1` and
 * `enemy_100_1`, are cell-sized and have no `dead` action. In `enemy_4_1` and `enemy_54_1` the
 * head is joined from two cuts, so that hat and face can be coloured apart and still move as one.
 */
export const monsters: Record<string, Figure> = {
  ...inAllLooks(1, tint('green'), (colours) => monster(cactus(colours))),
  enemy_2_1: boss(cactus({ green: '#2f9a5a' }, crown(16, 3, 11) + piece('hibiscus', { x: 26, y: 9, size: 7 }))),
  ...inAllLooks(3, tint('blue', 'green'), (colours) => monster(zombie(colours))),
  enemy_4_1: boss({
    actions: { ...shooter, idle: 'float', effect: 'conjure' },
    flip: true,
    muzzle: [27, 6],
    layers: {
      body: cut('man-mage', '0-9', { blue: '#6a3fb8' }),
      head: cut('man-mage', '10-24', { blue: '#6a3fb8' }) + cut('man-mage', '25-31 33-39 59-64'),
      eyes: eyes({ x: 16, y: 15.2, gap: 5, size: 1.9, anger: 0.3, color: '#6b1f3a' }),
      weapon: cut('man-mage', '32 50-58', { blue: '#59e06a' }),
    },
    bones: {
      head: { at: [16, 21], loose: 0.2 },
      eyes: { parent: 'head', at: [16, 15.2] },
      weapon: { at: [27, 27], loose: 0.15 },
    },
  }),
  ...inAllLooks(5, tint('green'), (colours) => monster(frog(colours, colours?.green))),
  enemy_6_1: boss(frog({ green: '#4f9a3f' }, '#3f8030', piece('military-helmet', { x: 16, y: 3.5, size: 16 }))),
  ...inAllLooks(7, tint('green', 'yellow'), (colours) => monster(turtle(colours))),
  enemy_8_1: boss(turtle({ green: '#7a6a3f', blue: '#7a6a3f' }, crown(5, 16, 6, -12))),
  ...inAllLooks(9, tint('orange', 'yellow'), (colours) => monster(bee(colours))),
  enemy_10_1: boss(bee(undefined, crown(7.5, 11.5, 8, -14))),
  ...inAllLooks(11, tint('red', 'pink'), (colours) => monster(mushroom(colours))),
  enemy_12_1: boss(mushroom({ red: '#b8402f', pink: '#b8402f' }, crown(16, 4, 11))),
  ...slimes(13),
  enemy_14_1: boss(slime(['#c8f59a', '#58c84a', '#1f7a3a'], 1, crown(16, 4.5, 13))),
  enemy_55_1: monster(slime(['#c8f59a', '#58c84a', '#1f7a3a'])),
  enemy_56_1: monster(slime(['#c8f59a', '#58c84a', '#1f7a3a'], 0.82, crown(16, 4.5, 10))),
  ...slimes(22, 0.82),
  ...inAllLooks(15, tint('red', 'pink'), (colours) => monster(crab(colours))),
  enemy_16_1: boss(crab({ red: '#8a4fd0', pink: '#8a4fd0' }, piece('military-medal', { x: 21, y: 24, size: 6 }))),
  ...inAllLooks(17, tint('grey', 'purple', 'pink', 'red'), (colours) =>
    monster(ghost(colours && { grey: colours.grey as string })),
  ),
  enemy_18_1: boss(ghost({ grey: '#b79af5' }, piece('top-hat', { x: 16, y: 1.5, size: 12, turn: -6 }))),
  ...inAllLooks(19, tint('orange', 'red'), (colours) => monster(owl(colours))),
  enemy_20_1: boss(owl({ orange: '#f2ead8', red: '#e2c98a' }, crown(16, 1.5, 9))),
  enemy_21_1: boss({
    actions: { ...shooter, idle: 'flutter', ...teleports },
    muzzle: [16, 20],
    layers: {
      wingLeft: place(cut('bat', '0-6'), { turn: 45 }),
      wingRight: place(cut('bat', '7-12'), { turn: 45 }),
      body: place(cut('bat', '13-19'), { turn: 45 }),
      head: place(cut('bat', '20-28 35-47'), { turn: 45 }),
      eyes: blinking(place(cut('bat', '29-34'), { turn: 45 })),
    },
  }),
  ...inAllLooks(23, tint('red', 'pink'), (colours) => monster(parrot(colours))),
  enemy_24_1: boss({
    actions: shooter,
    flip: false,
    muzzle: [11, 8],
    layers: {
      tail: cut('peacock', '0-50'),
      legs: { bone: 'body', art: cut('peacock', '51-59') },
      body: cut('peacock', '60-69 73-76'),
      eyes: eyes({ x: 14, y: 9, gap: 3.4, size: 1.7 }),
    },
    bones: { tail: { at: [17, 19], loose: 0.25 }, eyes: { at: [14, 9] } },
  }),
  ...inAllLooks(25, tint('orange', 'yellow'), (colours) => monster(bulb(colours))),
  enemy_26_1: boss({
    actions: { ...shooter, idle: 'float' },
    muzzle: [15, 26],
    layers: {
      weapon: cut('cloud-with-lightning', '6-9'),
      body: cut('cloud-with-lightning', '0-5') + mouth(15, 16, 6, 0.4, 3),
      eyes: eyes({ x: 15, y: 11, gap: 8, size: 3.2, anger: 1 }),
    },
    bones: { weapon: { at: [17, 14], loose: 0.5, hang: [0, -1] }, eyes: { at: [15, 11] } },
  }),
  ...inAllLooks(27, tint('red', 'pink'), (colours) => monster(pepper(colours))),
  enemy_28_1: boss({
    actions: { ...shooter, ...teleports },
    muzzle: [5, 9],
    layers: {
      body: cut('dragon', '0-45 53-68', { green: '#ef4a2f', blue: '#ef4a2f', pink: '#ffb02e', red: '#ffb02e' }),
      eyes: eyes({ x: 10, y: 7.5, gap: 3.8, size: 1.9 }),
    },
    bones: { eyes: { at: [10, 7.5] } },
  }),
  ...inAllLooks(29, tint('blue'), (colours) => monster(snowman(colours))),
  enemy_30_1: boss({
    actions: { ...shooter, hide_1: 'dig', show_1: 'emerge' },
    muzzle: [16, 13],
    layers: {
      wingLeft: cut('penguin', '0-2'),
      wingRight: cut('penguin', '3-5'),
      body: cut('penguin', '6-19 28-35') + crown(16, 4.5, 11),
      eyes: eyes({ x: 16, y: 11, gap: 6, size: 2.2 }),
    },
    bones: {
      wingLeft: { at: [8.5, 16], loose: 0.3, hang: [-0.3, -1] },
      wingRight: { at: [23.5, 16], loose: 0.3, hang: [0.3, -1] },
      eyes: { at: [16, 11] },
    },
  }),
  enemy_51_1: boss({
    actions: { ...shooter, ...shields, ...teleports },
    muzzle: [16, 14],
    layers: {
      body: cut('robot', '0-15 20-24'),
      eyes: blinking(cut('robot', '16-19')),
      shield: piece('shield', { x: 16, y: 25, size: 20 }, { blue: '#a05ce8' }),
    },
    bones: { eyes: { at: [16, 14] }, shield: { parent: 'root', at: [16, 24], hidden: true } },
  }),
  enemy_52_1: boss({
    actions: { ...shooter, idle: 'float', ...haunts, ...teleports },
    muzzle: [16, 16],
    layers: {
      tail: piece('tornado', { x: 16, y: 24, size: 21 }, { all: '#7fe0b0' }),
      body: place(cut('man-genie', '0-16 24-30', { blue: '#3fc890', red: '#f5b52e' }), { y: 11, size: 27 }),
      head: place(cut('man-genie', '17-23 31-51 62-90', { blue: '#3fc890', red: '#f5b52e' }), { y: 11, size: 27 }),
      eyes: blinking(place(cut('man-genie', '52-61'), { y: 11, size: 27 })),
    },
    bones: {
      tail: { at: [16, 18], loose: 0.5, hang: [0, -1] },
      head: { at: [16, 16], loose: 0.2 },
      eyes: { parent: 'head', at: [16, 11] },
    },
  }),
  enemy_53_1: boss({
    actions: { ...shooter, ...petrifies, ...teleports },
    muzzle: [6, 20],
    layers: {
      body: cut('moai', '', { grey: '#7a2f2f' }),
      eyes: blinking('<path d="M10 9.6h9v2.2h-9z" fill="#ffb52e"/><path d="M12 9.9h5v1.6h-5z" fill="#fff3b0"/>'),
      stone: piece('moai'),
    },
    bones: { eyes: { at: [14, 10.7] }, stone: { at: [16, 30], hidden: true } },
  }),
  enemy_54_1: boss({
    actions: { ...shooter, effect: 'bless', ...teleports },
    flip: true,
    muzzle: [27, 6],
    layers: {
      body: cut('woman-mage', '0-17', { blue: '#bfe4ff' }),
      head:
        cut('woman-mage', '19-34 36', { blue: '#bfe4ff' }) +
        cut('woman-mage', '46-65 76-79', { yellow: '#cfe8ff', orange: '#9fc8ee' }),
      eyes: blinking(cut('woman-mage', '66-75')),
      weapon: cut('woman-mage', '35 37-45') + piece('snowflake', { x: 26.5, y: 5, size: 11 }),
    },
    bones: {
      head: { at: [16, 21], loose: 0.2 },
      eyes: { parent: 'head', at: [16, 16.3] },
      weapon: { at: [27, 27], loose: 0.15 },
    },
  }),
  enemy_100_1: monster({
    actions: { ...walker, idle: SNAP },
    layers: {
      jaw: '<path d="M4.5 12h23v6h-23z" fill="#4a1637"/><path d="M6 18.5Q16 13 26 18.5z" fill="#ff6f91"/>',
      body: `${TEETH}${box.cut(0, 0.4, 1, 1).svg}`,
      head: `<g transform="translate(0 33.2) scale(1 -1)">${TEETH}</g>${box.cut(0, 0, 1, 0.4).svg}`,
      eyes: eyes({ x: 16, y: 9.5, gap: 8, size: 3 }),
    },
    bones: { head: { at: [16, 14.5] }, eyes: { parent: 'head', at: [16, 9.5] } },
  }),
  enemy_2001_1: monster({
    actions: { ...walker, idle: 'jiggle' },
    layers: {
      body: cut('rock', '', { grey: '#c8503c', all: '#c8503c' }),
      eyes: eyes({ x: 15, y: 17, gap: 8, size: 3, anger: 1, color: '#5a1414' }),
    },
    bones: { eyes: { at: [15, 17] } },
  }),
};
