/*
 * Draws the portraits, element flags, costume tabs and stars and exports them as one set of named
 * pictures. Art for a person, costume, beast or element comes from imported builders; the helpers
 * here turn it into a picture of a given size, either directly with art.picture or by writing SVG
 * text around it. The default export runs through lists of ids, passes the art for each to a
 * helper and files the result under a set name and the id.
 */
import type { Art } from '#art/Art';
import { BEAST_IDS, beast } from '#art/beasts';
import { ELEMENTS, type Element, INK } from '#art/colours';
import { element, MAGIC } from '#art/elements';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { type Picture, pictures } from '#art/picture';
import { fade } from '#art/shapes';
import { costume, hero } from './_portraits.ts';

/** Player avatars, by the name suffix in the avatar table. */
const FACES: Record<string, Art> = {
  0: hero(0),
  ...Object.fromEntries(range(1, 26).map((id) => [id, hero(id)])),
  ...Object.fromEntries(range(1, 4).map((id) => [`0_${id}`, costume(id)])),
};
/**
 * Drives the four hero sets in the export. FACES spells out the same range for itself, so a new
 * hero id has to be added in both places to get an avatar too.
 */
const HEROES = range(1, 26);
const COSTUMES = range(1, 4);

const portrait = (art: Art): Picture => art.picture(96, 96, { margin: 1 });
const small = (art: Art): Picture => art.picture(64, 64, { margin: 1 });
/**
 * The scale comes after the spread, so 1 replaces whatever scale art.picture put into the result.
 */
const large = (art: Art): Picture => ({ ...art.picture(200), scale: 1 });

/** Head and shoulders on a sky background, in a rounded tile. */
function avatar(art: Art): Picture {
  // The sky is a plain 88 by 88 square. The clip path rounds the corners of the sky and the
  // portrait together, so parts of the figure that reach past the tile are cut off.
  const { def, fill } = fade(['#5aa6fb', '#bfe4ff']);
  return {
    width: 88,
    height: 88,
    svg: `${def}<clipPath id="tile"><rect width="88" height="88" rx="18"/></clipPath>
      <g clip-path="url(#tile)"><path d="M0 0H88V88H0Z" fill="${fill}"/>${art.in(46, 50, 88, 80)}</g>`,
  };
}

/** A small shield in the colour of an element. */
function badge(name: Element, size: number): Picture {
  const { light, base, deep } = ELEMENTS[name];
  const { def, fill } = fade([light, base]);
  // The shield outlines are drawn on a 48 unit grid and scaled to the wanted size: 44 gives about
  // 0.92 and 56 gives about 1.17. New shapes inside the group must use the same grid.
  const scale = size / 48;
  return {
    width: size,
    height: size,
    svg: `<g transform="scale(${scale})">${def}<path d="M24 1L44 8V24Q44 39 24 47Q4 39 4 24V8Z" fill="${deep}"/><path d="M24 4L41 10V24Q41 36 24 43.5Q7 36 7 24V10Z" fill="${fill}"/>
      ${element(name).outline('#fff', 0.07).in(24, 23, 27)}</g>`,
  };
}

/** A coloured band behind the name of an element. */
function band(name: Element, width: number, height: number): Picture {
  const { light, base, deep } = ELEMENTS[name];
  const { def, fill } = fade([light, base]);
  // Half the height makes the ends full half circles. At 80 by 44 the radius is 22 and the borders
  // are 20 and 24. The inner band is 38 high with radius 19, so it stays fully round, and it
  // leaves 2 units of the deep colour above but 4 below, which reads as a thick lower edge.
  const round = height / 2;
  return {
    width,
    height,
    borders: [round - 2, round + 2, round - 2, round + 2],
    svg: `${def}<rect width="${width}" height="${height}" rx="${round}" fill="${deep}"/><rect x="2" y="2" width="${width - 4}" height="${height - 6}" rx="${round - 3}" fill="${fill}"/>`,
  };
}

/** The tab of a costume's skill; the selected one is bright. */
function tab(id: number, chosen: boolean): Picture {
  const { def, fill } = fade(chosen ? ['#ffdb78', '#ff9b2a'] : ['#7a68b8', '#4b3c78']);
  return {
    width: 84,
    height: 84,
    svg: `${def}<rect width="84" height="84" rx="18" fill="${fill}"/><rect x="2.5" y="2.5" width="79" height="79" rx="16" fill="none" stroke="#fff" stroke-width="3" opacity="${chosen ? 0.7 : 0.25}"/>
      <g opacity="${chosen ? 1 : 0.75}">${costume(id).in(42, 43, 68)}</g>`,
  };
}

/** Star colours, one per row of stars. */
const STARS = [
  emoji('star'),
  emoji('star').repaint({ yellow: '#f2649c', orange: '#f2649c' }),
  emoji('star').repaint({ yellow: '#a05cf6', orange: '#a05cf6' }),
];

/**
 * FACES supplies the keys of both avatar sets, so they cover the same faces, including keys such
 * as 0_2 for a costume. In fashion_role_icon the id 0 is falsy and so selects hero(0) instead of a
 * costume. Star rows count from 1, hence row - 1 as the index into STARS.
 */
export default pictures({
  ...icons(
    'heroIcon',
    each(HEROES, (id) => portrait(hero(id))),
  ),
  ...icons(
    'heroUseSkillIcon',
    each(HEROES, (id) => portrait(hero(id))),
  ),
  ...icons(
    'heroSummonIcon',
    each(HEROES, (id) => small(hero(id))),
  ),
  ...icons(
    'heroIconBig',
    each(HEROES, (id) => large(hero(id))),
  ),
  ...icons(
    'playerIcon',
    each(Object.keys(FACES), (key) => avatar(FACES[key] as Art)),
  ),
  ...icons(
    'PlayerAvatar',
    each(Object.keys(FACES), (key) => portrait(FACES[key] as Art)),
  ),
  ...icons(
    'fashion_role_icon',
    each([0, ...COSTUMES], (id) => portrait(id ? costume(id) : hero(0))),
  ),
  ...icons(
    'fashion_icon',
    each(COSTUMES, (id) => large(costume(id))),
  ),
  ...icons(
    'fashionFangIcon',
    each(COSTUMES, (id) => tab(id, false)),
  ),
  ...icons(
    'fashionFangSellectIcon',
    each(COSTUMES, (id) => tab(id, true)),
  ),
  ...icons(
    'fashion_flagBg',
    each(MAGIC, (name) => band(name, 80, 44)),
  ),
  ...icons(
    'fashion_flagSmallBg',
    each(MAGIC, (name) => band(name, 60, 32)),
  ),
  ...icons(
    'attr_icon',
    each(MAGIC, (name) => element(name).outline('#fff', 0.06).picture(40, 40, { margin: 0 })),
  ),
  ...icons(
    'attr_bigFlag',
    each(MAGIC, (name) => element(name).outline('#fff', 0.05).picture(88)),
  ),
  ...icons(
    'heroFlag',
    each(MAGIC, (name) => badge(name, 44)),
  ),
  ...icons(
    'heroFlagKuang',
    each([...MAGIC, 'Physics'] as const, (name) => badge(name, 56)),
  ),
  ...icons(
    'hero_star',
    each([1, 2, 3], (row) => (STARS[row - 1] as Art).outline(INK, 0.07).picture(32, 32, { margin: 0, shadow: false })),
  ),
  ...icons(
    'beastIcon',
    each(BEAST_IDS, (id) => portrait(beast(id))),
  ),
  ...icons(
    'beastIconBig',
    each(BEAST_IDS, (id) => large(beast(id))),
  ),
});
