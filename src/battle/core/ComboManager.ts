import { singleton } from '#shell/events/singleton';

/** Counts the hits of a volley. What combos cast and show is not built yet. */
export class ComboManager {
  static getInstance(): ComboManager {
    return singleton(ComboManager);
  }

  private count = 0;

  start(): void {
    this.count = 0;
  }

  combo(): void {
    this.count++;
  }

  /** A bonus: magic at every so many hits. */
  newComboById(_id: number, _interval: number): void {}
  setInterval(_id: number, _interval: number): void {}

  over(): void {
    this.count = 0;
  }

  clearAll(): void {
    this.count = 0;
  }

  getSaveObj(): { combo: number } {
    return { combo: this.count };
  }

  setSaveObj(save?: { combo?: number }): void {
    this.count = save?.combo ?? 0;
  }
}
