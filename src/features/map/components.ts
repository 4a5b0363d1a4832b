/*
 * Registers the map feature's prefab classes with the engine under their own class names, as a
 * side effect of loading the module, so nothing has to be called or exported for it.
 */
import { components } from '#engine';
import { Prefab_MapNormal } from './Prefab_MapNormal.ts';
import { Prefab_MapSaodang } from './Prefab_MapSaodang.ts';
import { PrefabUI_StageBox } from './PrefabUI_StageBox.ts';
import { PrefabUI_StageBox_Item } from './PrefabUI_StageBox_Item.ts';
import { PrefabUI_StageEnemy } from './PrefabUI_StageEnemy.ts';
import { PrefabUI_StageEnemyItem } from './PrefabUI_StageEnemyItem.ts';
import { PrefabUI_StageNameShow } from './PrefabUI_StageNameShow.ts';

components.register({
  Prefab_MapNormal,
  Prefab_MapSaodang,
  PrefabUI_StageBox,
  PrefabUI_StageBox_Item,
  PrefabUI_StageEnemy,
  PrefabUI_StageEnemyItem,
  PrefabUI_StageNameShow,
});
