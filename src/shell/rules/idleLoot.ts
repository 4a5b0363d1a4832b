import { EItemID } from '../data/ItemConst.ts';
import { EVipPrivilege } from '../data/ShopConst.ts';
import type { ItemCount } from '../tables/ItemCount.ts';
import { StageDropJson } from '../tables/StageDropJson.ts';
import { SysJson } from '../tables/SysJson.ts';

/** Returns the sum of a privilege over the player's active monthly cards. */
type Privilege = (kind: EVipPrivilege) => number;

const constant = (position: number): number => SysJson.int(8, position);

/** The loot that the heroes gather while the player is away, and the sweeps that yield one run's loot at once. */
export const idleLoot = {
  /** The loot grows in steps of this many seconds. */
  stepSeconds: (): number => constant(0),
  sweepsADay: (privilege: Privilege): number => constant(1) + privilege(EVipPrivilege.addSweep),
  mostHours: (privilege: Privilege): number => (constant(2) * (100 + privilege(EVipPrivilege.addTansuoTime))) / 100,
  /** In stamina. */
  sweepCost: (): number => constant(3),
  /** The least number of seconds between two claims. */
  shortestClaim: (): number => constant(4),
  /** The number of steps that yield the loot of one whole run. */
  stepsOfRun: (): number => constant(5),

  /** The number of steps with the monthly cards' bonus added. */
  withBonus: (steps: number, privilege: Privilege): number =>
    (steps * (100 + privilege(EVipPrivilege.addTansuo))) / 100,

  /** The loot of a number of steps in a chapter, not rounded. */
  of(chapter: number, steps: number): ItemCount[] {
    const row = StageDropJson.getData(chapter);
    if (!row) return [];
    const run: ItemCount[] = [
      [EItemID.HeroUpCoin, row.total_songguo],
      [EItemID.BLUECOIN, row.total_lankuang],
      [EItemID.EXP, row.total_exp],
      [EItemID.GOLD, row.total_gold],
    ];
    return run.map(([item, count]) => [item, (count * steps) / idleLoot.stepsOfRun()]);
  },
};
