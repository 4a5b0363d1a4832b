/*
 * Draws the small parts of the interface as SVG strings: symbols, badges, tags, ribbons, switches,
 * glows and the dock. Helper functions build the families that differ only in path or colour, and
 * the table at the end gives each picture its name. Raised shapes run from light at the top to
 * dark below, while the switch grooves pass the two colours to `fade` in reverse and so look
 * sunken. Tags and ribbons have their own colour values; only the dots follow `PAINTS`, so a
 * change to that palette does not reach the others.
 */
import { type Picture, pictures } from '#art/picture';
import { blur, box, fade, PAINTS } from './_shapes.ts';

/**
 * Seen as a rim around each `sign`: the dark stroke is 7 units wider than the white one on top, so
 * 3.5 show on either side. Paths must keep half the dark stroke away from the border of the 48
 * box. At width 9 that is 8 units, which is why the plus runs from 10 to 38 and no further than 2
 * to 46 once stroked.
 */
const OUTLINE = '#3b2a52';

/** A white symbol with a dark outline, stroked in a box of 48 units. */
const sign = (path: string, width = 8): Picture => ({
  width: 48,
  height: 48,
  svg: `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="${path}" stroke="${OUTLINE}" stroke-width="${width + 7}"/>
    <path d="${path}" stroke="#fff" stroke-width="${width}"/></g>`,
});

/**
 * A plain dot with a white ring 15 - 11 = 4 units wide. It has no borders, unlike `count`, which
 * has to stretch around its number. The dark circle behind it reaches down to 31.5, past the
 * height of 30, and the overhang leaves room for that.
 */
const badge: Picture = {
  width: 30,
  height: 30,
  overhang: 3,
  svg: `<defs>${fade('face', '#ff6b6f', '#ee2440')}</defs><circle cx="15" cy="16.5" r="15" fill="#1a1030" fill-opacity=".35"/>
    <circle cx="15" cy="15" r="15" fill="#fff"/><circle cx="15" cy="15" r="11" fill="url(#face)"/>`,
};

/** The red background of a count badge. */
const count: Picture = {
  width: 36,
  height: 36,
  borders: [17, 17, 17, 17],
  svg: `<defs>${fade('face', '#ff6b6f', '#ee2440')}</defs>${box(0, 0, 36, 36, 18, 'fill="#fff"')}${box(4, 4, 28, 28, 14, 'fill="url(#face)"')}`,
};

/** The small tag on a corner: discounts, "new". */
const tag = (light: string, dark: string): Picture => ({
  width: 56,
  height: 56,
  borders: 20,
  overhang: [0, 4, 8, 4],
  svg: `<defs>${fade('face', light, dark)}${blur('soft', 3)}</defs>
    ${box(1, 5, 54, 54, 15, 'fill="#1a1030" fill-opacity=".4" filter="url(#soft)"')}
    ${box(0, 0, 56, 56, 16, 'fill="#fff"')}${box(4, 4, 48, 48, 12, 'fill="url(#face)"')}`,
});

/** A band with folded ends, under headings. */
const ribbon = (light: string, dark: string, edge: string): Picture => ({
  width: 160,
  height: 64,
  borders: [30, 56, 30, 56],
  overhang: [0, 0, 8, 0],
  svg: `<defs>${fade('face', light, dark)}</defs>
    <path d="M0 18H44V66H0L16 42Z" fill="${dark}"/><path d="M160 18H116V66H160L144 42Z" fill="${dark}"/>
    <path d="M28 56L44 66V50Z" fill="${edge}"/><path d="M132 56L116 66V50Z" fill="${edge}"/>
    ${box(26, 0, 108, 56, 10, 'fill="url(#face)"')}
    ${box(29, 3, 102, 50, 8, 'fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="3"')}`,
});

/**
 * Both states share the same box and size, so switching between them moves nothing. The tick is
 * stroked twice along one path, 12 wide in dark green and then 7 wide in light green, which leaves
 * a rim of 2.5 on either side.
 */
const check = (on: boolean): Picture => ({
  width: 52,
  height: 52,
  svg: `${box(0, 0, 52, 52, 14, 'fill="#a9844c"')}${box(4, 4, 44, 44, 10, 'fill="#fffaf0"')}${
    on
      ? `<path d="M13 27L23 37L40 15" fill="none" stroke="#2a7420" stroke-width="12" stroke-linecap="round" stroke-linejoin="round"/>
        <path d="M13 27L23 37L40 15" fill="none" stroke="#6bd14f" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`
      : ''
  }`,
});

/** A switch's groove. */
const groove = (light: string, dark: string): Picture => ({
  width: 104,
  height: 52,
  svg: `<defs>${fade('face', dark, light)}</defs>${box(0, 0, 104, 52, 26, 'fill="#5b4428"')}${box(4, 4, 96, 44, 22, 'fill="url(#face)"')}`,
});

/** A white radial glow, tinted by the node's colour. */
const light = (size: number, stops: string): Picture => ({
  width: size,
  height: size,
  scale: 1,
  svg: `<defs><radialGradient id="light">${stops}</radialGradient></defs><rect width="${size}" height="${size}" fill="url(#light)"/>`,
});

/**
 * Rays in the full circle. Each takes a step of 360 / 12 = 30 degrees, half of it lit and half
 * left empty.
 */
const RAYS = 12;
/**
 * One path string with a closed triangle per ray, used by the `rays` picture below. The centre 200
 * 200 and the reach of 200 match its size of 400, so they have to change together.
 */
const rays = Array.from({ length: RAYS }, (_, i) => {
  // Gives a point as "x y" at the distance `far` from the centre. `turn` counts rays, not degrees:
  // 0 gives 400 200 on the right, and 3 is a quarter turn, about 200 400 at the bottom, because y
  // points down.
  const at = (turn: number, far: number) =>
    `${200 + Math.cos((turn / RAYS) * 2 * Math.PI) * far} ${200 + Math.sin((turn / RAYS) * 2 * Math.PI) * far}`;
  // Half a step wide: the first ray spans 0 to 15 degrees, from 400 200 to about 393 252. Its
  // straight outer side does not show, since the gradient has faded to nothing at that radius.
  return `M200 200L${at(i, 200)}L${at(i + 0.5, 200)}Z`;
}).join('');

/**
 * Borders are the parts that keep their size when a picture is stretched, so opposite ones must
 * add up to less than the picture: `round` keeps 31 + 31 of 64 and stretches the 2 in the middle.
 * In `dim` the stretched band runs from 8 to 20, above the first gradient stop at 0.05 * 560 = 28.
 * The opacity is constant there, so a taller panel does not distort the fade; keep the band above
 * that stop.
 */
export default pictures({
  'sign/close': sign('M12 12L36 36M36 12L12 36', 9),
  'sign/plus': sign('M24 10V38M10 24H38', 9),
  'sign/minus': sign('M10 24H38', 9),
  'sign/left': sign('M30 9L15 24L30 39', 9),
  'sign/right': sign('M18 9L33 24L18 39', 9),
  'sign/up': sign('M9 30L24 15L39 30', 9),
  'sign/down': sign('M9 18L24 33L39 18', 9),
  'sign/back': sign('M11 24H38M23 11L10 24L23 37'),
  'sign/tick': sign('M9 25L20 36L39 13'),
  'sign/pause': sign('M17 12V36M31 12V36', 9),
  'sign/play': sign('M17 11L36 24L17 37Z', 7),
  'sign/question': sign('M16 17Q16 9 24 9T32 17Q32 22 27 24T24 29M24 38.5V39', 7),
  'sign/lines': sign('M11 13H37M11 24H37M11 35H37', 7),
  'sign/clock': sign('M24 7A17 17 0 1 0 24 41A17 17 0 1 0 24 7M24 15V25L31 29', 5),
  badge,
  count,
  'tag/red': tag('#ff8080', '#e8263f'),
  'tag/gold': tag('#ffd268', '#f98f1d'),
  'tag/green': tag('#a3ea72', '#3fa53a'),
  'tag/blue': tag('#8ecaff', '#3b80f5'),
  'tag/purple': tag('#d5adff', '#8a50e2'),
  'ribbon/red': ribbon('#ff8080', '#d92a44', '#8d1428'),
  'ribbon/gold': ribbon('#ffd97a', '#f29422', '#a8540a'),
  'ribbon/blue': ribbon('#93ccff', '#3b78e0', '#1d3d92'),
  'ribbon/purple': ribbon('#d9b3ff', '#8350d6', '#50279a'),
  'check/off': check(false),
  'check/on': check(true),
  'switch/off': groove('#c9b48f', '#9c8560'),
  'switch/on': groove('#8ee56c', '#3f9d3b'),
  'switch/knob': {
    width: 52,
    height: 52,
    overhang: 4,
    svg: `<defs>${fade('face', '#ffffff', '#e6dcc8')}</defs><circle cx="26" cy="28" r="24" fill="#1a1030" fill-opacity=".35"/>
      <circle cx="26" cy="26" r="24" fill="#5b4428"/><circle cx="26" cy="26" r="20" fill="url(#face)"/>`,
  },
  field: {
    width: 56,
    height: 56,
    borders: 22,
    svg: `${box(0, 0, 56, 56, 18, 'fill="#a9844c"')}${box(3, 3, 50, 50, 15, 'fill="#fffaf0"')}
      <path d="M14 7H42" stroke="#d9c196" stroke-width="4" stroke-linecap="round"/>`,
  },
  'bubble/tail': { width: 36, height: 20, svg: '<path d="M2 0H34L18 18Z" fill="#241b40" fill-opacity=".95"/>' },
  /** The backdrop of panels: translucent, but opaque over the fight button and the dock, where tabs and hints are. */
  dim: {
    width: 16,
    height: 560,
    scale: 0.5,
    borders: [8, 4, 540, 4],
    svg: '<linearGradient id="d" x2="0" y2="1"><stop offset=".05" stop-color="#fff" stop-opacity=".73"/><stop offset=".4" stop-color="#fff"/></linearGradient><rect width="16" height="560" fill="url(#d)"/>',
  },
  /** A solid fill, tinted by the node's colour. */
  white: { width: 8, height: 8, borders: 3, svg: '<rect width="8" height="8" fill="#fff"/>' },
  round: { width: 64, height: 64, borders: 31, svg: '<circle cx="32" cy="32" r="32" fill="#fff"/>' },
  glow: light(
    200,
    '<stop stop-color="#fff"/><stop offset=".4" stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/>',
  ),
  shadow: {
    width: 100,
    height: 36,
    scale: 1,
    svg: `<defs><radialGradient id="dark"><stop stop-color="#0d1a12" stop-opacity=".5"/><stop offset=".55" stop-color="#0d1a12" stop-opacity=".32"/>
      <stop offset="1" stop-color="#0d1a12" stop-opacity="0"/></radialGradient></defs><ellipse cx="50" cy="18" rx="50" ry="18" fill="url(#dark)"/>`,
  },
  rays: {
    width: 400,
    height: 400,
    scale: 1,
    svg: `<defs><radialGradient id="far" gradientUnits="userSpaceOnUse" cx="200" cy="200" r="200"><stop stop-color="#fff"/>
      <stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><path d="${rays}" fill="url(#far)"/>`,
  },
  line: {
    width: 120,
    height: 4,
    svg: `<defs><linearGradient id="ends"><stop stop-color="#c9a768" stop-opacity="0"/><stop offset=".5" stop-color="#c9a768"/>
      <stop offset="1" stop-color="#c9a768" stop-opacity="0"/></linearGradient></defs><rect width="120" height="4" rx="2" fill="url(#ends)"/>`,
  },
  /** The home screen's bottom bar, and the raised plate of its selected tab. */
  dock: {
    width: 24,
    height: 200,
    borders: [8, 8, 8, 8],
    overhang: [12, 0, 0, 0],
    svg: `<defs>${fade('face', '#43336f', '#20173c')}${fade('dim', '#0d0620', '#0d0620')}</defs>
      <rect y="-8" width="24" height="10" fill="#0d0620" fill-opacity=".16"/><rect width="24" height="200" fill="url(#face)"/><rect width="24" height="5" fill="#8f6fe0"/>`,
  },
  'dock/on': {
    width: 96,
    height: 96,
    borders: [36, 36, 10, 36],
    overhang: [6, 10, 0, 10],
    svg: `<defs>${fade('face', '#ffd06a', '#f0862a')}${blur('soft', 5)}</defs>
      <path d="M2 96V32Q2 2 32 2H64Q94 2 94 32V96Z" fill="#0d0620" fill-opacity=".5" filter="url(#soft)"/>
      <path d="M0 96V30Q0 0 30 0H66Q96 0 96 30V96Z" fill="#ffe6a6"/><path d="M5 96V31Q5 5 31 5H65Q91 5 91 31V96Z" fill="url(#face)"/>`,
  },
  ...Object.fromEntries(
    Object.entries(PAINTS).map(([name, { light: bright, dark }]) => [
      `dot/${name}`,
      {
        width: 18,
        height: 18,
        svg: `<circle cx="9" cy="9" r="9" fill="${dark}"/><circle cx="9" cy="8" r="6" fill="${bright}"/>`,
      },
    ]),
  ),
});
