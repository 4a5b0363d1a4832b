import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** The renderer's counterpart of a part. */
export interface PartView {
  posed(part: Part): void;
  framed(part: Part): void;
}

/** One picture of a `Parts`, positioned by its centre. */
export class Part {
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  /** Degrees anticlockwise. */
  angle = 0;
  /** 0 to 1. */
  opacity = 1;
  view: PartView | null = null;
  private _frame: SpriteFrame | null = null;
  private _color = 0xffffff;
  private _visible = true;

  get frame(): SpriteFrame | null {
    return this._frame;
  }

  set frame(frame: SpriteFrame | null) {
    if (frame === this._frame) return;
    this._frame = frame;
    this.view?.framed(this);
  }

  get color(): number {
    return this._color;
  }

  set color(color: number) {
    if (color === this._color) return;
    this._color = color;
    this.view?.framed(this);
  }

  get visible(): boolean {
    return this._visible;
  }

  set visible(visible: boolean) {
    if (visible === this._visible) return;
    this._visible = visible;
    this.view?.framed(this);
  }

  /** Sets the local transform and the opacity in one call, which is the cheapest way to animate a part. */
  pose(x: number, y: number, scaleX: number, scaleY: number, angle: number, opacity: number): void {
    this.x = x;
    this.y = y;
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.angle = angle;
    this.opacity = opacity;
    this.view?.posed(this);
  }
}

/** Several individually posed pictures on one node, later ones in front. Used for skeletons. */
export class Parts extends Renderable {
  readonly parts: readonly Part[] = [];

  /** Sets the number of parts; the remaining ones keep their pose. */
  setCount(count: number): void {
    const parts = this.parts as Part[];
    while (parts.length < count) parts.push(new Part());
    parts.length = count;
    this.changed();
  }
}
