import { Component } from '../core/Component.ts';
import { clamp, type Point } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { type Tween, tween } from '../core/tween.ts';
import type { Touch, Wheel } from '../input/Touch.ts';

/** Units that a finger moves before it scrolls instead of tapping. */
const SLOP = 12;
/** Fraction of the speed that remains after one second of inertia. */
const GLIDE = 0.03;
/** Speed in units per second below which the content stops. */
const REST = 12;
/** Fraction of an overscroll that remains after one second. */
const RETURN = 0.00002;
/** Seconds over which the finger's speed is measured. */
const MEMORY = 0.08;
/** Seconds in which the content follows a step of the mouse wheel. */
const WHEEL_TIME = 0.15;
/** Seconds in which the content moves to the offset that `snap` chooses. */
const SNAP_TIME = 0.3;

type Axis = 'x' | 'y';

/**
 * Scrolls `content` within the box of its parent, by dragging or with the mouse wheel. Offsets are measured from the
 * top left, rightwards and downwards. A view that was hidden starts at its beginning again. Node events:
 * 'scroll-began', 'scroll', 'scroll-ended'.
 */
export class ScrollView extends Component {
  horizontal = false;
  vertical = true;
  /** Keeps moving after the finger is lifted. */
  inertia = true;
  /** Allows overscroll beyond the edges and springs back. */
  bounce = true;
  /** Maps the offset at which the content would stop to the one at which it should; used by paged lists. */
  snap: ((offset: Point) => Point) | null = null;

  private _content: Node | null = null;
  private _offset: Point = { x: 0, y: 0 };
  private held = false;
  private dragging = false;
  private moving = false;
  /** Units per second. */
  private readonly speed: Point = { x: 0, y: 0 };
  private trace: { time: number; x: number; y: number }[] = [];
  private time = 0;
  private run: Tween<Point> | null = null;
  /** The offset at which `run` ends. */
  private goal: Point = { x: 0, y: 0 };

  /** The scroll view alone positions it along its scroll directions: do not pin it there with a widget. */
  get content(): Node | null {
    return this._content;
  }

  set content(node: Node | null) {
    this._content?.offTarget(this);
    this._content = node;
    node?.on('size', this.hold, this);
  }

  get offset(): Point {
    return { ...this._offset };
  }

  set offset({ x, y }: Point) {
    if (x === this._offset.x && y === this._offset.y) return;
    this._offset = { x, y };
    this.place();
    this.node.emit('scroll', this);
  }

  get maxOffset(): Point {
    const { view, _content: content } = this;
    if (!view || !content) return { x: 0, y: 0 };
    return {
      x: Math.max(0, content.width * content.scaleX - view.width),
      y: Math.max(0, content.height * content.scaleY - view.height),
    };
  }

  /** True during dragging, inertia and an animated `scrollTo`. */
  get isMoving(): boolean {
    return this.dragging || this.moving || this.run !== null;
  }

  /** Scrolls to an offset, clamped to the limits; an omitted axis is unchanged. */
  scrollTo(to: Partial<Point>, seconds = 0): void {
    this.halt();
    const state = this.offset;
    const target = this.within({ ...state, ...to });
    if (seconds <= 0) {
      this.offset = target;
      return;
    }
    this.goal = target;
    const options = { easing: 'cubicOut', onUpdate: () => this.go(state) } as const;
    this.run = tween(state)
      .to(seconds, target, options)
      .call(() => {
        this.run = null;
        this.node.emit('scroll-ended', this);
      })
      .start();
  }

  override onEnable(): void {
    const { node } = this;
    node.on('capture:touchstart', this.touch, this);
    node.on('touchmove', this.drag, this);
    node.on('capture:touchmove', this.follow, this);
    node.on('capture:touchend', this.lift, this);
    node.on('capture:touchcancel', this.lift, this);
    node.on('wheel', this.wheel, this);
    this.view?.on('size', this.hold, this);
    this.hold();
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.view?.offTarget(this);
    this.held = false;
    this.dragging = false;
    this.halt();
    if (this.node.activeInTree) this.hold();
    else this._offset = { x: 0, y: 0 };
  }

  override lateUpdate(dt: number): void {
    this.time += dt;
    if (!this.moving || this.held || dt <= 0) return;
    const next = this.offset;
    for (const axis of ['x', 'y'] as const) next[axis] = this.roll(axis, next[axis], dt);
    this.offset = next;
    if (this.speed.x !== 0 || this.speed.y !== 0 || !this.isWithin()) return;
    this.moving = false;
    this.node.emit('scroll-ended', this);
  }

  /** The node whose box is the viewport. */
  private get view(): Node | null {
    return this._content?.parent ?? null;
  }

  // ---- dragging -----------------------------------------------------------------------------------------------------

  private touch(touch: Touch): void {
    this.held = true;
    this.dragging = false;
    this.halt();
    this.trace = [{ time: this.time, x: touch.x, y: touch.y }];
  }

  /** Runs in the bubble phase, so that the inner of two nested scroll views decides first. */
  private drag(touch: Touch): void {
    if (!this.held || this.dragging) return;
    const x = Math.abs(touch.x - touch.startX);
    const y = Math.abs(touch.y - touch.startY);
    if (!((this.horizontal && x > SLOP && x >= y) || (this.vertical && y > SLOP && y >= x))) return;
    this.dragging = true;
    touch.stop();
    // Cancels the tap on the nodes under the finger.
    for (let node = touch.node; node && node !== this.node; node = node.parent) node.emit('touchcancel', touch);
    this.node.emit('scroll-began', this);
  }

  private follow(touch: Touch): void {
    if (!this.dragging) return;
    touch.stop();
    const scale = this.node.worldScale;
    const { x, y } = this.offset;
    const to = {
      x: this.horizontal ? x - touch.deltaX / (scale.x || 1) : x,
      y: this.vertical ? y + touch.deltaY / (scale.y || 1) : y,
    };
    this.offset = this.resist({ x, y }, to);
    this.trace.push({ time: this.time, x: touch.x, y: touch.y });
    while (this.trace.length > 2 && this.time - (this.trace[0]?.time ?? 0) > MEMORY) this.trace.shift();
  }

  private lift(touch: Touch): void {
    this.held = false;
    if (!this.dragging) {
      // The touch may have interrupted a page turn or an overscroll.
      if (this.snap) this.settle(this.snap);
      else this.moving = !this.isWithin();
      return;
    }
    touch.stop();
    this.dragging = false;
    this.moving = true;
    const first = this.trace[0];
    const passed = this.time - (first?.time ?? 0);
    if (this.inertia && first && passed > 0 && passed < MEMORY * 2) {
      if (this.horizontal) this.speed.x = (first.x - touch.x) / passed;
      if (this.vertical) this.speed.y = (touch.y - first.y) / passed;
    }
    if (this.snap) this.settle(this.snap);
  }

  /** Scrolls to the offset that `snap` chooses. */
  private settle(snap: (offset: Point) => Point): void {
    const { x, y } = this.offset;
    const far = 1 / -Math.log(GLIDE);
    const target = snap(this.within({ x: x + this.speed.x * far, y: y + this.speed.y * far }));
    this.scrollTo(target, SNAP_TIME);
  }

  // ---- mouse wheel -------------------------------------------------------------------------------------------------

  private wheel(wheel: Wheel): void {
    // Most mice have only a vertical wheel: it also moves a horizontal view, unless a view around that one can use it.
    const takesVertical = !this.vertical && !this.node.parent?.getAbove(ScrollView)?.vertical;
    const max = this.maxOffset;
    const isSideways = Math.abs(wheel.deltaX) > Math.abs(wheel.deltaY);
    const delta = isSideways ? wheel.deltaX : wheel.deltaY;
    const axis = isSideways || takesVertical ? 'x' : 'y';
    if (!(axis === 'x' ? this.horizontal : this.vertical) || max[axis] === 0 || delta === 0) return;
    wheel.stopped = true;
    if (this.snap && this.isMoving) return; // one page at a time
    if (!this.isMoving) this.node.emit('scroll-began', this);
    const to = { ...(this.run ? this.goal : this.offset) };
    to[axis] += this.snap ? Math.sign(delta) * max[axis] : delta / (this.node.worldScale[axis] || 1);
    if (this.snap) this.scrollTo(this.snap(this.within(to)), SNAP_TIME);
    else this.scrollTo(to, WHEEL_TIME);
  }

  // ---- motion ------------------------------------------------------------------------------------------------------

  private roll(axis: Axis, offset: number, dt: number): number {
    const max = this.maxOffset[axis];
    const limit = clamp(offset, 0, max);
    if (offset !== limit) {
      const back = limit + (offset - limit) * RETURN ** dt;
      this.speed[axis] *= RETURN ** dt;
      const next = back + this.speed[axis] * dt;
      if (Math.abs(next - limit) > 0.5) return next;
      this.speed[axis] = 0;
      return limit;
    }
    const next = offset + this.speed[axis] * dt;
    this.speed[axis] *= GLIDE ** dt;
    if (Math.abs(this.speed[axis]) < REST) this.speed[axis] = 0;
    if (this.bounce || (next >= 0 && next <= max)) return next;
    this.speed[axis] = 0;
    return clamp(next, 0, max);
  }

  /** Beyond an edge the content follows the finger at half speed, or not at all without `bounce`. */
  private resist(from: Point, to: Point): Point {
    const max = this.maxOffset;
    const soft = (axis: Axis): number => {
      const limit = clamp(to[axis], 0, max[axis]);
      if (limit === to[axis]) return to[axis];
      return this.bounce ? from[axis] + (to[axis] - from[axis]) / 2 : limit;
    };
    return { x: this.horizontal ? soft('x') : to.x, y: this.vertical ? soft('y') : to.y };
  }

  private go(to: Point): void {
    this.offset = { x: to.x, y: to.y };
  }

  private halt(): void {
    this.run?.stop();
    this.run = null;
    this.moving = false;
    this.speed.x = 0;
    this.speed.y = 0;
  }

  /** Keeps the offset, within its limits, after the content or the viewport was resized. */
  private hold(): void {
    this.place();
    if (!this.held && !this.isMoving) this.offset = this.within(this.offset);
  }

  /** Positions the content according to the offset. */
  private place(): void {
    const { view, _content: content, _offset: offset } = this;
    if (!view || !content) return;
    const { x, y, height } = content.box;
    if (this.horizontal) content.x = view.box.x - offset.x - x * content.scaleX;
    if (this.vertical) content.y = view.box.y + view.height + offset.y - (y + height) * content.scaleY;
  }

  private within({ x, y }: Point): Point {
    const max = this.maxOffset;
    return { x: clamp(x, 0, max.x), y: clamp(y, 0, max.y) };
  }

  private isWithin(): boolean {
    const now = this.offset;
    const { x, y } = this.within(now);
    return Math.abs(x - now.x) < 0.01 && Math.abs(y - now.y) < 0.01;
  }
}
