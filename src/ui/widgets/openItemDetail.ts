import type { Node } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemUtil } from '#shell/data/ItemUtil';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { ui } from '../panels/ui.ts';

type Detail = (id: number, target: Node) => [panel: string, data: object];

const DETAILS: { readonly [type in EItemType]?: Detail } = {
  [EItemType.box]: (id) => ['PrefabUI_BoxPreView', { id }],
  [EItemType.heroPart]: (id) => ['PrefabTip_HeroDetail', { id }],
  [EItemType.beastPart]: (id) => ['PrefabTip_BeastDetail', { id }],
  [EItemType.fashion]: (itemId) => ['PrefabUI_FashionPreviewPanel', { itemId, isShowBtnGo: false }],
  [EItemType.title]: (titleId, target) => ['PrefabTip_Title', { titleId, target }],
  [EItemType.equipment]: (id) =>
    (EquipmentJson.getData(id)?.randomCount ?? 0) < 1
      ? ['PrefabUI_EquipmentWhitDetailPanel', { id }]
      : ['PrefabUI_EquipmentCheckPanel', { equipmentId: id, equipmentEntityId: null }],
};

const plain: Detail = (id, target) => ['PrefabTip_Item', { id, target }];

/** Opens what tells most of an item; bubbles point at `target`. */
export function openItemDetail(id: number, target: Node): void {
  const detail = DETAILS[ItemUtil.getItemTypeByItemId(id) as EItemType] ?? plain;
  const [panel, data] = detail(id, target);
  ui.open({ panel, data });
}
