/*
 * Collects shapes in two stages: the drawing methods queue them in `open`, and `fill` moves them
 * with a colour into `shapes`. Queued shapes are not part of `shapes` until then, and only `fill`
 * and `clear` call `changed`.
 */
import type { Point } from '../core/math.ts';
import { Renderable } from './Renderable.ts';

export type Shape =
  | { kind: 'rect'; x: number; y: number; width: number; height: number; radius: number }
  | { kind: 'circle'; x: number; y: number; radius: number }
  | { kind: 'line'; points: readonly Point[]; width: number };

export interface Filled {
  shape: Shape;
  color: number;
  /** 0 to 1. */
  alpha: number;
}

/** Simple shapes in local coordinates: each `fill` colours the shapes added since the previous one. */
export class Graphics extends Renderable {
  readonly shapes: readonly Filled[] = [];
  private open: Shape[] = [];

  /**
   * Also drops shapes that were queued but not yet filled.
   */
  clear(): this {
    (this.shapes as Filled[]).length = 0;
    this.open = [];
    this.changed();
    return this;
  }

  /** By the lower left corner. */
  rect(x: number, y: number, width: number, height: number): this {
    return this.roundRect(x, y, width, height, 0);
  }

  roundRect(x: number, y: number, width: number, height: number, radius: number): this {
    this.open.push({ kind: 'rect', x, y, width, height, radius });
    return this;
  }

  circle(x: number, y: number, radius: number): this {
    this.open.push({ kind: 'circle', x, y, radius });
    return this;
  }

  line(points: readonly Point[], width: number): this {
    // The array is kept, not copied, so later changes to it alter the stored shape.
    this.open.push({ kind: 'line', points, width });
    return this;
  }

  fill(color: number, alpha = 1): this {
    // Example: `rect`, `circle`, `fill(red)`, `line`, `fill(blue)` stores three entries, the first
    // two red.
    for (const shape of this.open) (this.shapes as Filled[]).push({ shape, color, alpha });
    this.open = [];
    this.changed();
    return this;
  }
}
