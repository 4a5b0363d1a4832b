import { type Art, shape, short, sum } from './Art.ts';

/** Top to bottom, or from the upper left to the lower right when `across`. Used as `fill="${fade(…)}"` after its definition. */
export function fade(colours: readonly string[], across = false): { def: string; fill: string } {
  const stops = colours
    .map((colour, i) => `<stop offset="${short(i / (colours.length - 1))}" stop-color="${colour}"/>`)
    .join('');
  const id = `fade${sum(stops + across)}`;
  const way = across ? 'x2="1" y2="1"' : 'x2="0" y2="1"';
  return { def: `<linearGradient id="${id}" ${way}>${stops}</linearGradient>`, fill: `url(#${id})` };
}

/** A path filled from light to dark, with a soft light on its upper edge. */
export function solid(path: string, colours: readonly string[], across = false): string {
  const { def, fill } = fade(colours, across);
  return `${def}<path d="${path}" fill="${fill}"/>`;
}

/** Two eyes that look at the heroes. `brows`: how cross they are, 0 to 1; none when left out. */
export function eyes(brows?: number): Art {
  const eye = (side: 1 | -1): string => {
    const brow =
      brows === undefined
        ? ''
        : `<path d="M${side * 9.6} ${short(-7.4 - 1.6 * brows)}L${side * 2} ${short(-7 + 3.4 * brows)}" stroke="#33244d" stroke-width="2.6" stroke-linecap="round"/>`;
    return `<ellipse cx="${side * 5.4}" rx="4.6" ry="5.4" fill="#fff"/><ellipse cx="${side * 4.4}" cy="1" rx="2.5" ry="3.1" fill="#33244d"/>
      <circle cx="${side * 4.4 - 0.9}" cy="-.3" r=".9" fill="#fff"/>${brow}`;
  };
  return shape(eye(-1) + eye(1), -10.5, -9.5, 21, 15);
}

/** A mouth with teeth. */
export const maw = (): Art =>
  shape(
    `<path d="M0 0H20C20 7 15 10 10 10S0 7 0 0Z" fill="#4b1730"/><path d="M2 0L4 4L6 0L8 4L10 0L12 4L14 0L16 4L18 0Z" fill="#fff"/><path d="M5 8.5Q10 5 15 8.5Q10 11 5 8.5Z" fill="#f2647e"/>`,
    0,
    0,
    20,
    10,
  );

/** A drop of jelly that has sat down. */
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

/** A chest of boards with metal bands; open, it shows what shines in it. */
export function chest(
  [light, base, deep]: readonly [string, string, string],
  metal: readonly [string, string] = ['#ffe08a', '#d9902a'],
  open = false,
): Art {
  const band = (x: number, top: number): string => solid(`M${x} ${top}h3.4V28h-3.4Z`, metal);
  const lid = open
    ? `${solid('M3.5 13L5 5.5Q5.5 3.5 8 3.5H24Q26.5 3.5 27 5.5L28.5 13Z', [deep, base])}<path d="M4 15Q16 9 28 15V18H4Z" fill="#fff3b0"/>`
    : solid('M3 16V11Q3 5 9.5 5H22.5Q29 5 29 11V16Z', [light, base]);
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
