/*
 * Draws one kind of bullet from its table row and its count, and passes the same CountedBullet on
 * to PrefabTip_BulletDesc on a tap.
 */
import { bindView, setMaterial } from '#engine';
import { BulletJson } from '#shell/tables/BulletJson';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabTip_BulletItem } from '#views';
import type { CountedBullet } from './countBullets.ts';

/** A kind of bullet in the list, grey while the run has none. */
export class PrefabTip_BulletItem extends UIBase {
  /**
   * Null until the first refreshView; a tap before that opens nothing.
   */
  private bullet: CountedBullet | null = null;

  protected override onUIEnable(): void {
    this.onTapEvent(this.node, () => this.bullet && ui.open({ panel: 'PrefabTip_BulletDesc', data: this.bullet }));
  }

  refreshView(bullet: CountedBullet): void {
    const { icon, icon_quality, lb_num, lb_name } = bindView<auto_PrefabTip_BulletItem>(this.node);
    const row = BulletJson.getData(bullet.id);
    this.bullet = bullet;
    this.setSpriteFrame(icon, `bulletIcon_${bullet.id}`);
    this.setSpriteFrame(icon_quality, `bulletQuality_${row?.quality ?? 1}`);
    this.setText(lb_num, `${bullet.num}`);
    this.setText(lb_name, Language.getStrByStr(row?.name ?? ''));
    // Set in both cases, so that a row reused for another bullet doesn't keep the earlier grey.
    setMaterial(this.node, bullet.num > 0 ? 'normal' : 'grey');
  }
}
