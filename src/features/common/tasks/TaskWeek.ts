import { List, type Node } from '#engine';
import { refreshList } from '#ui/lists/refreshList';
import type { UIBase } from '#ui/panels/UIBase';
import type { DayTabRow } from './DayTabRow.ts';
import type { PointChests } from './PointChests.ts';
import type { TaskBoxInfo } from './TaskBoxInfo.ts';
import { inClaimOrder } from './TaskFamily.ts';
import type { TaskInfo } from './TaskInfo.ts';
import type { TaskRow } from './TaskRow.ts';

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/** From day `from` on, the tab list is scrolled to start `back` days before the current day. */
const SCROLLS = { from: 5, back: 3 };

/** The model of a seven-day task panel. */
interface WeekTasks {
  getTaskDay(): number;
  getTasksByDay(day: number): readonly TaskInfo[];
  isTaskDayRed(day: number): boolean;
  readonly boxPoint: number;
  readonly boxTaskList: readonly TaskBoxInfo[];
}

interface Parts {
  tabs: Node;
  tab: new () => DayTabRow;
  rows: Node;
  row: new () => TaskRow;
  points: Node;
  bar: Node;
  chests: PointChests;
  /** Name of the child node that holds the chests' style. */
  look: string;
}

/** Draws a seven-day task panel: the day tabs, the tasks of the chosen day, the points and the chests. */
export class TaskWeek {
  private day = 1;

  constructor(
    private readonly panel: UIBase,
    private readonly tasks: () => WeekTasks,
    private readonly parts: Parts,
  ) {}

  /** Call it at every opening of the panel. It selects the current day. */
  open(): void {
    this.day = this.tasks().getTaskDay();
    this.parts.chests.listen();
    this.draw();
    if (this.day >= SCROLLS.from) this.parts.tabs.get(List)?.scrollTo(this.day - SCROLLS.back - 1);
  }

  choose(day: number): void {
    if (day === this.day) return;
    this.day = day;
    this.draw();
  }

  draw(): void {
    const { day, panel, parts } = this;
    const tasks = this.tasks();
    const today = tasks.getTaskDay();
    const tabs = DAYS.map((one) => ({
      ...{ day: one, isChosen: one === day, isUnlocked: one <= today },
      isRed: tasks.isTaskDayRed(one),
    }));
    refreshList(parts.tabs.get(List) as List, tabs, parts.tab);
    refreshList(parts.rows.get(List) as List, inClaimOrder(tasks.getTasksByDay(day)), parts.row);
    panel.setText(parts.points, tasks.boxPoint);
    panel.setProgress(parts.bar, barOf(tasks.boxPoint, tasks.boxTaskList));
    parts.chests.draw(tasks.boxTaskList, parts.look);
  }
}

/** Fill of the point bar, from 0 to 1. Each chest takes an equal share of the bar, whatever its points. */
export function barOf(point: number, boxes: readonly TaskBoxInfo[]): number {
  let before = 0;
  let parts = 0;
  for (const { c } of boxes) {
    parts += Math.min(1, Math.max(0, (point - before) / (c.point - before)));
    before = c.point;
  }
  return parts / Math.max(1, boxes.length);
}
