import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { powerScore } from '../strength.ts';

const own = section('power', () => ({ score: 0 }));

/** As the player was told it last. */
export const lastPower = (player: Player): number => own(player).score;

/** The power score, of what all the features add. */
export const power: Feature = {
  state(player) {
    const combat = powerScore(player.features.flatMap((feature) => feature.strength?.(player) ?? []));
    own(player).score = combat;
    return { combat };
  },
};
