/*
 * Lets the player choose a number of purchases and shows the total price. A subclass calls
 * showOffer with the name to display; the buttons and the number box then all go through choose,
 * the one place that limits the count and redraws it. Confirming checks the total cost, passes the
 * count to the offer's callback and closes.
 */
import { bindView, clamp } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_Buy } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { ItemComponent } from '../widgets/ItemComponent.ts';

export interface Offer {
  /** What one purchase gives, and what it costs. */
  buyItem: { id: number; num: number };
  /**
   * The cost of a single purchase, which is multiplied by the chosen count.
   */
  costItem: { id: number; num: number };
  /** Maximum number of purchases. */
  max: number;
  /** Called with the chosen number of purchases. */
  cb(count: number): void;
}

/** Base of the dialogs that ask how many of something to buy. */
export abstract class QuantityDialog extends UIBase {
  private view!: auto_PrefabTip_Buy;
  /**
   * Set while an offer is showing; choose does nothing when it is null.
   */
  private offer: Offer | null = null;
  private count = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected showOffer(name: string, offer: Offer): void {
    const { view } = this;
    const { buyItem, costItem } = offer;
    const items = ItemManager.getInstance();
    this.offer = offer;
    this.setText(view.lb_name, name);
    view.ItemIcon.get(ItemComponent)?.show({ ...buyItem, isShowNum: true });
    this.setSpriteFrame(view.icon_costItem, ItemManager.getItemIcon(costItem.id, true));
    this.onTapEvent(view.btn_sub, () => this.choose(this.count - 1));
    this.onTapEvent(view.btn_add, () => this.choose(this.count + 1));
    // Text that is not a number becomes 0, which choose raises to 1; "12abc" is read as 12.
    view.ed_num.on('edit-done', (text: string) => this.choose(Number.parseInt(text, 10) || 0), this);
    this.onTapEvent(view.btn_sure, () => {
      // The whole price must be covered: at 30 each, a count of 4 needs 120. Otherwise the dialog
      // stays open with the count unchanged.
      if (!items.hasEnough(costItem.id, costItem.num * this.count, true)) return;
      offer.cb(this.count);
      this.closeSelf();
    });
    // Comes after the offer is stored, since choose needs it, and resets the count left by an
    // earlier offer.
    this.choose(1);
  }

  protected override onUIDisable(): void {
    // The box's listener is added at each opening, so it has to go here or one edit would be
    // handled several times.
    this.view.ed_num.offTarget(this);
    this.offer = null;
  }

  private choose(count: number): void {
    if (!this.offer) return;
    const { max, costItem } = this.offer;
    // With a max of 5, 9 becomes 5 and 0 becomes 1. The inner Math.max keeps the upper bound from
    // falling below the lower one.
    this.count = clamp(count, 1, Math.max(1, max));
    // Writes the count back, so that a typed number outside the range is replaced by the one in
    // force.
    this.setEditorBoxText(this.view.ed_num, String(this.count));
    const num = costItem.num * this.count;
    this.setText(this.view.lb_totalPrice, Language.getStrByStr('购买总价: {num}', { num }));
  }
}
