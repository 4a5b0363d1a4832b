import type { Size } from '../core/math.ts';
import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import { TextLayout } from './text/TextLayout.ts';

/** A text in the node's box, in the node's colour. */
export class Label extends Renderable {
  declare text: string;
  /** Font size in units. */
  declare size: number;
  declare bold: boolean;
  /** Width of the outline in units, 0 for none. */
  declare outline: number;
  declare outlineColor: number;
  /** Line height in units; 0 derives it from the font size. */
  declare lineHeight: number;
  declare align: 'left' | 'center' | 'right';
  declare valign: 'top' | 'middle' | 'bottom';
  /**
   * 'none': the node takes the text's size. 'wrap': the node keeps its width and takes the text's height. 'shrink'
   * scales the text down to fit the box, 'clamp' clips it to the box.
   */
  declare overflow: 'none' | 'shrink' | 'clamp' | 'wrap';
  /** 'number': a bitmap font with few characters, for what changes every frame. */
  declare font: 'text' | 'number';

  private fits = false;

  /** Returns the size of the text synchronously, with or without a renderer. */
  measure(): Size {
    const { width, height } = this._layOut();
    const scale = this._shrink({ width, height });
    return { width: width * scale, height: height * scale };
  }

  override changed(): void {
    this.fit();
    super.changed();
  }

  override _load(): void {
    // Fitting starts only once all settings are assigned: wrapping needs the node's width.
    this.fits = true;
    this.node.on('size', this.changed, this);
    this.fit();
    super._load();
  }

  /** The text layout before any shrinking. */
  _layOut(): TextLayout {
    const { size, bold, outline, outlineColor, lineHeight, align } = this;
    const style = { size, bold, outline, outlineColor, color: this.node.color };
    const maxWidth = this.overflow === 'wrap' ? this.node.width : 0;
    return new TextLayout([{ style, text: `${this.text ?? ''}` }], { maxWidth, lineHeight, align });
  }

  /** The scale factor at which the text fits. */
  _shrink({ width, height }: Size): number {
    if (this.overflow !== 'shrink') return 1;
    return Math.min(1, this.node.width / (width || 1), this.node.height / (height || 1));
  }

  private fit(): void {
    if (!this.fits || (this.overflow !== 'none' && this.overflow !== 'wrap')) return;
    const { width, height } = this._layOut();
    this.node.setSize(this.overflow === 'none' ? width : this.node.width, height);
  }
}

drawn(Label, {
  text: '',
  size: 24,
  bold: true,
  outline: 0,
  outlineColor: 0x3b2a4a,
  lineHeight: 0,
  align: 'center',
  valign: 'middle',
  overflow: 'none',
  font: 'text',
});
