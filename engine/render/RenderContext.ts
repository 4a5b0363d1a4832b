import type { WebGLRenderer } from 'pixi.js';
import type { Node, ViewFactory } from '../core/Node.ts';
import { guard, report } from '../core/report.ts';
import { Graphics } from '../draw/Graphics.ts';
import { Label } from '../draw/Label.ts';
import { Mask } from '../draw/Mask.ts';
import { Particles } from '../draw/Particles.ts';
import { Parts } from '../draw/Parts.ts';
import type { Painter, PainterFactory, Renderable } from '../draw/Renderable.ts';
import { RichText } from '../draw/RichText.ts';
import { Sprite } from '../draw/Sprite.ts';
import { Trail } from '../draw/Trail.ts';
import { Glyphs } from './Glyphs.ts';
import { NodeBox } from './NodeBox.ts';
import { GraphicsPainter } from './painters/GraphicsPainter.ts';
import { LabelPainter } from './painters/LabelPainter.ts';
import { MaskPainter } from './painters/MaskPainter.ts';
import type { NodePainter } from './painters/NodePainter.ts';
import { ParticlesPainter } from './painters/ParticlesPainter.ts';
import { PartsPainter } from './painters/PartsPainter.ts';
import { RichTextPainter } from './painters/RichTextPainter.ts';
import { SpritePainter } from './painters/SpritePainter.ts';
import { TrailPainter } from './painters/TrailPainter.ts';
import { Sheet } from './Sheet.ts';
import { TextPictures } from './TextPictures.ts';
import { Textures } from './Textures.ts';

// biome-ignore lint/suspicious/noExplicitAny: each painter knows its own component.
type PainterClass = new (component: any, box: NodeBox, renderContext: RenderContext) => NodePainter;
type RenderableClass = abstract new () => Renderable;

const classes: [RenderableClass, PainterClass][] = [
  [Sprite, SpritePainter],
  [Label, LabelPainter],
  [Parts, PartsPainter],
  [RichText, RichTextPainter],
  [Graphics, GraphicsPainter],
  [Mask, MaskPainter],
  [Trail, TrailPainter],
  [Particles, ParticlesPainter],
];

/** Creates the views and painters, holds the resources they share and refreshes them once per frame. */
export class RenderContext implements ViewFactory, PainterFactory {
  /** Painters whose component changed since the last frame. */
  readonly queue: NodePainter[] = [];
  /** Painters that animate on their own and are ticked every frame. */
  readonly moving = new Set<NodePainter>();
  readonly sheet = new Sheet();
  readonly glyphs = new Glyphs(this.sheet);
  readonly texts = new TextPictures();
  /** Pixels per unit. */
  sharpness = 1;
  /** The default trail texture: transparent at the left, white at the right. */
  readonly fading = this.sheet.add(64, 16, (context) => {
    const along = context.createLinearGradient(0, 0, 64, 0);
    along.addColorStop(0, 'rgba(255,255,255,0)');
    along.addColorStop(1, 'rgba(255,255,255,0.75)');
    context.fillStyle = along;
    context.fillRect(0, 2, 64, 12);
  });
  /** The default particle texture. */
  readonly dot = this.sheet.add(32, 32, (context) => {
    const around = context.createRadialGradient(16, 16, 0, 16, 16, 16);
    around.addColorStop(0, 'rgba(255,255,255,1)');
    around.addColorStop(0.4, 'rgba(255,255,255,0.7)');
    around.addColorStop(1, 'rgba(255,255,255,0)');
    context.fillStyle = around;
    context.fillRect(0, 0, 32, 32);
  });
  /** Number of frames drawn. */
  frame = 0;
  readonly textures = new Textures(this);
  /** All painters. */
  readonly painters = new Set<NodePainter>();

  constructor(readonly renderer: WebGLRenderer) {}

  show(node: Node): NodeBox {
    return new NodeBox(node);
  }

  paint(component: Renderable): Painter | null {
    const type = classes.find(([type]) => component instanceof type)?.[1];
    return type ? new type(component, component.node.view as NodeBox, this) : null;
  }

  /** Redraws every painter, after an atlas has arrived or the resolution has changed. */
  repaint(): void {
    for (const painter of this.painters) painter.changed();
  }

  refresh(dt: number): void {
    this.frame++;
    for (const painter of this.moving) {
      if (painter.held) continue;
      try {
        painter.tick?.(dt);
      } catch (error) {
        this.moving.delete(painter);
        report(`moving ${painter.where}`, error);
      }
    }
    for (const painter of this.queue.splice(0)) {
      guard(
        () => `drawing ${painter.where}`,
        () => painter.refresh(),
      );
    }
    this.sheet.flush();
  }
}
