import { clock } from '#engine';
import { singleton } from '#shell/events/singleton';

/** Lifetime counts of a player, on this device. */
const freshCounts = () => ({
  /** Milliseconds. */
  time_all: 0,
  maxCombo: 0,
  bulletNum: 0,
  shootNum: 0,
  goldNum: 0,
  taskNum: 0,
  /** Of the first play, in milliseconds since 1970. */
  gameTime_first: clock.now(),
});

type RecordSave = ReturnType<typeof freshCounts>;

export class RecordManager {
  static getInstance(): RecordManager {
    return singleton(RecordManager);
  }

  private counts = freshCounts();
  /** Up to when the play time is counted. */
  private countedTo = 0;

  /** Bullets came out of a box. */
  getBullet(count: number): void {
    this.counts.bulletNum += count;
  }

  shoot(): void {
    this.counts.shootNum++;
  }

  combo(count: number): void {
    this.counts.maxCombo = Math.max(this.counts.maxCombo, count);
  }

  getSaveObj(): RecordSave {
    const now = clock.now();
    if (this.countedTo > 0 && now > this.countedTo) {
      this.counts.time_all += now - this.countedTo;
      this.countedTo = now;
    }
    return this.counts;
  }

  setSaveObj(save?: Partial<RecordSave>): void {
    this.countedTo = clock.now();
    this.counts = { ...freshCounts(), ...save };
  }
}
