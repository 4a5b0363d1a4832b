/*
 * Lists the total of each attribute that the worn equipment gives, in a fixed order. The totals
 * are read once from the equipment manager when the panel opens, and the list's render callback
 * formats a name and a value for each row. The panel registers no refresh event, so the numbers
 * are those of the moment of opening.
 */
import { bindView, List } from '#engine';
import { EAttribute } from '#shell/data/GameConsts';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { GameUtil } from '#ui/texts/GameUtil';
import type { auto_PrefabUI_EquipmentAllAttrPanel } from '#views';
import { EquipmentManager } from './EquipmentManager.ts';

/** The attributes shown, two per row. */
const SHOWN = [
  EAttribute.attack,
  EAttribute.hp,
  EAttribute.crit,
  EAttribute.critDamageAdd,
  EAttribute.meleeMissOdds,
  EAttribute.rangedMissOdds,
  EAttribute.meleeBlockingOdds,
  EAttribute.meleeBlockingValueAdd,
  EAttribute.rangedBlockingOdds,
  EAttribute.rangedBlockingValueAdd,
  EAttribute.leechOdds,
  EAttribute.leechValueAdd,
  EAttribute.iceDmgAdd,
  EAttribute.fireDmgAdd,
  EAttribute.lightningDmgAdd,
  EAttribute.windDmgAdd,
  EAttribute.recoverHp,
];

/** Shows the summed attributes of the worn equipment, including set bonuses. */
export class PrefabUI_EquipmentAllAttrPanel extends UIBase {
  override onUIOpen(): void {
    const totals = EquipmentManager.getInstance().RoleEquipAllFightAttrMap;
    const list = bindView<auto_PrefabUI_EquipmentAllAttrPanel>(this.node).attrList.get(List) as List;
    list.render = (row, i) => {
      // The fallback satisfies the type check, as the list has exactly as many rows as SHOWN has
      // entries.
      const key = SHOWN[i] ?? EAttribute.attack;
      this.setText(row.child('lb_attr'), Language.getStrByStr('{str}: ', { str: GameUtil.getAttrNameStr(key) }));
      // An attribute that is missing from the totals is shown with the value 0 and keeps its row.
      this.setText(row.child('lb_attrVal'), GameUtil.getAttrValStrByAttrType(key, totals[key] ?? 0));
    };
    list.count = SHOWN.length;
  }
}
