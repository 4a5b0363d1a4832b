import type { game } from '#proto';
import type { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { revivePrice } from '#shell/rules/modes';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Feature, Handler } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { must } from '../Refusal.ts';
import { give, take } from './items.ts';
import { countDoubledResult } from './stamina.ts';

const MOST_SEED = 233279;
/** The items that an advertisement pays a second time. */
const DOUBLED = [EItemID.BLUECOIN, EItemID.HeroUpCoin];

const own = section('lastRun', () => ({ id: 0, mode: '', stage: 0, isSettled: false, revival: 0 }));

/** Reports the last run of any mode, so that a restarted client knows whether its entry or its result arrived. */
export const runs: Feature = { state: (player) => ({ runInfo: own(player) }) };

export function openRun(player: Player, mode: EGame_StageType, stage: number): void {
  const run = own(player);
  Object.assign(run, { id: run.id + 1, mode, stage, isSettled: false, revival: 0 });
}

export function closeRun(player: Player, mode: EGame_StageType): void {
  const run = own(player);
  // A run that was entered before this section existed has no mode.
  if (run.mode === mode || run.mode === '') run.isSettled = true;
}

/** A seed for one of a run's random streams; never 0, which means "no run". */
export const drawSeed = (player: Player): number => player.world.draw(1, MOST_SEED);

/** Set after the result, so that a client that missed the reply does not resume the run. */
export const NO_SEEDS = { dropSeed: 0, monsterSeed: 0 };

/** Grants one revive per run, for diamonds or after an advertisement. */
export function revival(runOf: (player: Player) => { revived: boolean } | null): Handler<game.ReqRevival> {
  return (player, { reType }) => {
    const run = runOf(player);
    must(run && !run.revived, '本次战斗不能再复活');
    must(reType === 1 || reType === 2, '请求无法识别');
    if (reType === 1) take(player, EItemID.DIAMOND, revivePrice());
    run.revived = true;
    own(player).revival = reType;
    return undefined;
  };
}

/** The part of a run's loot that an advertisement can double. */
export const doublingOf = (loot: readonly ItemCount[]): ItemCount[] => loot.filter(([item]) => DOUBLED.includes(item));

/** Pays a mode's `doubling` once, within the daily limit that all modes share. */
export function adDoubling(stateOf: (player: Player) => { doubling: ItemCount[] }): Handler<null> {
  return (player) => {
    const state = stateOf(player);
    must(state.doubling.length > 0, '没有可翻倍的奖励');
    countDoubledResult(player);
    give(player, state.doubling);
    state.doubling = [];
    return undefined;
  };
}
