import { EItemID } from '#shell/data/ItemConst';
import { DanceDrawJson, type DanceDrawRow } from '#shell/tables/DanceDrawJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { registerProgress } from './eventProgress.ts';
import { BALL, entityId, eventOf, registerPart, runSection } from './events.ts';
import { give, take } from './items.ts';
import { recycle } from './recycle.ts';

const TICKET = EItemID.WuhuiVoucher;
/** Index of the premium box among the prizes of a floor. */
const PREMIUM = 0;
const ODDS = 10_000;

const own = runSection(BALL, 'ballDraw', () => ({
  floor: 1,
  /** The highest floor reached. It exceeds the last floor by one when the player has wrapped around to the first. */
  maxFloor: 1,
  /** The last milestone that was claimed. */
  superDraw: 0,
  /** The cells opened on this floor, and the indexes of the prizes that they held. */
  opened: [] as number[],
  gone: [] as number[],
}));

const countTickets = registerProgress(BALL);

registerPart(BALL, 'danceDraw', (player) => {
  const { floor, maxFloor, superDraw, opened } = own(player);
  return { floors: floor, maxFloors: maxFloor, superDraw, itemId: TICKET, rwdIndex: opened };
});

function floorOf(player: Player): DanceDrawRow {
  const row = DanceDrawJson.getConfigByActivityIdAndFloors(BALL, own(player).floor);
  must(row, '活动已结束');
  return row;
}

/**
 * Returns a prize index. The premium box's chance rises after `behindTimes` draws, and is certain for the last balloon.
 */
function drawPrize(player: Player, { reward, behindTimes, originalProb, behindProb }: DanceDrawRow): number {
  const { gone } = own(player);
  const others = reward.map((_, i) => i).filter((i) => i !== PREMIUM && !gone.includes(i));
  const odds = gone.length < behindTimes ? originalProb : behindProb;
  if (others.length === 0 || player.world.draw(1, ODDS) <= odds) return PREMIUM;
  return others[player.world.draw(0, others.length - 1)] as number;
}

/** Gives all remaining prizes of the floor and moves to the next one. */
function clearFloor(player: Player, { lv, reward }: DanceDrawRow): void {
  const state = own(player);
  give(
    player,
    reward.flatMap((prize, i) => (state.gone.includes(i) ? [] : prize)),
  );
  const isLast = !DanceDrawJson.getConfigByActivityIdAndFloors(BALL, lv + 1);
  Object.assign(state, {
    floor: isLast ? 1 : lv + 1,
    maxFloor: Math.max(state.maxFloor, lv + 1),
    opened: [],
    gone: [],
  });
}

/** The ball's draw: tickets burst balloons, floor by floor. */
export const ballDraw: Feature = {
  onRunEnd(player, event) {
    if (event === BALL) recycle(player, BALL, TICKET, EItemID.WuhuiCoin, 4);
  },

  routes: {
    'POST activity/danceDraw'(player, { entityId: id, mainEntityId, index = 0 }) {
      eventOf(player, 'danceDraw', id);
      must(mainEntityId === entityId(player, BALL), '活动已结束');
      const state = own(player);
      const floor = floorOf(player);
      must(index >= 1 && index <= floor.num && !state.opened.includes(index), '请求无法识别');
      take(player, TICKET, floor.needNum);
      countTickets(player, floor.needNum);
      const prize = drawPrize(player, floor);
      if (prize === PREMIUM) {
        clearFloor(player, floor);
        return undefined;
      }
      state.opened.push(index);
      state.gone.push(prize);
      give(player, floor.reward[prize] ?? []);
      return undefined;
    },

    /** Claims the next milestone, once its floor has been passed. */
    'POST activity/superRwd'(player, { entityId: id, id: lv = 0 }) {
      eventOf(player, 'danceDraw', id);
      const state = own(player);
      const milestones = DanceDrawJson.getConfigsByActivityId(BALL).filter(({ grandPrize }) => grandPrize.length > 0);
      const next = milestones.find((row) => row.lv > state.superDraw);
      must(next && next.lv === lv && state.maxFloor > lv, '奖励不可领取');
      state.superDraw = lv;
      give(player, next.grandPrize);
      return undefined;
    },
  },
};
