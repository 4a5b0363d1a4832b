/*
 * Plugs exploration into the shell by adding entries to its hook lists for launch, saving, daily
 * work, badges and rewards. Nothing is built here; the hooks receive functions to call later. A
 * second call would add every list entry twice.
 */
import { rewardHooks } from '#shell/data/rewardHooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { savedGame } from '#shell/save/savedGame';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { EExploreType } from './EExploreType.ts';
import { ExploreManager } from './ExploreManager.ts';
import { RedExploreAdReward } from './RedExploreAdReward.ts';
import { RedExploreCanCreateTeam } from './RedExploreCanCreateTeam.ts';
import { RedExploreCanGetReward } from './RedExploreCanGetReward.ts';
import { RedExploreCreateSpecialItem } from './RedExploreCreateSpecialItem.ts';

/** What the rest of the game asks of exploration. */
export function wireExplore(): void {
  // Looked up at each use rather than captured, so a reset of the singletons leaves no stale
  // manager behind.
  const explorers = () => ExploreManager.getInstance();
  launchHooks.managers.push(explorers);
  savedGame.sections.explore = explorers;
  savedGame.readingOrder.push('explore');
  savedGame.daily.push(explorers);
  badgeHooks.rules.push(
    () => new RedExploreAdReward('探险广告奖励'),
    () => new RedExploreCanCreateTeam('探险可创建日常普通难度队伍', EExploreType.normal1),
    () => new RedExploreCanCreateTeam('探险可创建日常精英难度队伍', EExploreType.normal2),
    () => new RedExploreCanCreateTeam('探险可创建日常大师难度队伍', EExploreType.normal3),
    () => new RedExploreCreateSpecialItem('探险有藏宝图'),
    () => new RedExploreCanGetReward('探险完成可领取奖励'),
  );
  rewardHooks.sources.push({
    record() {},
    // Asking consumes the gain: a second call returns an empty list until more reputation arrives.
    gains: () => explorers().playerExploreData?.doCheckExtraReward() ?? [],
  });
}
