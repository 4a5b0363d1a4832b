/*
 * Registers the hero features in the shared hooks and lists for launch, saving, badges, battle and
 * the HUD, so that those reach them through these registries.
 */
import { hudHooks } from '#battle/core/hudHooks';
import { HeroManager } from '#battle/heroes/HeroManager';
import { entrances } from '#battle/hud/entrances';
import { battleSources } from '#shell/data/battleSources';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { savedGame } from '#shell/save/savedGame';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import { HeroSummonData } from './HeroSummonData.ts';
import { RedTrainCanLvUp } from './RedTrainCanLvUp.ts';
import { TrainManager } from './TrainManager.ts';

/** What the rest of the game asks of the tavern, the training camp and the hero screens. */
export function wireHeroes(): void {
  // These look the instance up at every call. The registries receive the functions themselves, so
  // wiring creates no manager, and a replaced singleton is picked up at the next call.
  const tavern = () => HeroSummonData.getInstance();
  const training = () => TrainManager.getInstance();
  const roster = () => HeroManager.getInstance().data_all;
  launchHooks.managers.push(tavern, training);
  savedGame.sections.heroSummon = tavern;
  // This must be the same key as the section set above.
  savedGame.readingOrder.push('heroSummon');
  savedGame.daily.push(tavern);
  badgeHooks.rules.push(() => new RedTrainCanLvUp('训练可升级'));
  fill(battleSources, {
    talent: (type) => training().getAttribute(type),
    trainScore: () => training().score,
  });
  fill(uiHooks, { fetchTavern: (ready) => tavern().reqGacha(ready) });
  fill(hudHooks, { isRecruitmentDue: () => tavern().checkNeedGuideByFall() });
  fill(entrances, {
    btn_Hero: {
      // The badge shows if either a hero can be upgraded or the team asks for attention.
      open: () => ui.open('PrefabUI_HeroPanel'),
      isRed: () => roster().upgradeRed() || roster().teamRed(),
    },
  });
}
