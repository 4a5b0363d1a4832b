/*
 * Lists the titles and shows the details of the selected one, with a live countdown if it is valid
 * and lasts a number of days. Opening requests fresh data but draws at once from what TitleManager
 * holds; the update event later runs refresh. The TitleInfo objects are shared with the manager
 * and updated in place, so refresh sees new records without sorting again, and the selected index
 * stays valid. A title that becomes listed meanwhile appears at the next opening.
 */
import { bindView, Label, List, Widget } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_PlayerChangeTitlePanel } from '#views';
import { PrefabUI_PlayerTitleItem } from './PrefabUI_PlayerTitleItem.ts';
import type { TitleInfo } from './TitleInfo.ts';
import { TitleManager } from './TitleManager.ts';
import { titleSpan } from './titleTexts.ts';

const NONE = -1;
/** Gap between the list and the details of the selected title. */
const GAP = 14;

/** The title chooser: each title's source and duration, and the button that wears it. */
export class PrefabUI_PlayerChangeTitlePanel extends UIBase {
  private view!: auto_PrefabUI_PlayerChangeTitlePanel;
  /** Sorted on opening only. */
  private titles: TitleInfo[] = [];
  private selected = NONE;
  private countdown: Countdown | null = null;

  private get list(): List {
    return this.view.titleList.get(List) as List;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list.render = (row, index) => {
      const title = this.titles[index];
      if (!title) return;
      row.get(PrefabUI_PlayerTitleItem)?.onBaseRender({ title, index, isSelected: index === this.selected });
    };
  }

  override onUIOpen(): void {
    const { view } = this;
    const manager = TitleManager.getInstance();
    manager.reqTitleInfo();
    this.selected = NONE;
    this.titles = manager.sorted();
    this.list.count = this.titles.length;
    this.list.scrollTo(0);
    this.showBottom(false);
    // The worn title is in the list because it is unlocked, and it sorts first: a worn 500003
    // scores -500003, a valid one 3, an expired one 500003. The selection was reset to NONE above,
    // so select does not return early.
    if (manager.curRoleTitle) this.select(this.titles.indexOf(manager.curRoleTitle));
    if (manager.timeOverTitleIds.length > 0) ui.open('PrefabUI_TitleTimeOverPanel');
    this.initEvent(GameEvent.EVENT_UPDATE_TITLE_DATA, this.refresh);
    this.initEvent(GameEvent.EVENT_SELECTED_TITLE, this.select);
    // Reads the selection at the time of the tap. Both buttons send the same request, which takes
    // off a title that is already worn.
    const dress = (): void =>
      unlessPending(this, () => manager.reqTitleDress(this.titles[this.selected]?.configId ?? 0));
    this.onTapEvent(view.btn_equip, dress);
    this.onTapEvent(view.btn_unEquip, dress);
    this.onTapEvent(view.btn_gray, () => {
      const text = this.titles[this.selected]?.isTitleUnlock ? '称号已过期' : '称号未激活';
      toast(text);
    });
  }

  protected override doUIclose(): void {
    TitleManager.getInstance().resetLocalTitleDataForNewTitle();
  }

  protected override onUIDisable(): void {
    this.stopCountdown();
    this.titles = [];
  }

  private select(index: number): void {
    if (index === this.selected) return;
    this.selected = index;
    this.refresh();
  }

  private refresh(): void {
    const title = this.titles[this.selected];
    // Details come first, as showing them moves the bottom edge of the list before its rows are
    // drawn again.
    if (title) this.refreshBottom(title);
    this.list.count = this.titles.length;
  }

  /** Shows or hides the details. The list takes their space while they are hidden. */
  private showBottom(isShown: boolean): void {
    const { nd_bottom, titleList } = this.view;
    nd_bottom.active = isShown;
    // Details 200 high leave a bottom margin of 214.
    (titleList.get(Widget) as Widget).bottom = isShown ? nd_bottom.height + GAP : 0;
  }

  private refreshBottom(title: TitleInfo): void {
    const { view } = this;
    const manager = TitleManager.getInstance();
    const isWorn = title.isTitleEquip;
    this.showBottom(true);
    // Emits only the local title event, which this panel does not listen to, so refresh is not
    // entered again.
    manager.resetLocalTitleDataForNewTitle2(title.configId);
    // Exactly one of the three buttons is shown, and an expired title gets the grey one even while
    // worn.
    view.btn_equip.active = title.isValid && !isWorn;
    view.btn_unEquip.active = title.isValid && isWorn;
    view.btn_gray.active = !title.isValid;
    this.setText(view.lb_getWay, title.c.getWayDesc);
    // An earlier countdown shares the label and must end before other text is written to it.
    this.stopCountdown();
    if (title.isValid && title.lastsDays) this.countDown(title);
    else {
      const [name, span] = titleSpan(title);
      this.setText(view.lb_timeName, name);
      this.setText(view.lb_time, span);
    }
  }

  private countDown(title: TitleInfo): void {
    const { lb_timeName, lb_time } = this.view;
    this.setText(lb_timeName, Language.getStrByStr('剩余时间: '));
    this.countdown = new Countdown({
      component: lb_time.get(Label) as Label,
      endTime: title.titleEndTime,
      textFlowKey: time.commonLeftTimeFromat,
      // Once the end time is reached isValid is false, so this redraw swaps the countdown for the
      // fixed text and the grey button.
      complete: () => this.refresh(),
    });
  }

  private stopCountdown(): void {
    this.countdown?.dispose();
    this.countdown = null;
  }
}
