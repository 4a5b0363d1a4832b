/*
 * Builds SVG markup for the game's recurring shapes, from chests and gems to numbers, out of a few
 * colours and figures. Each function that returns an `Art` joins its elements into one string and
 * hands it to `shape` with the left, top, width and height of the box it fills. Later elements
 * cover earlier ones, so their order in a template is the order of layers. `solid` fills a path
 * with a gradient from `fade` and puts the definition beside it, so a drawing carries its
 * gradients along.
 */
import { type Art, shape, short, sum } from './Art.ts';

/** A linear gradient from top to bottom, or diagonal with `across`. Returns its definition and the value for `fill`. */
export function fade(colours: readonly string[], across = false): { def: string; fill: string } {
  // Spreads the colours evenly: three get the offsets 0, 0.5 and 1. At least two are needed, since
  // one alone would divide 0 by 0.
  const stops = colours
    .map((colour, i) => `<stop offset="${short(i / (colours.length - 1))}" stop-color="${colour}"/>`)
    .join('');
  // The direction goes into the sum too, because the same stops drawn downwards and diagonally are
  // two gradients and must not share an id.
  const id = `fade${sum(stops + across)}`;
  const way = across ? 'x2="1" y2="1"' : 'x2="0" y2="1"';
  return { def: `<linearGradient id="${id}" ${way}>${stops}</linearGradient>`, fill: `url(#${id})` };
}

/** A path filled from light to dark, with a soft light on its upper edge. */
export function solid(path: string, colours: readonly string[], across = false): string {
  const { def, fill } = fade(colours, across);
  return `${def}<path d="${path}" fill="${fill}"/>`;
}

/** Two eyes that look at the heroes. `brows`: how angry they are, 0 to 1; no brows when omitted. */
export function eyes(brows?: number): Art {
  // `side` mirrors the x coordinates: -1 is the left eye, 1 the right. Anger lifts the outer end
  // of a brow and lowers the inner one: at 0 they lie at y -7.4 and -7, nearly level, at 1 at -9
  // and -3.6. The check for undefined matters, as 0 still draws brows.
  const eye = (side: 1 | -1): string => {
    const brow =
      brows === undefined
        ? ''
        : `<path d="M${side * 9.6} ${short(-7.4 - 1.6 * brows)}L${side * 2} ${short(-7 + 3.4 * brows)}" stroke="#33244d" stroke-width="2.6" stroke-linecap="round"/>`;
    // The highlight's offset of -0.9 is not multiplied by `side`, so both eyes catch the light
    // from the same direction.
    return `<ellipse cx="${side * 5.4}" rx="4.6" ry="5.4" fill="#fff"/><ellipse cx="${side * 4.4}" cy="1" rx="2.5" ry="3.1" fill="#33244d"/>
      <circle cx="${side * 4.4 - 0.9}" cy="-.3" r=".9" fill="#fff"/>${brow}`;
  };
  return shape(eye(-1) + eye(1), -10.5, -9.5, 21, 15);
}

/** A blob of jelly. */
export function jelly([light, base, deep]: readonly [string, string, string]): Art {
  return shape(
    `${solid('M16 4C24 4 29 12 30 20C31 27 27 30 16 30S1 27 2 20C3 12 8 4 16 4Z', [light, base, deep])}
    <path d="M16 27C23 27 27 25 28.5 21C29 26.5 25 28.5 16 28.5S3 26.5 3.5 21C5 25 9 27 16 27Z" fill="#fff" opacity=".25"/>
    <ellipse cx="10.5" cy="9.8" rx="3.4" ry="2" transform="rotate(-35 10.5 9.8)" fill="#fff" opacity=".75"/><circle cx="6.6" cy="14.6" r="1.1" fill="#fff" opacity=".65"/>`,
    1.9,
    4,
    28.2,
    26,
  );
}

/** A wooden chest with metal bands; when open, its contents shine. */
export function chest(
  [light, base, deep]: readonly [string, string, string],
  metal: readonly [string, string] = ['#ffe08a', '#d9902a'],
  open = false,
): Art {
  const band = (x: number, top: number): string => solid(`M${x} ${top}h3.4V28h-3.4Z`, metal);
  const lid = open
    ? `${solid('M3.5 13L5 5.5Q5.5 3.5 8 3.5H24Q26.5 3.5 27 5.5L28.5 13Z', [deep, base])}<path d="M4 15Q16 9 28 15V18H4Z" fill="#fff3b0"/>`
    : solid('M3 16V11Q3 5 9.5 5H22.5Q29 5 29 11V16Z', [light, base]);
  // The bands come after the lid, so on a closed chest they run across it from y 5.4; on an open
  // one they start at 15, on the body alone. Both boxes end at the same base line, 5 + 23.6 = 3.5
  // + 25.1 = 28.6.
  return shape(
    `${solid('M3 15H29V26Q29 28.6 26.5 28.6H5.5Q3 28.6 3 26Z', [base, deep])}${lid}
    <path d="M3 20.4H29M3 24.6H29" stroke="${deep}" stroke-width=".7" opacity=".55"/>
    ${band(5.8, open ? 15 : 5.4)}${band(22.8, open ? 15 : 5.4)}${solid('M3 14.6H29V17.2H3Z', metal)}
    ${solid('M12.9 13.4H19.1V20Q19.1 21.6 16 21.6T12.9 20Z', metal)}<circle cx="16" cy="16.8" r="1.3" fill="#5b3413"/><path d="M15.4 17h1.2l.5 2.7h-2.2Z" fill="#5b3413"/>`,
    3,
    open ? 3.5 : 5,
    26,
    open ? 25.1 : 23.6,
  );
}

type Trio = readonly [light: string, base: string, deep: string];

/** A tall crystal with its facets. */
export function crystal([light, base, deep]: Trio): Art {
  return shape(
    `${solid('M16 1L25 9V24L16 31L7 24V9Z', [light, base, deep])}<path d="M16 1L12.5 10.5V22.5L16 31L7 24V9Z" fill="#fff" opacity=".32"/>
    <path d="M16 1L19.5 10.5V22.5L16 31L25 24V9Z" fill="${deep}" opacity=".3"/><path d="M12.5 10.5H19.5L16 1Z" fill="#fff" opacity=".5"/>`,
    7,
    1,
    18,
    30,
  );
}

/** A round cut stone seen from above. */
export function jewel([light, base, deep]: Trio): Art {
  // Corners of an octagon around (16, 16), without the leading `M`, so that callers can close the
  // path or split it again. The half step makes flat sides face up and sideways: for r = 14 the
  // first corner lies at 22.5 degrees, about (28.93, 21.36).
  const ring = (r: number): string =>
    Array.from({ length: 8 }, (_, i) => {
      const angle = ((i + 0.5) * Math.PI) / 4;
      return `${short(16 + r * Math.cos(angle))} ${short(16 + r * Math.sin(angle))}`;
    }).join('L');
  // Both rings use the same angles, so corners with the same index lie on one ray from the centre.
  const spokes = ring(14)
    .split('L')
    .map((outer, i) => `M${outer}L${ring(7.5).split('L')[i]}`)
    .join('');
  return shape(
    `${solid(`M${ring(14)}Z`, [light, base, deep], true)}${solid(`M${ring(7.5)}Z`, ['#ffffff', light, base], true)}
    <path d="${spokes}" stroke="#fff" stroke-width=".8" opacity=".55"/><path d="M${ring(14)}Z" fill="none" stroke="${deep}" stroke-width="1.2" opacity=".7"/>`,
    2.4,
    2.4,
    27.2,
    27.2,
  );
}

/** A tied bag. */
export function pouch([light, base, deep]: Trio): Art {
  // The yellow tie, from y 8 to 11, hides the gap between the neck, which ends at 9, and the bag,
  // which begins at 9.5.
  return shape(
    `${solid('M11 9.5C5 14 2.5 19 3 24Q3.5 30 16 30T29 24C29.5 19 27 14 21 9.5Z', [light, base, deep])}
    ${solid('M9.5 2.5Q12 4 13 2.2Q16 4 19 2.2Q20 4 22.5 2.5L20.5 9H11.5Z', [light, deep])}
    <rect x="9.6" y="8" width="12.8" height="3" rx="1.5" fill="#ffd35a"/><path d="M9 14Q5.5 18 6 23" stroke="#fff" stroke-width="1.6" opacity=".45" fill="none" stroke-linecap="round"/>`,
    2.9,
    2.2,
    26.2,
    27.8,
  );
}

/** An upright playing card with space for an emblem in the middle. */
export function card([light, base, deep]: Trio): Art {
  // Calls `fade` directly, because `solid` fills only paths and the card is a rounded `rect`.
  const { def, fill } = fade([light, base, deep], true);
  return shape(
    `${def}<rect x="5" y="1.5" width="22" height="29" rx="3" fill="#fff"/><rect x="6.4" y="2.9" width="19.2" height="26.2" rx="2" fill="${fill}"/>
    <path d="M16 6L23 16L16 26L9 16Z" fill="#fff" opacity=".28"/>`,
    5,
    1.5,
    22,
    29,
  );
}

/** A circle of short rays, as a backdrop. */
export function sunburst([light, base, deep]: Trio): Art {
  // Tips at 15.6 and notches at 12.6 alternate every 15 degrees, clockwise from the top: point 0
  // is (16, 0.4), point 1 about (19.26, 3.83).
  const points = Array.from({ length: 24 }, (_, i) => {
    const [angle, r] = [(i * Math.PI) / 12, i % 2 ? 12.6 : 15.6];
    return `${short(16 + r * Math.sin(angle))} ${short(16 - r * Math.cos(angle))}`;
  });
  const id = `burst${sum(light + base + deep)}`;
  return shape(
    `<radialGradient id="${id}"><stop offset=".3" stop-color="#fff"/><stop offset=".65" stop-color="${light}"/><stop offset="1" stop-color="${base}"/></radialGradient>
    <path d="M${points.join('L')}Z" fill="url(#${id})" stroke="${base}" stroke-width="1" stroke-linejoin="round"/>`,
    0,
    0,
    32,
    32,
  );
}

/** Strokes of the digits 0 to 9 in a box of 6 by 10, because pictures cannot contain text. */
const FIGURES = [
  'M3 0Q6 0 6 5T3 10T0 5T3 0Z',
  'M1 2L3.5 0V10',
  'M0 2.5Q0 0 3 0T6 2.8Q6 5 0 10H6',
  'M0 1Q1 0 3 0Q6 0 6 2.5T3 5Q6 5 6 7.5T3 10Q1 10 0 9',
  'M4.5 10V0L0 7H6',
  'M5.5 0H.8L.5 4.5Q6 3 6 7T0 9.5',
  'M5 0Q0 3 0 7Q0 10 3 10T6 7T3 4.2T0 7',
  'M0 0H6L2 10',
  'M3 5Q.5 5 .5 2.5T3 0T5.5 2.5T3 5Q6 5 6 7.5T3 10T0 7.5T3 5Z',
  'M6 3Q6 0 3 0T0 3T3 5.8T6 3Q6 7 1 10',
];

/** A number in white with a dark outline. */
export function figures(number: number): Art {
  // Each character picks its strokes, so the number must be whole and not negative: a minus sign
  // or decimal point has no entry in FIGURES. A digit is 6 units wide and advances by 9.
  const digits = [...String(number)].map(
    (digit, i) => `<path transform="translate(${i * 9} 0)" d="${FIGURES[Number(digit)]}"/>`,
  );
  const all = digits.join('');
  // All dark strokes lie below all white ones, so one digit's outline cannot cover its neighbour.
  // The box adds half the dark stroke, 2.5, on each side: two digits span 15, and 15 + 5 = 20 = 2
  // * 9 + 2.
  return shape(
    `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><g stroke="#33244d" stroke-width="5">${all}</g><g stroke="#fff" stroke-width="2.4">${all}</g></g>`,
    -2.5,
    -2.5,
    digits.length * 9 + 2,
    15,
  );
}

/** Armour for the chest. */
export function breastplate([light, base, deep]: Trio): Art {
  return shape(
    `${solid('M9 3Q12 8 16 8T23 3L29 6.5Q30 12 26.5 15L25.5 27Q16 31.5 6.5 27L5.5 15Q2 12 3 6.5Z', [light, base, deep])}
    <path d="M16 8V29.4M6.2 16Q11 19.5 16 17Q21 19.5 25.8 16" stroke="${deep}" stroke-width="1" fill="none" opacity=".75"/>
    <path d="M3 6.5L9 3Q9.5 10 5.5 15Q2 12 3 6.5ZM29 6.5L23 3Q22.5 10 26.5 15Q30 12 29 6.5Z" fill="#fff" opacity=".3"/>
    <path d="M9 3Q12 8 16 8T23 3" stroke="#ffd35a" stroke-width="1.8" fill="none" stroke-linecap="round"/><path d="M6.7 24.5Q16 29 25.3 24.5" stroke="#ffd35a" stroke-width="1.8" fill="none"/>`,
    2.8,
    2.2,
    26.4,
    27.4,
  );
}

/** A knight's helmet with a plume. */
export function helm([light, base, deep]: Trio, plume = '#f2464e'): Art {
  return shape(
    `<path d="M15 6Q16 0 24 1.5Q30 3 29 11Q26 6 20 7Z" fill="${plume}"/>${solid('M4 17Q4 5.5 15.5 5.5T27 17V28Q22 30.5 19.5 29L18 21H13L11.5 29Q9 30.5 4 28Z', [light, base, deep])}
    <path d="M6.5 15.5H24.5L22.5 19.5H8.5Z" fill="#33244d"/><path d="M15.5 5.5V21" stroke="#ffd35a" stroke-width="2.2"/><path d="M7.5 11Q9.5 8 13 7.5" stroke="#fff" stroke-width="1.5" opacity=".7" fill="none" stroke-linecap="round"/>`,
    4,
    1,
    25.2,
    28.8,
  );
}

/** A ribbon with folded ends, for titles and names. */
export function banner([light, base, deep]: Trio, width = 40): Art {
  // Only the middle stretches; the folded ends keep their size. At width 40 the front runs from 9
  // to 31 and overlaps each end by 3 units. The width must exceed 18, or nothing is left between
  // the front's edges.
  const right = width - 9;
  return shape(
    `<path d="M0 5H12V15H0L3 10Z" fill="${deep}"/><path d="M${width} 5H${width - 12}V15H${width}L${width - 3} 10Z" fill="${deep}"/>
    ${solid(`M9 2.5Q${width / 2} -1 ${right} 2.5V12.5Q${width / 2} 9 9 12.5Z`, [light, base])}<path d="M11 4Q${width / 2} .8 ${right - 2} 4" stroke="#fff" stroke-width="1" opacity=".6" fill="none"/>`,
    0,
    0.5,
    width,
    14.5,
  );
}
