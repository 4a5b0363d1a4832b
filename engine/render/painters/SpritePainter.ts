/*
 * Draws a sprite either as one patch, for sliced, tiled and filled surfaces, or as plain quads.
 * The quad path also serves missing textures, and puts a ring of tinted silhouettes before the
 * picture for the 'glow' material. Existing elements are reused while their kind and number fit.
 */
import type { Texture } from 'pixi.js';
import type { Sprite } from '../../draw/Sprite.ts';
import type { SpriteFrame } from '../../draw/SpriteFrame.ts';
import { filledSurface, type Surface, slicedSurface, tiledSurface } from '../../draw/Surface.ts';
import { Patch, Quad } from '../elements.ts';
import { NodePainter } from './NodePainter.ts';

/** The number of silhouettes that form a glow, and their offset in units. */
const GLOWS = 8;
const GLOW_REACH = 5;
const GLOW_COLOR = 0xffe27a;

export class SpritePainter extends NodePainter<Sprite> {
  draw(): void {
    const { frame, material } = this.component;
    if (!frame) {
      this.setElements([]);
      return;
    }
    const texture = this.renderContext.textures.of(frame);
    const surface = this.renderContext.textures.isMissing(texture) ? null : this.surface(frame);
    if (surface) this.drawPatch(surface, texture);
    else this.drawQuads(frame, texture, material === 'glow' ? GLOWS : 0);
  }

  private surface(frame: SpriteFrame): Surface | null {
    const { type, fill, fillStart, fillRange, node } = this.component;
    // A sliced frame without any border falls through to the plain quad, as there is nothing to
    // slice.
    if (type === 'sliced' && frame.borders.some((border) => border > 0)) return slicedSurface(frame, node.box);
    if (type === 'tiled') return tiledSurface(frame, node.box);
    if (type === 'filled') return filledSurface(frame, node.box, fill, fillStart, fillRange);
    return null;
  }

  private drawPatch(surface: Surface, texture: Texture): void {
    const old = this.elements[0];
    const patch = old instanceof Patch ? old : new Patch(texture);
    const sameShape = patch.cover(surface, texture);
    patch.colorize(this.component.node.color, this.component.material);
    this.setElements([patch]);
    // When the patch is reused, setElements sees no difference, so a changed mesh has to trigger
    // the reshape here.
    if (!sameShape) this.box.reshape();
  }

  private drawQuads(frame: SpriteFrame, texture: Texture, glows: number): void {
    const { node, material } = this.component;
    // The length alone is not enough: without a glow, one quad is needed, and a patch left from
    // the other path is also one element.
    if (this.elements.length !== glows + 1 || this.elements[0] instanceof Patch) {
      this.setElements(Array.from({ length: glows + 1 }, () => new Quad(texture)));
    }
    const { box } = node;
    for (let i = 0; i < glows; i++) {
      // Spreads the silhouettes evenly on a circle: with 8 of them, number 2 is at 90 degrees and
      // shifted by 5 units along y only.
      const angle = (i / glows) * 2 * Math.PI;
      const dx = Math.cos(angle) * GLOW_REACH;
      const dy = Math.sin(angle) * GLOW_REACH;
      const quad = this.elements[i] as Quad;
      quad.alpha = 0.35;
      quad.show(frame, texture, { ...box, x: box.x + dx, y: box.y + dy }).colorize(GLOW_COLOR, 'silhouette');
    }
    // The sprite itself takes the last index, after the silhouettes; without a glow that is index
    // 0.
    (this.elements[glows] as Quad).show(frame, texture, box).colorize(node.color, material);
  }
}
