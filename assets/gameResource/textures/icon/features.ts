/*
 * Draws the pictures for feature buttons, shop packs, talents, banners, the altar, tabs, rules
 * pages and chat emoji. Tables map ids or names to art, and drawing functions turn a quality's
 * colours into SVG markup. The export walks the tables and id ranges and renders each entry at the
 * size of its icon set. Several pieces, such as the gem, are defined once and used in many
 * pictures, so a change to one shows in all of them.
 */
import { type Art, shape } from '#art/Art';
import { quality, type Tone } from '#art/colours';
import { emoji } from '#art/emoji';
import { each, icons, range } from '#art/icons';
import { lettering } from '#art/lettering';
import { type Picture, pictures } from '#art/picture';
import { chest, crystal, fade, pouch, solid } from '#art/shapes';
import { hero } from './_portraits.ts';

/** Feature icons, by `SystemUnlock` id. */
const FEATURES: Record<number, Art> = {
  1: emoji('envelope'),
  2: chest(['#e2a45c', '#b5702e', '#7a4318']),
  3: emoji('shopping-bags'),
  4: emoji('wrapped-gift'),
  5: emoji('clipboard'),
  6: emoji('love-letter'),
  7: emoji('castle'),
  8: emoji('broom'),
  10: emoji('crossed-swords'),
  11: emoji('classical-building'),
  12: emoji('japanese-castle'),
  13: emoji('world-map'),
  14: emoji('moai'),
  15: emoji('high-voltage'),
  16: emoji('beer-mug'),
  17: emoji('chart-increasing'),
  18: emoji('triangular-flag'),
  19: emoji('party-popper'),
  20: emoji('money-with-wings'),
  21: emoji('label'),
  22: emoji('red-envelope'),
  23: emoji('trophy'),
  24: emoji('seedling'),
  25: emoji('busts-in-silhouette'),
  26: emoji('military-medal'),
  27: emoji('compass'),
  28: emoji('shield'),
  29: emoji('kimono'),
  30: emoji('backpack'),
  31: emoji('speech-balloon'),
  32: emoji('megaphone'),
  33: emoji('open-book'),
  34: emoji('slot-machine'),
  35: emoji('memo'),
  10001: emoji('performing-arts'),
  10002: emoji('ferris-wheel'),
};

/**
 * Shared by the shop packs, the banners and the rules pages, so the currency looks the same in
 * each.
 */
const gem = emoji('gem-stone').repaint({ blue: '#25b85c' });
/**
 * Later spots are painted over earlier ones. The lists therefore run from the back, with a small
 * y, to the front, so that the lowest gem covers the ones behind it.
 */
const pile = (...spots: [x: number, y: number, size: number][]): Art =>
  shape(spots.map(([x, y, size]) => gem.in(x, y, size)).join(''));

/** Diamond packs of the shop, from smallest to largest. */
const DIAMONDS: Record<number, Art> = {
  8: pile([10, 19, 14], [22, 22, 12]),
  9: pile([8, 12, 13], [23, 13, 14], [15, 23, 16]),
  10: pile([16, 7, 13], [7, 16, 14], [25, 16, 14], [16, 23, 17]),
  11: pouch(['#b5f08a', '#4db648', '#256f2b'])
    .with(gem, { y: 0.64, size: 0.54 })
    .with(gem, { x: 0.08, y: 0.88, size: 0.36 })
    .with(gem, { x: 0.92, y: 0.9, size: 0.3 }),
  12: emoji('basket').with(pile([16, 6, 13], [7, 12, 13], [25, 12, 13], [16, 15, 15]), { y: 0.16, size: 0.9 }),
  13: chest(['#ffe99a', '#f5b52a', '#b5700c'], ['#fff', '#ffc23a'], true).with(
    pile([16, 5, 12], [6, 12, 13], [26, 12, 13], [16, 14, 15]),
    { y: 0.12, size: 0.92 },
  ),
};

/**
 * Each entry is exported twice, in colour and in grey, under the same key.
 */
const TALENTS: Record<string, Art> = {
  attack: emoji('dagger'),
  hp: emoji('red-heart'),
  attackRate: emoji('crossed-swords'),
  hpRate: emoji('growing-heart'),
  bulletNum: emoji('bow-and-arrow'),
  bonus: emoji('star'),
  addHero: hero(11),
};

/** A wide banner with pictures on the right and space for text on the left. */
function plate({ light, base, deep }: Tone, things: Art[], width = 620, height = 150): Picture {
  // The markup in def has to stand in the same SVG as the shapes that use fill, because it defines
  // the gradient that fill refers to.
  const { def, fill } = fade([light, base], true);
  // Things run from right to left, each smaller than the one before, and every second one sits 8
  // higher. At 620 by 150 the first is at x 544, y 75 with a box of 104 by 116, the second at x
  // 450, y 67 with 90 by 104, and the third at x 356, y 75 with 76 by 92.
  const drawn = things.map((thing, i) =>
    thing.in(width - 76 - i * 94, height / 2 - (i % 2) * 8, 104 - i * 14, height - 34 - i * 12, i % 2 ? -10 : 6),
  );
  // The deep rectangle starts 6 lower than the face and has the same height, which leaves a lip of
  // 6 along the bottom. SVG paints later shapes on top, so the list is reversed to put the first
  // and largest thing in front. Reversing in place does no harm, since drawn is used only here.
  return {
    width,
    height,
    scale: 0.8,
    svg: `${def}<rect y="6" width="${width}" height="${height - 6}" rx="22" fill="${deep}"/><rect width="${width}" height="${height - 6}" rx="22" fill="${fill}"/>
      <path d="M${width - 250} 0H${width - 130}L${width - 210} ${height - 6}H${width - 330}Z" fill="#fff" opacity=".16"/>
      <rect x="3" y="3" width="${width - 6}" height="${height - 12}" rx="19" fill="none" stroke="#fff" stroke-width="3" opacity=".5"/>${drawn.reverse().join('')}`,
  };
}

const STAMINA = emoji('high-voltage');
/**
 * The position gives the icon id, starting at 1, and the first number of a row is the quality that
 * colours the banner: id 2 uses quality 2 and id 3 uses quality 1. The first thing in a row is
 * drawn largest, at the far right. The same rows are exported in two sizes.
 */
const FUNDS: [tone: number, things: Art[]][] = [
  [0, [STAMINA, emoji('compass'), gem]],
  [2, [emoji('beer-mug'), hero(12), gem]],
  [1, [emoji('chart-increasing'), emoji('sports-medal'), gem]],
  [3, [emoji('world-map'), emoji('triangular-flag'), gem]],
];
/**
 * Rows work as in FUNDS, with ids 1 to 3, but hold two things each.
 */
const PROGRAMME: [tone: number, things: Art[]][] = [
  [1, [emoji('clipboard'), emoji('star')]],
  [3, [emoji('wrapped-gift'), gem]],
  [0, [emoji('spiral-calendar'), emoji('chestnut')]],
];
/**
 * Without a width and height it passes undefined on, so the defaults of plate apply and the banner
 * is 620 by 150.
 */
const plates = (rows: typeof FUNDS, width?: number, height?: number) =>
  each(range(1, rows.length), (id) => {
    const [tone, things] = rows[id - 1] as (typeof rows)[0];
    return plate(quality(tone), things, width, height);
  });

/** The altar. Higher ranks add a crystal and flames. */
function altar(rank: number): Art {
  // Ranks count from 1 and qualities from 0, so rank 1 has the colours of quality 0.
  const { light, base, deep } = quality(rank - 1);
  // The last four numbers are the view box: it starts at 1, 15 and measures 30 by 16, which fits
  // the steps exactly. The fractions passed to with below relate to this box, not to a full square
  // of 32.
  const steps = shape(
    `${solid('M1 26H31V31H1Z', ['#c9c4da', '#7d7799'])}${solid('M4 21H28V26H4Z', ['#e4e0f0', '#9a94b5'])}${solid('M8 15H24L25.5 21H6.5Z', ['#f4f1fc', '#b3adcb'])}
    <path d="M4 26H28M6.5 21H25.5" stroke="${base}" stroke-width="1.4"/>`,
    1,
    15,
    30,
    16,
  );
  // The negative y lifts the crystal above the steps. Its size grows with the rank, from 0.67 at
  // rank 1 to 0.82 at rank 4.
  const lit = steps.with(crystal([light, base, deep]).glow(light, 0.12), { y: -0.42, size: 0.62 + rank * 0.05 });
  if (rank === 1) return lit;
  const fire = emoji('fire').repaint({ red: base, orange: base, yellow: light });
  const fires = lit.with(fire, { x: 0.1, y: 0.52, size: 0.26 }).with(fire, { x: 0.9, y: 0.52, size: 0.26 });
  // Ranks 2 and 3 have the crystal and two flames, and rank 4 adds the crown.
  return rank < 4 ? fires : fires.with(emoji('crown'), { y: 0.02, size: 0.3 });
}
const LEAVES = ['herb', 'leafy-green', 'leaf-fluttering-in-wind', 'four-leaf-clover'];
/**
 * Both arguments count from 1. Rank 3 with number 4 gives the four-leaf clover in the colours of
 * quality 2. The rank changes only the colour, the number only the shape.
 */
const leaf = (rank: number, number: number): Art => {
  const { base } = quality(rank - 1);
  return emoji(LEAVES[number - 1] as string).repaint({ green: base, yellow: base });
};

/** The altar's background, stretched over the screen. */
function sky(rank: number): Picture {
  // Ranks above 5 reuse the colours of rank 5.
  const { light, deep } = quality(Math.min(rank, 5) - 1);
  // Drops the leading # of the colour, because the id is itself written after a # in the url
  // reference below. Using the colour gives skies with different deep colours different gradient
  // ids.
  const id = `sky${deep.slice(1)}`;
  return {
    width: 375,
    height: 600,
    scale: 0.5,
    svg: `<radialGradient id="${id}" cx=".5" cy=".45" r=".8"><stop stop-color="${light}"/><stop offset=".6" stop-color="${deep}"/><stop offset="1" stop-color="#241a45"/></radialGradient><path d="M0 0H375V600H0Z" fill="url(#${id})"/>`,
  };
}

/** One of three joined tabs. The outer ones have a rounded end. */
function tab(end: boolean, lit: boolean): Picture {
  const { def, fill } = fade(lit ? ['#ffdb78', '#ff9b2a'] : ['#c9b48c', '#a08a60']);
  // The rounded end is on the right, with a radius of 20. The left edge is always straight, so
  // that it can meet its neighbour.
  const path = end ? 'M0 0H64Q84 0 84 20V44Q84 64 64 64H0Z' : 'M0 0H84V64H0Z';
  // Borders go top, right, bottom, left. The right one is 28 to keep the rounded corner out of the
  // stretched part, while the straight left side needs only 10. The highlight stops at 64 on an
  // end tab, where the curve begins.
  return {
    width: 84,
    height: 64,
    borders: [24, 28, 24, 10],
    svg: `${def}<path d="${path}" fill="${fill}"/><path d="M4 4H${end ? 64 : 80}" stroke="#fff" stroke-width="4" opacity=".45" stroke-linecap="round"/><path d="M0 0V64" stroke="#7a4b12" stroke-width="2" opacity=".35"/>`,
  };
}

/**
 * A title ribbon: two notched tails in the deep colour, partly covered by a lighter band.
 */
function ribbon({ light, base, deep }: Tone): Picture {
  const { def, fill } = fade([light, base]);
  // The side borders of 60 match the width of the tails, so a longer title stretches only the 140
  // in the middle and the notches keep their shape.
  return {
    width: 260,
    height: 64,
    borders: [24, 60, 24, 60],
    svg: `${def}<path d="M0 12H60V62H0L18 37ZM260 12H200V62H260L242 37Z" fill="${deep}"/><rect x="26" width="208" height="54" rx="12" fill="${fill}"/><rect x="29" y="3" width="202" height="48" rx="9" fill="none" stroke="#fff" stroke-width="3" opacity=".45"/>`,
  };
}

/** An illustrated page of a rules panel. */
function page({ light, base }: Tone, ...things: [art: Art, x: number, y: number, size: number][]): Picture {
  const { def, fill } = fade([light, base]);
  // Positions and sizes are in the units of the 520 by 320 page. Things are painted in the order
  // given, so a later one covers an earlier one, as the bullseye does on the golem.
  return {
    width: 520,
    height: 320,
    scale: 0.9,
    svg: `${def}<rect width="520" height="320" rx="24" fill="${fill}"/><ellipse cx="260" cy="290" rx="220" ry="40" fill="#fff" opacity=".22"/>
      ${things.map(([art, x, y, size]) => art.in(x, y, size)).join('')}`,
  };
}

/**
 * The second rules page uses it once whole and twice more, small and turned, as pieces broken off.
 */
const golem = emoji('rock').repaint({ grey: '#e0303c' });
/**
 * Green for up and red for down. The repaint replaces only the blue of the emoji.
 */
const arrow = (up: boolean): Art =>
  emoji(up ? 'up-arrow' : 'down-arrow').repaint(up ? { blue: '#3fae58' } : { blue: '#e8452c' });

/** Chat emoji. */
const CHAT =
  'grinning-face-with-big-eyes face-with-tears-of-joy smiling-face-with-heart-eyes smiling-face-with-sunglasses star-struck winking-face-with-tongue thinking-face smirking-face pleading-face loudly-crying-face angry-face exploding-head sleeping-face partying-face face-screaming-in-fear thumbs-up clapping-hands red-heart'.split(
    ' ',
  );

/**
 * Tables are walked by their keys, so a gap such as the missing feature 9 needs no handling. Lists
 * read by position need a range that fits their length: 18 for CHAT and 4 for LEAVES. The large
 * altar spreads the finished picture first, so that its own scale replaces the one from picture.
 * The ribbons pass 2 to 4 straight to quality, without the shift by one that altar ranks have.
 */
export default pictures({
  ...icons(
    'systemIcon',
    each(Object.keys(FEATURES), (id) => (FEATURES[Number(id)] as Art).picture(84)),
  ),
  ...icons(
    'shopIcon',
    each(Object.keys(DIAMONDS), (id) => (DIAMONDS[Number(id)] as Art).picture(130)),
  ),
  ...icons(
    'trainIcon',
    each(Object.keys(TALENTS), (kind) => (TALENTS[kind] as Art).picture(72)),
  ),
  ...icons(
    'trainIcon_gray',
    each(Object.keys(TALENTS), (kind) => (TALENTS[kind] as Art).grey().picture(72)),
  ),
  ...icons('fundationPlaneBgIcon', plates(FUNDS)),
  ...icons('fundationPlaneIcon', plates(FUNDS, 700, 220)),
  ...icons('newPlayerActiveItemBg', plates(PROGRAMME, 620, 170)),
  ...icons(
    'jitanIcon',
    each(range(1, 4), (rank) => altar(rank).picture(160)),
  ),
  ...icons(
    'jitanIcon_1',
    each(range(1, 4), (rank) => ({ ...altar(rank).picture(280), scale: 1.2 })),
  ),
  ...icons('jitanBg', each(range(1, 5), sky)),
  ...Object.assign(
    {},
    ...range(1, 4).map((rank) =>
      icons(
        `shuyeIcon_${rank}`,
        each(range(1, 4), (number) => leaf(rank, number).picture(72)),
      ),
    ),
  ),
  ...icons(
    'explore_titleBg',
    each([2, 3, 4], (number) => ribbon(quality(number))),
  ),
  ...icons('explore_difficulty', {
    light1: tab(true, true),
    light2: tab(false, true),
    dark1: tab(true, false),
    dark2: tab(false, false),
  }),
  ...icons('activityMainIcon', {
    10001: emoji('performing-arts').with(emoji('party-popper'), { x: 0.14, y: 0.84, size: 0.5 }).picture(130),
    10002: emoji('ferris-wheel').with(emoji('key'), { x: 0.84, y: 0.82, size: 0.46 }).picture(130),
  }),
  ...icons('activityNameIcon', {
    10001: lettering('庆典舞会', ['#ffffff', '#ffb3e0'], '#7a1f6a').picture(150, 44, { margin: 0 }),
    10002: lettering('幸运转盘', ['#ffffff', '#ffe08a'], '#8a3a0c').picture(150, 44, { margin: 0 }),
  }),
  ...icons('rulePicIcon_26_1', {
    1: page(
      quality(1),
      [emoji('spiral-calendar'), 190, 160, 190],
      [emoji('ticket').repaint({ yellow: '#f2464e', orange: '#f2464e' }), 380, 120, 120],
      [emoji('ticket').repaint({ yellow: '#f2464e', orange: '#f2464e' }), 390, 210, 120],
    ),
    2: page(
      quality(2),
      [golem, 210, 150, 210],
      [emoji('bullseye'), 250, 130, 84],
      [golem.turn(80), 380, 240, 80],
      [golem.turn(160), 450, 200, 56],
      [emoji('dagger').turn(-90), 390, 90, 90],
    ),
    3: page(quality(0), [emoji('trophy'), 260, 150, 200], [arrow(true), 110, 160, 90], [arrow(false), 410, 160, 90]),
    4: page(
      quality(3),
      [chest(['#ffe99a', '#f5b52a', '#b5700c'], ['#ff9c94', '#b8263a'], true), 200, 180, 200],
      [emoji('crown'), 200, 80, 90],
      [gem, 380, 130, 90],
      [emoji('coin'), 400, 220, 84],
    ),
  }),
  ...icons(
    'emoji',
    each(range(1, 18), (id) => emoji(CHAT[id - 1] as string).picture(80)),
  ),
});
