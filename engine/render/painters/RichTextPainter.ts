/*
 * Draws the text of a rich text as the inherited block and then adds one quad for each inline
 * picture. Both use the same left and top, so the pictures fall into the places that the layout
 * gave them.
 */
import type { RichText } from '../../draw/RichText.ts';
import { BASELINE } from '../../draw/text/TextLayout.ts';
import { Quad } from '../elements.ts';
import { TextPainter } from './TextPainter.ts';

export class RichTextPainter extends TextPainter<RichText> {
  draw(): void {
    const { node, material } = this.component;
    const layout = this.component._layOut();
    const left = this.component._leftOf(layout);
    const top = node.box.y + node.height;
    const quads = this.block(layout, left, top);
    for (const { picture, style, x, y } of layout.runs) {
      if (!picture) continue;
      // Pictures are centred vertically on this height, whatever their own height is.
      const middle = top - y + style.size * BASELINE;
      const quad = new Quad(this.renderContext.textures.of(picture.frame)).colorize(0xffffff, material);
      quads.push(
        quad.span(left + x, middle - picture.height / 2, left + x + picture.width, middle + picture.height / 2),
      );
    }
    this.setElements(quads);
  }
}
