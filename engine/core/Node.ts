import type { Component, ComponentClass } from './Component.ts';
import { Emitter, type Listener } from './Emitter.ts';
import type { Point, Rect } from './math.ts';

/** The renderer's counterpart of a node. It reads the node's fields and is notified of changes. */
export interface NodeView {
  /** Position, scale or angle changed. */
  moved(): void;
  /** Opacity changed. */
  faded(): void;
  /** The node's colour changed; children keep theirs. */
  tinted(): void;
  /** Size or anchor changed. */
  resized(): void;
  /** The node was activated or deactivated. */
  toggled(): void;
  /** Inserts the view of `child` at its index among the displayed children. */
  insert(child: Node): void;
  remove(child: Node): void;
  destroy(): void;
}

/** Creates node views. There is none when the game runs without a renderer. */
export interface ViewFactory {
  show(node: Node): NodeView;
}

const RADIANS = Math.PI / 180;

/**
 * An element of the scene tree, with components that give it behaviour. Coordinates are relative to the parent, y grows
 * upwards, angles are degrees anticlockwise. Destruction is final: check `isValid` after an asynchronous wait.
 */
export class Node {
  static viewFactory: ViewFactory | null = null;

  view: NodeView | null = null;
  readonly children: readonly Node[] = [];
  readonly components: readonly Component[] = [];

  private _parent: Node | null = null;
  private _active = true;
  private _activeInTree = false;
  private _valid = true;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _opacity = 255;
  private _color = 0xffffff;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private events: Emitter | null = null;

  constructor(public name = 'Node') {}

  // ---- transform ----------------------------------------------------------------------------------------------------

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this._x = value;
    this.view?.moved();
  }
  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this._y = value;
    this.view?.moved();
  }
  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this._scaleX = value;
    this.view?.moved();
  }
  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this._scaleY = value;
    this.view?.moved();
  }
  /** Sets both scales; reads the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(value: number) {
    this.setScale(value);
  }
  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    this._angle = value;
    this.view?.moved();
  }
  /** 0 to 255; children fade with it. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    this._opacity = value;
    this.view?.faded();
  }
  /** 0xRRGGBB, multiplied into the node's own picture or text. */
  get color(): number {
    return this._color;
  }
  set color(value: number) {
    this._color = value;
    this.view?.tinted();
  }
  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }
  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }
  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }

  setPosition(x: number, y: number): this {
    this._x = x;
    this._y = y;
    this.view?.moved();
    return this;
  }

  setScale(x: number, y = x): this {
    this._scaleX = x;
    this._scaleY = y;
    this.view?.moved();
    return this;
  }

  setSize(width: number, height: number): this {
    if (width === this._width && height === this._height) return this;
    this._width = width;
    this._height = height;
    this.view?.resized();
    this.events?.emit('size');
    return this;
  }

  setAnchor(x: number, y: number): this {
    this._anchorX = x;
    this._anchorY = y;
    this.view?.resized();
    return this;
  }

  /** Converts a local point to world coordinates. */
  toWorld(x = 0, y = 0): Point {
    const point = { x, y };
    for (let node: Node | null = this; node; node = node._parent) {
      const cos = Math.cos(node._angle * RADIANS);
      const sin = Math.sin(node._angle * RADIANS);
      const px = point.x * node._scaleX;
      const py = point.y * node._scaleY;
      point.x = node._x + px * cos - py * sin;
      point.y = node._y + px * sin + py * cos;
    }
    return point;
  }

  /** Converts a world point to local coordinates. */
  toLocal(x: number, y: number): Point {
    const point = this._parent ? this._parent.toLocal(x, y) : { x, y };
    const cos = Math.cos(this._angle * RADIANS);
    const sin = Math.sin(this._angle * RADIANS);
    const dx = point.x - this._x;
    const dy = point.y - this._y;
    point.x = (dx * cos + dy * sin) / (this._scaleX || 1e-9);
    point.y = (dy * cos - dx * sin) / (this._scaleY || 1e-9);
    return point;
  }

  /** Moves the node's origin to a world position. */
  setWorldPosition(x: number, y: number): this {
    const place = this._parent ? this._parent.toLocal(x, y) : { x, y };
    return this.setPosition(place.x, place.y);
  }

  /** The node's rectangle in local coordinates. */
  get box(): Rect {
    return {
      x: -this._width * this._anchorX,
      y: -this._height * this._anchorY,
      width: this._width,
      height: this._height,
    };
  }

  // ---- tree --------------------------------------------------------------------------------------------------------

  get parent(): Node | null {
    return this._parent;
  }

  /** The node's own flag; `activeInTree` also considers every ancestor. */
  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    this.view?.toggled();
    if (value) {
      if (this._parent?._activeInTree) this._enter();
    } else this._leave();
  }

  get activeInTree(): boolean {
    return this._activeInTree;
  }

  get isValid(): boolean {
    return this._valid;
  }

  /** Names from the root down, joined by "/". */
  get path(): string {
    return this._parent ? `${this._parent.path}/${this.name}` : this.name;
  }

  /** Index among the siblings; a later sibling is drawn on top. */
  get index(): number {
    return this._parent ? this._parent.children.indexOf(this) : 0;
  }
  set index(value: number) {
    if (this._parent) this._parent.add(this, value);
  }

  /** Adds `child` last or at `index`, keeping its local position. Moved between active parents, it stays enabled. */
  add<T extends Node>(child: T, index?: number): T {
    if (!this._valid || !child._valid)
      throw new Error(`${this.path}: cannot add ${child.name}, one of them is destroyed`);
    const list = this.children as Node[];
    const old = child._parent;
    if (old === this && list[Math.min(index ?? list.length, list.length - 1)] === child) return child;
    if (old) {
      const siblings = old.children as Node[];
      siblings.splice(siblings.indexOf(child), 1);
      if (child.view) old.view?.remove(child);
    }
    list.splice(index === undefined ? list.length : Math.max(0, Math.min(index, list.length)), 0, child);
    child._parent = this;
    if (child.view) this.view?.insert(child);
    if (this._activeInTree && child._active && !child._activeInTree) child._enter();
    else if (!this._activeInTree && child._activeInTree) child._leave();
    if (old !== this) {
      old?.events?.emit('children');
      this.events?.emit('children');
    }
    return child;
  }

  /** Changes the parent, keeping the position, angle and scale on the screen. */
  moveTo(parent: Node, index?: number): this {
    const at = this.toWorld();
    const turn = this.worldAngle - parent.worldAngle;
    const from = this._parent?.worldScale ?? { x: 1, y: 1 };
    const to = parent.worldScale;
    this.setScale((this._scaleX * from.x) / (to.x || 1), (this._scaleY * from.y) / (to.y || 1));
    this.angle = turn;
    parent.add(this, index);
    return this.setWorldPosition(at.x, at.y);
  }

  /** Removes the node from the tree, which disables it without destroying it. */
  detach(): this {
    const parent = this._parent;
    if (!parent) return this;
    const siblings = parent.children as Node[];
    siblings.splice(siblings.indexOf(this), 1);
    if (this.view) parent.view?.remove(this);
    this._parent = null;
    this._leave();
    parent.events?.emit('children');
    return this;
  }

  get worldAngle(): number {
    return this._angle + (this._parent?.worldAngle ?? 0);
  }

  get worldScale(): Point {
    const above = this._parent?.worldScale ?? { x: 1, y: 1 };
    return { x: this._scaleX * above.x, y: this._scaleY * above.y };
  }

  /** The direct child of that name. */
  child(name: string): Node | null {
    return this.children.find((node) => node.name === name) ?? null;
  }

  /** The first descendant of that name, in depth-first order. */
  find(name: string): Node | null {
    for (const node of this.children) {
      const found = node.name === name ? node : node.find(name);
      if (found) return found;
    }
    return null;
  }

  /** Follows direct children by name: "nd_home/btn_start". */
  at(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.child(name) ?? null;
    return node;
  }

  /** Visits this node and its descendants, parents first. */
  walk(visit: (node: Node) => void): void {
    visit(this);
    for (const node of [...this.children]) node.walk(visit);
  }

  destroyChildren(): void {
    for (const node of [...this.children]) node.destroy();
  }

  destroy(): void {
    if (!this._valid) return;
    this.detach();
    this._end();
  }

  // ---- components --------------------------------------------------------------------------------------------------

  /** `settings` are assigned before `onLoad` runs. */
  addComponent<T extends Component>(type: new () => T, settings?: Partial<T>): T {
    const component = new type();
    (component as { node: Node }).node = this;
    if (settings) Object.assign(component, settings);
    component._given = settings;
    (this.components as Component[]).push(component);
    if (this._activeInTree) component._enable();
    return component;
  }

  get<T extends Component>(type: ComponentClass<T>): T | null {
    for (const component of this.components) if (component instanceof type) return component as T;
    return null;
  }

  getOrAdd<T extends Component>(type: new () => T): T {
    return this.get(type) ?? this.addComponent(type);
  }

  /** The nearest component of that type on this node or an ancestor. */
  getAbove<T extends Component>(type: ComponentClass<T>): T | null {
    return this.get(type) ?? this._parent?.getAbove(type) ?? null;
  }

  /** All components of that type on this node and its descendants, parents first. */
  getAll<T extends Component>(type: ComponentClass<T>): T[] {
    const found: T[] = [];
    this.walk((node) => {
      for (const component of node.components) if (component instanceof type) found.push(component as T);
    });
    return found;
  }

  /** Suspends the components of this subtree, animations included. Returns a function that resumes exactly those. */
  hold(): () => void {
    const held: Component[] = [];
    this.walk(({ components }) => {
      for (const component of components) if (!component._held) held.push(component);
    });
    for (const component of held) component._held = true;
    return () => {
      for (const component of held) component._held = false;
    };
  }

  // ---- events ------------------------------------------------------------------------------------------------------

  on(type: string, listener: Listener, target?: unknown): () => void {
    this.events ??= new Emitter();
    return this.events.on(type, listener, target);
  }

  once(type: string, listener: Listener, target?: unknown): () => void {
    this.events ??= new Emitter();
    return this.events.on(type, listener, target, true);
  }

  off(type: string, listener: Listener, target?: unknown): void {
    this.events?.off(type, listener, target);
  }

  offTarget(target: unknown): void {
    this.events?.offTarget(target);
  }

  hasListener(type: string): boolean {
    return this.events?.has(type) ?? false;
  }

  emit(type: string, ...args: unknown[]): void {
    this.events?.emit(type, ...args);
  }

  /** Number of listeners, for leak tests. */
  get listeners(): number {
    return this.events?.count ?? 0;
  }

  // ---- called by the engine ----------------------------------------------------------------------------------------

  /** Loads and enables this node and its active descendants; the director calls it for the scene root. */
  _enter(): void {
    const entered: Component[] = [];
    this.mark(entered);
    for (const component of entered) if (component.node._activeInTree && component.enabled) component._load();
    for (const component of entered) if (component.node._activeInTree) component._enable();
  }

  _leave(): void {
    if (!this._activeInTree) return;
    this._activeInTree = false;
    for (const component of [...this.components]) component._disable();
    for (const node of [...this.children]) node._leave();
  }

  _forget(component: Component): void {
    const list = this.components as Component[];
    const at = list.indexOf(component);
    if (at >= 0) list.splice(at, 1);
  }

  private mark(entered: Component[]): void {
    this._activeInTree = true;
    if (Node.viewFactory && !this.view) this.appear(Node.viewFactory);
    entered.push(...this.components);
    for (const node of this.children) if (node._active) node.mark(entered);
  }

  private appear(viewFactory: ViewFactory): void {
    this.view = viewFactory.show(this);
    for (const node of this.children) if (node.view) this.view.insert(node);
    this._parent?.view?.insert(this);
  }

  private _end(): void {
    this._valid = false;
    for (const component of [...this.components]) component._destroy();
    for (const node of [...this.children]) node._end();
    this.events?.clear();
    this.view?.destroy();
    this.view = null;
  }
}
