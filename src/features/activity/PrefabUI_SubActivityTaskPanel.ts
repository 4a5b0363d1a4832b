/*
 * Connects an activity's tasks to the shared `TaskWeek`, which gets the tabs, rows, point display
 * and chests once at load. After that the panel only forwards events: a task refresh redraws the
 * week, and a day tab's event chooses the day.
 */
import { bindView, type Node } from '#engine';
import { PointChests } from '#features/common/tasks/PointChests';
import { TaskWeek } from '#features/common/tasks/TaskWeek';
import { EItemID } from '#shell/data/ItemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_WuhuiTaskPanel } from '#views';
import { PrefabUI_SubActivityTaskItem } from './PrefabUI_SubActivityTaskItem.ts';
import { PrefabUI_SubActivityTaskSwitchItem } from './PrefabUI_SubActivityTaskSwitchItem.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityTaskInfo } from './SubActivityTaskInfo.ts';

/** The seven-day tasks of an activity, and the chests that their points unlock. */
export class PrefabUI_SubActivityTaskPanel extends SubActivityPanel<SubActivityTaskInfo> {
  private view!: auto_PrefabUI_WuhuiTaskPanel;
  private week!: TaskWeek;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { box1, box2, box3, box4, box5, sc_switch, sc, lb_totalPoint, pb_box } = this.view;
    const boxes = [box1, box2, box3, box4, box5];
    // The info goes in as a function, so it is read when the week needs it and not while the panel
    // is still loading.
    this.week = new TaskWeek(this, () => this.info, {
      ...{ tabs: sc_switch, tab: PrefabUI_SubActivityTaskSwitchItem, rows: sc, row: PrefabUI_SubActivityTaskItem },
      ...{ points: lb_totalPoint, bar: pb_box, look: 'box' },
      chests: new PointChests(this, boxes, (_, done) => this.info.reqRewardBox(done)),
    });
  }

  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.Shuijinxie, this.view.icon_score);
  }

  protected override onUIDisable(): void {
    // Must name the same item and node as the call in `onUIEnable`, so that the registration does
    // not outlive the visible panel.
    UICommon_MyProp.removePropFlyPos(EItemID.Shuijinxie, this.view.icon_score);
  }

  protected override get timeLabel(): Node {
    return this.view.lb_leftTime;
  }

  protected override onShow(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_TASK_REFRESH, () => this.week.draw());
    this.initEvent(GameEvent.EVENT_ACTIVITY_TASK_SELLECTEDDAY, (day: number) => this.week.choose(day));
    // Opened last, when both listeners are in place, so a day event raised during opening is not
    // missed.
    this.week.open();
  }
}
