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

/** The player's titles: the server grants them and takes them away, the player wears one. */
export class TitleManager {
  static getInstance(): TitleManager {
    return singleton(TitleManager);
  }

  /** Gained or renewed, and not looked at yet. */
  newTitleIds: number[] = [];
  /** Lapsed, and not told yet. */
  timeOverTitleIds: number[] = [];

  private titles = new Map<number, TitleInfo>();
  private wornId = 0;
  /** What was valid when the server told last; none before that. */
  private known: ReadonlySet<number> | null = null;
  /** As it was before a request that may bring titles. */
  private snapshot = new Map<number, TitleInfo>();
  /** Until when a title of the season lasts that is won now; 0 before the server told. */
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

  /** The worn title, also when it has lapsed: the server decides how long it is worn. */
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

  /** Server seconds, for a title that lasts until a date: its own end, or that of one won now. */
  endDateOf(title: TitleInfo): number {
    return title.titleEndTime > 0 ? title.titleEndTime : this.seasonTitleEnd || title.c.limitTime;
  }

  getTitleInfosByShowType(): TitleInfo[] {
    return this.titleInfoArray.filter(
      ({ c, isTitleUnlock }) => c.showType === ETitleShowType.all_show || isTitleUnlock,
    );
  }

  /** The worn title first, then what is valid, then all others. */
  sorted(): TitleInfo[] {
    return this.getTitleInfosByShowType().sort((a, b) => a.sortScore - b.sortScore);
  }

  // ---- what is new -------------------------------------------------------------------------------------------------

  /** The battlefield stands: whatever is told from now on is new. */
  checkTitleIdsInit(): void {
    this.known ??= new Set();
  }

  resetLocalTitleDataForNewTitle(): void {
    this.newTitleIds = [];
    this.tellLocalChange();
  }

  /** One of them has been looked at. */
  resetLocalTitleDataForNewTitle2(id: number): void {
    if (!this.isNewTitle(id)) return;
    this.newTitleIds = this.newTitleIds.filter((other) => other !== id);
    this.tellLocalChange();
  }

  resetLocalTitleDataForTimeOverTitle(): void {
    this.timeOverTitleIds = [];
    this.tellLocalChange();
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

  private tellLocalChange(): void {
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_UPDATE_LOCAL_TITLE_DATA);
  }

  // ---- rewards -----------------------------------------------------------------------------------------------------

  recordCurTitleData(): void {
    const owned = this.titleInfoArray.filter((title) => title.isTitleUnlock);
    this.snapshot = new Map(owned.map((title) => [title.configId, title.copy()]));
  }

  /** Titles won since the record, and those of days that were won again. */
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

  // ---- server ------------------------------------------------------------------------------------------------------

  reqTitleInfo(ok?: () => void, fail?: (message: string) => void): void {
    askGame('POST title/info', null, ok, { refused: fail });
  }

  /** Wears a title; the worn one is taken off. */
  reqTitleDress(id: number, ok?: () => void, fail?: (message: string) => void): void {
    askGame('POST title/dress', { id }, ok, { refused: fail });
  }

  private updateTitleDataFromNet({ dressId, titles }: game.Title): void {
    if (dressId !== undefined) this.wornId = dressId;
    if (titles) {
      for (const record of titles.list) this.takeRecord(record);
      this.checkTitleLocalData();
    }
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
    eventer.emit(GameEvent.EVENT_UPDATE_TITLE_DATA);
  }

  private refreshSeason({ seasonEnd = 0 }: game.RankedMatchSeason): void {
    this.seasonTitleEnd = tierTitleEnd(seasonEnd);
  }

  private takeRecord(record: game.TitleInfo): void {
    const title = this.titles.get(record.Id ?? 0);
    title?.resetProxy(record);
    title?.checkTitleTimeout();
  }

  /** Compares with the last list: what was gained or renewed, and what has lapsed. */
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
    this.tellLocalChange();
  }
}
