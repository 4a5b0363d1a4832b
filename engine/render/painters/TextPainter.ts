import { Texture } from 'pixi.js';
import type { Renderable } from '../../draw/Renderable.ts';
import type { TextLayout } from '../../draw/text/TextLayout.ts';
import { Quad } from '../elements.ts';
import type { TextPicture } from '../TextPictures.ts';
import { NodePainter } from './NodePainter.ts';

/** What labels and rich texts have in common: a block of text as one picture. */
export abstract class TextPainter<T extends Renderable> extends NodePainter<T> {
  private readonly quad = new Quad(Texture.EMPTY);
  private picture: TextPicture | null = null;

  /** The picture of a block, its top left at a place of the node's space; nothing for an empty text. */
  protected block({ runs, width, height }: TextLayout, left: number, top: number, scale = 1): Quad[] {
    const { texts, sharpness } = this.studio;
    const written = runs.filter((run) => run.text.trim());
    const picture = written.length > 0 ? texts.take(written, width, height, sharpness * scale) : null;
    if (this.picture) texts.release(this.picture);
    this.picture = picture;
    if (!picture) return [];
    const x = left - picture.margin * scale;
    const y = top + picture.margin * scale;
    const { material } = this.component;
    this.quad.texture = picture.texture;
    this.quad.span(x, y - picture.height * scale, x + picture.width * scale, y);
    return [this.quad.dye(0xffffff, material === 'normal' ? 'crisp' : material)];
  }

  override destroy(): void {
    if (this.picture) this.studio.texts.release(this.picture);
    this.picture = null;
    super.destroy();
  }
}
