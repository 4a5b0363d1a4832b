import { type Node, tween, tweens } from '#engine';
import { UIBase } from '../panels/UIBase.ts';

interface Curtain {
  /** Seconds that the screen stays covered; default 1. */
  time?: number;
  /** Called when the screen is fully covered. */
  action?: () => void;
  /** Close right after `action`, without fading out. */
  isHaf?: boolean;
  /** Called after the fade-out. */
  endFunc?: () => void;
}

const FADE = 0.3;

/** Fades the screen to a cover and back, to hide a scene change. */
export class Tip_ShadyPlot extends UIBase {
  override onUIOpen({ time, action, isHaf, endFunc }: Curtain): void {
    const back = this.node.child('back') as Node;
    tweens.stopTarget(back);
    back.opacity = 0;
    const fall = tween(back)
      .to(FADE, { opacity: 255 })
      .call(() => action?.());
    if (!isHaf) {
      fall
        .delay(time || 1)
        .to(FADE, { opacity: 0 })
        .call(() => endFunc?.());
    }
    fall.call(() => this.closeSelf()).start();
  }
}
