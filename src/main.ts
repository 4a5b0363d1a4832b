import './battle/core/components.ts';
import './battle/enemies/components.ts';
import './battle/heroes/components.ts';
import './battle/hud/components.ts';
import './battle/levels/components.ts';
import './battle/levels/registerModes.ts';
import './features/activity/components.ts';
import './features/beasts/components.ts';
import './features/camp/components.ts';
import './features/developer/components.ts';
import './features/fashion/components.ts';
import './features/explore/components.ts';
import './features/heroes/components.ts';
import './features/map/components.ts';
import './features/items/components.ts';
import './features/modes/components.ts';
import './features/profile/components.ts';
import './features/rank/components.ts';
import './features/shop/components.ts';
import './features/social/components.ts';
import './shell/data/components.ts';
import './shell/launch/components.ts';
import './shell/text/components.ts';
import './ui/components.ts';
import { bundles, scenes } from '#engine';
import { fill } from '#shell/events/hooks';
import { configure } from '#shell/launch/Consts';
import { GameRoot, logoutHooks } from '#shell/launch/GameRoot';
import { LaunchSpeaker } from '#shell/launch/LaunchSpeaker';
import { launchHooks } from '#shell/launch/launchHooks';
import { buildSettings } from '#shell/launch/settings';
import { untilDone } from '#shell/launch/untilDone';
import { prompt } from '#shell/prompt';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { NodeCache } from '#ui/assets/NodeCache';
import { audioManager, playSound } from '#ui/audio';
import { injectRedPoints } from '#ui/badges/injectRedPoints';
import { ui } from '#ui/panels/ui';
import { wireActivity } from './features/activity/wireActivity.ts';
import { wireBeasts } from './features/beasts/wireBeasts.ts';
import { wireExplore } from './features/explore/wireExplore.ts';
import { wireFashion } from './features/fashion/wireFashion.ts';
import { wireHeroes } from './features/heroes/wireHeroes.ts';
import { wireItems } from './features/items/wireItems.ts';
import { wireMap } from './features/map/wireMap.ts';
import { wireModes } from './features/modes/wireModes.ts';
import { wireProfile } from './features/profile/wireProfile.ts';
import { wireRank } from './features/rank/wireRank.ts';
import { wireShop } from './features/shop/wireShop.ts';
import { wireSocial } from './features/social/wireSocial.ts';
import { wireBattle } from './wiring/battle.ts';
import { managers } from './wiring/managers.ts';
import { wireSavedGame } from './wiring/savedGame.ts';

fill(launchHooks, {
  loadConf: () => LoaderManager.getInstance().loadConf(),
  loadAllRes: (onProgress) => LoaderManager.getInstance().loadAllRes(onProgress),
  playClick: () => playSound('ui_click'),
  injectRedPoints,
  managers,
});

fill(logoutHooks, {
  clearAudio: () => audioManager.clear(),
  clearNodes: () => NodeCache.Instance.clear(),
  clearPanels: () => ui.clear(),
});

wireBattle();
wireSavedGame();
wireHeroes();
wireMap();
wireItems();
wireBeasts();
wireModes();
wireShop();
wireSocial();
wireProfile();
wireFashion();
wireRank();
wireExplore();
wireActivity();

/** Starts the game from its first scene; again, when a run has ended. */
export async function start(): Promise<void> {
  GameRoot.forget();
  for (const { name } of bundles.all) bundles.remove(name);
  configure(buildSettings());
  prompt.use(new LaunchSpeaker());
  await untilDone('launch assets', () => bundles.load('launchBound'));
  await untilDone('first scene', () => scenes.run('Scene_First'));
}
