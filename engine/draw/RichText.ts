import { contains, type Size } from '../core/math.ts';
import type { Touch } from '../input/Touch.ts';
import { drawn } from './drawn.ts';
import { Renderable } from './Renderable.ts';
import type { SpriteFrame } from './SpriteFrame.ts';
import { richRuns, type TextLink } from './text/richRuns.ts';
import { TextLayout } from './text/TextLayout.ts';

/**
 * A text with markup: `<color=#rrggbb>`, `<outline color=#rrggbb width=2>`, `<size=24>`, `<b>`, `<i>`, `<u>`, `<br/>`,
 * `<img src='icon'/>` and `<on click='onClicked' param='..'>`. Tapping an `<on>` part calls that method of the node's
 * components with the touch and the parameter.
 */
export class RichText extends Renderable {
  declare text: string;
  declare size: number;
  declare bold: boolean;
  /** Default outline width in units. */
  declare outline: number;
  declare outlineColor: number;
  /** The width at which lines wrap, and the node's width. With 0 nothing wraps and the node is as wide as the text. */
  declare maxWidth: number;
  declare lineHeight: number;
  declare align: 'left' | 'center' | 'right';
  /** Pictures for `<img>` by their names. */
  declare icons: Readonly<Record<string, SpriteFrame>>;

  private fits = false;
  private hasLinks = false;

  measure(): Size {
    const { width, height } = this._layOut();
    return { width, height };
  }

  override changed(): void {
    this.fit();
    super.changed();
  }

  override _load(): void {
    this.fits = true;
    this.fit();
    super._load();
  }

  _layOut(): TextLayout {
    const { size, bold, outline, outlineColor, maxWidth, lineHeight, align, icons } = this;
    const base = { size, bold, outline, outlineColor, color: this.node.color };
    const runs = richRuns(`${this.text ?? ''}`, base, (name) => icons[name] ?? null);
    return new TextLayout(runs, { maxWidth, lineHeight, align });
  }

  /** The x of the text block's left edge in local coordinates. */
  _leftOf(layout: TextLayout): number {
    const share = this.align === 'left' ? 0 : this.align === 'center' ? 0.5 : 1;
    return this.node.box.x + (this.node.width - layout.width) * share;
  }

  private fit(): void {
    if (!this.fits) return;
    const layout = this._layOut();
    this.node.setSize(this.maxWidth || layout.width, layout.height);
    const hasLinks = layout.runs.some((run) => run.style.link);
    if (hasLinks === this.hasLinks) return;
    this.hasLinks = hasLinks;
    if (hasLinks) this.node.on('touchend', this.follow, this);
    else this.node.off('touchend', this.follow, this);
  }

  private follow(touch: Touch): void {
    const { x, y } = this.node.toLocal(touch.x, touch.y);
    const layout = this._layOut();
    const left = this._leftOf(layout);
    const top = this.node.box.y + this.node.height;
    const hit = layout.runs.find((run) => {
      const { size } = run.style;
      const box = { x: left + run.x, y: top - run.y - size * 0.4, width: run.width, height: size * 1.6 };
      return run.style.link && contains(box, x, y);
    });
    const link = hit?.style.link as TextLink | undefined;
    if (!link) return;
    for (const component of [...this.node.components]) {
      const method = (component as unknown as Record<string, unknown>)[link.click];
      if (typeof method === 'function') method.call(component, touch, link.param);
    }
  }
}

drawn(RichText, {
  text: '',
  size: 24,
  bold: true,
  outline: 0,
  outlineColor: 0x3b2a4a,
  maxWidth: 0,
  lineHeight: 0,
  align: 'left',
  icons: {},
});
