import { bundles, components, director, frames, type Prefab } from '#engine';
import type { PanelName } from '#shell/PanelName';
import { getConf } from '#shell/tables/store';
import { addressOf } from '#ui/panels/prefabName';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { moments } from './moments.ts';
import { panelData } from './panelData.ts';

/** Opens any panel of the game with sample data, for tests and screenshots. */
export const panelTour = {
  /** Names of all full-screen prefabs whose root is a panel, except the permanent bars. */
  async names(): Promise<string[]> {
    const found: string[] = [];
    const bars = UIManager.getInstance()?.fixContent;
    for (const [name, address] of Object.entries(getConf<Record<string, string>>('prefabJson') ?? {})) {
      const [bundle = '', path = ''] = address.split('$');
      if (bundle !== 'gameResource' || path.startsWith('prefabs/game/') || path.startsWith('prefabs/demo/')) continue;
      const { root } = await (await bundles.load(bundle)).load<Prefab>(path);
      const types = (root.components ?? []).map(({ type }) => type);
      const isPanel = types.some((type) => components.find(type)?.prototype instanceof UIBase);
      if (isPanel && types.includes('Widget') && name !== 'PrefabTip_Loading' && !bars?.find(name)) found.push(name);
    }
    return found;
  },

  open: (panel: string, data: unknown = panelData[panel as PanelName]?.()) =>
    ui.open({ panel: addressOf(panel), data }),

  /** Opens a panel or triggers a moment, runs `seconds`, and freezes the game so that a screenshot catches that frame. */
  async hold(name: string, seconds: number): Promise<void> {
    frames.stop();
    if (moments[name]) moments[name]();
    else await panelTour.open(name);
    for (let left = seconds * 60; left > 0; left--) {
      if (left % 3 < 1) await new Promise(requestAnimationFrame); // lets files load
      director.tick(1 / 60, left <= 1);
    }
  },

  resume: () => frames.start(),

  close: (panel: string) => ui.close(addressOf(panel)),

  /** Closes all panels and drops the queued ones. */
  closeAll(): void {
    ui.clearQueueUIs();
    ui.closeAllUI();
  },
};
