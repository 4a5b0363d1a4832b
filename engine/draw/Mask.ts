import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** Shows what lies below its node only inside the node's box, or only outside of it. */
export class Mask extends Renderable {
  declare shape: 'rect' | 'ellipse' | 'picture';
  declare inverted: boolean;
  /** For 'picture': shows where it is opaque. */
  declare frame: SpriteFrame | null;
}

drawn(Mask, { shape: 'rect', inverted: false, frame: null });
