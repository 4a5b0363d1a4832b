/*
 * Celebrates on opening, then looks up the blessing by hero id and passes it to draw, the step
 * that a subclass extends with more labels.
 */
import type { BonusInfo } from '#battle/heroes/BonusInfo';
import { BonusManager } from '#battle/heroes/BonusManager';
import { bindView } from '#engine';
import type { auto_PrefabUI_HeroBulletAdditionTip } from '#views';
import { CelebrationTip } from './CelebrationTip.ts';

/** Announces a hero's newly unlocked blessing. */
export class PrefabUI_HeroBulletAdditionTip extends CelebrationTip {
  protected override readonly closeDelay = 0.5;

  override onUIOpen({ heroId }: { heroId: number; bulletLv?: number }): void {
    const bonus = BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(heroId);
    this.celebrate();
    // Without a blessing for this hero the celebration still runs, but icons and text keep what
    // they held before.
    if (bonus) this.draw(bonus);
  }

  protected draw(bonus: BonusInfo): void {
    const { icon, icon_back, rt_desc } = bindView<auto_PrefabUI_HeroBulletAdditionTip>(this.node);
    this.setSpriteFrame(icon, bonus.getIcon());
    this.setSpriteFrame(icon_back, `bonusQualityIconFangBg_${bonus.bgQuality}`);
    this.setRichText(rt_desc, bonus.getDesc());
  }
}
