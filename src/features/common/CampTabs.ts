import type { Node } from '#engine';
import type { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import type { PlainPanelName } from '#shell/PanelName';
import { prompt } from '#shell/prompt';
import { ui } from '#ui/panels/ui';
import { setTabArr } from '#ui/widgets/TabComponent';
import { CampPanel } from './CampPanel.ts';

export interface CampTab {
  /** The feature that must be unlocked for this tab. */
  system: ESystem_ID;
  panelName: PlainPanelName;
  /** Name of the tab's badge rule. */
  redName: string;
  /** Shown while still locked; a tap then shows the unlock condition. */
  isAnnounced?: boolean;
}

/** A camp screen with one tab per feature. The tab nodes are "nd_tab1", "nd_tab2" and so on, under "nd_tabs". */
export abstract class CampTabs extends CampPanel {
  protected abstract readonly tabs: readonly CampTab[];

  override async preLoad(): Promise<void> {
    await Promise.all(this.tabs.map(({ panelName }) => ui.loadAsync(panelName)));
  }

  override onUIOpen(data?: { selectTabIndex?: number }): void {
    const container = this.node.find('nd_tabs') as Node;
    const nodes = this.tabs.map((_tab, i) => container.find(`nd_tab${i + 1}`) as Node);
    for (const node of nodes) node.active = false;
    const systems = SystemManager.getInstance();
    const shown = this.tabs.filter(({ system, isAnnounced }) => isAnnounced || systems.isOpenSystem(system));
    const itemOpts = shown.map((tab) => ({ id: tab.system, node: nodes[this.tabs.indexOf(tab)], ...tab }));
    container.active = shown.length !== 1;
    const bar = setTabArr({
      container,
      useContainerItems: true,
      uiContainer: this.node.find('nd_content') as Node,
      itemOpts,
      // The caller may name a tab that is still locked and hidden.
      selectIndex: Math.min(data?.selectTabIndex ?? 0, shown.length - 1),
      preSelectFunc: (id) => this.preSelectItem(id as ESystem_ID),
    });
    this._disposeArr.push(bar); // with one tab the bar is hidden, and gets no onDisable on closing
  }

  private preSelectItem(system: ESystem_ID): boolean {
    const systems = SystemManager.getInstance();
    const isOpen = systems.isOpenSystem(system);
    if (!isOpen) prompt.toast(systems.getOpenString(system));
    return isOpen;
  }
}
