import { bindView, List } from '#engine';
import { ESystem_ID } from '#shell/data/SystemConst';
import { GameEvent } from '#shell/events/GameEvent';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_StagePanel } from '#views';
import { PrefabUI_StageItem } from './PrefabUI_StageItem.ts';

/** From top to bottom. */
const MODES = [ESystem_ID.DailyClear, ESystem_ID.Tower, ESystem_ID.DailyChallenge] as const;

/** The hub of the special modes. */
export class PrefabUI_StagePanel extends UIBase {
  private list!: List;
  /** Set while a row waits for the server, so that the reply's pushes do not rebuild that row. */
  private _ignoreRefresh = false;

  protected override onUILoad(): void {
    this.list = bindView<auto_PrefabUI_StagePanel>(this.node).sc.get(List) as List;
    this.list.render = (row, index) => {
      const mode = MODES[index];
      if (mode) row.get(PrefabUI_StageItem)?.refreshView(mode);
    };
  }

  override onUIOpen(): void {
    this._ignoreRefresh = false;
    this.refresh();
    this.initEvent(GameEvent.EVENT_REFRESH_STAGE, () => this.refresh());
    this.initEvent(GameEvent.EVENT_IGNORE_REFRESH_STAGE, (on: boolean) => {
      this._ignoreRefresh = on;
    });
  }

  private refresh(): void {
    if (!this._ignoreRefresh) this.list.count = MODES.length;
  }
}
