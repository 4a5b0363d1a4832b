import { Component } from '../core/Component.ts';
import type { Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';

/**
 * Moves `content` under the finger inside its own box. Offsets tell how far it is scrolled from the top left, rightwards
 * and downwards. Node events: 'scroll-began', 'scroll', 'scroll-ended'.
 */
export class ScrollView extends Component {
  content: Node | null = null;
  horizontal = false;
  vertical = true;
  inertia = true;
  bounce = true;

  get offset(): Point {
    return { x: 0, y: 0 };
  }

  get maxOffset(): Point {
    return { x: 0, y: 0 };
  }

  /** Within the limits; a direction that is left out stays. */
  scrollTo(_to: Partial<Point>, _seconds = 0): void {}
}
