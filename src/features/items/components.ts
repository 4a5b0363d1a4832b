import { components } from '#engine';
import { PrefabUI_BagEquipmentItem } from './PrefabUI_BagEquipmentItem.ts';
import { PrefabUI_BagItem } from './PrefabUI_BagItem.ts';
import { PrefabUI_BagPanel } from './PrefabUI_BagPanel.ts';

components.register({ PrefabUI_BagEquipmentItem, PrefabUI_BagItem, PrefabUI_BagPanel });
