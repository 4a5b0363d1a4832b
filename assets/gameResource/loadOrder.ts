import type { StageEntries } from '../../tools/assets/LoadOrder.ts';

/**
 * The order in which assets are needed. The compiler follows the references of each entry and packs the pictures of a
 * stage together, so only prefabs, rigs and the icons that code sets by name are listed. Whatever is not listed is
 * fetched last. `tests/slowLine.test.ts` names any picture that a new player would see late.
 */
export default {
  /** Fetched while the renderer starts. */
  login: ['launchBound', 'gameResource/jsons', 'tableJsons'],

  /** Fetched during the login: the first seconds of the first chapter. The main scene waits for it. */
  opening: [
    'scenes',
    'audio',
    'PrefabTip_Loading',
    'GameScene_Background_Normal1',
    'prefabs/game/guide',
    'PrefabsGame_Hero',
    'PrefabsGame_HPBar_Hero',
    'hero_0',
    'attr_attack',
    'bulletIcon_0',
    'playerIcon_0',
    'fashion_role_icon_0',
    'itemOutLineIcon_1',
    'itemOutLineIcon_2',
    'itemOutLineIcon_3',
    'itemOutLineIcon_102001',
  ],

  /** Fetched and decoded once the main scene runs: the panels that a run waits for, the battle, the rest of chapter 1. */
  run: [
    'prefabs/tips/bonus',
    'prefabs/ui/gameUi',
    'prefabs/ui/setting',
    'textures/ui',
    'enemy_11_1',
    'enemy_3_1',
    'enemy_1_1',
    'bonusIcon',
    'bonusQualityBg',
    'bonusQualityIconBg',
    'prefabs/game/enemies',
    'prefabs/game/battle',
    'hero_1',
    'enemy_12_1',
    'HeroSummonShow',
    'PrefabUI_PlayerUpgradeTip',
  ],

  /** What the camp shows to any player. After the first chapter the main scene waits for this stage and for `run`. */
  camp: [
    'prefabs/ui/common',
    'itemOutLineIcon',
    'playerIcon',
    'PlayerAvatar',
    'heroIcon',
    'activityMainIcon',
    'activityNameIcon',
  ],
} satisfies StageEntries;
