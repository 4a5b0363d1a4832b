import { GuideManager } from '#battle/levels/GuideManager';
import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { type ERankZone, FREE_TIMES, rankedWeek } from '#shell/rules/rankedWeek';
import { SaveManager } from '#shell/save/SaveManager';
import { RankedJson } from '#shell/tables/RankedJson';
import { ui } from '#ui/panels/ui';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { ERankRewardState } from './RankRewardInfo.ts';

type Done = () => void;
type Refused = (message: string) => void;

/** The rank shown while the player has none. */
const DEFAULT_RANK = 30;
/** Seconds from the end of a round to its settlement, and to the start of the next round. */
const SETTLING = 2 * 3600;
const PAUSE = 8 * 3600;
/** Seconds until the next request when the server still reports a round that is over. */
const RETRY_DELAY = 30;

/** Kinds of season announcement, each shown once per season: it is coming, and it can be played. */
const [COMING, RUNNING] = [1, 2];

interface Section {
  _redByNewDay?: boolean;
}

/**
 * The ranked season: a weekly damage league, played in groups of one tier. Holds the state last pushed by the server.
 */
export class RankCompetionManager {
  static getInstance(): RankCompetionManager {
    return singleton(RankCompetionManager);
  }

  private _rankedMatchSeason: game.RankedMatchSeason | null = null;
  private _myRankedMatch: game.MyRankedMatch | null = null;
  private _rankedMatch: game.RankedMatch | null = null;
  private _myRankIndex = 0;
  /** The player has not opened the season today. */
  private _redByNewDay = true;
  /** Timer that fetches the next round when it begins. */
  private _st: Disposable | null = null;
  /** The season announcement was asked for while the last week's result was showing, and follows it. */
  private isForeteDue = false;

  parseConf(): void {
    netChannel.subscribeHttp(game.MyRankedMatch, this.refreshMyRankedMatch, this);
    netChannel.subscribeHttp(game.RankedMatchSeason, this.refreshRankedMatchSeason, this);
    netChannel.subscribeHttp(game.RankedMatch, this.refreshRankedMatch, this);
    SystemManager.getInstance().setSysCloseState(ESystem_ID.RankCompetion, true);
  }

  clear(): void {
    this._st?.dispose();
  }

  getSaveObj(): Section {
    return { _redByNewDay: this._redByNewDay };
  }

  setSaveObj(section?: Section): void {
    this._redByNewDay = section ? (section._redByNewDay ?? false) : true;
  }

  newDay(): void {
    this._redByNewDay = true;
  }

  setAdRedByNewDay(): void {
    if (!this._redByNewDay) return;
    this._redByNewDay = false;
    SaveManager.getInstance().saveGame();
  }

  // ---- the player's standing ----------------------------------------------------------------------------------------

  get season(): number {
    return this._rankedMatchSeason?.season ?? 1;
  }

  get round(): number {
    return this._rankedMatchSeason?.round ?? 1;
  }

  get rankLv(): number {
    return this._myRankedMatch?.ranked ?? 1;
  }

  get maxRankLv(): number {
    return this._myRankedMatch?.maxRanked ?? 0;
  }

  get battleKey(): number {
    return this._myRankedMatch?.battleKey || 1;
  }

  /** Damage of all matches in this round. `maxDamage` is that of the best one. */
  get totalDamage(): number {
    return this._myRankedMatch?.score ?? 0;
  }

  get maxDamage(): number {
    return this._myRankedMatch?.maxScore ?? 0;
  }

  get rankIndex(): number {
    return this._myRankIndex || DEFAULT_RANK;
  }

  /** Tier and rank in the last round. */
  get lastData(): { ranked: number; index: number } | null {
    const { lastRanked = 0, lastRank = 0 } = this._myRankedMatch ?? {};
    return lastRanked && lastRank ? { ranked: lastRanked, index: lastRank } : null;
  }

  getEnterCount(): number {
    return this._myRankedMatch?.enterCount ?? 0;
  }

  getFreeTimes(): number {
    return Math.max(0, FREE_TIMES - this.getEnterCount());
  }

  getMyClaimed(): number[] {
    return this._myRankedMatch?.claimed ?? [];
  }

  /** The players of the group who are in the given promotion, keep or relegation zone. */
  getListMatchUserByType(zone: ERankZone): game.RankedMatchUser[] {
    const row = RankedJson.getConfigBySeasonLv(this.rankLv, this.season);
    const [from, to] = rankedWeek.ranksOf(row, zone);
    return from && to ? (this._rankedMatch?.list.slice(from - 1, to) ?? []) : [];
  }

  // ---- time, in server seconds -------------------------------------------------------------------------------------

  getRoundStartTime(): number {
    return this._rankedMatchSeason?.roundStart ?? 0;
  }

  getRoundEndTime(): number {
    return this._rankedMatchSeason?.roundEnd ?? 0;
  }

  getRoundTruceTime(): number {
    return this._rankedMatchSeason ? this.getRoundEndTime() + SETTLING : 0;
  }

  getNextRoundStartTime(): number {
    if (!this._rankedMatchSeason) return 0;
    const start = this.getRoundStartTime();
    return ServeTimeUtils.Instance.isOver(start) ? this.getRoundEndTime() + PAUSE : start;
  }

  isLastRound(): boolean {
    return !this._rankedMatchSeason || this.getRoundEndTime() === this._rankedMatchSeason.seasonEnd;
  }

  /** True from the start of a round until its settlement. */
  isInRound(): boolean {
    const { Instance: clock } = ServeTimeUtils;
    return clock.isOver(this.getRoundStartTime()) && !clock.isOver(this.getRoundTruceTime());
  }

  isOpen(): boolean {
    return this.isFeatureOpen && this._rankedMatchSeason !== null && this.isInRound();
  }

  private get isFeatureOpen(): boolean {
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.RankCompetion);
  }

  // ---- rewards and badges ------------------------------------------------------------------------------------------

  getRankRewardState(tier: number): ERankRewardState {
    if (tier > this.maxRankLv) return ERankRewardState.unreached;
    return this.getMyClaimed().includes(tier) ? ERankRewardState.claimed : ERankRewardState.claimable;
  }

  isRankRewardRed(): boolean {
    const tiers = Array.from({ length: this.maxRankLv }, (_, i) => i + 1);
    return tiers.some((tier) => this.getRankRewardState(tier) === ERankRewardState.claimable);
  }

  isDayFirstRed(): boolean {
    return this.isOpen() && this._redByNewDay && this.getFreeTimes() > 0;
  }

  isRed(): boolean {
    return this.isOpen() && (this.isRankRewardRed() || this.isDayFirstRed());
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Fetches the group. */
  reqRankMatch(done?: Done, refused?: Refused): void {
    const whole = game.ReqRankedMatch.create({ isAll: false, needMyRank: true, page: 1, pageSize: 1000 });
    askGame('POST ranked-match/list', whole, done, { refused });
  }

  /** Claims the reward of a tier, or with `WEEK_REWARD` that of the last week. */
  reqRankReward(type: number, done?: Done, refused?: Refused): void {
    askGame('POST ranked-match/ranked-reward', { type }, done, { refused });
  }

  reqRefreshSeasonTime(done?: Done, refused: Refused = () => {}): void {
    askGame('GET ranked-match/my', null, done, { refused });
  }

  checkNeedGetMatchData(): void {
    if (!this._rankedMatch) this.reqRankMatch();
  }

  // ---- pushes -------------------------------------------------------------------------------------------------------

  private refreshRankedMatchSeason(record: game.RankedMatchSeason): void {
    this._rankedMatchSeason = record;
    if (!this.isLastRound()) this.awaitNextRound();
    SystemManager.getInstance().setSysCloseState(ESystem_ID.RankCompetion, false);
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
    eventer.emit(GameEvent.EVENT_REFRES_RANKMATCHSEASON);
  }

  private awaitNextRound(): void {
    this._st?.dispose();
    const left = time.getLeftTime(this.getNextRoundStartTime()) || RETRY_DELAY;
    this._st = time.setTimeout(() => this.reqRefreshSeasonTime(), this, left + 1);
  }

  private refreshMyRankedMatch(record: game.MyRankedMatch): void {
    this._myRankedMatch = record;
    this.sysListRank();
    eventer.emit(GameEvent.EVENT_REFRESH_MYRANKMATCH);
  }

  private refreshRankedMatch(record: game.RankedMatch): void {
    this._rankedMatch = record;
    this.sysListRank();
    eventer.emit(GameEvent.EVENT_REFRESH_RANKMATCH);
  }

  /** Re-sorts the group, because the player's own score may be newer than the list. */
  private sysListRank(): void {
    if (!this._myRankedMatch || !this._rankedMatch) return;
    const { list } = this._rankedMatch;
    const me = list.find(({ suid }) => String(suid) === GameData.getInstance().userId);
    if (me) me.score = this.totalDamage;
    list.sort((a, b) => (b.score ?? 0) - (a.score ?? 0));
    for (const [i, user] of list.entries()) user.rank = i + 1;
    if (me) this._myRankIndex = me.rank ?? 0;
  }

  // ---- pop-ups at home ----------------------------------------------------------------------------------------------

  /** Shows the last week's result and, in a season's first round, the new starting tier. */
  checkShowWeekLog(): void {
    const { lastRanked = 0, lastRank = 0, lastWeekReward } = this._myRankedMatch ?? {};
    if (!this.isOpen() || !lastRank || this.isShowingWeekResult) return;
    const oldRank = RankCompetionUtil.getNextRenkedByCurRankedAndIndex(lastRanked, lastRank);
    const cb = (): void => this.checkShowSeasonStart(oldRank);
    if (lastWeekReward) cb();
    else ui.open({ panel: 'PrefabUI_RankCompeWeekLogPanel', data: { rank: lastRanked, index: lastRank, cb } });
  }

  private checkShowSeasonStart(oldRank: number): void {
    const { season, round, rankLv: rank } = this;
    const guide = GuideManager.getInstance();
    if (!this.lastData || round !== 1 || !guide.isNeedShowRankCompOver(season, round)) {
      this.endWeek();
      return;
    }
    const onClosed = (): void => this.endWeek();
    ui.open({ panel: 'PrefabUI_RankCompeSeasonStartPane', data: { rank, oldRank }, onClosed });
    guide.reqShowRankCompOver(season, round);
  }

  /** Whether the week log or the season start is open or queued. */
  private get isShowingWeekResult(): boolean {
    return ui.hasOpen('PrefabUI_RankCompeWeekLogPanel') || ui.hasOpen('PrefabUI_RankCompeSeasonStartPane');
  }

  private endWeek(): void {
    if (!this.isForeteDue) return;
    this.isForeteDue = false;
    this.checkShowForete();
  }

  /** Announces the season: once when there is one, and once when the player can take part. */
  checkShowForete(): void {
    if (this.isShowingWeekResult) {
      this.isForeteDue = true;
      return;
    }
    if (this.isOpen()) this.announce(RUNNING);
    else if (SystemManager.getInstance().isClientOpenSystem(ESystem_ID.RankCompetion)) this.announce(COMING);
  }

  private announce(kind: number): void {
    const guide = GuideManager.getInstance();
    if (!guide.isNeedShowRankForete(this.season, kind)) return;
    ui.open('PrefabUI_RankCompeForetellPanel');
    guide.reqRankCompeForete(this.season, kind);
  }
}
