import { components } from '#engine';
import { ActivitySubEntrance } from './ActivitySubEntrance.ts';
import { PrefabUI_SubActivityDuiHuanItem } from './PrefabUI_SubActivityDuiHuanItem.ts';
import { PrefabUI_SubActivityDuiHuanShopPanel } from './PrefabUI_SubActivityDuiHuanShopPanel.ts';
import { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';
import { PrefabUI_SubActivityLiBaoShopPanel } from './PrefabUI_SubActivityLiBaoShopPanel.ts';
import { PrefabUI_SubActivitySingPanel } from './PrefabUI_SubActivitySingPanel.ts';
import { PrefabUI_SubActivityTaskItem } from './PrefabUI_SubActivityTaskItem.ts';
import { PrefabUI_SubActivityTaskPanel } from './PrefabUI_SubActivityTaskPanel.ts';
import { PrefabUI_SubActivityTaskSwitchItem } from './PrefabUI_SubActivityTaskSwitchItem.ts';
import { PrefabUI_WuhuiMainPanel } from './PrefabUI_WuhuiMainPanel.ts';

components.register({
  ActivitySubEntrance,
  PrefabUI_SubActivityDuiHuanItem,
  PrefabUI_SubActivityDuiHuanShopPanel,
  PrefabUI_SubActivityLiBaoItem,
  PrefabUI_SubActivityLiBaoShopPanel,
  PrefabUI_SubActivitySingPanel,
  PrefabUI_SubActivityTaskItem,
  PrefabUI_SubActivityTaskPanel,
  PrefabUI_SubActivityTaskSwitchItem,
  PrefabUI_WuhuiMainPanel,
});
