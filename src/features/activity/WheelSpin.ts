import { type Node, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';

/** Degrees from slot to slot. */
const SECTOR = 40;
/** At full speed, in a second. */
const SPEED = 1440;
/** Whole turns at full speed, the fewest and how many more there may be. */
const [TURNS, MORE] = [4, 3];
/** The pointer clicks whenever the wheel has moved so far. */
const CLICK = 30;

/** Degrees at which a slot lies under the pointer. */
export const restAt = (slot: number): number => SECTOR / 2 + SECTOR * slot;

/** Turns a wheel clockwise: it gathers speed, runs, slows down a little too far and swings back. */
export class WheelSpin {
  private clickedAt = 0;

  constructor(private readonly wheel: Node) {}

  /** At once, without a sound. */
  place(slot: number): void {
    tweens.stopTarget(this.wheel);
    this.wheel.angle = restAt(slot);
  }

  run(from: number, to: number, done: () => void): void {
    const { wheel } = this;
    this.place(from);
    this.clickedAt = wheel.angle;
    const turns = TURNS + Math.floor(MORE * Math.random());
    const way = restAt(from) - restAt(to) + 360 * turns;
    const onUpdate = (): void => this.click();
    tween(wheel)
      .by(1, { angle: -360 }, { easing: 'cubicIn', onUpdate })
      .by(way / SPEED, { angle: -way }, { onUpdate })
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
