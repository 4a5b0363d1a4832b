/*
 * Keeps an activity's daily tasks and chests in a task family that each push updates. The day
 * number is derived from the end time and limits which tasks can light the badge. Claims of tasks
 * and chests go through one shared loop, differing only in route and list.
 */
import { isClaimable } from '#features/common/tasks/Claimable';
import { ClaimLoop } from '#features/common/tasks/ClaimLoop';
import type { TaskBoxInfo } from '#features/common/tasks/TaskBoxInfo';
import { TaskFamily } from '#features/common/tasks/TaskFamily';
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { game } from '#proto';
import { EItemID } from '#shell/data/ItemConst';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';
import { SubActivityBaseInfo } from './SubActivityBaseInfo.ts';

/** Values of `type` in the task table and in the chest table. */
const [TASKS, CHESTS] = [6, 4];
const DAYS = 7;

type Done = () => void;
type Refused = (message: string) => void;

/** The seven-day tasks of an activity, and the chests that their points unlock. */
export class SubActivityTaskInfo extends SubActivityBaseInfo<game.ActOfTask> {
  private readonly family = new TaskFamily(TASKS, CHESTS);
  private readonly claims = new ClaimLoop();

  protected override parseConf(): void {
    this.family.reset();
    // The family is passed along as the context for its unbound reset method.
    eventer.on(GameEvent.EVENT_REFRESH_BeforeNEWDAY, this.family.reset, this.family);
  }

  override resetProxy(p: game.ActOfTask): void {
    super.resetProxy(p);
    // The family expects the points as `point`, while the push calls them `score`. It is updated
    // before the event, so listeners read the new state.
    this.family.apply({ ...p, point: p.score });
    eventer.emit(GameEvent.EVENT_ACTIVITY_TASK_REFRESH);
  }

  /** The current day, 1 to 7, counted back from the end time. */
  getTaskDay(): number {
    const left = time.getLeftTime(this.activityEndTime);
    // With 6.5 days left this gives 7 - 6 = 1, and with half a day left 7 - 0 = 7. The limits keep
    // the result in range when more than seven days remain or the end has passed.
    return Math.min(DAYS, Math.max(1, DAYS - Math.floor(left / DAY)));
  }

  getTasksByDay(day: number): TaskInfo[] {
    // The family is built by task type alone, so the activity is matched here.
    return this.family.tasks.filter(({ c }) => c.subType === this.mainActivityId && c.day === day);
  }

  get boxTaskList(): readonly TaskBoxInfo[] {
    return this.family.boxes;
  }

  get boxPoint(): number {
    return this.family.point;
  }

  get scoreItemId(): number {
    return this.p?.itemId || EItemID.Shuijinxie;
  }

  isTaskDayRed(day: number): boolean {
    // Tasks of a later day never light the badge, even if they are already claimable.
    return day <= this.getTaskDay() && this.getTasksByDay(day).some(isClaimable);
  }

  override isRed(): boolean {
    if (!this.isActive()) return false;
    // On day 3 this is [1, 2, 3], so unclaimed tasks of earlier days still count.
    const days = Array.from({ length: this.getTaskDay() }, (_, i) => i + 1);
    return this.boxTaskList.some(isClaimable) || days.some((day) => this.isTaskDayRed(day));
  }

  /** Claims every task of the day that can be claimed. */
  reqRewardTask(day: number, done?: Done, refused?: Refused): void {
    this.claim('POST activity/taskRwd', () => this.getTasksByDay(day), done, refused);
  }

  reqRewardBox(done?: Done, refused?: Refused): void {
    this.claim('POST activity/taskActiveRwd', () => this.boxTaskList, done, refused);
  }

  private claim(
    route: 'POST activity/taskRwd' | 'POST activity/taskActiveRwd',
    list: () => readonly (TaskInfo | TaskBoxInfo)[],
    done?: Done,
    refused?: Refused,
  ): void {
    // `list` is a function, so each call reads the family's current entries and not an array taken
    // before a push.
    const request = (id: number) => game.ReqActivity.create({ entityId: this.entityId, id });
    this.claims.run({ route, request, list, done, refused });
  }
}
