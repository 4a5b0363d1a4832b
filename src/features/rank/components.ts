/*
 * Hands this feature's component classes to the engine's registry in a single call, which runs
 * when the module is first imported. It exports nothing, so it is imported for that effect alone.
 */
import { components } from '#engine';
import { MyRankLvIcon } from './MyRankLvIcon.ts';
import { PassingClouds } from './PassingClouds.ts';
import { PrefabUI_RankCompeForetellPanel } from './PrefabUI_RankCompeForetellPanel.ts';
import { PrefabUI_RankCompePanel } from './PrefabUI_RankCompePanel.ts';
import { PrefabUI_RankCompeRewardPanel } from './PrefabUI_RankCompeRewardPanel.ts';
import { PrefabUI_RankCompeRewardSeasonItem } from './PrefabUI_RankCompeRewardSeasonItem.ts';
import { PrefabUI_RankCompeRewardWeekItem } from './PrefabUI_RankCompeRewardWeekItem.ts';
import { PrefabUI_RankCompeSeasonStartPane } from './PrefabUI_RankCompeSeasonStartPane.ts';
import { PrefabUI_RankCompeWeekLogPanel } from './PrefabUI_RankCompeWeekLogPanel.ts';
import { PrefabUI_RankItem } from './PrefabUI_RankItem.ts';
import { PrefabUI_RankPanels } from './PrefabUI_RankPanels.ts';
import { PrefabUI_RankRewardItem } from './PrefabUI_RankRewardItem.ts';
import { PrefabUI_RankRewardPanel } from './PrefabUI_RankRewardPanel.ts';
import { RankSeat } from './RankSeat.ts';
import { TierChange } from './TierChange.ts';

// The shorthand properties make each key equal to the class name, so renaming a class also changes
// the key it is registered under. An import alone adds nothing to this call; the class has to be
// listed here as well.
components.register({
  MyRankLvIcon,
  PassingClouds,
  PrefabUI_RankCompeForetellPanel,
  PrefabUI_RankCompePanel,
  PrefabUI_RankCompeRewardPanel,
  PrefabUI_RankCompeRewardSeasonItem,
  PrefabUI_RankCompeRewardWeekItem,
  PrefabUI_RankCompeSeasonStartPane,
  PrefabUI_RankCompeWeekLogPanel,
  PrefabUI_RankItem,
  PrefabUI_RankPanels,
  PrefabUI_RankRewardItem,
  PrefabUI_RankRewardPanel,
  RankSeat,
  TierChange,
});
