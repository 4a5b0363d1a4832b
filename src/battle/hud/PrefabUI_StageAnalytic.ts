/*
 * Fills a panel with one row per record of the current level's analytics when it opens. The
 * records are stored before the list gets its render callback and count, because that callback
 * looks them up by index.
 */
import { bindView, List, type Node } from '#engine';
import { getScreenSize } from '#shell/launch/WindowSize';
import { UIBase } from '#ui/panels/UIBase';
import { resizeCard } from '#ui/tips/fitCard';
import type { auto_PrefabUI_StageAnalytic } from '#views';
import type { StageAnalyticRow } from '../levels/AnalyticsForLevel.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { PrefabUI_StageAnalyticItem } from './PrefabUI_StageAnalyticItem.ts';

/** The card's height as a share of the screen's. */
const CARD_SHARE = 1152 / 1625;

/** Lists each team member's contribution to the run just played. */
export class PrefabUI_StageAnalytic extends UIBase {
  private _listData: StageAnalyticRow[] = [];

  override onUIOpen(): void {
    const { sc, Panel } = bindView<auto_PrefabUI_StageAnalytic>(this.node);
    const list = sc.get(List) as List;
    this._listData = LevelManager.getInstance().currentLevel.analytics.getShowListData();
    resizeCard(Panel, CARD_SHARE * getScreenSize().height, sc);
    list.render = (row, index) => this.onItemUpdate(row, index);
    list.count = this._listData.length;
  }

  private onItemUpdate(row: Node, index: number): void {
    const record = this._listData[index];
    // An index without a record, or a row without the item component, is passed over and keeps
    // what it shows.
    if (record) row.get(PrefabUI_StageAnalyticItem)?.updateView(record);
  }
}
