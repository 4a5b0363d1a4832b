import { bindView } from '#engine';
import { BulletJson } from '#shell/tables/BulletJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_BulletPreViewDesc } from '#views';
import { BulletTip } from './BulletTip.ts';
import { resizeCard } from './fitCard.ts';

/** Only the bullets of heroes above this quality have a special effect to describe. */
const COMMON = 2;

/** Shows a bullet, its element and its special effect. */
export class PrefabTip_BulletPreViewDesc extends BulletTip {
  override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabTip_BulletPreViewDesc>(this.node);
    const row = BulletJson.getData(id);
    if (!row) return;
    this.showHead(view, row);
    // A hero's bullet has the hero's id.
    const quality = id > 0 && id < 100 ? (HeroJson.getData(id)?.quality ?? 0) : 0;
    view.item2.active = quality > COMMON;
    resizeCard(view.Panel, view.item2.active ? 400 : 240);
    this.setRichText(view.rt_desc_normal, Language.getStrByStr(row.simpleDesc2 ?? ''));
  }
}
