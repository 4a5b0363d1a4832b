import { bindView, List } from '#engine';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import type { auto_PrefabUI_StageAnalytic } from '#views';
import { LevelManager } from '../levels/LevelManager.ts';
import { PrefabUI_StageAnalyticItem } from './PrefabUI_StageAnalyticItem.ts';

/** Height of a row with its gap. */
const ROW = 174;

/** What everybody in the team did in the run that was just played. */
export class PrefabUI_StageAnalytic extends UIBase {
  override onUIOpen(): void {
    const { sc, Panel } = bindView<auto_PrefabUI_StageAnalytic>(this.node);
    const rows = LevelManager.getInstance().currentLevel.analytics.getShowListData();
    fitScroll(Panel, sc, [500, 1152], 12 + ROW * rows.length);
    refreshList(sc.get(List) as List, rows, PrefabUI_StageAnalyticItem);
  }
}
