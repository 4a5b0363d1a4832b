import { battlePlaces } from '#battle/core/places';
import { entrances } from '#battle/hud/entrances';
import { guidePlaces } from '#battle/levels/guidePlaces';
import { socialPlaces } from '#features/social/socialPlaces';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { savedGame } from '#shell/save/savedGame';
import { ui } from '#ui/panels/ui';
import { RankCompetionManager } from './RankCompetionManager.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { RankManager } from './RankManager.ts';

/** What the rest of the game asks of the boards. */
export function wireRank(): void {
  const ranks = () => RankManager.getInstance();
  const season = () => RankCompetionManager.getInstance();
  launchPlaces.managers.push(ranks, season);
  savedGame.sections.rankComp = season;
  savedGame.readingOrder.push('rankComp');
  savedGame.daily.push(season);
  fill(battlePlaces, { rankedSeason: season });
  fill(entrances, {
    btn_rank: {
      open: () => ranks().reqRankList(() => ui.open('PrefabUI_RankPanel')),
      isRed: () => ranks().isRed(),
    },
    btn_rankCompe: { open: () => RankCompetionUtil.openRankCompetionPanel(), isRed: () => season().isRed() },
  });
  fill(battlePlaces, { rankedSeason: season });
  fill(socialPlaces, { openRankedSeason: () => RankCompetionUtil.openRankCompetionPanel() });
  guidePlaces.homePopups.unshift(() => season().checkShowWeekLog());
  guidePlaces.homePopups.push(() => season().checkShowForete());
}
