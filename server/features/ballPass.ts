import { EItemID } from '#shell/data/ItemConst';
import { EShopType } from '#shell/data/ShopConst';
import type { ItemCount } from '#shell/tables/ItemCount';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { charm } from './charm.ts';
import { BALL, eventOf, mustBeOpen, registerPart, runSection } from './events.ts';
import { give } from './items.ts';
import { ELetter, sendMail } from './mail.ts';
import { sell } from './shop.ts';

/** The type of the pass's steps in the table `OftenTask`. */
const STEPS = 7;

interface Pass {
  /** The last claimed step of the free track and of the paid track. */
  free: number;
  advanced: number;
  isBuy: boolean;
}

const own = runSection(BALL, 'ballPass', (): Pass => ({ free: 0, advanced: 0, isBuy: false }));

/** Marks all reached steps as claimed, and returns the rewards of those that were not. */
function claim(player: Player): ItemCount[] {
  const pass = own(player);
  const { count } = charm(player);
  const reached = (OftenTaskJson.getDatasByType(STEPS) ?? []).filter(
    ({ subType, target }) => subType === BALL && target <= count,
  );
  const last = Math.max(0, ...reached.map(({ id }) => id));
  const free = reached.filter(({ id }) => id > pass.free).flatMap(({ reward }) => reward);
  const paid = reached.filter(({ id }) => pass.isBuy && id > pass.advanced).flatMap(({ buyReward = [] }) => buyReward);
  pass.free = Math.max(pass.free, last);
  if (pass.isBuy) pass.advanced = Math.max(pass.advanced, last);
  return [...free, ...paid];
}

sell([EShopType.activity_zhan_ling], {
  byInstance: true,
  check(player, { special }) {
    must(special === BALL && !own(player).isBuy, '已购买');
    mustBeOpen(player, BALL);
  },
  deliver(player) {
    own(player).isBuy = true;
  },
});

registerPart(BALL, 'fund', (player) => {
  const { free, advanced, isBuy } = own(player);
  return { itemId: EItemID.MeiliScore, free, advanced, isBuy };
});

/** The ball's pass: rewards for charm, with a second track for players who buy it. */
export const ballPass: Feature = {
  onRunEnd(player, event) {
    const items = event === BALL ? claim(player) : [];
    if (items.length > 0) sendMail(player, ELetter.unclaimedRewards, { items });
  },

  routes: {
    /** Claims all reached steps. Succeeds when there are none, as when the pass is bought before the first step. */
    'POST activity/fundRwd'(player, { entityId }) {
      eventOf(player, 'fund', entityId);
      give(player, claim(player));
      return undefined;
    },
  },
};
