import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

/** Units, or a percentage of the parent's size: '10%'. */
export type Distance = number | `${number}%`;

type Side = 'left' | 'right' | 'bottom' | 'top' | 'centerX' | 'centerY';

/**
 * Pins its node to edges of the parent, also when the parent is resized; two opposite edges stretch it. Each side can
 * be set to a distance, or to `undefined` to unpin it, and reads as the current distance in units, so that it can be
 * tweened.
 */
export class Widget extends Component {
  private readonly pins: Partial<Record<Side, Distance>> = {};
  private watched: Node | null = null;

  get top(): number {
    const [at, size] = this.place('y');
    return (this.node.parent?.height ?? 0) - at - size;
  }
  set top(distance: Distance | undefined) {
    this.pin('top', distance);
  }
  get bottom(): number {
    return this.place('y')[0];
  }
  set bottom(distance: Distance | undefined) {
    this.pin('bottom', distance);
  }
  get left(): number {
    return this.place('x')[0];
  }
  set left(distance: Distance | undefined) {
    this.pin('left', distance);
  }
  get right(): number {
    const [at, size] = this.place('x');
    return (this.node.parent?.width ?? 0) - at - size;
  }
  set right(distance: Distance | undefined) {
    this.pin('right', distance);
  }
  /** Distance from the parent's centre to the node's, rightwards. */
  get centerX(): number {
    const [at, size] = this.place('x');
    return at + size / 2 - (this.node.parent?.width ?? 0) / 2;
  }
  set centerX(distance: Distance | undefined) {
    this.pin('centerX', distance);
  }
  /** Distance from the parent's centre to the node's, upwards. */
  get centerY(): number {
    const [at, size] = this.place('y');
    return at + size / 2 - (this.node.parent?.height ?? 0) / 2;
  }
  set centerY(distance: Distance | undefined) {
    this.pin('centerY', distance);
  }

  override copyFrom({ pins }: this): void {
    Object.assign(this.pins, pins);
  }

  /** Gives the node its size before any `onEnable`, which may measure it. */
  override onLoad(): void {
    this.refresh();
  }

  override onEnable(): void {
    this.watch();
    this.refresh();
  }

  override onDisable(): void {
    this.watched?.offTarget(this);
    this.watched = null;
  }

  override lateUpdate(): void {
    if (this.watched === this.node.parent) return;
    this.watch();
    this.refresh();
  }

  /** Positions the node now. This happens automatically when a side is set or the parent is resized. */
  refresh(): void {
    const { node, pins } = this;
    const { parent } = node;
    if (!parent) return;
    // A scale of 0 counts as 1, so that the node has its old size when it is scaled up again.
    const [scaleX, scaleY] = [node.scaleX || 1, node.scaleY || 1];
    const [x, width] = span(node.width * scaleX, parent.width, pins.left, pins.right, pins.centerX);
    const [y, height] = span(node.height * scaleY, parent.height, pins.bottom, pins.top, pins.centerY);
    node.setSize(width / scaleX, height / scaleY);
    node.setPosition(
      x === null ? node.x : x + parent.box.x + width * node.anchorX,
      y === null ? node.y : y + parent.box.y + height * node.anchorY,
    );
  }

  private pin(side: Side, distance: Distance | undefined): void {
    if (distance === undefined) delete this.pins[side];
    else this.pins[side] = distance;
    if (this.node?.activeInTree) this.refresh();
  }

  private watch(): void {
    this.watched?.offTarget(this);
    this.watched = this.node.parent;
    this.watched?.on('size', this.refresh, this);
  }

  /** The node's offset from the parent's left or lower edge, and its length on that axis. */
  private place(axis: 'x' | 'y'): [at: number, size: number] {
    const { node } = this;
    const [scale, length] = axis === 'x' ? [node.scaleX, node.width] : [node.scaleY, node.height];
    return [node[axis] + node.box[axis] * scale - (node.parent?.box[axis] ?? 0), length * scale];
  }
}

const units = (distance: Distance, whole: number): number =>
  typeof distance === 'number' ? distance : (Number.parseFloat(distance) / 100) * whole;

/** Computes the start and the size of a node pinned between two edges; null leaves it where it is. */
function span(
  size: number,
  room: number,
  low?: Distance,
  high?: Distance,
  middle?: Distance,
): [at: number | null, size: number] {
  const from = low === undefined ? null : units(low, room);
  const to = high === undefined ? null : room - units(high, room);
  if (from !== null && to !== null) return [from, Math.max(0, to - from)];
  if (from !== null) return [from, size];
  if (to !== null) return [to - size, size];
  return [middle === undefined ? null : (room - size) / 2 + units(middle, room), size];
}
