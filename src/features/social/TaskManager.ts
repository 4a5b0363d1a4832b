import { ClaimLoop } from '#features/common/tasks/ClaimLoop';
import type { TaskBoxInfo } from '#features/common/tasks/TaskBoxInfo';
import { inClaimOrder, TaskFamily } from '#features/common/tasks/TaskFamily';
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { game } from '#proto';
import { cardHooks } from '#shell/data/cardHooks';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { API } from '#shell/host/API';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';

export enum ETaskType {
  daily = 1,
  week = 2,
}

const requestOf = (oType: ETaskType) => (id: number) => game.ReqOFReward.create({ oType, num: id });

type Done = () => void;
type Refused = (message: string) => void;

/** The daily and weekly tasks, and the chests that their points unlock. */
export class TaskManager {
  static getInstance(): TaskManager {
    return singleton(TaskManager);
  }

  private readonly daily = new TaskFamily(ETaskType.daily);
  private readonly week = new TaskFamily(ETaskType.week);
  private readonly claims = new ClaimLoop();

  parseConf(): void {
    this.resetAllData();
    netChannel.subscribeHttp(game.OftenTask, this.refreshTaskInfo, this);
    eventer.on(GameEvent.EVENT_REFRESH_BeforeNEWDAY, this.resetAllData, this);
  }

  /** Clears both lists. The server pushes them again after midnight. */
  resetAllData(): void {
    this.daily.reset();
    this.week.reset();
  }

  /** `field` is the name of the reply's field, which distinguishes the daily record from the weekly one. */
  refreshTaskInfo(record: game.OftenTask, field: string): void {
    const family = field === 'dailyTask' ? this.daily : this.week;
    family.apply(record);
    eventer.emit(GameEvent.EVENT_REFRESH_TASK);
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  get dailyPoint(): number {
    return this.daily.point;
  }

  get weekPoint(): number {
    return this.week.point;
  }

  /** The tasks in display order, which is also the claim order. */
  getTasks(type: ETaskType): TaskInfo[] {
    return inClaimOrder(this.family(type).tasks);
  }

  getBoxes(type: ETaskType): TaskBoxInfo[] {
    return this.family(type).boxes;
  }

  isRed(): boolean {
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.Task) && (this.isDailyRed() || this.isWeekRed());
  }

  isDailyRed(): boolean {
    return this.daily.isRed;
  }

  isWeekRed(): boolean {
    return this.week.isRed;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  /** Claims every task of the family that can be claimed, whichever was tapped. */
  reqRewardTask(type: ETaskType, _tapped: number, done?: Done, refused?: Refused): void {
    this.claims.run({
      route: 'POST often-task/reward',
      request: requestOf(type),
      list: () => this.getTasks(type),
      done,
      refused,
    });
  }

  /** Claims every chest of the family that can be claimed, whichever was tapped. */
  reqRewardBox(type: ETaskType, _tapped: number, done?: Done, refused?: Refused): void {
    this.claims.run({
      route: 'POST often-task/activity-reward',
      request: requestOf(type),
      list: () => this.getBoxes(type),
      done,
      refused,
    });
  }

  reqWatchAd(done?: Done): void {
    cardHooks.playAdVideo(() => askGame('GET often-task/watch-ad', null, done));
  }

  /** The share is reported at once, because the host gives no result. */
  reqShare(done?: Done): void {
    API.share();
    askGame('GET often-task/share', null, done);
  }

  /** Reports progress that only the client can count. */
  reqTaskRecord(recordType: number, recordValue: number, done?: Done): void {
    askGame('POST task-record', { recordType, recordValue }, done);
  }

  private family(type: ETaskType): TaskFamily {
    return type === ETaskType.daily ? this.daily : this.week;
  }
}
