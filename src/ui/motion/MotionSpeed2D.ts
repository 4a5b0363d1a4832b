import { Component, Trail } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { uiHooks } from '../uiHooks.ts';

/** Minimum fade time in seconds; a shorter trail would be invisible. */
const SHORTEST = 0.07;

/** Scales the fade time of its node's trail with the game speed, so that the trail keeps its length. */
export class MotionSpeed2D extends Component {
  /** All enabled instances share one listener, because every bullet enables and disables one of them. */
  private static readonly enabled = new Set<MotionSpeed2D>();

  private static refreshAll(): void {
    for (const instance of MotionSpeed2D.enabled) instance.refresh();
  }

  /** Fade time in seconds of game time. */
  time = 0.15;

  override onEnable(): void {
    const { enabled } = MotionSpeed2D;
    if (enabled.size === 0) eventer.on(GameEvent.EVENT_CHANGE_SPEED, MotionSpeed2D.refreshAll, MotionSpeed2D);
    enabled.add(this);
    this.refresh();
  }

  override onDisable(): void {
    MotionSpeed2D.enabled.delete(this);
    if (MotionSpeed2D.enabled.size === 0) eventer.offTarget(MotionSpeed2D);
  }

  private refresh(): void {
    const trail = this.node.get(Trail);
    if (trail) trail.life = Math.max(SHORTEST, uiHooks.timeBySpeed(this.time));
  }
}
