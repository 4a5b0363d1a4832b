import { entrances } from '#battle/hud/entrances';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { ui } from '#ui/panels/ui';
import { RankManager } from './RankManager.ts';

/** What the rest of the game asks of the boards. */
export function wireRank(): void {
  const ranks = () => RankManager.getInstance();
  launchPlaces.managers.push(ranks);
  fill(entrances, {
    btn_rank: {
      open: () => ranks().reqRankList(() => ui.open('PrefabUI_RankPanel')),
      isRed: () => ranks().isRed(),
    },
  });
}
