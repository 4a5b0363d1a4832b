/*
 * Keeps merit as a balance of its own instead of in the bag, and spends it on boxes in sequence,
 * one per request.
 */
import { EItemID } from '#shell/data/ItemConst';
import { StageMeritBoxJson } from '#shell/tables/StageMeritBoxJson';
import type { Feature } from '../Feature.ts';
import { section } from '../Player.ts';
import { must } from '../Refusal.ts';

import { give, registerHolder } from './items.ts';

const own = section('meritBox', () => ({ merit: 0, boxId: 1, claimed: false }));

registerHolder(EItemID.Merit, {
  held: (player) => own(player).merit,
  add(player, count) {
    own(player).merit += count;
  },
});

/** Merit boxes, opened one after another with the merit earned in chapters. */
export const meritBox: Feature = {
  state: (player) => ({ stageMeritBox: own(player) }),

  routes: {
    'GET merit-box'(player) {
      const state = own(player);
      const box = StageMeritBoxJson.getData(state.boxId);
      must(box && !state.claimed, '宝箱已领取');
      must(state.merit >= box.merit, '战勋不足');
      // Only the price is deducted: with 130 merit and a price of 100, 30 remain for the next box.
      state.merit -= box.merit;
      give(player, box.items);
      const isLast = StageMeritBoxJson.jsonData.at(-1)?.id === state.boxId;
      // After the last box `boxId` stays put and `claimed` refuses further requests, while merit
      // can still be earned.
      if (isLast) state.claimed = true;
      else state.boxId++;
      return undefined;
    },
  },
};
