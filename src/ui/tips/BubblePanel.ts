import { Camera, clamp, Layout, type Node, tween, tweens } from '#engine';
import { UIBase } from '../panels/UIBase.ts';

/** Units between a bubble and the edge of the screen, between its tail and the target, and the length of the tail. */
const EDGE = 14;
const GAP = 4;
const TAIL = 17;
/** How near the tail may come to a corner of the bubble. */
const CORNER = 40;

/** A panel that explains something beside it. */
export abstract class BubblePanel extends UIBase {
  /**
   * Lets the bubble grow out of the target: upwards, or downwards when the target lies more than `high` above the middle of
   * the screen. A target that is gone closes it.
   */
  protected pointAt(target: Node | null | undefined, high = 0): void {
    const tip = this.node.child('nd_tip');
    const bubble = tip?.child('bubble');
    if (!target?.isValid || !tip || !bubble) {
      this.closeSelf();
      return;
    }
    bubble.get(Layout)?.refresh();
    const { x, y, height } = this.outlineOf(target);
    const way = y > high ? -1 : 1;
    tip.setPosition(x, y + way * (height / 2 + GAP));
    const room = Math.max(0, (this.node.width - bubble.width) / 2 - EDGE);
    const shift = clamp(x, -room, room) - x;
    bubble.setPosition(shift, way * (TAIL + bubble.height / 2));
    const reach = bubble.width / 2 - CORNER;
    for (const [name, isOn] of [
      ['nd_kuang', way > 0],
      ['nd_kuang2', way < 0],
    ] as const) {
      const tail = tip.child(name);
      if (!tail) continue;
      tail.active = isOn;
      tail.setPosition(clamp(0, shift - reach, shift + reach), way * (TAIL - 8));
    }
    tweens.stopTarget(tip);
    tween(tip.setScale(0.3)).to(0.18, { scale: 1 }, { easing: 'backOut' }).start();
  }

  /** Middle and height of what the bubble must not cover, in the panel's space. */
  protected outlineOf(target: Node): { x: number; y: number; height: number } {
    const { box } = target;
    const seen = Camera.placeOf(target, box.x + box.width / 2, box.y + box.height / 2);
    return { ...this.node.toLocal(seen.x, seen.y), height: box.height * Math.abs(target.worldScale.y) };
  }
}
