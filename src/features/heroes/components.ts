/*
 * Registers the component classes of the hero and training camp screens with the engine, in one
 * call that runs when the module is loaded. It exports nothing, so it has to be imported for that
 * effect alone.
 */
import { components } from '#engine';
import { HeroSkillDemo } from './HeroSkillDemo.ts';
import { HeroSummonItem } from './HeroSummonItem.ts';
import { HeroSummonPanel } from './HeroSummonPanel.ts';
import { HeroSummonRefreshTip } from './HeroSummonRefreshTip.ts';
import { HeroSummonShow } from './HeroSummonShow.ts';
import { PrefabUI_HeroBulletInfoItem, PrefabUI_HeroInfoStarItem, PrefabUI_HeroSkillInfoItem } from './heroInfoRows.ts';
import { PrefabUI_HeroBulletAdditionLvUpTip } from './PrefabUI_HeroBulletAdditionLvUpTip.ts';
import { PrefabUI_HeroBulletAdditionTip } from './PrefabUI_HeroBulletAdditionTip.ts';
import { PrefabUI_HeroBulletUpTip } from './PrefabUI_HeroBulletUpTip.ts';
import { PrefabUI_HeroItem } from './PrefabUI_HeroItem.ts';
import { PrefabUI_HeroPanel } from './PrefabUI_HeroPanel.ts';
import { PrefabUI_HeroPreView } from './PrefabUI_HeroPreView.ts';
import { PrefabUI_HeroSkillDetailTip } from './PrefabUI_HeroSkillDetailTip.ts';
import { PrefabUI_HeroSummonOddsPanel } from './PrefabUI_HeroSummonOddsPanel.ts';
import { PrefabUI_HeroTeam } from './PrefabUI_HeroTeam.ts';
import { PrefabUI_HeroTeamAvator } from './PrefabUI_HeroTeamAvator.ts';
import { PrefabUI_HeroTeamItem } from './PrefabUI_HeroTeamItem.ts';
import { PrefabUI_HeroUpgrade } from './PrefabUI_HeroUpgrade.ts';
import { PrefabUI_HeroUpgradeItem } from './PrefabUI_HeroUpgradeItem.ts';
import { PrefabUI_TrainItem } from './PrefabUI_TrainItem.ts';
import { PrefabUI_TrainingCampMainPanel } from './PrefabUI_TrainingCampMainPanel.ts';
import { PrefabUI_TrainPanel } from './PrefabUI_TrainPanel.ts';

// The shorthand keys make each class name the string under which the class is registered, so
// renaming a class here also changes its key. The training camp's main panel, for example, names
// its first tab's panel by the string 'PrefabUI_TrainPanel', which equals the key below. A new
// component needs both an import and an entry in this object; the import by itself doesn't pass
// the class to the engine.
components.register({
  PrefabUI_HeroPreView,
  HeroSkillDemo,
  PrefabUI_HeroBulletAdditionLvUpTip,
  PrefabUI_HeroBulletAdditionTip,
  PrefabUI_HeroBulletUpTip,
  PrefabUI_HeroSkillDetailTip,
  PrefabUI_TrainingCampMainPanel,
  PrefabUI_TrainPanel,
  PrefabUI_TrainItem,
  PrefabUI_HeroSummonOddsPanel,
  HeroSummonRefreshTip,
  HeroSummonPanel,
  HeroSummonItem,
  HeroSummonShow,
  PrefabUI_HeroBulletInfoItem,
  PrefabUI_HeroInfoStarItem,
  PrefabUI_HeroSkillInfoItem,
  PrefabUI_HeroItem,
  PrefabUI_HeroPanel,
  PrefabUI_HeroTeam,
  PrefabUI_HeroTeamAvator,
  PrefabUI_HeroTeamItem,
  PrefabUI_HeroUpgrade,
  PrefabUI_HeroUpgradeItem,
});
