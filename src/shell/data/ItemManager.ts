import { singleton } from '../events/singleton.ts';
import type { ItemData } from './ItemData.ts';

/** One reward as the player sees it. */
export interface RewardEntry {
  id: number;
  /** Absent on equipment. */
  num?: number;
  /** What was credited in its place. */
  id2?: number;
  /** The piece of equipment. */
  addition?: unknown;
}

/** Item counts as the server pushes them, and what a request has given. */
export class ItemManager {
  static getInstance(): ItemManager {
    return singleton(ItemManager);
  }

  parseConf(): void {}

  getNum(_id: number): number {
    return 0;
  }

  getItem(_id: number): ItemData | undefined {
    return undefined;
  }

  hasEnough(_id: number, _need: number, _showTip = false): boolean {
    return false;
  }

  /** Takes the counts before a request that may give something. */
  recordsCurNum(): void {}

  /** Shows what came since `recordsCurNum`, or returns it alone when `show` is false. */
  doShowGetRewardByRecords(_isBeastSummon = false, _show = true, _done?: () => void): RewardEntry[] {
    return [];
  }
}
