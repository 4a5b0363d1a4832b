import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { LevelManager } from '#battle/levels/LevelManager';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { MOST_MULTIPLE, POOL, pityCount, pityQuality, recruitPrice, refreshPrice, SITES } from '#shell/rules/tavern';
import { HeroJson } from '#shell/tables/HeroJson';

/** Heroes of this quality and above are not let go lightly. */
const PRECIOUS = 3;

/** A lost chapter leads beginners with so much gold to the tavern. */
const HINT = { recruits: 20, gold: 500 };

export interface Price {
  id: number;
  num: number;
}

/** How far the next sure hero is. */
export interface SureHero {
  quality: number;
  /** Quality that the offer holds for sure, 0 for none. */
  lockQuality: number;
  cur: number;
  max: number;
}

type Done = () => void;
type Fail = (message: string) => void;

const isSet = (flag: number | undefined): boolean => flag === 1;

/** What the tavern offers: three heroes at a time, recruited one after another at a rising price. The server draws. */
export class HeroSummonData {
  static getInstance(): HeroSummonData {
    return singleton(HeroSummonData);
  }

  /** The player is asked today before precious heroes are let go. */
  isShowRefreshTipToday = true;

  private state: game.RespGacha | null = null;
  /** The offer that the last recruit has finished. */
  private finished: game.GachaTemp | null = null;
  private _multiple = 1;

  parseConf(): void {
    netChannel.subscribeHttp(game.RespGacha, this.refreshSummonData, this);
    netChannel.subscribeHttp(game.GachaTemp, this.refreshBackSummonData, this);
  }

  refreshSummonData(state: game.RespGacha): void {
    this.state = state;
    eventer.emit(GameEvent.EVENT_REFRESH_HEROSUMMON);
  }

  refreshBackSummonData(offer: game.GachaTemp): void {
    this.finished = offer;
  }

  /** Without a server there is an offer to look at. */
  getData(): game.RespGacha {
    if (!this.state) this.refreshSummonData(sample());
    return this.state as game.RespGacha;
  }

  // ---- the offer ---------------------------------------------------------------------------------------------------

  /** Number of the next recruit in the offer, 1 to 3. */
  getTimes(): number {
    return Math.min(SITES, 1 + (this.state?.siteRecruit.filter(isSet).length ?? 0));
  }

  /** The same; an offer whose time is up counts as a new one. */
  getTimesByEndTime(): number {
    return this.isOver ? 1 : this.getTimes();
  }

  get isOver(): boolean {
    return time.getLeftTime(this.state?.refreshAt ?? 0) === 0;
  }

  /** Of the next recruit, for one share of pieces. */
  getConst(): Price {
    const [id, num] = recruitPrice(this.getTimesByEndTime() - 1);
    return { id, num };
  }

  /** Shares of pieces that a recruit buys at once. */
  get multiple(): number {
    return this._multiple;
  }

  changeMultiple(multiple: number): void {
    this._multiple = Math.min(multiple, MOST_MULTIPLE);
  }

  /** Of an offer before its time. */
  getRefreshCost(): Price {
    const left = time.getLeftTime(this.state?.refreshAt ?? 0);
    return { id: EItemID.DIAMOND, num: refreshPrice(left) };
  }

  /** Early refreshes that an advertisement still pays. */
  getAdTimes(): number {
    return this.state?.remainAdRefresh ?? 0;
  }

  getStageInfo(): SureHero {
    const { stage = 1, lockQuality = 0, stageCount = 0 } = this.state ?? {};
    return {
      quality: pityQuality(stage),
      lockQuality,
      cur: stageCount,
      max: pityCount(stage),
    };
  }

  /** There is somebody whom the player might be sorry to miss. */
  ishasHightQuality(): boolean {
    const { siteRecruit = [], heroPoolIdList = [] } = this.state ?? {};
    if (!siteRecruit.some(isSet)) return true;
    return heroPoolIdList.some((id, site) => {
      return !isSet(siteRecruit[site]) && (HeroJson.getData(id)?.quality ?? 0) >= PRECIOUS;
    });
  }

  // ---- hints -------------------------------------------------------------------------------------------------------

  isRed(): boolean {
    const { maxStage } = LevelManager.getInstance().level_normal;
    if (maxStage < GuideConst.UnlockHeroSummonStage) return false;
    const isGuided = GuideManager.getInstance().guideStep === EGuideStep.GuideUnlockHeroSummon;
    if (maxStage === GuideConst.UnlockHeroSummonStage && isGuided) return true;
    const { id, num } = this.getConst();
    return this.state !== null && ItemManager.getInstance().hasEnough(id, num * this.multiple);
  }

  /** After a lost chapter: a beginner who could recruit is shown the way. */
  checkNeedGuideByFall(): boolean {
    if (!this.state || this.getTimesByEndTime() !== 1) return false;
    return (
      (this.state.recruitCount ?? 0) < HINT.recruits && ItemManager.getInstance().hasEnough(EItemID.GOLD, HINT.gold)
    );
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Fetches the offer; with `gacha` pays for the next one before its time, by an advertisement or in diamonds. */
  reqGacha(onDone?: Done, gacha = false, isAdRefresh = false, onFail?: Fail): void {
    const done = (): void => {
      if (gacha) {
        this._multiple = 1;
        eventer.emit(GameEvent.EVENT_REFRESH_HEROSUMMON);
      }
      onDone?.();
    };
    const request = game.ReqGacha.create({ poolId: POOL, gacha, isAdRefresh });
    askGame('POST hero/gacha', request, done, { refused: onFail });
  }

  /** The server chooses the site, which `onDone` is told: 0 to 2, or -1 when none was recruited. */
  reqRecruit(onDone: (site: number) => void, onFail?: Fail): void {
    const before = [...(this.state?.siteRecruit ?? [])];
    this.finished = null;
    const done = (): void => {
      const offer = this.finished ?? this.state;
      if (this.finished) this._multiple = 1;
      onDone(offer?.siteRecruit.findIndex((flag, site) => isSet(flag) && !isSet(before[site])) ?? -1);
    };
    const request = game.ReqRecruit.create({ poolId: POOL, time: this.multiple });
    askGame('POST hero/recruit', request, done, { refused: onFail });
  }

  /** Lets those go who were not recruited. */
  reqGiveup(onDone?: Done, onFail?: Fail): void {
    const done = (): void => {
      this._multiple = 1;
      onDone?.();
      eventer.emit(GameEvent.EVENT_REFRESH_HEROSUMMON);
    };
    askGame('POST hero/abandon', { poolId: POOL }, done, { refused: onFail });
  }

  // ---- saved game --------------------------------------------------------------------------------------------------

  getSaveObj(): { isShowRefreshTipToday: boolean } {
    return { isShowRefreshTipToday: this.isShowRefreshTipToday };
  }

  setSaveObj(save?: { isShowRefreshTipToday?: boolean }): void {
    this.isShowRefreshTipToday = save?.isShowRefreshTipToday ?? this.isShowRefreshTipToday;
  }

  newDay(): void {
    this.isShowRefreshTipToday = true;
  }
}

const sample = (): game.RespGacha =>
  game.RespGacha.create({
    poolId: POOL,
    stage: 3,
    recruitCount: 1,
    lockQuality: 2,
    stageCount: 8,
    heroPoolIdList: [2, 4, 7],
    siteRecruit: [0, 0, 0],
    sitePiece: [3, 6, 9],
    refreshAt: ServeTimeUtils.Instance.getTime() + 3800,
    remainAdRefresh: 3,
    multiple: 1,
  });
