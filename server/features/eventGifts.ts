import { EShopType } from '#shell/data/ShopConst';
import type { Feature } from '../Feature.ts';
import { must } from '../Refusal.ts';
import { holdPart, mustHaveBegun, runSection } from './events.ts';
import { boughtOf, sell, sellAnew } from './shop.ts';

const GIFTS = EShopType.activity_li_bao;

/** Events whose limits last a day. */
const daily = new Set<number>();
const sellers = new Set<number>();

/** An event's gift packs, with limits for every day or for the whole run. */
export function holdGifts(event: number, limits: 'day' | 'run'): void {
  sellers.add(event);
  if (limits === 'day') daily.add(event);
  else
    runSection(
      event,
      `gifts${event}`,
      () => ({}),
      (player) => sellAnew(player, GIFTS, event),
    );
  holdPart(event, 'gift', (player) => ({ buyCount: boughtOf(player, GIFTS, event) }));
}

sell([GIFTS], {
  check(player, { special = 0 }) {
    must(sellers.has(special), '活动已结束');
    mustHaveBegun(player, special);
  },
});

/** Gift packs that are sold as long as their event lasts. */
export const eventGifts: Feature = {
  newDay(player) {
    for (const event of daily) sellAnew(player, GIFTS, event);
  },
};
