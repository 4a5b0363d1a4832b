import { createHash } from 'node:crypto';

/** Families of colours as the eye tells them apart: where they begin and end on the colour circle, in degrees. */
const FAMILIES = {
  red: [340, 372],
  orange: [12, 38],
  yellow: [38, 66],
  green: [66, 172],
  blue: [172, 248],
  purple: [248, 296],
  pink: [296, 340],
} as const;

type Family = keyof typeof FAMILIES | 'grey' | 'all';

/**
 * New colours for families of old ones. The shading stays: a new colour of middle lightness changes only the tone, a dark
 * or pale one darkens or lightens as well.
 */
export type Repaint = Partial<Record<Family, string>>;

/** In place of a colour: the parts of that family vanish. */
const NOTHING = 'none';

/** Less colour than this is grey. */
const GREY = 0.15;
/** White as of eyes and light is no grey. */
const WHITE = 0.97;
/** New colours of this lightness keep the old light and dark. */
const MIDDLE = [0.4, 0.62] as const;

const COLOUR = /(=")(#[0-9a-f]{3}(?:[0-9a-f]{3})?|white|black)(?=")/gi;
/** The colours of inner shadows stand in the last column of a matrix. */
const MATRIX = /0 0 0 0 ([\d.]+) 0 0 0 0 ([\d.]+) 0 0 0 0 ([\d.]+) (0 0 0 [\d.]+ 0)/g;
/** Not a colour: it makes an edge hard. */
const EDGE = '0 0 0 127 0';

/** Gives every colour in the text of an svg that belongs to a family its new one. */
export function repaint(svg: string, colours: Repaint): string {
  const targets = Object.entries(colours).map(
    ([family, colour]) => [family as Family, colour === NOTHING ? null : toHsl(parse(colour))] as const,
  );
  const targetOf = (rgb: Rgb) => targets.find(([family]) => belongs(rgb, family))?.[1];
  const change = (rgb: Rgb): Rgb => {
    const target = targetOf(rgb);
    return target ? shifted(rgb, target) : rgb;
  };
  // the same piece in other colours may stand in the same picture
  const mark = `-${createHash('sha1').update(JSON.stringify(colours)).digest('base64url').slice(0, 5)}`;
  return svg
    .replace(/(id="|url\(#|href="#)([^")]+)/g, `$1$2${mark}`)
    .replace(COLOUR, (_, start: string, colour: string) => {
      const rgb = parse(colour);
      return start + (targetOf(rgb) === null ? '#0000' : hex(change(rgb)));
    })
    .replace(MATRIX, (all, r: string, g: string, b: string, alpha: string) => {
      if (alpha === EDGE) return all;
      const [red, green, blue] = change([Number(r), Number(g), Number(b)]).map(
        (part) => Math.round(part * 1000) / 1000,
      );
      return `0 0 0 0 ${red} 0 0 0 0 ${green} 0 0 0 0 ${blue} ${alpha}`;
    });
}

/** Red, green and blue from 0 to 1. */
type Rgb = [number, number, number];

const isGrey = (rgb: Rgb): boolean => Math.max(...rgb) - Math.min(...rgb) < GREY;

function belongs(rgb: Rgb, family: Family): boolean {
  if (family === 'all') return true;
  if (family === 'grey') return isGrey(rgb) && Math.min(...rgb) < WHITE;
  if (isGrey(rgb)) return false;
  const [from, to] = FAMILIES[family];
  const [hue] = toHsl(rgb);
  return (hue >= from && hue < to) || (hue + 360 >= from && hue + 360 < to);
}

function shifted(rgb: Rgb, [hue, saturation, lightness]: Hsl): Rgb {
  const [, was, light] = toHsl(rgb);
  if (isGrey(rgb)) return toRgb([hue, saturation * 0.85, light * Math.min(0.94, 0.12 + lightness * 1.1)]);
  const lit =
    lightness < MIDDLE[0]
      ? (light * lightness) / MIDDLE[0]
      : light + (1 - light) * Math.max(0, (lightness - MIDDLE[1]) / (1 - MIDDLE[1]));
  return toRgb([hue, saturation < 0.05 ? 0 : was * 0.4 + saturation * 0.6, lit]);
}

/** Hue in degrees, saturation and lightness from 0 to 1. */
type Hsl = [number, number, number];

function toHsl([r, g, b]: Rgb): Hsl {
  const [most, least] = [Math.max(r, g, b), Math.min(r, g, b)];
  const [range, lightness] = [most - least, (most + least) / 2];
  if (range === 0) return [0, 0, lightness];
  const saturation = range / (1 - Math.abs(2 * lightness - 1));
  const hue = most === r ? (g - b) / range : most === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return [(hue * 60 + 360) % 360, saturation, lightness];
}

function toRgb([hue, saturation, lightness]: Hsl): Rgb {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const part = (n: number): number => {
    const k = (n + hue / 30) % 12;
    return lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  };
  return [part(0), part(8), part(4)];
}

function parse(colour: string): Rgb {
  if (colour === 'white') return [1, 1, 1];
  if (colour === 'black') return [0, 0, 0];
  const digits = colour.length === 4 ? [...colour.slice(1)].map((d) => d + d).join('') : colour.slice(1);
  const value = Number.parseInt(digits, 16);
  if (digits.length !== 6 || Number.isNaN(value)) throw new Error(`"${colour}" is no colour: write #rrggbb or #rgb`);
  return [((value >> 16) & 255) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255];
}

const hex = (rgb: Rgb): string =>
  `#${rgb
    .map((part) =>
      Math.round(part * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
