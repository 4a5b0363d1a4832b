import { Camera, clamp, Layout, type Node, tween, tweens } from '#engine';
import { UIBase } from '../panels/UIBase.ts';

/** Minimum distance between the bubble and the edge of the screen, in units. */
const SCREEN_MARGIN = 14;
const TAIL_LENGTH = 17;
/** Minimum distance between the tail and a corner of the bubble. */
const CORNER = 28;

interface BubblePlacement {
  /** The bubble opens downwards when the target is more than this far above the centre of the screen. */
  flipAbove?: number;
  /** Distance of the tail from the bubble's outer edge. The bubble extends towards the centre of the screen. */
  inset?: number;
  /** Distance of the tail's tip from the target's centre. */
  gap?: number;
}

/** A panel that shows a speech bubble next to a node. It closes at once if that node no longer exists. */
export abstract class BubblePanel extends UIBase {
  /** Opens the bubble at the target, extending towards the centre of the screen. */
  protected openBeside(
    target: Node | null | undefined,
    { flipAbove = 0, inset = 50, gap = 40 }: BubblePlacement = {},
  ): void {
    this.layOutBubble(target, ({ x, y }, width) => ({
      isBelow: y > flipAbove,
      gap,
      offset: (x < 0 ? 1 : -1) * (width / 2 - inset),
    }));
  }

  /** Opens the bubble centred above or below the target, clear of its outline. */
  protected pointAt(target: Node | null | undefined): void {
    this.layOutBubble(target, ({ y, height }) => ({ isBelow: y > 0, gap: height / 2 + 4, offset: 0 }));
  }

  /** Centre and height of the target, in the panel's space. */
  protected outlineOf(target: Node): Outline {
    const { box } = target;
    const seen = Camera.screenPositionOf(target, box.x + box.width / 2, box.y + box.height / 2);
    return { ...this.node.toLocal(seen.x, seen.y), height: box.height * Math.abs(target.worldScale.y) };
  }

  /** `rule` gives the side, the gap, and the horizontal offset of the bubble's centre from the target. */
  private layOutBubble(
    target: Node | null | undefined,
    rule: (outline: Outline, width: number) => { isBelow: boolean; gap: number; offset: number },
  ): void {
    const tip = this.node.find('nd_tip');
    const bubble = tip?.child('bubble');
    if (!target?.isValid || !tip || !bubble) {
      this.closeSelf();
      return;
    }
    bubble.get(Layout)?.refresh();
    const outline = this.outlineOf(target);
    const { isBelow, gap, offset } = rule(outline, bubble.width);
    const direction = isBelow ? -1 : 1;
    tip.setPosition(outline.x, outline.y + direction * gap);
    const maxX = Math.max(0, (this.node.width - bubble.width) / 2 - SCREEN_MARGIN);
    const shift = clamp(outline.x + offset, -maxX, maxX) - outline.x;
    bubble.setPosition(shift, direction * (TAIL_LENGTH + bubble.height / 2));
    const reach = bubble.width / 2 - CORNER;
    for (const [name, isShown] of [
      ['nd_kuang', !isBelow],
      ['nd_kuang2', isBelow],
    ] as const) {
      const tail = tip.child(name);
      if (!tail) continue;
      tail.active = isShown;
      tail.setPosition(clamp(0, shift - reach, shift + reach), direction * (TAIL_LENGTH - 8));
    }
    tweens.stopTarget(tip);
    tween(tip.setScale(0)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
  }
}

interface Outline {
  x: number;
  y: number;
  height: number;
}
