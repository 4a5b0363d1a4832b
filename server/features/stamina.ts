/*
 * Keeps each player's stamina as points plus a time, from which a refill rule works out the
 * present amount whenever it is asked for. Registering as the holder of the stamina item lets the
 * general item functions reach this state, so other features need not know how stamina grows.
 * Diamonds and advertisements add extra points within daily limits, and those counters start over
 * on a new day while the points stay.
 */
import { EItemID } from '#shell/data/ItemConst';
import { EVipPrivilege } from '#shell/data/ShopConst';
import { DOUBLINGS_A_DAY, staminaRule } from '#shell/rules/stamina';
import { ETaskCount } from '#shell/tables/OftenTaskJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { count } from './counts.ts';
import { registerHolder, take } from './items.ts';
import { privilege } from './monthlyCards.ts';
import { Refill } from './Refill.ts';

/**
 * Built anew for each use because the maximum depends on the player's monthly-card privilege.
 */
const refillOf = (player: Player): Refill =>
  new Refill(
    () => staminaRule('max') + privilege(player, EVipPrivilege.maxHp),
    () => staminaRule('secondsAPoint'),
  );

/** The two sources of extra stamina: uses per day, price in diamonds, and stamina gained. */
const BUY = {
  limit: () => staminaRule('buysADay'),
  price: () => staminaRule('price'),
  gain: () => staminaRule('forDiamonds'),
};
const WATCH = { limit: () => staminaRule('adsADay'), price: () => 0, gain: () => staminaRule('forAd') };

/** Daily limits of in-run advertisements: 0 rerolls the bonus offers (limited only per run), 1 takes all offers. */
const AD_LIMITS: Record<number, number> = { 0: Number.POSITIVE_INFINITY, 1: 3 };

/**
 * A function, so that each player and each day gets its own `dailyLimit` object instead of sharing
 * one.
 */
const today = () => ({ dailyBuy: 0, dailyAd: 0, adClaimAll: 0, dailyLimit: {} as Record<number, number> });
const own = section('stamina', (player) => ({ points: staminaRule('max'), since: player.now, ...today() }));

registerHolder(EItemID.STAMINA, {
  held: (player) => refillOf(player).grow(own(player), player.now),
  add(player, points) {
    refillOf(player).add(own(player), points, player.now);
    // The sign is turned round: a change of -5 adds 5 to the task count. Stamina from
    // 'stamina/recover' goes straight to the refill and is not counted here.
    count(player, ETaskCount.stamina, -points);
  },
});

/** Counts a doubled result, or refuses when today's limit is reached. */
export function countDoubledResult(player: Player): void {
  must(own(player).adClaimAll < DOUBLINGS_A_DAY, '今日次数已用完');
  own(player).adClaimAll++;
}

function clientState(player: Player) {
  const state = own(player);
  const { dailyBuy, dailyAd, adClaimAll, dailyLimit } = state;
  const points = refillOf(player).grow(state, player.now);
  return {
    stamina: { stamina: points, nextFullAt: refillOf(player).fullAt(state), dailyBuy, dailyAd, adClaimAll, dailyLimit },
  };
}

export const stamina: Feature = {
  state: clientState,

  newDay(player) {
    // Overwrites just the daily counters; `points` and `since` are not among them and carry over.
    Object.assign(own(player), today());
  },

  routes: {
    'GET stamina': clientState,

    'POST stamina/recover'(player, { reType }) {
      must(reType === 1 || reType === 2, '请求无法识别');
      const source = reType === 1 ? BUY : WATCH;
      const counter = reType === 1 ? 'dailyBuy' : 'dailyAd';
      must(own(player)[counter] < source.limit(), '今日次数已用完');
      own(player)[counter]++;
      take(player, EItemID.DIAMOND, source.price());
      refillOf(player).add(own(player), source.gain(), player.now);
      return undefined;
    },

    'POST daily/record'(player, { oType = 0 }) {
      const { dailyLimit } = own(player);
      const used = dailyLimit[oType] ?? 0;
      // A type without an entry has limit 0 and is refused at once, so unknown types leave no
      // record. Type 1 passes at 0, 1 and 2 uses and is refused at 3.
      must(used < (AD_LIMITS[oType] ?? 0), '今日次数已用完');
      dailyLimit[oType] = used + 1;
      return undefined;
    },
  },
};
