/*
 * Supplies the three tabs of the statue's screen and leaves the switching between them to the base
 * class. On opening it also ties an arrow node to a badge rule, and the resulting disposer joins
 * the panel's own list.
 */
import type { Node } from '#engine';
import { type CampTab, CampTabs } from '#features/common/CampTabs';
import { ESystem_ID } from '#shell/data/SystemConst';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';

/** The panel of the camp's statue, with tabs for guardian beasts, equipment and fashion. */
export class PrefabUI_MythicalBeastPanel extends CampTabs {
  protected override readonly tabs: readonly CampTab[] = [
    { system: ESystem_ID.MythicalBeast, panelName: 'PrefabUI_BeastPanel', redName: '神兽入口' },
    { system: ESystem_ID.Equipment, panelName: 'PrefabUI_EquipmentPanel', redName: '装备入口' },
    { system: ESystem_ID.Fashion, panelName: 'PrefabUI_FashionPanel', redName: '时装入口', isAnnounced: true },
  ];

  override onUIOpen(data?: { selectTabIndex?: number }): void {
    super.onUIOpen(data);
    // The cast assumes that the prefab contains a node of this name.
    const arrow = this.node.find('nd_equipUpArrowRed') as Node;
    this._disposeArr.push(visibleRedPoint('装备更高装备评分的装备', arrow));
  }
}
