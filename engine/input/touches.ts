import { director } from '../core/director.ts';
import type { Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { Camera } from '../draw/Camera.ts';
import { BlockInput } from './BlockInput.ts';
import { blocks, hits, isOn, toLocal } from './hits.ts';
import { Touch, type Wheel } from './Touch.ts';

/** Units that a resting finger may drift between touching down and lifting. */
const JITTER = 10;

interface Target {
  readonly node: Node;
  /** The touched point, in the node's own coordinates. */
  readonly spot: Point;
}

/**
 * Dispatches touch input from the page or from a test. Positions are in screen units from the lower left. Only one
 * finger is tracked: a second one is ignored while the first is down.
 */
class Touches {
  /** While false, new touches are ignored; a touch in progress continues. */
  enabled = true;
  private touch: Touch | null = null;
  /** The targets of the current touch: the topmost node, and the nodes behind those that called `pass`. */
  private targets: Target[] = [];

  start(x: number, y: number, id = 0): void {
    if (this.touch?.id === id) this.cancel(id); // the end of this pointer's previous touch was lost
    if (this.touch || !this.enabled || !director.scene) return;
    const touch = new Touch(id, x, y);
    this.touch = touch;
    this.targets = [];
    for (const node of hits(director.scene, touch)) {
      if (this.targets.some((above) => isBelow(above.node, node))) continue;
      this.targets.push({ node, spot: toLocal(node, touch) });
      touch.passed = false;
      this.dispatch(node, 'touchstart');
      if (!touch.passed) break;
    }
  }

  move(x: number, y: number, id = 0): void {
    const touch = this.at(id);
    if (!touch) return;
    this.shift(touch, x, y);
    for (const { node } of this.targets) this.dispatch(node, 'touchmove');
  }

  /**
   * Lifts the finger. A node gets `touchcancel` when the finger slid off it or something has covered it meanwhile,
   * otherwise `touchend`, also when the node shrank or moved away under a resting finger.
   */
  end(x: number, y: number, id = 0): void {
    const touch = this.at(id);
    if (!touch) return;
    this.shift(touch, x, y);
    const hasRested = Math.hypot(x - touch.startX, y - touch.startY) <= JITTER;
    this.leave((target) =>
      (hasRested || isOn(target.node, touch)) && !this.isCovered(target) ? 'touchend' : 'touchcancel',
    );
  }

  /** Cancels the touch, as when the system takes over the gesture. */
  cancel(id = 0): void {
    if (this.at(id)) this.leave(() => 'touchcancel');
  }

  /** Cancels the current touch, whatever its id. */
  clear(): void {
    if (this.touch) this.cancel(this.touch.id);
  }

  /** The topmost node that a finger at this position would touch. */
  receiverAt(point: Point): Node | undefined {
    return director.scene ? hits(director.scene, point).next().value : undefined;
  }

  /** Touches down and lifts at once. */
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

  /** Whether something that does not belong to the touch now lies over the touched point of the node. */
  private isCovered({ node, spot }: Target): boolean {
    if (!director.scene) return false;
    let isCovered = false;
    for (const over of hits(director.scene, Camera.screenPositionOf(node, spot.x, spot.y))) {
      if (over === node) return isCovered;
      const belongs = this.targets.some((target) => isBelow(target.node, over) || isBelow(over, target.node));
      isCovered ||= !belongs && !over.get(BlockInput)?.onlyNew;
    }
    return false;
  }

  private leave(how: (target: Target) => string): void {
    const { targets } = this;
    const events = targets.map(how);
    targets.forEach(({ node }, i) => {
      this.dispatch(node, events[i] as string);
    });
    this.touch = null;
    this.targets = [];
  }

  /** Emits the event in the capture phase from the root down, then bubbles it from the node up. */
  private dispatch(node: Node, type: string): void {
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
