import { director } from '../core/director.ts';

/** The game loop in a page: one tick of the director per animation frame. */
class Frames {
  /** Maximum ticks per second; on a faster display some animation frames are skipped. */
  rate = 60;
  /** Game speed factor: a higher speed runs more ticks per animation frame instead of longer ones. */
  speed = 1;
  private request = 0;
  /** Timestamps of animation frames, in milliseconds. */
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
