import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';

export enum EFoundState {
  tooEarly = 0,
  waiting = 1,
  claimed = 2,
}

/** One step of a reward ladder (a growth fund or an activity's pass): a free reward, and more for owners of the pass. */
export interface LadderStep {
  readonly c: OftenTaskRow;
  /** State of the free reward. */
  readonly state: EFoundState;
  /** State of the rewards that need the pass. */
  readonly buyState: EFoundState;
  readonly isBuy: boolean;
}

export const isReached = ({ state }: LadderStep): boolean => state !== EFoundState.tooEarly;

export const hasClaimable = ({ state, buyState }: LadderStep): boolean =>
  state === EFoundState.waiting || buyState === EFoundState.waiting;
