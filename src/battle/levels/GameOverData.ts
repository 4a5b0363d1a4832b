import type { RewardEntry } from '#shell/data/RewardEntry';

/** What a mode knows about a finished run before the server has answered. */
export interface RunSummary {
  isWin: 0 | 1;
  stage?: number;
  /** The floor or turn reached. */
  level?: number;
  /** Chapters: the run was on the newest chapter and, for a win, another one follows. */
  isMaxStage?: boolean;
  /** Daily clear: the volleys used. */
  round?: number;
  /** Ranked match: the damage dealt, and the tier, group rank and best damage before the match. */
  damage?: number;
  rank?: number;
  oldIndex?: number;
  oldMaxDmg?: number;
}

/** The data of a result panel. */
export interface GameOverData extends RunSummary {
  /** The player's level and experience before the settlement. */
  lv?: number;
  exp?: number;
  /** What the server paid. */
  rewards: RewardEntry[];
  /** Ranked match: the group rank after the match. */
  newIndex?: number;
  /** Set by the panel once an advertisement has doubled the rewards, in case it is opened again. */
  isDoubled?: boolean;
}
