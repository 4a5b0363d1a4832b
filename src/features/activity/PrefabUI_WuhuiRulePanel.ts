/*
 * Fills a list with the rules text followed by one row per floor of the draw. The rows are built
 * from the draw's state when the panel opens and then handed to the list.
 */
import { bindView, List } from '#engine';
import { DanceDrawJson } from '#shell/tables/DanceDrawJson';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_WuhuiRulePanel } from '#views';
import { EActivityType, ESubActivityType } from './ActivityConst.ts';
import { ActivityManager } from './ActivityManager.ts';
import { PrefabUI_WuhuiRuleItem, type RuleRow } from './PrefabUI_WuhuiRuleItem.ts';
import type { SubActivityDanceDrawInfo } from './SubActivityDanceDrawInfo.ts';

const { qing_dian_wu_hui: BALL } = EActivityType;

/** The rules of the ball's draw, and the prizes of each floor. */
export class PrefabUI_WuhuiRulePanel extends UIBase {
  override onUIOpen(): void {
    const list = bindView<auto_PrefabUI_WuhuiRulePanel>(this.node).sc.get(List) as List;
    const draw = ActivityManager.getInstance().getSubInfoByIdAndType(BALL, ESubActivityType.wu_hui_draw);
    const current = (draw as SubActivityDanceDrawInfo | undefined)?.floors ?? 1;
    const floors = DanceDrawJson.getConfigsByActivityId(BALL);
    // The empty first row has no floor, so it shows the text and every floor sits one index after
    // its place in the table.
    const rows: RuleRow[] = [{}, ...floors.map((floor) => ({ floor, isCurrent: floor.lv === current }))];
    // Heights differ by row: a floor with 7 distinct prizes needs two lines, 78 + 2 * 98 = 274.
    list.heightOf = (index) => PrefabUI_WuhuiRuleItem.heightOf(rows[index] as RuleRow);
    refreshList(list, rows, PrefabUI_WuhuiRuleItem, { topOrBottom: TopOrBottomType.Top });
  }
}
