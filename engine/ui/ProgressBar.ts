import { Component } from '../core/Component.ts';
import { clamp } from '../core/math.ts';
import type { Node } from '../core/Node.ts';
import { Sprite } from '../draw/Sprite.ts';

/** Shows a fraction as the length of a bar. */
export class ProgressBar extends Component {
  private _progress = 1;
  private _bar: Node | null = null;
  private _mode: 'width' | 'filled' = 'width';
  /** Width of the full bar. */
  private full = 0;

  /** 0 to 1. */
  get progress(): number {
    return this._progress;
  }

  set progress(value: number) {
    this._progress = Number.isFinite(value) ? clamp(value, 0, 1) : 0;
    this.show();
  }

  /** The node that grows from its left edge; its width when assigned is the full width. */
  get bar(): Node | null {
    return this._bar;
  }

  set bar(node: Node | null) {
    this._bar = node;
    this.full = node?.width ?? 0;
    this.show();
  }

  /** 'width' resizes the bar's node; 'filled' sets the fill range of its sprite. */
  get mode(): 'width' | 'filled' {
    return this._mode;
  }

  set mode(mode: 'width' | 'filled') {
    this._mode = mode;
    this.show();
  }

  override copyFrom({ full }: this): void {
    this.full = full;
    this.show();
  }

  private show(): void {
    const bar = this._bar;
    if (!bar) return;
    const sprite = bar.get(Sprite);
    if (this._mode === 'filled') {
      if (sprite) sprite.fillRange = this._progress;
      return;
    }
    const width = this.full * this._progress;
    bar.x += (width - bar.width) * bar.anchorX * bar.scaleX;
    bar.width = width;
  }
}
