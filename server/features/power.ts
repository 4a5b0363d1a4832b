import type { Feature } from '../Feature.ts';
import type { Player } from '../Player.ts';
import { powerScore } from '../strength.ts';

/** The power score, of what all the features add. */
export const power = (features: readonly Feature[]): Feature => ({
  tell: (player: Player) => ({ combat: powerScore(features.flatMap((feature) => feature.strength?.(player) ?? [])) }),
});
