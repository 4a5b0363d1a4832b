/*
 * Counts login days up to the length of the reward table and pays out all days since the last
 * claim in one request.
 */
import { ESystem_ID } from '#shell/data/SystemConst';
import { DrawSignInJson } from '#shell/tables/DrawSignInJson';
import type { Feature } from '../Feature.ts';
import { section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give } from './items.ts';
import { mustBeUnlocked } from './unlocks.ts';

const own = section('loginGift', () => ({ loginNum: 1, awardId: 0 }));

/** A reward for each login day; all unclaimed days are claimed at once. */
export const loginGift: Feature = {
  state: (player) => ({ drawSignIn: { ...own(player) } }),

  newDay(player) {
    const state = own(player);
    state.loginNum = Math.min(state.loginNum + 1, DrawSignInJson.jsonData.length);
  },

  routes: {
    'POST drawSignIn/award'(player) {
      mustBeUnlocked(player, ESystem_ID.QianChouGift);
      const state = own(player);
      must(state.loginNum > state.awardId, '奖励不可领取');
      // The days are picked before `awardId` moves, or the filter would find none. With `awardId`
      // 2 and `loginNum` 5, rows 3, 4 and 5 are paid, and a repeat request is refused.
      const days = DrawSignInJson.jsonData.filter(({ id }) => id > state.awardId && id <= state.loginNum);
      state.awardId = state.loginNum;
      give(
        player,
        days.map(({ reward }) => reward),
      );
      return undefined;
    },
  },
};
