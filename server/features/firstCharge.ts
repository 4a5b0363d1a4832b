import { EFirstPayId, EShopType } from '#shell/data/ShopConst';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { dayOf } from '../World.ts';
import { give } from './items.ts';
import { getsOffers, paidEver, sell } from './shop.ts';

const { page1, page2, page3 } = EFirstPayId;
/** Goods that can be claimed once the player's total payments reach their price. */
const GIFTS = [15, 16];

const own = section('firstCharge', () => ({
  /** When each pack was bought, and which of its days are claimed. */
  packs: {} as Record<number, { firstAt: number; claim1: number[] }>,
  gifts: [] as number[],
}));

const packState = (player: Player, id: number) => own(player).packs[id] ?? { firstAt: 0, claim1: [0, 0, 0] };

/** The day of the purchase is day 1. */
const dayOfPack = (player: Player, firstAt: number): number =>
  firstAt > 0 ? dayOf(player.now) - dayOf(firstAt) + 1 : 0;

sell([EShopType.shou_chong], {
  deliver(player, { id }) {
    own(player).packs[id] = { firstAt: player.now, claim1: [0, 0, 0] };
  },
});

/** First-purchase packs: each pays out on three days, and further gifts unlock with the total paid. */
export const firstCharge: Feature = {
  state(player) {
    if (!getsOffers(player)) return {};
    const { gifts } = own(player);
    const [claim2, claim3] = GIFTS.map((id) => gifts.includes(id));
    return {
      firstCharge: { ...packState(player, page1), claim2, claim3, chargeAmount: { 0: paidEver(player) } },
      firstChargeAdvanced: { mapOfKind: { [page2]: packState(player, page2), [page3]: packState(player, page3) } },
    };
  },

  routes: {
    'POST charge/reward'(player, { shopItemId = 0, boxDay = 0 }) {
      const { packs, gifts } = own(player);
      const row = ShopItemJson.getData(shopItemId);
      if (row && GIFTS.includes(shopItemId)) {
        must(packs[page1] && paidEver(player) >= row.price && !gifts.includes(shopItemId), '奖励不可领取');
        gifts.push(shopItemId);
        give(player, row.daily_gift ?? []);
        return undefined;
      }
      const pack = packs[shopItemId];
      must(row && pack && pack.claim1[boxDay] === 0 && dayOfPack(player, pack.firstAt) > boxDay, '奖励不可领取');
      pack.claim1[boxDay] = 1;
      give(player, row.giftPack?.[boxDay] ?? []);
      return undefined;
    },
  },
};
