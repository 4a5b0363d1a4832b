import { createHash } from 'node:crypto';

/** Colour families by their range of hue, in degrees. */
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
 * A new colour for each colour family. Shading is kept: a colour of medium lightness changes only hue and saturation, a
 * dark or pale one changes the lightness too.
 */
export type Repaint = Partial<Record<Family, string>>;

/** Used instead of a colour, it removes the parts of that family. */
const NOTHING = 'none';

/** A colour that is less saturated than this counts as grey. */
const GREY = 0.15;
/** A colour that is lighter than this is white (eyes, highlights), not grey. */
const WHITE = 0.97;
/** New colours in this range of lightness keep the original lightness. */
const MIDDLE = [0.4, 0.62] as const;

const COLOUR = /(=")(#[0-9a-f]{3}(?:[0-9a-f]{3})?|white|black)(?=")/gi;
/** Matches a colour matrix, whose last column holds the colour of an inner shadow. */
const MATRIX = /0 0 0 0 ([\d.]+) 0 0 0 0 ([\d.]+) 0 0 0 0 ([\d.]+) (0 0 0 [\d.]+ 0)/g;
/** The end of a matrix that thresholds alpha and holds no colour. */
const EDGE = '0 0 0 127 0';

/** Replaces each colour in SVG markup whose family has a new colour. */
export function repaint(svg: string, colours: Repaint): string {
  const targets = Object.entries(colours).map(
    ([family, colour]) => [family as Family, colour === NOTHING ? null : toHsl(parse(colour))] as const,
  );
  const targetOf = (rgb: Rgb) => targets.find(([family]) => belongs(rgb, family))?.[1];
  const change = (rgb: Rgb): Rgb => {
    const target = targetOf(rgb);
    return target ? shifted(rgb, target) : rgb;
  };
  // unique ids: one picture may contain the same emoji in several colours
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
  if (digits.length !== 6 || Number.isNaN(value)) throw new Error(`"${colour}" is not a colour: write #rrggbb or #rgb`);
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
