/*
 * Connects the seven-day task window to a `TaskWeek`, which is given the nodes for the day tabs,
 * rows, points and chests. `onUILoad` builds it and must run before the other methods, which use
 * `view` and `week`. After that, task events redraw the week, a day event changes the chosen day,
 * and a countdown runs to the end of the tasks.
 */
import { bindView, Label } from '#engine';
import { PointChests } from '#features/common/tasks/PointChests';
import { TaskWeek } from '#features/common/tasks/TaskWeek';
import { EItemID } from '#shell/data/ItemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_NewPlayerTaskPanel } from '#views';
import { NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { PrefabUI_NewPlayerTaskItem } from './PrefabUI_NewPlayerTaskItem.ts';
import { PrefabUI_NewPlayerTaskSwitchItem } from './PrefabUI_NewPlayerTaskSwitchItem.ts';

/**
 * Fetches the manager at each call instead of keeping one instance from module load.
 */
const programme = () => NewPlayerActiveManager.getInstance();

/** The tasks of a new player's first seven days. */
export class PrefabUI_NewPlayerTaskPanel extends UIBase {
  private view!: auto_PrefabUI_NewPlayerTaskPanel;
  private week!: TaskWeek;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const { box1, box2, box3, box4, box5, listSwitch, list, lb_totalPoint, pb_box } = this.view;
    const boxes = [box1, box2, box3, box4, box5];
    this.week = new TaskWeek(this, programme, {
      ...{ tabs: listSwitch, tab: PrefabUI_NewPlayerTaskSwitchItem, rows: list, row: PrefabUI_NewPlayerTaskItem },
      ...{ points: lb_totalPoint, bar: pb_box, look: 'daily_box' },
      chests: new PointChests(this, boxes, (_, done) => programme().reqRewardBox(done)),
    });
  }

  /**
   * Registers the icon for the point item while the window is enabled; `onUIDisable` must remove
   * the same pair of item and icon.
   */
  protected override onUIEnable(): void {
    UICommon_MyProp.addPropFlyPos(EItemID.SevenTaskPint, this.view.icon_qiri);
  }

  protected override onUIDisable(): void {
    UICommon_MyProp.removePropFlyPos(EItemID.SevenTaskPint, this.view.icon_qiri);
  }

  override onUIOpen(): void {
    this.initEvent(GameEvent.EVENT_REFRESH_TASK, () => this.week.draw());
    // `PrefabUI_NewPlayerTaskSwitchItem` names this same event as its `chosen` one, which ties the
    // day tabs to the week.
    this.initEvent(GameEvent.EVENT_NEWPLAYER_SELLECT_DAY, (day: number) => this.week.choose(day));
    const component = this.view.lb_time.get(Label) as Label;
    const format = Language.getStrByStr('剩余时间:dd天hh:mm:ss');
    this._disposeArr.push(new Countdown({ component, endTime: programme().getTaskEndTime(), format }));
    this.week.open();
  }
}
