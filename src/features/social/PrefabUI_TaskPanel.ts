/*
 * Shows daily or weekly tasks in one window, with `type` as the shared state that says which.
 * Opening resets it to daily, a tab changes it, and `refreshView` reads it to choose the artwork,
 * points, chests and rows. Task events redraw the current tab without changing it.
 */
import { bindView, List } from '#engine';
import { PointChests } from '#features/common/tasks/PointChests';
import { EItemID } from '#shell/data/ItemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { TabComponent } from '#ui/widgets/TabComponent';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_TaskPanel } from '#views';
import { PrefabUI_TaskItem } from './PrefabUI_TaskItem.ts';
import { ETaskType, TaskManager } from './TaskManager.ts';

/**
 * Maps a tab's index to its task type, so the order must match that of the tabs: index 0 is daily,
 * index 1 weekly.
 */
const TABS = [ETaskType.daily, ETaskType.week];

/** The daily and weekly tasks, each on a tab with its chests. */
export class PrefabUI_TaskPanel extends UIBase {
  private view!: auto_PrefabUI_TaskPanel;
  private chests!: PointChests;
  private type = ETaskType.daily;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { box1, box2, box3, box4, box5 } = this.view;
    // `this.type` is read when a chest is claimed, not when it is built, so one set of chests
    // serves both tabs.
    this.chests = new PointChests(this, [box1, box2, box3, box4, box5], ({ id }, done) =>
      TaskManager.getInstance().reqRewardBox(this.type, id, done),
    );
  }

  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.DailyTaskPoint, this.view.icon_daily);
    UICommon_MyProp.addPropFlyPos(EItemID.WeekTaskPoint, this.view.icon_weekly);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.DailyTaskPoint, this.view.icon_daily);
    UICommon_MyProp.removePropFlyPos(EItemID.WeekTaskPoint, this.view.icon_weekly);
  }

  override onUIOpen(): void {
    this.type = ETaskType.daily;
    const tabs = this.view.nd_tabs.get(TabComponent) as TabComponent;
    tabs.defaultSellect = 0;
    tabs.chooseEvent = (index) => {
      this.type = TABS[index] ?? ETaskType.daily;
      // A newly chosen tab asks for the top of the list; a task event passes nothing and so uses
      // `None`.
      this.refreshView(TopOrBottomType.Top);
    };
    this.chests.listen();
    this.initEvent(GameEvent.EVENT_REFRESH_TASK, () => this.refreshView());
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    const { view, type } = this;
    const tasks = TaskManager.getInstance();
    const isDaily = type === ETaskType.daily;
    for (const node of [view.bg_1, view.img_title1, view.icon_daily]) node.active = isDaily;
    for (const node of [view.bg_2, view.img_title2, view.icon_weekly]) node.active = !isDaily;
    this.setText(view.lb_tip, Language.getStrByStr(isDaily ? '日常任务每日0点刷新' : '周常任务每周一0点刷新'));

    const boxes = tasks.getBoxes(type);
    const point = isDaily ? tasks.dailyPoint : tasks.weekPoint;
    this.setText(view.lb_totalPoint, point);
    // The bar is measured against the last chest, so that one must cost the most. With 45 points
    // and a last chest at 60 it shows 45 / 60 = 0.75; above 60 points it stops at 1. Without
    // chests the divisor is 1, so the division still gives a number.
    this.setProgress(view.pb_box, Math.min(1, point / (boxes.at(-1)?.c.point ?? 1)));
    this.chests.draw(boxes, isDaily ? 'daily_box' : 'weekly_box');

    refreshList(view.list.get(List) as List, tasks.getTasks(type), PrefabUI_TaskItem, { topOrBottom });
    // Both badges are refreshed, whichever tab is shown.
    const [daily, week] = [view.tab_1.child('red'), view.tab_2.child('red')];
    if (daily) daily.active = tasks.isDailyRed();
    if (week) week.active = tasks.isWeekRed();
  }
}
