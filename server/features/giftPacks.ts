/*
 * Sells packs whose choice changes by period. The days counted from the player's stored start
 * select the current goods, and both the purchase check and the client state read that same
 * selection. The day change clears the daily purchases, and the weekly ones once the stored week
 * end is reached.
 */
import { EShopType } from '#shell/data/ShopConst';
import { DAY } from '#shell/rules/durations';
import { periodGoods } from '#shell/rules/giftPeriods';
import { ShopItemJson } from '#shell/tables/ShopItemJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { bought, boughtOf, resetPurchases, sell } from './shop.ts';

const { daily_li_bao, weekly_li_bao, chapter_li_bao } = EShopType;

const own = section('giftPacks', (player) => ({
  since: nextMidnight(player.now) - DAY,
  weekEnds: nextMonday(player.now),
}));

function nextMonday(seconds: number): number {
  // The search starts at the coming midnight, so a Monday yields the Monday a week later, and a
  // Sunday the very next midnight.
  let day = nextMidnight(seconds);
  while (new Date(day * 1000).getDay() !== 1) day = nextMidnight(day);
  return day;
}

const periods = (player: Player) => {
  // Rounding keeps the count whole if a clock change makes a day an hour shorter or longer.
  const days = Math.round((player.today - own(player).since) / DAY);
  return { daily: periodGoods(daily_li_bao, days), weekly: periodGoods(weekly_li_bao, days) };
};

const kinds = { daily: daily_li_bao, weekly: weekly_li_bao };

for (const [name, type] of Object.entries(kinds) as [keyof typeof kinds, EShopType][]) {
  sell([type], {
    check: (player, { id }) => must(periods(player)[name].ids.includes(id), '商品已下架'),
  });
}
sell([chapter_li_bao]);

/** Daily, weekly and chapter gift packs. The first packs of each period are free. */
export const giftPacks: Feature = {
  state(player) {
    const { daily, weekly } = periods(player);
    const chapters = ShopItemJson.getDatasByType(chapter_li_bao);
    return {
      dailyGift: { round: daily.round, endTime: nextMidnight(player.today), record: boughtOf(player, daily_li_bao) },
      weeklyGift: { round: weekly.round, endTime: own(player).weekEnds, record: boughtOf(player, weekly_li_bao) },
      chapterGiftList: { list: chapters.map(({ id }) => ({ shopItemId: id, claimed: bought(player, id) > 0 })) },
    };
  },

  newDay(player) {
    const state = own(player);
    resetPurchases(player, daily_li_bao);
    // Testing the stored end instead of the weekday means a Monday without a call is made up for
    // by the next one.
    if (player.now < state.weekEnds) return;
    state.weekEnds = nextMonday(player.now);
    resetPurchases(player, weekly_li_bao);
  },
};
