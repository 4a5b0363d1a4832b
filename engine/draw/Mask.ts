import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** Clips its node and the descendants to the inside (or the outside) of the node's box. Touches are clipped too. */
export class Mask extends Renderable {
  declare shape: 'rect' | 'ellipse' | 'picture';
  declare inverted: boolean;
  /** For 'picture': content is visible where this frame is opaque. */
  declare frame: SpriteFrame | null;

  /** Whether a local point is visible; a picture mask counts as its box. */
  lets(x: number, y: number): boolean {
    const { box } = this.node;
    const right = (2 * (x - box.x)) / (box.width || 1) - 1;
    const up = (2 * (y - box.y)) / (box.height || 1) - 1;
    const inside = this.shape === 'ellipse' ? Math.hypot(right, up) <= 1 : Math.abs(right) <= 1 && Math.abs(up) <= 1;
    return inside !== this.inverted;
  }
}

drawn(Mask, { shape: 'rect', inverted: false, frame: null });
