import { ESystem_ID } from '../data/SystemConst.ts';
import { ETaskCount, OftenTaskJson, type OftenTaskRow } from '../tables/OftenTaskJson.ts';
import { SysJson } from '../tables/SysJson.ts';

/** A growth fund: its number is the type that messages name. */
export interface FundRules {
  foundSysId: ESystem_ID;
  /** Goods that buy the second track. */
  foundShopId: number;
  counts: ETaskCount;
  /** Place of its first window among all; a fund without windows lasts for ever. */
  windows?: number;
}

export const FUNDS: Readonly<Record<number, FundRules>> = {
  1: { foundSysId: ESystem_ID.FoundPower, foundShopId: 27, counts: ETaskCount.stamina, windows: 0 },
  2: { foundSysId: ESystem_ID.FoundSummon, foundShopId: 28, counts: ETaskCount.recruits, windows: 2 },
  3: { foundSysId: ESystem_ID.FoundLevel, foundShopId: 29, counts: ETaskCount.playerLevel },
  4: { foundSysId: ESystem_ID.FOundStage, foundShopId: 30, counts: ETaskCount.chapter },
};

const CONSTANTS = 13;
const STEP = 4;

const windowOf = (type: number, round: number): number[] | undefined =>
  SysJson.getData(CONSTANTS)?.rule?.[(FUNDS[type]?.windows ?? 0) + round - 1];

/** There is another window after this one. */
export const hasNextRound = (type: number, round: number): boolean => windowOf(type, round)?.[3] !== 1;

/** The ladder of a fund in a round, which counts from 1, from the lowest step. */
export function fundSteps(type: number, round: number): OftenTaskRow[] {
  if (FUNDS[type]?.windows === undefined) {
    const steps = (OftenTaskJson.getDatasByType(STEP) ?? []).filter(({ subType }) => subType === type);
    return steps.sort((a, b) => a.target - b.target);
  }
  const [count = 0, firstId = 0] = windowOf(type, round) ?? [];
  return OftenTaskJson.getDatas(firstId, count).flatMap((row) => row ?? []);
}

/** The two reward tracks of a fund. */
export const [FREE, PAID] = [0, 1];
