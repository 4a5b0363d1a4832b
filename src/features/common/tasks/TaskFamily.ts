import type { game } from '#proto';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import { OftenTaskRewardJson } from '#shell/tables/OftenTaskRewardJson';
import { EClaimState, isClaimable } from './Claimable.ts';
import { TaskBoxInfo } from './TaskBoxInfo.ts';
import { TaskInfo } from './TaskInfo.ts';

/** The tasks of one type, and the chests that their points unlock. */
export class TaskFamily {
  tasks: TaskInfo[] = [];
  /** Sorted by required points, ascending. */
  boxes: TaskBoxInfo[] = [];
  /** Points from the last push. `reset` keeps them until the next one. */
  point = 0;

  constructor(
    private readonly type: number,
    /** Type of the rows in the chest table, if it differs from that of the tasks. */
    private readonly chestType = type,
  ) {}

  /** Rebuilds tasks and chests from the tables, without progress or claims. */
  reset(): void {
    this.tasks = (OftenTaskJson.getDatasByType(this.type) ?? []).map((row) => new TaskInfo(row));
    this.boxes = OftenTaskRewardJson.jsonData
      .filter(({ type }) => type === this.chestType)
      .map((row) => new TaskBoxInfo(row))
      .sort((a, b) => a.c.point - b.c.point);
  }

  apply({ taskRecord = {}, taskReward = [], markList = [], point = 0 }: Partial<game.OftenTask>): void {
    this.point = point;
    for (const task of this.tasks) {
      task.setProgress(taskRecord[task.id] ?? task.progress);
      if (taskReward.includes(task.id)) task.setRecive();
    }
    for (const box of this.boxes) {
      box.setProgress(point);
      if (markList.includes(box.id)) box.setRecive();
    }
  }

  get isRed(): boolean {
    return this.tasks.some(isClaimable) || this.boxes.some(isClaimable);
  }
}

const { claimable, running, claimed } = EClaimState;
const ORDER = [claimable, running, claimed];

const specialOf = ({ c }: TaskInfo): number => c.special ?? 0;

/** Sorts claimable tasks first and claimed ones last; within each group special tasks first, then by id. */
export function inClaimOrder(tasks: readonly TaskInfo[]): TaskInfo[] {
  return [...tasks].sort(
    (a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || specialOf(b) - specialOf(a) || a.id - b.id,
  );
}
