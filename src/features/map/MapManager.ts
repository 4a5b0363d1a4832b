import { game } from '#proto';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { EVipPrivilege } from '#shell/data/ShopConst';
import type { Disposable } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { HOUR } from '#shell/rules/durations';
import { StageDropJson } from '#shell/tables/StageDropJson';
import { SysJson } from '#shell/tables/SysJson';

type Done = () => void;
type Fail = (message: string) => void;

/** Constants of idle roaming: their row, and where in it each stands. */
const ROW = 8;
const [SWEEPS, HOURS, COST] = [1, 2, 3];

/** What was found grows in steps of so many seconds. */
const STEP = 1800;
/** The table tells the loot of a whole run: half an hour brings a twentieth. */
const STEPS_OF_RUN = 20;

const now = (): number => ServeTimeUtils.Instance.getTime();

/** The heroes roam while the player is away: how long already, what they find, and the sweeps that find it at once. */
export class MapManager {
  static getInstance(): MapManager {
    return singleton(MapManager);
  }

  /** What the server last told; until then the heroes have been away for ever. */
  proxy: game.AfkResult = game.AfkResult.create({ sweep: 0, maxStage: 1, claimAt: 100_000, rewardItems: [] });

  private constants: readonly number[] = [];
  private refetch: Disposable | null = null;

  parseConf(): void {
    this.constants = SysJson.getData(ROW)?.content_arr_int ?? [];
    netChannel.subscribeHttp(game.AfkResult, this.refreshInfo, this);
  }

  clear(): void {
    this.refetch?.dispose();
  }

  // ---- roaming -----------------------------------------------------------------------------------------------------

  /** They are away for more than an hour. */
  get isRed(): boolean {
    return this.getTimeLong() > HOUR;
  }

  getMaxTansuoHours(): number {
    return (this.constant(HOURS) * (100 + cardHooks.privilege(EVipPrivilege.addTansuoTime))) / 100;
  }

  /** Seconds since they left, as far as they count. */
  getTimeLong(): number {
    return Math.min(now() - (this.proxy.claimAt ?? 0), HOUR * this.getMaxTansuoHours());
  }

  /** The chapter that they roam. */
  get sweepStage(): number {
    return Math.max(1, this.proxy.maxStage ?? 1);
  }

  /** What half an hour brings, in fractions. */
  getRewardsHafHour(): { id: number; num: number }[] {
    const row = StageDropJson.getData(this.sweepStage);
    if (!row) return [];
    const factor = (100 + cardHooks.privilege(EVipPrivilege.addTansuo)) / (100 * STEPS_OF_RUN);
    return [
      { id: EItemID.HeroUpCoin, num: row.total_songguo * factor },
      { id: EItemID.BLUECOIN, num: row.total_lankuang * factor },
      { id: EItemID.EXP, num: row.total_exp * factor },
      { id: EItemID.GOLD, num: row.total_gold * factor },
    ];
  }

  // ---- sweeps ------------------------------------------------------------------------------------------------------

  /** Below 0 when a card ran out after its sweeps were used. */
  getSweepTimes(): number {
    return this.getMaxSweepTimes() - (this.proxy.sweep ?? 0);
  }

  getMaxSweepTimes(): number {
    return this.constant(SWEEPS) + cardHooks.privilege(EVipPrivilege.addSweep);
  }

  getSweepCost(): number {
    return this.constant(COST);
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqGetInfo(done?: Done, refused?: Fail): void {
    askGame('GET afk', null, () => done?.(), { refused });
  }

  reqReward(done?: Done, refused?: Fail): void {
    askGame('POST afk', null, () => done?.(), { refused });
  }

  reqSweep(done?: Done, refused?: Fail): void {
    askGame('POST afk/sweep', null, () => done?.(), { refused });
  }

  /** Asks again when the next half hour is full: the server counts what was found. */
  refreshInfo(state: game.AfkResult): void {
    this.proxy = state;
    this.refetch?.dispose();
    const seconds = STEP - ((now() - (state.claimAt ?? 0)) % STEP);
    this.refetch = time.setTimeout(() => this.reqGetInfo(), this, seconds);
    eventer.emit(GameEvent.EVENT_REFRESH_SWEEPINFO);
  }

  private constant(position: number): number {
    return this.constants[position] ?? 0;
  }
}
