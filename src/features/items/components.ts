/*
 * Registers the bag, box and equipment UI classes with the engine. The registration is a side
 * effect of loading the module, which exports nothing, so it has to be imported somewhere for its
 * effect before these components are needed.
 */
import { components } from '#engine';
import { PrefabUI_BagAddPosPanel } from './PrefabUI_BagAddPosPanel.ts';
import { PrefabUI_BagEquipmentItem } from './PrefabUI_BagEquipmentItem.ts';
import { PrefabUI_BagItem } from './PrefabUI_BagItem.ts';
import { PrefabUI_BagPanel } from './PrefabUI_BagPanel.ts';
import { PrefabUI_BoxChooseItem } from './PrefabUI_BoxChooseItem.ts';
import { PrefabUI_BoxChoosePanel } from './PrefabUI_BoxChoosePanel.ts';
import { PrefabUI_BoxPreView } from './PrefabUI_BoxPreView.ts';
import { PrefabUI_BoxRandomPanel } from './PrefabUI_BoxRandomPanel.ts';
import { PrefabUI_EquipmentAllAttrPanel } from './PrefabUI_EquipmentAllAttrPanel.ts';
import { PrefabUI_EquipmentCheckPanel } from './PrefabUI_EquipmentCheckPanel.ts';
import { PrefabUI_EquipmentDelPanel } from './PrefabUI_EquipmentDelPanel.ts';
import { PrefabUI_EquipmentDetailPanel } from './PrefabUI_EquipmentDetailPanel.ts';
import { PrefabUI_EquipmentItem } from './PrefabUI_EquipmentItem.ts';
import { PrefabUI_EquipmentOptionItem } from './PrefabUI_EquipmentOptionItem.ts';
import { PrefabUI_EquipmentPanel } from './PrefabUI_EquipmentPanel.ts';
import { PrefabUI_EquipmentRoleItem } from './PrefabUI_EquipmentRoleItem.ts';
import { PrefabUI_EquipmentWhitDetailPanel } from './PrefabUI_EquipmentWhitDetailPanel.ts';

// The shorthand properties make each identifier the registered name. Renaming a class here
// therefore changes its key as well, and the same names appear as strings in calls such as
// ui.open('PrefabUI_EquipmentAllAttrPanel').
components.register({
  PrefabUI_BagAddPosPanel,
  PrefabUI_BagEquipmentItem,
  PrefabUI_BagItem,
  PrefabUI_BagPanel,
  PrefabUI_BoxChooseItem,
  PrefabUI_BoxChoosePanel,
  PrefabUI_BoxPreView,
  PrefabUI_BoxRandomPanel,
  PrefabUI_EquipmentAllAttrPanel,
  PrefabUI_EquipmentCheckPanel,
  PrefabUI_EquipmentDelPanel,
  PrefabUI_EquipmentDetailPanel,
  PrefabUI_EquipmentItem,
  PrefabUI_EquipmentOptionItem,
  PrefabUI_EquipmentPanel,
  PrefabUI_EquipmentRoleItem,
  PrefabUI_EquipmentWhitDetailPanel,
});
