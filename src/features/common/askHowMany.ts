import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';

/** As rewards are written. */
interface Pile {
  id: number;
  num?: number;
}

interface Offer {
  /** What one of it brings, and what it costs. */
  buyItem: Pile;
  costItem: Pile;
  /** Of what is sold out, none. */
  max: number;
  cb: (num: number) => void;
}

/** Asks how many of something the player buys, as long as there is any. */
export function askHowMany({ buyItem, costItem, max, cb }: Offer): void {
  const counted = ({ id, num = 1 }: Pile) => ({ id, num });
  const data = { buyItem: counted(buyItem), costItem: counted(costItem), max, cb };
  if (data.max > 0) ui.open({ panel: 'PrefabTip_Buy', data });
  else toast('已售罄');
}
