import { chance } from '../core/chance.ts';

/** The level that a run plays, and where it stands. */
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
  /** Bonuses to choose before the first volley. */
  challenge_bonus_time = 0;
  challenge_bonus_maxtime = 0;

  /** A value that grows in a straight line from the first floor to the last. */
  grown(start: number, end: number): number {
    return Math.ceil(start + ((end - start) / Math.max(1, this.totalLevel - 1)) * (this.currentLevel - 1));
  }
}

/** Draws by weight; the last one when the weights run out. */
export function pickWeighted<T extends { weight: number }>(list: readonly T[]): T | undefined {
  let rest = chance.roll() * list.reduce((sum, one) => sum + one.weight, 0);
  for (const one of list) {
    rest -= one.weight;
    if (rest <= 0) return one;
  }
  return list.at(-1);
}
