/*
 * Adapts the shared task row to the new-player programme: its point item, and a claim that goes to
 * the manager by day instead of by task id.
 */
import type { TaskInfo } from '#features/common/tasks/TaskInfo';
import { TaskRow } from '#features/common/tasks/TaskRow';
import { EItemID } from '#shell/data/ItemConst';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';

/** A task of the new-player programme. */
export class PrefabUI_NewPlayerTaskItem extends TaskRow {
  protected override pointItem(): EItemID {
    return EItemID.SevenTaskPint;
  }

  protected override claim({ c }: TaskInfo, done: () => void): void {
    NewPlayerActiveManager.getInstance().reqRewardTask(c.day ?? 0, done);
  }
}
