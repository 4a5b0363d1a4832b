import type { Size } from '../core/math.ts';
import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';

/** A text in the node's box, in the node's colour. */
export class Label extends Renderable {
  declare text: string;
  /** Height of the letters, in units. */
  declare size: number;
  declare bold: boolean;
  /** Width of the outline in units, 0 for none. */
  declare outline: number;
  declare outlineColor: number;
  /** From line to line in units; 0 goes by the size. */
  declare lineHeight: number;
  declare align: 'left' | 'center' | 'right';
  declare valign: 'top' | 'middle' | 'bottom';
  /** 'none': the node takes the text's size. 'wrap': the node keeps its width and takes the height. */
  declare overflow: 'none' | 'shrink' | 'clamp' | 'wrap';
  /** 'number': a bitmap font with few characters, for what changes every frame. */
  declare font: 'text' | 'number';

  /** The size that the text takes, right at once. */
  measure(): Size {
    return { width: this.text.length * this.size, height: this.lineHeight || this.size * 1.25 };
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
