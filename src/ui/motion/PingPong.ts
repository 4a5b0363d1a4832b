import { Component } from '#engine';

/** Moves a value of its node back and forth between two ends, a step a frame. */
export abstract class PingPong extends Component {
  isPlay = true;
  speed = 1;
  /** Number of turns after which it stops; 0 for never. */
  times = 0;

  /** Positive towards the target, negative on the way back; its magnitude multiplies the speed. */
  protected direction = 1;
  private turns = 0;

  /** The two ends of the motion, and the current value. */
  protected abstract ends(): [start: number, target: number];
  protected abstract value: number;

  override update(dt: number): void {
    const [start, target] = this.ends();
    if (!this.isPlay || start === target || (this.times > 0 && this.turns >= this.times)) return;
    const step = (target - start) * this.speed * dt * this.direction;
    const bound = this.direction > 0 ? target : start;
    const next = this.value + step;
    const isThere = step > 0 ? next >= bound : next <= bound;
    this.value = isThere ? bound : next;
    if (!isThere) return;
    this.direction = -this.direction;
    this.turns++;
  }

  protected begin(direction: number): void {
    this.direction = direction;
    this.turns = 0;
  }
}
