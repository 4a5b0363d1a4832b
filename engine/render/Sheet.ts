import { CanvasSource, Rectangle, Texture } from 'pixi.js';

const SIDE = 1024;
const GAP = 2;

type Draw = (context: CanvasRenderingContext2D) => void;

/** A dynamic atlas for small pictures drawn at run time, so that they share batches. */
export class Sheet {
  /** A white texture for plain shapes. */
  readonly white: Texture;
  private source = newSource();
  private readonly sources = [this.source];
  /** Each paints one picture again. */
  private readonly paints: (() => void)[] = [];
  private x = GAP;
  private y = GAP;
  private rowHeight = 0;
  private stale = false;

  constructor() {
    this.white = this.add(8, 8, (context) => {
      context.fillStyle = '#fff';
      context.fillRect(0, 0, 8, 8);
    });
    // Uses only the centre, so that no edge shows at any scale.
    this.white.frame.pad(-3);
    this.white.update();
  }

  /** Sizes in pixels; `draw` has its origin at the upper left. */
  add(width: number, height: number, draw: Draw): Texture {
    if (this.x + width + GAP > SIDE) {
      this.x = GAP;
      this.y += this.rowHeight + GAP;
      this.rowHeight = 0;
    }
    if (this.y + height + GAP > SIDE) {
      this.flush();
      this.source = newSource();
      this.sources.push(this.source);
      this.x = GAP;
      this.y = GAP;
      this.rowHeight = 0;
    }
    const { source, x, y } = this;
    const paint = (): void => {
      const context = contextOf(source);
      context.save();
      context.translate(x, y);
      context.beginPath();
      context.rect(0, 0, width, height);
      context.clip();
      draw(context);
      context.restore();
    };
    paint();
    this.paints.push(paint);
    this.stale = true;
    const texture = new Texture({ source, frame: new Rectangle(x, y, width, height) });
    this.x += width + GAP;
    this.rowHeight = Math.max(this.rowHeight, height);
    return texture;
  }

  /** Uploads the pages that changed to the GPU. */
  flush(): void {
    if (this.stale) this.source.update();
    this.stale = false;
  }

  /** Replaces canvases that have lost their pixels. */
  redraw(): void {
    for (const source of this.sources) source.resource = newCanvas();
    for (const paint of this.paints) paint();
  }
}

function newCanvas(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = SIDE;
  canvas.height = SIDE;
  return canvas;
}

const newSource = (): CanvasSource =>
  new CanvasSource({ resource: newCanvas(), alphaMode: 'premultiply-alpha-on-upload' });

function contextOf(source: CanvasSource): CanvasRenderingContext2D {
  const context = source.resource.getContext('2d');
  if (!context) throw new Error('the browser provides no 2D canvas');
  return context as CanvasRenderingContext2D;
}
