import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';

interface ItemAmount {
  id: number;
  num?: number;
}

interface Offer {
  /** What one purchase gives, and what it costs. */
  buyItem: ItemAmount;
  costItem: ItemAmount;
  /** Purchases left; 0 when sold out. */
  max: number;
  cb: (num: number) => void;
}

/** Opens the quantity dialog, or shows a toast when the item is sold out. */
export function askHowMany({ buyItem, costItem, max, cb }: Offer): void {
  const counted = ({ id, num = 1 }: ItemAmount) => ({ id, num });
  const data = { buyItem: counted(buyItem), costItem: counted(costItem), max, cb };
  if (data.max > 0) ui.open({ panel: 'PrefabTip_Buy', data });
  else toast('已售罄');
}
