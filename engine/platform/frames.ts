import { director } from '../core/director.ts';

/** Runs the game on the page: one tick of the director for each picture that the screen shows. */
class Frames {
  /** Most ticks a second; a faster screen leaves some of its pictures out. */
  rate = 60;
  /** How fast the game runs: a faster one ticks more often for each picture, without longer steps. */
  speed = 1;
  private request = 0;
  /** Milliseconds, as the browser counts them for pictures. */
  private last = 0;
  private due = 0;

  start(): void {
    this.stop();
    this.request = requestAnimationFrame((now) => {
      this.last = now;
      this.due = now;
      this.next(now);
    });
  }

  stop(): void {
    cancelAnimationFrame(this.request);
  }

  private readonly next = (now: number): void => {
    this.request = requestAnimationFrame(this.next);
    if (now < this.due - 1) return;
    const passed = (now - this.last) / 1000;
    this.last = now;
    this.due = Math.max(now, this.due + 1000 / this.rate);
    const ticks = Math.max(1, Math.round(this.speed));
    for (let left = ticks; left > 0; left--) director.tick((passed * this.speed) / ticks, left === 1);
  };
}

export const frames = new Frames();
