import { battlePlaces } from '#battle/core/places';
import { entrances } from '#battle/hud/entrances';
import { guidePlaces } from '#battle/levels/guidePlaces';
import { battleSources } from '#shell/data/battleSources';
import { GameData } from '#shell/data/GameData';
import { rewardPlaces } from '#shell/data/rewardPlaces';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { savedGame } from '#shell/save/savedGame';
import { badgePlaces } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { uiPlaces } from '#ui/uiPlaces';
import { RedPlayerIconUnlock } from './RedPlayerIconUnlock.ts';
import { RedTitleNew } from './RedTitleNew.ts';
import { RedTitleTimeOver } from './RedTitleTimeOver.ts';
import { TitleManager } from './TitleManager.ts';

/** What the rest of the game asks of the player's profile and titles. */
export function wireProfile(): void {
  const titles = () => TitleManager.getInstance();
  launchPlaces.managers.push(titles);
  savedGame.sections.title = titles;
  savedGame.readingOrder.push('title');
  badgePlaces.rules.push(
    () => new RedPlayerIconUnlock('解锁头像功能'),
    () => new RedTitleNew('称号新获得'),
    () => new RedTitleTimeOver('称号过期'),
  );
  battleSources.attributes.push(() => titles().attrMap);
  rewardPlaces.sources.push({
    record: () => titles().recordCurTitleData(),
    gains: () =>
      titles()
        .doCheckRewardTitleByRecords()
        .map(({ configId }) => ({ id: configId, num: 1 })),
  });
  guidePlaces.homePopups.push(() => GameData.getInstance().checkFirstOpenChangeNickName());
  fill(battlePlaces, { checkTitleIdsInit: () => titles().checkTitleIdsInit() });
  fill(uiPlaces, { isTitleTimeOver: (id) => titles().getTitleInfoByTitleId(id)?.isTitleTimeOver ?? false });
  fill(entrances, { nd_player: { open: () => ui.open('PrefabUI_PlayerInfoPanel') } });
}
