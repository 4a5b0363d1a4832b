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

/** Giving up a hero of at least this quality needs confirmation. */
const PRECIOUS = 3;

/** After a lost chapter, players below this recruit count and with this much gold are sent to the tavern. */
const HINT = { recruits: 20, gold: 500 };

export interface Price {
  id: number;
  num: number;
}

/** Progress towards the next guaranteed hero. */
interface GuaranteeProgress {
  quality: number;
  /** The quality guaranteed in the current offer, 0 for none. */
  lockQuality: number;
  cur: number;
  max: number;
}

type Done = () => void;
type Fail = (message: string) => void;

const isSet = (flag: number | undefined): boolean => flag === 1;

/** The tavern's offer: three heroes, recruited one after another at a rising price. The server draws the results. */
export class HeroSummonData {
  static getInstance(): HeroSummonData {
    return singleton(HeroSummonData);
  }

  /** Whether to ask for confirmation today before giving up high-quality heroes. */
  isShowRefreshTipToday = true;

  private state: game.RespGacha | null = null;
  /** The offer that the last recruit completed. */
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

  /** The current offer, or a placeholder when offline. */
  getData(): game.RespGacha {
    if (!this.state) this.refreshSummonData(sample());
    return this.state as game.RespGacha;
  }

  get hasRecruited(): boolean {
    return (this.state?.recruitCount ?? 0) > 0;
  }

  // ---- the offer ---------------------------------------------------------------------------------------------------

  /** Number of the next recruit in the offer, 1 to 3. */
  getTimes(): number {
    return Math.min(SITES, 1 + (this.state?.siteRecruit.filter(isSet).length ?? 0));
  }

  /** Like `getTimes`, but an expired offer counts as a new one. */
  getTimesByEndTime(): number {
    return this.isOver ? 1 : this.getTimes();
  }

  get isOver(): boolean {
    return time.getLeftTime(this.state?.refreshAt ?? 0) === 0;
  }

  /** Price of the next recruit at multiplier 1. */
  getConst(): Price {
    const [id, num] = recruitPrice(this.getTimesByEndTime() - 1);
    return { id, num };
  }

  /** Multiplier of a recruit's price and shards. */
  get multiple(): number {
    return this._multiple;
  }

  changeMultiple(multiple: number): void {
    this._multiple = Math.min(multiple, MOST_MULTIPLE);
  }

  /** Price of refreshing an offer before it expires. */
  getRefreshCost(): Price {
    const left = time.getLeftTime(this.state?.refreshAt ?? 0);
    return { id: EItemID.DIAMOND, num: refreshPrice(left) };
  }

  /** Remaining early refreshes that can be paid by watching an advertisement. */
  getAdTimes(): number {
    return this.state?.remainAdRefresh ?? 0;
  }

  getStageInfo(): GuaranteeProgress {
    const { stage = 1, lockQuality = 0, stageCount = 0 } = this.state ?? {};
    return {
      quality: pityQuality(stage),
      lockQuality,
      cur: stageCount,
      max: pityCount(stage),
    };
  }

  /** Whether the offer has an unrecruited hero of high quality. */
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

  /** Whether to send the player to the tavern after a lost chapter. */
  checkNeedGuideByFall(): boolean {
    if (!this.state || this.getTimesByEndTime() !== 1) return false;
    return (
      (this.state.recruitCount ?? 0) < HINT.recruits && ItemManager.getInstance().hasEnough(EItemID.GOLD, HINT.gold)
    );
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Fetches the offer. With `gacha` it buys an early refresh, by advertisement or with diamonds. */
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

  /** Recruits a hero. `onDone` receives the site that the server drew: 0 to 2, or -1 for none. */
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

  /** Gives up the heroes that were not recruited. */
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
