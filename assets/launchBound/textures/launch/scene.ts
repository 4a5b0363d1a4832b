/*
 * Composes the launch art from SVG strings. Small helpers return fragments for gradients, clouds,
 * shadows and emoji, and the pictures join them, with later fragments painted over earlier ones. A
 * gradient from fade has no effect until a shape names its id in a fill.
 */
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';

/**
 * Sizes the picture and its sky only; the hills, castle and rays use fixed coordinates such as 375
 * and 1700, which must be changed by hand.
 */
const WIDTH = 750;
const HEIGHT = 1700;

/** An emoji, centred on x with its bottom at y. */
function emojiAt(name: string, x: number, y: number, size: number): string {
  const art = emoji(name);
  // The longer side gets the full size: with size 200, art of 100 by 50 becomes 100 high, and art
  // of 50 by 100 becomes 200 high.
  const height = (size * art.height) / Math.max(art.width, art.height);
  return art.in(x, y - height / 2, size, height);
}

/**
 * Runs from top to bottom; without x2 and y2 SVG would run it from left to right. Stops go from 0
 * at the top to 1 at the bottom, in rising order.
 */
const fade = (id: string, ...stops: [number, string][]): string =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops
    .map(([at, color]) => `<stop offset="${at}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;

/**
 * The size is a factor, not a width: the base is 180 wide at 1 and 225 at 1.25. Translating before
 * scaling keeps x and y in picture units.
 */
const cloud = (x: number, y: number, size: number): string =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff"><ellipse cx="0" cy="0" rx="90" ry="30"/><circle cx="-34" cy="-18" r="34"/><circle cx="18" cy="-30" r="44"/><circle cx="58" cy="-8" r="26"/></g>`;

/**
 * Takes the full width: 170 gives a horizontal radius of 85 and a vertical one of about 19.
 */
const shadow = (x: number, y: number, width: number): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 9}" fill="#123a20" fill-opacity=".28"/>`;

/** Rays from behind the castle. */
const rays = Array.from({ length: 14 }, (_, i) => {
  // Fourteen steps of about 25.7 degrees; the last is near 334, so no ray repeats the first.
  const angle = (i / 14) * 360;
  return `<path d="M0 0L-46 -1100H46Z" transform="rotate(${angle})" fill="#fff" fill-opacity=".13"/>`;
}).join('');

/**
 * The order of the shapes sets the depth, from the sky through the castle and the way to the front
 * hill, rock and last tree.
 */
const back: Picture = {
  width: WIDTH,
  height: HEIGHT,
  scale: 1,
  svg: `<defs>
      ${fade('sky', [0, '#3f63e6'], [0.28, '#6fa5ff'], [0.5, '#cfeaff'], [0.56, '#fff1cf'])}
      ${fade('far', [0, '#a9dd9b'], [1, '#7cc777'])}${fade('near', [0, '#84d06a'], [1, '#4aa258'])}
      ${fade('front', [0, '#5fbb57'], [0.45, '#37864e'], [1, '#1f5a45'])}${fade('way', [0, '#fbe9b7'], [1, '#dfb873'])}
      <radialGradient id="sun"><stop stop-color="#fffbe0"/><stop offset=".35" stop-color="#fff3b8" stop-opacity=".75"/><stop offset="1" stop-color="#fff3b8" stop-opacity="0"/></radialGradient>
    </defs>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sky)"/>
    <g transform="translate(375 720)">${rays}</g><circle cx="375" cy="720" r="430" fill="url(#sun)"/>
    <g fill-opacity=".92">${cloud(110, 430, 1)}${cloud(640, 540, 1.25)}${cloud(330, 250, 0.7)}${cloud(20, 690, 0.8)}</g>
    <path d="M0 880Q130 770 290 850T560 800T750 860V1200H0Z" fill="#bfe3d4"/>
    <path d="M0 940Q200 830 420 900T750 890V1300H0Z" fill="url(#far)"/>
    ${shadow(375, 932, 420)}${emojiAt('castle', 375, 925, 370)}
    ${emojiAt('evergreen-tree', 96, 990, 170)}${emojiAt('deciduous-tree', 664, 1000, 190)}${emojiAt('evergreen-tree', 566, 950, 110)}${emojiAt('deciduous-tree', 196, 950, 110)}
    <path d="M0 1010Q210 920 400 985T750 970V1700H0Z" fill="url(#near)"/>
    <path d="M352 930Q400 1010 320 1080T300 1260Q300 1420 190 1700H610Q450 1400 470 1240T420 1060Q440 990 398 930Z" fill="url(#way)" fill-opacity=".9"/>
    <path d="M0 1220Q180 1150 330 1225T750 1190V1700H0Z" fill="url(#front)" fill-opacity=".86"/>
    ${emojiAt('rock', 640, 1440, 96)}${emojiAt('evergreen-tree', 30, 1270, 200)}`,
};

/** A hero of the launch picture, with a shadow. */
const hero = (name: string): Picture => ({
  width: 230,
  height: 250,
  svg: `${shadow(115, 232, 170)}${emojiAt(name, 115, 236, 212)}`,
});

/**
 * The white disc stays visible as a rim of 4 around the coloured one.
 */
const dot = (light: string, dark: string): Picture => ({
  width: 36,
  height: 36,
  svg: `<defs>${fade('face', [0, light], [1, dark])}</defs><circle cx="18" cy="18" r="16" fill="#fff"/><circle cx="18" cy="18" r="12" fill="url(#face)"/>`,
});

/** An emoji on a transparent background. */
const icon = (name: string): Picture => ({
  width: 72,
  height: 72,
  svg: emoji(name).in(36, 36, 72),
});

/** The 12+ age rating badge. */
const age: Picture = {
  width: 72,
  height: 72,
  svg: `<defs>${fade('face', [0, '#7fc4ff'], [1, '#2f6fe0'])}</defs><rect width="72" height="72" rx="16" fill="#fff"/>
    <rect x="4" y="4" width="64" height="64" rx="13" fill="url(#face)"/>
    <g fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"><path d="M13 28L20 22V50"/><path d="M31 29Q31 21 38 21T45 29Q45 35 31 50H46"/><path d="M57 24V38M50 31H64" stroke-width="5"/></g>`,
};

/**
 * Prefabs use these keys with launch/ in front, as in launch/state/1, so a renamed key must change
 * there too.
 */
export default pictures({
  age,
  notice: icon('megaphone'),
  back,
  hero: hero('prince'),
  huoban1: hero('woman-mage'),
  huoban2: hero('man-elf'),
  'state/1': dot('#b5f08a', '#3fae45'),
  'state/2': dot('#ffd27a', '#f07d22'),
  'state/3': dot('#d6d3cb', '#8c897e'),
});
