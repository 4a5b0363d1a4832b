/*
 * Makes the monster, boss, scene item and helper components known to the engine as a side effect
 * of being imported. It exports nothing, so an importer such as TestField.testing.ts names no
 * binding and must keep the bare import.
 */
import { components } from '#engine';
import { Enemy_Boss } from './Enemy_Boss.ts';
import { Enemy_HPBar } from './Enemy_HPBar.ts';
import { Enemy_MonsterBig } from './Enemy_MonsterBig.ts';
import { Enemy_MonsterNormal } from './Enemy_MonsterNormal.ts';
import { Enemy_SceneItem_Bonus } from './Enemy_SceneItem_Bonus.ts';
import { Enemy_SceneItem_Box } from './Enemy_SceneItem_Box.ts';
import { Enemy_SceneItem_Cage } from './Enemy_SceneItem_Cage.ts';
import { Enemy_SceneItem_FlashStone } from './Enemy_SceneItem_FlashStone.ts';
import { Enemy_SceneItem_RankBoss } from './Enemy_SceneItem_RankBoss.ts';
import { Enemy_SceneItem_RankMonster } from './Enemy_SceneItem_RankMonster.ts';
import { Enemy_SceneItem_StaticStone } from './Enemy_SceneItem_StaticStone.ts';
import { Enemy_SceneItem_Stone } from './Enemy_SceneItem_Stone.ts';
import { Enemy_SceneItem_StoneWall } from './Enemy_SceneItem_StoneWall.ts';
import { Enemy_SceneItem_Tuteng } from './Enemy_SceneItem_Tuteng.ts';
import { SceneItemClipControl } from './SceneItemClipControl.ts';

// The shorthand properties make each class name its key as well, so renaming a class also changes
// the name under which the engine knows it.
components.register({
  Enemy_Boss,
  Enemy_HPBar,
  Enemy_MonsterBig,
  Enemy_MonsterNormal,
  Enemy_SceneItem_Bonus,
  Enemy_SceneItem_Box,
  Enemy_SceneItem_Cage,
  Enemy_SceneItem_FlashStone,
  Enemy_SceneItem_RankBoss,
  Enemy_SceneItem_RankMonster,
  Enemy_SceneItem_StaticStone,
  Enemy_SceneItem_Stone,
  Enemy_SceneItem_StoneWall,
  Enemy_SceneItem_Tuteng,
  SceneItemClipControl,
});
