/*
 * Registers the beast feature's components with the engine. This happens as a side effect of
 * importing the module, so it has to be loaded before one of the components is looked up by name.
 */
import { components } from '#engine';
import { BeastSkillDemo } from './BeastSkillDemo.ts';
import { PrefabTip_BeastBookTip } from './PrefabTip_BeastBookTip.ts';
import { PrefabTip_BeastSkillUp } from './PrefabTip_BeastSkillUp.ts';
import { PrefabTip_ShowBeastSummon } from './PrefabTip_ShowBeastSummon.ts';
import { PrefabTip_ShowBeastSummonItem } from './PrefabTip_ShowBeastSummonItem.ts';
import { PrefabUI_BeastPanel } from './PrefabUI_BeastPanel.ts';
import { PrefabUI_BeastSellectItem } from './PrefabUI_BeastSellectItem.ts';
import { PrefabUI_BeastSellectUpTip } from './PrefabUI_BeastSellectUpTip.ts';
import { PrefabUI_BeastSkillShow } from './PrefabUI_BeastSkillShow.ts';
import { PrefabUI_BreastPreView } from './PrefabUI_BreastPreView.ts';
import { PrefabUI_JiTanUpTip } from './PrefabUI_JiTanUpTip.ts';
import { PrefabUI_MythicalBeastDetailPanel } from './PrefabUI_MythicalBeastDetailPanel.ts';
import { PrefabUI_MythicalBeastDetailSkillItem } from './PrefabUI_MythicalBeastDetailSkillItem.ts';
import { PrefabUI_MythicalBeastDetailSkillPanel } from './PrefabUI_MythicalBeastDetailSkillPanel.ts';
import { PrefabUI_MythicalBeastItem } from './PrefabUI_MythicalBeastItem.ts';
import { PrefabUI_MythicalBeastPanel } from './PrefabUI_MythicalBeastPanel.ts';
import { PrefabUI_MythicalBeastUnlockTip } from './PrefabUI_MythicalBeastUnlockTip.ts';
import { PrefabUI_MythicalSummonPanel } from './PrefabUI_MythicalSummonPanel.ts';

// The shorthand makes each key equal to the imported name, so renaming a class also changes the
// key it is registered under, and code that uses the name as a string has to change with it. A new
// component needs an import and an entry here, as the import alone does not register it.
components.register({
  PrefabUI_BreastPreView,
  BeastSkillDemo,
  PrefabTip_BeastBookTip,
  PrefabTip_BeastSkillUp,
  PrefabTip_ShowBeastSummon,
  PrefabTip_ShowBeastSummonItem,
  PrefabUI_BeastPanel,
  PrefabUI_BeastSellectItem,
  PrefabUI_BeastSellectUpTip,
  PrefabUI_BeastSkillShow,
  PrefabUI_JiTanUpTip,
  PrefabUI_MythicalBeastDetailPanel,
  PrefabUI_MythicalBeastDetailSkillItem,
  PrefabUI_MythicalBeastDetailSkillPanel,
  PrefabUI_MythicalBeastItem,
  PrefabUI_MythicalBeastPanel,
  PrefabUI_MythicalBeastUnlockTip,
  PrefabUI_MythicalSummonPanel,
});
