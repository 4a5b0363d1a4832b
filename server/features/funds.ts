import { game } from '#proto';
import { EShopType } from '#shell/data/ShopConst';
import { FUNDS, fundSteps, hasNextRound } from '#shell/rules/funds';
import { type Feature, post } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { counted } from './counts.ts';
import { give } from './items.ts';
import { sell } from './shop.ts';

/** Seconds that a round of a fund lasts. */
const ROUND = 30 * 86400;
const TYPES = Object.keys(FUNDS).map(Number);
const [FREE, PAID] = [0, 1];

interface Fund {
  round: number;
  /** 0 for one that lasts for ever. */
  endTime: number;
  /** What was counted before the round began. */
  before: number;
  reward: number[];
  advanced: number[];
  isBuy: boolean;
}

const own = section(
  'funds',
  (player): Record<number, Fund> => Object.fromEntries(TYPES.map((type) => [type, begin(player, type, 1)])),
);

const sumOf = (player: Player, type: number): number => counted(player, FUNDS[type]?.counts ?? 0, 'ever');

function begin(player: Player, type: number, round: number): Fund {
  const isTimed = FUNDS[type]?.windows !== undefined;
  const time = isTimed
    ? { endTime: nextMidnight(player.now) + ROUND, before: sumOf(player, type) }
    : { endTime: 0, before: 0 };
  return { round, ...time, reward: [], advanced: [], isBuy: false };
}

sell([EShopType.fund], {
  byInstance: true,
  check(player, { special: type = 0 }) {
    const fund = own(player)[type];
    must(fund && !fund.isBuy && (fund.endTime === 0 || fund.endTime > player.now), '基金已购买或已结束');
  },
  deliver(player, { special: type = 0 }) {
    const fund = own(player)[type];
    if (fund) fund.isBuy = true;
  },
});

/** Ladders of rewards for what the player does; who buys the pass of one is rewarded twice. */
export const funds: Feature = {
  tell(player) {
    const fundMap = Object.fromEntries(
      Object.entries(own(player)).map(([type, { before, ...fund }]) => [
        type,
        { ...fund, record: { 0: sumOf(player, Number(type)) - before } },
      ]),
    );
    return { fundMap: { fundMap } };
  },

  newDay(player) {
    const state = own(player);
    for (const [key, fund] of Object.entries(state)) {
      const type = Number(key);
      if (fund.endTime === 0 || fund.endTime > player.now || !hasNextRound(type, fund.round)) continue;
      state[type] = begin(player, type, fund.round + 1);
    }
  },

  routes: {
    /** Everything on one track up to a step. */
    'POST fund/reward': post(game.ReqFundReward, (player, { fundType: type = 0, freeOrPaid = FREE, maxTaskId = 0 }) => {
      const fund = own(player)[type];
      must(fund && (freeOrPaid === FREE || (freeOrPaid === PAID && fund.isBuy)), '奖励不可领取');
      const claimed = freeOrPaid === PAID ? fund.advanced : fund.reward;
      const progress = sumOf(player, type) - fund.before;
      const steps = fundSteps(type, fund.round).filter(
        ({ id, target }) => id <= maxTaskId && target <= progress && !claimed.includes(id),
      );
      must(steps.length > 0, '奖励不可领取');
      claimed.push(...steps.map(({ id }) => id));
      give(
        player,
        steps.flatMap(({ reward, buyReward = [] }) => (freeOrPaid === PAID ? buyReward : reward)),
      );
      return undefined;
    }),
  },
};
