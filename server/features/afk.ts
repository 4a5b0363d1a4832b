/*
 * Pays idle loot for the time since `claimAt` and, separately, one run's loot per sweep. Both use
 * the newest stage and the card privileges as they are at the request, so a stage reached just
 * before a claim decides the loot for the whole time away. Claiming moves `claimAt` to now;
 * sweeping leaves it alone and counts towards a daily limit that `newDay` resets.
 */
import { EItemID } from '#shell/data/ItemConst';
import type { EVipPrivilege } from '#shell/data/ShopConst';
import { HOUR } from '#shell/rules/durations';
import { idleLoot } from '#shell/rules/idleLoot';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give, take } from './items.ts';
import { privilege } from './monthlyCards.ts';
import { newestStage } from './stage.ts';

const own = section('afk', (player) => ({ claimAt: player.now, sweep: 0 }));

const cardsOf = (player: Player) => (kind: EVipPrivilege) => privilege(player, kind);

/** The loot of a number of steps in the newest chapter. */
const loot = (player: Player, steps: number): ItemCount[] =>
  idleLoot.of(newestStage(player), steps).map(([item, count]) => [item, Math.floor(count)]);

function gathered(player: Player): ItemCount[] {
  // Time beyond the cap earns nothing, and an unfinished step is not paid: 1000 seconds at 300 a
  // step make 3 steps, before the bonus.
  const seconds = Math.min(player.now - own(player).claimAt, idleLoot.mostHours(cardsOf(player)) * HOUR);
  return loot(player, idleLoot.withBonus(Math.floor(seconds / idleLoot.stepSeconds()), cardsOf(player)));
}

function clientState(player: Player) {
  const rewardItems = gathered(player).map(([id, num]) => ({ id, num }));
  return { afkResult: { ...own(player), maxStage: newestStage(player), rewardItems } };
}

/** Idle rewards, gathered while the player is away, and sweeps, which yield one run's loot at once. */
export const afk: Feature = {
  state: clientState,

  newDay(player) {
    own(player).sweep = 0;
  },

  routes: {
    'GET afk': clientState,

    'POST afk'(player) {
      must(player.now - own(player).claimAt >= idleLoot.shortestClaim(), '游历时间不足');
      // Must precede the change of `claimAt`, after which no time would have passed.
      const found = gathered(player);
      own(player).claimAt = player.now;
      give(player, found);
      return clientState(player);
    },

    'POST afk/sweep'(player) {
      must(own(player).sweep < idleLoot.sweepsADay(cardsOf(player)), '今日次数已用完');
      // Too little stamina ends the request here, before the sweep is counted.
      take(player, EItemID.STAMINA, idleLoot.sweepCost());
      own(player).sweep++;
      give(player, loot(player, idleLoot.stepsOfRun()));
      return clientState(player);
    },
  },
};
