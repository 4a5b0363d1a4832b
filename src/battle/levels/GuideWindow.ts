import { Camera, type Node, type Point, tween, tweens } from '#engine';
import { BubblePanel } from '#ui/tips/BubblePanel';

/** Side of the window when it opens. */
const WIDE = 600;
/** Around figures, whose nodes have no size. */
const FIGURE = { width: 190, height: 190 };

/** A panel that darkens everything but one thing. */
export abstract class GuideWindow extends BubblePanel {
  protected target: Node | null = null;
  protected offset: Point | undefined;
  private readonly opening = { width: WIDE, height: WIDE };

  /** The middle of the target, in the panel's space. */
  protected get place(): Point {
    const { target, offset } = this;
    if (!target?.isValid) return { x: 0, y: 0 };
    const { box } = target;
    const seen = Camera.placeOf(target, box.x + box.width / 2, box.y + box.height / 2);
    const { x, y } = this.node.toLocal(seen.x, seen.y);
    return { x: x + (offset?.x ?? 0), y: y + (offset?.y ?? 0) };
  }

  protected override outlineOf(target: Node): { x: number; y: number; height: number } {
    return { ...this.place, height: this.sizeOf(target, 1).height };
  }

  /** As large as the target is seen. */
  protected sizeOf(target: Node, factor: number): { width: number; height: number } {
    const { box } = target;
    if (!box.width) return FIGURE;
    const corner = Camera.placeOf(target, box.x, box.y);
    const opposite = Camera.placeOf(target, box.x + box.width, box.y + box.height);
    return {
      width: Math.abs(opposite.x - corner.x) * factor,
      height: Math.abs(opposite.y - corner.y) * factor,
    };
  }

  /** Closes in on the target, and then calls `done`. */
  protected closeIn(window: Node, size: { width: number; height: number }, seconds: number, done?: () => void): void {
    const { x, y } = this.place;
    const { opening } = this;
    tweens.stopTarget(opening);
    Object.assign(opening, { width: WIDE, height: WIDE });
    window.setPosition(x, y).setSize(WIDE, WIDE);
    tween(opening)
      .to(seconds, size, { easing: 'quadOut', onUpdate: () => window.setSize(opening.width, opening.height) })
      .call(() => done?.())
      .start();
  }
}
