/*
 * Registers the fashion feature's components with the engine. There is nothing to call and nothing
 * is exported: the registration happens when the module is first imported, so it has to be
 * imported for that effect before these components are needed. The badge rules are not in the
 * list, since `wireFashion` supplies those to the badge hooks.
 */
import { components } from '#engine';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { PrefabTip_FashionBullet } from './PrefabTip_FashionBullet.ts';
import { PrefabUI_FashionAllAttrPanel } from './PrefabUI_FashionAllAttrPanel.ts';
import { PrefabUI_FashionItem } from './PrefabUI_FashionItem.ts';
import { PrefabUI_FashionPanel } from './PrefabUI_FashionPanel.ts';
import { PrefabUI_FashionPreviewPanel } from './PrefabUI_FashionPreviewPanel.ts';
import { PrefabUI_FashionSkillBattlePreviewItem } from './PrefabUI_FashionSkillBattlePreviewItem.ts';
import { PrefabUI_FashionSkillBattlePreviewPanel } from './PrefabUI_FashionSkillBattlePreviewPanel.ts';
import { PrefabUI_FashionSkillDescItem } from './PrefabUI_FashionSkillDescItem.ts';
import { PrefabUI_FashionSkillDetailItem } from './PrefabUI_FashionSkillDetailItem.ts';
import { PrefabUI_FashionSkillDetailPanel } from './PrefabUI_FashionSkillDetailPanel.ts';
import { PrefabUI_FashionSkillEquipItem } from './PrefabUI_FashionSkillEquipItem.ts';
import { PrefabUI_FashionSkillEquipItem2 } from './PrefabUI_FashionSkillEquipItem2.ts';
import { PrefabUI_FashionSkillPanel } from './PrefabUI_FashionSkillPanel.ts';
import { PrefabUI_FashionSkillPosDetailItem } from './PrefabUI_FashionSkillPosDetailItem.ts';
import { PrefabUI_FashionSkillPosItem } from './PrefabUI_FashionSkillPosItem.ts';
import { PrefabUI_FashionSkillPreviewPanel } from './PrefabUI_FashionSkillPreviewPanel.ts';
import { PrefabUI_FashionStarLevelUpPanel } from './PrefabUI_FashionStarLevelUpPanel.ts';
import { PrefabUI_FashionStarLevelUpSuccess } from './PrefabUI_FashionStarLevelUpSuccess.ts';
import { PrefabUI_FashionUnlockSuccessPanel } from './PrefabUI_FashionUnlockSuccessPanel.ts';

// The shorthand makes each key the same as the imported name, so renaming a class here also
// changes the name it is registered under. Such names also occur as plain strings, which a rename
// in the code does not have to reach: the star upgrade panel opens
// `PrefabUI_FashionStarLevelUpSuccess` that way. A new component of this feature needs both an
// import and an entry.
components.register({
  FashionSkillComponent,
  PrefabTip_FashionBullet,
  PrefabUI_FashionAllAttrPanel,
  PrefabUI_FashionItem,
  PrefabUI_FashionPanel,
  PrefabUI_FashionPreviewPanel,
  PrefabUI_FashionSkillBattlePreviewItem,
  PrefabUI_FashionSkillBattlePreviewPanel,
  PrefabUI_FashionSkillDescItem,
  PrefabUI_FashionSkillDetailItem,
  PrefabUI_FashionSkillDetailPanel,
  PrefabUI_FashionSkillEquipItem,
  PrefabUI_FashionSkillEquipItem2,
  PrefabUI_FashionSkillPanel,
  PrefabUI_FashionSkillPosDetailItem,
  PrefabUI_FashionSkillPosItem,
  PrefabUI_FashionSkillPreviewPanel,
  PrefabUI_FashionStarLevelUpPanel,
  PrefabUI_FashionStarLevelUpSuccess,
  PrefabUI_FashionUnlockSuccessPanel,
});
