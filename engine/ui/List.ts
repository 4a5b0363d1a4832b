import { instantiate } from '../assets/instantiate.ts';
import { Prefab } from '../assets/Prefab.ts';
import { Component } from '../core/Component.ts';
import { clamp, lerp, type Point } from '../core/math.ts';
import { Node } from '../core/Node.ts';
import { guard } from '../core/report.ts';
import { tween } from '../core/tween.ts';
import { Button } from './Button.ts';
import { RowPlan } from './RowPlan.ts';
import { ScrollView } from './ScrollView.ts';

/** Seconds in which a removed row disappears and the others close the gap. */
const REMOVAL = 0.22;
/** Seconds of a page turn. */
const TURN = 0.35;

export interface Row {
  readonly row: Node;
  readonly index: number;
}

/** How a removed row disappears. */
export type RemovalStyle = 'fade' | 'shrink';

interface Removal {
  style: RemovalStyle;
  index: number;
  /** 0 to 1. */
  share: number;
  end: () => void;
}

/**
 * A virtual list: only the visible rows have nodes, and a row that scrolls out is disabled and reused. It scrolls by
 * the ScrollView of its node. Rows are drawn only while the list is active; earlier changes are drawn on activation.
 */
export class List extends Component {
  /** The template of a row; default is the first child of the content. */
  template: Node | Prefab | null = null;
  /** Fills a row. It must set everything, because the node may have shown another row before. */
  render: ((row: Node, index: number) => void) | null = null;
  /** For rows of different sizes: the length along the scroll direction, which is assigned to the row's node. */
  heightOf: ((index: number) => number) | null = null;
  direction: 'vertical' | 'horizontal' = 'vertical';
  /** Rows side by side; 0 for as many as fit. */
  columns = 1;
  /** Between rows: horizontally, vertically. */
  spacing: [x: number, y: number] = [0, 0];
  /** Top, right, bottom, left. */
  padding: [number, number, number, number] = [0, 0, 0, 0];

  select: 'none' | 'single' | 'multiple' = 'none';
  /** Most rows selected at once; 0 for no limit. */
  limit = 0;
  /** Whether a tap on the selected row of a single selection calls `onSelect` again. */
  repeat = false;
  onSelect: ((row: Node | null, index: number, previous: number, on: boolean) => void) | null = null;
  /** Called when the player tries to select more than `limit` rows. */
  onLimit: (() => void) | null = null;

  /** Snaps to whole rows and turns one at a time. */
  paged = false;
  /** Fraction of a page that a drag must cover to turn it. */
  pageDistance = 0.5;
  onPage: ((page: number) => void) | null = null;

  private _count = 0;
  private plan = new RowPlan({ count: 0, columns: 1, length: () => 0, width: 0, gap: [0, 0], margin: [0, 0] });
  private size = { width: 0, height: 0 };
  private readonly rows = new Map<number, Node>();
  private readonly spare: Node[] = [];
  private readonly indexes = new Map<Node, number>();
  private readonly chosen = new Set<number>();
  private last = -1;
  private _page = 0;
  private removal: Removal | null = null;
  private ending = false;
  /** An operation that is deferred until the rows have been drawn. */
  private deferred: (() => void) | null = null;
  private scroll: ScrollView | null = null;

  // ---- rows --------------------------------------------------------------------------------------------------------

  /** Setting it, also to the same number, redraws all visible rows. */
  get count(): number {
    return this._count;
  }

  set count(value: number) {
    this.removal?.end();
    this._count = Math.max(0, Math.floor(value));
    for (const index of this.chosen) if (index >= this._count) this.chosen.delete(index);
    this.refresh();
  }

  /** Redraws the visible rows. */
  refresh(): void {
    const { scroll } = this;
    if (!scroll?.content || !this.node.activeInTree) return;
    this.removal?.end();
    scroll.snap = this.paged ? (to) => this.snapOffset(to) : null;
    this.measure(scroll);
    this.turned(clamp(this._page, 0, Math.max(0, this._count - 1)));
    const [first, end] = this.visibleRange();
    for (const index of [...this.rows.keys()]) if (index < first || index >= end) this.drop(index);
    for (let index = first; index < end; index++) this.draw(index);
    const { deferred } = this;
    this.deferred = null;
    deferred?.();
  }

  /** The node that currently shows that row, if it is visible. */
  rowAt(index: number): Node | null {
    return this.rows.get(index) ?? null;
  }

  /** The index of the row that a node shows, -1 for none. */
  indexOf(row: Node): number {
    return this.indexes.get(row) ?? -1;
  }

  get visible(): readonly Row[] {
    return [...this.rows].map(([index, row]) => ({ row, index })).sort((a, b) => a.index - b.index);
  }

  /** Scrolls the row to `offset` units from the top (or left) edge; the first row keeps its padding. */
  scrollTo(index: number, seconds = 0, offset = 0): void {
    if (this.paged) this.turned(index);
    if (!this.scroll || !this.node.activeInTree) {
      this.deferred = () => this.scrollTo(index, seconds, offset);
      return;
    }
    const start = index > 0 ? this.plan.start(Math.min(index, this._count - 1)) : 0;
    this.scroll.scrollTo(this.along(start - offset), seconds);
  }

  /**
   * Animates the row out, closes the gap and decrements `count`. Change the data in `done`: the rows are redrawn after
   * it. A removal requested from `done` starts after that.
   */
  remove(index: number, done?: () => void, style: RemovalStyle = 'fade'): void {
    if (this.ending) {
      this.deferred = () => this.remove(index, done, style);
      return;
    }
    this.removal?.end();
    const state = { share: 0 };
    const motion = tween(state).to(
      REMOVAL,
      { share: 1 },
      { easing: 'quadInOut', onUpdate: () => this.close(state.share) },
    );
    const end = (): void => {
      motion.stop();
      this.removal = null;
      const row = this.rowAt(index);
      if (row) vanish(row, style, 0);
      this.forget(index);
      this.ending = true;
      if (done) guard(() => `${this.node.path} removal`, done);
      this.ending = false;
      this.refresh();
    };
    this.removal = { index, style, share: 0, end };
    motion.call(end).start();
  }

  // ---- selection ---------------------------------------------------------------------------------------------------

  /** Index of the selected row, -1 for none; the list of them with 'multiple'. Setting it calls `onSelect` like a tap. */
  get selected(): number | number[] {
    if (this.select === 'multiple') return [...this.chosen];
    return this.chosen.size > 0 ? this.last : -1;
  }

  set selected(value: number | number[]) {
    if (typeof value === 'number') this.choose(value);
    else for (const index of value) if (!this.chosen.has(index)) this.choose(index);
  }

  isSelected(index: number): boolean {
    return this.chosen.has(index);
  }

  /** Clears the selection without calling `onSelect`. */
  resetSelection(): void {
    this.chosen.clear();
    this.last = -1;
  }

  // ---- pages -------------------------------------------------------------------------------------------------------

  /** Index of the current page; setting it scrolls there. */
  get page(): number {
    return this._page;
  }

  set page(value: number) {
    this.scrollTo(clamp(value, 0, Math.max(0, this._count - 1)), TURN);
  }

  // ---- lifecycle ----------------------------------------------------------------------------------------------------

  override onLoad(): void {
    const { node } = this;
    const content = node.get(ScrollView)?.content ?? node.find('content') ?? node.add(new Node('content'));
    const scroll = node.get(ScrollView) ?? node.addComponent(ScrollView, { content });
    this.scroll = scroll;
    scroll.vertical = this.direction === 'vertical';
    scroll.horizontal = !scroll.vertical;
    this.template ??= content.children[0] ?? null;
    if (this.template instanceof Node) this.template.detach();
    content.destroyChildren();
    content.setAnchor(scroll.vertical ? 0.5 : 0, scroll.vertical ? 1 : 0.5);
    node.on('scroll', this.scrolled, this);
  }

  override onEnable(): void {
    this.scroll?.content?.parent?.on('size', this.refresh, this);
    if (this.paged) this.deferred ??= () => this.scrollTo(this._page);
    this.refresh();
  }

  override onDisable(): void {
    this.scroll?.content?.parent?.off('size', this.refresh, this);
    this.removal?.end();
  }

  override onDestroy(): void {
    if (this.template instanceof Node) this.template.destroy();
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  private measure({ content, vertical }: ScrollView): void {
    const view = content?.parent;
    if (!content || !view) return;
    this.size = this.template ? sizeOf(this.template) : { width: 0, height: 0 };
    const { width, height } = this.size;
    const [x, y] = this.spacing;
    const [top, right, bottom, left] = this.padding;
    const space = vertical ? view.width - left - right : view.height - top - bottom;
    const [length, wide, gap] = vertical ? [height, width, x] : [width, height, y];
    this.plan = new RowPlan({
      count: this._count,
      columns: this.columns || Math.max(1, Math.floor((space + gap + 0.01) / Math.max(1, wide + gap))),
      length: this.heightOf ?? (() => length),
      width: wide,
      gap: vertical ? [y, x] : [x, y],
      margin: vertical ? [top, bottom] : [left, right],
    });
    const { x: leftEdge, y: lowerEdge } = view.box;
    if (vertical) content.setSize(view.width, this.plan.total).x = leftEdge + view.width / 2;
    else content.setSize(this.plan.total, view.height).y = lowerEdge + view.height / 2;
  }

  private visibleRange(): [first: number, end: number] {
    const view = this.scroll?.content?.parent;
    if (!this.scroll || !view) return [0, 0];
    const { x, y } = this.scroll.offset;
    return this.scroll.vertical ? this.plan.range(y, y + view.height) : this.plan.range(x, x + view.width);
  }

  private scrolled(): void {
    const [first, end] = this.visibleRange();
    for (const index of [...this.rows.keys()]) if (index < first || index >= end) this.drop(index);
    for (let index = first; index < end; index++) if (!this.rows.has(index)) this.draw(index);
  }

  private draw(index: number): void {
    const row = this.rows.get(index) ?? this.take();
    if (!row) return;
    this.rows.set(index, row);
    this.indexes.set(row, index);
    if (this.heightOf) {
      if (this.direction === 'vertical') row.height = this.heightOf(index);
      else row.width = this.heightOf(index);
    }
    this.put(row, index);
    row.active = true;
    if (this.render)
      guard(
        () => `${this.node.path} row ${index}`,
        () => this.render?.(row, index),
      );
  }

  private put(row: Node, index: number): void {
    const { removal, plan } = this;
    const now = plan.place(index);
    const next = removal && index > removal.index ? plan.place(index - 1) : now;
    const along = lerp(now.along, next.along, removal?.share ?? 0);
    const across = lerp(now.across, next.across, removal?.share ?? 0);
    const length = this.heightOf?.(index) ?? this.size[this.direction === 'vertical' ? 'height' : 'width'];
    const [top, right, bottom, left] = this.padding;
    if (this.direction === 'vertical') {
      const x = across + (left - right) / 2 + this.size.width * (row.anchorX - 0.5);
      row.setPosition(x, -along - length * (1 - row.anchorY));
    } else {
      const y = (bottom - top) / 2 - across + this.size.height * (row.anchorY - 0.5);
      row.setPosition(along + length * row.anchorX, y);
    }
  }

  private take(): Node | null {
    const content = this.scroll?.content;
    const spare = this.spare.pop();
    if (spare || !this.template || !content) return spare ?? null;
    const row = instantiate(this.template);
    row.active = false;
    content.add(row);
    row.on(row.get(Button) ? 'click' : 'touchend', () => this.tap(this.indexOf(row)), this);
    return row;
  }

  /** The row is disabled before its index is removed, so that `onDisable` can still look it up. */
  private drop(index: number): void {
    const row = this.rows.get(index);
    if (!row) return;
    row.active = false;
    this.rows.delete(index);
    this.indexes.delete(row);
    this.spare.push(row);
  }

  private close(share: number): void {
    if (!this.removal) return;
    this.removal.share = share;
    for (const [index, row] of this.rows) {
      if (index === this.removal.index) vanish(row, this.removal.style, share);
      this.put(row, index);
    }
  }

  private along(distance: number): Partial<Point> {
    return this.direction === 'vertical' ? { y: distance } : { x: distance };
  }

  // ---- selecting ----------------------------------------------------------------------------------------------------

  private tap(index: number): void {
    if (this.select !== 'none' && index >= 0) this.choose(index);
  }

  private choose(index: number): void {
    if (index < 0 || index >= this._count) {
      this.resetSelection();
      return;
    }
    const previous = this.last;
    const on = this.select !== 'multiple' || !this.chosen.has(index);
    if (this.select !== 'multiple') {
      if (this.chosen.has(index) && !this.repeat) return;
      this.chosen.clear();
    } else if (on && this.limit > 0 && this.chosen.size >= this.limit) {
      this.onLimit?.();
      return;
    }
    if (on) this.chosen.add(index);
    else this.chosen.delete(index);
    this.last = index;
    this.onSelect?.(this.rowAt(index), index, previous, on);
  }

  /** Shifts the count and the selection after a row was removed. */
  private forget(removed: number): void {
    this._count = Math.max(0, this._count - 1);
    const moved = [...this.chosen].filter((index) => index !== removed);
    this.chosen.clear();
    for (const index of moved) this.chosen.add(index > removed ? index - 1 : index);
    if (this.last > removed) this.last--;
  }

  /** The offset to which a paged list snaps: the current page or a neighbouring one. */
  private snapOffset(to: Point): Point {
    const distance = this.direction === 'vertical' ? to.y : to.x;
    const before = this.plan.at(distance);
    const after = Math.min(before + 1, this._count - 1);
    const covered = (distance - this.plan.start(before)) / (this.plan.start(after) - this.plan.start(before) || 1);
    const nearest = covered < (before < this._page ? 1 - this.pageDistance : this.pageDistance) ? before : after;
    const page = clamp(nearest, this._page - 1, this._page + 1);
    this.turned(page);
    return { ...to, ...this.along(this.plan.start(page)) };
  }

  private turned(page: number): void {
    if (page === this._page) return;
    this._page = page;
    this.onPage?.(page);
  }
}

/** Draws a row at `share` (0 to 1) of its removal animation. */
function vanish(row: Node, style: RemovalStyle, share: number): void {
  if (style === 'shrink') row.setScale(1 - share);
  else row.opacity = 255 * (1 - share);
}

function sizeOf(template: Node | Prefab): { width: number; height: number } {
  const { width = 0, height = 0, scaleX = 1, scaleY = 1 } = template instanceof Prefab ? template.root : template;
  return { width: width * scaleX, height: height * scaleY };
}
