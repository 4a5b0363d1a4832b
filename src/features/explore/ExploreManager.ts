/*
 * Keeps the client's picture of exploration: the reputation, the teams by id, the selection of the
 * creation screens and the badge flag of the free supply. The request methods only send; they
 * change neither the teams nor the reputation. Those change in the handlers that `parseConf`
 * connects, which update the state first and then emit an event for the screens. Each team has its
 * own return timer, so a team has to be stopped before it is dropped.
 */
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { SaveManager } from '#shell/save/SaveManager';
import { chooseTeam } from './chooseTeam.ts';
import { ExploreData } from './ExploreData.ts';
import { ExploreInfo } from './ExploreInfo.ts';

type Done = () => void;
type Refused = (message: string) => void;

interface ExploreSection {
  adRewardDailyShowRed?: boolean;
}

/** Holds the player's reputation and the teams on adventures, as pushed by the server. */
export class ExploreManager {
  static getInstance(): ExploreManager {
    return singleton(ExploreManager);
  }

  /** Null until the first push. */
  playerExploreData: ExploreData | null = null;
  /** The team being claimed. Its result is shown when the server removes it. */
  recordsExploreInfo: ExploreInfo | null = null;

  /** The selection shared by the team creation screens: the adventure (-1 for none) and the heroes. */
  tempViewSelectExploreId = -1;
  /**
   * `getOneClickDispatchHeros` changes this array in place, but the creation panel assigns a new
   * one when it closes. Read it from here each time and do not keep a reference.
   */
  tempViewSelectHeros: HeroInfo[] = [];

  /**
   * Keyed by the server's team id. An entry stays from its first push until the delete event.
   */
  private readonly teams = new Map<number, ExploreInfo>();
  /** The player has not seen today's free supply yet. */
  private adRewardDailyShowRed = true;

  /**
   * Changed records come through the net channel, while a removal comes as an event carrying the
   * id, because a team absent from a list push is merely unchanged.
   */
  parseConf(): void {
    netChannel.subscribeHttp(game.Adventure, this.updatePlayerExploreFromNet, this);
    netChannel.subscribeHttp(game.AdventureList, this.updateExploresFromNet, this);
    eventer.on(GameEvent.EVENT_UPDATE_ADVENTURE_DELETE, this.updateExploresForDelete, this);
  }

  /**
   * Stops the timers only; the teams and the reputation stay in place.
   */
  clear(): void {
    for (const team of this.teams.values()) team.clearExploreTimeout();
  }

  // ---- teams -------------------------------------------------------------------------------------------------------

  /** The teams, oldest first. */
  getAllExploreInfos(): ExploreInfo[] {
    // Sorts a fresh array, so the map keeps its own order and callers may alter the result.
    return [...this.teams.values()].sort((a, b) => a.entityId - b.entityId);
  }

  getExploreInfoById(id: number): ExploreInfo | undefined {
    return this.teams.get(id);
  }

  /**
   * A hero stays busy after the team has returned, until the server removes the team.
   */
  isExploringByHeroId(id: number): boolean {
    return [...this.teams.values()].some(({ heros }) => heros.includes(id));
  }

  /** Whether the reputation allows another team. */
  get hasFreeTeam(): boolean {
    // Before the first push the limit counts as 0, so no team is allowed. With `advNum` 2, a
    // second team still fits beside one, but a third does not; returned teams that are unclaimed
    // count as well.
    return this.teams.size < (this.playerExploreData?.c.advNum ?? 0);
  }

  /** Picks three idle heroes for an adventure and, unless it is only a query, selects them. */
  getOneClickDispatchHeros(needPower: number, returnOnly = false): HeroInfo[] {
    const idle = HeroManager.getInstance()
      .getActiveHeros()
      .filter(({ id }) => !this.isExploringByHeroId(id));
    const team = chooseTeam(idle, needPower);
    if (returnOnly) return team;
    // Replaces the whole content but keeps the array, so holders of the reference see the new
    // team. The infinite delete count removes whatever was selected before.
    this.tempViewSelectHeros.splice(0, Number.POSITIVE_INFINITY, ...team);
    return this.tempViewSelectHeros;
  }

  recordsExploreInfoForGetReward(team: ExploreInfo): void {
    // The copy keeps the present record even if a later push calls `resetProxy` on the live team.
    this.recordsExploreInfo = team.copy();
  }

  clearRecordsExploreInfoForGetReward(): void {
    this.recordsExploreInfo = null;
  }

  // ---- the free supply ---------------------------------------------------------------------------------------------

  isExploreAdRewardShowRed(): boolean {
    // The strict comparison keeps the badge off before the first push, when the left side is
    // undefined.
    return this.playerExploreData?.isSeenAd === false && this.adRewardDailyShowRed;
  }

  setAdRewardDailyShowRed(): void {
    // Lowered before saving and emitting, so whatever reads the flag during either step gets
    // false.
    this.adRewardDailyShowRed = false;
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_UPDATE_LOCAL_EXPLORE_DATA);
  }

  getSaveObj(): ExploreSection {
    return { adRewardDailyShowRed: this.adRewardDailyShowRed };
  }

  setSaveObj(section?: ExploreSection | null): void {
    // A save without this section leaves the flag as it is, true by default. A section without the
    // field turns it off.
    if (section) this.adRewardDailyShowRed = section.adRewardDailyShowRed ?? false;
  }

  newDay(): void {
    this.adRewardDailyShowRed = true;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** `itemId`: the treasure map of a secret adventure. */
  reqExploreCreate(id: number, heros: number[], itemId?: number, done?: Done, refused?: Refused): void {
    askGame('POST adventure/go', { id, heros, itemId }, done, { refused });
  }

  reqExploreRetreat(id: number, done?: Done, refused?: Refused): void {
    askGame('POST adventure/back', { id }, done, { refused });
  }

  reqExploreFinishNow(id: number, done?: Done, refused?: Refused): void {
    askGame('POST adventure/finish-now', { id }, done, { refused });
  }

  reqExploreGetReward(id: number, done?: Done, refused?: Refused): void {
    askGame('POST adventure/settle', { id }, done, { refused });
  }

  reqExploreLevelUp(done?: Done, refused?: Refused): void {
    askGame('POST adventure/lvl-up', null, done, { refused });
  }

  reqExploreGetAdReward(done?: Done, refused?: Refused): void {
    askGame('POST adventure/ad-reward', null, done, { refused });
  }

  // ---- server state -------------------------------------------------------------------------------------------------

  private updatePlayerExploreFromNet(record: game.Adventure): void {
    // The existing object is kept because `resetProxy` works out the gained experience from the
    // old and the new record. A fresh object would lose that gain.
    if (this.playerExploreData) this.playerExploreData.resetProxy(record);
    else this.playerExploreData = new ExploreData(record);
    eventer.emit(GameEvent.EVENT_UPDATE_PLAYER_ADVENTURE);
  }

  /** The push contains only the teams that have changed. */
  private updateExploresFromNet({ list }: game.AdventureList): void {
    for (const record of list) {
      const id = record.id ?? 0;
      // A known team keeps its object, and with it the handle needed to cancel its running timer.
      const team = this.teams.get(id) ?? new ExploreInfo(record);
      this.teams.set(id, team);
      team.resetProxy(record);
      // Has to follow `resetProxy`, since the timer takes its end time from the new record.
      team.checkExploreTimeout();
    }
    eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_LIST);
  }

  private updateExploresForDelete(id: number): void {
    const team = this.teams.get(id);
    if (!team) return;
    // Without this the timer would still announce the return of a team that is gone.
    team.clearExploreTimeout();
    this.teams.delete(id);
    eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_LIST);
  }
}
