import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';

/** Many small pictures that fly by a recipe. */
export class Particles extends Renderable {
  /** Name of the recipe. */
  declare effect: string;
  playOnLoad = true;

  /** Begins anew. */
  play(): void {}

  /** Lets no new ones out; those in flight finish. */
  stop(): void {}

  /** Seconds from `play` until the last one is gone; endless for an effect that goes on until it is stopped. */
  get life(): number {
    return 0;
  }

  /** In flight now. */
  get count(): number {
    return 0;
  }
}

drawn(Particles, { effect: '' });
