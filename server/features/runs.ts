import type { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { SysJson } from '#shell/tables/SysJson';
import type { Handler } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { must } from '../Refusal.ts';
import { take } from './items.ts';

const MOST_SEED = 233279;

/** For the streams of a run; never 0, which stands for none. */
export const drawSeed = (player: Player): number => player.world.draw(1, MOST_SEED);

/** After the result: a device that never heard the answer must not go on with a run that is over. */
export const NO_SEEDS = { dropSeed: 0, monsterSeed: 0 };

/** Once a run, for diamonds or after an ad. */
export function revival(runOf: (player: Player) => { revived: boolean } | null): Handler<game.ReqRevival> {
  return (player, { reType }) => {
    const run = runOf(player);
    must(run && !run.revived, '本次战斗不能再复活');
    must(reType === 1 || reType === 2, '请求无法识别');
    if (reType === 1) take(player, EItemID.DIAMOND, SysJson.int(5, 1));
    run.revived = true;
    return undefined;
  };
}
