import type { RewardEntry } from '#shell/data/RewardEntry';
import type { ItemCount } from '#shell/tables/ItemCount';

export enum EClaimState {
  running = 0,
  claimable = 1,
  claimed = 2,
}

/** A reward that can be claimed once its progress reaches a goal. The server counts the progress. */
export class Claimable {
  /** May exceed the target. */
  progress = 0;
  readonly rewards: RewardEntry[];
  private isClaimed = false;

  constructor(
    readonly id: number,
    private readonly goal: number,
    items: readonly ItemCount[],
  ) {
    this.rewards = items.map(([id, num]) => ({ id, num }));
  }

  get state(): EClaimState {
    if (this.isClaimed) return EClaimState.claimed;
    return this.progress < this.goal ? EClaimState.running : EClaimState.claimable;
  }

  setProgress(progress: number): void {
    this.progress = progress;
  }

  setRecive(): void {
    this.isClaimed = true;
  }
}

export const isClaimable = ({ state }: Claimable): boolean => state === EClaimState.claimable;
