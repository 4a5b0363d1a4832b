/*
 * Shows the icons of the expired titles and clears the stored list on closing, so that they are
 * not announced again.
 */
import { bindView, List } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_TitleTimeOverPanel } from '#views';
import { TitleManager } from './TitleManager.ts';

/** Lists the titles that have expired since the player last looked. */
export class PrefabUI_TitleTimeOverPanel extends UIBase {
  override onUIOpen(): void {
    // A copy, because the manager appends to its own array when a push finds more expired titles.
    const ids = [...TitleManager.getInstance().timeOverTitleIds];
    const list = bindView<auto_PrefabUI_TitleTimeOverPanel>(this.node).titleList.get(List) as List;
    list.render = (row, index) => this.setSpriteFrame(row.child('icon_title'), `title_icon_${ids[index]}`);
    list.count = ids.length;
  }

  protected override doUIclose(): void {
    TitleManager.getInstance().resetLocalTitleDataForTimeOverTitle();
  }
}
