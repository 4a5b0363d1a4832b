import { EVipPrivilege } from '../data/ShopConst.ts';
import type { ShopItemRow } from '../tables/ShopItemJson.ts';
import { VipPrivilegeJson } from '../tables/VipPrivilegeJson.ts';

const { maxHp, maxHp2, addSweep, addSweep2 } = EVipPrivilege;
/** Groups of ids that mean the same privilege; each card has its own id. */
const ALIASES = [
  [maxHp, maxHp2],
  [addSweep, addSweep2],
];

/** Sum of a privilege over the cards that a player has. */
export function privilegeOf(cards: readonly ShopItemRow[], kind: EVipPrivilege): number {
  const kinds = ALIASES.find((names) => names.includes(kind)) ?? [kind];
  const granted = cards.flatMap(({ privileges = [] }) => privileges).filter((id) => kinds.includes(id));
  return granted.reduce((sum, id) => sum + (VipPrivilegeJson.getData(id)?.privilegeValue ?? 0), 0);
}
