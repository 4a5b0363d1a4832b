import { type EasingName, type Node, type Point, tween } from '#engine';

/** Plane geometry and Bézier motion. */
export class MathUtils {
  static readonly Instance = new MathUtils();

  getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** Distance of P from the segment from (x1, y1) to (x2, y2). */
  distancePointToSegment(px: number, py: number, x1: number, y1: number, x2: number, y2: number): number {
    const dx = x2 - x1;
    const dy = y2 - y1;
    const length = dx * dx + dy * dy;
    const t = length === 0 ? 0 : Math.max(0, Math.min(1, ((px - x1) * dx + (py - y1) * dy) / length));
    return this.getDistance(px, py, x1 + t * dx, y1 + t * dy);
  }

  /** A velocity of magnitude `speed` towards the target; zero if both points are equal. */
  getSpeedTo(speed: number, x: number, y: number, targetX: number, targetY: number): Point {
    const distance = this.getDistance(x, y, targetX, targetY);
    if (distance === 0) return { x: 0, y: 0 };
    return { x: ((targetX - x) / distance) * speed, y: ((targetY - y) / distance) * speed };
  }

  /** The point at `t` (0 to 1) of the quadratic Bézier curve with control point p1. */
  getBezierPoint(p0: Point, p1: Point, p2: Point, t: number, out: Point = { x: 0, y: 0 }): Point {
    const s = 1 - t;
    out.x = s * s * p0.x + 2 * t * s * p1.x + t * t * p2.x;
    out.y = s * s * p0.y + 2 * t * s * p1.y + t * t * p2.y;
    return out;
  }

  /**
   * Moves a node along a quadratic Bézier curve. With `turn` it faces its direction; it is flipped so that it is never
   * upside down.
   */
  doBezier(
    node: Node,
    p0: Point,
    p1: Point,
    p2: Point,
    duration: number,
    done?: () => void,
    easing?: EasingName,
    turn = true,
  ): void {
    const flight = { progress: 0 };
    const point = { x: 0, y: 0 };
    const move = (): void => {
      if (!node.isValid) return;
      this.getBezierPoint(p0, p1, p2, flight.progress, point);
      if (turn) node.angle = (Math.atan2(point.y - node.y, point.x - node.x) * 180) / Math.PI;
      node.setPosition(point.x, point.y);
      const flipped = node.angle < -90 || node.angle > 90;
      node.scaleY = flipped ? -Math.abs(node.scaleY) : Math.abs(node.scaleY);
    };
    tween(flight)
      .to(duration, { progress: 1 }, { easing, onUpdate: move })
      .call(() => {
        if (node.isValid) done?.();
      })
      .start();
  }
}
