/*
 * Ranks by quality, then special maps before others, then by lower id, so that the order is fully
 * determined.
 */
import { EItemType } from '#shell/data/ItemConst';
import type { ItemData } from '#shell/data/ItemData';
import { ItemManager } from '#shell/data/ItemManager';
import { adventureOfMap } from '#shell/rules/exploration';

/** The player's treasure maps that have an adventure, best first. */
export function heldMaps(): ItemData[] {
  // Filtering creates a new array, so sorting it leaves the source list's order alone.
  return ItemManager.getInstance()
    .getItemDatasByItemType(EItemType.explore)
    .filter(({ c, num }) => num > 0 && adventureOfMap(c))
    .sort(({ c: a }, { c: b }) => b.quality - a.quality || Number(b.special) - Number(a.special) || a.id - b.id);
}
