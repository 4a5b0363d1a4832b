import './shell/data/components.ts';
import './shell/launch/components.ts';
import './shell/text/components.ts';
import { bundles, scenes } from '#engine';
import { GameData } from '#shell/data/GameData';
import { ItemManager } from '#shell/data/ItemManager';
import { RandomManager } from '#shell/data/RandomManager';
import { SystemManager } from '#shell/data/SystemManager';
import { fill } from '#shell/events/place';
import { configure } from '#shell/launch/Consts';
import { GameRoot, logoutPlaces } from '#shell/launch/GameRoot';
import { LaunchSpeaker } from '#shell/launch/LaunchSpeaker';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { buildSettings } from '#shell/launch/settings';
import { untilDone } from '#shell/launch/untilDone';
import { prompt } from '#shell/prompt';
import { CloudMananger } from '#shell/save/CloudMananger';
import { savedGame } from '#shell/save/savedGame';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { NodeCache } from '#ui/assets/NodeCache';
import { audioManager, playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';

fill(launchPlaces, {
  loadConf: () => LoaderManager.getInstance().loadConf(),
  loadAllRes: (onProgress) => LoaderManager.getInstance().loadAllRes(onProgress),
  playClick: () => playSound('ui_click'),
  // Their order counts: later ones read what earlier ones have built.
  managers: [() => SystemManager.getInstance(), () => ItemManager.getInstance()],
});

fill(savedGame, {
  // In the order in which they are written.
  sections: {
    data: () => GameData.getInstance(),
    cloud: () => CloudMananger.getInstance(),
    random: () => RandomManager.getInstance(),
    systemObj: () => SystemManager.getInstance(),
  },
  readingOrder: ['data', 'cloud', 'random', 'systemObj'],
  daily: [() => CloudMananger.getInstance()],
});

fill(logoutPlaces, {
  clearAudio: () => audioManager.clear(),
  clearNodes: () => NodeCache.Instance.clear(),
  clearPanels: () => ui.clear(),
});

/** Starts the game from its first scene; again, when a run has ended. */
export async function start(): Promise<void> {
  GameRoot.forget();
  for (const { name } of bundles.all) bundles.remove(name);
  configure(buildSettings());
  prompt.use(new LaunchSpeaker());
  await untilDone('launch assets', () => bundles.load('launchBound'));
  await untilDone('first scene', () => scenes.run('Scene_First'));
}
