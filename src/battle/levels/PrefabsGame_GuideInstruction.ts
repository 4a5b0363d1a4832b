import { bindView, type Point, type Size } from '#engine';
import type { auto_PrefabsGame_GuideInstruction } from '#views';
import { GuideWindow, square } from './GuideWindow.ts';
import type { GuideInstructionData } from './guidePanels.ts';

/** Seconds in which the window shrinks onto the target, after which the bubble appears, and for which it stays. */
const SHRINK = 0.25;
const BUBBLE_DELAY = 0.3;
const STAY = 2;

/** The spotlight: a window on one target with an explaining bubble. Closes by itself or at a tap. */
export class PrefabsGame_GuideInstruction extends GuideWindow {
  private view!: auto_PrefabsGame_GuideInstruction;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(data: GuideInstructionData): void {
    const { mask, mask2, nd_tip, lb_talk, rect } = this.view;
    const { target, txt, time, isRect = false, cb } = data;
    this.cb = cb;
    mask.active = !isRect;
    mask2.active = isRect;
    nd_tip.active = false;
    this.setText(lb_talk, txt);
    this.follow(data, isRect ? 0 : SHRINK);
    this.scheduleOnce(() => {
      nd_tip.active = true;
      this.pointAt(target);
      this.onTapEvent(rect, () => this.closeSelf());
      this.scheduleOnce(() => this.closeSelf(), time || STAY);
    }, SHRINK + BUBBLE_DELAY);
  }

  protected override layOut(middle: Point, size: Size): void {
    this.placeWindow(this.view.mask, middle, square(size));
    this.placeWindow(this.view.mask2, middle, size);
  }

  protected override doUIclose(): void {
    this.unscheduleAll();
    this.stopFollowing();
    const { cb } = this;
    this.cb = undefined;
    cb?.();
  }
}
