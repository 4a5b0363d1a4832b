import { ESystem_ID } from '../data/SystemConst.ts';
import { ETaskCount, OftenTaskJson, type OftenTaskRow } from '../tables/OftenTaskJson.ts';
import { SysJson } from '../tables/SysJson.ts';

/** The rules of a growth fund. Its key in `FUNDS` is the fund type used in messages. */
interface FundRules {
  foundSysId: ESystem_ID;
  /** The goods that unlock the paid track. */
  foundShopId: number;
  counts: ETaskCount;
  /**
   * The index of the fund's first round in the `rule` list of its `Sys` row; absent for a fund without a time limit.
   */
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

/** Whether another round follows this one. */
export const hasNextRound = (type: number, round: number): boolean => windowOf(type, round)?.[3] !== 1;

/** A fund's steps in a round, the lowest first. Rounds count from 1. */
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
