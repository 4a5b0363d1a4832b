/*
 * Exchanges a code for the fixed items listed under it in a constant table, and remembers the used
 * codes per player so that none pays out twice.
 */
import { EItemID } from '#shell/data/ItemConst';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Feature } from '../Feature.ts';
import { section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give } from './items.ts';

interface Gift {
  items: ItemCount[];
  /** The expiry time, in server seconds. */
  until?: number;
}

const GIFTS = new Map<string, Gift>([
  [
    'VOLLEY666',
    {
      items: [
        [EItemID.DIAMOND, 100],
        [EItemID.GOLD, 500],
      ],
    },
  ],
  ['PINECONE', { items: [[EItemID.HeroUpCoin, 500]] }],
]);

const own = section('giftCodes', () => ({ used: [] as string[] }));

/** Gift codes; each player can redeem each code once. */
export const giftCodes: Feature = {
  routes: {
    'POST gift-code'(player, { codeList: [code = ''] }) {
      const gift = GIFTS.get(code);
      must(gift, '兑换码无效');
      // Without `until` the current time is compared with itself, so the code never expires; with
      // it, the code still works in that last second.
      must(player.now <= (gift.until ?? player.now), '兑换码已过期');
      must(!own(player).used.includes(code), '兑换码已使用');
      own(player).used.push(code);
      give(player, gift.items);
      return undefined;
    },
  },
};
