import type { Node } from '../core/Node.ts';

/** One finger from the moment it comes down. Places are in the space of the root. */
export class Touch {
  x = 0;
  y = 0;
  startX = 0;
  startY = 0;
  /** Since the event before. */
  deltaX = 0;
  deltaY = 0;
  /** The node that it came down on. */
  node: Node | null = null;
  stopped = false;
  passed = false;

  constructor(readonly id: number) {}

  /** It goes no further up. */
  stop(): void {
    this.stopped = true;
  }

  /** It is also given to what lies below. */
  pass(): void {
    this.passed = true;
  }
}
