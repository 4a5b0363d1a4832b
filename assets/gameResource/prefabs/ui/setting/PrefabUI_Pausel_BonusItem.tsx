/*
 * Reuses the shared `TakenBonus` layout; the component is spelled "Pause", the prefab "Pausel".
 */
import { TakenBonus } from '../../tips/bonus/_Bonus.tsx';

export default <TakenBonus name="PrefabUI_Pausel_BonusItem" component="PrefabUI_Pause_BonusItem" />;
