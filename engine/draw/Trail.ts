import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** A band that follows its node and fades, in the node's colour. It begins anew when its node is shown again. */
export class Trail extends Renderable {
  declare width: number;
  /** Seconds until a piece of it is gone. */
  declare life: number;
  /** Drawn along the band, its right end at the node; none: plain. */
  declare frame: SpriteFrame | null;
  /** Counts the calls of `reset`, for the renderer. */
  resets = 0;

  /** Forgets the way so far, after the node has jumped. */
  reset(): void {
    this.resets++;
  }
}

drawn(Trail, { width: 20, life: 0.2, frame: null });
