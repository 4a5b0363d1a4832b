/*
 * Lets the player choose a number of bag cells, shows their total price and sends the purchase.
 * The chosen number lives in one field, which the number input updates and both the price text and
 * the request read. On success the panel closes and an event tells the equipment list to redraw
 * with the larger bag.
 */
import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { unlessPending } from '#shell/net/unlessPending';
import { bagCells } from '#shell/rules/bagCells';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { SellectNumberComp } from '#ui/widgets/SellectNumberComp';
import type { auto_PrefabUI_BagAddPosPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';

/** Sells more cells of the equipment bag. */
export class PrefabUI_BagAddPosPanel extends UIBase {
  private view!: auto_PrefabUI_BagAddPosPanel;
  private count = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { icon_cost, nd_numInput, btn_sure } = this.view;
    const { free, currency, forSale } = bagCells();
    // The cells already bought are the current size minus the free ones. With 30 free, 50 for sale
    // and a size of 40, 10 are bought and 40 are left.
    const left = forSale - (EquipmentManager.getInstance().packItemNum - free);
    this.setSpriteFrame(icon_cost, ItemManager.getItemIcon(currency, true));
    nd_numInput.get(SellectNumberComp)?.initShow(1, 1, left, (count) => this.onChoosemNum(count));
    // Resets the count and draws the first price, since a count from an earlier opening could
    // still be in the field.
    this.onChoosemNum(1);
    this.onTapEvent(btn_sure, this.onBtnSure);
  }

  private get price(): number {
    return bagCells().price * this.count;
  }

  private onChoosemNum(count: number): void {
    // A count below 1 is raised to 1, so the price covers at least one cell.
    this.count = Math.max(1, count);
    this.setText(this.view.lb_cost, Language.getStrByStr('购买总价: {need}', { need: this.price }));
  }

  private onBtnSure(): void {
    // The price is computed again at the tap, from the count that the request will send.
    if (!ItemManager.getInstance().hasEnough(bagCells().currency, this.price, true)) return;
    unlessPending(this, () =>
      EquipmentManager.getInstance().reqEquipmentAddCell(this.count, () => {
        this.closeSelf();
        eventer.emit(GameEvent.EVENT_REFRESH_EQUIPMENTLIST);
        toast('扩容成功');
      }),
    );
  }
}
