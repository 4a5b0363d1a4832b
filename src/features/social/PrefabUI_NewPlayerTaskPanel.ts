import { bindView, Label, List } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_NewPlayerTaskPanel } from '#views';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { PointChests } from './PointChests.ts';
import { PrefabUI_NewPlayerTaskItem } from './PrefabUI_NewPlayerTaskItem.ts';
import { PrefabUI_NewPlayerTaskSwitchItem } from './PrefabUI_NewPlayerTaskSwitchItem.ts';
import type { TaskBoxInfo } from './TaskBoxInfo.ts';
import { inClaimOrder } from './TaskFamily.ts';

const DAYS = [1, 2, 3, 4, 5, 6, 7];
/** From this day on the tabs begin so many days before the present one, so that it is in sight. */
const SCROLLS = { from: 5, back: 3 };

/** Each chest owns an equal part of the bar, however far its points are from the last one's. */
export function barOf(point: number, boxes: readonly TaskBoxInfo[]): number {
  let before = 0;
  let parts = 0;
  for (const { c } of boxes) {
    parts += Math.min(1, Math.max(0, (point - before) / (c.point - before)));
    before = c.point;
  }
  return parts / Math.max(1, boxes.length);
}

/** The tasks of a new player's first seven days. */
export class PrefabUI_NewPlayerTaskPanel extends UIBase {
  private view!: auto_PrefabUI_NewPlayerTaskPanel;
  private chests!: PointChests;
  private day = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { box1, box2, box3, box4, box5 } = this.view;
    this.chests = new PointChests(this, [box1, box2, box3, box4, box5], (_, done) =>
      NewPlayerActiveManager.getInstance().reqRewardBox(done),
    );
  }

  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.SevenTaskPint, this.view.icon_qiri);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.SevenTaskPint, this.view.icon_qiri);
  }

  protected override onUIOpen(): void {
    const programme = NewPlayerActiveManager.getInstance();
    this.day = programme.getTaskDay();
    this.chests.listen();
    this.initEvent(GameEvent.EVENT_REFRESH_TASK, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_NEWPLAYER_SELLECT_DAY, (day: number) => this.onChooseDay(day));
    const component = this.view.lb_time.get(Label) as Label;
    const endTime = programme.getTaskEndTime();
    const format = Language.getStrByStr('剩余时间:dd天hh:mm:ss');
    this._disposeArr.push(new Countdown({ component, endTime, format }));
    this.refreshView(TopOrBottomType.Top);
    if (this.day >= SCROLLS.from) this.view.listSwitch.get(List)?.scrollTo(this.day - SCROLLS.back - 1);
  }

  private onChooseDay(day: number): void {
    if (day === this.day) return;
    this.day = day;
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    const { view, day } = this;
    const programme = NewPlayerActiveManager.getInstance();
    const today = programme.getTaskDay();
    const tabs = DAYS.map((one) => ({
      ...{ day: one, isChosen: one === day, isUnlocked: one <= today },
      isRed: programme.isTaskDayRed(one),
    }));
    refreshList(view.listSwitch.get(List) as List, tabs, PrefabUI_NewPlayerTaskSwitchItem);
    const tasks = inClaimOrder(programme.getTasksByDay(day));
    refreshList(view.list.get(List) as List, tasks, PrefabUI_NewPlayerTaskItem, { topOrBottom });
    this.setText(view.lb_totalPoint, programme.boxPoint);
    this.setProgress(view.pb_box, barOf(programme.boxPoint, programme.boxTaskList));
    this.chests.draw(programme.boxTaskList, 'daily_box');
  }
}
