import { EShopType } from '#shell/data/ShopConst';
import { DAY } from '#shell/rules/durations';
import { FREE, FUNDS, fundSteps, hasNextRound, PAID } from '#shell/rules/funds';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { nextMidnight } from '../World.ts';
import { counted } from './counts.ts';
import { give } from './items.ts';
import { ELetter, sendMail } from './mail.ts';
import { sell } from './shop.ts';
import { mustBeUnlocked } from './unlocks.ts';

/** The length of a timed fund's round, in seconds. */
const ROUND = 30 * DAY;
const TYPES = Object.keys(FUNDS).map(Number);

interface Fund {
  round: number;
  /** 0 for a fund without a time limit. */
  endTime: number;
  /** The fund's counter at the start of the round. */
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

/** Marks the reached steps of a track as claimed, up to the step `upTo`, and returns their rewards. */
function claim(player: Player, type: number, track: number, upTo = Number.POSITIVE_INFINITY): ItemCount[] {
  const fund = own(player)[type];
  if (!fund || (track !== FREE && !(track === PAID && fund.isBuy))) return [];
  const claimed = track === PAID ? fund.advanced : fund.reward;
  const progress = sumOf(player, type) - fund.before;
  const steps = fundSteps(type, fund.round).filter(
    ({ id, target }) => id <= upTo && target <= progress && !claimed.includes(id),
  );
  claimed.push(...steps.map(({ id }) => id));
  return steps.flatMap(({ reward, buyReward = [] }) => (track === PAID ? buyReward : reward));
}

function mustBeOpen(player: Player, type: number): void {
  const rules = FUNDS[type];
  must(rules, '请求无法识别');
  mustBeUnlocked(player, rules.foundSysId);
}

sell([EShopType.fund], {
  byInstance: true,
  check(player, { special: type = 0 }) {
    mustBeOpen(player, type);
    const fund = own(player)[type];
    must(fund && !fund.isBuy && (fund.endTime === 0 || fund.endTime > player.now), '基金已购买或已结束');
  },
  deliver(player, { special: type = 0 }) {
    const fund = own(player)[type];
    if (fund) fund.isBuy = true;
  },
});

/** Growth funds: reward steps for the player's progress, with a second track for players who buy the pass. */
export const funds: Feature = {
  state(player) {
    const fundMap = Object.fromEntries(
      Object.entries(own(player)).map(([type, { before, ...fund }]) => [
        type,
        { ...fund, record: { 0: sumOf(player, Number(type)) - before } },
      ]),
    );
    return { fundMap: { fundMap } };
  },

  /** Mails the unclaimed rewards of a round that has ended. */
  newDay(player) {
    const state = own(player);
    const items: ItemCount[] = [];
    for (const [key, fund] of Object.entries(state)) {
      const type = Number(key);
      if (fund.endTime === 0 || fund.endTime > player.now) continue;
      items.push(...claim(player, type, FREE), ...claim(player, type, PAID));
      if (hasNextRound(type, fund.round)) state[type] = begin(player, type, fund.round + 1);
      else fund.reward = fund.advanced = fundSteps(type, fund.round).map(({ id }) => id);
    }
    if (items.length > 0) sendMail(player, ELetter.unclaimedRewards, { items });
  },

  routes: {
    /** Claims all reached steps of one track up to `maxTaskId`. */
    'POST fund/reward'(player, { fundType: type = 0, freeOrPaid = FREE, maxTaskId = 0 }) {
      mustBeOpen(player, type);
      const items = claim(player, type, freeOrPaid, maxTaskId);
      must(items.length > 0, '奖励不可领取');
      give(player, items);
      return undefined;
    },
  },
};
