import type { Players } from './Players.ts';

const RUNS = 60;
/** Number of initial runs in which the search only approaches the result. */
const APPROACH = 25;
/** Steps of the search, as logarithms of the factor. */
const STEP = { first: 0.8, last: 0.15 };

/**
 * Finds the factor on a chapter's monster hit points at which this fraction of the runs is won. Each victory makes the
 * next run a little harder and each defeat easier, by steps that balance at that fraction.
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
