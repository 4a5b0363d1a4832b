/*
 * Draws full-page backdrops and the props that go with them, for the map, wheel, tower, challenge,
 * tavern, ball and summon screens. Each function returns a Picture or an Art, and the export at
 * the end gives it its name and size. The backdrops take their size and scale from PAGE and are
 * layered from back to front in one SVG string, so the order inside the string decides what covers
 * what. The islands are built from the same LANDS as the scenery, numbered in the same way.
 */
import { type Art, shape, short } from '#art/Art';
import { quality } from '#art/colours';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { chest, fade, solid } from '#art/shapes';
import { LANDS, type Land } from './_lands.ts';

/** Backgrounds and props of the map, wheel, tower, tavern, ball and summon screens. */
const PAGE = { width: 375, height: 812, scale: 0.6 };

/** A land as a floating island on the world map. */
function island({ ground, trees, landmark, plants }: Land): Art {
  // The first two colours form the gradient of the grass, and the third is the dark rim along its
  // lower edge.
  const [top = '', middle = '', deep = ''] = ground;
  // The rock comes first, then the grass over its top, then the rim, and the trees, landmark and
  // plants stand on it. The third plant is left out here. The last four numbers are the box around
  // the island.
  return shape(
    `${solid('M2 20Q4 28 10 31Q13 38 18 36Q23 42 27 35Q34 34 38 27Q42 24 42 20Z', ['#a9744a', '#6a4130'])}${solid('M2 20Q0 12 12 11Q22 7 32 11Q44 12 42 20Q40 27 22 27T2 20Z', [top, middle])}
    <path d="M2 20Q4 27 22 27T42 20Q42 24 38 25Q30 29 22 29T5 25Q2 23 2 20Z" fill="${deep}"/>
    ${trees[1].in(9, 12, 10, 11)}${landmark.in(23, 9, 17, 16)}${trees[0].in(36, 13, 9, 10)}${plants[0].in(15, 21, 5)}${plants[1].in(31, 21.5, 5)}`,
    1,
    0,
    42,
    40,
  );
}

const SHIELD = 250;
const CHEST = 140;
/**
 * The slot highlight in fair.ts assumes the resulting 40 degrees, so a change here needs one
 * there.
 */
const SECTORS = 9;
/**
 * R is the radius of the slots and C both coordinates of the centre. The 10 left between them
 * holds the outer rings.
 */
const [R, C] = [290, 300];

/** The wheel with nine slots. The first holds the grand prize and points up at angle 0. */
function wheel(): Picture {
  // Subtracting 90 puts angle 0 at the top, and angles grow clockwise because y points down. For
  // example, at(0, 290) gives "300 10".
  const at = (degrees: number, radius: number): string => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${short(C + radius * Math.cos(angle))} ${short(C + radius * Math.sin(angle))}`;
  };
  const colours = [
    ['#fff0a0', '#ffb52a'],
    ['#fff9ec', '#ffe1ad'],
    ['#ffc9dc', '#f58ab4'],
  ] as const;
  const fills = colours.map((pair) => fade(pair));
  const step = 360 / SECTORS;
  // Each slot spans half a step to either side of its angle, so the first one runs from -20 to 20
  // degrees and is centred at the top.
  const sectors = Array.from({ length: SECTORS }, (_, i) => {
    // The first slot has its own gold fill. Of the other eight, odd ones take the pink pair and
    // even ones the cream pair, so slots 8 and 1 differ and no two neighbours on the wheel look
    // the same.
    const fill = fills[i === 0 ? 0 : 1 + (i % 2)]?.fill;
    return `<path d="M${C} ${C}L${at((i - 0.5) * step, R)}A${R} ${R} 0 0 1 ${at((i + 0.5) * step, R)}Z" fill="${fill}" stroke="#fff" stroke-width="4"/>`;
  });
  // Two lamps per slot at 10, 30, 50 degrees and so on, which keeps them 10 degrees away from each
  // line between slots. Their even number lets the two colours alternate all the way round.
  const lamps = Array.from({ length: SECTORS * 2 }, (_, i) => {
    // The point comes back as text with one space in it, and this split depends on that.
    const [x, y] = at((i + 0.5) * (step / 2), R - 4).split(' ');
    return `<circle cx="${x}" cy="${y}" r="7" fill="${i % 2 ? '#fff' : '#fff3a0'}"/>`;
  });
  // The gradient definitions go first, once each, although several slots share a fill. The red
  // ring covers radius 275 to 297 and hides the outer ends of the slots; the lamps sit on its
  // middle line.
  return {
    width: 600,
    height: 600,
    scale: 1,
    svg: `${fills.map(({ def }) => def).join('')}${sectors.join('')}<circle cx="${C}" cy="${C}" r="${R - 4}" fill="none" stroke="#b8263a" stroke-width="22"/><circle cx="${C}" cy="${C}" r="${R + 5}" fill="none" stroke="#ffcf5a" stroke-width="6"/>${lamps.join('')}`,
  };
}

/**
 * Calls fade twice with the same colours, once for the definition and once for the fill, and so
 * relies on both calls giving the same reference. The dark disc lies 4 lower than the gold one and
 * shows as its thickness.
 */
const hub: Picture = {
  width: 170,
  height: 170,
  svg: `${fade(['#ff9c94', '#e5304a']).def}<circle cx="85" cy="89" r="80" fill="#7a1428"/><circle cx="85" cy="85" r="80" fill="#ffcf5a"/><circle cx="85" cy="85" r="68" fill="${fade(['#ff9c94', '#e5304a']).fill}"/><path d="M38 56Q52 32 82 28" stroke="#fff" stroke-width="7" opacity=".6" fill="none" stroke-linecap="round"/>`,
};
/**
 * Points down, with its tip at (16, 34) on the lower edge of its box.
 */
const pointer = shape(
  `${solid('M16 34L4 12Q2 2 16 2T28 12Z', ['#ff9c94', '#c2182f'])}<circle cx="16" cy="11" r="5" fill="#ffe08a"/>`,
  3,
  2,
  26,
  32,
);

/** The daily challenge's chests by difficulty (wood, amethyst, gold), closed and open. */
function chests(): Record<string, Picture> {
  // Each row holds the arguments for chest. Only the gold one names its bands; for the first two,
  // bands is undefined.
  const kinds: Parameters<typeof chest>[] = [
    [['#e2a45c', '#b5702e', '#7a4318']],
    [['#d9b5ff', '#a468f2', '#6a35b0']],
    [
      ['#ffe99a', '#f5b52a', '#b5700c'],
      ['#ff9c94', '#b8263a'],
    ],
  ];
  // Both states have the same size, so a chest can be swapped for its open version in place.
  const both = kinds.flatMap(([wood, bands], i): [string, Picture][] => [
    [`challenge/chest${i + 1}`, chest(wood, bands).picture(CHEST)],
    [`challenge/open${i + 1}`, chest(wood, bands, true).picture(CHEST)],
  ]);
  return Object.fromEntries(both);
}

/** A wall of large stones, for a floor of the tower. */
function stones(): Picture {
  // Nine rows of 60 fill the height of 540 exactly.
  const rows = Array.from({ length: 9 }, (_, row) =>
    Array.from({ length: 6 }, (_, i) => {
      // Odd rows move left by half a stone. That is why there are six per row: five would end at
      // 540 in a moved row and leave the last 60 empty. What sticks out on either side falls
      // outside the picture.
      const x = i * 120 - (row % 2) * 60;
      // The remainder picks one of four opacities from 0.05 to 0.14, so the wall looks uneven but
      // comes out the same each time. Stone 1 in row 2 gets 17 % 4 = 1, hence 0.08.
      return `<rect x="${x + 3}" y="${row * 60 + 3}" width="114" height="54" rx="10" fill="#fff" opacity="${short(0.05 + ((i * 7 + row * 5) % 4) * 0.03)}"/>`;
    }).join(''),
  );
  const { def, fill } = fade(['#8f88b8', '#5a5488']);
  return {
    width: 600,
    height: 540,
    scale: 0.8,
    svg: `${def}<rect width="600" height="540" rx="24" fill="${fill}"/>${rows.join('')}`,
  };
}

/**
 * The two wings differ only in the ring, which sits near the edge where they meet: x = 112 on the
 * left wing and x = 22 on the right one, mirrored within the width of 134.
 */
const wing = (right: boolean): Picture => {
  const boards = [0, 1, 2].map((i) => solid(`M${4 + i * 42} 4h38V296h-38Z`, ['#c98a50', '#7a4318']));
  const ring = `<circle cx="${right ? 22 : 112}" cy="160" r="13" fill="none" stroke="#ffd35a" stroke-width="7"/>`;
  return {
    width: 134,
    height: 300,
    scale: 1,
    svg: `${boards.join('')}<path d="M0 50H134M0 250H134" stroke="#4f4a70" stroke-width="20"/><path d="M0 46H134M0 246H134" stroke="#a9a3c8" stroke-width="6"/>${ring}`,
  };
};

/** The tavern's background: boards, a shelf with drinks and lamps. */
function tavern(): Picture {
  const { def, fill } = fade(['#7a4a2c', '#4f2c1c']);
  const boards = Array.from(
    { length: 9 },
    (_, i) => `<path d="M${i * 47} 0V812" stroke="#2e180e" stroke-width="3" opacity=".4"/>`,
  );
  const bottles = ['beer-mug', 'wine-glass', 'sake', 'teapot', 'honey-pot', 'beer-mug', 'tropical-drink'];
  // The second number says which drink comes first, and the remainder wraps around the list. With
  // 3 the row starts at the teapot, so the two shelves do not repeat each other. The board is
  // drawn after the drinks at a height of y.
  const shelf = (y: number, from: number): string =>
    `${bottles.map((_, i) => emoji(bottles[(i + from) % bottles.length] as string).in(36 + i * 51, y - 19, 34)).join('')}${solid(`M0 ${y}H375V${y + 12}H0Z`, ['#d9a05c', '#8a551d'])}`;
  // The floor is added after the glows and cuts off the lower part of the big one, which would
  // reach down to y = 690.
  return {
    ...PAGE,
    svg: `${def}<path d="M0 0H375V812H0Z" fill="${fill}"/>${boards.join('')}${shelf(150, 0)}${shelf(222, 3)}
      <radialGradient id="lamp"><stop stop-color="#ffd98a" stop-opacity=".75"/><stop offset="1" stop-color="#ffd98a" stop-opacity="0"/></radialGradient>
      <circle cx="80" cy="60" r="150" fill="url(#lamp)"/><circle cx="300" cy="60" r="150" fill="url(#lamp)"/><ellipse cx="187" cy="520" rx="230" ry="170" fill="url(#lamp)" opacity=".7"/>${solid('M0 640H375V812H0Z', ['#a9683a', '#5f3419'])}<path d="M0 640H375" stroke="#e0a866" stroke-width="6"/>`,
  };
}

/** The ball's background: curtains, a lit floor and a mirror ball. */
function ballroom(): Picture {
  const { def, fill } = fade(['#3a1a5e', '#8a3a9e', '#e07ac0']);
  // Draws a curtain from the edge at x inwards: side is 1 on the left and -1 on the right, which
  // mirrors the offsets. At x = 375 the top reaches in to 329.
  const fold = (x: number, side: number): string =>
    solid(`M${x} 0H${x + side * 46}Q${x + side * 40} 250 ${x + side * 8} 430Q${x} 440 ${x} 440Z`, [
      '#f2649c',
      '#a0285f',
    ]);
  const rays = [-34, -17, 0, 17, 34].map(
    (angle) => `<path d="M187 90L150 640H224Z" fill="#fff" opacity=".07" transform="rotate(${angle} 187 90)"/>`,
  );
  // The scalloped strip comes after the curtains to hide their upper ends, and the mirror ball
  // comes last to cover the point from which the rays spread.
  return {
    ...PAGE,
    svg: `${def}<path d="M0 0H375V812H0Z" fill="${fill}"/>${rays.join('')}<ellipse cx="187" cy="700" rx="240" ry="110" fill="#fff" opacity=".2"/>${fold(0, 1)}${fold(375, -1)}${solid('M0 0H375V34Q352 58 328 34Q305 58 281 34Q258 58 234 34Q211 58 187 34Q164 58 140 34Q117 58 94 34Q70 58 47 34Q23 58 0 34Z', ['#ff9cc4', '#c23a78'])}${emoji('mirror-ball').in(187, 92, 74)}`,
  };
}

/** The starry background of the beast summon. */
function summons(): Picture {
  const { def, fill } = fade(['#171440', '#3a2a7e', '#7a4ab8']);
  // The same scattering by remainders, limited to the upper 560 of the page. Star 5 lands at x =
  // 415 % 375 = 40 and y = 685 % 560 = 125.
  const stars = Array.from(
    { length: 46 },
    (_, i) =>
      `<circle cx="${(i * 83) % 375}" cy="${(i * 137) % 560}" r="${short(0.8 + (i % 4) * 0.5)}" fill="#fff" opacity="${short(0.35 + (i % 3) * 0.25)}"/>`,
  );
  return {
    ...PAGE,
    svg: `${def}<path d="M0 0H375V812H0Z" fill="${fill}"/>${stars.join('')}<ellipse cx="187" cy="640" rx="220" ry="90" fill="#b88aff" opacity=".3"/>`,
  };
}

/**
 * The parts are fitted to each other: both squares have their corners on the ring of radius 168,
 * and the twelve marks lie between that ring and the outer one, from radius 172 to 186.
 */
const circle: Picture = {
  width: 400,
  height: 400,
  scale: 1,
  svg: `<g fill="none" stroke="#fff"><circle cx="200" cy="200" r="190" stroke-width="7"/><circle cx="200" cy="200" r="168" stroke-width="3"/><circle cx="200" cy="200" r="92" stroke-width="4"/>
    <path d="M81 81H319V319H81ZM200 32L368 200L200 368L32 200Z" stroke-width="5" stroke-linejoin="round"/>${Array.from({ length: 12 }, (_, i) => `<path d="M200 14V28" stroke-width="8" stroke-linecap="round" transform="rotate(${i * 30} 200 200)"/>`).join('')}</g>`,
};

const balloon = (colour: string): Picture => emoji('balloon').repaint({ red: colour, pink: colour }).picture(110);
/**
 * The opacity covers the fill and the outline together. Locked and ready tiles share one tone and
 * differ only in this value, 0.4 against 1.
 */
const tile = (tone: number, opacity = 1): Picture => {
  const { light, base } = quality(tone);
  const { def, fill } = fade([light, base]);
  return {
    width: 130,
    height: 130,
    borders: 30,
    svg: `${def}<g opacity="${opacity}"><rect width="130" height="130" rx="22" fill="${fill}"/><rect x="4" y="4" width="122" height="122" rx="19" fill="none" stroke="#fff" stroke-width="4" opacity=".55"/></g>`,
  };
};

/**
 * Each island is drawn twice. The locked one is greyed and faded as a whole and has a lower scale,
 * 0.8 instead of 1.2. The burst has the balloons' size of 110, so it can take the place of one.
 */
export default pictures({
  ...Object.fromEntries(
    LANDS.flatMap((land, i) => [
      [`map/island${i + 1}`, { ...island(land).picture(260), scale: 1.2 }],
      [`map/island${i + 1}_lock`, { ...island(land).grey().fade(0.85).picture(260), scale: 0.8 }],
    ]),
  ),
  'map/sky': {
    width: 16,
    height: 512,
    scale: 0.5,
    borders: 0,
    svg: `${fade(['#4f8fff', '#9fd2ff', '#e4f6ff']).def}<path d="M0 0H16V512H0Z" fill="${fade(['#4f8fff', '#9fd2ff', '#e4f6ff']).fill}"/>`,
  },
  'map/step': {
    width: 34,
    height: 26,
    svg: '<ellipse cx="17" cy="15" rx="16" ry="10" fill="#3f6fb8" opacity=".4"/><ellipse cx="17" cy="11.5" rx="15" ry="9.5" fill="#fff"/>',
  },
  'map/flag': emoji('triangular-flag').picture(80),
  'map/here': emoji('round-pushpin').picture(64),
  'wheel/disc': wheel(),
  'wheel/hub': hub,
  'wheel/pointer': pointer.picture(76, 96),
  'tower/floor': stones(),
  'tower/left': wing(false),
  'tower/right': wing(true),
  'challenge/shield1': emoji('shield').picture(SHIELD),
  'challenge/shield2': emoji('shield').repaint({ blue: '#a95cf6' }).picture(SHIELD),
  'challenge/shield3': emoji('shield').repaint({ blue: '#f2464e' }).picture(SHIELD),
  'challenge/sword': emoji('dagger').turn(-45).picture(SHIELD),
  ...chests(),
  'tavern/back': tavern(),
  'ball/back': ballroom(),
  'ball/balloon1': balloon('#f2464e'),
  'ball/balloon2': balloon('#4a9bf8'),
  'ball/balloon3': balloon('#ffb52a'),
  'ball/balloon4': balloon('#a468f2'),
  'ball/burst': emoji('confetti-ball').picture(110),
  'ball/locked': tile(2, 0.4),
  'ball/ready': tile(2),
  'ball/opened': tile(5),
  'summon/back': summons(),
  'summon/circle': circle,
});
