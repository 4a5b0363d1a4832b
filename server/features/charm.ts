import { EItemID } from '#shell/data/ItemConst';
import { BALL, registerPoints, runSection } from './events.ts';

/** The player's score at the ball. It is won in the draw; the pass and the ranking depend on it. */
export const charm = runSection(BALL, 'charm', () => ({
  count: 0,
  /** When the score last changed, in server seconds. */
  since: 0,
}));

registerPoints(
  EItemID.MeiliScore,
  (player) => charm(player).count,
  (player, count) => {
    const own = charm(player);
    own.count += count;
    own.since = player.now;
  },
);
