/*
 * Draws one card of the new-player programme and opens the screen behind it when tapped. The enum
 * value in the row's data decides both: `onRender` uses it for the texts, background, badge and
 * end time, and `onTapSelf` for the panel to open. The running timer lives in `countdown`, which
 * is emptied before each redraw and when the row is disabled.
 */
import { bindView, Label } from '#engine';
import { timeLeft } from '#features/common/timeLeft';
import { ShopManager } from '#features/shop/ShopManager';
import { EFuliType } from '#shell/data/ShopConst';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { Countdown } from '#shell/net/Countdown';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_NewPlayerActiveItem } from '#views';
import { E_NewPlayerActiveType, NewPlayerActiveManager } from './NewPlayerActiveManager.ts';

const { Task, Gift, Sign } = E_NewPlayerActiveType;

/** A card that opens one part of the new-player programme. */
export class PrefabUI_NewPlayerActiveItem extends ListItemRender<E_NewPlayerActiveType> {
  private view!: auto_PrefabUI_NewPlayerActiveItem;
  private countdown: Disposable[] = [];

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.onTapSelf());
  }

  protected override onItemDisable(): void {
    this.countdown = dispose(this.countdown);
  }

  protected override onRender(part: E_NewPlayerActiveType): void {
    const { icon_back, lb_name, lb_intro, lb_time, red } = this.view;
    const programme = NewPlayerActiveManager.getInstance();
    const { name, intro } = programme.activeInfoMap[part];
    this.setSpriteFrame(icon_back, `newPlayerActiveItemBg_${part}`);
    this.setText(lb_name, Language.getStrByStr(name));
    this.setText(lb_intro, Language.getStrByStr(intro));
    // Stored as functions so that only the check for this card's own part runs.
    const reds = {
      [Task]: () => programme.isTaskRed(),
      [Gift]: () => ShopManager.getInstance().giftPacks.isStartGiftRed(),
      [Sign]: () => programme.isSevenSignRed(),
    };
    red.active = reds[part]();
    lb_time.active = part !== Sign;
    // The old timer goes before the early return below, so a row redrawn from Task to Sign keeps
    // no countdown, and a repeated redraw does not leave two on one label.
    this.countdown = dispose(this.countdown);
    if (part === Sign) return;
    // Sign has returned by here, so anything but Task means Gift.
    const endTime = part === Task ? programme.getTaskEndTime() : programme.getGiftEndTime();
    this.countdown.push(new Countdown({ component: lb_time.get(Label) as Label, endTime, textFlowKey: timeLeft }));
  }

  private onTapSelf(): void {
    if (this.data === Task) ui.open('PrefabUI_NewPlayerTaskPanel');
    else if (this.data === Gift) ui.open({ panel: 'PrefabUI_FuliPanel', data: { type: EFuliType.NewPlayerGift } });
    else ui.open('PrefabUI_NewPlayerSignPanel');
  }
}
