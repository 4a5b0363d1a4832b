import { components } from '#engine';
import { PrefabUI_RankItem } from './PrefabUI_RankItem.ts';
import { PrefabUI_RankPanels } from './PrefabUI_RankPanels.ts';
import { PrefabUI_RankRewardItem } from './PrefabUI_RankRewardItem.ts';
import { PrefabUI_RankRewardPanel } from './PrefabUI_RankRewardPanel.ts';

components.register({
  PrefabUI_RankItem,
  PrefabUI_RankPanels,
  PrefabUI_RankRewardItem,
  PrefabUI_RankRewardPanel,
});
