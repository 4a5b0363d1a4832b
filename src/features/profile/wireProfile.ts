/*
 * Plugs the title manager and the profile's badges and panel into the hook objects of the shell,
 * battle and UI layers, so those layers need no import of this feature. Nothing happens on import;
 * wireProfile has to be called. It pushes onto shared arrays, so a second call would add every
 * entry twice.
 */
import { battleHooks } from '#battle/core/battleHooks';
import { entrances } from '#battle/hud/entrances';
import { guideHooks } from '#battle/levels/guideHooks';
import { battleSources } from '#shell/data/battleSources';
import { GameData } from '#shell/data/GameData';
import { rewardHooks } from '#shell/data/rewardHooks';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { savedGame } from '#shell/save/savedGame';
import { badgeHooks } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { uiHooks } from '#ui/uiHooks';
import { RedPlayerIconUnlock } from './RedPlayerIconUnlock.ts';
import { RedTitleNew } from './RedTitleNew.ts';
import { RedTitleTimeOver } from './RedTitleTimeOver.ts';
import { TitleManager } from './TitleManager.ts';

/** What the rest of the game asks of the player's profile and titles. */
export function wireProfile(): void {
  // A getter rather than an instance, so the manager is looked up when a hook runs and not during
  // wiring.
  const titles = () => TitleManager.getInstance();
  launchHooks.managers.push(titles);
  savedGame.sections.title = titles;
  // The same key as the section assigned above; the two must stay equal.
  savedGame.readingOrder.push('title');
  badgeHooks.rules.push(
    () => new RedPlayerIconUnlock('解锁头像功能'),
    () => new RedTitleNew('称号新获得'),
    () => new RedTitleTimeOver('称号过期'),
  );
  battleSources.attributes.push(() => titles().attrMap);
  // The two steps share a record kept in the manager: record stores the current titles, and gains
  // later turns each title found by the check into a reward entry with a count of 1.
  rewardHooks.sources.push({
    record: () => titles().recordCurTitleData(),
    gains: () =>
      titles()
        .doCheckRewardTitleByRecords()
        .map(({ configId }) => ({ id: configId, num: 1 })),
  });
  guideHooks.homePopups.push(() => GameData.getInstance().checkFirstOpenChangeNickName());
  fill(battleHooks, { checkTitleIdsInit: () => titles().checkTitleIdsInit() });
  // A title id the manager does not know counts as not expired.
  fill(uiHooks, { isTitleTimeOver: (id) => titles().getTitleInfoByTitleId(id)?.isTitleTimeOver ?? false });
  fill(entrances, { nd_player: { open: () => ui.open('PrefabUI_PlayerInfoPanel') } });
}
