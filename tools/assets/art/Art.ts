import { createHash } from 'node:crypto';
import { Resvg } from '@resvg/resvg-js';
import type { Picture } from './picture.ts';
import { type Repaint, repaint } from './repaint.ts';

/**
 * The position of one drawing on another, in fractions of the other's box: `x: 0.5, y: 0` is the middle of its top
 * edge.
 */
export interface Spot {
  x?: number;
  y?: number;
  /** The larger side, as a fraction of the other drawing's larger side. */
  size?: number;
  turn?: number;
  behind?: boolean;
}

/**
 * An immutable SVG drawing with its bounding box, y downwards. Every method returns a new drawing, so that recipes can
 * be chained: `emoji('frog').with(emoji('crown'), { y: 0, size: 0.5 })`.
 */
export class Art {
  constructor(
    readonly svg: string,
    readonly x: number,
    readonly y: number,
    readonly width: number,
    readonly height: number,
  ) {}

  /** For `<svg viewBox="…">`. */
  get viewBox(): string {
    return [this.x, this.y, this.width, this.height].map(short).join(' ');
  }

  /** Returns SVG markup that fits the drawing into a box around a point, keeping its aspect ratio. */
  in(middleX: number, middleY: number, width: number, height = width, turn = 0): string {
    const scale = Math.min(width / this.width, height / this.height);
    const turned = turn ? `rotate(${short(turn)})` : '';
    const [dx, dy] = [-(this.x + this.width / 2), -(this.y + this.height / 2)];
    return `<g transform="translate(${short(middleX)} ${short(middleY)})${turned}scale(${short(scale)})translate(${short(dx)} ${short(dy)})">${this.svg}</g>`;
  }

  /** Adds another drawing in front or behind; the box grows to contain it. */
  with(other: Art, { x = 0.5, y = 0.5, size = 1, turn = 0, behind = false }: Spot = {}): Art {
    const side = size * Math.max(this.width, this.height);
    const [middleX, middleY] = [this.x + x * this.width, this.y + y * this.height];
    const drawn = other.in(middleX, middleY, side, side, turn);
    const svg = behind ? drawn + this.svg : this.svg + drawn;
    const scale = side / Math.max(other.width, other.height);
    const angle = (turn * Math.PI) / 180;
    const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
    const halfWidth = ((other.width * cos + other.height * sin) * scale) / 2;
    const halfHeight = ((other.width * sin + other.height * cos) * scale) / 2;
    const left = Math.min(this.x, middleX - halfWidth);
    const top = Math.min(this.y, middleY - halfHeight);
    const right = Math.max(this.x + this.width, middleX + halfWidth);
    const bottom = Math.max(this.y + this.height, middleY + halfHeight);
    return new Art(svg, left, top, right - left, bottom - top);
  }

  /** Replaces colours: `repaint({ blue: '#e33' })` makes the blue parts red and leaves the rest. */
  repaint(colours: Repaint): Art {
    return new Art(repaint(this.svg, colours), this.x, this.y, this.width, this.height);
  }

  turn(degrees: number): Art {
    return fitted(`<g transform="rotate(${short(degrees)} 16 16)">${this.svg}</g>`);
  }

  /** Mirrors the drawing horizontally. */
  flip(): Art {
    const across = short(2 * this.x + this.width);
    return new Art(
      `<g transform="translate(${across})scale(-1 1)">${this.svg}</g>`,
      this.x,
      this.y,
      this.width,
      this.height,
    );
  }

  /** Scales the width and the height by these factors. */
  stretch(across: number, up: number): Art {
    const { svg, x, y, width, height } = this;
    return new Art(`<g transform="scale(${across} ${up})">${svg}</g>`, x * across, y * up, width * across, height * up);
  }

  fade(opacity: number): Art {
    return new Art(`<g opacity="${opacity}">${this.svg}</g>`, this.x, this.y, this.width, this.height);
  }

  /** Crops the drawing; the edges are fractions of its box. */
  cut(left: number, top: number, right: number, bottom: number): Art {
    const x = this.x + left * this.width;
    const y = this.y + top * this.height;
    const [width, height] = [(right - left) * this.width, (bottom - top) * this.height];
    const clip = `<rect x="${short(x)}" y="${short(y)}" width="${short(width)}" height="${short(height)}"/>`;
    const id = `cut${sum(clip)}`;
    return new Art(
      `<clipPath id="${id}">${clip}</clipPath><g clip-path="url(#${id})">${this.svg}</g>`,
      x,
      y,
      width,
      height,
    );
  }

  /** Adds an outline; its width is a fraction of the larger side. */
  outline(colour: string, width = 0.05): Art {
    const reach = width * Math.max(this.width, this.height);
    return this.filtered(
      `<feMorphology in="SourceAlpha" operator="dilate" radius="${short(reach * 0.7)}"/><feGaussianBlur stdDeviation="${short(reach * 0.45)}"/>
      <feComponentTransfer result="line"><feFuncA type="linear" slope="6" intercept="-1.4"/></feComponentTransfer>
      <feFlood flood-color="${colour}"/><feComposite in2="line" operator="in"/><feBlend in="SourceGraphic"/>`,
      reach,
    );
  }

  /** Adds a coloured glow. */
  glow(colour: string, width = 0.12, strength = 1.6): Art {
    const reach = width * Math.max(this.width, this.height);
    return this.filtered(
      `<feGaussianBlur in="SourceAlpha" stdDeviation="${short(reach / 2)}"/>
      <feComponentTransfer result="light"><feFuncA type="linear" slope="${strength}"/></feComponentTransfer>
      <feFlood flood-color="${colour}"/><feComposite in2="light" operator="in"/><feBlend in="SourceGraphic"/>`,
      reach,
    );
  }

  /** Converts the drawing to greyscale. */
  grey(): Art {
    return this.filtered(
      '<feColorMatrix type="saturate" values="0"/><feComponentTransfer><feFuncR type="linear" slope=".8" intercept=".12"/><feFuncG type="linear" slope=".8" intercept=".12"/><feFuncB type="linear" slope=".8" intercept=".12"/></feComponentTransfer>',
      0,
    );
  }

  /** Fills the whole shape with one colour. */
  silhouette(colour: string, opacity = 1): Art {
    return this.filtered(
      `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite in2="SourceAlpha" operator="in"/>`,
      0,
    );
  }

  /** Returns a picture with the drawing centred, `margin` units from the nearest edges, and a soft drop shadow. */
  picture(width: number, height = width, { margin = 2, shadow = true }: { margin?: number; shadow?: boolean } = {}) {
    const room = shadow ? Math.min(width, height) * 0.035 : 0;
    const inner = [width - 2 * margin - 2 * room, height - 2 * margin - 2 * room] as const;
    const drawn = this.in(width / 2, height / 2 - room, ...inner);
    return { svg: shadow ? cast(drawn, room) : drawn, width, height } satisfies Picture;
  }

  private filtered(steps: string, reach: number): Art {
    const { svg, x, y, width, height } = this;
    const grown = new Art('', x - reach, y - reach, width + 2 * reach, height + 2 * reach);
    // padded, because blurred edges extend beyond the box
    const [left, top, across, up] = [grown.x - 0.5, grown.y - 0.5, grown.width + 1, grown.height + 1].map(short);
    const region = `x="${left}" y="${top}" width="${across}" height="${up}"`;
    const filter = `filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB" ${region}>${steps}`;
    const id = `fx${sum(filter)}`;
    const text = `<filter id="${id}" ${filter}</filter><g filter="url(#${id})">${svg}</g>`;
    return new Art(text, grown.x, grown.y, grown.width, grown.height);
  }
}

/** Creates a drawing from SVG markup; its box is measured unless it is given. */
export function shape(svg: string, ...box: [] | [x: number, y: number, width: number, height: number]): Art {
  return box.length ? new Art(svg, ...box) : fitted(svg);
}

/** Adds the common soft drop shadow; `by` is its offset in units. */
export function cast(svg: string, by: number): string {
  const steps = `<feDropShadow dx="0" dy="${short(by)}" stdDeviation="${short(by * 0.8)}" flood-color="#1a1030" flood-opacity=".36"/>`;
  const id = `fx${sum(steps)}`;
  return `<filter id="${id}" x="-20%" y="-20%" width="140%" height="150%" color-interpolation-filters="sRGB">${steps}</filter><g filter="url(#${id})">${svg}</g>`;
}

/** Rounds a number to keep the markup short. */
export const short = (value: number): number => Math.round(value * 1000) / 1000;

/** A content hash as the id of an SVG definition, so that ids in one picture never conflict. */
export const sum = (text: string): string => createHash('sha1').update(text).digest('base64url').slice(0, 8);

const measured = new Map<string, Art>();

function fitted(svg: string): Art {
  let art = measured.get(svg);
  if (!art) {
    const box = new Resvg(
      `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 32 32" width="32" height="32">${svg}</svg>`,
      { font: { loadSystemFonts: false } },
    ).getBBox();
    if (!box) throw new Error(`nothing is visible in ${svg.slice(0, 200)}`);
    art = new Art(svg, box.x, box.y, box.width, box.height);
    measured.set(svg, art);
  }
  return art;
}
