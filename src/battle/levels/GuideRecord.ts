/*
 * Keeps the tutorial's progress in memory and mirrors it to two stores. The main step and the hint
 * flags arrive from the server through refreshProxy, once parseConf has subscribed it, and go back
 * in POST guide requests. Five of the boolean flags travel with the saved game instead, through
 * getSaveObj and setSaveObj. Changes are made locally before they are sent, so queries see them
 * without waiting for an answer.
 */
import { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { SaveManager } from '#shell/save/SaveManager';
import { EGuideStep, GuideQueue } from './GuideConst.ts';

type Done = () => void;

/**
 * The one-time hints that were shown, stored on the server: lists of ids, or the step that a feature's guide has
 * reached.
 */
interface GuideFlags {
  newBullets?: number[];
  BonusUnlockTipShow?: number[];
  rankCompOverShow?: string[];
  guideBeast?: number;
  guideEquipment?: number;
  /**
   * Lets a feature's guide store its step under its own key, without a field declared here.
   */
  [key: string]: number | number[] | string[] | undefined;
}

type FlagList = 'newBullets' | 'BonusUnlockTipShow' | 'rankCompOverShow';

/** One-time flags that are stored on this device. */
interface GuideSave {
  isShowed_bonus?: boolean;
  isShowed_heroCage?: boolean;
  isShowed_DoubleSpeed?: boolean;
  isShowed_DakuaitouIns?: boolean;
  isNeedShowFubenFingle?: boolean;
}

/** The stored state of the tutorial: its step and the hints shown, on the server and on the device. */
export abstract class GuideRecord {
  /** -1 until the server's record has arrived. */
  guideStep: EGuideStep | -1 = -1;

  isShowed_bonus = false;
  isShowed_heroCage = false;
  isShowed_DoubleSpeed = false;
  isShowed_DakuaitouIns = false;
  /** Fingers at the camp: on the dungeon gate, and, after a lost chapter, on the tavern. */
  isNeedShowFubenFingle = false;
  /**
   * Not part of getSaveObj, so it is lost when the game restarts.
   */
  isNeedShowJiuguanFingle = false;

  private _guideOtherInfos: GuideFlags = {};
  private _newPlayerMaxStep = 0;

  get guideOtherInfos(): Readonly<GuideFlags> {
    return this._guideOtherInfos;
  }

  /** The newest step of the new-player analytics that was reported for this account. */
  get newPlayerMaxStep(): number {
    return this._newPlayerMaxStep;
  }

  parseConf(): void {
    netChannel.subscribeHttp(game.GuideRecord, this.refreshProxy, this);
  }

  refreshProxy({ clientStep, clientJson, newPlayerMaxStep }: game.GuideRecord): void {
    // With guides switched off the rest of the record is ignored too, so the flags and the
    // analytics step keep their current values.
    if (!Consts.IS_NEEDGUIDE) {
      this.guideStep = EGuideStep.GuideEnd;
      return;
    }
    // A missing step, 0 and 1 all start the script at GuideFirstLevel; from 2 on the stored step
    // is used as it is.
    this.guideStep = clientStep && clientStep > 1 ? clientStep : EGuideStep.GuideFirstLevel;
    // Missing or unreadable JSON keeps the flags already held instead of emptying them.
    if (clientJson) this._guideOtherInfos = parseFlags(clientJson) ?? this._guideOtherInfos;
    // A nonzero local value wins over the record: with 900 held here, a record that says 300
    // changes nothing.
    this._newPlayerMaxStep ||= newPlayerMaxStep ?? 0;
  }

  // ---- steps -------------------------------------------------------------------------------------------------------

  reqNextStep(): void {
    const at = GuideQueue.indexOf(this.guideStep as EGuideStep);
    // The order comes from GuideQueue, not from the numbers: in a queue of 2, 5 the step after 2
    // is 5, and after 5 comes GuideEnd. A step outside the queue stays unchanged but is still
    // sent.
    if (at >= 0) this.guideStep = GuideQueue[at + 1] ?? EGuideStep.GuideEnd;
    askGame('POST guide', { clientStep: this.guideStep, step: 1, subStep: 1 });
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_GUIDE_REFRESH_ID);
  }

  reqNewPlayerMaxStep(maxStep: number): void {
    this._newPlayerMaxStep = maxStep;
    // The local value is already set and stays so when the server refuses the request.
    askGame('POST new-player/max', { maxStep }, undefined, { refused: () => {} });
  }

  // ---- hints -------------------------------------------------------------------------------------------------------

  hasShowNewBullet(id: number): boolean {
    return this.has('newBullets', id);
  }

  reqShowBulletIdS(id: number, done?: Done): void {
    this.note('newBullets', id, done);
  }

  hasShowBonusUnlock(stage: number): boolean {
    return this.has('BonusUnlockTipShow', stage);
  }

  reqShowBonunUnlock(stage: number, done?: Done): void {
    this.note('BonusUnlockTipShow', stage, done);
  }

  isNeedShowRankCompOver(season: number, week: number): boolean {
    // This list holds three kinds of entries, told apart by their form: season 3, week 2 is "3_2",
    // phase 2 of that season is "forete_3_2", and the finger hint is "finger". Changing a form
    // makes stored entries unrecognisable, so the hint would show again.
    return !this.has('rankCompOverShow', `${season}_${week}`);
  }

  reqShowRankCompOver(season: number, week: number, done?: Done): void {
    this.note('rankCompOverShow', `${season}_${week}`, done);
  }

  isNeedShowRankForete(season: number, phase: number): boolean {
    return !this.has('rankCompOverShow', `forete_${season}_${phase}`);
  }

  reqRankCompeForete(season: number, phase: number): void {
    this.note('rankCompOverShow', `forete_${season}_${phase}`);
  }

  isNeedShowRankConpeFinger(): boolean {
    return !this.has('rankCompOverShow', 'finger');
  }

  reqRankCompeFinger(): void {
    this.note('rankCompOverShow', 'finger');
  }

  // ---- guides of features ------------------------------------------------------------------------------------------

  get beastGuideStep(): number {
    return this.getUnlockSystemGuideStepValue('guideBeast');
  }

  get equipmentGuideStep(): number {
    return this.getUnlockSystemGuideStepValue('guideEquipment');
  }

  getUnlockSystemGuideStepValue(key: string): number {
    // A guide that was never started counts as step 0.
    return Number(this._guideOtherInfos[key] ?? 0);
  }

  reqBeastGuideStep(step: number, done?: Done): void {
    this.reqDoUnlockSystemGuide('guideBeast', step, done);
  }

  reqDoUnlockSystemGuide(key: string, value: number, done?: Done): void {
    // Overwrites the step without comparing, so callers must not pass one lower than the step
    // reached.
    this._guideOtherInfos[key] = value;
    this.sendFlags(done);
  }

  private has(list: FlagList, entry: number | string): boolean {
    return (this._guideOtherInfos[list] as (number | string)[] | undefined)?.includes(entry) ?? false;
  }

  private note(list: FlagList, entry: number | string, done?: Done): void {
    // Without this switch nothing is recorded or sent, and done is not called.
    if (!Consts.IS_USESERCER) return;
    const known = (this._guideOtherInfos[list] ?? []) as (number | string)[];
    // Appends to a copy of the list and does not look for duplicates; callers ask has first.
    Object.assign(this._guideOtherInfos, { [list]: [...known, entry] });
    this.sendFlags(done);
  }

  private sendFlags(done?: Done): void {
    // Sends the whole flag object, not just the change, and done runs from the request's callback
    // rather than at once.
    askGame('POST guide', { clientJson: JSON.stringify(this._guideOtherInfos) }, () => done?.());
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): GuideSave {
    const { isShowed_bonus, isShowed_heroCage, isShowed_DoubleSpeed, isShowed_DakuaitouIns, isNeedShowFubenFingle } =
      this;
    return { isShowed_bonus, isShowed_heroCage, isShowed_DoubleSpeed, isShowed_DakuaitouIns, isNeedShowFubenFingle };
  }

  setSaveObj(save?: GuideSave): void {
    if (!save) return;
    // The keys come from getSaveObj, so a flag added there is restored here as well. Flags missing
    // from an older save become false.
    for (const key of Object.keys(this.getSaveObj()) as (keyof GuideSave)[]) this[key] = save[key] ?? false;
  }

  newDay(): void {}
}

/** Returns null for invalid JSON. */
function parseFlags(text: string): GuideFlags | null {
  try {
    return JSON.parse(text) as GuideFlags | null;
  } catch {
    return null;
  }
}
