import { EShopType } from '#shell/data/ShopConst';
import { DAY } from '#shell/rules/durations';
import { starterGiftDays, starterGiftIds } from '#shell/rules/giftPeriods';
import { SysJson } from '#shell/tables/SysJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { give } from './items.ts';
import { boughtOf, sell } from './shop.ts';
import { claimRoute, noClaims, TaskFamily } from './TaskFamily.ts';

const DAYS = 7;
/** The row of the table `Sys` with each day's sign-in reward. */
const SIGN_IN = 20;

const own = section('newcomers', (player) => ({
  claims: noClaims(),
  /** The midnight after the seventh day. */
  endTime: nextMidnight(player.now) + (DAYS - 1) * DAY,
  /** The number of days signed in, and whether today is one of them. */
  signedIn: 0,
  isSignedToday: false,
}));

/** The day of the programme, from 1; 0 when it is over. */
function today(player: Player): number {
  const left = own(player).endTime - player.now;
  return left > 0 ? DAYS - Math.floor(left / DAY) : 0;
}

const family = new TaskFamily(3, 'ever', (player) => own(player).claims, today);

/** The current round of starter gifts and its end; the gifts change once during the programme. */
function giftRound(player: Player): { round: number; endTime: number } {
  const lengths = starterGiftDays();
  let endTime = own(player).endTime - DAYS * DAY;
  let round = 0;
  while (round < lengths.length && (round === 0 || player.now >= endTime)) endTime += DAY * (lengths[round++] ?? 0);
  return { round, endTime };
}

sell([EShopType.new_player_li_bao], {
  check(player, { id }) {
    const { round, endTime } = giftRound(player);
    must(starterGiftIds(round).includes(id) && player.now < endTime, '商品已下架');
  },
});

/** The sign-in day on offer. It advances only after a sign-in, so no day can be missed. */
function signDay(player: Player): number {
  const { signedIn, isSignedToday } = own(player);
  return Math.min(DAYS, signedIn + (isSignedToday ? 0 : 1));
}

/** The programme of an account's first seven days: tasks with chests, starter gifts and a seven-day sign-in. */
export const newcomers: Feature = {
  state: (player) => ({
    sevenDayTask: { ...family.state(player), endTime: own(player).endTime },
    starterGift: { ...giftRound(player), record: boughtOf(player, EShopType.new_player_li_bao) },
    sevenSign: {
      day: signDay(player),
      claimedDay: Array.from({ length: own(player).signedIn }, (_, i) => i + 1),
    },
  }),

  newDay(player) {
    own(player).isSignedToday = false;
  },

  routes: {
    'POST seven-day/reward': claimRoute([family], 'claimTask'),
    'POST seven-day/activity-reward': claimRoute([family], 'claimChest'),

    'POST seven-sign/reward'(player, { day = 0 }) {
      const state = own(player);
      must(day === signDay(player) && day > state.signedIn, '今日已签到');
      state.signedIn = day;
      state.isSignedToday = true;
      give(player, SysJson.getData(SIGN_IN)?.arr3?.[day - 1] ?? []);
      return undefined;
    },
  },
};
