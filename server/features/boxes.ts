/*
 * Exchanges boxes for their prizes. The request is checked and the boxes are taken, then either
 * the player's selection or weighted draws yield pairs of prize index and number of boxes. Both
 * ways end in the same loop, which gives each prize its item count that many times.
 */
import { positionAt, total } from '#shell/rules/weights';
import { BoxJson, type BoxRow, EBoxType } from '#shell/tables/BoxJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give, take } from './items.ts';

/**
 * Bounds the loop in drawn, which makes one draw per box.
 */
const MOST_AT_ONCE = 10_000;

/** Opens boxes from the bag: prizes are drawn by weight or chosen by the player. */
export const boxes: Feature = {
  routes: {
    'POST box'(player, { boxId = 0, randCount = 0, selectMap }) {
      const box = BoxJson.getData(boxId);
      must(box && randCount > 0 && randCount <= MOST_AT_ONCE, '请求无法识别');
      take(player, boxId, randCount);
      const opened = box.type === EBoxType.choice ? chosen(selectMap, randCount) : drawn(player, box, randCount);
      for (const [position, times] of opened) {
        const [item, count] = [box.items[position], box.item_num[position]];
        // The index may come from the client, so one without a prize in this box is refused.
        must(item && count, '请求无法识别');
        give(player, [[item, count]], times);
      }
      return undefined;
    },
  },
};

/** Returns pairs of [index of the prize, number of boxes]. */
function chosen(selection: Record<string, number>, boxes: number): ItemCount[] {
  const choices = Object.entries(selection).map(([position, times]): ItemCount => [Number(position), times]);
  must(
    choices.every(([, times]) => times >= 0),
    '请求无法识别',
  );
  // For 5 boxes, a selection of 2 and 3 passes, while 2 and 2 is refused.
  must(choices.reduce((sum, [, times]) => sum + times, 0) === boxes, '选择数量不符');
  return choices.filter(([, times]) => times > 0);
}

function drawn({ world }: Player, { weight }: BoxRow, boxes: number): ItemCount[] {
  // Equal prizes are gathered: draws of 0, 2 and 0 become [0, 2] and [2, 1].
  const times = new Map<number, number>();
  for (let box = 0; box < boxes; box++) {
    const position = positionAt(weight, world.random() * total(weight));
    times.set(position, (times.get(position) ?? 0) + 1);
  }
  return [...times];
}
