import type { game } from '#proto';
import type { RankRewardRow } from '#shell/tables/RankRewardJson';
import { RankManager } from './RankManager.ts';

export enum ERankRewardState {
  unreached = 0,
  claimable = 1,
  claimed = 2,
}

/** What everybody gets once when the first player of the server reaches a target. */
export class RankRewardInfo {
  _maxScore = 0;
  _isRecived = false;

  constructor(readonly c: RankRewardRow) {}

  get state(): ERankRewardState {
    if (this._maxScore < this.c.target) return ERankRewardState.unreached;
    return this._isRecived ? ERankRewardState.claimed : ERankRewardState.claimable;
  }

  /** Who was first, as far as it was asked for. */
  get user(): game.RankFirstReachUser | undefined {
    return RankManager.getInstance().getFirstReack(this.c.rankId, this.c.target);
  }
}
