import { bindView } from '#engine';
import { BulletJson } from '#shell/tables/BulletJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_BulletPreViewDesc } from '#views';
import { BulletTip } from './BulletTip.ts';
import { resizeCard } from './fitCard.ts';

/** Heroes above this quality have a bullet that is worth more words. */
const COMMON = 2;

/** A bullet, its element, and what makes it special. */
export class PrefabTip_BulletPreViewDesc extends BulletTip {
  override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabTip_BulletPreViewDesc>(this.node);
    const row = BulletJson.getData(id);
    if (!row) return;
    this.showHead(view, row);
    // The bullets of heroes have their heroes' numbers.
    const quality = id > 0 && id < 100 ? (HeroJson.getData(id)?.quality ?? 0) : 0;
    view.item2.active = quality > COMMON;
    resizeCard(view.Panel, view.item2.active ? 400 : 240);
    this.setRichText(view.rt_desc_normal, Language.getStrByStr(row.simpleDesc2 ?? ''));
  }
}
