import { Utility } from '#shell/util/Utility';
import { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';

const [NAME, FADED] = [0x5a3816, 0x8a8578];

/** A gift pack with keys for the wheel. Its purchase limit is per run, not per day. */
export class PrefabUI_LuckyZhuanPanLiBaoItem extends PrefabUI_SubActivityLiBaoItem {
  protected override readonly limit = '限购: {cur}/{total}';

  protected override drawSoldOut(on: boolean): void {
    const items = this.node.find('nd_items');
    if (items) Utility.setNodeGray(items, on);
    this.setTextColor(this.node.find('lb_name'), on ? FADED : NAME);
  }
}
