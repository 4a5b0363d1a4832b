/**
 * Plain geometry types and pure number helpers.
 */
export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A rectangle by its lower left corner; y grows upwards. */
export interface Rect extends Point, Size {}

/**
 * If `low` exceeds `high`, the result is `low`.
 */
export const clamp = (value: number, low: number, high: number): number => Math.max(low, Math.min(value, high));

export const lerp = (from: number, to: number, ratio: number): number => from + (to - from) * ratio;

/**
 * Edges count as inside, so a point on a shared border lies in both rectangles.
 */
export const contains = (rect: Rect, x: number, y: number): boolean =>
  x >= rect.x && y >= rect.y && x <= rect.x + rect.width && y <= rect.y + rect.height;
