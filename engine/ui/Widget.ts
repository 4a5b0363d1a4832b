import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

/** Units, or a share of the parent's size: '10%'. */
export type Distance = number | `${number}%`;

type Side = 'left' | 'right' | 'bottom' | 'top' | 'centerX' | 'centerY';

/**
 * Pins its node to edges of the parent, also when the parent's size changes; two opposite edges stretch it. Each side
 * can be set to a distance, or to `undefined` to let go, and reads as the distance of the moment in units, so that it can
 * be tweened.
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
  /** From the parent's middle to its own, rightwards. */
  get centerX(): number {
    const [at, size] = this.place('x');
    return at + size / 2 - (this.node.parent?.width ?? 0) / 2;
  }
  set centerX(distance: Distance | undefined) {
    this.pin('centerX', distance);
  }
  /** From the parent's middle to its own, upwards. */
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

  /** Places the node at once; it happens by itself when a side is set and when the parent's size changes. */
  refresh(): void {
    const { node, pins } = this;
    const { parent } = node;
    if (!parent) return;
    // What has been shrunk to nothing comes back as large as it was.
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

  /** The lower edge from the parent's lower edge (or the left one from its left), and the length between the edges. */
  private place(axis: 'x' | 'y'): [at: number, size: number] {
    const { node } = this;
    const [scale, length] = axis === 'x' ? [node.scaleX, node.width] : [node.scaleY, node.height];
    return [node[axis] + node.box[axis] * scale - (node.parent?.box[axis] ?? 0), length * scale];
  }
}

const units = (distance: Distance, whole: number): number =>
  typeof distance === 'number' ? distance : (Number.parseFloat(distance) / 100) * whole;

/** Where something of that size begins between two edges, and its new size; null leaves it where it is. */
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
