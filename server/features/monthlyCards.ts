import { EShopCardId, type EVipPrivilege } from '#shell/data/ShopConst';
import { DAY } from '#shell/rules/durations';
import { privilegeOf } from '#shell/rules/privileges';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ShopItemJson, type ShopItemRow } from '#shell/tables/ShopItemJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { nextMidnight } from '../World.ts';
import { ELetter, sendMail } from './mail.ts';

interface Card {
  endsAt: number;
  /** When the next daily gift is due. */
  giftAt: number;
}

const own = section('monthlyCards', () => ({}) as Record<number, Card>);

/** Sum of a privilege over the active cards. */
export function privilege(player: Player, kind: EVipPrivilege): number {
  const active = Object.entries(own(player)).filter(([, { endsAt }]) => endsAt > player.now);
  return privilegeOf(
    active.flatMap(([id]) => ShopItemJson.getData(Number(id)) ?? []),
    kind,
  );
}

/** Starts a card now, or extends it when it is still active. */
export function extendCard(player: Player, { id, special: days = 0 }: ShopItemRow): void {
  const cards = own(player);
  const running = cards[id];
  const isActive = running !== undefined && running.endsAt > player.now;
  cards[id] = {
    endsAt: (isActive ? running.endsAt : player.now) + days * DAY,
    giftAt: isActive ? running.giftAt : player.now,
  };
  sendGifts(player);
}

/** Mails the daily gifts that are due, in one letter per card. A card of thirty days brings thirty gifts. */
function sendGifts(player: Player): void {
  for (const [id, card] of Object.entries(own(player))) {
    const row = ShopItemJson.getData(Number(id));
    let days = 0;
    for (; card.giftAt <= Math.min(player.now, card.endsAt - DAY); days++) card.giftAt = nextMidnight(card.giftAt);
    const items = (row?.daily_gift ?? []).map(([item, count]): ItemCount => [item, count * days]);
    if (row && days > 0) sendMail(player, ELetter.cardGift, { items, params: [row.name] });
  }
}

/** Monthly cards: a daily gift, and privileges in other features. */
export const monthlyCards: Feature = {
  state: (player) => ({
    monthlyCard: {
      normalEndTime: own(player)[EShopCardId.normal]?.endsAt ?? 0,
      superEndTime: own(player)[EShopCardId.super]?.endsAt ?? 0,
    },
  }),
  newDay: sendGifts,
};
