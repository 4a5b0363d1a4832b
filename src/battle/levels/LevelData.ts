import { chance } from '../core/chance.ts';

/** The configuration of a run's level, and its current floor. */
export class LevelData_Base {
  id = 1;
  /** The floor, or the turn in modes without floors; from 1. */
  currentLevel = 1;
  totalLevel = 1;
  bossId = 0;
  boss_hp = 0;
  hp_start = 0;
  hp_end = 0;
  attack_start = 0;
  attack_end = 0;
  /** Rounds of bonus choices left before the first volley. */
  challenge_bonus_time = 0;
  challenge_bonus_maxtime = 0;

  /** Interpolates linearly between the first floor's value and the last floor's. */
  interpolate(start: number, end: number): number {
    return Math.ceil(start + ((end - start) / Math.max(1, this.totalLevel - 1)) * (this.currentLevel - 1));
  }
}

/** Picks a random entry by weight. */
export function pickWeighted<T extends { weight: number }>(list: readonly T[]): T | undefined {
  let rest = chance.roll() * list.reduce((sum, one) => sum + one.weight, 0);
  for (const one of list) {
    rest -= one.weight;
    if (rest <= 0) return one;
  }
  return list.at(-1);
}
