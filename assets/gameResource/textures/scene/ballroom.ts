/*
 * Builds the pictures of the ball event from SVG text and emoji, and hands them to pictures()
 * under their names. Banners and tiles go through plate, which differs only by size, colours, rim
 * and the origin of its rays. The balloon scraps and the box pieces are fixed drawings that share
 * a few colour lists. The backdrop and the single balloons of the same event are made in
 * screens.ts.
 */
import { shape, short } from '#art/Art';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { fade, solid } from '#art/shapes';

/** Pictures of the ball event: camp banners, tiles, popped balloons and the premium box. */

type Size = readonly [width: number, height: number];

/** A bright plate with rays. `from` is the rays' origin, as a fraction of the width. */
function plate([width, height]: Size, colours: readonly string[], rim: string, from = 0.5): Picture {
  // The definition has to be written into the same SVG as the fill that refers to it.
  const { def, fill } = fade(colours);
  // The rays start 40% down the plate and are as long as width plus height, which is more than the
  // diagonal, so they pass every edge from any origin inside. For a small tile that is 342 + 270 =
  // 612.
  const [x, y, far] = [width * from, height * 0.4, width + height];
  // Twelve wedges, one every 30 degrees and each 14 wide, leave gaps of 16 between them. The
  // second one runs from 30 to 44 degrees.
  const rays = Array.from({ length: 12 }, (_, i) => {
    const [a, b] = [i * 30, i * 30 + 14].map((degrees) => {
      const angle = (degrees * Math.PI) / 180;
      return `${short(x + far * Math.cos(angle))} ${short(y + far * Math.sin(angle))}`;
    });
    return `M${short(x)} ${short(y)}L${a}L${b}Z`;
  });
  // The shadow ends 4 below the plate's height, which is what the 6 of overhang makes room for.
  // The rays are cut to the rounded plate by the clip path, and the rim is drawn after them so
  // that it stays unbroken. Its radius of 17 is the plate's 20 less the inset of 3.
  return {
    width,
    height,
    overhang: [0, 0, 6, 0],
    svg: `${def}<rect x="1" y="6" width="${width - 2}" height="${height - 2}" rx="20" fill="#1d1240" opacity=".35"/>
      <clipPath id="plate"><rect width="${width}" height="${height}" rx="20"/></clipPath>
      <g clip-path="url(#plate)"><path d="M0 0H${width}V${height}H0Z" fill="${fill}"/><path d="${rays.join('')}" fill="#fff" fill-opacity=".15"/></g>
      <rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="17" fill="none" stroke="${rim}" stroke-width="5"/>`,
  };
}

const BANNER: Size = [178, 118];
/**
 * The annotation makes this a plain array, so the compiler may treat each size as possibly
 * undefined; the casts in the tiles settle that. The wide and grand tiles also set a scale of 1
 * and move the rays to the left, for example to 702 * 0.16 = 112.
 */
const [SMALL, WIDE, GRAND]: Size[] = [
  [342, 270],
  [702, 206],
  [702, 290],
];

/** Backgrounds of the buttons that open the ball's sub-activities, by kind. */
const tiles = {
  'ball/tile1': plate(SMALL as Size, ['#8ee56c', '#3fb56a', '#1f8a72'], '#e2ffd2'),
  'ball/tile2': plate(SMALL as Size, ['#ffd76a', '#ff9a3c', '#e8703c'], '#fff4cf'),
  'ball/tile3': { ...plate(WIDE as Size, ['#7ac4ff', '#4a86f0', '#3a5cd0'], '#dff1ff', 0.16), scale: 1 },
  'ball/tile1001': { ...plate(GRAND as Size, ['#9a5cf0', '#c04ad0', '#f2649c'], '#ffe3f6', 0.2), scale: 1 },
  'ball/tile4': { ...plate(WIDE as Size, ['#ff9a8a', '#f2546a', '#c23a78'], '#ffe3dc', 0.16), scale: 1 },
};

/**
 * Replaces both red and pink, the two tones given a new colour here. The front balloon of the
 * bunch skips this and keeps the emoji's own colours.
 */
const balloon = (colour: string) => emoji('balloon').repaint({ red: colour, pink: colour });
/** A bunch of balloons with a present below. */
const bunch = shape(
  `${balloon('#4a9bf8').in(13, 20, 30)}${balloon('#a468f2').in(52, 17, 30)}${balloon('#ffb52a').in(42, 26, 30)}${emoji('balloon').in(29, 16, 34)}${emoji('wrapped-gift').in(32, 48, 30)}`,
  0,
  0,
  64,
  64,
);

/** Remains of a popped balloon, white for tinting. The right scrap is a separate picture. */
const scraps: Record<string, Picture> = {
  'ball/rag1': {
    width: 70,
    height: 60,
    svg: solid('M52 52C34 56 10 44 5 20Q16 24 18 12Q27 20 32 8Q42 22 50 28Q58 40 52 52Z', ['#ffffff', '#b9b9c6']),
  },
  'ball/rag2': {
    width: 50,
    height: 52,
    svg: solid('M6 46C0 32 8 16 22 6Q24 15 34 9Q34 20 45 22Q42 40 22 47Q10 50 6 46Z', ['#ffffff', '#b9b9c6']),
  },
};

/**
 * Both box pieces use these two lists, so the lid and the bottom match when they are put together.
 * The ribbon is centred on each piece: around x = 120 of 240 on the bottom and x = 135 of 270 on
 * the lid, which is wider and overlaps the sides.
 */
const GOLDEN = ['#ffe58a', '#ffb52a', '#e8861c'];
const SATIN = ['#ff8a9c', '#e0304a', '#a8183a'];

/** The premium box in two pieces, so that it can open. */
const premium: Record<string, Picture> = {
  'ball/boxBottom': {
    width: 240,
    height: 170,
    svg: `${solid('M14 4H226V150Q226 166 210 166H30Q14 166 14 150Z', GOLDEN)}${solid('M98 4H142V166H98Z', SATIN)}<path d="M14 4H226V22H14Z" fill="#7a3a08" opacity=".3"/>`,
  },
  'ball/boxTop': {
    width: 270,
    height: 120,
    svg: `${solid('M135 62C96 66 60 48 66 24Q72 4 98 14Q122 24 135 58Q148 24 172 14Q198 4 204 24C210 48 174 66 135 62Z', SATIN)}<path d="M135 58Q104 44 86 26M135 58Q166 44 184 26" stroke="#7a1028" stroke-width="5" opacity=".35" fill="none" stroke-linecap="round"/>${solid('M14 58H256Q266 58 266 68V106Q266 116 256 116H14Q4 116 4 106V68Q4 58 14 58Z', GOLDEN)}${solid('M112 58H158V116H112Z', SATIN)}<path d="M14 64H104" stroke="#fff" stroke-width="5" opacity=".55" stroke-linecap="round"/>`,
  },
};

/**
 * Scraps, tiles and box pieces already carry their full names, so they are only spread in.
 */
export default pictures({
  'banner/NewPlayerActivityEntrance': plate(BANNER, ['#ffd76a', '#ff9a3c', '#f2643c'], '#fff4cf'),
  'banner/ActivityEntrance': plate(BANNER, ['#7a4ae0', '#b04ad0', '#f06ab0'], '#ffe3f6'),
  ...tiles,
  'ball/bunch': bunch.picture(190),
  ...scraps,
  ...premium,
  'ball/string': {
    width: 30,
    height: 56,
    svg: '<path d="M17 5Q6 22 16 34Q23 44 12 53" fill="none" stroke="#4a9bf8" stroke-width="6" stroke-linecap="round"/><circle cx="17" cy="6" r="6" fill="#fff"/>',
  },
  'ball/premium': emoji('wrapped-gift').outline('#fff3b0', 0.05).picture(140),
});
