import { bindView, type Node } from '#engine';
import type { auto_PrefabsGame_GuideInstruction } from '#views';
import { GuideWindow } from './GuideWindow.ts';
import type { GuideInstructionData } from './guidePanels.ts';

const CLOSE_IN = 0.25;
/** Seconds after which the word comes, and for which it stays. */
const WORD = 0.3;
const STAY = 2;

/** A light on one thing and a word about it. It goes by itself, or at a tap. */
export class PrefabsGame_GuideInstruction extends GuideWindow {
  private view!: auto_PrefabsGame_GuideInstruction;
  private window!: Node;
  private cb: (() => void) | undefined;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(data: GuideInstructionData): void {
    const { mask, mask2, nd_tip, lb_talk, rect } = this.view;
    const { target, txt, time, scale = 1, isRect, cb } = data;
    this.target = target;
    this.offset = data.pos;
    this.cb = cb;
    this.window = isRect ? mask2 : mask;
    mask.active = !isRect;
    mask2.active = isRect ?? false;
    nd_tip.active = false;
    this.setText(lb_talk, txt);
    const { width, height } = this.sizeOf(target, scale || 1);
    const side = Math.max(width, height);
    this.closeIn(this.window, isRect ? { width, height } : { width: side, height: side }, isRect ? 0 : CLOSE_IN);
    this.scheduleOnce(() => {
      nd_tip.active = true;
      this.pointAt(target);
      this.onTapEvent(rect, () => this.closeSelf());
      this.scheduleOnce(() => this.closeSelf(), time || STAY);
    }, CLOSE_IN + WORD);
  }

  override update(): void {
    if (!this.target) return;
    const { x, y } = this.place;
    this.window.setPosition(x, y);
  }

  protected override doUIclose(): void {
    this.unscheduleAll();
    this.target = null;
    const { cb } = this;
    this.cb = undefined;
    cb?.();
  }
}
