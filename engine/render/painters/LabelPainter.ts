/*
 * Draws a label in one of two ways, after the layout has been measured, shrunk and aligned in the
 * node's box. Text in the 'number' font is composed of one quad per cached glyph, and these quads
 * are reused from draw to draw. Any other font goes through the inherited text block, which yields
 * whole textures.
 */
import { Texture } from 'pixi.js';
import type { Label } from '../../draw/Label.ts';
import { fonts } from '../../draw/text/fonts.ts';
import { BASELINE, type TextLayout } from '../../draw/text/TextLayout.ts';
import { Quad } from '../elements.ts';
import { TextPainter } from './TextPainter.ts';

const ALIGN = { left: 0, center: 0.5, right: 1 };
const VALIGN = { top: 0, middle: 0.5, bottom: 1 };

export class LabelPainter extends TextPainter<Label> {
  private letters: Quad[] = [];

  draw(): void {
    const label = this.component;
    const layout = label._layOut();
    const scale = label._shrink(layout);
    const { x, y, width, height } = label.node.box;
    // The factor is the share of the free width left of the text. A layout 120 wide at scale 0.5
    // in a box 200 wide from x = -100 leaves 140, so 'center' starts it at -30.
    const left = x + (width - layout.width * scale) * ALIGN[label.align];
    const top = y + height - (height - layout.height * scale) * VALIGN[label.valign];
    if (label.font === 'number') this.drawGlyphs(layout, left, top, scale);
    else {
      const quads = this.block(layout, left, top, scale);
      if (label.overflow === 'clamp') for (const quad of quads) quad.crop(label.node.box);
      this.setElements(quads);
    }
  }

  /** Composes the text of cached glyphs. Quads left over from a longer text are kept with zero size. */
  private drawGlyphs(layout: TextLayout, left: number, top: number, scale: number): void {
    // Outlines take the first quads and fills continue after them: "12" uses quads 0 and 1, then 2
    // and 3. Shortened to "7" it uses 0 and 1, and the other two collapse.
    const outlines = this.component.outline ? this.addGlyphs('outline', 0, layout, left, top, scale) : 0;
    const count = this.addGlyphs('fill', outlines, layout, left, top, scale);
    for (const quad of this.letters.slice(count)) quad.span(0, 0, 0, 0);
    // A copy is passed because `letters` grows in place; with the same array, setElements would
    // compare it with itself and never reshape the box.
    if (this.letters.length !== this.elements.length) this.setElements([...this.letters]);
  }

  /** Fills the quads from `first` on with one pass of the text; returns the index after the last. */
  private addGlyphs(
    pass: 'outline' | 'fill',
    first: number,
    layout: TextLayout,
    left: number,
    top: number,
    scale: number,
  ): number {
    const { node, material } = this.component;
    const { glyphs, sharpness } = this.renderContext;
    let count = first;
    for (const { text, style, x, y } of layout.runs) {
      const size = style.size * scale;
      const middle = top - y * scale + size * BASELINE;
      let at = left + x * scale;
      for (const char of text) {
        const step = fonts.width(char, style.bold) * size;
        // A space takes no quad but still advances the position below.
        const glyph = char === ' ' ? null : glyphs.get(char, style, size * sharpness);
        const texture = glyph?.[pass];
        if (texture) {
          // The glyph is centred on its advance, so one that is wider than its step overlaps both
          // neighbours equally.
          const center = at + step / 2;
          const halfWidth = (glyph.width * size) / 2;
          const halfHeight = (glyph.height * size) / 2;
          this.letters[count] ??= new Quad(Texture.EMPTY);
          const quad = this.letters[count++] as Quad;
          quad.texture = texture;
          quad.span(center - halfWidth, middle - halfHeight, center + halfWidth, middle + halfHeight);
          quad.colorize(node.color, material);
        }
        at += step;
      }
    }
    return count;
  }
}
