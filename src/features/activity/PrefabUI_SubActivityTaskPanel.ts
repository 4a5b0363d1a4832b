import { bindView, List, type Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_WuhuiTaskPanel } from '#views';
import { PointChests } from '../social/PointChests.ts';
import { barOf } from '../social/PrefabUI_NewPlayerTaskPanel.ts';
import { inClaimOrder } from '../social/TaskFamily.ts';
import { PrefabUI_SubActivityTaskItem } from './PrefabUI_SubActivityTaskItem.ts';
import { PrefabUI_SubActivityTaskSwitchItem } from './PrefabUI_SubActivityTaskSwitchItem.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import type { SubActivityTaskInfo } from './SubActivityTaskInfo.ts';

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/** From this day on the tabs begin so many days before the present one, so that it is in sight. */
const SCROLLS = { from: 5, back: 3 };

/** The tasks of an activity's seven days, and the chests that their points open. */
export class PrefabUI_SubActivityTaskPanel extends SubActivityPanel<SubActivityTaskInfo> {
  private view!: auto_PrefabUI_WuhuiTaskPanel;
  private chests!: PointChests;
  private day = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { box1, box2, box3, box4, box5 } = this.view;
    this.chests = new PointChests(this, [box1, box2, box3, box4, box5], (_, done) => this.info.reqRewardBox(done));
  }

  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.Shuijinxie, this.view.icon_score);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.Shuijinxie, this.view.icon_score);
  }

  protected override get timeLabel(): Node {
    return this.view.lb_leftTime;
  }

  protected override onShow(): void {
    this.day = this.info.getTaskDay();
    this.chests.listen();
    this.initEvent(GameEvent.EVENT_ACTIVITY_TASK_REFRESH, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_ACTIVITY_TASK_SELLECTEDDAY, (day: number) => this.onChooseDay(day));
    this.refreshView(TopOrBottomType.Top);
    if (this.day >= SCROLLS.from) this.view.sc_switch.get(List)?.scrollTo(this.day - SCROLLS.back - 1);
  }

  private onChooseDay(day: number): void {
    if (day === this.day) return;
    this.day = day;
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    const { view, day, info } = this;
    const today = info.getTaskDay();
    const tabs = DAYS.map((one) => ({
      ...{ day: one, isChosen: one === day, isUnlocked: one <= today },
      isRed: info.isTaskDayRed(one),
    }));
    refreshList(view.sc_switch.get(List) as List, tabs, PrefabUI_SubActivityTaskSwitchItem);
    const tasks = inClaimOrder(info.getTasksByDay(day));
    refreshList(view.sc.get(List) as List, tasks, PrefabUI_SubActivityTaskItem, { topOrBottom });
    this.setText(view.lb_totalPoint, info.boxPoint);
    this.setProgress(view.pb_box, barOf(info.boxPoint, info.boxTaskList));
    this.chests.draw(info.boxTaskList, 'box');
  }
}
