/*
 * Maps an item id to the panel that explains it. The id's type selects a builder from a table, the
 * builder makes the panel name with its data, and `ui.open` receives the result. Builders differ
 * in their data keys because each panel reads its own.
 */
import type { Node } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import type { PanelWithData } from '#shell/PanelName';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ui } from '../panels/ui.ts';

type Detail = (id: number, target: Node) => PanelWithData;

const DETAILS: { readonly [type in EItemType]?: Detail } = {
  [EItemType.box]: (id) => ({ panel: 'PrefabUI_BoxPreView', data: { id } }),
  [EItemType.heroPart]: (id) => ({ panel: 'PrefabTip_HeroDetail', data: { id } }),
  [EItemType.beastPart]: (id) => ({ panel: 'PrefabTip_BeastDetail', data: { id } }),
  [EItemType.fashion]: (itemId) => ({ panel: 'PrefabUI_FashionPreviewPanel', data: { itemId, isShowBtnGo: false } }),
  [EItemType.title]: (titleId, target) => ({ panel: 'PrefabTip_Title', data: { titleId, target } }),
  // A missing table row counts as a `randomCount` of 0, so it opens the first panel; 1 or more
  // opens the second, without an entity.
  [EItemType.equipment]: (id) =>
    (EquipmentJson.getData(id)?.randomCount ?? 0) < 1
      ? { panel: 'PrefabUI_EquipmentWhitDetailPanel', data: { id } }
      : { panel: 'PrefabUI_EquipmentCheckPanel', data: { equipmentId: id, equipmentEntityId: null } },
};

const plain: Detail = (id, target) => ({ panel: 'PrefabTip_Item', data: { id, target } });

/** Opens the detail panel for an item's type; bubbles point at `target`. */
export function openItemDetail(id: number, target: Node): void {
  // A type without a builder falls back to the plain tip.
  const detail = DETAILS[ItemUtil.getItemTypeByItemId(id) as EItemType] ?? plain;
  ui.open(detail(id, target));
}
