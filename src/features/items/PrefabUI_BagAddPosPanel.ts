import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { SysJson } from '#shell/tables/SysJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { SellectNumberComp } from '#ui/widgets/SellectNumberComp';
import type { auto_PrefabUI_BagAddPosPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';

/** Row of the table `Sys`: free cells, what is paid with, price of a cell, cells for sale. */
const CELLS = 22;

/** Sells more cells of the equipment bag. */
export class PrefabUI_BagAddPosPanel extends UIBase {
  private view!: auto_PrefabUI_BagAddPosPanel;
  private count = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { icon_cost, nd_numInput, btn_sure } = this.view;
    const [free = 0, item = 0, , forSale = 0] = this.terms;
    const left = forSale - (EquipmentManager.getInstance().packItemNum - free);
    this.setSpriteFrame(icon_cost, ItemManager.getItemIcon(item, true));
    nd_numInput.get(SellectNumberComp)?.initShow(1, 1, left, (count) => this.onChoosemNum(count));
    this.onChoosemNum(1);
    this.onTapEvent(btn_sure, this.onBtnSure);
  }

  private get terms(): readonly number[] {
    return SysJson.getData(CELLS)?.content_arr_int ?? [];
  }

  private get price(): number {
    return (this.terms[2] ?? 0) * this.count;
  }

  private onChoosemNum(count: number): void {
    this.count = Math.max(1, count);
    this.setText(this.view.lb_cost, Language.getStrByStr('购买总价: {need}', { need: this.price }));
  }

  private onBtnSure(): void {
    if (!ItemManager.getInstance().hasEnough(this.terms[1] ?? 0, this.price, true)) return;
    unlessPending(this, () =>
      EquipmentManager.getInstance().reqEquipmentAddCell(this.count, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
        toast('扩容成功');
      }),
    );
  }
}
