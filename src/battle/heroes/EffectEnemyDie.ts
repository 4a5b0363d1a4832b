/*
 * Scatters the children of `node`, then signals the end so that `Effect` can recycle it.
 */
import { timers } from '#engine';
import { scatter } from '#ui/motion/scatter';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { Effect } from './Effect.ts';

/** A monster bursts into little clouds. */
export class EffectEnemyDie extends Effect {
  protected override play(end: () => void): void {
    scatter(this.node.child('node')?.children ?? [], timeBySpeed(1));
    // No animation calls `end` here, so this timer alone finishes the effect.
    timers.after(timeBySpeed(0.5), end, this);
  }
}
