/*
 * Derives the state of the free and the paid track of one step by comparing its table row with the
 * pushed fund; without a fund the progress is 0 and nothing is bought or claimed.
 */
import { EFoundState, type LadderStep } from '#features/common/ladder/LadderStep';
import type { game } from '#proto';
import type { OftenTaskRow } from '#shell/tables/OftenTaskJson';

/** A step of a growth fund. */
export class FoundTaskInfo implements LadderStep {
  constructor(
    readonly c: OftenTaskRow,
    private readonly fund: game.Fund | undefined,
  ) {}

  get progress(): number {
    return Object.values(this.fund?.record ?? {}).at(-1) ?? 0;
  }

  get isBuy(): boolean {
    return this.fund?.isBuy ?? false;
  }

  get state(): EFoundState {
    // Tested before the progress, so a claimed step stays claimed whatever the progress is.
    if (this.fund?.reward.includes(this.c.id)) return EFoundState.claimed;
    return this.progress >= this.c.target ? EFoundState.waiting : EFoundState.tooEarly;
  }

  get buyState(): EFoundState {
    if (this.fund?.advanced.includes(this.c.id)) return EFoundState.claimed;
    return this.isBuy && this.progress >= this.c.target ? EFoundState.waiting : EFoundState.tooEarly;
  }
}
