import { components } from '#engine';
import { PrefabUI_TaskItem } from './PrefabUI_TaskItem.ts';
import { PrefabUI_TaskPanel } from './PrefabUI_TaskPanel.ts';

components.register({
  PrefabUI_TaskItem,
  PrefabUI_TaskPanel,
});
