/*
 * Guides the player to tap one target a given number of times. onUIOpen stores the request and
 * follows the target; when the window has settled, the touch area and finger appear. Each tap runs
 * stepFunc, and the last one closes the panel, whose closing then runs compFunc.
 */
import { bindView, type Point, type Size } from '#engine';
import type { auto_PrefabsGame_GuideTouchView } from '#views';
import { GuideWindow, square } from './GuideWindow.ts';
import type { GuideTouchData } from './guidePanels.ts';

/** Seconds in which the window shrinks onto the target. */
const SHRINK = 0.3;

/** The forced tap: blocks all input except on one target, at which a finger points. */
export class PrefabsGame_GuideTouchView extends GuideWindow {
  private view!: auto_PrefabsGame_GuideTouchView;
  private data: GuideTouchData | null = null;
  private touchesLeft = 0;
  /** Scale of `touchEffctNode` while it is not pressed. */
  private scale = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    // Scales from the size remembered at opening, so repeated presses give 1.1 times that size and
    // never build up to 1.21.
    const swell = (factor: number) => (): void => {
      this.data?.touchEffctNode?.setScale(this.scale * factor);
    };
    const { nd_touch } = this.view;
    nd_touch.on('touchstart', swell(1.1), this);
    nd_touch.on('touchend', swell(1), this);
    nd_touch.on('touchcancel', swell(1), this);
  }

  override onUIOpen(data: GuideTouchData): void {
    const { nd_touch, nd_finger, nd_tip, lb_talk } = this.view;
    const { target, txt, touchEffctNode } = data;
    this.data = data;
    // A missing or zero touchTimes means one tap.
    this.touchesLeft = data.touchTimes || 1;
    this.scale = touchEffctNode?.scale ?? 1;
    for (const part of [nd_touch, nd_finger, nd_tip]) part.active = false;
    this.follow(data, SHRINK, () => {
      for (const part of [nd_touch, nd_finger]) part.active = true;
      if (!txt) return;
      nd_tip.active = true;
      this.setText(lb_talk, txt);
      this.pointAt(target);
    });
    this.onTapEvent(nd_touch, () => this.onTouch());
  }

  protected override layOut(middle: Point, size: Size): void {
    const { mask, nd_touch, nd_finger } = this.view;
    this.placeWindow(mask, middle, square(size));
    nd_touch.setPosition(middle.x, middle.y).setSize(size.width, size.height);
    nd_finger.setPosition(middle.x, middle.y);
    // Mirrors the finger for targets right of the centre; at exactly 0 it stays unmirrored.
    nd_finger.scaleX = middle.x > 0 ? -1 : 1;
  }

  private onTouch(): void {
    const { data } = this;
    if (!data) return;
    data.stepFunc?.();
    this.touchesLeft--;
    // With touchTimes 3, stepFunc runs on all three taps and the third brings the counter to 0.
    if (this.touchesLeft <= 0) this.closeSelf();
  }

  protected override doUIclose(): void {
    const { data } = this;
    this.data = null;
    this.stopFollowing();
    // A panel closed before its last tap skips compFunc, so the guide step does not count as
    // completed.
    if (this.touchesLeft <= 0) data?.compFunc?.();
  }
}
