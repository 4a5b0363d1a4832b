/*
 * Shows the total number of bullets and fills a list with one PrefabTip_BulletItem for each entry
 * that countBullets returns.
 */
import { bindView, List } from '#engine';
import { GameData } from '#shell/data/GameData';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_BulletList } from '#views';
import { countBullets } from './countBullets.ts';
import { PrefabTip_BulletItem } from './PrefabTip_BulletItem.ts';

/** Lists all kinds of bullets with their counts in this run. */
export class PrefabTip_BulletList extends UIBase {
  override onUIOpen(): void {
    const { lb_total, sc } = bindView<auto_PrefabTip_BulletList>(this.node);
    const num = GameData.getInstance().getTotalBulletNum();
    this.setText(lb_total, Language.getStrByStr('总子弹数：{num}', { num }));
    // Counted once per opening. The renderer closes over this array and the list length comes from
    // it too, so both stay in step.
    const bullets = countBullets();
    const list = sc.get(List) as List;
    list.render = (row, index) => {
      const bullet = bullets[index];
      if (bullet) row.get(PrefabTip_BulletItem)?.refreshView(bullet);
    };
    list.count = bullets.length;
  }
}
