/*
 * Keeps a stencil box inside the node's box, holding one element that covers the mask's outline,
 * and sets that box as the Pixi mask. The outline is updated on each draw, whereas the mask itself
 * is set again only when its inversion or visibility changes.
 */
import { Node } from '../../core/Node.ts';
import type { Mask } from '../../draw/Mask.ts';
import { Surface } from '../../draw/Surface.ts';
import { type Element, Patch, Quad } from '../elements.ts';
import { NodeBox } from '../NodeBox.ts';
import { NodePainter } from './NodePainter.ts';

/** Clips by the stencil buffer, which costs a few batches but no filter. */
export class MaskPainter extends NodePainter<Mask> {
  private readonly stencil = this.box.addChildAt(new NodeBox(new Node('mask')), 0);
  private readonly quad = new Quad(this.renderContext.sheet.white);
  private readonly round = new Patch(this.renderContext.sheet.white);
  /**
   * The inversion last applied, or null while no mask is set, which makes the next shown draw set
   * one.
   */
  private inverted: boolean | null = null;

  draw(): void {
    const { inverted } = this.component;
    this.stencil.hold(this.outline());
    this.stencil.redraw();
    if (!this.shown) {
      this.box.mask = null;
      this.inverted = null;
    } else if (inverted !== this.inverted) {
      this.box.setMask({ mask: this.stencil, inverse: inverted });
      this.inverted = inverted;
    }
  }

  override show(on: boolean): void {
    super.show(on);
    // The mask is set and removed in `draw`, so a change of visibility must queue one.
    this.changed();
  }

  override destroy(): void {
    // If the box is already destroyed, neither it nor the stencil is touched, and only the painter
    // is unregistered.
    if (!this.box.destroyed) {
      this.box.mask = null;
      this.stencil.destroy();
    }
    super.destroy();
  }

  private outline(): Element {
    const { shape, frame, node } = this.component;
    if (shape === 'ellipse') {
      this.round.cover(Surface.ellipse(node.box), this.renderContext.sheet.white);
      return this.round;
    }
    if (shape === 'picture' && frame)
      return this.quad.show(frame, this.renderContext.textures.of(frame), node.box).colorize(0xffffff, 'cut');
    const { x, y, width, height } = node.box;
    this.quad.texture = this.renderContext.sheet.white;
    return this.quad.span(x, y, x + width, y + height).colorize(0xffffff);
  }
}
