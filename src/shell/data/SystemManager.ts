import { SystemUnlockJson, type SystemUnlockRow, type UnlockRule } from '#shell/tables/SystemUnlockJson';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import { eventer } from '../events/eventer.ts';
import { GameEvent } from '../events/GameEvent.ts';
import { singleton } from '../events/singleton.ts';
import { ServeTimeUtils } from '../net/ServeTimeUtils.ts';
import { time } from '../net/time.ts';
import { prompt } from '../prompt.ts';
import { meetsRule, SERVER_DAY } from '../rules/unlockRules.ts';
import { SaveManager } from '../save/SaveManager.ts';
import { ESystem_ID } from './SystemConst.ts';
import { worldHooks } from './worldHooks.ts';

/** Values of `isShowTip`: how the unlock is announced. */
const BY_TIP = 1;
const BY_ANIMATION = 2;
const ANIMATION = 'PrefabTip_SystemUnlock';

interface Section {
  _showUnlockIds?: number[];
  _showOpenTipIds?: number[];
}

/**
 * Tracks which features are unlocked, and announces those that unlock during play, by an animation at the camp or by a
 * tip of the feature's own. A feature counts as locked until its announcement was shown.
 */
export class SystemManager {
  static getInstance(): SystemManager {
    return singleton(SystemManager);
  }

  private level = 1;
  private stage = 1;
  private floor = 0;
  /** Server seconds. */
  private serverOpenTime = 0;
  private animations: number[] = [];
  private tips: number[] = [];
  private isAnnouncing = false;
  private known = new Set<number>();
  /** Start and end times by feature, in server seconds; 0 means no limit. */
  private readonly starts = new Map<number, number>();
  private readonly ends = new Map<number, number>();
  private readonly closed = new Set<number>();
  private animationsDone: (() => void) | undefined;

  get playerLevel(): number {
    return this.level;
  }

  /** The highest chapter reached, and the highest floor in it. */
  get maxStage(): number {
    return this.stage;
  }

  get maxLvl(): number {
    return this.floor;
  }

  parseConf(): void {
    // Locked until the new-player programme sets its real end time.
    this.setSysEndTime(ESystem_ID.SevenActive, 1);
    eventer.on(GameEvent.EVENT_REFRESH_PLATER_LEVEL, this.refreshPlayerLv, this);
    eventer.on(GameEvent.EVENT_REFRESH_SEROPENTIME, this.setServerOpenTime, this);
  }

  // ---- queries -----------------------------------------------------------------------------------------------------

  isOpenSystem(id: number, ignorePending = false): boolean {
    if (this.closed.has(id)) return false;
    if (!ignorePending && (this.animations.includes(id) || this.tips.includes(id))) return false;
    const clock = ServeTimeUtils.Instance;
    const end = this.ends.get(id);
    if (end && clock.isOver(end)) return false;
    if (!clock.isOver(this.starts.get(id) ?? 0)) return false;
    return (SystemUnlockJson.getData(id)?.unlockArr ?? []).every((rule) => this.holds(rule));
  }

  /** Whether the feature's button may be shown, which for some features is before they unlock. */
  isClientOpenSystem(id: number): boolean {
    if (this.closed.has(id)) return false;
    const rules = SystemUnlockJson.getData(id)?.clientUnlockArr ?? [];
    if (rules.length === 0) return this.isOpenSystem(id);
    return rules.every((rule) => rule[0] === SERVER_DAY || this.holds(rule));
  }

  /** The unlock condition that a locked feature shows. */
  getOpenString(id: number): string {
    const text = SystemUnlockJson.getData(id)?.unlockStr;
    return text ? Language.getStrByStr(text) : '';
  }

  /** The day on which the player's server opened is day 1. */
  getServerOpenDay(): number {
    return Utility.getOverDays(this.serverOpenTime * 1000, ServeTimeUtils.Instance.getTime(false)) + 1;
  }

  isNeedShowOpenTip(id: number): boolean {
    return this.tips.includes(id);
  }

  // ---- inputs ------------------------------------------------------------------------------------------------------

  refreshStageInfo(maxStage: number, maxLvl: number): void {
    this.stage = maxStage;
    this.floor = maxLvl;
    this.refreshCheckUnlock();
  }

  refreshPlayerLv(level: number): void {
    this.level = level;
    this.refreshCheckUnlock();
  }

  setServerOpenTime(seconds: number): void {
    this.serverOpenTime = seconds;
    this.refreshCheckUnlock();
  }

  refreshCheckUnlock(): void {
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
    this.detectUnlocks();
  }

  setSysStartTime(id: number, seconds: number): void {
    this.starts.set(id, seconds);
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
  }

  setSysEndTime(id: number, seconds: number): void {
    this.ends.set(id, seconds);
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
  }

  /** Emits no event; the caller does that when it has finished. */
  setSysCloseState(id: number, isClosed: boolean): void {
    if (isClosed) this.closed.add(id);
    else this.closed.delete(id);
  }

  // ---- announcements -----------------------------------------------------------------------------------------------

  /** Enables announcements; called when the main scene starts. */
  setIsInitUnlock(value: boolean): void {
    this.detectUnlocks();
    this.isAnnouncing = value;
  }

  /** Called when the feature has shown its own unlock tip. */
  removeOpenTipIds(id: number): void {
    if (!this.tips.includes(id)) return;
    this.tips = this.tips.filter((other) => other !== id);
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
  }

  /** Plays the pending unlock animations if the player is at the camp, then calls `done`. */
  checkDoShowUnlockTip(done?: () => void): void {
    this.animationsDone = done;
    if (!worldHooks.isHome()) {
      done?.();
      return;
    }
    if (prompt.isOpen(ANIMATION)) return; // the running animation continues with the rest and then calls `done`
    for (const id of this.animations) eventer.emit(GameEvent.EVENT_HIDE_SYSTEMNODE, id);
    if (this.animations.length > 0) prompt.closeAll();
    this.playNext();
  }

  private playNext(): void {
    const id = this.animations.pop();
    if (id === undefined) {
      this.animationsDone?.();
      return;
    }
    prompt.open(ANIMATION, { id, cb: () => this.playNext() });
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
  }

  private detectUnlocks(): void {
    if (!this.isAnnouncing) {
      this.known = new Set(ids(SystemUnlockJson.jsonData.filter(({ id }) => this.isOpenSystem(id, true))));
      return;
    }
    const opened = SystemUnlockJson.jsonData.filter(({ id }) => !this.known.has(id) && this.isOpenSystem(id));
    for (const id of ids(opened)) this.known.add(id);
    const animations = ids(opened.filter(({ isShowTip }) => isShowTip === BY_ANIMATION));
    const tips = ids(opened.filter(({ isShowTip }) => isShowTip === BY_TIP));
    this.animations.push(...animations);
    this.tips.push(...tips);
    if (animations.length + tips.length > 0) time.setTimeout(() => SaveManager.getInstance().saveGame(), this, 2);
  }

  private holds(rule: UnlockRule): boolean {
    const { stage, floor, level } = this;
    return meetsRule({ stage, floor, level, serverDay: this.getServerOpenDay() }, rule);
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): Section {
    return { _showUnlockIds: this.animations, _showOpenTipIds: this.tips };
  }

  /** A server that was restored from a backup may have a feature locked again. */
  setSaveObj(section?: Section): void {
    const isUnlocked = (id: number): boolean => this.isOpenSystem(id, true);
    this.animations = (section?._showUnlockIds ?? []).filter(isUnlocked);
    if (section) this.tips = (section._showOpenTipIds ?? []).filter(isUnlocked);
  }
}

const ids = (rows: readonly SystemUnlockRow[]): number[] => rows.map(({ id }) => id);
