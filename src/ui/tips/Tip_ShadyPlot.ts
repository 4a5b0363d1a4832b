import { type Node, tween, tweens } from '#engine';
import { UIBase } from '../panels/UIBase.ts';

interface Curtain {
  /** Seconds that it stays down; 1 unless told. */
  time?: number;
  /** Once it is down. */
  action?: () => void;
  /** It is gone as soon as it is down: what `action` shows covers the screen. */
  isHaf?: boolean;
  /** Once it is up again. */
  endFunc?: () => void;
}

const FADE = 0.3;

/** A curtain that falls, lets the scene change behind it, and rises. */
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
