/*
 * Holds the leaderboards, first-reach records and milestone rewards, so that screens can query
 * them without waiting. Requests go out through `askGame`, while the board data comes in through
 * message handlers, which fill the maps. `parseConf` has to run first: it builds the reward lists
 * and subscribes the handlers, and `refreshRankInfo` ignores a board that has no reward list. The
 * handlers also write the top score and the claimed flag into the reward objects, whose `state` is
 * computed from these two; the badges follow from that state.
 */
import { game } from '#proto';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { RankRewardJson } from '#shell/tables/RankRewardJson';
import { EBoard } from './EBoard.ts';
import { ERankRewardState, RankRewardInfo } from './RankRewardInfo.ts';

type Done = () => void;
type Refused = (message: string) => void;

/** Request for the top 100 of all boards. */
const WHOLE = { type: 0, page: 1, size: 100 };

/**
 * A missing rank counts as 0 and so sorts to the front.
 */
const byRank = (a: game.RankUser, b: game.RankUser): number => (a.rank ?? 0) - (b.rank ?? 0);

/** The leaderboards as last pushed by the server, and their milestone rewards. */
export class RankManager {
  static getInstance(): RankManager {
    return singleton(RankManager);
  }

  /**
   * Keyed by board number, and limited to boards that have configured rewards.
   */
  private readonly _rankMap = new Map<number, game.RankObj>();
  /** By board, sorted by target. */
  private readonly _rewardListMaps = new Map<number, RankRewardInfo[]>();
  /**
   * The key joins board and target, such as `1_500`.
   */
  private readonly _firstReachMap = new Map<string, game.RankFirstReachUser>();
  /** The next push answers a request for all boards, and replaces the stored ones. */
  private _refreshReq = false;

  /**
   * Sorts a copy, which leaves the table's own row order alone. Rows are appended in ascending
   * order, so targets 500 and 100 of one board end up as 100, 500. Call it once per instance,
   * because another call would append the same rows again.
   */
  parseConf(): void {
    for (const row of [...RankRewardJson.jsonData].sort((a, b) => a.target - b.target)) {
      const list = this._rewardListMaps.get(row.rankId) ?? [];
      this._rewardListMaps.set(row.rankId, [...list, new RankRewardInfo(row)]);
    }
    netChannel.subscribeHttp(game.RankPermanent, this.refreshRankInfo, this);
    netChannel.subscribeHttp(game.RankFirstReachMap, this.refreshFirtInfo, this);
    netChannel.subscribeHttp(game.RedOfRankTop1Score, this.refreshTopScore, this);
    eventer.on(GameEvent.EVENT_DO_FIRST_REQUEST, () => this.reqRankList(), this);
  }

  clear(): void {}

  // ---- queries ------------------------------------------------------------------------------------------------------

  getRankInfo(board: EBoard): game.RankObj | undefined {
    return this._rankMap.get(board);
  }

  /**
   * A board without rewards gives an empty list, so callers can iterate without a check.
   */
  getRewardList(board: EBoard): readonly RankRewardInfo[] {
    return this._rewardListMaps.get(board) ?? [];
  }

  getFirstReack(board: EBoard, target: number): game.RankFirstReachUser | undefined {
    return this._firstReachMap.get(`${board}_${target}`);
  }

  isRankRed(board: EBoard): boolean {
    return this.getRewardList(board).some(({ state }) => state === ERankRewardState.claimable);
  }

  /** The ranked board does not count for the home button's badge. */
  isRed(): boolean {
    // While the system is closed there is no badge, even if a reward is claimable.
    return this.isOpen && [EBoard.power, EBoard.chapter, EBoard.tower].some((board) => this.isRankRed(board));
  }

  private get isOpen(): boolean {
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.Rank);
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqRankList(done?: Done, refused?: Refused): void {
    // When the system is closed nothing is sent, and neither callback runs.
    if (!this.isOpen) return;
    // Set before sending, so that the answer already finds the flag.
    this._refreshReq = true;
    askGame('POST rank-list', WHOLE, done, { refused });
  }

  reqFirstReach(done?: Done, refused?: Refused): void {
    if (this.isOpen) askGame('POST rank/first-reach', { type: 0 }, done, { refused });
  }

  /**
   * Does not mark the reward as claimed. That happens in `refreshRankInfo`, once a push lists the
   * target in `claimedList`.
   */
  reqRankReward(type: EBoard, target: number, done?: Done, refused?: Refused): void {
    askGame('POST rank/reward', { type, target }, done, { refused });
  }

  // ---- pushes -------------------------------------------------------------------------------------------------------

  private refreshRankInfo({ rank }: game.RankPermanent): void {
    // Has to come before the loop: with the old entries gone, `held` is undefined and the pushed
    // boards are stored as they are. A board that the answer lacks disappears.
    if (this._refreshReq) this._rankMap.clear();
    this._refreshReq = false;
    for (const [key, pushed] of Object.entries(rank)) {
      // Object keys are strings, but the maps are keyed by number, so a lookup without the
      // conversion would find nothing.
      const board = Number(key);
      const rewards = this._rewardListMaps.get(board);
      if (!rewards) continue;
      const held = this._rankMap.get(board);
      pushed.list.sort(byRank);
      this._rankMap.set(board, held ? merged(held, pushed) : pushed);
      // The flag is only ever switched on here, so a push with an empty `claimedList` does not
      // undo earlier claims.
      for (const reward of rewards) if (pushed.claimedList.includes(reward.c.target)) reward._isRecived = true;
    }
    eventer.emit(GameEvent.EVENT_REFRESH_RANKINFO);
  }

  private refreshTopScore({ map }: game.RedOfRankTop1Score): void {
    for (const [board, score] of Object.entries(map)) {
      // The board's rewards share one top score. With 499, a target of 100 counts as reached and
      // one of 500 does not.
      for (const reward of this.getRewardList(Number(board))) reward._maxScore = score;
    }
    eventer.emit(GameEvent.EVENT_REFRESH_RANKINFO);
  }

  private refreshFirtInfo({ map }: game.RankFirstReachMap): void {
    // A push replaces the whole map, so records that it lacks are dropped.
    this._firstReachMap.clear();
    for (const [board, { list }] of Object.entries(map)) {
      for (const user of list) this._firstReachMap.set(`${board}_${user.target}`, user);
    }
  }
}

/** An unrequested push may be partial: the fields that it lacks keep their stored values. */
function merged(held: game.RankObj, pushed: game.RankObj): game.RankObj {
  // An empty list or a 0 counts as lacking: a stored `my` of 7 survives a pushed 0. Only a
  // requested refresh, which skips this merge, can bring a value back to 0.
  return {
    list: pushed.list.length > 0 ? pushed.list : held.list,
    claimedList: pushed.claimedList.length > 0 ? pushed.claimedList : held.claimedList,
    my: pushed.my || held.my,
    myScore: pushed.myScore || held.myScore,
  };
}
