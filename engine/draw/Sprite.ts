import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';

/** A picture in the node's box. */
export class Sprite extends Renderable {
  /** 'sliced' keeps the borders of the frame, 'tiled' repeats it, 'filled' shows a part of it. */
  declare type: 'simple' | 'sliced' | 'tiled' | 'filled';
  declare fill: 'horizontal' | 'vertical' | 'radial';
  /** Start of the fill as a fraction of the whole; a radial fill counts anticlockwise from the right. */
  declare fillStart: number;
  /** Filled fraction of the whole; a negative value fills in the opposite direction. */
  declare fillRange: number;

  private _frame: SpriteFrame | null = null;
  private _sizeMode: 'custom' | 'raw' = 'custom';

  get frame(): SpriteFrame | null {
    return this._frame;
  }

  set frame(frame: SpriteFrame | null) {
    if (frame === this._frame) return;
    this._frame = frame;
    this.fit();
    this.changed();
  }

  /** 'raw': the node takes the frame's size. */
  get sizeMode(): 'custom' | 'raw' {
    return this._sizeMode;
  }

  set sizeMode(mode: 'custom' | 'raw') {
    this._sizeMode = mode;
    this.fit();
  }

  private fit(): void {
    if (this._sizeMode === 'raw' && this._frame && this.node) this.node.setSize(this._frame.width, this._frame.height);
  }

  override _load(): void {
    this.fit();
    super._load();
  }
}

drawn(Sprite, { type: 'simple', fill: 'horizontal', fillStart: 0, fillRange: 1 });
