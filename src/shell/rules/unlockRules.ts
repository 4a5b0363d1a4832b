import type { UnlockRule } from '../tables/SystemUnlockJson.ts';

/** Kinds of unlock rules; the kind is the first number of a rule. */
const [STAGE, LEVEL] = [1, 2];
export const SERVER_DAY = 3;

export interface Progress {
  /** The highest chapter reached, and the highest floor reached in it. */
  stage: number;
  floor: number;
  level: number;
  /** The day on which the server opened is day 1. */
  serverDay: number;
}

export function meetsRule(progress: Progress, [kind, value = 0, floor = 0]: UnlockRule): boolean {
  if (kind === STAGE) return progress.stage > value || (progress.stage === value && progress.floor >= floor);
  if (kind === LEVEL) return progress.level >= value;
  if (kind === SERVER_DAY) return progress.serverDay >= value;
  return true;
}
