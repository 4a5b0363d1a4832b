import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';
import { blocks, hits, isOn } from './hits.ts';
import { Touch, type Wheel } from './Touch.ts';

/** Units that a resting finger may drift between touching down and lifting. */
const JITTER = 10;

/**
 * The finger on the screen, by places in units from the lower left. The page feeds it, or a test. There is one at a time:
 * a second one is not heard while the first is down.
 */
class Touches {
  /** While false no finger comes down; one that is down goes on. */
  enabled = true;
  private touch: Touch | null = null;
  /** The nodes that hear it, each with its ancestors: the topmost, and what lies below those that let it pass. */
  private heard: Node[] = [];

  start(x: number, y: number, id = 0): void {
    if (this.touch?.id === id) this.cancel(id); // nobody told that it left
    if (this.touch || !this.enabled || !director.scene) return;
    const touch = new Touch(id, x, y);
    this.touch = touch;
    this.heard = [];
    for (const node of hits(director.scene, touch)) {
      if (this.heard.some((above) => isBelow(above, node))) continue;
      this.heard.push(node);
      touch.passed = false;
      this.tell(node, 'touchstart');
      if (!touch.passed) break;
    }
  }

  move(x: number, y: number, id = 0): void {
    const touch = this.at(id);
    if (!touch) return;
    this.shift(touch, x, y);
    for (const node of this.heard) this.tell(node, 'touchmove');
  }

  /**
   * Lifts the finger. A node gets `touchcancel` when the finger slid off it, otherwise `touchend`, also when the node
   * shrank or moved away under a resting finger.
   */
  end(x: number, y: number, id = 0): void {
    const touch = this.at(id);
    if (!touch) return;
    this.shift(touch, x, y);
    const hasRested = Math.hypot(x - touch.startX, y - touch.startY) <= JITTER;
    this.leave((node) => (hasRested || isOn(node, touch) ? 'touchend' : 'touchcancel'));
  }

  /** The system took it away. */
  cancel(id = 0): void {
    if (this.at(id)) this.leave(() => 'touchcancel');
  }

  /** No finger is down any more, whatever was told. */
  clear(): void {
    if (this.touch) this.cancel(this.touch.id);
  }

  /** Down and up at once. */
  tap(x: number, y: number): void {
    this.start(x, y);
    this.end(x, y);
  }

  /** Turns the mouse wheel over a position. The node that a touch would hit gets the event, then its ancestors. */
  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    if (this.touch || !this.enabled || !director.scene) return;
    const wheel: Wheel = { deltaX, deltaY, stopped: false };
    const [target = null] = hits(director.scene, { x, y });
    for (let node = target; node && !wheel.stopped; node = node.parent) node.emit('wheel', wheel);
  }

  private at(id: number): Touch | null {
    return this.touch?.id === id ? this.touch : null;
  }

  private shift(touch: Touch, x: number, y: number): void {
    touch.deltaX = x - touch.x;
    touch.deltaY = y - touch.y;
    touch.x = x;
    touch.y = y;
  }

  private leave(how: (node: Node) => string): void {
    const { heard } = this;
    const events = heard.map(how);
    heard.forEach((node, i) => {
      this.tell(node, events[i] as string);
    });
    this.touch = null;
    this.heard = [];
  }

  /** From the root down to those who asked for it, then from the node up. */
  private tell(node: Node, type: string): void {
    const { touch } = this;
    if (!touch || !node.activeInTree) return;
    touch.node = node;
    touch.stopped = false;
    const line: Node[] = [];
    for (let one: Node | null = node; one; one = one.parent) line.push(one);
    for (const one of [...line].reverse()) if (!touch.stopped) one.emit(`capture:${type}`, touch);
    const reach = blocks(node) ? line.slice(0, 1) : line;
    for (const one of reach) if (!touch.stopped) one.emit(type, touch);
  }
}

function isBelow(node: Node, above: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (one === above) return true;
  return false;
}

export const touches = new Touches();
