/*
 * Importing this module registers the developer tools with the engine as a side effect. The
 * shorthand keys make each class name its registration key, so renaming a class changes the key
 * too.
 */
import { components } from '#engine';
import { DeveloperButton } from './DeveloperButton.ts';
import { GrantRow } from './GrantRow.ts';
import { PrefabUI_BagAddGM_Panel } from './PrefabUI_BagAddGM_Panel.ts';
import { PrefabUI_EquipmentAddPanel } from './PrefabUI_EquipmentAddPanel.ts';
import { PrefabUI_QingchangTest } from './PrefabUI_QingchangTest.ts';
import { PrefabUI_TowerEditor } from './PrefabUI_TowerEditor.ts';

components.register({
  DeveloperButton,
  GrantRow,
  PrefabUI_BagAddGM_Panel,
  PrefabUI_EquipmentAddPanel,
  PrefabUI_QingchangTest,
  PrefabUI_TowerEditor,
});
