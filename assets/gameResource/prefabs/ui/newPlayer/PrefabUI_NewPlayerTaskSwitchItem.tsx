/*
 * Gives the shared day tab matching prefab and component names.
 */
import { DayTab } from './_DayTab.tsx';

export default <DayTab name="PrefabUI_NewPlayerTaskSwitchItem" component="PrefabUI_NewPlayerTaskSwitchItem" />;
