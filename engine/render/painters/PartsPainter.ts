/*
 * Gives each part a quad that doubles as the part's view, through which changes come back to the
 * painter. A new pose takes the short way: it updates the quad and redraws the box at once. A new
 * frame queues a full draw, which sets textures, spans and colours for all parts and then poses
 * them again.
 */
import { Texture } from 'pixi.js';
import type { Part, Parts, PartView } from '../../draw/Parts.ts';
import { multiply } from '../colors.ts';
import { PosedQuad } from '../elements.ts';
import { NodePainter } from './NodePainter.ts';

const RADIANS = Math.PI / 180;

class PartQuad extends PosedQuad implements PartView {
  constructor(private readonly painter: PartsPainter) {
    super(Texture.EMPTY);
  }

  posed(part: Part): void {
    const angle = part.angle * RADIANS;
    // An invisible part is scaled to zero, so the list of elements stays the same.
    const shown = part.visible ? 1 : 0;
    this.put(
      part.x,
      part.y,
      part.scaleX * shown,
      part.scaleY * shown,
      angle ? Math.cos(angle) : 1,
      angle ? Math.sin(angle) : 0,
    );
    this.alpha = part.opacity;
    this.painter.redraw();
  }

  framed(): void {
    this.painter.changed();
  }
}

export class PartsPainter extends NodePainter<Parts> {
  redraw(): void {
    this.box.redraw();
  }

  draw(): void {
    const { parts, node, material } = this.component;
    for (const part of parts) part.view ??= new PartQuad(this);
    this.setElements(parts.map((part) => part.view as PartQuad));
    for (const part of parts) {
      const quad = part.view as PartQuad;
      const { frame } = part;
      if (frame) {
        const { width, height } = frame;
        // The quad is centred on the origin, so a part turns and scales about its middle.
        quad.show(frame, this.renderContext.textures.of(frame), { x: -width / 2, y: -height / 2, width, height });
      } else quad.span(0, 0, 0, 0);
      quad.colorize(multiply(part.color, node.color), material).posed(part);
    }
  }

  override destroy(): void {
    // A view left behind would be kept by `??=` in a later painter's draw and still report to this
    // one.
    for (const part of this.component.parts) part.view = null;
    super.destroy();
  }
}
