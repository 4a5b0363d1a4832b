import { clock } from '#engine';
import { singleton } from '#shell/events/singleton';

/** A player's lifetime counters on this device. */
const freshCounts = () => ({
  /** Play time in milliseconds. */
  time_all: 0,
  maxCombo: 0,
  bulletNum: 0,
  shootNum: 0,
  goldNum: 0,
  taskNum: 0,
  /** The time of the first play, in milliseconds since 1970. */
  gameTime_first: clock.now(),
});

/** The record of one chapter. The game creates none, but keeps counting in one that the saved game contains. */
export interface Record_LevelData {
  type: string;
  stage: number;
  isWin: boolean;
  level: number;
  /** Revives used. */
  rebornTimer: number;
  ads: number;
  /** Milliseconds of accumulated play time. */
  startTime: number;
  endTime: number;
  startAttack: number;
  endAttack: number;
  bulletNum: number;
  /** How often the chapter was started. */
  timer: number;
  maxComb: number;
}

type RecordSave = ReturnType<typeof freshCounts> & { level_normal?: Record_LevelData };

export class RecordManager {
  static getInstance(): RecordManager {
    return singleton(RecordManager);
  }

  private counts: RecordSave = freshCounts();
  /** The clock time up to which `time_all` is counted. */
  private countedTo = 0;

  /** Counts bullets gained from a box. */
  getBullet(count: number): void {
    this.counts.bulletNum += count;
    const chapter = this.getCurrentLevelData();
    if (chapter) chapter.bulletNum += count;
  }

  shoot(): void {
    this.counts.shootNum++;
  }

  combo(count: number): void {
    this.counts.maxCombo = Math.max(this.counts.maxCombo, count);
    const chapter = this.getCurrentLevelData();
    if (chapter) chapter.maxComb = Math.max(chapter.maxComb, count);
  }

  getGold(amount: number): void {
    this.counts.goldNum += amount;
  }

  getCurrentLevelData(): Record_LevelData | undefined {
    return this.counts.level_normal;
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
