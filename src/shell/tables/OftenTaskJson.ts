import type { ItemCount } from './ItemCount.ts';
import { groupBy, Table } from './Table.ts';

/** The counters that the server keeps for tasks. */
export enum ETaskCount {
  /** Counters that an activity keeps itself. */
  none = 0,
  logins = 1,
  stamina = 2,
  heroLevel = 3,
  training = 4,
  recruits = 5,
  dailyClear = 8,
  dailyChallenge = 13,
  tower = 14,
  chapter = 15,
  beastSkills = 19,
  altarRank = 20,
  playerLevel = 21,
  stageRuns = 22,
  shopping = 25,
  kills = 26,
  rechargeDays = 27,
  towerFloor = 29,
  summons = 30,
  rankedMatches = 31,
  explorations = 32,
  heroUpgrades = 33,
  eventCoins = 34,
  adsWatched = 35,
  shares = 36,
}

export interface OftenTaskRow {
  id: number;
  /** 1 daily, 2 weekly, 3 new player, 4 growth fund, 5 recharge days, 6 of an activity, 7 step of a battle pass. */
  type: number;
  /** The fund or the activity it belongs to. */
  subType: number;
  name: string;
  point: number;
  target: number;
  recordType: ETaskCount;
  reward: ItemCount[];
  /** The second track, for those who paid. */
  buyReward?: ItemCount[];
  day?: number;
  /** 1: shown first. */
  special?: number;
  /** Narrows what is counted: a hero level, kinds of exploration. */
  aux?: number[];
  /** The screen that its button opens. */
  jump?: number[];
}

class OftenTaskTable extends Table<OftenTaskRow> {
  private readonly byType = this.lookup((rows) => groupBy(rows, (row) => row.type));
  private readonly byActivity = this.lookup((rows) =>
    groupBy(rows, (row) => (row.subType ? `${row.subType}_${row.type}` : undefined)),
  );

  getDatasByType(type: number): OftenTaskRow[] | undefined {
    return this.byType().get(type);
  }

  /** The rows of consecutive ids; a missing row yields undefined. */
  getDatas(firstId: number, count: number): (OftenTaskRow | undefined)[] {
    return Array.from({ length: count }, (_, i) => this.getData(firstId + i));
  }

  getConfigsByActivityIdAndType(subType: number, type: number): OftenTaskRow[] | undefined {
    return this.byActivity().get(`${subType}_${type}`);
  }
}

export const OftenTaskJson = new OftenTaskTable('OftenTask');
