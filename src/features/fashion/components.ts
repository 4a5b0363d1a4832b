import { components } from '#engine';
import { FashionSkillComponent } from './FashionSkillComponent.ts';
import { PrefabTip_FashionBullet } from './PrefabTip_FashionBullet.ts';
import { PrefabUI_FashionItem } from './PrefabUI_FashionItem.ts';
import { PrefabUI_FashionPanel } from './PrefabUI_FashionPanel.ts';
import { PrefabUI_FashionPreviewPanel } from './PrefabUI_FashionPreviewPanel.ts';
import { PrefabUI_FashionStarLevelUpPanel } from './PrefabUI_FashionStarLevelUpPanel.ts';
import { PrefabUI_FashionStarLevelUpSuccess } from './PrefabUI_FashionStarLevelUpSuccess.ts';
import { PrefabUI_FashionUnlockSuccessPanel } from './PrefabUI_FashionUnlockSuccessPanel.ts';

components.register({
  FashionSkillComponent,
  PrefabTip_FashionBullet,
  PrefabUI_FashionItem,
  PrefabUI_FashionPanel,
  PrefabUI_FashionPreviewPanel,
  PrefabUI_FashionStarLevelUpPanel,
  PrefabUI_FashionStarLevelUpSuccess,
  PrefabUI_FashionUnlockSuccessPanel,
});
