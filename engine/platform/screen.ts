import { director } from '../core/director.ts';
import { Emitter } from '../core/Emitter.ts';
import type { Rect, Size } from '../core/math.ts';

/** The design size in units. Every screen has this width; the height follows the aspect ratio. */
export const DESIGN: Size = { width: 750, height: 1625 };

/** Pixels of the window that notches and system bars cover. */
export interface Insets {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

const NONE: Insets = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The size of the game's viewport; the design size when there is no page. The scene root always has this size, with its
 * origin at the lower left.
 */
class Screen {
  /** Visible size in units. */
  size: Size = { ...DESIGN };
  /** Canvas size in pixels. */
  canvas: Size = { ...DESIGN };
  /** The area free of notches and system bars, in units from the lower left. */
  safeArea: Rect = { x: 0, y: 0, ...DESIGN };
  private readonly events = new Emitter();

  constructor() {
    director.events.on('enter', this.fitScene, this);
  }

  /** Returns a function that removes the listener. */
  onResize(listener: () => void, target?: unknown): () => void {
    return this.events.on('resize', listener, target);
  }

  /** Called by the renderer, or by a test. */
  resize(pixelWidth: number, pixelHeight: number, covered = NONE): void {
    const unit = DESIGN.width / pixelWidth;
    this.canvas = { width: pixelWidth, height: pixelHeight };
    this.size = { width: DESIGN.width, height: pixelHeight * unit };
    this.safeArea = {
      x: covered.left * unit,
      y: covered.bottom * unit,
      width: (pixelWidth - covered.left - covered.right) * unit,
      height: (pixelHeight - covered.top - covered.bottom) * unit,
    };
    this.fitScene();
    this.events.emit('resize');
  }

  private fitScene(scene = director.scene): void {
    scene?.setAnchor(0, 0).setSize(this.size.width, this.size.height);
  }
}

export const screen = new Screen();
