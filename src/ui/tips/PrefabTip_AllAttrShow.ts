/*
 * Turns a map of totals into sorted rows and hands them to a list, which asks for each row's texts
 * by index. Names and values are formatted by GameUtil, while the order comes from the attribute
 * list in the rules.
 */
import { bindView, List } from '#engine';
import { ATTRIBUTES } from '#shell/rules/equipmentAttributes';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_AllAttrShow } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { GameUtil } from '../texts/GameUtil.ts';
import { fitScroll } from './fitCard.ts';

/** Sort index of an attribute; unknown ones go last, in their given order. */
const sortIndex = (key: string): number => {
  const index = (ATTRIBUTES as readonly string[]).indexOf(key);
  // The -1 of an unknown key would otherwise sort it before all the known ones.
  return index < 0 ? ATTRIBUTES.length : index;
};

interface Overview {
  attrMap: Record<string, number>;
  title?: string;
  /** Shown when there are no attributes. */
  nullStr?: string;
  /**
   * Leaves out negative totals as well as zeros.
   */
  isFilterZero?: boolean;
}

/** Lists attribute totals, one row each. */
export class PrefabTip_AllAttrShow extends UIBase {
  override onUIOpen({ attrMap, title, nullStr, isFilterZero = false }: Overview): void {
    const { lb_title, lb_none, attrList, Panel } = bindView<auto_PrefabTip_AllAttrShow>(this.node);
    this.setText(lb_title, Language.getStrByStr(title ?? '属性总览'));
    this.setText(lb_none, nullStr ?? Language.getStrByStr('暂无属性'));
    const attributes = Object.entries(attrMap);
    lb_none.active = attributes.length === 0;
    attrList.active = attributes.length > 0;
    const shown = attributes
      .filter(([, value]) => !isFilterZero || value > 0)
      .sort(([a], [b]) => this.compareKeys(a, b));
    const list = attrList.get(List);
    if (!list) return;
    list.render = (row, i) => {
      // An index past the end falls back to an empty key, for which both texts are "".
      const [key = '', value = 0] = shown[i] ?? [];
      this.setText(row.child('lb_attrName'), GameUtil.getAttrNameStr(key));
      this.setText(row.child('lb_attrVal'), GameUtil.getAttrValStrByAttrType(key, value));
    };
    // The content height grows by 72 a row: three attributes give 20 + 216 = 236.
    fitScroll(Panel, attrList, [420, 1000], 20 + 72 * shown.length);
    list.count = shown.length;
  }

  /**
   * Negative puts a first. Subclasses can override it for another order; two unknown keys compare
   * as 0, and the stable sort then leaves them as they were.
   */
  protected compareKeys(a: string, b: string): number {
    return sortIndex(a) - sortIndex(b);
  }
}
