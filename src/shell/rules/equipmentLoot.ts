import { EQUIPMENT_TYPES } from '../data/EquipmentConst.ts';
import type { SeedRandom } from '../data/SeedRandom.ts';
import { EquipmentGroupRateJson } from '../tables/EquipmentGroupRateJson.ts';
import { equipmentOfKind } from './equipmentOfKind.ts';
import { positionAt, total } from './weights.ts';

/** Dropped pieces belong to the set types from 1 to this one. */
const LAST_SET = 9;

/**
 * Returns the ids of the equipment that a boss drops. `chances` has one entry per possible piece, per ten thousand.
 * `rates` has rows of [level, weight of quality 0, ... of quality 4]. `sought` fixes the slot of all pieces.
 */
export function equipmentLoot(
  stream: SeedRandom,
  chances: readonly number[],
  rates: readonly number[][],
  sought?: string,
): number[] {
  const kinds = rates.flatMap(([level = 0, ...weights]) =>
    weights.map((weight, quality) => ({ level, quality, weight })).filter(({ weight }) => weight > 0),
  );
  const weights = kinds.map(({ weight }) => weight);
  const pieces = chances.filter((chance) => stream.range(0, 10000) < chance);
  return pieces.flatMap(() => {
    const kind = kinds[positionAt(weights, stream.range(0, total(weights)), true)];
    if (!kind) return [];
    const slot = sought ?? EQUIPMENT_TYPES[Math.floor(stream.range(0, EQUIPMENT_TYPES.length))] ?? '';
    const setChance = EquipmentGroupRateJson.getRateByLvQuality(kind.level, kind.quality) ?? -1;
    const isOfSet = Math.floor(stream.range(0, 10000)) <= setChance;
    const set = isOfSet ? Math.floor(stream.range(1, LAST_SET + 1)) : 0;
    return equipmentOfKind(kind.level, kind.quality, slot, set)?.id ?? [];
  });
}
