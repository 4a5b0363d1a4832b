import { hudHooks } from '#battle/core/hudHooks';
import { entrances } from '#battle/hud/entrances';
import { fill } from '#shell/events/hooks';
import { launchHooks } from '#shell/launch/launchHooks';
import { ui } from '#ui/panels/ui';
import { MapManager } from './MapManager.ts';

/** What the rest of the game asks of the chapter map, idle roaming and the chapter's chests. */
export function wireMap(): void {
  const roaming = () => MapManager.getInstance();
  launchHooks.managers.push(roaming);
  fill(hudHooks, { refreshIdle: () => roaming().reqGetInfo() });
  fill(entrances, {
    nd_zhangjie: {
      open: () => ui.open({ panel: 'Prefab_MapNormal', data: { type: 0 } }),
      isRed: () => roaming().isRed,
    },
    btn_stageBox: { open: () => ui.open('PrefabUI_StageBox') },
  });
}
