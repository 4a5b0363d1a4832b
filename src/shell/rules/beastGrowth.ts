import type { AttributeMap } from '../data/battleSources.ts';
import type { MythicalBeastRow } from '../tables/MythicalBeastJson.ts';
import { MythicalBeastUpJson } from '../tables/MythicalBeastUpJson.ts';
import { SysJson } from '../tables/SysJson.ts';

/** The row of the table `Sys` for summons: the two guarantee counts, and the shards needed for a synthesis. */
export const SUMMONS = 11;
/** The row of the table `Sys` with the altar's power by rank. */
const ALTAR_POWER = 18;

/** Levels up to this one use a beast's `attrValues1`, later ones `attrValues2`. */
const LAST_EARLY_LEVEL = 20;
const LEVELS_A_STAGE = 5;
const BEST_STAGE = 5;
/** For qualities 2 to 4: the fraction of the main hero's power that a beast adds per stage of its skill. */
const SHARE = [0.01, 0.015, 0.02];

export const synthesisParts = (): number => SysJson.int(SUMMONS, 2);

/** Stage of a beast's skill; 0 while the beast is not owned. */
export const skillStage = (level: number): number =>
  level > 0 ? Math.min(BEST_STAGE, Math.floor(level / LEVELS_A_STAGE) + 1) : 0;

/** The shards needed to go from this level to the next; 0 at the highest level. */
export const partsForLevel = ({ quality }: MythicalBeastRow, level: number): number =>
  level > 0 ? MythicalBeastUpJson.getLvCostByQuality(level, quality) : synthesisParts();

/** Each level raises one of the four attributes, in turn. */
export function beastAttributes({ attrKeys, attrValues1, attrValues2 }: MythicalBeastRow, level: number): AttributeMap {
  // The number of levels from 1 to `last` that raise the attribute at this index.
  const steps = (last: number, index: number): number =>
    Math.floor((last - index) / attrKeys.length) + (index > 0 ? 1 : 0);
  const sums = attrKeys.map((key, index) => {
    const early = steps(Math.min(level, LAST_EARLY_LEVEL), index);
    const later = steps(level, index) - early;
    return [key, early * (attrValues1[index] ?? 0) + later * (attrValues2[index] ?? 0)];
  });
  return Object.fromEntries(sums);
}

/** The fraction of the main hero's power that a beast on the altar adds. */
export const beastPower = ({ quality }: MythicalBeastRow, level: number): number =>
  skillStage(level) * (SHARE[quality - 2] ?? 0);

export function altarPower(rank: number): number {
  const powers = SysJson.getData(ALTAR_POWER)?.content_arr_int ?? [];
  return powers[Math.min(Math.max(rank, 1), powers.length) - 1] ?? 0;
}

/** Values of an altar slot that holds no beast id. */
export const [LOCKED, EMPTY] = [-1, 0];
