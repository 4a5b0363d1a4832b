import type { Feature } from '../Feature.ts';
import { type Player, section } from '../Player.ts';
import { powerScore } from '../strength.ts';

const own = section('power', () => ({ score: 0 }));

/** The power score as last sent to the client. */
export const lastPower = (player: Player): number => own(player).score;

/** The power score, computed from the strength of all features. */
export const power: Feature = {
  state(player) {
    const combat = powerScore(player.features.flatMap((feature) => feature.strength?.(player) ?? []));
    own(player).score = combat;
    return { combat };
  },
};
