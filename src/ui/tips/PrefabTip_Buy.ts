import { ItemManager } from '#shell/data/ItemManager';
import { type Offer, QuantityDialog } from './QuantityDialog.ts';

/** The quantity dialog for any item that is paid with another item. */
export class PrefabTip_Buy extends QuantityDialog {
  override onUIOpen(offer: Offer): void {
    this.showOffer(ItemManager.getInstance().getName(offer.buyItem.id), offer);
  }
}
