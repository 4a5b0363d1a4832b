import { EShopType } from '#shell/data/ShopConst';
import type { Feature } from '../Feature.ts';
import { must } from '../Refusal.ts';
import { BALL, EVENTS, mustBeOpen, registerPart, WHEEL } from './events.ts';
import { boughtOf, resetPurchases, sell } from './shop.ts';

const GIFTS = EShopType.activity_li_bao;

for (const event of EVENTS) registerPart(event, 'gift', (player) => ({ buyCount: boughtOf(player, GIFTS, event) }));

sell([GIFTS], {
  check(player, { special: event = 0 }) {
    must(EVENTS.includes(event), '活动已结束');
    mustBeOpen(player, event);
  },
});

/** The events' gift packs. The ball's purchase limits are reset every day, the wheel's with every run. */
export const eventGifts: Feature = {
  newDay: (player) => resetPurchases(player, GIFTS, BALL),

  onRunEnd(player, event) {
    if (event === WHEEL) resetPurchases(player, GIFTS, WHEEL);
  },
};
