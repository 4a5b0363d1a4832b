/*
 * Gives the shared task row its prefab name and its component.
 */
import { TaskRow } from '../task/_TaskRow.tsx';

export default <TaskRow name="PrefabUI_NewPlayerTaskItem" components={{ PrefabUI_NewPlayerTaskItem: {} }} />;
