/*
 * Composes the hero figures from numbered elements of emoji art, in a box 32 units wide. `person`
 * takes a bust, swaps in what an `Outfit` names and lays the result out as bones and layers. The
 * table at the end calls it for each hero, directly or through `player`, except for `hero_1`,
 * which is spelled out by hand. They share one action table, in which `player` replaces a single
 * entry. Coordinates are absolute in the box with y growing downwards, also for bones that have a
 * parent.
 */
import type { Repaint } from '#art/repaint';
import { piece, place } from './art.ts';
import { cut } from './emoji.ts';
import type { Figure, Joint, Layer } from './Figure.ts';

/**
 * The keys are the seven actions that figures.test.ts asks of every hero; the values name the
 * motions to play.
 */
const actions: Figure['actions'] = {
  idle: 'breathe',
  walk: 'hop',
  preshoot: 'aim',
  shoot: 'throw',
  shoot1: 'skill',
  beattack: 'hurt',
  dead: 'fall',
};

/** Element indices of the body parts in a head-and-shoulders emoji. */
interface Bust {
  /**
   * Lists hold single indices and inclusive ranges, parted by spaces: the prince's torso ends at
   * 49 and his head starts at 50. An element in none of a bust's lists is not drawn, such as 18 of
   * `woman-mage`.
   */
  torso: string;
  head: string;
  /**
   * Kept out of `head`, because the eyes need a layer and a bone of their own to blink without the
   * face.
   */
  eyes: string;
  /** The hand on the right, with the object it holds. */
  arm?: string;
  /** `hair` is drawn behind the shoulders, `hat` behind the face and `curls` in front of it. */
  hair?: string;
  hat?: string;
  /**
   * Left out, like `hat` and `hair`, when an outfit brings its own face.
   */
  curls?: string;
}

/**
 * `satisfies` checks each entry but keeps the literal keys, so that `person` accepts just the
 * names listed here.
 */
const busts = {
  prince: { torso: '0-49', head: '50-72 83-111', eyes: '73-82' },
  'man-elf': { torso: '4-35', head: '0-3 36-53 64-82', eyes: '54-63' },
  'man-pilot': { torso: '0-21 52-54', head: '22-41 55-66', eyes: '42-51' },
  'man-firefighter': { torso: '1-17 51-55', head: '0 18-32 43-50 56-64 70 73-78', eyes: '33-42' },
  'man-cook': { torso: '0-18 20-27', head: '34-48 59-72', eyes: '49-58', arm: '19 28-33' },
  'man-juggling': { torso: '0 10-27', head: '48-68 79-90', eyes: '69-78' },
  'woman-mage': { torso: '0-17', hat: '19-34 36', head: '46-65 76-79', eyes: '66-75', arm: '35 37-45' },
  'woman-elf': { torso: '0-25 34', head: '26-33 35-60', eyes: '61-71' },
  'man-genie': { torso: '0-16 24-30', head: '17-23 31-51 62-90', eyes: '52-61' },
  'man-detective': { torso: '0-34', head: '49-61 72-81', eyes: '62-71' },
  'man-guard': { torso: '0-13 16-21', head: '14-15 22-32 47', curls: '43-46', eyes: '33-42' },
  princess: { torso: '2-27 29-43', hair: '0-1', head: '28 44-54 57-58', eyes: '55-56 59-68', curls: '69-73' },
  'person-with-skullcap': { torso: '0-14 47-51', head: '15-28 39-46 52-59', eyes: '29-38' },
  mechanic: { torso: '0-15 17-24', head: '25-43 54-64', eyes: '44-53', arm: '16 65-70' },
  'man-singer': { torso: '0-17', head: '18-20 32 37-57 68-71', eyes: '58-67', arm: '21-31 33-36' },
  'man-superhero': { torso: '0-17', head: '18-30 33-39', eyes: '40-49' },
  'woman-superhero': { torso: '0-2 4-18', hair: '3', head: '19-28 31-33 46-48', eyes: '34-45' },
  'woman-vampire': { torso: '0-27', head: '28-38 51-66', eyes: '39-50' },
  'man-artist': { torso: '0-22', head: '23-24 38-52 63-73', eyes: '53-62', arm: '25-37' },
  'man-supervillain': { torso: '0-37', head: '38-55 58', eyes: '56-57' },
  ninja: { torso: '0-43', head: '44-49 60-64', eyes: '50-59' },
} satisfies Record<string, Bust>;

/** Element indices of face-only emoji, which can replace a bust's head. */
const faces = {
  'man-bald': { head: '0-12 23-24', eyes: '13-22' },
  'man-beard': { head: '0-19 30-36', eyes: '20-29' },
  'man-white-hair': { head: '0-14 25-26', eyes: '15-24' },
  child: { head: '0-19 30-34', eyes: '20-29' },
  'clown-face': { head: '0-17 20-22', eyes: '18-19 23' },
  'rabbit-face': { head: '0-29 33-35 39-43', eyes: '30-32 36-38' },
} satisfies Record<string, { head: string; eyes: string }>;

// ---- held objects; the hand is at (26.7, 27.5) ----------------------------------------------------------------------

const HAND = place(cut('man-cook', '19 30-33'), { x: 15.8, y: 15.9 });

/**
 * Draws a shaft from `top` down to y = 30.5, centred on the hand at x = 26.7; a top of 15 gives a
 * height of 15.5. `top` must stay below 30.5, or the height is no longer positive.
 */
const pole = (top: number, color = '#8a5a3c'): string =>
  `<rect x="25.9" y="${top}" width="1.6" height="${30.5 - top}" rx=".8" fill="${color}"/>`;

/**
 * `blade` repaints the grey parts of the dagger; without it the emoji keeps its own colours.
 */
const sword = (blade?: string): string =>
  piece('dagger', { x: 26.3, y: 18.5, size: 19, turn: 135 }, blade ? { grey: blade } : undefined);

/**
 * Art for `Outfit.tool`, already placed where the hand holds it. The hand itself is not included:
 * `person` draws it on top, so that the fingers close over the handle.
 */
const tools = {
  meat: piece('meat-on-bone', { x: 26.5, y: 20.5, size: 15, turn: 40 }),
  stoneAxe: pole(15) + place(cut('rock'), { x: 26, y: 16, size: 11, turn: 15 }),
  card: piece('joker', { x: 26.4, y: 20, size: 14, turn: 12 }),
  axe: piece('axe', { x: 25.6, y: 20, size: 20, turn: 32 }),
  fan: piece('folding-hand-fan', { x: 25, y: 21, size: 16, turn: 25 }),
  star: `<path d="M26.7 13l1.8 5.7 5.7 1.8-5.7 1.8-1.8 5.7-1.8-5.7-5.7-1.8 5.7-1.8z" fill="#c9cbe0" stroke="#5b5878" stroke-width=".7" stroke-linejoin="round"/><circle cx="26.7" cy="20.5" r="1.3" fill="#5b5878"/>`,
  bow: piece('bow-and-arrow', { x: 26, y: 20, size: 19, turn: -45 }),
  lamp: piece('teapot', { x: 26.4, y: 21, size: 14 }, { all: '#f5b52e' }),
  telescope: place(cut('telescope', '9-17 21-27'), { x: 22.8, y: 21.3, size: 21, turn: 70 }),
  hammer:
    pole(14) +
    '<rect x="19.6" y="10" width="14.2" height="8" rx="1.6" fill="#b9c3dd" stroke="#5f6b95" stroke-width=".6"/>' +
    '<path d="M21 10h2.4v8H21zM30 10h2.4v8H30z" fill="#ffc93d"/>' +
    piece('high-voltage', { x: 26.7, y: 14, size: 7 }),
  shell: piece('spiral-shell', { x: 26.4, y: 20.5, size: 14 }, { all: '#ff9fc4' }),
  beads: piece('prayer-beads', { x: 26.4, y: 22.5, size: 17 }),
  crystal: piece('crystal-ball', { x: 26.4, y: 21, size: 13 }),
  bomb: piece('bomb', { x: 26.6, y: 20.5, size: 14 }),
  lance:
    pole(13, '#5a6fb0') +
    `<path d="M26.7 3.5l2.5 8.5-2.5 2.6-2.5-2.6z" fill="#dfe8f7" stroke="#5a6fb0" stroke-width=".6" stroke-linejoin="round"/>`,
  yarn: piece('yarn', { x: 27, y: 21.5, size: 14 }, { blue: '#a85ce8' }),
  ring:
    place(cut('wheel', '20-27', { all: '#ffab2e' }), { x: 26.5, y: 20, size: 15 }) +
    piece('fire', { x: 26.5, y: 11.5, size: 8 }) +
    piece('fire', { x: 32, y: 18, size: 6, turn: 60 }) +
    piece('fire', { x: 21, y: 18, size: 6, turn: -60 }),
  gem: piece('gem-stone', { x: 26.5, y: 20.5, size: 13 }),
};

// ---- people --------------------------------------------------------------------------------------------------------

const shoe = (x: number, color: string): string =>
  `<path d="M${x - 1.6} 28.4h3.4l.3 1.8c.9.1 1 1.5.2 1.5h-4.4c-.9 0-1.1-1.2-.2-1.6z" fill="${color}"/>`;

/**
 * Everything is optional; `person` fills in the defaults, and an empty outfit gives the bare bust
 * with feet.
 */
interface Outfit {
  /** Replaces the bust's head. */
  face?: keyof typeof faces;
  /** Replaces the bust's hat or hair. */
  hat?: string;
  /** Drawn over the head. */
  extra?: string;
  /** The held object, for a bust without an arm of its own. */
  tool?: string;
  /** The point where bullets start. */
  muzzle?: [x: number, y: number];
  shoes?: string;
  /**
   * Applies to the torso alone. Head and eyes are cut without a repaint, so the skin keeps its
   * colours.
   */
  torso?: Repaint;
  /** Colours of hat and hair. */
  hair?: Repaint;
  /**
   * Colours of the bust's own arm; without effect when `tool` is given, because that arm is then
   * not drawn.
   */
  arm?: Repaint;
  /**
   * Defaults to 3.4; the outfits below that set it range from 3.1 to 3.7.
   */
  scale?: number;
}

/** Builds a figure from a bust and two small feet. */
function person(look: keyof typeof busts, outfit: Outfit = {}): Figure {
  // The wider type lets the optional parts be read from any bust, also from those whose literal
  // lacks them.
  const bust: Bust = busts[look];
  // The default muzzle lies well above the hand, which is at y = 27.5, near the upper end of a
  // long tool.
  const { face, hat, extra = '', tool, muzzle = [26.5, 10], shoes = '#5b3a2e' } = outfit;
  const { torso, hair, arm, scale = 3.4 } = outfit;
  // Shrinks a face that fills its box to head size. The face and its eyes must both go through
  // this, or the eyes would no longer sit on the face.
  const onShoulders = (art: string): string => place(art, { x: 16, y: 13.8, size: 18 });
  // Gives an empty string for a part the bust lacks, and for all hat and hair parts once a face
  // replaces the head, since they were drawn to fit the old one.
  const part = (which?: string): string => (which && !face ? cut(look, which, hair) : '');
  // Later art covers earlier art: the bust's hat, the head, then the outfit's hat or else the
  // curls. Without a face, the outfit's hat takes the place of the curls only: `hero_14` loses
  // elements 43-46 of `man-guard` to its helmet. With a face, the hat is added after the
  // shrinking, so its coordinates are those of the whole figure.
  const headArt = face
    ? onShoulders(cut(face, faces[face].head)) + (hat ?? '')
    : part(bust.hat) + cut(look, bust.head) + (hat ?? part(bust.curls));
  // Taken from the same emoji as the head, so that both match.
  const eyesArt = face ? onShoulders(cut(face, faces[face].eyes)) : cut(look, bust.eyes);
  // A tool wins over the bust's arm: `hero_19` holds the crystal ball, not the staff of
  // `woman-mage`. `HAND` is added just to tools, as a bust's arm comes with its hand. With
  // neither, the string is empty and the weapon layer is dropped below.
  const held = tool ? tool + HAND : bust.arm ? cut(look, bust.arm, arm) : '';
  // The bullet hangs from the weapon, so that the muzzle follows the weapon's movement. The weapon
  // bone therefore exists even when nothing is held.
  const bones: Record<string, Joint> = {
    body: { at: [16, 31.5] },
    legLeft: { parent: 'body', at: [13, 28] },
    legRight: { parent: 'body', at: [19.5, 28] },
    head: { parent: 'body', at: [16, 21], loose: 0.25 },
    eyes: { parent: 'head', at: [16, 16.2] },
    weapon: { parent: 'body', at: [26.7, 27], loose: 0.2 },
    bullet: { parent: 'weapon', at: muzzle },
  };
  // The order of the keys is the drawing order, back to front, which puts the hair behind the
  // shoulders and the weapon in front of all. Spreading an empty string adds nothing, so absent
  // hair or weapon leaves no layer. Hair names its bone because it has none of its own and must
  // move with the head.
  const layers: Record<string, Layer> = {
    legLeft: { art: shoe(12.6, shoes) },
    legRight: { art: shoe(18.8, shoes) },
    ...(part(bust.hair) && { hair: { bone: 'head', art: part(bust.hair) } }),
    body: { art: cut(look, bust.torso, torso) },
    head: { art: headArt + extra },
    eyes: { art: eyesArt, blinks: true },
    ...(held && { weapon: { art: held } }),
  };
  // `ground` equals the y of the body bone, so the body turns and stretches about the point where
  // the feet stand.
  return { scale, ground: 31.5, flip: true, bones, layers, actions };
}

/**
 * The left horn only; the helmet adds the right one as a mirror image.
 */
const HORN =
  '<path d="M10.4 9.2C7.6 8.8 6 6.6 6.2 3.4 8 5.6 10 5.8 12 6.2z" fill="#fff3d6" stroke="#b98d56" stroke-width=".4"/>';
/**
 * The matrix maps x to 32 - x, a reflection about the centre line at 16: the horn's point at x =
 * 12 lands at 20. The cap and its rim come later in the string and cover the roots of both horns.
 */
const HELMET = `${HORN}<g transform="matrix(-1 0 0 1 32 0)">${HORN}</g><path d="M9.6 10.4C9.8 5.4 12.6 3 16 3s6.2 2.4 6.4 7.4z" fill="#9aa3bd"/><path d="M9.4 9.2h13.2v2H9.4z" fill="#6d7592"/><circle cx="16" cy="10.2" r=".7" fill="#ffd35a"/>`;
const BAND = `<path d="M12 4.3Q17.6 5 23.2 4.3L23.4 5.9Q17.6 6.7 11.8 5.9z" fill="#ffd83a"/>${piece('high-voltage', { x: 17.6, y: 5, size: 5 })}`;
const HELM =
  '<path d="M15 6C13.5 2.5 17 .5 21.5 2.5c2.5 1.2 3 4 2.6 6.5C22.5 5.5 19 5 17.5 7z" fill="#ff5a6e"/>' +
  '<path d="M9.8 19.5C8.6 10 10.5 5.6 16 5.6S23.4 10 22.2 19.5L20.4 18l.4-6.6H11.2l.4 6.6z" fill="#c3cce4"/>' +
  '<path d="M10.4 10.2h11.2v1.7H10.4z" fill="#ffc93d"/>';
const ANTLER =
  '<path d="M12 8.5C9 7.5 7.4 4.8 7.6 1.4c1.3 1.5 2.4 2.3 3.6 2.5C11 2.7 11.2 1.7 11.8.8c.5 2.6 1.3 4.6 2.6 6.4z" fill="#ffb9d6" stroke="#c9588f" stroke-width=".4"/>';
/**
 * Mirrored about x = 16 in the same way as the horns of the helmet.
 */
const DRAGON = `${ANTLER}<g transform="matrix(-1 0 0 1 32 0)">${ANTLER}</g>`;
/**
 * Drawn over the head as `extra`, but below the separate eyes layer.
 */
const PATCH =
  '<path d="M10.6 13.8l11 1.8" stroke="#2c2340" stroke-width=".7"/><ellipse cx="18.3" cy="15.8" rx="2" ry="1.9" fill="#2c2340"/>';

/** The main hero. Its shoot action loops for the whole volley. */
const player = (...look: Parameters<typeof person>): Figure => ({
  ...person(...look),
  actions: { ...actions, shoot: 'volley' },
});

/**
 * Keys are `hero_` with the id from the hero table, or `hero_0_` with the id of a costume, so a
 * new row in either table needs an entry here. The main hero and the costumes go through `player`
 * to get the looping volley. `hero_1` is a dog and bypasses `person`, so it must bring its own
 * `bullet` bone, without which the hero test fails, and it hangs the legs, tail and bone it
 * carries on its own pivots.
 */
export const heroes: Record<string, Figure> = {
  hero_0: player('prince', { tool: sword() }),
  hero_0_1: player('man-firefighter', { tool: sword('#ff7a2e') }),
  hero_0_2: player('ninja', { tool: sword('#ffd83a'), torso: { all: '#5a48b0' }, extra: BAND }),
  hero_0_3: player('man-elf', { tool: sword('#4fd07a'), torso: { blue: '#2fa37a', purple: '#2fa37a' } }),
  hero_0_4: player('man-pilot', { tool: sword('#4fb8f5'), torso: { purple: '#2f78c8', blue: '#2f78c8' } }),

  hero_1: {
    scale: 3,
    bones: {
      body: { at: [15, 30] },
      legLeft: { parent: 'body', at: [14, 22] },
      legRight: { parent: 'body', at: [21, 22] },
      tail: { parent: 'body', at: [25, 14], loose: 0.4, hang: [0.7, 0.7] },
      eyes: { parent: 'body', at: [8.3, 9.7] },
      weapon: { parent: 'body', at: [5, 14], loose: 0.2 },
      bullet: { parent: 'weapon', at: [4, 12] },
    },
    layers: {
      tail: { art: cut('dog', '1-3') },
      legLeft: { art: cut('dog', '10-14') },
      legRight: { art: cut('dog', '4-9') },
      body: { art: cut('dog', '0 15-32 36-39') },
      eyes: { art: cut('dog', '33-34'), blinks: true },
      weapon: { art: piece('bone', { x: 4.5, y: 15.5, size: 11, turn: 40 }) },
    },
    actions,
  },
  hero_2: person('man-juggling', {
    face: 'man-bald',
    tool: tools.meat,
    torso: { grey: '#f0883a', purple: '#8a4a2a' },
    scale: 3.7,
  }),
  hero_3: person('man-superhero', { face: 'man-beard', tool: tools.stoneAxe, torso: { all: '#a8683a' } }),
  hero_4: person('man-cook'),
  hero_5: person('man-juggling', { face: 'clown-face', tool: tools.card }),
  hero_6: person('man-guard', {
    face: 'man-beard',
    hat: HELMET,
    tool: tools.axe,
    torso: { red: '#4a80c0', pink: '#4a80c0' },
  }),
  hero_7: person('princess', {
    tool: tools.fan,
    extra: piece('cherry-blossom', { x: 20.5, y: 7.5, size: 7 }),
    torso: { purple: '#e8558f' },
  }),
  hero_8: person('ninja', { tool: tools.star }),
  hero_9: person('woman-mage'),
  hero_10: person('woman-mage', { face: 'rabbit-face', torso: { blue: '#f0482e' }, arm: { blue: '#ff7a2e' } }),
  hero_11: person('woman-elf', { tool: tools.bow, torso: { purple: '#4aa84f' } }),
  hero_12: person('man-genie', { tool: tools.lamp }),
  hero_13: person('man-detective', {
    tool: tools.telescope,
    extra: PATCH,
    torso: { purple: '#3f8f78', blue: '#3f8f78' },
  }),
  hero_14: person('man-guard', {
    tool: tools.hammer,
    hat: HELM,
    torso: { red: '#e4e2f5', pink: '#e4e2f5' },
    scale: 3.6,
  }),
  hero_15: person('princess', {
    tool: tools.shell,
    hair: { orange: '#2fb8b0', yellow: '#2fb8b0', red: '#2fb8b0' },
    torso: { purple: '#3f8fe0' },
  }),
  hero_16: person('person-with-skullcap', {
    face: 'man-bald',
    tool: tools.beads,
    torso: { red: '#f58a2a', pink: '#f58a2a' },
  }),
  hero_17: person('mechanic'),
  hero_18: person('man-singer'),
  hero_19: person('woman-mage', { tool: tools.crystal, torso: { blue: '#8a5ce8' }, hair: { blue: '#8a5ce8' } }),
  hero_20: person('man-supervillain', { tool: tools.bomb }),
  hero_21: person('man-superhero', {
    face: 'man-white-hair',
    tool: sword('#6fc8ff'),
    torso: { pink: '#8fc4f0', red: '#5a90d0' },
  }),
  hero_22: person('woman-superhero', {
    tool: tools.lance,
    torso: { blue: '#2fa860', pink: '#f5b030', red: '#f5b030' },
  }),
  hero_23: person('woman-vampire', { tool: tools.yarn }),
  hero_24: person('man-artist'),
  hero_25: person('person-with-skullcap', { face: 'child', tool: tools.ring, scale: 3.1 }),
  hero_26: person('woman-elf', { tool: tools.gem, extra: DRAGON, torso: { purple: '#2f9fc8' } }),
};
