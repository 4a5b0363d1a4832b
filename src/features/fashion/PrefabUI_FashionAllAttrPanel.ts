import { PrefabTip_AllAttrShow } from '#ui/tips/PrefabTip_AllAttrShow';
import { fashionTotals } from './drawFashion.ts';

/** The attribute totals of all unlocked fashions. Unlike the shared overview it is opened without data. */
export class PrefabUI_FashionAllAttrPanel extends PrefabTip_AllAttrShow {
  override onUIOpen(): void {
    super.onUIOpen(fashionTotals());
  }

  /** The rows keep the order of the totals. */
  protected override compareKeys(): number {
    return 0;
  }
}
