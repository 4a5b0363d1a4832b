import { drawn } from './drawn.ts';
import type { ParticleEffect } from './ParticleEffect.ts';
import { Renderable } from './Renderable.ts';

/** A particle emitter, tinted in the node's colour. Purely visual: no game logic depends on it. */
export class Particles extends Renderable {
  declare effect: ParticleEffect | null;
  playOnLoad = true;
  /** Counts the calls of `play`, for the renderer. */
  plays = 0;
  playing = false;
  private _count = 0;

  /** Number of particles alive at once; by default the recipe's. */
  get count(): number {
    return this._count || (this.effect?.recipe.count ?? 0);
  }

  set count(count: number) {
    this._count = count;
    this.changed();
  }

  /** Seconds from `play` until the last particle is gone; for an endless effect, the lifetime of one particle. */
  get life(): number {
    const recipe = this.effect?.recipe;
    if (!recipe) return 0;
    return (recipe.seconds ?? 0) + (typeof recipe.life === 'number' ? recipe.life : recipe.life[1]);
  }

  /** Restarts the effect. */
  play(): void {
    this.plays++;
    this.playing = true;
  }

  /** Stops emitting; living particles finish. */
  stop(): void {
    this.playing = false;
  }

  override onEnable(): void {
    if (this.playOnLoad) this.play();
  }
}

drawn(Particles, { effect: null });
