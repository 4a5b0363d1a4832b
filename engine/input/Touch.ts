import type { Node } from '../core/Node.ts';

/** The argument of the node event 'wheel', which goes from the node under the pointer up through its ancestors. */
export interface Wheel {
  /** Distance to scroll, in units of the screen: to the right and down. */
  readonly deltaX: number;
  readonly deltaY: number;
  /** Set it to keep the event from the remaining ancestors. */
  stopped: boolean;
}

/** One finger from the moment it comes down. Places are in units of the screen, from its lower left. */
export class Touch {
  startX = 0;
  startY = 0;
  /** Since the event before. */
  deltaX = 0;
  deltaY = 0;
  /** The node that hears it now, with its ancestors. */
  node: Node | null = null;
  /** Set by `stop` for the event under way, by `pass` when the finger comes down. */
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

  /** This event goes no further. */
  stop(): void {
    this.stopped = true;
  }

  /** When the finger comes down: what lies below hears it as well, now and until it leaves. */
  pass(): void {
    this.passed = true;
  }
}
