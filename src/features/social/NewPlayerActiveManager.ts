/*
 * Keeps the state of one feature with three parts: daily tasks with chests, a starter gift and a
 * seven-day sign-in. The pushes subscribed in parseConf store that state, recompute the end time
 * of the whole feature and then emit an event for the views. The open and red-dot checks are
 * worked out on demand from the stored state, some of them against the server's time. The claim
 * methods only send requests and write none of this state themselves.
 */
import { isClaimable } from '#features/common/tasks/Claimable';
import { ClaimLoop } from '#features/common/tasks/ClaimLoop';
import type { TaskBoxInfo } from '#features/common/tasks/TaskBoxInfo';
import { TaskFamily } from '#features/common/tasks/TaskFamily';
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { game } from '#proto';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { DAY } from '#shell/rules/durations';

/**
 * The values are also the keys of `activeInfoMap`.
 */
export enum E_NewPlayerActiveType {
  Task = 1,
  Gift = 2,
  Sign = 3,
}

/** `type` of the programme's rows in the task and chest tables. */
const TYPE = 3;
/**
 * Also the number of the last day, as days count from 1.
 */
const DAYS = 7;
/** Special end times of the feature: open without an end, and closed. */
const [NEVER, LONG_AGO] = [0, 1];

/**
 * Tasks and chests are claimed with the same message and differ only in the route. The row's id
 * travels as `num`.
 */
const request = (id: number) => game.ReqOFReward.create({ oType: TYPE, num: id });

type Done = () => void;
type Refused = (message: string) => void;

/** The new-player programme: tasks, starter gifts and a sign-in for the first seven days. */
export class NewPlayerActiveManager {
  static getInstance(): NewPlayerActiveManager {
    return singleton(NewPlayerActiveManager);
  }

  readonly activeInfoMap = {
    [E_NewPlayerActiveType.Task]: { name: '新手试炼', intro: '免费领取传说伙伴精灵和大量资源' },
    [E_NewPlayerActiveType.Gift]: { name: '新手礼包', intro: '强力伙伴特惠，助你快速变强' },
    [E_NewPlayerActiveType.Sign]: { name: '新手签到', intro: '免费领取传说伙伴圣骑士' },
  };
  /** The last push, or null before the first. */
  sevenSignProxy: game.SevenSign | null = null;

  private readonly family = new TaskFamily(TYPE);
  private readonly claims = new ClaimLoop();
  /**
   * End of the tasks in server time, 0 until the first push.
   */
  private taskEnd = 0;
  private gift: game.StarterGift | null = null;

  parseConf(): void {
    this.resetAllData();
    netChannel.subscribeHttp(game.SevenDayTask, this.refreshTaskInfo, this);
    netChannel.subscribeHttp(game.StarterGift, this.refreshGiftInfo, this);
    netChannel.subscribeHttp(game.SevenSign, this.refreshSevenSign, this);
    eventer.on(GameEvent.EVENT_REFRESH_BeforeNEWDAY, this.resetAllData, this);
  }

  resetAllData(): void {
    // Only the tasks and chests are reset. The end times, the gift and the sign-in record stay
    // until their next push.
    this.family.reset();
  }

  // ---- tasks -------------------------------------------------------------------------------------------------------

  getTasksByDay(day: number): TaskInfo[] {
    return this.family.tasks.filter(({ c }) => c.day === day);
  }

  get boxTaskList(): readonly TaskBoxInfo[] {
    return this.family.boxes;
  }

  get boxPoint(): number {
    return this.family.point;
  }

  /** The current day, 1 to 7; 7 once the tasks have ended. */
  getTaskDay(): number {
    const left = this.taskEnd - ServeTimeUtils.Instance.getTime();
    // With 6.5 days left this gives 7 - 6 = day 1, and with half a day left 7 - 0 = day 7. Exactly
    // 7 days left would give 0, which the lower bound raises to 1.
    return left > 0 ? Math.max(1, DAYS - Math.floor(left / DAY)) : DAYS;
  }

  getTaskEndTime(): number {
    return this.taskEnd;
  }

  isOpenSevenDayTask(): boolean {
    return !ServeTimeUtils.Instance.isOver(this.taskEnd);
  }

  isTaskDayRed(day: number): boolean {
    // A day that has not been reached is never red, even if one of its tasks can already be
    // claimed.
    return day <= this.getTaskDay() && this.getTasksByDay(day).some(isClaimable);
  }

  isTaskRed(): boolean {
    // Needed because getTaskDay returns 7 after the end, which would make the tasks of all seven
    // days count as reached.
    if (!this.isOpenSevenDayTask()) return false;
    const today = this.getTaskDay();
    // A task without a day counts as day 0 and is therefore reached from the start.
    const isReached = ({ c }: TaskInfo): boolean => (c.day ?? 0) <= today;
    return this.boxTaskList.some(isClaimable) || this.family.tasks.some((task) => isReached(task) && isClaimable(task));
  }

  /** Claims every task of the day that can be claimed. */
  reqRewardTask(day: number, done?: Done, refused?: Refused): void {
    // `list` is a function, so each call reads the tasks as they are at that moment, including
    // what a push has changed since.
    this.claims.run({ route: 'POST seven-day/reward', request, list: () => this.getTasksByDay(day), done, refused });
  }

  reqRewardBox(done?: Done, refused?: Refused): void {
    this.claims.run({ route: 'POST seven-day/activity-reward', request, list: () => this.boxTaskList, done, refused });
  }

  // ---- gifts and sign-in -------------------------------------------------------------------------------------------

  getGiftEndTime(): number {
    return this.gift?.endTime ?? 0;
  }

  isOpenStartGift(): boolean {
    return !ServeTimeUtils.Instance.isOver(this.getGiftEndTime());
  }

  isOpenSevenSign(): boolean {
    const { day, claimedDay = [] } = this.sevenSignProxy ?? {};
    // Closed before the first push, and again once day 7 has come and seven days including the 7th
    // are claimed. On day 7 with days 1 to 6 claimed there are six entries, so the sign-in is
    // still open.
    return this.sevenSignProxy !== null && !(day === DAYS && claimedDay.length >= DAYS && claimedDay.includes(DAYS));
  }

  isSevenSignRed(): boolean {
    // `day` is capped at 7 when it is stored, so from then on this asks whether day 7 is claimed.
    return this.sevenSignProxy !== null && !this.sevenSignProxy.claimedDay.includes(this.sevenSignProxy.day ?? 0);
  }

  isRed(): boolean {
    // Leaves out the starter gift, whose red state comes from the shop. The home banner entrance
    // combines the two.
    return this.isTaskRed() || this.isSevenSignRed();
  }

  reqSevenSingReward(done?: Done, refused?: Refused): void {
    const day = this.sevenSignProxy?.day ?? 0;
    askGame('POST seven-sign/reward', { day }, done, { refused });
  }

  // ---- pushes -------------------------------------------------------------------------------------------------------

  private refreshTaskInfo(record: game.SevenDayTask): void {
    this.taskEnd = record.endTime ?? 0;
    this.family.apply(record);
    // Has to follow the assignment of `taskEnd`, which it reads. The event comes last so that
    // listeners see the new tasks and the new end time.
    this.resetActiveEndTime();
    eventer.emit(GameEvent.EVENT_REFRESH_TASK);
  }

  private refreshGiftInfo(gift: game.StarterGift): void {
    this.gift = gift;
    this.resetActiveEndTime();
    eventer.emit(GameEvent.EVENT_REFRESH_SHOP);
  }

  private refreshSevenSign(record: game.SevenSign): void {
    const { day = 0 } = record;
    if (day > DAYS) console.error('新人签到时间超过7天:', day);
    // Stores a copy with the day capped, so a pushed day 9 becomes 7. Without the cap,
    // isOpenSevenSign would never find `day` equal to 7 and the feature would not close.
    this.sevenSignProxy = { ...record, day: Math.min(DAYS, day) };
    this.resetActiveEndTime();
    eventer.emit(GameEvent.EVENT_REFRESH_SEVENSIGH);
  }

  /**
   * The feature stays open as long as any of its parts. The sign-in has no end time, and lasts until it is finished.
   */
  private resetActiveEndTime(): void {
    // With the sign-in finished, a gift ending at 500 and tasks ending at 800 give 800. If both
    // are 0 the result must become 1, because 0 would mean open without an end.
    const end = this.isOpenSevenSign() ? NEVER : Math.max(this.getGiftEndTime(), this.taskEnd) || LONG_AGO;
    SystemManager.getInstance().setSysEndTime(ESystem_ID.SevenActive, end);
  }
}
