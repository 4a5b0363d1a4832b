/*
 * Gives the shared day tab its prefab name and the component that drives it.
 */
import { DayTab } from '../newPlayer/_DayTab.tsx';

export default <DayTab name="PrefabUI_WuhuiSwitchItem" component="PrefabUI_SubActivityTaskSwitchItem" />;
