/*
 * Registers the component classes of the activity feature with the engine, as a side effect of
 * being loaded. It exports nothing, so it has to be imported for that effect alone, and before
 * anything relies on these registrations. The imports are real ones rather than type imports, so
 * loading this module also loads each panel, list row and entrance named here. Module evaluation
 * runs the imports first and the single call last, which is why the classes are available when
 * they are handed over.
 */
import { components } from '#engine';
import { ActivityEntrance } from './ActivityEntrance.ts';
import { ActivityEntrances } from './ActivityEntrances.ts';
import { ActivityGroupComponent } from './ActivityGroupComponent.ts';
import { ActivitySubEntrance } from './ActivitySubEntrance.ts';
import { PrefabTip_BuyZhanling } from './PrefabTip_BuyZhanling.ts';
import { PrefabUI_LuckyZhuanPanLiBaoItem } from './PrefabUI_LuckyZhuanPanLiBaoItem.ts';
import { PrefabUI_LuckyZhuanPanLiBaoShopPanel } from './PrefabUI_LuckyZhuanPanLiBaoShopPanel.ts';
import { PrefabUI_LuckyZhuanPanPanel } from './PrefabUI_LuckyZhuanPanPanel.ts';
import { PrefabUI_LuckyZhuanPanRewardItem } from './PrefabUI_LuckyZhuanPanRewardItem.ts';
import { PrefabUI_LuckyZhuanPanRewardItem2 } from './PrefabUI_LuckyZhuanPanRewardItem2.ts';
import { PrefabUI_SubActivityDuiHuanItem } from './PrefabUI_SubActivityDuiHuanItem.ts';
import { PrefabUI_SubActivityDuiHuanShopPanel } from './PrefabUI_SubActivityDuiHuanShopPanel.ts';
import { PrefabUI_SubActivityLiBaoItem } from './PrefabUI_SubActivityLiBaoItem.ts';
import { PrefabUI_SubActivityLiBaoShopPanel } from './PrefabUI_SubActivityLiBaoShopPanel.ts';
import { PrefabUI_SubActivityPreviewPanel } from './PrefabUI_SubActivityPreviewPanel.ts';
import { PrefabUI_SubActivityRankItem } from './PrefabUI_SubActivityRankItem.ts';
import { PrefabUI_SubActivityRankPanel } from './PrefabUI_SubActivityRankPanel.ts';
import { PrefabUI_SubActivityRankRewardItem } from './PrefabUI_SubActivityRankRewardItem.ts';
import { PrefabUI_SubActivityRankTopItem } from './PrefabUI_SubActivityRankTopItem.ts';
import { PrefabUI_SubActivitySingPanel } from './PrefabUI_SubActivitySingPanel.ts';
import { PrefabUI_SubActivityTaskItem } from './PrefabUI_SubActivityTaskItem.ts';
import { PrefabUI_SubActivityTaskPanel } from './PrefabUI_SubActivityTaskPanel.ts';
import { PrefabUI_SubActivityTaskSwitchItem } from './PrefabUI_SubActivityTaskSwitchItem.ts';
import { PrefabUI_SubActivityZhanlingItem } from './PrefabUI_SubActivityZhanlingItem.ts';
import { PrefabUI_SubActivityZhanlingPanel } from './PrefabUI_SubActivityZhanlingPanel.ts';
import { PrefabUI_WuhuiBigAwardPanel } from './PrefabUI_WuhuiBigAwardPanel.ts';
import { PrefabUI_WuhuiChoujiangItem } from './PrefabUI_WuhuiChoujiangItem.ts';
import { PrefabUI_WuhuiChoujiangPanel } from './PrefabUI_WuhuiChoujiangPanel.ts';
import { PrefabUI_WuhuiMainPanel } from './PrefabUI_WuhuiMainPanel.ts';
import { PrefabUI_WuhuiProgressComponent } from './PrefabUI_WuhuiProgressComponent.ts';
import { PrefabUI_WuhuiRuleItem } from './PrefabUI_WuhuiRuleItem.ts';
import { PrefabUI_WuhuiRulePanel } from './PrefabUI_WuhuiRulePanel.ts';

// The shorthand properties make each class's name here its key, so renaming an import also changes
// the key under which the class is registered. Keys written this way stay as they are when a
// bundler shortens local variable names, which would not hold for a name read from the class
// itself. A new component needs both an import and an entry here; the type checker does not notice
// when the entry is forgotten.
components.register({
  ActivityEntrance,
  ActivityEntrances,
  ActivityGroupComponent,
  ActivitySubEntrance,
  PrefabTip_BuyZhanling,
  PrefabUI_LuckyZhuanPanLiBaoItem,
  PrefabUI_LuckyZhuanPanLiBaoShopPanel,
  PrefabUI_LuckyZhuanPanPanel,
  PrefabUI_LuckyZhuanPanRewardItem,
  PrefabUI_LuckyZhuanPanRewardItem2,
  PrefabUI_SubActivityDuiHuanItem,
  PrefabUI_SubActivityDuiHuanShopPanel,
  PrefabUI_SubActivityLiBaoItem,
  PrefabUI_SubActivityLiBaoShopPanel,
  PrefabUI_SubActivityPreviewPanel,
  PrefabUI_SubActivityRankItem,
  PrefabUI_SubActivityRankPanel,
  PrefabUI_SubActivityRankRewardItem,
  PrefabUI_SubActivityRankTopItem,
  PrefabUI_SubActivitySingPanel,
  PrefabUI_SubActivityTaskItem,
  PrefabUI_SubActivityTaskPanel,
  PrefabUI_SubActivityTaskSwitchItem,
  PrefabUI_SubActivityZhanlingItem,
  PrefabUI_SubActivityZhanlingPanel,
  PrefabUI_WuhuiBigAwardPanel,
  PrefabUI_WuhuiChoujiangItem,
  PrefabUI_WuhuiChoujiangPanel,
  PrefabUI_WuhuiMainPanel,
  PrefabUI_WuhuiProgressComponent,
  PrefabUI_WuhuiRuleItem,
  PrefabUI_WuhuiRulePanel,
});
