/*
 * Lists the ids that FoundManager reports as open, one row each. The ids are read afresh on
 * opening and at each fund refresh event, so a fund that opens or closes shows up at the next
 * event. The panel keeps no state of its own.
 */
import { bindView, List } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_FoundationListPanel } from '#views';
import { FoundManager } from './FoundManager.ts';
import { PrefabUI_FoundationListItem } from './PrefabUI_FoundationListItem.ts';

/** The list of open growth funds. */
export class PrefabUI_FoundationListPanel extends UIBase {
  override onUIOpen(): void {
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, () => this.refreshView());
    this.refreshView();
  }

  private refreshView(): void {
    const { sc_funds } = bindView<auto_PrefabUI_FoundationListPanel>(this.node);
    refreshList(sc_funds.get(List) as List, FoundManager.getInstance().getOpenIds(), PrefabUI_FoundationListItem);
  }
}
