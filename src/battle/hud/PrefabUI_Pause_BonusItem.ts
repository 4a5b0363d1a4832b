import { PrefabTip_Bonus_Item } from './PrefabTip_Bonus_Item.ts';

/** A taken bonus in the list of the pause panel. */
export class PrefabUI_Pause_BonusItem extends PrefabTip_Bonus_Item {}
