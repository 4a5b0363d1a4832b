/*
 * Fills one source row and, on a tap, either goes to the source or reports that its feature is not
 * open yet.
 */
import { bindView } from '#engine';
import { SystemManager } from '#shell/data/SystemManager';
import type { ItemJumpRow } from '#shell/tables/ItemJumpJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import type { auto_PrefabTip_ItemJumpItem } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { goToSource } from './goToSource.ts';

/** One row of the item source list. */
export class PrefabTip_ItemJumpItem extends UIBase {
  refreshView(source: ItemJumpRow, closesAll = true): void {
    const view = bindView<auto_PrefabTip_ItemJumpItem>(this.node);
    this.setText(view.lb_name, Language.getStrByStr(source.name));
    this.setText(view.lb_desc, Language.getStrByStr(source.desc));
    this.onTapEvent(view.btn_go, () => {
      // A sysId of 0 means that no feature guards the source. The lock is checked at the tap, so a
      // feature that opens while the list is showing works without a redraw.
      const isOpen = source.sysId === 0 || SystemManager.getInstance().isOpenSystem(source.sysId);
      if (isOpen) goToSource(source.id, closesAll);
      else toast('功能未开启');
    });
  }
}
