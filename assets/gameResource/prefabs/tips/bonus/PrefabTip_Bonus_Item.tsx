/*
 * Makes a prefab of TakenBonus, whose component name defaults to the node name.
 */
import { TakenBonus } from './_Bonus.tsx';

export default <TakenBonus name="PrefabTip_Bonus_Item" />;
