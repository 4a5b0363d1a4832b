import type { game } from '#proto';
import { OftenTaskJson } from '#shell/tables/OftenTaskJson';
import { OftenTaskRewardJson } from '#shell/tables/OftenTaskRewardJson';
import { EClaimState, isClaimable } from './Claimable.ts';
import { TaskBoxInfo } from './TaskBoxInfo.ts';
import { TaskInfo } from './TaskInfo.ts';

/** Tasks of one type with the chests that their points open. */
export class TaskFamily {
  tasks: TaskInfo[] = [];
  /** The cheapest first. */
  boxes: TaskBoxInfo[] = [];
  /** Of the last record: a new day leaves it until the server tells the next. */
  point = 0;

  constructor(
    private readonly type: number,
    /** Of the chests, where it differs. */
    private readonly chestType = type,
  ) {}

  /** All anew: nothing done, nothing claimed. */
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

/** What can be claimed comes first, what was claimed last; among equals the special ones lead. */
export function inClaimOrder(tasks: readonly TaskInfo[]): TaskInfo[] {
  return [...tasks].sort(
    (a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || specialOf(b) - specialOf(a) || a.id - b.id,
  );
}
