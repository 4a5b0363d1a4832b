import { type Label, ProgressBar, type RichText, type Timer, timers } from '#engine';
import { Language } from '#shell/text/Language';
import type { Disposable } from '../events/Disposable.ts';
import { DAY } from '../rules/durations.ts';
import { time } from './time.ts';

interface CountdownOptions {
  /** The component that shows the remaining time. */
  component: Label | RichText | ProgressBar;
  /** Server seconds. */
  endTime: number;
  /** A pattern for `time.leftCountdown`. */
  format?: string;
  /** A text containing "{time}", or a function from the remaining seconds to the text. */
  textFlowKey?: string | ((seconds: number) => string);
  /** An additional bar to update. */
  bar?: ProgressBar;
  /** Seconds of the whole span, for the bars. */
  max?: number | (() => number);
  /** Bars show the remaining time instead of the elapsed time. */
  isThe?: boolean;
  step?: () => void;
  complete?: () => void;
}

/** Shows the time left once a second, until it is up or the countdown is disposed. */
export class Countdown implements Disposable {
  private timer: Timer | null = null;

  constructor(private readonly options: CountdownOptions) {
    this.start();
  }

  start(more: Partial<CountdownOptions> = {}): void {
    Object.assign(this.options, more);
    this.tick();
  }

  dispose(): void {
    this.timer?.dispose();
    this.timer = null;
  }

  private tick(): void {
    const { component, endTime, bar, step } = this.options;
    this.dispose();
    const left = time.getLeftTime(endTime);
    if (left > 0) this.timer = timers.after(1, () => this.tick(), component);
    step?.();
    if (bar) this.fill(bar, left);
    if (component instanceof ProgressBar) this.fill(component, left);
    else if (component) component.text = this.text(left);
    if (left > 0) return;
    const { complete } = this.options;
    this.options.complete = undefined;
    complete?.();
  }

  private fill(bar: ProgressBar, left: number): void {
    const { max = 0, isThe } = this.options;
    const whole = typeof max === 'function' ? max() : max;
    if (whole > 0) bar.progress = (isThe ? left : whole - left) / whole;
  }

  private text(left: number): string {
    const { format, textFlowKey } = this.options;
    if (typeof textFlowKey === 'function') return textFlowKey(left);
    const text = time.leftCountdown(
      left,
      format ?? (left > DAY ? `dd${Language.getStrByStr('天')} hh:mm:ss` : 'hh:mm:ss'),
    );
    return textFlowKey ? textFlowKey.replace('{time}', () => text) : text;
  }
}
