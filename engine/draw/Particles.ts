import { drawn } from './drawn.ts';
import type { ParticleEffect } from './ParticleEffect.ts';
import { Renderable } from './Renderable.ts';

/** Many small pictures that fly by a recipe, tinted in the node's colour. Nothing in the game hangs on them. */
export class Particles extends Renderable {
  declare effect: ParticleEffect | null;
  playOnLoad = true;
  /** Counts the calls of `play`, for the renderer. */
  plays = 0;
  playing = false;
  private _count = 0;

  /** How many are in the air at once; the recipe's number unless it is set. */
  get count(): number {
    return this._count || (this.effect?.recipe.count ?? 0);
  }

  set count(count: number) {
    this._count = count;
    this.changed();
  }

  /** Seconds from `play` until the last one is gone; for an effect without end, how long each one lives. */
  get life(): number {
    const recipe = this.effect?.recipe;
    if (!recipe) return 0;
    return (recipe.seconds ?? 0) + (typeof recipe.life === 'number' ? recipe.life : recipe.life[1]);
  }

  /** Begins anew. */
  play(): void {
    this.plays++;
    this.playing = true;
  }

  /** Lets no new ones out; those in flight finish. */
  stop(): void {
    this.playing = false;
  }

  override onEnable(): void {
    if (this.playOnLoad) this.play();
  }
}

drawn(Particles, { effect: null });
