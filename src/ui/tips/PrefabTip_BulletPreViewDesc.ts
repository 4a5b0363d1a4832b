import { bindView } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import { BulletJson } from '#shell/tables/BulletJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_BulletPreViewDesc } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { resizeCard } from './fitCard.ts';

/** Heroes above this quality have a bullet that is worth more words. */
const COMMON = 2;

/** A bullet, its element, and what makes it special. */
export class PrefabTip_BulletPreViewDesc extends UIBase {
  protected override onUIOpen({ id }: { id: number }): void {
    const view = bindView<auto_PrefabTip_BulletPreViewDesc>(this.node);
    const row = BulletJson.getData(id);
    if (!row) return;
    this.setSpriteFrame(view.icon, `bulletIcon_${id}`);
    this.setSpriteFrame(view.icon_quality, `bulletQuality_${row.quality}`);
    this.setText(view.lb_name, Language.getStrByStr(row.name));
    const isAll = row.flag === EFlag_Type.All;
    for (const mark of view.nd_flags.children) {
      mark.active = isAll ? mark.name !== 'nd_flagPhysics' : mark.name === `nd_flag${row.flag}`;
    }
    // The bullets of heroes have their heroes' numbers.
    const quality = id > 0 && id < 100 ? (HeroJson.getData(id)?.quality ?? 0) : 0;
    view.item2.active = quality > COMMON;
    resizeCard(view.Panel, view.item2.active ? 400 : 240);
    this.setRichText(view.rt_desc_normal, Language.getStrByStr(row.simpleDesc2 ?? ''));
  }
}
