import type { BonusInfo } from '#battle/heroes/BonusInfo';
import { bindView } from '#engine';
import type { auto_PrefabUI_HeroBulletAdditionLvUpTip } from '#views';
import { PrefabUI_HeroBulletAdditionTip } from './PrefabUI_HeroBulletAdditionTip.ts';

/** Levels of the bullet at which the bonus comes, and at which it grows. */
const [BEFORE, AFTER] = [2, 4];

/** The bonus that a hero brings to the runs has grown. */
export class PrefabUI_HeroBulletAdditionLvUpTip extends PrefabUI_HeroBulletAdditionTip {
  protected override draw(bonus: BonusInfo): void {
    const { lb_name, rt_desc, rt_desc2 } = bindView<auto_PrefabUI_HeroBulletAdditionLvUpTip>(this.node);
    super.draw(bonus);
    this.setText(lb_name, bonus.getName());
    this.setRichText(rt_desc, bonus.getDesc(1, BEFORE));
    this.setRichText(rt_desc2, bonus.getDesc(1, AFTER));
  }
}
