import type { LadderStep } from '#features/common/ladder/LadderStep';
import { EFoundState } from '#features/common/ladder/LadderStep';
import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';
import type { SubActivityZhanlingInfo } from './SubActivityZhanlingInfo.ts';

/** A step of an activity's battle pass. */
export class ActivityZhanlingItemInfo implements LadderStep {
  constructor(
    readonly c: OftenTaskRow,
    readonly pass: SubActivityZhanlingInfo,
  ) {}

  get isBuy(): boolean {
    return this.pass.isBuy;
  }

  get state(): EFoundState {
    return this.stateOf(true, this.pass.p?.free);
  }

  get buyState(): EFoundState {
    return this.stateOf(this.isBuy, this.pass.p?.advanced);
  }

  /** The server sends only the id of the last claimed step; all steps before it are claimed too. */
  private stateOf(isOpen: boolean, lastClaimed = 0): EFoundState {
    if (this.c.id <= lastClaimed) return EFoundState.claimed;
    return isOpen && this.pass.progress >= this.c.target ? EFoundState.waiting : EFoundState.tooEarly;
  }
}
