/*
 * Shows a random box with its contents and lets the player choose how many to open, from 1 up to
 * the number passed in.
 */
import { bindView } from '#engine';
import { SellectNumberComp } from '#ui/widgets/SellectNumberComp';
import type { auto_PrefabUI_BoxRandomPanel } from '#views';
import { BoxPanel } from './BoxPanel.ts';

/** Opens boxes with random contents. */
export class PrefabUI_BoxRandomPanel extends BoxPanel {
  /** Boxes to open. */
  private count = 1;

  override onUIOpen({ id, num }: { id: number; num: number }): void {
    const { ItemIcon, lb_name, sc, nd_numInput, btn_open } = bindView<auto_PrefabUI_BoxRandomPanel>(this.node);
    // Set again on each opening, so a number chosen earlier doesn't carry over.
    this.count = 1;
    this.showBox(ItemIcon, lb_name, { id, num, isShowNum: true });
    this.listContents(sc);
    nd_numInput.get(SellectNumberComp)?.initShow(1, this.count, num, (count) => {
      this.count = count;
    });
    // The arrow function reads the count at the tap, after any change made through the number
    // input.
    this.onTapEvent(btn_open, () => this.openBoxes(this.count));
  }
}
