import { CanvasSource, Texture } from 'pixi.js';
import type { PlacedRun } from '../draw/text/TextLayout.ts';
import { drawText } from './drawText.ts';

/** Pictures of texts that nobody shows, kept for when they come back. */
const SPARE = 150;

export interface TextPicture {
  texture: Texture;
  /** Free space on every side for outlines, in units. */
  margin: number;
  width: number;
  height: number;
  users: number;
  key: string;
}

/** Texts as textures; the same text in the same look is drawn once. */
export class TextPictures {
  private readonly pictures = new Map<string, TextPicture>();
  private readonly spare = new Set<TextPicture>();

  /** `sharpness`: pixels for a unit. Give it back with `release`. */
  take(runs: readonly PlacedRun[], width: number, height: number, sharpness: number): TextPicture {
    const key = `${sharpness}${keyOf(runs)}`;
    let picture = this.pictures.get(key);
    if (!picture) {
      picture = this.draw(key, runs, width, height, sharpness);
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

  private draw(key: string, runs: readonly PlacedRun[], width: number, height: number, sharpness: number): TextPicture {
    const margin = runs.reduce((most, { style }) => Math.max(most, style.outline + style.size * 0.15), 1);
    const canvas = document.createElement('canvas');
    canvas.width = Math.ceil((width + 2 * margin) * sharpness);
    canvas.height = Math.ceil((height + 2 * margin) * sharpness);
    const context = canvas.getContext('2d');
    context?.scale(sharpness, sharpness);
    context?.translate(margin, margin);
    if (context) drawText(context, runs);
    const source = new CanvasSource({ resource: canvas, alphaMode: 'premultiply-alpha-on-upload' });
    const size = { width: canvas.width / sharpness, height: canvas.height / sharpness };
    return { key, texture: new Texture({ source }), margin, ...size, users: 0 };
  }

  private drop(picture: TextPicture): void {
    this.spare.delete(picture);
    this.pictures.delete(picture.key);
    picture.texture.destroy(true);
  }
}

function keyOf(runs: readonly PlacedRun[]): string {
  let key = '';
  for (const { style: s, text, x, y } of runs) {
    const marks = `${s.bold ? 'b' : ''}${s.italic ? 'i' : ''}${s.underline ? 'u' : ''}`;
    key += `|${s.size}${marks},${s.color},${s.outline && `${s.outline}:${s.outlineColor}`},${x},${y},${text}`;
  }
  return key;
}
