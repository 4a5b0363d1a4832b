/*
 * Lists the player's attack, hit points, element values and remaining attributes when the panel
 * opens. The attributes are copied into an array once, so the rows can be drawn by index.
 */
import { bindView, List } from '#engine';
import { EAttribute } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { UIBase } from '#ui/panels/UIBase';
import { GameUtil } from '#ui/texts/GameUtil';
import type { auto_PrefabUI_PlayerAttrShow } from '#views';
import { elementLines } from './elementLines.ts';

/** The battle data holds every attribute but this one at a tenth of its table value. */
const UNSCALED = EAttribute.leechValueAdd;

/** The overview of the player's attributes. */
export class PrefabUI_PlayerAttrShow extends UIBase {
  override onUIOpen(): void {
    const view = bindView<auto_PrefabUI_PlayerAttrShow>(this.node);
    const player = GameData.getInstance();
    this.setText(view.lb_detail_atk, player.getAttack());
    this.setText(view.lb_detail_hp, player.getHp());
    for (const [label, text] of elementLines(view)) this.setText(label, text);
    const attributes = [...player.currentData.getAllAttrShowMap()];
    const list = view.attrList.get(List) as List;
    list.render = (row, index) => {
      // An index past the end yields an empty key and 0 instead of failing.
      const [key = '', value = 0] = attributes[index] ?? [];
      this.setText(row.child('lb_attrName'), GameUtil.getAttrNameStr(key));
      // Brings the value back to table scale before formatting: 2.5 becomes 25, while a
      // leechValueAdd of 25 stays 25. Any fraction left is cut off.
      const raw = Math.trunc(key === UNSCALED ? value : value * 10);
      this.setText(row.child('lb_attrVal'), GameUtil.getAttrValStrByAttrType(key, raw));
    };
    list.count = attributes.length;
  }
}
