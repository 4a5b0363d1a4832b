import type { SeedRandom } from '../data/SeedRandom.ts';
import { EquipmentGroupJson } from '../tables/EquipmentGroupJson.ts';
import { EquipmentGroupRateJson } from '../tables/EquipmentGroupRateJson.ts';
import { EquipmentJson, type EquipmentRow, type EquipmentSlot } from '../tables/EquipmentJson.ts';
import { positionAt, total } from './weights.ts';

/** In the order of their numbers. */
export const SLOTS: EquipmentSlot[] = ['weapon', 'cloth', 'gloves', 'shoes', 'helmet', 'troser'];

/** The sets that are found in chapters, in the order of their numbers from 1 on. */
const SETS = ['', 'meleeMiss', 'rangedMiss', 'crit', 'ice', 'lightning', 'wind', 'fire', 'leech', 'recoveHp'];

/**
 * The pieces that a boss drops, by their rows. `chances`: one a piece, per ten thousand. `rates`: rows of
 * [level, weight of quality 0, ... 4].
 */
export function equipmentLoot(stream: SeedRandom, chances: readonly number[], rates: readonly number[][]): number[] {
  const kinds = rates.flatMap(([level = 0, ...weights]) =>
    weights.map((weight, quality) => ({ level, quality, weight })).filter(({ weight }) => weight > 0),
  );
  const weights = kinds.map(({ weight }) => weight);
  const pieces = chances.filter((chance) => stream.range(0, 10000) < chance);
  return pieces.flatMap(() => {
    const kind = kinds[positionAt(weights, stream.range(0, total(weights)), true)];
    if (!kind) return [];
    const slot = SLOTS[Math.floor(stream.range(0, SLOTS.length))];
    const setChance = EquipmentGroupRateJson.getRateByLvQuality(kind.level, kind.quality) ?? -1;
    const isOfSet = Math.floor(stream.range(0, 10000)) <= setChance;
    const set = isOfSet ? SETS[Math.floor(stream.range(1, SETS.length))] : '';
    return EquipmentJson.jsonData.find((row) => isThat(row, kind, slot, set))?.id ?? [];
  });
}

function isThat(row: EquipmentRow, kind: { level: number; quality: number }, slot?: EquipmentSlot, set = ''): boolean {
  if (row.level !== kind.level || row.quality !== kind.quality || row.type !== slot) return false;
  return (row.groupId > 0 ? EquipmentGroupJson.getData(row.groupId)?.type : '') === set;
}
