import { type Node, timers, tween } from '#engine';
import { timeBySpeed } from '../core/SpeedManager.ts';
import { Effect } from './Effect.ts';

/** A monster bursts into little clouds. */
export class EffectEnemyDie extends Effect {
  private get clouds(): readonly Node[] {
    return this.node.child('node')?.children ?? [];
  }

  protected override play(end: () => void): void {
    for (const cloud of this.clouds) {
      const angle = Math.random() * 2 * Math.PI;
      const way = 50 + 40 * Math.random();
      const seconds = timeBySpeed(0.3 + 0.2 * Math.random());
      cloud.setPosition(0, 0).setScale(1.4 + 0.8 * Math.random());
      cloud.opacity = 255;
      tween(cloud)
        .to(seconds, { x: Math.cos(angle) * way, y: Math.sin(angle) * way, scale: 0.1 + 0.2 * Math.random() })
        .start();
      tween(cloud)
        .delay(0.4 * seconds)
        .to(0.6 * seconds, { opacity: 0 })
        .start();
    }
    timers.after(timeBySpeed(0.5), end, this);
  }
}
