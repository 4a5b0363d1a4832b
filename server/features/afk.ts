import { EItemID } from '#shell/data/ItemConst';
import { EVipPrivilege } from '#shell/data/ShopConst';
import type { ItemCount } from '#shell/tables/ItemCount';
import { StageDropJson } from '#shell/tables/StageDropJson';
import { SysJson } from '#shell/tables/SysJson';
import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give, take } from './items.ts';
import { privilege } from './monthlyCards.ts';
import { newestStage } from './stage.ts';

const constant = (position: number) => SysJson.int(8, position);
const step = () => constant(0);
const sweepsADay = (player: Player) => constant(1) + privilege(player, EVipPrivilege.addSweep);
const mostHours = (player: Player) => (constant(2) * (100 + privilege(player, EVipPrivilege.addTansuoTime))) / 100;
const sweepCost = () => constant(3);
const shortestClaim = () => constant(4);
/** The loot of a whole run is gathered in so many steps. */
const stepsOfRun = () => constant(5);

const own = section('afk', (player) => ({ claimAt: player.now, sweep: 0 }));

/** Loot of the newest chapter, gathered over so many steps. */
function loot(player: Player, steps: number): ItemCount[] {
  const row = StageDropJson.getData(newestStage(player));
  if (!row) return [];
  const whole: ItemCount[] = [
    [EItemID.HeroUpCoin, row.total_songguo],
    [EItemID.BLUECOIN, row.total_lankuang],
    [EItemID.EXP, row.total_exp],
    [EItemID.GOLD, row.total_gold],
  ];
  return whole.map(([item, count]) => [item, Math.floor((count * steps) / stepsOfRun())]);
}

function gathered(player: Player): ItemCount[] {
  const seconds = Math.min(player.now - own(player).claimAt, mostHours(player) * 3600);
  return loot(player, (Math.floor(seconds / step()) * (100 + privilege(player, EVipPrivilege.addTansuo))) / 100);
}

function clientState(player: Player) {
  const rewardItems = gathered(player).map(([id, num]) => ({ id, num }));
  return { afkResult: { ...own(player), maxStage: newestStage(player), rewardItems } };
}

/** What the heroes gather while the player is away, and sweeps, which gather a run's loot at once. */
export const afk: Feature = {
  state: clientState,

  newDay(player) {
    own(player).sweep = 0;
  },

  routes: {
    'GET afk': clientState,

    'POST afk'(player) {
      must(player.now - own(player).claimAt >= shortestClaim(), '游历时间不足');
      const found = gathered(player);
      own(player).claimAt = player.now;
      give(player, found);
      return clientState(player);
    },

    'POST afk/sweep'(player) {
      must(own(player).sweep < sweepsADay(player), '今日次数已用完');
      take(player, EItemID.STAMINA, sweepCost());
      own(player).sweep++;
      give(player, loot(player, stepsOfRun()));
      return clientState(player);
    },
  },
};
