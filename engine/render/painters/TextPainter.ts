import { Texture } from 'pixi.js';
import type { Renderable } from '../../draw/Renderable.ts';
import type { PlacedRun, TextLayout } from '../../draw/text/TextLayout.ts';
import { Quad } from '../elements.ts';
import type { TextPicture } from '../TextPictures.ts';
import { NodePainter } from './NodePainter.ts';

/** Maximum height in units of one texture; a longer text is split into several. */
const PART = 1000;

/** Base of labels and rich texts: draws a block of text as one texture, or as several stacked ones. */
export abstract class TextPainter<T extends Renderable> extends NodePainter<T> {
  private readonly quads: Quad[] = [];
  private pictures: TextPicture[] = [];

  /** The elements of a text block whose top left is at this local position; none for an empty text. */
  protected block({ runs }: TextLayout, left: number, top: number, scale = 1): Quad[] {
    const { texts, sharpness } = this.renderContext;
    const old = this.pictures;
    this.pictures = parts(runs).map((part) => texts.take(part, sharpness * scale));
    for (const picture of old) texts.release(picture);
    const { material } = this.component;
    return this.pictures.map(({ texture, box }, i) => {
      this.quads[i] ??= new Quad(Texture.EMPTY);
      const quad = this.quads[i] as Quad;
      const x = left + box.left * scale;
      const y = top - box.top * scale;
      quad.texture = texture;
      quad.span(x, y - box.height * scale, x + box.width * scale, y);
      return quad.colorize(0xffffff, material === 'normal' ? 'crisp' : material);
    });
  }

  override destroy(): void {
    for (const picture of this.pictures) this.renderContext.texts.release(picture);
    this.pictures = [];
    super.destroy();
  }
}

function parts(runs: readonly PlacedRun[]): PlacedRun[][] {
  const found: PlacedRun[][] = [];
  for (const run of runs) {
    if (!run.text.trim()) continue;
    const last = found.at(-1);
    if (last?.[0] && run.y - last[0].y < PART) last.push(run);
    else found.push([run]);
  }
  return found;
}
