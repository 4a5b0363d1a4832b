import type { Node } from '../core/Node.ts';

/** The argument of the node event 'wheel', which goes from the node under the pointer up through its ancestors. */
export interface Wheel {
  /** Distance to scroll, in units of the screen: to the right and down. */
  readonly deltaX: number;
  readonly deltaY: number;
  /** Set it to keep the event from the remaining ancestors. */
  stopped: boolean;
}

/** One finger, from touch-down to lift. Positions are in screen units from the lower left. */
export class Touch {
  startX = 0;
  startY = 0;
  /** Movement since the previous event. */
  deltaX = 0;
  deltaY = 0;
  /** The target of the current event, which then bubbles to its ancestors. */
  node: Node | null = null;
  /** Set by `stop` for the current event, and by `pass` during 'touchstart'. */
  stopped = false;
  passed = false;

  constructor(
    readonly id: number,
    public x: number,
    public y: number,
  ) {
    this.startX = x;
    this.startY = y;
  }

  /** Stops the propagation of the current event. */
  stop(): void {
    this.stopped = true;
  }

  /** Call it during 'touchstart' to let the nodes behind receive this touch too, until it ends. */
  pass(): void {
    this.passed = true;
  }
}
