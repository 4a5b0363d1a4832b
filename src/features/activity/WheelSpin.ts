import { type Node, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';

/** Degrees between two slots. */
const SECTOR = 40;
/** Full speed, in degrees per second. */
const SPEED = 1440;
/** Full turns at full speed: `TURNS` plus a random number below `MORE`. */
const [TURNS, MORE] = [4, 3];
/** Degrees between two clicks of the pointer. */
const CLICK = 30;

/** The wheel's angle at which a slot is under the pointer. */
const restAt = (slot: number): number => SECTOR / 2 + SECTOR * slot;

/** Spins a wheel clockwise: it accelerates, runs, slows down, overshoots a little and swings back. */
export class WheelSpin {
  private clickedAt = 0;

  constructor(private readonly wheel: Node) {}

  /** Puts a slot under the pointer at once, without sound. */
  jumpTo(slot: number): void {
    tweens.stopTarget(this.wheel);
    this.wheel.angle = restAt(slot);
  }

  run(from: number, to: number, done: () => void): void {
    const { wheel } = this;
    this.jumpTo(from);
    this.clickedAt = wheel.angle;
    const turns = TURNS + Math.floor(MORE * Math.random());
    const degrees = restAt(from) - restAt(to) + 360 * turns;
    const onUpdate = (): void => this.click();
    tween(wheel)
      .by(1, { angle: -360 }, { easing: 'cubicIn', onUpdate })
      .by(degrees / SPEED, { angle: -degrees }, { onUpdate })
      .by(1, { angle: -360 - SECTOR / 2 }, { easing: 'cubicOut', onUpdate })
      .by(1, { angle: SECTOR / 2 }, { easing: 'elasticOut', onUpdate })
      .call(() => {
        playSound('wheel_spin');
        done();
      })
      .start();
  }

  private click(): void {
    if (Math.abs(this.wheel.angle - this.clickedAt) < CLICK) return;
    this.clickedAt = this.wheel.angle;
    playSound('wheel_spin');
  }
}
