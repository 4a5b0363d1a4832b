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

/** The player's reputation and the teams on their way, as the server pushes them. */
export class ExploreManager {
  static getInstance(): ExploreManager {
    return singleton(ExploreManager);
  }

  /** None before the server has told it. */
  playerExploreData: ExploreData | null = null;
  /** A team that is being claimed: its settlement is shown when it is gone. */
  recordsExploreInfo: ExploreInfo | null = null;

  /** What the screens of a new team have chosen so far; -1: no adventure. They all fill the same list. */
  tempViewSelectExploreId = -1;
  tempViewSelectHeros: HeroInfo[] = [];

  private readonly teams = new Map<number, ExploreInfo>();
  /** The player has not seen today's free supply yet. */
  private adRewardDailyShowRed = true;

  parseConf(): void {
    netChannel.subscribeHttp(game.Adventure, this.updatePlayerExploreFromNet, this);
    netChannel.subscribeHttp(game.AdventureList, this.updateExploresFromNet, this);
    eventer.on(GameEvent.EVENT_UPDATE_ADVENTURE_DELETE, this.updateExploresForDelete, this);
  }

  clear(): void {
    for (const team of this.teams.values()) team.clearExploreTimeout();
  }

  // ---- teams -------------------------------------------------------------------------------------------------------

  /** The first that was sent first. */
  getAllExploreInfos(): ExploreInfo[] {
    return [...this.teams.values()].sort((a, b) => a.entityId - b.entityId);
  }

  getExploreInfoById(id: number): ExploreInfo | undefined {
    return this.teams.get(id);
  }

  isExploringByHeroId(id: number): boolean {
    return [...this.teams.values()].some(({ heros }) => heros.includes(id));
  }

  /** Whether the reputation allows another team. */
  get hasFreeTeam(): boolean {
    return this.teams.size < (this.playerExploreData?.c.advNum ?? 0);
  }

  /** Three idle heroes for an adventure. Unless they are only asked for, they become the chosen ones. */
  getOneClickDispatchHeros(needPower: number, returnOnly = false): HeroInfo[] {
    const idle = HeroManager.getInstance()
      .getActiveHeros()
      .filter(({ id }) => !this.isExploringByHeroId(id));
    const team = chooseTeam(idle, needPower);
    if (returnOnly) return team;
    this.tempViewSelectHeros.splice(0, Number.POSITIVE_INFINITY, ...team);
    return this.tempViewSelectHeros;
  }

  recordsExploreInfoForGetReward(team: ExploreInfo): void {
    this.recordsExploreInfo = team.copy();
  }

  clearRecordsExploreInfoForGetReward(): void {
    this.recordsExploreInfo = null;
  }

  // ---- the free supply ---------------------------------------------------------------------------------------------

  isExploreAdRewardShowRed(): boolean {
    return this.playerExploreData?.isSeenAd === false && this.adRewardDailyShowRed;
  }

  setAdRewardDailyShowRed(): void {
    this.adRewardDailyShowRed = false;
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_UPDATE_LOCAL_EXPLORE_DATA);
  }

  getSaveObj(): ExploreSection {
    return { adRewardDailyShowRed: this.adRewardDailyShowRed };
  }

  setSaveObj(section?: ExploreSection | null): void {
    if (section) this.adRewardDailyShowRed = section.adRewardDailyShowRed ?? false;
  }

  newDay(): void {
    this.adRewardDailyShowRed = true;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** `itemId`: the treasure map that leads there. */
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

  // ---- what the server tells ---------------------------------------------------------------------------------------

  private updatePlayerExploreFromNet(record: game.Adventure): void {
    if (this.playerExploreData) this.playerExploreData.resetProxy(record);
    else this.playerExploreData = new ExploreData(record);
    eventer.emit(GameEvent.EVENT_UPDATE_PLAYER_ADVENTURE);
  }

  /** Only what has changed: other teams stay. */
  private updateExploresFromNet({ list }: game.AdventureList): void {
    for (const record of list) {
      const id = record.id ?? 0;
      const team = this.teams.get(id) ?? new ExploreInfo(record);
      this.teams.set(id, team);
      team.resetProxy(record);
      team.checkExploreTimeout();
    }
    eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_LIST);
  }

  private updateExploresForDelete(id: number): void {
    const team = this.teams.get(id);
    if (!team) return;
    team.clearExploreTimeout();
    this.teams.delete(id);
    eventer.emit(GameEvent.EVENT_UPDATE_ADVENTURE_LIST);
  }
}
