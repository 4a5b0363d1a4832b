/*
 * Draws tier emblems, title plates, leaderboard rows, podiums and rank marks, and exports them
 * under their icon names. The colours of most pictures come from METALS through metal, which takes
 * a tier, or metalOfRank, which takes a place on the leaderboard. Both count from 1. The title
 * plates get their ids and names from the Title table, so a new row there yields a new picture.
 */
import { type Art, shape } from '#art/Art';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { lettering } from '#art/lettering';
import { type Picture, pictures } from '#art/picture';
import { banner, fade, jewel, solid } from '#art/shapes';
import Titles from '../../tableJsons/Title.ts';

type Trio = readonly [light: string, base: string, deep: string];

/** Bronze, silver, gold, platinum, diamond, star diamond, master. */
const METALS: readonly Trio[] = [
  ['#f2c196', '#c07a45', '#74401c'],
  ['#ffffff', '#b9bcd2', '#6d7091'],
  ['#fff0a0', '#f7bd32', '#a8660a'],
  ['#e2fff8', '#7fd6c8', '#2f8079'],
  ['#d2f0ff', '#4fb0f7', '#1d5cb5'],
  ['#f0d5ff', '#a966f5', '#5723a8'],
  ['#ffd0b0', '#f2513f', '#941728'],
];

/**
 * Tiers start at 1, so tier 3 reads index 2, gold. The argument must lie between 1 and 7: the cast
 * hides the undefined that another number would give.
 */
const metal = (tier: number): Trio => METALS[tier - 1] as Trio;

/** A tier's shield. Higher tiers add wings, a crown and a star. */
function emblem(tier: number): Art {
  const colours = metal(tier);
  const [light, , deep] = colours;
  // The body is layered from back to front: a dark rim, the coloured face, a pale left half for
  // shine and a darker inner field. Tiers 1 to 3 carry a star in the middle, tiers 4 and up a
  // jewel.
  let art = shape(
    `${solid('M16 1L29 6V17Q29 26 16 31.5Q3 26 3 17V6Z', [colours[1], deep])}${solid('M16 3.6L26.6 7.6V17Q26.6 24.4 16 29Q5.4 24.4 5.4 17V7.6Z', colours)}
    <path d="M16 3.6V29Q5.4 24.4 5.4 17V7.6Z" fill="#fff" opacity=".25"/><path d="M16 6.6L23.8 9.6V17Q23.8 22.6 16 26.2Q8.2 22.6 8.2 17V9.6Z" fill="${deep}" opacity=".5"/>`,
    3,
    1,
    26,
    30.5,
  ).with(tier < 4 ? emoji('star').repaint({ yellow: light, orange: colours[1] }) : jewel(colours), {
    y: 0.48,
    size: 0.46,
  });
  if (tier >= 2) {
    const wing = emoji('wing').repaint({ grey: colours[1] });
    // Wings grow with the tier, from 0.6 at tier 2 to 0.85 at tier 7. The positions 1.08 and -0.08
    // lie equally far from the centre at 0.5, so the flipped wing mirrors the other.
    const size = 0.5 + tier * 0.05;
    art = art
      .with(wing, { x: 1.08, y: 0.4, size, behind: true })
      .with(wing.flip(), { x: -0.08, y: 0.4, size, behind: true });
  }
  // The additions build up: tier 5 has the crown, tier 6 also the sparkles, and tier 7 all of
  // these with fire behind.
  if (tier >= 5) art = art.with(emoji('crown'), { y: 0.02, size: 0.36 });
  if (tier >= 6) art = art.with(emoji('sparkles'), { x: 0.82, y: 0.82, size: 0.3 });
  return tier === 7 ? art.with(emoji('fire').stretch(1.5, 1), { y: 0.36, size: 1.06, behind: true }) : art;
}

/** A title plate. Titles 1 to 7 are for reaching a tier, the others for winning a week in it. */
function title(id: number, name: string): Picture {
  // Title ids start at 500001. Id 500009 gives 9, which is above 7, so it is a winner's title of
  // tier 9 - 7 = 2, silver. With seven metals the ids may run up to 500014.
  const number = id - 500000;
  const best = number > 7;
  const tier = best ? number - 7 : number;
  const colours = metal(tier);
  const word = lettering(name, ['#ffffff', colours[0]], colours[2]);
  // Winners' plates are 8 units taller and their banner lies 8 lower, 44 instead of 36, which
  // makes room for the larger crown above it.
  const ground = banner(colours, 56).in(100, best ? 44 : 36, 196, 60);
  const above = best
    ? emoji('crown').in(100, 14, 34)
    : emoji('star').repaint({ yellow: colours[0], orange: colours[1] }).in(100, 11, 24);
  // SVG paints in text order, so the star or crown lies over the banner and the lettering over
  // both.
  return { width: 200, height: best ? 74 : 66, svg: ground + above + word.in(100, best ? 44 : 36, 128, 36) };
}

/** The background of a leaderboard row. The player's own is golden. */
function row(colours: readonly [top: string, bottom: string, line: string]): Picture {
  // The third colour is for the frame line, so it is left out of the gradient.
  const { def, fill } = fade(colours.slice(0, 2));
  return {
    width: 80,
    height: 80,
    borders: 24,
    svg: `${def}<rect x="1.5" y="1.5" width="77" height="77" rx="18" fill="${fill}" stroke="${colours[2]}" stroke-width="3"/>`,
  };
}
const OWN = ['#fff3c4', '#ffd873', '#e79a20'] as const;
const BOARDS = [
  ['#fffdf6', '#f6e6c8', '#e0c08c'],
  ['#f4fff0', '#d8f0c8', '#a5cf8a'],
  ['#f5f8ff', '#d4e4fb', '#98bde8'],
  ['#fbf5ff', '#e8d6fa', '#c3a0e6'],
] as const;

/** Gold, silver and bronze for the first three. */
const TOP_METALS = [metal(3), metal(2), metal(1)];
const MEDALS = ['1st-place-medal', '2nd-place-medal', '3rd-place-medal'];
/**
 * Ranks run opposite to tiers: rank 1 takes gold, tier 3, and rank 3 takes bronze, tier 1. The
 * argument must be 1, 2 or 3.
 */
const metalOfRank = (number: number): Trio => TOP_METALS[number - 1] as Trio;

/** The podium of rank 1, 2 or 3. */
function podium(number: number): Picture {
  const [light, base, deep] = metalOfRank(number);
  const { def, fill } = fade([light, base]);
  // First place stands tallest: 130, then 110 and 90. The numeral follows the height; for 130 its
  // centre is at 85 and its box is 74 high.
  const height = 150 - number * 20;
  return {
    width: 200,
    height,
    svg: `${def}<path d="M8 26H192V${height - 8}Q192 ${height} 184 ${height}H16Q8 ${height} 8 ${height - 8}Z" fill="${deep}"/><path d="M14 28H186V${height - 10}H14Z" fill="${fill}"/>
      <ellipse cx="100" cy="26" rx="98" ry="24" fill="${deep}"/><ellipse cx="100" cy="22" rx="98" ry="22" fill="${fill}"/><ellipse cx="100" cy="21" rx="72" ry="14" fill="#fff" opacity=".4"/>
      ${lettering(String(number), ['#ffffff', light], deep).in(100, (height + 40) / 2, 60, height - 56)}`,
  };
}

/**
 * Two sets share the prefix back, but their keys differ, 1 to 4 and me1 to me4, so neither
 * replaces the other. Tier 1 has no wings and gets a margin of 24, which keeps its bare shield
 * smaller than the others. In wuhui_rankBg2 number 4 must bypass metalOfRank, which has three
 * metals.
 */
export default pictures({
  ...icons(
    'rankLvIcon',
    each(range(1, 7), (tier) => emblem(tier).picture(140, 140, { margin: tier === 1 ? 24 : 2 })),
  ),
  ...icons('title_icon', Object.fromEntries(Titles.rows.map(({ id, name }) => [id, title(id, name)]))),
  ...icons(
    'back',
    each(range(1, 4), (board) => row(BOARDS[board - 1] as (typeof BOARDS)[0])),
  ),
  ...icons(
    'back',
    each(['me1', 'me2', 'me3', 'me4'], () => row(OWN)),
  ),
  ...icons('wuhui_rankBg1', { 0: row(OWN), 1: row(BOARDS[3]) }),
  ...icons(
    'wuhui_rankBg2',
    each(range(1, 4), (number) =>
      number === 4 ? row(BOARDS[3]) : row(['#ffffff', metalOfRank(number)[0], metalOfRank(number)[1]]),
    ),
  ),
  ...icons('wuhui_rankDiZuo', each(range(1, 3), podium)),
  ...icons(
    'wuhui_rankIocn1',
    each(range(1, 3), (number) =>
      emoji('crown')
        .repaint({ yellow: metalOfRank(number)[1], orange: metalOfRank(number)[1] })
        .picture(72),
    ),
  ),
  ...icons(
    'wuhui_rankIocn2',
    each(range(1, 3), (number) => emoji(MEDALS[number - 1] as string).picture(64)),
  ),
});
