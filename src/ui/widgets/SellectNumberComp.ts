import { Button, clamp, type Node } from '#engine';
import { Utility } from '#shell/util/Utility';
import { UIBase } from '../panels/UIBase.ts';

/** Seconds after which a held button starts to repeat. */
const HOLD = 0.5;

/** A number picker with minus and plus buttons. A held button repeats once per frame. */
export class SellectNumberComp extends UIBase {
  btn_sub: Node | null = null;
  btn_add: Node | null = null;
  ed_num: Node | null = null;

  private min = 0;
  private max = 0;
  private value = 0;
  private changed: ((value: number) => void) | null = null;
  /** -1 or 1 while a button is held. */
  private run = 0;
  /** Scheduled callback that starts the repetition. */
  private begin: (() => void) | null = null;

  /** `changed` is called with every later value. */
  initShow(min: number, value: number, max: number, changed?: (value: number) => void): void {
    this.min = min;
    this.max = max;
    this.changed = null;
    this.apply(value);
    this.changed = changed ?? null;
  }

  protected override onUIEnable(): void {
    for (const [button, step] of [
      [this.btn_sub, -1],
      [this.btn_add, 1],
    ] as const) {
      button?.on('touchstart', () => this.press(step), this);
      button?.on('touchend', () => this.lift(step), this);
      button?.on('touchcancel', this.stop, this);
    }
    this.ed_num?.on('edit-done', this.typed, this);
  }

  protected override onUIDisable(): void {
    this.stop();
    for (const node of [this.btn_sub, this.btn_add, this.ed_num]) node?.offTarget(this);
  }

  override lateUpdate(): void {
    if (this.run !== 0) this.step(this.run);
  }

  private press(step: number): void {
    this.stop();
    this.begin = () => {
      this.run = step;
    };
    this.scheduleOnce(this.begin, HOLD);
  }

  /** A short tap is one step; releasing a repeating button adds none. */
  private lift(step: number): void {
    if (this.run === 0 && this.begin) this.step(step);
    this.stop();
  }

  private stop(): void {
    if (this.begin) this.unschedule(this.begin);
    this.begin = null;
    this.run = 0;
  }

  private step(by: number): void {
    const next = this.value + by;
    if (next >= this.min && next <= this.max) this.apply(next);
  }

  private typed(text: string): void {
    const value = Number.parseInt(text, 10);
    this.apply(clamp(Number.isNaN(value) ? this.value : value, this.min, Math.max(this.min, this.max)));
  }

  private apply(value: number): void {
    this.value = value;
    this.setEditorBoxText(this.ed_num, String(value));
    this.changed?.(value);
    this.enableButton(this.btn_sub, value > 0);
    this.enableButton(this.btn_add, value < this.max);
  }

  private enableButton(node: Node | null, on: boolean): void {
    const button = node?.get(Button);
    if (!node || !button) return;
    Utility.setNodeGray(node, !on);
    button.interactable = on;
  }
}
