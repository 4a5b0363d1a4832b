/*
 * Passes the battle HUD's component classes to the engine in a single `register` call that runs as
 * a side effect of importing the module. Nothing is exported, so an importer uses a bare import,
 * as the skill banner test does before it instantiates a prefab. The imported class modules are
 * evaluated before the call, so the classes exist by the time they are handed over. Later imports
 * of the same module reuse the evaluated one and do not register again.
 */
import { components } from '#engine';
import { ClearTargets } from './ClearTargets.ts';
import { ComboUI } from './ComboUI.ts';
import { DailyTerm } from './DailyTerm.ts';
import { FloatingNote } from './FloatingNote.ts';
import { GameUI_BeastSkill } from './GameUI_BeastSkill.ts';
import { GameUI_BeastSkillIcons } from './GameUI_BeastSkillIcons.ts';
import { GameUI_FashionSkillItem } from './GameUI_FashionSkillItem.ts';
import { GameUI_FashionSkills } from './GameUI_FashionSkills.ts';
import { PrefabTip_Bonus } from './PrefabTip_Bonus.ts';
import { PrefabTip_Bonus_Item } from './PrefabTip_Bonus_Item.ts';
import { PrefabTip_Bonus_SellectItem } from './PrefabTip_Bonus_SellectItem.ts';
import { PrefabTip_BonusDesc } from './PrefabTip_BonusDesc.ts';
import { PrefabTip_BulletAddition } from './PrefabTip_BulletAddition.ts';
import { PrefabTip_BulletAdditionItem } from './PrefabTip_BulletAdditionItem.ts';
import { PrefabTip_BulletDesc } from './PrefabTip_BulletDesc.ts';
import { PrefabTip_BulletItem } from './PrefabTip_BulletItem.ts';
import { PrefabTip_BulletList } from './PrefabTip_BulletList.ts';
import { PrefabTip_ChallengeBonus } from './PrefabTip_ChallengeBonus.ts';
import { PrefabTip_ChallengeBonusItem } from './PrefabTip_ChallengeBonusItem.ts';
import { PrefabTip_FightOldStage } from './PrefabTip_FightOldStage.ts';
import { PrefabTip_GetBonusTxt } from './PrefabTip_GetBonusTxt.ts';
import { PrefabUI_BonusAdditionUnlockTip } from './PrefabUI_BonusAdditionUnlockTip.ts';
import { PrefabUI_BossInfoTip } from './PrefabUI_BossInfoTip.ts';
import { PrefabUI_BulletNewInfoTip } from './PrefabUI_BulletNewInfoTip.ts';
import { PrefabUI_Continue_Normal } from './PrefabUI_Continue_Normal.ts';
import { PrefabUI_EnemyInfoTip } from './PrefabUI_EnemyInfoTip.ts';
import { PrefabUI_GameOver_DailyChallange } from './PrefabUI_GameOver_DailyChallange.ts';
import { PrefabUI_GameOver_DailyClear } from './PrefabUI_GameOver_DailyClear.ts';
import { PrefabUI_GameOver_Normal } from './PrefabUI_GameOver_Normal.ts';
import { PrefabUI_GameOver_Rank } from './PrefabUI_GameOver_Rank.ts';
import { PrefabUI_GameOver_Tower } from './PrefabUI_GameOver_Tower.ts';
import { PrefabUI_KuangbaoTip } from './PrefabUI_KuangbaoTip.ts';
import { PrefabUI_Pause_BonusItem } from './PrefabUI_Pause_BonusItem.ts';
import { PrefabUI_PausePanel } from './PrefabUI_PausePanel.ts';
import { PrefabUI_PlayerUpgradeTip } from './PrefabUI_PlayerUpgradeTip.ts';
import { PrefabUI_StageAnalytic } from './PrefabUI_StageAnalytic.ts';
import { PrefabUI_StageAnalyticItem } from './PrefabUI_StageAnalyticItem.ts';
import { UI_GameBottom } from './UI_GameBottom.ts';
import { UI_GameTop } from './UI_GameTop.ts';
import { UI_GMPanel } from './UI_GMPanel.ts';
import { UI_HeroUseSkill } from './UI_HeroUseSkill.ts';
import { UI_HeroUseSkillItem } from './UI_HeroUseSkillItem.ts';
import { UI_UseFashionSkill } from './UI_UseFashionSkill.ts';
import { UI_UseFashionSkillItem } from './UI_UseFashionSkillItem.ts';

// Shorthand entries make each key equal to the class's imported name, so renaming a class also
// changes the key under which it is registered. A new component of this folder needs both an
// import above and an entry here, since the import alone registers nothing. The item classes, such
// as `UI_HeroUseSkillItem`, are listed beside their containers because each is a component of its
// own.
components.register({
  ClearTargets,
  ComboUI,
  DailyTerm,
  FloatingNote,
  GameUI_BeastSkill,
  GameUI_BeastSkillIcons,
  GameUI_FashionSkillItem,
  GameUI_FashionSkills,
  PrefabTip_Bonus,
  PrefabTip_BonusDesc,
  PrefabTip_Bonus_Item,
  PrefabTip_Bonus_SellectItem,
  PrefabTip_BulletAddition,
  PrefabTip_BulletAdditionItem,
  PrefabTip_BulletDesc,
  PrefabTip_BulletItem,
  PrefabTip_BulletList,
  PrefabTip_ChallengeBonus,
  PrefabTip_ChallengeBonusItem,
  PrefabTip_FightOldStage,
  PrefabTip_GetBonusTxt,
  PrefabUI_BonusAdditionUnlockTip,
  PrefabUI_BossInfoTip,
  PrefabUI_BulletNewInfoTip,
  PrefabUI_Continue_Normal,
  PrefabUI_EnemyInfoTip,
  PrefabUI_GameOver_DailyChallange,
  PrefabUI_GameOver_DailyClear,
  PrefabUI_GameOver_Normal,
  PrefabUI_GameOver_Rank,
  PrefabUI_GameOver_Tower,
  PrefabUI_KuangbaoTip,
  PrefabUI_PausePanel,
  PrefabUI_Pause_BonusItem,
  PrefabUI_PlayerUpgradeTip,
  PrefabUI_StageAnalytic,
  PrefabUI_StageAnalyticItem,
  UI_GameBottom,
  UI_GameTop,
  UI_GMPanel,
  UI_HeroUseSkill,
  UI_HeroUseSkillItem,
  UI_UseFashionSkill,
  UI_UseFashionSkillItem,
});
