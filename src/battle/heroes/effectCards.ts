/*
 * Fills two reward cards, one for a bullet and one for hero shards, by setting sprites and a
 * coloured text from the game tables.
 */
import type { Node } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { BulletJson } from '#shell/tables/BulletJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import { Effect } from './Effect.ts';

/** Shows the bullet found in a box. */
export class EffectGetBullet extends Effect {
  icon: Node | null = null;

  showView(bulletId: number): void {
    this.setSpriteFrame(this.icon, `bulletIcon_${bulletId}`);
    // Only ids from 1 to 99 are looked up; for others the icon is still set, but the name stays
    // empty and white.
    const row = bulletId > 0 && bulletId < 100 ? BulletJson.getData(bulletId) : undefined;
    this.setText(
      row ? Language.getStrByStr(row.name) : '',
      GameConsts.getColorByQuality(row?.quality ?? 0) ?? 0xffffff,
    );
  }
}

/** Shows gained hero shards. */
export class EffectGetHero extends Effect {
  icon: Node | null = null;
  quality: Node | null = null;

  showView(heroId: number, count: number): void {
    const row = HeroJson.getData(heroId);
    // An unknown hero leaves both sprites as they were, while the count is still written.
    if (row) {
      this.setSpriteFrame(this.quality, `itemHeroQuality_${row.quality}`);
      this.setSpriteFrame(this.icon, `itemIcon_${row.partId}`);
    }
    this.setText(`x${count}`, 0xffffff);
  }
}
