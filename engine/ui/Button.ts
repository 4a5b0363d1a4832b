import { Component } from '../core/Component.ts';
import { type Tween, tween } from '../core/tween.ts';
import type { Touch } from '../input/Touch.ts';

/** Seconds of the press and release animations. */
const PRESS = 0.07;
const RELEASE = 0.18;

/** Shrinks while it is pressed. Its node emits 'click' (button) when the finger is lifted on it. */
export class Button extends Component {
  /** Called for every button that a finger was lifted on, before its own 'click'. */
  static onRelease: ((button: Button) => void) | null = null;

  interactable = true;
  /** Factor on the node's scale while it is pressed; 1 for no animation. */
  pressScale = 0.92;

  private pressed = false;
  /** The node's scale before the press; null when no press animation runs. */
  private base: { x: number; y: number } | null = null;
  private shown = 1;
  private motion: Tween<{ depth: number }> | null = null;

  override onEnable(): void {
    this.node.on('touchstart', this.press, this);
    this.node.on('touchend', this.lift, this);
    this.node.on('touchcancel', this.leave, this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.pressed = false;
    this.motion?.stop();
    this.settle();
  }

  /** Emits "click" with the button and the touch, if there is one. */
  click(touch?: Touch): void {
    Button.onRelease?.(this);
    this.node.emit('click', this, touch);
  }

  private press(touch: Touch): void {
    touch.stop(); // ancestors of a button must not be pressed with it
    if (!this.interactable) return;
    this.pressed = true;
    this.move(this.pressScale, PRESS);
  }

  private lift(touch: Touch): void {
    touch.stop();
    if (!this.pressed) return;
    this.leave();
    if (this.interactable) this.click(touch);
  }

  private leave(): void {
    if (!this.pressed) return;
    this.pressed = false;
    this.move(1, RELEASE);
  }

  private move(to: number, seconds: number): void {
    if (this.pressScale === 1) return;
    this.base ??= { x: this.node.scaleX, y: this.node.scaleY };
    this.motion?.stop();
    const state = { depth: this.shown };
    this.motion = tween(state)
      .to(seconds, { depth: to }, { easing: to === 1 ? 'backOut' : 'quadOut', onUpdate: () => this.show(state.depth) })
      .call(() => to === 1 && this.settle())
      .start();
  }

  private show(depth: number): void {
    const { base, node } = this;
    if (!base) return;
    if (node.scaleX === base.x * this.shown) {
      this.shown = depth;
      node.setScale(base.x * depth, base.y * depth);
    } else this.forget(); // other code has changed the node's scale
  }

  private settle(): void {
    this.show(1);
    this.forget();
  }

  private forget(): void {
    this.base = null;
    this.shown = 1;
  }
}
