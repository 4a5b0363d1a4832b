/*
 * Animates a number by tweening a property of the component itself, so the tween's steps pass
 * through the num or progress setter, which stores the raw value and redraws the text or the bar.
 * Both setters share one value and one running tween: starting either animation ends the other.
 * The optional pulse is a separate tween on the node.
 */
import { Component, Label, type Node, ProgressBar, type Tween, tween, tweens } from '#engine';

/** Animates a number on its node's label or on a progress bar. */
export class NumberChangeComp extends Component {
  progressBar: Node | null = null;
  pbLabel: Node | null = null;

  private prefix = '';
  private total = 1;
  private value = 0;
  private scaleX = 1;
  private scaleY = 1;
  private run: Tween<this> | null = null;

  override onLoad(): void {
    // The rest scale is read once, so a pulse that is cut short by the next one cannot make the
    // node grow step by step.
    this.scaleX = this.node.scaleX;
    this.scaleY = this.node.scaleY;
  }

  get num(): number {
    return this.value;
  }

  set num(value: number) {
    this.value = value;
    const label = this.node.get(Label);
    if (label) label.text = `${this.prefix}${Math.floor(value)}`;
  }

  get progress(): number {
    return this.value;
  }

  set progress(value: number) {
    this.value = value;
    const [bar, label] = [this.progressBar?.get(ProgressBar), this.pbLabel?.get(Label)];
    // The bar stops at full while the text does not: 15 of 10 fills the bar and reads "15/10".
    if (bar) bar.progress = Math.min(value, this.total) / this.total;
    if (label) label.text = `${Math.floor(value)}/${this.total}`;
  }

  /** Animates from the label's current number over `seconds`; with `pulse` a changing number also pulses. */
  setNumber(target: number, seconds = 0.5, pulse = true, done?: () => void, prefix = '', pulseScale = 1.2): void {
    const label = this.node.get(Label);
    if (!label) {
      done?.();
      return;
    }
    this.prefix = prefix;
    // Text that is no number without the prefix counts as 0: "x12" with prefix "x" starts at 12,
    // "3/10" at 0.
    this.value = Number(label.text.replace(prefix, '')) || 0;
    if (pulse && this.value !== target) this.swell(pulseScale);
    this.runTo({ num: target }, seconds, done);
  }

  setProgress(value: number, total: number, target: number, seconds = 0.5, done?: () => void): void {
    if (!this.progressBar && !this.pbLabel) {
      done?.();
      return;
    }
    // Must precede the progress setter, which divides by it.
    this.total = total;
    this.progress = value;
    this.runTo({ progress: target }, seconds, done);
  }

  /** Replaces any running animation. */
  private runTo(to: { num?: number; progress?: number }, seconds: number, done?: () => void): void {
    this.run?.stop();
    this.run = tween(this)
      .to(seconds, to as never)
      .call(() => done?.())
      .start();
  }

  private swell(by: number): void {
    const { node, scaleX, scaleY } = this;
    // Stops an earlier pulse only; the number's tween targets the component, not the node.
    tweens.stopTarget(node);
    tween(node.setScale(scaleX, scaleY))
      .to(0.25, { scaleX: scaleX * by, scaleY: scaleY * by })
      .to(0.1, { scaleX, scaleY })
      .start();
  }
}
