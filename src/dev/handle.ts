import { clock, frames, type TimeSource } from '#engine';
import { pageSettings } from '#shell/launch/settings';
import { FullBattle as Full } from './FullBattle.ts';
import { GameHandle } from './GameHandle.ts';
import { interfaceTimes as times } from './interfaceTimes.ts';
import { panelTour as tour } from './panelTour.ts';
import { showLand as land } from './showLand.ts';
import { strikeWeakSpot as strike } from './strikeWeakSpot.ts';

/** The machine's clock, run faster or slower from the moment that it is told so. */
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

const time = new PacedTime();
clock.source = time;

declare global {
  /** Plays the game, for tests and tools. Not in the production page. */
  var game: GameHandle;
  var panelTour: typeof tour;
  var interfaceTimes: typeof times;
  var FullBattle: typeof Full;
  var showLand: typeof land;
  var strikeWeakSpot: typeof strike;
}

// Developer tools: "http://localhost:8080/?developer".
if (new URLSearchParams(location.search).has('developer')) pageSettings.IS_GM = true;

globalThis.panelTour = tour;
globalThis.interfaceTimes = times;
globalThis.FullBattle = Full;
globalThis.showLand = land;
globalThis.strikeWeakSpot = strike;

globalThis.game = new GameHandle({
  nextFrame: () => new Promise((done) => requestAnimationFrame(() => done())),
  setSpeed(factor) {
    time.setFactor(factor);
    frames.speed = factor;
  },
});
