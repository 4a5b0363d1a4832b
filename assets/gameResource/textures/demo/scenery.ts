/*
 * Composes two full-size backgrounds, two cell tiles and a rounded panel as SVG text. The
 * backgrounds are strings built once as the module loads: gradients are defined at their head, and
 * the shapes below refer to them by id. The tiles come from one function that takes the strength
 * of their fill.
 */
import { pictures } from '#art/picture';

/**
 * The land paths also spell out 750 and 1625, so changing these constants alone would leave the
 * land at its old size.
 */
const WIDTH = 750;
const HEIGHT = 1625;

/**
 * Setting x2 to 0 and y2 to 1 makes the gradient run from top to bottom of the shape it fills. In
 * `camp` the sky is 640 high, so its stop at 0.55 lies at y 352. An id must be unique within one
 * background.
 */
const fade = (id: string, ...stops: [at: number, color: string][]): string =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops.map(([at, color]) => `<stop offset="${at}" stop-color="${color}"/>`).join('')}</linearGradient>`;

/** Green land below a blue sky: hills behind, a meadow in front. */
const camp = `<defs>
    ${fade('sky', [0, '#5c8dff'], [0.55, '#a9d4ff'], [1, '#e9e6cf'])}${fade('meadow', [0, '#6fb65c'], [0.35, '#55a052'], [1, '#2f6e49'])}
    ${fade('far', [0, '#a7dc7d'], [1, '#86c56a'])}${fade('near', [0, '#97d276'], [1, '#7abb63'])}
    <radialGradient id="light"><stop stop-color="#d7f59a" stop-opacity=".5"/><stop offset="1" stop-color="#d7f59a" stop-opacity="0"/></radialGradient>
  </defs>
  <rect width="${WIDTH}" height="640" fill="url(#sky)"/>
  <path d="M0 600Q190 575 400 618T750 606V800H0Z" fill="url(#far)"/><path d="M380 640Q600 590 750 612V800H0V720Z" fill="url(#near)"/>
  <path d="M0 780H750V1625H0Z" fill="url(#meadow)"/><ellipse cx="375" cy="980" rx="360" ry="170" fill="url(#light)"/>`;

/** The way through the wood on which battles are fought. */
const wood = `<defs>
    ${fade('sky', [0, '#69abff'], [1, '#d3ebff'])}${fade('grass', [0, '#8fce63'], [0.12, '#5aa951'], [0.8, '#4c984f'], [1, '#3c7f4c'])}
    <radialGradient id="light"><stop stop-color="#a5e070" stop-opacity=".55"/><stop offset="1" stop-color="#a5e070" stop-opacity="0"/></radialGradient>
  </defs>
  <rect width="${WIDTH}" height="300" fill="url(#sky)"/><path d="M0 262Q200 232 380 250T750 240V1625H0Z" fill="url(#grass)"/>
  <ellipse cx="375" cy="330" rx="420" ry="110" fill="url(#light)"/><ellipse cx="375" cy="1330" rx="430" ry="190" fill="url(#light)"/>`;

/** A cell of the field: lighter in the sun of every second one. */
const cell = (light: number): string =>
  `<rect width="92" height="92" rx="16" fill="#cdf0a0" fill-opacity="${light}"/>
  <path d="M16 2H76" stroke="#fff" stroke-opacity=".16" stroke-width="3" stroke-linecap="round"/>`;

/**
 * The panel's borders of 40 are wider than its corner radius of 22, so the rounded corners lie
 * wholly inside them and the middle 40 by 40 is plain.
 */
export default pictures({
  camp: { width: WIDTH, height: HEIGHT, scale: 1, svg: camp },
  wood: { width: WIDTH, height: HEIGHT, scale: 1, svg: wood },
  'cell/1': { width: 92, height: 92, svg: cell(0.22) },
  'cell/2': { width: 92, height: 92, svg: cell(0.3) },
  field: {
    width: 120,
    height: 120,
    borders: 40,
    svg: `<rect width="120" height="120" rx="22" fill="#1f5a35" fill-opacity=".5"/>
      <rect x="2.5" y="2.5" width="115" height="115" rx="20" fill="none" stroke="#d7f5b8" stroke-opacity=".28" stroke-width="5"/>`,
  },
});
