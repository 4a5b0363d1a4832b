/*
 * Shows a card for each part of the programme that is open now. Opening the window and each shop,
 * task or sign-in event lead to `refreshView`, which works out the open parts, fits the window to
 * their number and fills the list.
 */
import { bindView, List } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import type { auto_PrefabUI_NewPlayerActivePanel } from '#views';
import { E_NewPlayerActiveType, NewPlayerActiveManager } from './NewPlayerActiveManager.ts';
import { PrefabUI_NewPlayerActiveItem } from './PrefabUI_NewPlayerActiveItem.ts';

/** Height of a card including its gap, and the minimum and maximum height of the window. */
const CARD = 190;
const HEIGHTS: [least: number, most: number] = [320, 690];

const { Task, Gift, Sign } = E_NewPlayerActiveType;

/** The new-player programme, with a card for each part that is open. */
export class PrefabUI_NewPlayerActivePanel extends UIBase {
  override onUIOpen(): void {
    const { EVENT_REFRESH_SHOP, EVENT_REFRESH_TASK, EVENT_REFRESH_SEVENSIGH } = GameEvent;
    for (const name of [EVENT_REFRESH_SHOP, EVENT_REFRESH_TASK, EVENT_REFRESH_SEVENSIGH]) {
      this.initEvent(name, () => this.refreshView());
    }
    this.refreshView();
  }

  private refreshView(): void {
    const programme = NewPlayerActiveManager.getInstance();
    // The filter compares with `false` instead of testing truth, so a part with an enum value of 0
    // would also stay.
    const parts = [
      programme.isOpenSevenDayTask() && Task,
      programme.isOpenStartGift() && Gift,
      programme.isOpenSevenSign() && Sign,
    ].filter((part) => part !== false);
    const { Panel, list } = bindView<auto_PrefabUI_NewPlayerActivePanel>(this.node);
    // Three open parts ask for 190 * 3 = 570, within the limits; one asks for 190, less than the
    // minimum of 320.
    fitScroll(Panel, list, HEIGHTS, CARD * parts.length);
    refreshList(list.get(List) as List, parts, PrefabUI_NewPlayerActiveItem);
    eventer.emit(GameEvent.EVENT_REFRESH_SYSTEMUNLOCK);
  }
}
