import { ESystem_ID } from '#shell/data/SystemConst';
import { DAY } from '#shell/rules/durations';
import { rebateDays, rebateGift, rebateRounds, rebateRows } from '#shell/rules/rebate';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { give } from './items.ts';
import { ELetter, sendMail } from './mail.ts';
import { paidToday } from './shop.ts';
import { mustBeUnlocked } from './unlocks.ts';

const FREE_GIFT = 1;

const fresh = (player: Player, round: number) => ({
  round,
  endTime: nextMidnight(player.now) + (rebateDays() - 1) * DAY,
  /** The rows reached on earlier days by paying enough. */
  reached: [] as number[],
  /** Whether today's payments have reached today's row. */
  isToday: false,
  claimed: [] as number[],
  hasGift: false,
});

const own = section('rebate', (player) => fresh(player, 1));

const rowOfToday = ({ round, reached }: ReturnType<typeof fresh>) => rebateRows(round)[reached.length];

/** The reached rows that are unclaimed, including today's. */
function claimable(player: Player): number[] {
  const state = own(player);
  const today = state.isToday ? rowOfToday(state)?.id : undefined;
  return [...state.reached, ...(today ? [today] : [])].filter((id) => !state.claimed.includes(id));
}

/** The daily rebate: a reward for each day on which the player pays enough, and a free daily gift. */
export const rebate: Feature = {
  state(player) {
    const { round, endTime, reached, claimed, hasGift } = own(player);
    return {
      dailyCharge: {
        ...{ round, endTime, hisCharge: reached, claimedList: claimed, charge: paidToday(player) },
        day: Math.min(reached.length + 1, rebateRows(round).length),
        dayGift: hasGift ? 1 : 0,
      },
    };
  },

  onPaid(player) {
    const state = own(player);
    state.isToday = paidToday(player) >= (rowOfToday(state)?.target ?? Number.POSITIVE_INFINITY);
  },

  /** Starts the next round when all rows are reached or the time is up, and mails the unclaimed rewards. */
  newDay(player) {
    const state = own(player);
    const today = rowOfToday(state);
    const waiting = claimable(player);
    if (state.isToday && today) state.reached.push(today.id);
    Object.assign(state, { isToday: false, hasGift: false });
    const rows = rebateRows(state.round);
    if (state.reached.length < rows.length && player.now < state.endTime) return;
    const items = rows.filter(({ id }) => waiting.includes(id)).flatMap(({ reward }) => reward);
    if (items.length > 0) sendMail(player, ELetter.unclaimedRewards, { items });
    Object.assign(state, fresh(player, (state.round % rebateRounds()) + 1));
  },

  routes: {
    'POST daily-cumulative'(player, { taskId = 0, tType }) {
      mustBeUnlocked(player, ESystem_ID.ChargeBack);
      const state = own(player);
      if (tType === FREE_GIFT) {
        must(!state.hasGift, '奖励已领取');
        state.hasGift = true;
        const [item = 0, count = 0] = rebateGift();
        give(player, [[item, count]]);
        return undefined;
      }
      must(claimable(player).includes(taskId), '奖励不可领取');
      state.claimed.push(taskId);
      give(player, rebateRows(state.round).find(({ id }) => id === taskId)?.reward ?? []);
      return undefined;
    },
  },
};
