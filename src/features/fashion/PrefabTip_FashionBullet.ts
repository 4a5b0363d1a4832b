/*
 * Fills a bubble with a bullet's name, level and short description, then opens it beside the
 * target node. The text describes the bullet's current level unless the caller names another one.
 */
import { BulletInfo } from '#battle/heroes/BulletInfo';
import { BulletManager } from '#battle/heroes/BulletManager';
import { bindView, type Node } from '#engine';
import { Language } from '#shell/text/Language';
import { BubblePanel } from '#ui/tips/BubblePanel';
import type { auto_PrefabTip_FashionBullet } from '#views';

interface BulletTip {
  bulletId: number;
  target: Node;
  /** The level to describe in place of the current one. */
  nextBulletLv?: number;
}

/** A bubble that describes a fashion's bullet. */
export class PrefabTip_FashionBullet extends BubblePanel {
  override onUIOpen({ bulletId, target, nextBulletLv }: BulletTip): void {
    const view = bindView<auto_PrefabTip_FashionBullet>(this.node);
    // A separate BulletInfo is built for the other level, so that the reset below does not touch
    // the entry held by the manager. A level of 0 counts as not given.
    const bullet = nextBulletLv
      ? new BulletInfo(bulletId)
      : BulletManager.getInstance().data_all.getBulletInfo(bulletId);
    if (!bullet?.config) {
      this.closeSelf();
      return;
    }
    if (nextBulletLv) bullet.resetLv(nextBulletLv);
    this.setText(view.lb_name, Language.getStrByStr(bullet.config.name));
    // Level 0 is shown as Lv.1.
    this.setText(view.lb_lv, Language.getStrByStr('Lv.{lv}', { lv: Math.max(1, bullet.lv) }));
    this.setRichText(view.rt_bulletDesc, bullet.getSimpleDesc());
    this.openBeside(target);
  }
}
