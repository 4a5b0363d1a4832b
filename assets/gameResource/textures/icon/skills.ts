/*
 * Builds the icons of partner, costume and beast skills and of bullets, and exports them by id.
 * Two tables map a skill id to a function that draws it, mostly by adding one emoji to another;
 * beast icons instead add a badge to the beast's portrait. The export calls these functions and
 * passes the art through finishing helpers such as awake or ball where a set needs them. The plain
 * and the awakened set use the same table, so a change to a skill's drawing reaches both.
 */
import type { Art } from '#art/Art';
import { BEAST_IDS, beast } from '#art/beasts';
import { BULLET_IDS, bullet, orb, RING } from '#art/bullets';
import { INK } from '#art/colours';
import { element } from '#art/elements';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { pictures } from '#art/picture';
import { sunburst } from '#art/shapes';

/**
 * Expects art that leaves its sides free: the wings are centred on the left and right edges, and
 * being behind, they show just where the art does not cover them.
 */
const winged = (art: Art): Art => {
  const wing = emoji('wing').repaint({ grey: '#ffe3a8' });
  return art
    .with(wing, { x: 1, y: 0.4, size: 0.6, behind: true })
    .with(wing.flip(), { x: 0, y: 0.4, size: 0.6, behind: true });
};
/**
 * The explosion is 1.25 times the size of the art, so its points show around the edge.
 */
const burst = (art: Art): Art => art.with(emoji('collision'), { size: 1.25, behind: true });
/**
 * Adds a mark at half size in the lower right. The white outline separates it from art of a
 * similar colour.
 */
const sign = (art: Art, mark: Art): Art => art.with(mark.outline('#fff', 0.07), { x: 0.82, y: 0.8, size: 0.5 });

/** Icons of partner skills, by skill id. */
const SKILLS: Record<number, () => Art> = {
  1: () => emoji('magnifying-glass-tilted-left').with(emoji('bone'), { x: 0.42, y: 0.4, size: 0.42 }),
  2: () => emoji('meat-on-bone').with(emoji('dashing-away'), { x: 0.04, y: 0.1, size: 0.6, turn: 200, behind: true }),
  3: () =>
    emoji('rock')
      .with(emoji('rock').turn(70), { x: 0.1, y: 0.06, size: 0.5 })
      .with(emoji('rock').turn(150), { x: 0.96, y: 0.16, size: 0.36 }),
  4: () => emoji('kitchen-knife').with(emoji('cut-of-meat'), { x: 0.24, y: 0.78, size: 0.56, behind: true }),
  // Three cards form a fan: the outer two lean 24 degrees to either side and lie behind the
  // upright one.
  5: () =>
    emoji('joker')
      .with(emoji('joker'), { x: 0.16, y: 0.56, turn: -24, behind: true })
      .with(emoji('joker'), { x: 0.84, y: 0.56, turn: 24, behind: true }),
  6: () => emoji('cyclone').repaint({ blue: '#9ad6ff' }).with(bullet(6), { size: 0.86 }),
  7: () => sign(emoji('folding-hand-fan'), emoji('red-heart')),
  8: () => emoji('skull').with(emoji('dagger'), { x: 0.7, y: 0.3, size: 0.9 }),
  9: () =>
    emoji('brick')
      .repaint({ orange: '#5fc4f7', red: '#5fc4f7', grey: '#e8faff' })
      .with(emoji('snowflake'), { x: 0.8, y: 0.2, size: 0.5 }),
  10: () => burst(emoji('rabbit-face')),
  // The heart emoji has two reds, so both red and pink are repainted; otherwise part of it would
  // keep its old colour.
  11: () => winged(emoji('red-heart').repaint({ red: '#3fcb8e', pink: '#3fcb8e' })),
  12: () => emoji('cloud-with-lightning'),
  13: () => emoji('bullseye'),
  14: () => emoji('shield').with(emoji('star'), { y: 0.46, size: 0.56 }),
  15: () => sign(emoji('sweat-droplets'), emoji('red-heart')),
  16: () => emoji('prayer-beads').with(emoji('fire'), { x: 0.5, y: 0.4, size: 0.5 }),
  17: () => emoji('tornado').repaint({ grey: '#a9f0c8' }),
  18: () => emoji('rocket'),
  19: () => emoji('banjo').with(emoji('musical-notes').silhouette('#b678ff'), { x: 0.16, y: 0.2, size: 0.5 }),
  20: () => emoji('crystal-ball'),
  21: () => sign(emoji('bomb'), emoji('warning')),
  // The crescent is turned by -40 before the bullet is added with a turn of 40, so the tilt of one
  // does not carry over to the other.
  22: () =>
    emoji('crescent-moon')
      .repaint({ yellow: '#5fd0ff', orange: '#3f9bf5' })
      .turn(-40)
      .with(bullet(21), { size: 0.9, turn: 40 }),
  23: () => emoji('spider-web').repaint({ grey: '#b678ff' }).with(emoji('bust-in-silhouette'), { y: 0.54, size: 0.62 }),
  24: () => emoji('artist-palette').with(emoji('dove'), { x: 0.72, y: 0.24, size: 0.66 }),
  25: () => emoji('sun').with(RING, { size: 0.72 }),
  26: () =>
    emoji('dragon-face')
      .repaint({ green: '#3f9bf5', pink: '#a9dcff', yellow: '#e8faff' })
      .with(emoji('snowflake'), { x: 0.04, y: 0.72, size: 0.46 }),
};

/** Icons of costume skills. */
const COSTUME_SKILLS: Record<number, () => Art> = {
  1: () => emoji('volcano'),
  2: () =>
    emoji('eagle')
      .repaint({ red: '#8f55e6', orange: '#8f55e6', grey: '#e2c8ff' })
      .with(element('Lightning'), { x: 0.2, y: 0.86, size: 0.5 }),
  3: () => emoji('cyclone').repaint({ blue: '#3fcb8e' }).with(bullet(204), { size: 0.84, turn: 40 }),
  4: () => emoji('water-wave').with(emoji('tropical-fish'), { x: 0.66, y: 0.7, size: 0.6 }),
};

/** Badges added to a beast's portrait to form its skill icon. */
const BEAST_SIGNS: Art[] = [
  element('Wind'),
  element('Lightning'),
  element('Fire'),
  element('Ice'),
  emoji('eye'),
  emoji('red-heart'),
  emoji('link'),
  emoji('ice'),
  emoji('crossed-swords'),
  emoji('bow-and-arrow'),
  emoji('moai').repaint({ grey: '#f2704e' }),
  emoji('hundred-points'),
  emoji('handshake'),
  emoji('brick'),
  emoji('shield'),
];

/** Adds the glow of an awakened skill or bullet. */
const awake = (art: Art): Art =>
  art
    .with(sunburst(['#fff0a0', '#ffc23a', '#d98a14']), { size: 1.3, behind: true })
    .with(emoji('sparkles').outline('#fff', 0.05), { x: 0.92, y: 0.06, size: 0.42 });

/**
 * Each id listed here needs an entry in SKILLS. The casts in the export hide a gap from the type
 * checker, and calling the undefined entry would throw while the module loads.
 */
const HEROES = range(1, 26);
/**
 * A margin of 4 for the plain skill and bullet sets; the awakened, sphere and beast sets leave the
 * margin to picture.
 */
const round = { margin: 4 };

/** Puts an icon on a sphere, for use without a frame. */
const ball = (art: Art): Art => orb({ light: '#fffaf0', base: '#f0dcb4', deep: '#b98a4a' }).with(art, { size: 0.74 });

/** Corner badges for the kind of ability: bullet, skill, awakened. */
const TYPES: Art[] = [bullet(0), emoji('high-voltage'), emoji('star')];

/**
 * BEAST_SIGNS and TYPES are read by id - 1, so their order is part of their meaning: beast 5 gets
 * index 4, the eye. Inserting a badge in the middle would shift those of all later beasts. The
 * bulletIcon set covers all of BULLET_IDS, while the two UI sets cover just the hero ids and use
 * the hero id as the bullet id.
 */
export default pictures({
  ...icons(
    'heroSkillIcon',
    each(HEROES, (id) => (SKILLS[id] as () => Art)().picture(76, 76, round)),
  ),
  ...icons(
    'heroSkillAwakeIcon',
    each(HEROES, (id) => awake((SKILLS[id] as () => Art)()).picture(76)),
  ),
  ...icons(
    'heroSkillBulletType',
    each([1, 2, 3], (id) => (TYPES[id - 1] as Art).outline(INK, 0.05).picture(32, 32, { margin: 0, shadow: false })),
  ),
  ...icons(
    'bulletIcon',
    each(BULLET_IDS, (id) => bullet(id).picture(76, 76, round)),
  ),
  ...icons(
    'bulletUIIcon',
    each(HEROES, (id) => ball(bullet(id)).picture(76)),
  ),
  ...icons(
    'bulletAwakeUIIcon',
    each(HEROES, (id) => awake(bullet(id)).picture(76)),
  ),
  ...icons(
    'fashionSkillIcon',
    each([1, 2, 3, 4], (id) => (COSTUME_SKILLS[id] as () => Art)().picture(76, 76, round)),
  ),
  ...icons(
    'beastSkill',
    each(BEAST_IDS, (id) => sign(beast(id), BEAST_SIGNS[id - 1] as Art).picture(76)),
  ),
});
