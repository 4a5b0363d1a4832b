import { game } from '#proto';
import type { AttributeMap } from '#shell/data/battleSources';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { tierTitleEnd } from '#shell/rules/tierTitleEnd';
import { SaveManager } from '#shell/save/SaveManager';
import { TitleJson } from '#shell/tables/TitleJson';
import { ETitleShowType } from './TitleConst.ts';
import { TitleInfo } from './TitleInfo.ts';

interface Section {
  newTitleIds?: number[];
  timeOverTitleIds?: number[];
}

/** The player's titles. The server grants and revokes them, and the player wears at most one. */
export class TitleManager {
  static getInstance(): TitleManager {
    return singleton(TitleManager);
  }

  /** Gained or renewed, and not looked at yet. */
  newTitleIds: number[] = [];
  /** Expired, and not yet announced to the player. */
  timeOverTitleIds: number[] = [];

  private titles = new Map<number, TitleInfo>();
  private wornId = 0;
  /** Ids of the titles that were valid at the last push; null before the first. */
  private known: ReadonlySet<number> | null = null;
  /** The owned titles before a request that may grant some. */
  private snapshot = new Map<number, TitleInfo>();
  /** End date of a season title won now, in server seconds; 0 before the season is pushed. */
  private seasonTitleEnd = 0;

  parseConf(): void {
    this.titles = new Map(TitleJson.jsonData.map((row) => [row.id, new TitleInfo(row)]));
    netChannel.subscribeHttp(game.Title, this.updateTitleDataFromNet, this);
    netChannel.subscribeHttp(game.RankedMatchSeason, this.refreshSeason, this);
  }

  clear(): void {
    for (const title of this.titles.values()) title.clearTitleTimeout();
  }

  get titleInfoArray(): TitleInfo[] {
    return [...this.titles.values()];
  }

  /** The worn title, even if it has expired: the server decides when it is taken off. */
  get curRoleTitle(): TitleInfo | null {
    const title = this.titles.get(this.wornId);
    return title?.isTitleUnlock ? title : null;
  }

  get attrMap(): AttributeMap {
    return this.curRoleTitle?.getTitleAttrMap() ?? {};
  }

  isNewTitle(id: number): boolean {
    return this.newTitleIds.includes(id);
  }

  getTitleInfoByTitleId(id: number): TitleInfo | undefined {
    return this.titles.get(id);
  }

  /** The end date that a dated title gets when it is won now, in server seconds. */
  nextEndDateOf({ c }: TitleInfo): number {
    return this.seasonTitleEnd || c.limitTime;
  }

  getTitleInfosByShowType(): TitleInfo[] {
    return this.titleInfoArray.filter(
      ({ c, isTitleUnlock }) => c.showType === ETitleShowType.all_show || isTitleUnlock,
    );
  }

  /** The listed titles in display order. */
  sorted(): TitleInfo[] {
    return this.getTitleInfosByShowType().sort((a, b) => a.sortScore - b.sortScore);
  }

  // ---- new and expired titles ---------------------------------------------------------------------------------------

  /** Called when the battle scene is ready. Titles pushed from then on count as new. */
  checkTitleIdsInit(): void {
    this.known ??= new Set();
  }

  resetLocalTitleDataForNewTitle(): void {
    this.newTitleIds = [];
    this.saveLocalChange();
  }

  /** Marks one title as seen. */
  resetLocalTitleDataForNewTitle2(id: number): void {
    if (!this.isNewTitle(id)) return;
    this.newTitleIds = this.newTitleIds.filter((other) => other !== id);
    this.saveLocalChange();
  }

  resetLocalTitleDataForTimeOverTitle(): void {
    this.timeOverTitleIds = [];
    this.saveLocalChange();
  }

  getSaveObj(): Section {
    const { newTitleIds, timeOverTitleIds } = this;
    return { newTitleIds, timeOverTitleIds };
  }

  setSaveObj(section?: Section): void {
    if (!section) return;
    this.newTitleIds = section.newTitleIds ?? [];
    this.timeOverTitleIds = section.timeOverTitleIds ?? [];
  }

  private saveLocalChange(): void {
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_UPDATE_LOCAL_TITLE_DATA);
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  recordCurTitleData(): void {
    const owned = this.titleInfoArray.filter((title) => title.isTitleUnlock);
    this.snapshot = new Map(owned.map((title) => [title.configId, title.copy()]));
  }

  /** The titles won since the snapshot, including day-limited ones whose time was extended. */
  doCheckRewardTitleByRecords(): TitleInfo[] {
    const known = this.snapshot;
    this.snapshot = new Map();
    return this.titleInfoArray
      .filter((title) => {
        const before = known.get(title.configId);
        if (!before) return title.isTitleUnlock;
        return title.lastsDays && !title.isTitleTimeOver && title.titleEndTime > before.titleEndTime;
      })
      .sort((a, b) => a.configId - b.configId);
  }

  // ---- requests and pushes ------------------------------------------------------------------------------------------

  reqTitleInfo(ok?: () => void, fail?: (message: string) => void): void {
    askGame('POST title/info', null, ok, { refused: fail });
  }

  /** Wears a title, or takes it off if it is already worn. */
  reqTitleDress(id: number, ok?: () => void, fail?: (message: string) => void): void {
    askGame('POST title/dress', { id }, ok, { refused: fail });
  }

  private updateTitleDataFromNet({ dressId, titles }: game.Title): void {
    if (dressId !== undefined) this.wornId = dressId;
    if (titles) {
      for (const record of titles.list) this.applyRecord(record);
      this.checkTitleLocalData();
    }
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
    eventer.emit(GameEvent.EVENT_UPDATE_TITLE_DATA);
  }

  private refreshSeason({ seasonEnd = 0 }: game.RankedMatchSeason): void {
    this.seasonTitleEnd = tierTitleEnd(seasonEnd);
  }

  private applyRecord(record: game.TitleInfo): void {
    const title = this.titles.get(record.Id ?? 0);
    title?.resetProxy(record);
    title?.checkTitleTimeout();
  }

  /** Finds the gained, renewed and expired titles by comparing with the previous push. */
  private checkTitleLocalData(): void {
    const { known } = this;
    const owned = this.titleInfoArray.filter((title) => title.isTitleUnlock).map(({ configId }) => configId);
    const valid = new Set(owned.filter((id) => this.titles.get(id)?.isValid));
    this.known = valid;
    if (!known) return;
    const gained = [...valid].filter((id) => !known.has(id));
    const lapsed = owned.filter((id) => known.has(id) && !valid.has(id));
    if (gained.length + lapsed.length === 0) return;
    this.newTitleIds.push(...gained);
    this.timeOverTitleIds.push(...lapsed);
    this.saveLocalChange();
  }
}
