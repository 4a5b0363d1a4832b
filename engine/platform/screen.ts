import { Emitter } from '../core/Emitter.ts';
import type { Rect, Size } from '../core/math.ts';

/** Every screen is this wide, in units; the height follows its shape. */
export const DESIGN: Size = { width: 750, height: 1625 };

/** The window through which the game is seen. Without one it has the size that the game was drawn for. */
class Screen {
  /** Visible, in units. */
  size: Size = { ...DESIGN };
  /** In pixels. */
  canvas: Size = { ...DESIGN };
  /** Free of notches and system bars, in units from the lower left. */
  safeArea: Rect = { x: 0, y: 0, ...DESIGN };
  private readonly events = new Emitter();

  /** Returns the way to take the listener off again. */
  onResize(listener: () => void, target?: unknown): () => void {
    return this.events.on('resize', listener, target);
  }

  /** Told by the page, or by a test. */
  resize(pixelWidth: number, pixelHeight: number): void {
    this.canvas = { width: pixelWidth, height: pixelHeight };
    this.size = { width: DESIGN.width, height: (DESIGN.width * pixelHeight) / pixelWidth };
    this.safeArea = { x: 0, y: 0, ...this.size };
    this.events.emit('resize');
  }
}

export const screen = new Screen();
