/*
 * Adapts the common task row to activities by supplying the point item and the claim request, both
 * looked up through the task's own sub-activity.
 */
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { TaskRow } from '#features/common/tasks/TaskRow';
import type { EItemID } from '#shell/data/ItemConst';
import { ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import type { SubActivityTaskInfo } from './SubActivityTaskInfo.ts';

const partOf = ({ c }: TaskInfo) =>
  ActivityManager.getInstance().getSubInfoByIdAndType(c.subType, ESubActivityType.task) as SubActivityTaskInfo;

/** A task of an activity. */
export class PrefabUI_SubActivityTaskItem extends TaskRow {
  protected override onRender(task: TaskInfo): void {
    super.onRender(task);
    const special = this.node.find('nd_special');
    // A missing `special` counts as 0 and hides the mark.
    if (special) special.active = (task.c.special ?? 0) > 0;
  }

  protected override pointItem(task: TaskInfo): EItemID {
    return partOf(task).scoreItemId;
  }

  protected override claim(task: TaskInfo, done: () => void): void {
    // The request names the task's day, not the task itself; a missing day is sent as 0.
    partOf(task).reqRewardTask(task.c.day ?? 0, done);
  }
}
