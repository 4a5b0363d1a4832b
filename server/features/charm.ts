import { EItemID } from '#shell/data/ItemConst';
import { BALL, holdPoints, runSection } from './events.ts';

/** What the player is worth at the ball: the draw brings it, the pass and the rank go by it. */
export const charm = runSection(BALL, 'charm', () => ({
  count: 0,
  /** When it came to that, for of two who have the same the earlier one is ahead. */
  since: 0,
}));

holdPoints(
  EItemID.MeiliScore,
  (player) => charm(player).count,
  (player, count) => {
    const own = charm(player);
    own.count += count;
    own.since = player.now;
  },
);
