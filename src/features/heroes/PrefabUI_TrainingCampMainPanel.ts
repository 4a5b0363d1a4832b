import { bindView } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { prompt } from '#shell/prompt';
import { hasPanel } from '#ui/panels/prefabName';
import { ui } from '#ui/panels/ui';
import { setTabArr } from '#ui/widgets/TabComponent';
import type { auto_PrefabUI_TrainingCampMainPanel } from '#views';
import { CampPanel } from './CampPanel.ts';

/** By the number of the tab's node: the feature behind it, its screen and its badge. */
const TABS = [
  { system: ESystem_ID.Train, panelName: 'PrefabUI_TrainPanel', redName: '训练入口' },
  { system: ESystem_ID.Explore, panelName: 'PrefabUI_ExploreMainPanel', redName: '探险入口' },
];

/** The training camp: talents on one tab, adventures on the other. */
export class PrefabUI_TrainingCampMainPanel extends CampPanel {
  override async preLoad(): Promise<void> {
    await Promise.all(built().map(({ panelName }) => ui.loadAsync(panelName)));
  }

  protected override onUIOpen(data: { selectTabIndex?: number } | null): void {
    const view = bindView<auto_PrefabUI_TrainingCampMainPanel>(this.node);
    const nodes = [view.nd_tab1, view.nd_tab2];
    for (const node of nodes) node.active = false;
    const open = built().filter(({ system }) => SystemManager.getInstance().isOpenSystem(system));
    const itemOpts = open.map(({ system, panelName, redName }) => ({
      id: system,
      node: nodes[TABS.findIndex((tab) => tab.system === system)],
      panelName,
      redName,
    }));
    view.nd_tabs.active = open.length !== 1;
    setTabArr({
      container: view.nd_tabs,
      useContainerItems: true,
      uiContainer: view.nd_content,
      itemOpts,
      // A caller may mean a tab that is not there yet.
      selectIndex: Math.min(data?.selectTabIndex ?? 0, open.length - 1),
      preSelectFunc: (id) => this.preSelectItem(id as ESystem_ID),
    });
  }

  private preSelectItem(system: ESystem_ID): boolean {
    const systems = SystemManager.getInstance();
    const isOpen = systems.isOpenSystem(system);
    if (!isOpen) prompt.toast(systems.getOpenString(system));
    return isOpen;
  }
}

const built = () => TABS.filter(({ panelName }) => hasPanel(panelName));
