import { bindView } from '#engine';
import type { auto_PrefabsGame_GuideTouchView } from '#views';
import { GuideWindow } from './GuideWindow.ts';
import type { GuideTouchData } from './guidePanels.ts';

const CLOSE_IN = 0.3;

/** Leaves one thing to tap, with a finger on it. */
export class PrefabsGame_GuideTouchView extends GuideWindow {
  private view!: auto_PrefabsGame_GuideTouchView;
  private data: GuideTouchData | null = null;
  private touches = 0;
  /** Of the thing that swells under the finger. */
  private scale = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const swell = (factor: number) => (): void => {
      this.data?.touchEffctNode?.setScale(this.scale * factor);
    };
    const { nd_touch } = this.view;
    nd_touch.on('touchstart', swell(1.1), this);
    nd_touch.on('touchend', swell(1), this);
    nd_touch.on('touchcancel', swell(1), this);
  }

  override onUIOpen(data: GuideTouchData): void {
    const { mask, nd_touch, nd_finger, nd_tip, lb_talk } = this.view;
    const { target, scale = 1, txt, pos, touchEffctNode } = data;
    this.data = data;
    this.target = target;
    this.offset = pos;
    this.touches = 0;
    this.scale = touchEffctNode?.scale ?? 1;
    for (const part of [nd_touch, nd_finger, nd_tip]) part.active = false;
    const size = this.sizeOf(target, scale || 1);
    const side = Math.max(size.width, size.height);
    nd_touch.setSize(size.width, size.height);
    this.closeIn(mask, { width: side, height: side }, CLOSE_IN, () => {
      for (const part of [nd_touch, nd_finger]) part.active = true;
      if (!txt) return;
      nd_tip.active = true;
      this.setText(lb_talk, txt);
      this.pointAt(target);
    });
    this.onTapEvent(nd_touch, () => this.onTouch());
  }

  override update(): void {
    if (!this.target) return;
    const { mask, nd_touch, nd_finger } = this.view;
    const { x, y } = this.place;
    for (const part of [mask, nd_touch, nd_finger]) part.setPosition(x, y);
    nd_finger.scaleX = x > 0 ? -1 : 1;
  }

  private onTouch(): void {
    const { data } = this;
    if (!data) return;
    data.stepFunc?.();
    this.touches++;
    if (this.touches >= (data.touchTimes || 1)) this.closeSelf();
  }

  protected override doUIclose(): void {
    const { data } = this;
    this.data = null;
    this.target = null;
    data?.compFunc?.();
  }
}
