import type { Node } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { Language } from '#shell/text/Language';
import { truncate } from '#shell/text/numbers';

/** Formats a number with exactly two decimals, truncating the rest. */
export const getNumString = (value: number): string => (truncate(100 * value) / 100).toFixed(2);

interface ElementLabels {
  lb_ice: Node;
  lb_fire: Node;
  lb_ligntning: Node;
  lb_wind: Node;
}

/** Each element's label with the text of its damage bonus. */
export function elementLines(view: ElementLabels): [label: Node, text: string][] {
  const line = (text: string, flag: EFlag_Type): string =>
    Language.getStrByStr(text, { num: `${getNumString(GameData.getInstance().getFlagDamageAdd(flag) / 10)}%` });
  return [
    [view.lb_ice, line('冰系伤害加成：{num}', EFlag_Type.Ice)],
    [view.lb_fire, line('火系伤害加成：{num}', EFlag_Type.Fire)],
    [view.lb_ligntning, line('雷系伤害加成：{num}', EFlag_Type.Lightning)],
    [view.lb_wind, line('风系伤害加成：{num}', EFlag_Type.Wind)],
  ];
}
