import { Component, Trail } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { uiHooks } from '../uiHooks.ts';

/** Below this, in seconds, a trail is no longer seen. */
const SHORTEST = 0.07;

/** Keeps the trail beside it as long at every speed of the game. */
export class MotionSpeed2D extends Component {
  /** Seconds of the game that the trail lasts. */
  time = 0.15;

  override onEnable(): void {
    eventer.on(GameEvent.EVENT_CHANGE_SPEED, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    eventer.offTarget(this);
  }

  private refresh(): void {
    const trail = this.node.get(Trail);
    if (trail) trail.life = Math.max(SHORTEST, uiHooks.timeBySpeed(this.time));
  }
}
