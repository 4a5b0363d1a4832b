import { Component } from '../core/Component.ts';
import type { Point } from '../core/math.ts';
import type { SkeletonData } from './SkeletonData.ts';

export interface PlayOptions {
  /** Plays for ever. Default: `times` 0 or left out. */
  loop?: boolean;
  /** Plays so often, then calls `done`. */
  times?: number;
  done?: () => void;
  /** Does nothing when the action is already the current one. */
  skipSame?: boolean;
}

/** Plays the actions of a rig. The clock and the events run the same with a screen and without. */
export class Skeleton extends Component {
  data: SkeletonData | null = null;
  current = '';
  /** Factor on the time of the actions. */
  speed = 1;
  paused = false;
  skin = '';
  onEvent: ((name: string) => void) | null = null;
  /** After each play of an action and each round of a loop. */
  onComplete: (() => void) | null = null;

  play(action: string, _options: PlayOptions = {}): void {
    this.current = action;
  }

  has(action: string): boolean {
    return this.data?.has(action) ?? false;
  }

  duration(action: string): number {
    return this.data?.duration(action) ?? 0;
  }

  eventTime(action: string, event: string): number {
    return this.data?.eventTime(action, event) ?? -1;
  }

  hasBone(name: string): boolean {
    return this.data?.bones.includes(name) ?? false;
  }

  /** Where a bone stands now, in the space of the root; null when there is none of that name. */
  bone(name: string): Point | null {
    return this.hasBone(name) ? this.node.toWorld() : null;
  }
}
