/*
 * Registers the ranking managers and their panels with the hook objects of launch, saving, battle,
 * entrances, tasks and guides. Most hooks receive functions, so a manager is looked up when a hook
 * runs and not while the wiring runs. Several hooks are shared lists that are appended to, so a
 * second call would enter the same items twice.
 */
import { battleHooks } from '#battle/core/battleHooks';
import { entrances } from '#battle/hud/entrances';
import { guideHooks } from '#battle/levels/guideHooks';
import { taskHooks } from '#features/common/tasks/taskHooks';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { savedGame } from '#shell/save/savedGame';
import { ui } from '#ui/panels/ui';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { RankManager } from './RankManager.ts';

/** What the rest of the game asks of the boards. */
export function wireRank(): void {
  const ranks = () => RankManager.getInstance();
  const season = () => RankCompetionManager.getInstance();
  launchHooks.managers.push(ranks, season);
  savedGame.sections.rankComp = season;
  savedGame.readingOrder.push('rankComp');
  savedGame.daily.push(season);
  fill(battleHooks, { rankedSeason: season });
  fill(entrances, {
    btn_rank: {
      // The panel opens from the callback of the list request, not directly on the tap.
      open: () => ranks().reqRankList(() => ui.open('PrefabUI_RankPanel')),
      isRed: () => ranks().isRed(),
    },
    btn_rankCompe: { open: () => RankCompetionUtil.openRankCompetionPanel(), isRed: () => season().isRed() },
  });
  fill(battleHooks, { rankedSeason: season });
  fill(taskHooks, { openRankedSeason: () => RankCompetionUtil.openRankCompetionPanel() });
  // Goes in front of the pop-ups registered so far, while the next line goes behind them.
  guideHooks.homePopups.unshift(() => season().checkShowWeekLog());
  guideHooks.homePopups.push(() => season().checkShowForete());
}
