import { Component, Trail } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { uiHooks } from '../uiHooks.ts';

/** Minimum fade time in seconds; a shorter trail would be invisible. */
const SHORTEST = 0.07;

/** Scales the fade time of its node's trail with the game speed, so that the trail keeps its length. */
export class MotionSpeed2D extends Component {
  /** Fade time in seconds of game time. */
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
