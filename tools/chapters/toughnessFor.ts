import type { Players } from './Players.ts';

const RUNS = 60;
/** Of them, those until the search has come near. */
const APPROACH = 25;
/** Steps of the search, as logarithms of the factor. */
const STEP = { first: 0.8, last: 0.15 };

/**
 * The factor on the hit points of a chapter's monsters with which this share of the runs is won. Each victory makes the
 * next run a little harder and each defeat easier, in such steps that they balance at that share.
 */
export async function toughnessFor(
  players: Players,
  chapter: number,
  share: number,
  seedOf: (run: number) => number,
): Promise<number> {
  let toughness = 0;
  let sum = 0;
  for (let i = 0; i < RUNS; i++) {
    const { won } = await players.play({ chapter, seed: seedOf(i), toughness: Math.exp(toughness) });
    const step = Math.max(STEP.last, STEP.first * (1 - i / APPROACH));
    toughness += won ? step * (1 - share) : -step * share;
    if (i >= APPROACH) sum += toughness;
  }
  return Math.exp(sum / (RUNS - APPROACH));
}
