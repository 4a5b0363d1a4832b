import { clock, frames, type TimeSource } from '#engine';
import { GameHandle } from './GameHandle.ts';

/** The machine's clock, multiplied by a factor that can change at any time. */
class PacedTime implements TimeSource {
  private factor = 1;
  private readonly from = { now: 0, uptime: 0, real: performance.now() };

  constructor() {
    this.from.now = Date.now();
    this.from.uptime = this.from.real;
  }

  now(): number {
    return this.from.now + this.passed;
  }

  uptime(): number {
    return this.from.uptime + this.passed;
  }

  setFactor(factor: number): void {
    Object.assign(this.from, { now: this.now(), uptime: this.uptime(), real: performance.now() });
    this.factor = factor;
  }

  private get passed(): number {
    return (performance.now() - this.from.real) * this.factor;
  }
}

declare global {
  /** Plays the game, for tests and tools. The production page does not contain it. */
  var game: GameHandle;
}

const time = new PacedTime();
clock.source = time;

globalThis.game = new GameHandle({
  nextFrame: () => new Promise((done) => requestAnimationFrame(() => done())),
  setSpeed(factor) {
    time.setFactor(factor);
    frames.speed = factor;
  },
});
