import { CanvasSource, Texture } from 'pixi.js';
import type { PlacedRun } from '../draw/text/TextLayout.ts';
import { drawText } from './drawText.ts';

/** Number of unused text textures that are cached for reuse. */
const SPARE = 150;

/** Maximum side of a texture in pixels; not every GPU supports more. */
const MOST_PIXELS = 4096;

export interface TextPicture {
  texture: Texture;
  /** The texture's rectangle, in units from the top left of the text block. */
  box: { left: number; top: number; width: number; height: number };
  users: number;
  key: string;
  /** Rasterises the text. */
  draw: () => HTMLCanvasElement;
}

/** A cache of texts as textures; the same text in the same style is rasterised once. */
export class TextPictures {
  private readonly pictures = new Map<string, TextPicture>();
  private readonly spare = new Set<TextPicture>();

  /** `sharpness`: pixels per unit. Call `release` when the texture is no longer shown. */
  take(runs: readonly PlacedRun[], sharpness: number): TextPicture {
    const key = `${sharpness}${keyOf(runs)}`;
    let picture = this.pictures.get(key);
    if (!picture) {
      picture = newPicture(key, runs, sharpness);
      this.pictures.set(key, picture);
    }
    picture.users++;
    this.spare.delete(picture);
    return picture;
  }

  release(picture: TextPicture): void {
    if (--picture.users > 0) return;
    this.spare.add(picture);
    if (this.spare.size <= SPARE) return;
    const [oldest] = this.spare;
    if (oldest) this.drop(oldest);
  }

  /** Replaces canvases that have lost their pixels. */
  redraw(): void {
    for (const { texture, draw } of this.pictures.values()) texture.source.resource = draw();
  }

  private drop(picture: TextPicture): void {
    this.spare.delete(picture);
    this.pictures.delete(picture.key);
    picture.texture.destroy(true);
  }
}

function newPicture(key: string, runs: readonly PlacedRun[], sharpness: number): TextPicture {
  const box = boxOf(runs);
  const scale = Math.min(sharpness, MOST_PIXELS / Math.max(box.width, box.height));
  const [width, height] = [Math.ceil(box.width * scale), Math.ceil(box.height * scale)];
  box.width = width / scale;
  box.height = height / scale;
  const draw = (): HTMLCanvasElement => {
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    const context = canvas.getContext('2d');
    if (context) {
      context.scale(scale, scale);
      context.translate(-box.left, -box.top);
      drawText(context, runs);
    }
    return canvas;
  };
  const source = new CanvasSource({ resource: draw(), alphaMode: 'premultiply-alpha-on-upload' });
  return { key, texture: new Texture({ source }), box, users: 0, draw };
}

/** The bounds of the runs, padded for outlines and for glyphs that exceed the line. */
function boxOf(runs: readonly PlacedRun[]): TextPicture['box'] {
  const edges = { left: 0, top: Number.POSITIVE_INFINITY, right: 1, bottom: 1 };
  for (const { x, y, width, style } of runs) {
    const around = style.outline + style.size * 0.1;
    edges.left = Math.min(edges.left, x - around);
    edges.right = Math.max(edges.right, x + width + around);
    edges.top = Math.min(edges.top, y - style.size * 0.95 - around);
    edges.bottom = Math.max(edges.bottom, y + style.size * 0.25 + around);
  }
  const { left, top, right, bottom } = edges;
  return { left, top, width: right - left, height: bottom - top };
}

function keyOf(runs: readonly PlacedRun[]): string {
  let key = '';
  for (const { style: s, text, x, y } of runs) {
    const marks = `${s.bold ? 'b' : ''}${s.italic ? 'i' : ''}${s.underline ? 'u' : ''}`;
    key += `|${s.size}${marks},${s.color},${s.outline && `${s.outline}:${s.outlineColor}`},${x},${y},${text}`;
  }
  return key;
}
