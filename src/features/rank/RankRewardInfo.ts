import type { game } from '#proto';
import type { RankRewardRow } from '#shell/tables/RankRewardJson';
import { RankManager } from './RankManager.ts';

export enum ERankRewardState {
  unreached = 0,
  claimable = 1,
  claimed = 2,
}

/** A milestone reward, which every player can claim once after anybody on the server has reached its target. */
export class RankRewardInfo {
  _maxScore = 0;
  _isRecived = false;

  constructor(readonly c: RankRewardRow) {}

  get state(): ERankRewardState {
    if (this._maxScore < this.c.target) return ERankRewardState.unreached;
    return this._isRecived ? ERankRewardState.claimed : ERankRewardState.claimable;
  }

  /** The first player to reach the target. Known only after `reqFirstReach`. */
  get user(): game.RankFirstReachUser | undefined {
    return RankManager.getInstance().getFirstReack(this.c.rankId, this.c.target);
  }
}
