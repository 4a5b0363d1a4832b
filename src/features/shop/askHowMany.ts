import { Language } from '#shell/text/Language';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';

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
export function askHowMany(data: Offer): void {
  if (data.max > 0) ui.open({ panel: 'PrefabTip_Buy', data });
  else TipManager.getInstance().openTip_Text(Language.getStrByStr('已售罄'));
}
