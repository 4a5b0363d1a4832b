import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemJson } from '#shell/tables/ItemJson';
import { EItemType } from './ItemConst.ts';
import type { RewardEntry } from './RewardEntry.ts';

export const ItemUtil = {
  itemConfigs2Proxy: (pairs?: readonly ItemCount[] | null): { id: number; num: number }[] =>
    (pairs ?? []).map(([id, num]) => ({ id, num })),

  /** Equipment has ids of its own and no row among the items. */
  getItemTypeByItemId: (id: number): number | undefined =>
    id >= 300000 && id <= 400000 ? EItemType.equipment : ItemJson.getData(id)?.type,

  /** Items first, then equipment that is still to be identified, then the rest of it. */
  getRewardsBySort(rewards: readonly RewardEntry[]): RewardEntry[] {
    const equipment = rewards.filter(({ addition }) => addition).sort(byEquipment);
    return [
      ...rewards.filter(({ addition }) => !addition).sort(ItemUtil.generalItemSort),
      ...equipment.filter(({ addition }) => !addition?.isCheckEquip),
      ...equipment.filter(({ addition }) => addition?.isCheckEquip),
    ];
  },

  /** By the table's `sort`, rows without one last; then the better quality first. */
  generalItemSort(a: { id: number }, b: { id: number }): number {
    const [first, second] = [ItemJson.getData(a.id), ItemJson.getData(b.id)];
    const last = Number.MAX_SAFE_INTEGER;
    return (first?.sort ?? last) - (second?.sort ?? last) || (second?.quality ?? 0) - (first?.quality ?? 0);
  },
};

function byEquipment({ addition: a }: RewardEntry, { addition: b }: RewardEntry): number {
  return (b?.c.quality ?? 0) - (a?.c.quality ?? 0) || (b?.c.level ?? 0) - (a?.c.level ?? 0);
}
