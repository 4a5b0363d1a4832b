import { Camera, contains, lerp, type Node, type Point, type Size, screen, tween, tweens } from '#engine';
import { BubblePanel } from '#ui/tips/BubblePanel';

/** Side of the window before it shrinks onto the target. */
const START_SIDE = 600;
/** Size used for targets whose node has none, such as heroes and monsters. */
const FIGURE = { width: 190, height: 190 };
/** Seconds for which the target may be missing, as during an opening animation, before the guide closes. */
const PATIENCE = 1.5;

/**
 * Base of the guide panels that darken the screen except for a window on one target. The window follows the target's
 * position and size every frame. When the target is gone the panel closes, so that it cannot lock the player in.
 */
export abstract class GuideWindow extends BubblePanel {
  /** From 0 to 1 while the window shrinks onto the target. */
  shrinking = 1;

  private target: Node | null = null;
  private offset: Point = { x: 0, y: 0 };
  private factor = 1;
  private missingSeconds = 0;

  /** Puts the panel's nodes on the target. Position and size are in the panel's space. */
  protected abstract layOut(middle: Point, size: Size): void;

  /** Shrinks the window onto the target within `seconds`, then calls `done`. */
  protected follow(data: { target: Node; pos?: Point; scale?: number }, seconds: number, done?: () => void): void {
    this.target = data.target;
    this.offset = data.pos ?? { x: 0, y: 0 };
    this.factor = data.scale || 1;
    this.missingSeconds = 0;
    tweens.stopTarget(this);
    this.shrinking = seconds > 0 ? 0 : 1;
    tween(this as GuideWindow)
      .to(seconds, { shrinking: 1 }, { easing: 'quadOut' })
      .call(() => done?.())
      .start();
    this.lateUpdate(0);
  }

  protected stopFollowing(): void {
    tweens.stopTarget(this);
    this.target = null;
  }

  override lateUpdate(dt: number): void {
    const { target } = this;
    if (!target) return;
    if (target.isValid) this.layOut(this.middleOf(target), this.sizeOf(target));
    this.missingSeconds = isShown(target) ? 0 : this.missingSeconds + dt;
    if (this.missingSeconds > PATIENCE) this.closeSelf();
  }

  /** Sets the window's node to its current size on the way from `START_SIDE` to `size`. */
  protected placeWindow(window: Node, { x, y }: Point, { width, height }: Size): void {
    const { shrinking } = this;
    window.setPosition(x, y).setSize(lerp(START_SIDE, width, shrinking), lerp(START_SIDE, height, shrinking));
  }

  protected override outlineOf(target: Node): { x: number; y: number; height: number } {
    return { ...this.middleOf(target), height: this.sizeOf(target).height / this.factor };
  }

  private middleOf(target: Node): Point {
    const { x, y } = this.inPanel(onScreen(target, 0.5, 0.5));
    return { x: x + this.offset.x, y: y + this.offset.y };
  }

  private sizeOf(target: Node): Size {
    if (!target.width) return FIGURE;
    const corner = this.inPanel(onScreen(target, 0, 0));
    const opposite = this.inPanel(onScreen(target, 1, 1));
    return {
      width: Math.abs(opposite.x - corner.x) * this.factor,
      height: Math.abs(opposite.y - corner.y) * this.factor,
    };
  }

  private inPanel({ x, y }: Point): Point {
    return this.node.toLocal(x, y);
  }
}

/** The smallest square around a size. */
export function square({ width, height }: Size): Size {
  const side = Math.max(width, height);
  return { width: side, height: side };
}

/** Screen position of a point of the node's box, given in shares from its lower left corner. */
function onScreen(node: Node, right: number, up: number): Point {
  const { x, y, width, height } = node.box;
  return Camera.screenPositionOf(node, x + width * right, y + height * up);
}

function isShown(node: Node): boolean {
  if (!node.isValid || !node.activeInTree || node.worldScale.x === 0) return false;
  const { x, y } = onScreen(node, 0.5, 0.5);
  return contains({ x: 0, y: 0, ...screen.size }, x, y);
}
