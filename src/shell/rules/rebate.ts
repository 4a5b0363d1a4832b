import { OftenTaskJson, type OftenTaskRow } from '../tables/OftenTaskJson.ts';
import { SysJson } from '../tables/SysJson.ts';

const CONSTANTS = 15;

/** The rows of a rebate round, one for each day of sufficient payments. Rounds count from 1. */
export function rebateRows(round = 1): OftenTaskRow[] {
  const [, count = 0, ...firstIds] = SysJson.getData(CONSTANTS)?.content_arr_int ?? [];
  return OftenTaskJson.getDatas(firstIds[round - 1] ?? 0, count).flatMap((row) => row ?? []);
}

export const rebateRounds = (): number => (SysJson.getData(CONSTANTS)?.content_arr_int?.length ?? 0) - 2;
/** The longest duration of a round, in days. */
export const rebateDays = (): number => SysJson.int(CONSTANTS, 0);
/** The free daily gift, as [item, count]. */
export const rebateGift = (): number[] => SysJson.getData(CONSTANTS)?.const_arr_arr?.[0] ?? [];
