import { Container, extensions, Ticker, WebGLRenderer } from 'pixi.js';
import { speaker } from '../audio/speaker.ts';
import { director } from '../core/director.ts';
import { Node } from '../core/Node.ts';
import { pictures } from '../draw/pictures.ts';
import { Renderable } from '../draw/Renderable.ts';
import { fonts } from '../draw/text/fonts.ts';
import { listenToTouches } from '../input/listenToTouches.ts';
import { DESIGN, type Insets, screen } from '../platform/screen.ts';
import { BoxPipe } from './BoxPipe.ts';
import { Cameras } from './Cameras.ts';
import { realWidths } from './drawText.ts';
import { installMaterials } from './materials.ts';
import type { NodeBox } from './NodeBox.ts';
import { RenderContext } from './RenderContext.ts';

/** The largest ratio of width to height that the game fills (a tablet). A wider window shows it at a phone's ratio. */
const WIDEST = 0.76;
/** Maximum canvas width in pixels; more would cost time without a visible gain. */
const MOST_PIXELS = 1500;

/** Frames between two runs of PixiJS's system ticker, which frees unused textures. */
const CLEAN_UP = 60;

extensions.add(BoxPipe);
// The system ticker would request its own animation frames only for those clean-ups.
Ticker.system.autoStart = false;
Ticker.system.stop();

/** Shows the game inside `parent`, which it fills, and forwards input to it. Call it before the first scene runs. */
export async function openScreen(parent: HTMLElement): Promise<Screen> {
  const renderer = new WebGLRenderer();
  await renderer.init({
    width: 1,
    height: 1,
    // Aliasing is not visible at high pixel densities.
    antialias: devicePixelRatio < 2,
    background: 0x000000,
    powerPreference: 'high-performance',
  });
  installMaterials(renderer.limits.maxBatchableTextures);
  return new Screen(parent, renderer);
}

class Screen {
  private readonly root = new Container();
  private readonly renderContext: RenderContext;
  private readonly cameras: Cameras;
  private readonly disposers: (() => void)[] = [];

  constructor(
    private readonly parent: HTMLElement,
    private readonly renderer: WebGLRenderer,
  ) {
    this.renderContext = new RenderContext(renderer);
    this.cameras = new Cameras(this.renderContext);
    Node.viewFactory = this.renderContext;
    Renderable.painterFactory = this.renderContext;
    pictures.loader = this.renderContext.textures;
    fonts.measureWith(realWidths());
    speaker.listen();
    const observer = new ResizeObserver(() => this.fit());
    observer.observe(parent);
    this.disposers.push(
      () => observer.disconnect(),
      director.events.on('scene', this.showScene, this),
      director.events.on('end', this.draw, this),
      listenToTouches(this.canvas),
    );
    this.canvas.addEventListener('webglcontextrestored', () => this.restore());
    this.fit();
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas as HTMLCanvasElement;
  }

  /** Rebuilds and draws everything, whether it changed or not. */
  redraw(): void {
    this.renderContext.repaint();
    this.renderContext.refresh(0);
    this.cameras.refresh();
    invalidateBatches(this.root);
    this.renderer.render({ container: this.root });
  }

  close(): void {
    for (const end of this.disposers) end();
    Node.viewFactory = null;
    Renderable.painterFactory = null;
    pictures.loader = null;
    fonts.measureWith(null);
    this.canvas.remove();
    this.renderer.destroy();
  }

  /** Called after PixiJS's own listener, which makes it upload all textures again. */
  private restore(): void {
    // PixiJS still has its records of what was bound in the lost context.
    this.renderer.resetState();
    // With the GPU process, 2D canvases lose their pixels too.
    this.renderContext.sheet.redraw();
    this.renderContext.texts.redraw();
  }

  private fit(): void {
    const { clientWidth, clientHeight } = this.parent;
    if (!clientWidth || !clientHeight) return;
    const isWide = clientWidth > clientHeight * WIDEST;
    const width = isWide ? (clientHeight * DESIGN.width) / DESIGN.height : clientWidth;
    const sharpness = Math.min(devicePixelRatio, MOST_PIXELS / width);
    const pixelWidth = Math.round(width * sharpness);
    const pixelHeight = Math.round(clientHeight * sharpness);
    Object.assign(this.canvas.style, { width: `${width}px`, height: `${clientHeight}px` });
    if (pixelWidth === screen.canvas.width && pixelHeight === screen.canvas.height && this.root.scale.x !== 1) return;
    this.renderer.resize(pixelWidth, pixelHeight);
    screen.resize(pixelWidth, pixelHeight, this.covered(sharpness, (clientWidth - width) / 2));
    const scale = pixelWidth / screen.size.width;
    this.root.scale.set(scale, -scale);
    this.root.y = pixelHeight;
    this.renderContext.sharpness = scale;
    this.renderContext.repaint();
  }

  /** Pixels of the canvas that notches and system bars cover. `margin`: CSS pixels of the window on each side of it. */
  private covered(sharpness: number, margin: number): Insets {
    const probe = document.createElement('div');
    const inset = (side: string): string => `env(safe-area-inset-${side}, 0px)`;
    probe.style.cssText = `position:fixed;padding:${['top', 'right', 'bottom', 'left'].map(inset).join(' ')}`;
    document.body.append(probe);
    const style = getComputedStyle(probe);
    const pixels = (padding: string, free = 0): number =>
      Math.max(0, (Number.parseFloat(padding) || 0) - free) * sharpness;
    const found = {
      top: pixels(style.paddingTop),
      right: pixels(style.paddingRight, margin),
      bottom: pixels(style.paddingBottom),
      left: pixels(style.paddingLeft, margin),
    };
    probe.remove();
    return found;
  }

  /** The canvas is attached with the first scene; until then the page shows its own splash. */
  private showScene(scene: Node | null): void {
    if (!this.canvas.isConnected) this.parent.append(this.canvas);
    this.root.removeChildren();
    if (scene?.view) this.root.addChild(scene.view as NodeBox);
  }

  private draw(dt: number): void {
    this.renderContext.refresh(dt);
    this.cameras.refresh();
    this.renderer.render({ container: this.root });
    if (this.renderContext.frame % CLEAN_UP === 0) Ticker.system.update();
  }
}

/** Marks all batches of the subtree for rebuilding. */
function invalidateBatches(container: Container): void {
  if (container.renderGroup) container.renderGroup.structureDidChange = true;
  for (const child of container.children) invalidateBatches(child);
}
