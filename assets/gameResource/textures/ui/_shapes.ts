import type { Picture } from '#art/picture';

/** Shades of one colour: the top and bottom of a face, the edge below it, and its outline. */
export interface Paint {
  light: string;
  dark: string;
  edge: string;
  line: string;
}

export const PAINTS = {
  gold: { light: '#ffdb78', dark: '#ff9b2a', edge: '#b0590b', line: '#ffb340' },
  blue: { light: '#93ccff', dark: '#3b80f5', edge: '#1d3d92', line: '#5aa6fb' },
  teal: { light: '#80f2d2', dark: '#22ad97', edge: '#0c6961', line: '#35c7ad' },
  green: { light: '#b5f08a', dark: '#4db648', edge: '#256f2b', line: '#7dcf69' },
  purple: { light: '#d9b3ff', dark: '#8f55e6', edge: '#50279a', line: '#b37bfb' },
  red: { light: '#ff9191', dark: '#e5304a', edge: '#8d1428', line: '#f4626f' },
  grey: { light: '#dcdad3', dark: '#b4b1a6', edge: '#8c897e', line: '#b9b5aa' },
  night: { light: '#4b3c78', dark: '#2d2152', edge: '#191132', line: '#7a68b8' },
} satisfies Record<string, Paint>;

/** Colour names by item quality. */
export const QUALITIES = ['grey', 'green', 'blue', 'purple', 'gold', 'red'] as const;

/** A vertical gradient, for `fill="url(#id)"`. */
export const fade = (id: string, ...colors: string[]): string =>
  `<linearGradient id="${id}" x2="0" y2="1">${colors
    .map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;

/** A soft shadow for `filter="url(#id)"`. */
export const blur = (id: string, by: number): string =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${by}"/></filter>`;

export const box = (x: number, y: number, width: number, height: number, radius: number, style: string): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${style}/>`;

/** Padding for the soft shadow under raised shapes. */
export const SHADOW: Picture['overhang'] = [4, 12, 18, 12];

/** A raised plate: soft shadow, an edge below, a face lit from above with a bright rim. */
export function plate(paint: Paint, radius: number, edge: number, size = radius * 2 + 24): Picture {
  const face = size - edge;
  const svg = `<defs>${fade('face', paint.light, paint.dark)}${fade('rim', '#fff', '#fff')}${blur('soft', 5)}</defs>
    ${box(3, edge + 4, size - 6, face, radius, 'fill="#1a1030" fill-opacity=".38" filter="url(#soft)"')}
    ${box(0, edge, size, face, radius, `fill="${paint.edge}"`)}
    ${box(0, 0, size, face, radius, 'fill="url(#face)"')}
    ${box(2, 2, size - 4, face - 4, radius - 2, 'fill="none" stroke="#fff" stroke-opacity=".42" stroke-width="4"')}
    <path d="M${radius} 2.5H${size - radius}" stroke="#fff" stroke-opacity=".35" stroke-width="3" stroke-linecap="round"/>`;
  return {
    svg,
    width: size,
    height: size,
    overhang: SHADOW,
    borders: [radius + 4, radius + 4, radius + edge + 4, radius + 4],
  };
}
