import { Language } from '#shell/text/Language';
import { AlphaAnimComp2D } from '#ui/motion/AlphaAnimComp2D';
import { UIBase } from '#ui/panels/UIBase';
import { partsOf } from '#ui/widgets/partsOf';
import type { auto_PrefabTip_Bonus_SellectItem, auto_PrefabTip_ChallengeBonusItem } from '#views';
import type { BonusInfo } from '../heroes/BonusInfo.ts';

const SLOTS = [1, 2, 3] as const;

/** Base of every view of a bonus: its icon, and either its stars or the hero who grants it. */
export abstract class BonusCard extends UIBase {
  info: BonusInfo | null = null;

  protected get parts() {
    return partsOf<auto_PrefabTip_Bonus_SellectItem & auto_PrefabTip_ChallengeBonusItem>(this.node);
  }

  /** With `blinks`, the last star blinks to show the level that picking the card would give. */
  protected showBonus(info: BonusInfo, level: number, blinks = false): void {
    this.info = info;
    const { hero } = info;
    this.setSpriteFrame(this.parts.get('icon'), info.getIcon());
    this.parts.toggle('nd_stars', !hero);
    this.parts.toggle('nd_heroShow', hero !== null);
    if (!hero) {
      this.showStars(info.conf.quality === 1 ? level : 1, info.conf.quality > 1, blinks);
      return;
    }
    this.setSpriteFrame(this.parts.get('icon_heroBg'), `heroBonusQuality_${hero.quality}`);
    this.setSpriteFrame(this.parts.get('icon_heroQualityBack'), `bonusHeroQualityBg_${hero.quality}`);
    this.setSpriteFrame(this.parts.get('icon_hero'), `heroIcon_${hero.id}`);
    this.setText(this.parts.get('lb_heroName'), Language.getStrByStr(hero.config.name));
  }

  /** A normal bonus shows up to three stars, an advanced one a single special star. */
  private showStars(count: number, isHigh: boolean, blinks: boolean): void {
    for (const slot of SLOTS) {
      const place = this.parts.get(`nd_star${slot}`);
      if (!place) continue;
      place.active = !isHigh || slot === 1;
      for (const [name, on] of [
        ['img_normal', !isHigh && slot <= count],
        ['img_super', isHigh],
      ] as const) {
        const star = place.child(name);
        if (!star) continue;
        star.active = on;
        star.opacity = 255;
        const blink = star.get(AlphaAnimComp2D);
        if (blink) blink.enabled = blinks && slot === count;
      }
    }
  }
}
