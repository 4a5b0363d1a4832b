/*
 * Shows newly gained bullets in a banner with icon, quality and name. onUIOpen passes the first
 * ids to the inherited introduce, and draw fills the view for a single id.
 */
import { bindView } from '#engine';
import { BulletJson } from '#shell/tables/BulletJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabUI_BulletNewInfoTip } from '#views';
import { SideBanner } from './SideBanner.ts';

/** Introduces bullets that the player gets for the first time. */
export class PrefabUI_BulletNewInfoTip extends SideBanner {
  private view!: auto_PrefabUI_BulletNewInfoTip;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ ids }: { ids: number[] }): void {
    // Ids announced while the banner is open join the waiting list.
    this.initEvent('showBulletNew', (id: number) => this.waiting.push(id));
    this.introduce(this.view.nd_bullet, ids);
  }

  protected draw(id: number): void {
    const { icon, icon_quality, lb_name } = this.view;
    const row = BulletJson.getData(id);
    this.setSpriteFrame(icon, `bulletIcon_${id}`);
    // An id without a table row gets quality 1 and an empty name.
    this.setSpriteFrame(icon_quality, `bulletQuality_${row?.quality ?? 1}`);
    this.setText(lb_name, Language.getStrByStr(row?.name ?? ''));
  }
}
