/*
 * Registers the components of the special modes with the engine, as a side effect of importing the
 * module.
 */
import { components } from '#engine';
import { PrefabUI_DailyChallenge } from './PrefabUI_DailyChallenge.ts';
import { PrefabUI_DailyChallengeConfirm } from './PrefabUI_DailyChallengeConfirm.ts';
import { PrefabUI_DailyClear } from './PrefabUI_DailyClear.ts';
import { PrefabUI_DailyClearItem } from './PrefabUI_DailyClearItem.ts';
import { PrefabUI_StageItem } from './PrefabUI_StageItem.ts';
import { PrefabUI_StagePanel } from './PrefabUI_StagePanel.ts';
import { PrefabUI_TowerItem } from './PrefabUI_TowerItem.ts';
import { PrefabUI_TowerPanel } from './PrefabUI_TowerPanel.ts';

// The shorthand entries use each class name as its key, so renaming a class here changes the key
// it is registered under.
components.register({
  PrefabUI_DailyChallenge,
  PrefabUI_DailyChallengeConfirm,
  PrefabUI_DailyClear,
  PrefabUI_DailyClearItem,
  PrefabUI_StageItem,
  PrefabUI_StagePanel,
  PrefabUI_TowerItem,
  PrefabUI_TowerPanel,
});
