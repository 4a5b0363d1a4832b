/*
 * Adapts the shared task row to daily and weekly tasks, and adds two buttons for the tasks that
 * are finished by watching an ad or sharing. `buttonOf` picks the button for the task's state, and
 * taps on the two extra buttons go straight to `TaskManager`.
 */
import type { Node } from '#engine';
import { EClaimState } from '#features/common/tasks/Claimable';
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { TaskRow } from '#features/common/tasks/TaskRow';
import { EItemID } from '#shell/data/ItemConst';
import type { auto_PrefabUI_TaskItem } from '#views';
import { ETaskType, TaskManager } from './TaskManager.ts';

/** Ids of the tasks that are done with a button on their own row. */
const [WATCH_AD, SHARE] = [8, 9];

/** A daily or weekly task. */
export class PrefabUI_TaskItem extends TaskRow {
  /**
   * `declare` narrows the inherited field's type without creating a new field that could overwrite
   * the base class's value.
   */
  declare protected view: auto_PrefabUI_TaskItem;

  protected override onItemEnable(): void {
    super.onItemEnable();
    this.onTapEvent(this.view.btn_ad, () => TaskManager.getInstance().reqWatchAd());
    this.onTapEvent(this.view.btn_share, () => TaskManager.getInstance().reqShare());
  }

  protected override pointItem({ type }: TaskInfo): EItemID {
    return type === ETaskType.daily ? EItemID.DailyTaskPoint : EItemID.WeekTaskPoint;
  }

  protected override claim({ type, id }: TaskInfo, done: () => void): void {
    TaskManager.getInstance().reqRewardTask(type, id, done);
  }

  protected override get buttons(): Node[] {
    return [...super.buttons, this.view.btn_ad, this.view.btn_share];
  }

  protected override buttonOf(task: TaskInfo): Node | null {
    // Once task 8 or 9 leaves the running state, the base row chooses its button as for other
    // tasks.
    if (task.state === EClaimState.running && task.id === WATCH_AD) return this.view.btn_ad;
    if (task.state === EClaimState.running && task.id === SHARE) return this.view.btn_share;
    return super.buttonOf(task);
  }
}
