/*
 * Replays a component's shapes into one Pixi graphics object at the bottom of the node's box. Each
 * redraw clears it and adds the shapes again in list order, with their colour multiplied by the
 * node's and shaded for the material. The object is not among the painter's elements, so hiding
 * and destroying it need the overrides here.
 */
import { Graphics as PixiGraphics } from 'pixi.js';
import type { Graphics, Shape } from '../../draw/Graphics.ts';
import { multiply, shade } from '../colors.ts';
import { NodePainter } from './NodePainter.ts';

export class GraphicsPainter extends NodePainter<Graphics> {
  private readonly drawing = this.box.addChildAt(new PixiGraphics(), 0);

  draw(): void {
    const { shapes, node, material } = this.component;
    this.drawing.clear();
    for (const { shape, color, alpha } of shapes) {
      addShape(this.drawing, shape, shade(multiply(color, node.color), material), alpha);
    }
  }

  override show(on: boolean): void {
    super.show(on);
    this.drawing.visible = on;
  }

  override destroy(): void {
    this.drawing.destroy();
    super.destroy();
  }
}

function addShape(drawing: PixiGraphics, shape: Shape, color: number, alpha: number): void {
  if (shape.kind === 'line') {
    const [first, ...rest] = shape.points;
    // A line without points adds nothing to the drawing, not even a stroke.
    if (!first) return;
    drawing.moveTo(first.x, first.y);
    for (const { x, y } of rest) drawing.lineTo(x, y);
    drawing.stroke({ width: shape.width, color, alpha, cap: 'round', join: 'round' });
    return;
  }
  // A circle is placed by its centre, but a rectangle by its corner.
  if (shape.kind === 'circle') drawing.circle(shape.x, shape.y, shape.radius);
  else if (shape.radius > 0) drawing.roundRect(shape.x, shape.y, shape.width, shape.height, shape.radius);
  else drawing.rect(shape.x, shape.y, shape.width, shape.height);
  drawing.fill({ color, alpha });
}
