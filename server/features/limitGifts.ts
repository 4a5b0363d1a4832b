import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { EShopType } from '#shell/data/ShopConst';
import { limitGiftRewards } from '#shell/rules/limitGifts';
import { HeroJson } from '#shell/tables/HeroJson';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import { ShopItemJson, type ShopItemRow } from '#shell/tables/ShopItemJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { counted } from './counts.ts';
import { heroLevel, ownsHero } from './heroes.ts';
import { give } from './items.ts';
import { playerLevel } from './player.ts';
import { getsOffers, isOrdered, sell } from './shop.ts';

const { limit_li_bao1, limit_li_bao2, ji_tan_li_bao, limit_GrowUp1, limit_GrowUp2, limit_Hero1, limit_Hero2 } =
  EShopType;

/** The first gift of the chain that is offered for a new hero, by the hero's quality. */
const HERO_GIFTS: Record<number, number> = { 3: 301, 4: 311 };
const ALTAR = { gift: 104, level: 7 };
/** The gift for reaching each stage of the altar. */
const STAGE_GIFTS: Record<number, number> = { 2: 105, 3: 106 };

const own = section('limitGifts', (player) => ({
  lastId: 0,
  gifts: [] as Required<game.GrowthGift>[],
  /** The progress for which gifts have already been offered. */
  level: playerLevel(player),
  heroes: Object.keys(HERO_GIFTS).flatMap((quality) => heroesOf(player, Number(quality))),
  heroLevel: strongest(player).level,
  altar: counted(player, ETaskCount.altarRank, 'ever'),
}));

const heroesOf = (player: Player, quality: number): number[] =>
  HeroJson.jsonData.filter((hero) => hero.quality === quality && ownsHero(player, hero.id)).map(({ id }) => id);

/** The legendary or mythic hero with the highest level. */
function strongest(player: Player): { id: number; level: number } {
  const heroes = Object.keys(HERO_GIFTS)
    .flatMap((quality) => heroesOf(player, Number(quality)))
    .map((id) => ({ id, level: heroLevel(player, id) }));
  return heroes.reduce((best, hero) => (hero.level > best.level ? hero : best), { id: 0, level: 0 });
}

const levelOf = ({ id, special, privileges, shop_type }: ShopItemRow): number | undefined => {
  if (id === ALTAR.gift) return ALTAR.level;
  return shop_type === limit_GrowUp1 || shop_type === limit_GrowUp2 ? special : privileges?.[0];
};

function offer(player: Player, row: ShopItemRow | undefined, heroId = 0): void {
  if (!row || !getsOffers(player)) return;
  const state = own(player);
  const [id, expireAt] = [++state.lastId, player.now + (row.expire ?? 0)];
  state.gifts = state.gifts.filter((gift) => gift.expireAt > player.now || isOrdered(player, gift.shopItemId, gift.id));
  state.gifts.push({ id, shopItemId: row.id, heroId, expireAt, isCharge: false });
}

/** Offers a gift once for each player level and each new legendary or mythic hero. */
function offerForGain(player: Player, item: number): void {
  const state = own(player);
  const level = playerLevel(player);
  if (item === EItemID.EXP && level > state.level) {
    for (const row of ShopItemJson.jsonData) {
      const at = KINDS.includes(row.shop_type) ? levelOf(row) : undefined;
      if (at && at > state.level && at <= level) offer(player, row);
    }
    state.level = level;
  }
  for (const [quality, gift] of Object.entries(HERO_GIFTS)) {
    for (const hero of heroesOf(player, Number(quality))) {
      if (state.heroes.includes(hero)) continue;
      state.heroes.push(hero);
      offer(player, ShopItemJson.getData(gift), hero);
    }
  }
}

/** Offers a gift for each new stage of the altar, and for each new highest level among legendary and mythic heroes. */
function offerForGrowth(player: Player): void {
  const state = own(player);
  const altar = counted(player, ETaskCount.altarRank, 'ever');
  for (const [stage, gift] of Object.entries(STAGE_GIFTS)) {
    if (state.altar < Number(stage) && Number(stage) <= altar) offer(player, ShopItemJson.getData(gift));
  }
  state.altar = altar;
  const { id, level } = strongest(player);
  if (level <= state.heroLevel) return;
  for (const row of [limit_Hero1, limit_Hero2].flatMap((kind) => ShopItemJson.getDatasByType(kind))) {
    const { special = 0 } = row;
    if (state.heroLevel < special && special <= level) offer(player, row, id);
  }
  state.heroLevel = level;
}

const KINDS = [limit_li_bao1, limit_li_bao2, ji_tan_li_bao, limit_GrowUp1, limit_GrowUp2, limit_Hero1, limit_Hero2];

const open = (player: Player, row: ShopItemRow, instance: number) =>
  own(player).gifts.find(({ id, shopItemId, isCharge }) => id === instance && shopItemId === row.id && !isCharge);

sell(KINDS, {
  byInstance: true,
  check(player, row, instance) {
    const gift = open(player, row, instance);
    must(gift && gift.expireAt > player.now, '礼包已过期');
  },
  /** A gift that was ordered before it expired is delivered, however late the payment. */
  deliver(player, row, _times, instance) {
    const gift = open(player, row, instance);
    must(gift, '礼包已过期');
    gift.isCharge = true;
    give(player, limitGiftRewards(row, gift.heroId));
    if (row.next) offer(player, ShopItemJson.getData(row.next), gift.heroId);
  },
});

/** Limited gifts: each is offered for a day when the player reaches a milestone. */
export const limitGifts: Feature = {
  state: (player) => ({ growthGiftList: { list: own(player).gifts } }),
  onGain: offerForGain,
  afterRequest(player) {
    offerForGrowth(player);
    return undefined;
  },
};
