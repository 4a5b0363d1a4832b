/*
 * Draws bullets, monster shots, beams and bullet trails. Tables map an id or element to a piece of
 * art or a colour, and `named` runs a whole table through one drawing function while putting a
 * folder name before its keys. Bullets and the five looks of one enemy come from lists instead of
 * tables. The default export merges all of these into one flat set.
 */
import { type Art, shape } from '#art/Art';
import { BULLET_IDS, bullet, orb } from '#art/bullets';
import { ELEMENTS, type Element, INK } from '#art/colours';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { solid } from '#art/shapes';
import { enemy } from '../icon/_portraits.ts';

/** A projectile. It is small and fast, so it gets a strong outline. */
const projectile = (art: Art, size = 52): Picture =>
  art.outline(INK, 0.06).picture(size, size, { margin: 0, shadow: false });

/**
 * The path has its tip at y 0 and its rounded base near y 31.5; the last four numbers enclose it,
 * from x 10 to 22 and y 0 to 32.
 */
const thorn = (colours: string[]): Art =>
  shape(solid('M16 0Q22 16 20 30Q16 33 12 30Q10 16 16 0Z', colours, true), 10, 0, 12, 32);

/** Projectiles by monster id. */
const SHOTS: Record<string, Art> = {
  1: thorn(['#d7f79a', '#3fae58']),
  2: emoji('cactus'),
  4: orb({ light: '#e2b4ff', base: '#8a3fe0', deep: '#4a1a8a' }),
  5: emoji('droplet').repaint({ blue: '#6fd14b' }),
  6: emoji('droplet').repaint({ blue: '#f0a020' }),
  9: thorn(['#fff6c8', '#f5a01f']),
  10: emoji('honey-pot'),
  19: emoji('feather'),
  20: emoji('sparkles'),
  21: emoji('bat'),
  23: emoji('feather').repaint({ orange: '#f2464e', red: '#f2464e' }),
  24: emoji('cyclone').repaint({ blue: '#3fcb8e' }),
  25: emoji('high-voltage').repaint({ orange: '#ffd94a', red: '#ffd94a' }),
  26: orb(ELEMENTS.Lightning).with(emoji('high-voltage'), { size: 0.7 }),
  27: emoji('fire'),
  28: orb(ELEMENTS.Fire),
  29: emoji('white-circle').repaint({ purple: '#d8f2ff' }),
  30: emoji('fish'),
  fenlieRankMonster: emoji('rock').repaint({ grey: '#e0303c' }),
};

/**
 * These keys end up under `shot/` together with those of SHOTS, so an id must not occur in both.
 */
const BEAMS: Record<string, string> = { 51: '#b36bff', 52: '#3fcb8e', 53: '#ff6a2e', 54: '#5fd0ff' };

/** A beam; it is stretched to the length needed. */
const beam = (colour: string): Picture => ({
  width: 64,
  height: 40,
  borders: [0, 20, 0, 20],
  svg: `<linearGradient id="beam" x2="0" y2="1"><stop stop-color="${colour}" stop-opacity="0"/><stop offset=".3" stop-color="${colour}"/><stop offset=".5" stop-color="#fff"/><stop offset=".7" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></linearGradient>
    <rect width="64" height="40" rx="20" fill="url(#beam)"/>`,
});

/** A bullet trail: with a round, opaque head on the right, transparent at the tail. */
const streak = (colour: string): Picture => ({
  width: 128,
  height: 24,
  scale: 1,
  svg: `<linearGradient id="tail"><stop stop-color="${colour}" stop-opacity="0"/><stop offset="1" stop-color="${colour}"/></linearGradient>
    <path d="M0 12Q70 0 108 1A20 11 0 0 1 108 23Q70 24 0 12Z" fill="url(#tail)"/><path d="M40 12Q85 7 116 8A8 4 0 0 1 116 16Q85 17 40 12Z" fill="#fff" opacity=".55"/>`,
});
/**
 * `tonesOf` can be called above its declaration because function declarations are hoisted; a const
 * arrow in its place would throw while the module loads.
 */
const STREAKS = { Physics: '#fff6dc', ...tonesOf('Ice', 'Fire', 'Lightning', 'Wind'), All: '#ffd94a' };

/**
 * Takes just the light tone of each element, so `Ice` becomes an entry `Ice` holding
 * `ELEMENTS.Ice.light`.
 */
function tonesOf(...names: Element[]): Record<string, string> {
  return Object.fromEntries(names.map((name) => [name, ELEMENTS[name].light]));
}

/**
 * `draw` receives the value alone: key `51` of BEAMS calls `beam` with '#b36bff' and is stored as
 * `shot/51`. A drawing function that needs a size must therefore be wrapped, as the export does
 * for SHOTS.
 */
const named = <T>(folder: string, all: Record<string, T>, draw: (one: T) => Picture): Record<string, Picture> =>
  Object.fromEntries(Object.entries(all).map(([name, one]) => [`${folder}/${name}`, draw(one)]));

/**
 * Bullets keep the default size of 52, while shots are drawn at 44. Where two spreads hold the
 * same key, the later one wins.
 */
export default pictures({
  ...Object.fromEntries(BULLET_IDS.map((id) => [`bullet/${id}`, projectile(bullet(id))])),
  ...named('shot', SHOTS, (art) => projectile(art, 44)),
  ...Object.fromEntries([1, 2, 3, 4, 5].map((look) => [`shot/fenlie${look}`, projectile(enemy(22, look), 44)])),
  ...named('shot', BEAMS, beam),
  ...named('streak', STREAKS, streak),
});
