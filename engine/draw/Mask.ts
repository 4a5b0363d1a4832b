import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** Shows its node and what lies below only inside the node's box, or only outside of it. Touches are held off the same way. */
export class Mask extends Renderable {
  declare shape: 'rect' | 'ellipse' | 'picture';
  declare inverted: boolean;
  /** For 'picture': shows where it is dense. */
  declare frame: SpriteFrame | null;

  /** Whether a point of the node's space is seen; a picture counts as its box. */
  lets(x: number, y: number): boolean {
    const { box } = this.node;
    const right = (2 * (x - box.x)) / (box.width || 1) - 1;
    const up = (2 * (y - box.y)) / (box.height || 1) - 1;
    const inside = this.shape === 'ellipse' ? Math.hypot(right, up) <= 1 : Math.abs(right) <= 1 && Math.abs(up) <= 1;
    return inside !== this.inverted;
  }
}

drawn(Mask, { shape: 'rect', inverted: false, frame: null });
