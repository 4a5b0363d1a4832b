/*
 * Shows the packs of an activity and draws them again after a purchase event. The first drawing
 * asks for the top of the list, and the later ones pass `None`. `showPacks` gets the cell class as
 * an argument, so the wheel's shop can use it with its own cells.
 */
import { bindView, type Node } from '#engine';
import { GameEvent } from '#shell/events/GameEvent';
import { TopOrBottomType } from '#ui/lists/refreshList';
import type { auto_PrefabUI_WuhuiLiBaoShopPanel } from '#views';
import { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';
import type { SubActivityLimitLiBaoInfo } from './SubActivityLimitLiBaoInfo.ts';
import { SubActivityPanel } from './SubActivityPanel.ts';
import { showPacks } from './showPacks.ts';

/** The gift packs of an activity. */
export class PrefabUI_SubActivityLiBaoShopPanel extends SubActivityPanel<SubActivityLimitLiBaoInfo> {
  private view!: auto_PrefabUI_WuhuiLiBaoShopPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  /**
   * Needs the view that `onUILoad` binds, so it cannot be read earlier.
   */
  protected override get timeLabel(): Node {
    return this.view.lb_time;
  }

  protected override onShow(): void {
    this.initEvent(GameEvent.EVENT_ACTIVITY_LIMIT_LI_BAO_BOUGHT, () => this.refreshView());
    this.refreshView(TopOrBottomType.Top);
  }

  private refreshView(topOrBottom = TopOrBottomType.None): void {
    showPacks(this.view.sc_liBao, this.info, PrefabUI_SubActivityLiBaoItem, topOrBottom);
  }
}
