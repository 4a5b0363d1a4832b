import { EItemID } from '#shell/data/ItemConst';
import { GRAND } from '#shell/rules/wheel';
import { ItemJson } from '#shell/tables/ItemJson';
import { WheelDrawJson, type WheelDrawRow } from '#shell/tables/WheelDrawJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { registerProgress } from './eventProgress.ts';
import { eventOf, partOf, registerPart, WHEEL } from './events.ts';
import { give, take } from './items.ts';
import { announce } from './news.ts';

/** The allowed numbers of turns per request. */
const TURNS = [1, 5];
/** Row of the table `Marquee`. */
const GRAND_PRIZE_NOTICE = 8;

/** Turns since the last grand prize. Like the keys, they carry over to the next run. */
const own = section('wheel', () => ({ cur: 0 }));

const countTurns = registerProgress(WHEEL);
registerPart(WHEEL, 'draw', (player) => ({ cur: own(player).cur }));

/** Returns the slot at which the wheel stops. */
function turn(player: Player, { dropWeight, content_arr_int: [guaranteedAt = 0] }: WheelDrawRow): number {
  const state = own(player);
  state.cur++;
  const slot = state.cur >= guaranteedAt ? GRAND : drawSlot(player, dropWeight);
  if (slot === GRAND) state.cur = 0;
  return slot;
}

function drawSlot(player: Player, slots: WheelDrawRow['dropWeight']): number {
  const total = slots.reduce((sum, [, , weight]) => sum + weight, 0);
  let left = player.world.random() * total;
  return slots.findIndex(([, , weight]) => {
    left -= weight;
    return left < 0;
  });
}

function award(player: Player, { dropWeight }: WheelDrawRow, slot: number): void {
  const [item = 0, count = 0] = dropWeight[slot] ?? [];
  give(player, [[item, count]]);
  if (slot === GRAND) announce(player, GRAND_PRIZE_NOTICE, ItemJson.getData(item)?.name ?? '');
}

/** The lucky wheel: one key per turn, with a grand prize guaranteed after a number of turns. */
export const wheel: Feature = {
  routes: {
    'POST activity/draw'(player, { entityId, id: times = 0 }) {
      const event = eventOf(player, 'draw', entityId);
      const row = WheelDrawJson.getTableDataByActivityId(event);
      must(row && TURNS.includes(times), '请求无法识别');
      take(player, EItemID.LuckyCoin, times);
      const awardIndex = Array.from({ length: times }, () => turn(player, row));
      for (const slot of awardIndex) award(player, row, slot);
      countTurns(player, times);
      // `awardIndex` belongs to this reply only; it is not part of the state.
      return { actOfDraw: { ...partOf(player, event, 'draw'), cur: own(player).cur, awardIndex } };
    },
  },
};
