import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** A fading ribbon that follows its node, in the node's colour. It restarts when the node is shown again. */
export class Trail extends Renderable {
  declare width: number;
  /** Seconds until a point of the trail has disappeared. */
  declare life: number;
  /** Texture of the ribbon, with its right end at the node; null for a plain gradient. */
  declare frame: SpriteFrame | null;
  /** Counts the calls of `reset`, for the renderer. */
  resets = 0;

  /** Clears the trail; call it after the node has jumped. */
  reset(): void {
    this.resets++;
  }
}

drawn(Trail, { width: 20, life: 0.2, frame: null });
