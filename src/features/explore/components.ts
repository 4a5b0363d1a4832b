/*
 * Makes the exploration components known to the engine by handing their classes over in one call.
 * It exports nothing: importing the module is what performs the registration, so it has to be
 * loaded before a component is looked up by name.
 */
import { components } from '#engine';
import { Prefab_ExploreTaskScene } from './Prefab_ExploreTaskScene.ts';
import { PrefabUI_ExploreAddHeroItem } from './PrefabUI_ExploreAddHeroItem.ts';
import { PrefabUI_ExploreCreateNormalPanel } from './PrefabUI_ExploreCreateNormalPanel.ts';
import { PrefabUI_ExploreCreatePanel } from './PrefabUI_ExploreCreatePanel.ts';
import { PrefabUI_ExploreCreateSpecialPanel } from './PrefabUI_ExploreCreateSpecialPanel.ts';
import { PrefabUI_ExploreJiaSu } from './PrefabUI_ExploreJiaSu.ts';
import { PrefabUI_ExploreLevelPanel } from './PrefabUI_ExploreLevelPanel.ts';
import { PrefabUI_ExploreMainPanel } from './PrefabUI_ExploreMainPanel.ts';
import { PrefabUI_ExploreSelectHeroItem } from './PrefabUI_ExploreSelectHeroItem.ts';
import { PrefabUI_ExploreSelectHeroPanel } from './PrefabUI_ExploreSelectHeroPanel.ts';
import { PrefabUI_ExploreSuccessPanel } from './PrefabUI_ExploreSuccessPanel.ts';
import { PrefabUI_ExploreTaskItem } from './PrefabUI_ExploreTaskItem.ts';
import { PrefabUI_ExploreUseItem } from './PrefabUI_ExploreUseItem.ts';

// The shorthand properties make each class name the key it is registered under. Renaming a class
// therefore also changes its key, and a new component needs both an import and an entry here.
components.register({
  PrefabUI_ExploreAddHeroItem,
  PrefabUI_ExploreCreateNormalPanel,
  PrefabUI_ExploreCreatePanel,
  PrefabUI_ExploreCreateSpecialPanel,
  PrefabUI_ExploreJiaSu,
  PrefabUI_ExploreLevelPanel,
  PrefabUI_ExploreMainPanel,
  PrefabUI_ExploreSelectHeroItem,
  PrefabUI_ExploreSelectHeroPanel,
  PrefabUI_ExploreSuccessPanel,
  PrefabUI_ExploreTaskItem,
  PrefabUI_ExploreUseItem,
  Prefab_ExploreTaskScene,
});
