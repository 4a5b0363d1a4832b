import type { WebGLRenderer } from 'pixi.js';
import type { Node, Stage } from '../core/Node.ts';
import { guard } from '../core/report.ts';
import { Graphics } from '../draw/Graphics.ts';
import { Label } from '../draw/Label.ts';
import { Mask } from '../draw/Mask.ts';
import { Parts } from '../draw/Parts.ts';
import type { Easel, Painter, Renderable } from '../draw/Renderable.ts';
import { RichText } from '../draw/RichText.ts';
import { Sprite } from '../draw/Sprite.ts';
import { Glyphs } from './Glyphs.ts';
import { NodeBox } from './NodeBox.ts';
import { GraphicsPainter } from './painters/GraphicsPainter.ts';
import { LabelPainter } from './painters/LabelPainter.ts';
import { MaskPainter } from './painters/MaskPainter.ts';
import type { NodePainter } from './painters/NodePainter.ts';
import { PartsPainter } from './painters/PartsPainter.ts';
import { RichTextPainter } from './painters/RichTextPainter.ts';
import { SpritePainter } from './painters/SpritePainter.ts';
import { Sheet } from './Sheet.ts';
import { TextPictures } from './TextPictures.ts';
import { Textures } from './Textures.ts';

// biome-ignore lint/suspicious/noExplicitAny: each painter knows its own component.
type PainterClass = new (component: any, box: NodeBox, studio: Studio) => NodePainter;
type RenderableClass = abstract new () => Renderable;

const classes: [RenderableClass, PainterClass][] = [
  [Sprite, SpritePainter],
  [Label, LabelPainter],
  [Parts, PartsPainter],
  [RichText, RichTextPainter],
  [Graphics, GraphicsPainter],
  [Mask, MaskPainter],
];

/** Makes everything that is drawn, and brings it up to date once a frame. */
export class Studio implements Stage, Easel {
  /** Painters whose component changed since the last frame. */
  readonly queue: NodePainter[] = [];
  /** Painters whose picture moves by itself. */
  readonly moving = new Set<NodePainter>();
  readonly sheet = new Sheet();
  readonly glyphs = new Glyphs(this.sheet);
  readonly texts = new TextPictures();
  /** Pixels for a unit. */
  sharpness = 1;
  readonly textures = new Textures(this.sheet, () => this.repaint());
  /** Every painter there is. */
  readonly painters = new Set<NodePainter>();

  constructor(readonly renderer: WebGLRenderer) {}

  show(node: Node): NodeBox {
    return new NodeBox(node);
  }

  paint(component: Renderable): Painter | null {
    const type = classes.find(([type]) => component instanceof type)?.[1];
    return type ? new type(component, component.node.view as NodeBox, this) : null;
  }

  /** Draws everything anew, after pixels were lost or the screen has other ones. */
  repaint(): void {
    for (const painter of this.painters) painter.changed();
  }

  refresh(dt: number): void {
    for (const painter of this.moving) painter.tick?.(dt);
    for (const painter of this.queue.splice(0)) {
      guard(
        () => `drawing ${painter.where}`,
        () => painter.refresh(),
      );
    }
    this.sheet.flush();
  }
}
