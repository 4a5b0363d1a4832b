import { EItemID } from '#shell/data/ItemConst';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemJson } from '#shell/tables/ItemJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must, Refusal } from '../Refusal.ts';

/** Counts by item id. A used-up item stays with count 0, because the client keeps the old count of an item not sent. */
const counts = section('items', (): Record<number, number> => ({}));

/** Manages an item that is not counted in the bag: another feature stores it, or converts it into something else. */
export interface Holder {
  held?: (player: Player) => number;
  add: (player: Player, count: number, id: number) => void;
  /** How many more of the item fit. */
  room?: (player: Player) => number;
}

/** The first id of equipment, and the key of the one holder that manages all equipment. */
export const FIRST_EQUIPMENT = 300_000;
const LAST_EQUIPMENT = 400_000;
/** The largest counts that one developer request may give or take. */
const [MOST_ITEMS, MOST_PIECES] = [1e9, 1000];

const holders = new Map<number, Holder>();

export function registerHolder(id: number, holder: Holder): void {
  holders.set(id, holder);
}

const isEquipment = (id: number): boolean => id >= FIRST_EQUIPMENT && id <= LAST_EQUIPMENT;

const holderOf = (id: number): Holder | undefined => holders.get(isEquipment(id) ? FIRST_EQUIPMENT : id);

export function held(player: Player, id: number): number {
  const holder = holderOf(id);
  return (holder ? holder.held?.(player) : counts(player)[id]) ?? 0;
}

/** Gives a list of `[item, count]`, multiplied by `times`. */
export function give(player: Player, items: readonly ItemCount[], times = 1): void {
  for (const [id, count] of items) {
    if (count * times <= 0) continue;
    add(player, id, count * times);
    for (const feature of player.features) feature.onGain?.(player, id, count * times);
  }
}

/** Whether the player has room for all of these. */
export function fits(player: Player, items: readonly ItemCount[]): boolean {
  const wanted = new Map<Holder, number>();
  for (const [id, count] of items) {
    const holder = holderOf(id);
    if (holder?.room) wanted.set(holder, (wanted.get(holder) ?? 0) + count);
  }
  return [...wanted].every(([holder, count]) => count <= (holder.room?.(player) ?? 0));
}

/** Removes items, or refuses the request when the player has too few. */
export function take(player: Player, id: number, count: number): void {
  if (held(player, id) < count) throw new Refusal(`${ItemJson.getData(id)?.name ?? '道具'}不足`);
  if (count > 0) add(player, id, -count);
}

function add(player: Player, id: number, count: number): void {
  const holder = holderOf(id);
  if (holder) holder.add(player, count, id);
  else counts(player)[id] = (counts(player)[id] ?? 0) + count;
}

/** Gives or takes items for a developer request, taking at most what the player has. */
function change(player: Player, id: number, count: number): void {
  must(Math.abs(count) <= (isEquipment(id) ? MOST_PIECES : MOST_ITEMS), '数量过大');
  if (count > 0) give(player, [[id, count]]);
  else take(player, id, Math.min(-count, held(player, id)));
}

export const items: Feature = {
  state(player) {
    const { [EItemID.GOLD]: gold = 0, [EItemID.DIAMOND]: diamond = 0, ...rest } = counts(player);
    const bag = Object.entries(rest).map(([id, num]) => ({ id: Number(id), num }));
    return { gameResource: { gold, diamond }, bagAll: { bagMap: { 0: { items: bag } } } };
  },

  routes: {
    'POST bag/dev/give'(player, request) {
      for (const { id = 0, num = 0 } of request.items) {
        must((isEquipment(id) ? EquipmentJson : ItemJson).getData(id), `没有道具${id}`);
        change(player, id, num);
      }
      return undefined;
    },

    'POST gold/change'(player, { num = 0 }) {
      change(player, EItemID.GOLD, num);
      return { goldResult: { num: held(player, EItemID.GOLD) } };
    },
  },
};
