import { game, type srvMgr } from '#proto';
import { BulletJson } from '#shell/tables/BulletJson';
import { randomText } from '#shell/text/numbers';
import { Utility } from '#shell/util/Utility';
import { type Disposable, dispose } from '../events/Disposable.ts';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { singleton } from '../events/singleton.ts';
import { API } from '../host/API.ts';
import { Consts } from '../launch/Consts.ts';
import { askGame } from '../net/askGame.ts';
import { netChannel } from '../net/netChannel.ts';
import { ServerManager } from '../net/ServerManager.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { time } from '../net/time.ts';
import { prompt } from '../prompt.ts';
import { SaveManager } from '../save/SaveManager.ts';
import { type BattleTypes, battleSources } from './battleSources.ts';
import { type EFlag_Type, EGame_StageType } from './GameConsts.ts';
import type { BattleSection, GameData_Base } from './GameData_Base.ts';
import { GameData_Daily } from './GameData_Daily.ts';
import { GameData_DailyChallenge } from './GameData_DailyChallenge.ts';
import { GameData_Normal } from './GameData_Normal.ts';
import { GameData_Rank } from './GameData_Rank.ts';
import { GameData_Tower } from './GameData_Tower.ts';
import { EItemID } from './ItemConst.ts';
import { ItemManager } from './ItemManager.ts';
import { ESystem_ID } from './SystemConst.ts';
import { SystemManager } from './SystemManager.ts';
import { worldHooks } from './worldHooks.ts';

/** Reason for reporting the player's role to the host. */
type RecordKind = 1 | 2 | 3;
const NEW_PLAYER = 1;
const KNOWN_PLAYER = 2;
/** The level or the diamonds changed. */
const CHANGED = 3;

/** Counters of offline builds, with their change events. Only the developer panel raises them. */
const OFFLINE_EVENTS = {
  diamond: GameEvent.EVENT_DIAMOND_CHANGE,
  keyHero: GameEvent.EVENT_KEY_CHANGE,
  keyEquipment: GameEvent.EVENT_KEY_CHANGE,
  upgradeStone: GameEvent.EVENT_UPGRADESTONE_CHANGE,
  playerBaseAttack: GameEvent.EVENT_CHANGE_GAMEDATA,
} as const;
type OfflineCounts = Record<keyof typeof OFFLINE_EVENTS, number>;

interface Section extends Partial<OfflineCounts> {
  gameType?: EGame_StageType;
  data_normal?: BattleSection;
  data_dailyChallenge?: BattleSection;
  data_daily?: BattleSection;
  data_tower?: BattleSection;
  data_rank?: BattleSection;
  _newAvatars?: number[];
  userId?: string;
  playerLevel?: number;
}

/**
 * The player's account data as pushed by the server, and the battle data of each mode. Account values, including the
 * power score, are never computed here.
 */
export class GameData {
  static getInstance(): GameData {
    return singleton(GameData);
  }

  readonly data_normal = new GameData_Normal();
  readonly data_dailyChallenge = new GameData_DailyChallenge();
  readonly data_daily = new GameData_Daily();
  readonly data_tower = new GameData_Tower();
  readonly data_rank = new GameData_Rank();
  /** Battle data of the current mode. */
  currentData: GameData_Base = this.data_normal;

  userId = randomText(10);
  /** Total power. */
  score = 0;
  /** Times the player has changed the name. */
  changeNameCount = 0;
  /** Total amount ever paid. */
  totalAmount = 0;
  /** Suppresses the power-change tip while a stage result is being settled. */
  isIgnoreShowScoreChangeTip = false;
  /** The service notice; null if it was never read. */
  resSrvNotice: srvMgr.ResSrvNotice | null = null;
  /** Server seconds. */
  serverOpenTime = 0;
  createRoleTime = 0;
  /** This is the account's first login. */
  isNewPlayer = false;

  readonly offline: OfflineCounts = { diamond: 0, keyHero: 0, keyEquipment: 0, upgradeStone: 0, playerBaseAttack: 0 };

  private major: game.Major | null = null;
  private playerLevel = 5;
  private playerExp = 0;
  private ownedAvatars: number[] | null = null;
  private newAvatars: number[] = [];
  private heroLevels: readonly number[] = [];
  private isLoggedIn = false;
  private recordIsPending = false;
  private delays: Disposable[] = [];

  /** Subscribes to pushes and events; called once per launch. */
  init(): void {
    netChannel.subscribeHttp(game.Major, this.onMajor, this);
    netChannel.subscribeHttp(game.UserInfo, this.onUserInfo, this);
    netChannel.subscribeHttp(game.RespName, this.onName, this);
    netChannel.subscribeHttp(game.GoldResult, () => eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA), this);
    eventer.on(GameEvent.EVENT_REFRESH_ATTRIBUTE, this.resetAttibute, this);
    eventer.on(GameEvent.EVENT_REFRESH_SCORE, this.refreshServerScore, this);
    eventer.on(GameEvent.EVENT_DO_FIRST_REQUEST, this.doFirstRequest, this);
    eventer.on(GameEvent.EVENT_LOGIN_NEWPLAYER, this.onNewPlayer, this);
    eventer.on(GameEvent.EVENT_REFRESH_SEROPENTIME, this.onServerOpenTime, this);
    eventer.on(GameEvent.EVENT_REFRESH_CRESATEROLETIME, this.onCreateRoleTime, this);
    eventer.on(GameEvent.RESET_TOTAL_AMOUNT, this.onTotalAmount, this);
  }

  clear(): void {
    this.delays = dispose(this.delays);
  }

  // ---- account -----------------------------------------------------------------------------------------------------

  getPlayerLevel(): number {
    return this.playerLevel;
  }

  /** Experience within the level. */
  getPlayerExp(): number {
    return this.playerExp;
  }

  get nickName(): string {
    return this.major?.nickName ?? '';
  }

  get currAvatar(): number {
    return this.major?.avatar ?? 0;
  }

  setResSrvNotice(notice: srvMgr.ResSrvNotice): void {
    this.resSrvNotice = notice;
  }

  /** Levels of the heroes in the hero team, in slot order. */
  get equipmentHeroLvs(): readonly number[] {
    return this.heroLevels;
  }

  setEquipmentHeroLvs(levels: readonly number[]): void {
    this.heroLevels = levels;
    eventer.emit(GameEvent.EVENT_EQUIPMENT_DOREFRESHATTR);
  }

  isUnlockAvatar(id: number): boolean {
    return id === 0 || (this.ownedAvatars?.includes(id) ?? false);
  }

  /** Avatars that the player has gained but not yet viewed. */
  get newAvatarList(): readonly number[] {
    return this.newAvatars;
  }

  /** Marks an avatar as viewed. */
  forgetNewAvatar(id: number): void {
    this.newAvatars = this.newAvatars.filter((other) => other !== id);
  }

  resetNewAvatars(): void {
    this.newAvatars = [];
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_REFRESH_AVATARRED);
  }

  /** The day on which the role was created is day 1. */
  getCreateRoleDay(): number {
    return Utility.getOverDays(this.createRoleTime * 1000, ServeTimeUtils.Instance.getTime(false)) + 1;
  }

  /** Days of play are not counted. */
  getTotalDay(): number {
    return 0;
  }

  /** Called when the player has entered a game server. */
  doLoginSuccess(): void {
    this.isLoggedIn = true;
    this.checkRecodeRoleData(this.isNewPlayer ? NEW_PLAYER : KNOWN_PLAYER);
  }

  /** Reports the role to the host after 0.2 s; changes in between go into the same report. */
  checkRecodeRoleData(kind: RecordKind): void {
    if (!this.isLoggedIn || this.recordIsPending) return;
    this.recordIsPending = true;
    const record = () => {
      this.recordIsPending = false;
      const { curServerId, curServerName } = ServerManager.getInstance();
      const diamonds = ItemManager.getInstance().getNum(EItemID.DIAMOND);
      const fields = [curServerId, curServerName, this.userId, this.nickName, this.playerLevel, 0, diamonds, kind];
      // The host splits the record at "_", which a name may hold.
      API.recodeRoleData(fields.map((field) => String(field).replaceAll('_', '-')).join('_'));
    };
    time.setTimeout(record, this, 0.2, this.delays);
  }

  /** Once renaming is unlocked, prompts a player who has never chosen a name. */
  checkFirstOpenChangeNickName(): void {
    const system = SystemManager.getInstance();
    if (!system.isNeedShowOpenTip(ESystem_ID.NameChange) || this.changeNameCount >= 1) return;
    prompt.open('PrefabUI_PlayerNameChangePanel', { isShowRemind: true });
    system.removeOpenTipIds(ESystem_ID.NameChange);
  }

  reqNameReset(name: string, ok?: () => void, fail?: (message: string) => void): void {
    if (!Consts.IS_USESERCER) return;
    askGame('POST rename/rename', { name }, ok, { refused: fail });
  }

  reqAvatarSet(avatarId: number, ok?: () => void, fail?: (message: string) => void): void {
    if (!Consts.IS_USESERCER) return;
    askGame('POST avatar/set', { avatarId }, ok, { refused: fail });
  }

  /** Requests the second part of the player's state, after a short random delay. */
  private doFirstRequest(): void {
    const ask = () =>
      ServerManager.getInstance().sendToGame('POST user/info/part1', null, undefined, () =>
        console.warn('获取初始化二段数据失败'),
      );
    time.setTimeout(ask, this, 0.5 + Math.random() * 1.5, this.delays);
  }

  private onUserInfo({ suid }: game.UserInfo): void {
    if (!suid) return;
    this.userId = String(suid);
    SaveManager.getInstance().setUserID(this.userId);
  }

  private onMajor(major: game.Major): void {
    this.major = major;
    if (major.lvl) {
      if (major.lvl !== this.playerLevel) this.checkRecodeRoleData(CHANGED);
      this.playerLevel = major.lvl;
    }
    this.playerExp = major.exp ?? 0;
    this.takeAvatars(major.avatarList);
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE, false);
    eventer.emit(GameEvent.EVENT_REFRESH_PLATER_LEVEL, this.playerLevel);
    eventer.emit(GameEvent.EVENT_REFRESH_AVATAR);
  }

  /** The first list is what the player already owned; avatars that appear later count as new. */
  private takeAvatars(avatars: readonly number[]): void {
    const owned = this.ownedAvatars;
    const gained = owned ? avatars.filter((id) => !owned.includes(id)) : [];
    this.ownedAvatars = owned ? [...owned, ...gained] : [...avatars];
    if (gained.length === 0) return;
    this.newAvatars.push(...gained);
    SaveManager.getInstance().saveGame();
  }

  private onNewPlayer(): void {
    this.isNewPlayer = true;
  }

  private onServerOpenTime(seconds: number): void {
    this.serverOpenTime = seconds;
  }

  private onCreateRoleTime(seconds: number): void {
    this.createRoleTime = seconds;
  }

  private onTotalAmount(amount: number): void {
    this.totalAmount = amount;
    eventer.emit(GameEvent.REFRESH_TOTAL_AMOUNT);
  }

  private onName({ name, reNum }: game.RespName): void {
    if (name !== undefined && this.major) this.major.nickName = name;
    if (reNum !== undefined) this.changeNameCount = reNum;
    eventer.emit(GameEvent.EVENT_UPDATE_USER_NAME_DATA);
  }

  private refreshServerScore(score: number): void {
    const previous = this.score;
    this.score = score;
    if (previous !== 0 && previous !== score && !this.isIgnoreShowScoreChangeTip) {
      eventer.emit(GameEvent.EVENT_TIP_SHOWSCORECHANGE, previous, score);
    }
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
    const compare = () => console.debug('战力 本地:', this.currentData.score, '服务器:', score);
    time.setTimeout(compare, this, 0.03, this.delays);
  }

  // ---- battle data -------------------------------------------------------------------------------------------------

  /** Makes a mode's battle data current; the camp and the skill preview keep the current one. */
  changeData(mode: EGame_StageType): void {
    const data: { [K in EGame_StageType]?: GameData_Base } = {
      [EGame_StageType.NORMAL]: this.data_normal,
      [EGame_StageType.DAILY_CHALLENGE]: this.data_dailyChallenge,
      [EGame_StageType.DAILY_CLEAR]: this.data_daily,
      [EGame_StageType.TOWER]: this.data_tower,
      [EGame_StageType.RANK]: this.data_rank,
    };
    this.currentData = data[mode] ?? this.currentData;
    this.currentData.reset();
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
    eventer.emit(GameEvent.EVENT_GOLD_CHANGE);
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 1);
  }

  resetAttibute(): void {
    this.currentData.resetAttribute();
    eventer.emit(GameEvent.EVENT_CHANGE_GAMEDATA);
  }

  getAttack(): number {
    return this.currentData.getAttack();
  }

  getHp(): number {
    return this.currentData.getHp();
  }

  getCrit(): number {
    return this.currentData.getCrite();
  }

  getCritDamage(): number {
    return this.currentData.getCritDamage();
  }

  getFlagDamageAdd(flag: EFlag_Type): number {
    return this.currentData.getFlagDamageAdd(flag);
  }

  getFistBonusTimes(): number {
    return this.currentData.getFistBonusTimes();
  }

  getPlayerDamageAdd(): number {
    return this.currentData.getDamageAdd();
  }

  getGold(): number {
    return this.currentData.gold;
  }

  addGold(count: number): void {
    this.currentData.addGold(count);
    eventer.emit(GameEvent.EVENT_GOLD_CHANGE);
  }

  subGold(count: number): void {
    this.currentData.subGold(count);
    eventer.emit(GameEvent.EVENT_GOLD_CHANGE);
  }

  getBulletNum(): number {
    return this.currentData.bullets.length;
  }

  getBulletNumByHero(): number {
    return this.currentData.bulletsByHero.length;
  }

  getTotalBulletNum(): number {
    return this.getBulletNum() + this.getBulletNumByHero();
  }

  /** Bullet ids in launch order. */
  getTotalBullets(): number[] {
    return [...this.currentData.bullets, ...this.currentData.bulletsByHero];
  }

  /** The bullet at a position of the launch order. */
  getBulletByIndex(index: number): BattleTypes['bulletInfo'] | undefined {
    const { bullets, bulletsByHero } = this.currentData;
    const id = index < bullets.length ? bullets[index] : bulletsByHero[index - bullets.length];
    return battleSources.bulletInfo(id ?? 0);
  }

  addBullet(id: number, count = 1): void {
    for (let i = 0; i < count; i++) this.currentData.addBullet(id);
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 2);
  }

  /**
   * Removes `count` of the player's own bullets: the first ones, except that a later one of lower quality is removed
   * instead.
   */
  subBullet(count: number): void {
    const { bullets } = this.currentData;
    const quality = (id: number): number => BulletJson.getData(id)?.quality ?? 0;
    const picked = bullets.slice(0, count);
    for (const id of bullets.slice(count)) {
      const worse = picked.findIndex((other) => quality(other) > quality(id));
      if (worse >= 0) picked[worse] = id;
    }
    for (const id of picked.reverse()) bullets.splice(bullets.indexOf(id), 1);
  }

  /** Deals the bullets of a new run. */
  resetBulletInfo(): void {
    this.currentData.refreshBulletsByStartGame();
    eventer.emit(GameEvent.EVENT_BULLET_CHANGE, 1);
  }

  /** A resumed run keeps its own bullets. */
  resetBulletByLoadGame(): void {
    this.currentData.resetBulletByHero();
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  /** Raises an offline counter (developer panel). */
  raise(count: keyof OfflineCounts, by: number): void {
    this.offline[count] += by;
    eventer.emit(OFFLINE_EVENTS[count]);
  }

  getSaveObj(): Section {
    return {
      gameType: worldHooks.gameType(),
      data_normal: this.data_normal.getSaveObj(),
      data_dailyChallenge: this.data_dailyChallenge.getSaveObj(),
      data_tower: this.data_tower.getSaveObj(),
      data_daily: this.data_daily.getSaveObj(),
      data_rank: this.data_rank.getSaveObj(),
      _newAvatars: this.newAvatars,
      ...(!Consts.IS_USESERCER && { ...this.offline, userId: this.userId, playerLevel: this.playerLevel }),
    };
  }

  setSaveObj(section?: Section): void {
    this.newAvatars = section?._newAvatars ?? [];
    this.currentData = this.data_normal;
    if (!section) return;
    this.data_normal.setSaveObj(section.data_normal);
    this.data_dailyChallenge.setSaveObj(section.data_dailyChallenge);
    this.data_tower.setSaveObj(section.data_tower);
    this.data_daily.setSaveObj(section.data_daily);
    this.data_rank.setSaveObj(section.data_rank);
    if (Consts.IS_USESERCER) return;
    for (const key of Object.keys(this.offline) as (keyof OfflineCounts)[]) this.offline[key] = section[key] ?? 0;
    this.playerLevel = section.playerLevel ?? 0;
    this.userId = section.userId ?? this.userId;
  }
}
