import type { Size } from '../core/math.ts';
import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';

/**
 * A text with marks: `<color=#rrggbb>`, `<outline color=#rrggbb width=2>`, `<size=24>`, `<b>`, `<i>`, `<u>`, `<br/>`,
 * `<img src='icon'/>`, `<on click='onClicked' param='..'>`: a touch calls that method of the node's components.
 */
export class RichText extends Renderable {
  declare text: string;
  declare size: number;
  /** Wraps lines that would be wider; 0 never does. */
  declare maxWidth: number;
  declare lineHeight: number;
  declare align: 'left' | 'center' | 'right';

  measure(): Size {
    return { width: this.text.length * this.size, height: this.lineHeight || this.size * 1.25 };
  }
}

drawn(RichText, { text: '', size: 24, maxWidth: 0, lineHeight: 0, align: 'left' });
