import type { AttributeMap } from '../data/battleSources.ts';
import type { MythicalBeastRow } from '../tables/MythicalBeastJson.ts';
import { MythicalBeastUpJson } from '../tables/MythicalBeastUpJson.ts';
import { SysJson } from '../tables/SysJson.ts';

/** Row of constants about summons: two guarantees, and the shards of a synthesis. */
export const SUMMONS = 11;
/** Row of constants: power of the altar by its rank. */
const ALTAR_POWER = 18;

/** Levels up to here add by the first list of a beast's table row, later ones by the second. */
const YOUNG = 20;
const LEVELS_A_STAGE = 5;
const BEST_STAGE = 5;
/** By quality 2 to 4: how much of the main hero's worth a beast adds for each stage of its skill. */
const SHARE = [0.01, 0.015, 0.02];

export const synthesisParts = (): number => SysJson.int(SUMMONS, 2);

/** Stage of a beast's skill; 0 while the beast is not owned. */
export const skillStage = (level: number): number =>
  level > 0 ? Math.min(BEST_STAGE, Math.floor(level / LEVELS_A_STAGE) + 1) : 0;

/** Shards from this level to the next; 0 at the top. */
export const partsForLevel = ({ quality }: MythicalBeastRow, level: number): number =>
  level > 0 ? MythicalBeastUpJson.getLvCostByQuality(level, quality) : synthesisParts();

/** Each level raises one of the four attributes, in turn. */
export function beastAttributes({ attrKeys, attrValues1, attrValues2 }: MythicalBeastRow, level: number): AttributeMap {
  // Levels from 1 to `last` that raise the attribute at this place.
  const steps = (last: number, place: number): number =>
    Math.floor((last - place) / attrKeys.length) + (place > 0 ? 1 : 0);
  const sums = attrKeys.map((key, place) => {
    const young = steps(Math.min(level, YOUNG), place);
    const later = steps(level, place) - young;
    return [key, young * (attrValues1[place] ?? 0) + later * (attrValues2[place] ?? 0)];
  });
  return Object.fromEntries(sums);
}

/** Share of the main hero's worth that a beast on the altar adds to the power. */
export const beastPower = ({ quality }: MythicalBeastRow, level: number): number =>
  skillStage(level) * (SHARE[quality - 2] ?? 0);

export function altarPower(rank: number): number {
  const powers = SysJson.getData(ALTAR_POWER)?.content_arr_int ?? [];
  return powers[Math.min(Math.max(rank, 1), powers.length) - 1] ?? 0;
}

/** Values of an altar slot that holds no beast id. */
export const [LOCKED, EMPTY] = [-1, 0];
