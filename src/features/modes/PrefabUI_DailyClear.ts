/*
 * Shows the daily clear's difficulties as a scrolling list with a countdown and the tries left.
 * refreshView works out how many rows to show and hands the number to the list, whose render
 * callback turns a row index into a difficulty. On opening, the list also scrolls to the
 * difficulty that is due next.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, Label, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_DailyClear } from '#views';
import { PrefabUI_DailyClearItem } from './PrefabUI_DailyClearItem.ts';

const FEWEST_ROWS = 3;

/** The difficulties of the daily clear, the hardest on top. */
export class PrefabUI_DailyClear extends UIBase {
  private view!: auto_PrefabUI_DailyClear;
  private list!: List;
  private _count = FEWEST_ROWS;
  private _cd: Countdown | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list = this.view.sc.get(List) as List;
    // Reverses the order: with 5 rows, index 0 shows difficulty 5 and index 4 shows difficulty 1.
    this.list.render = (row, index) => row.get(PrefabUI_DailyClearItem)?.updateView(this._count - index);
  }

  override onUIOpen(): void {
    this.refreshView();
    this.scrollToDue();
    this.scheduleOnce(() => this.scrollToDue(), 0.1); // again after the rows are laid out
    this.initEvent(GameEvent.EVENT_REFRESH_STAGE, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.closeSelf());
  }

  protected override onUIDisable(): void {
    this._cd?.dispose();
  }

  private refreshView(): void {
    const { lb_time, lb_timesleft } = this.view;
    const level = LevelManager.getInstance().level_DailyClear;
    this._cd?.dispose();
    this._cd = new Countdown({
      component: lb_time.get(Label) as Label,
      endTime: level.endTime,
      format: Language.getStrByStr('剩余时间：hh:mm:ss'),
    });
    this.setText(lb_timesleft, Language.getStrByStr('今日剩余次数:{num}', { num: level.getHasTimes() }));
    // Set before the list gets its count, because the render callback reads this field.
    this._count = shownStages();
    this.list.count = this._count;
  }

  /** Scrolls to the difficulty after the highest one won. */
  private scrollToDue(): void {
    const { maxStage = 1 } = LevelManager.getInstance().level_DailyClear.proxy ?? {};
    const last = this._count - 1;
    // With 6 rows and maxStage 3, the index is 5 − 3 = 2, which shows difficulty 6 − 2 = 4. A list
    // of three rows or fewer goes to its bottom row, difficulty 1.
    this.list.scrollTo(this._count <= FEWEST_ROWS ? last : Math.max(0, last - maxStage));
  }
}

/** The number of rows: every difficulty whose chapter is passed, plus the first locked one. */
function shownStages(): number {
  const { level_normal, level_DailyClear } = LevelManager.getInstance();
  const total = level_DailyClear.getTotalStage();
  // Finds the first row in table order whose chapter is not below maxStage, so the table has to be
  // sorted by chapter. If there is none, all difficulties are shown. An id of 1 still gives three
  // rows, provided the table has that many.
  const next = DailyClearStageJson.jsonData.find(({ stage }) => stage >= level_normal.maxStage)?.id ?? total;
  return Math.min(total, Math.max(FEWEST_ROWS, next));
}
