import { hudPlaces } from '#battle/core/hudPlaces';
import { entrances } from '#battle/hud/entrances';
import { fill } from '#shell/events/place';
import { launchPlaces } from '#shell/launch/launchPlaces';
import { ui } from '#ui/panels/ui';
import { MapManager } from './MapManager.ts';

/** What the rest of the game asks of the chapter map, idle roaming and the chapter's chests. */
export function wireMap(): void {
  const roaming = () => MapManager.getInstance();
  launchPlaces.managers.push(roaming);
  fill(hudPlaces, { refreshIdle: () => roaming().reqGetInfo() });
  fill(entrances, {
    nd_zhangjie: {
      open: () => ui.open({ panel: 'Prefab_MapNormal', data: { type: 0 } }),
      isRed: () => roaming().isRed,
    },
    btn_stageBox: { open: () => ui.open('PrefabUI_StageBox') },
  });
}
