import type { BonusInfo } from '#battle/heroes/BonusInfo';
import { bindView } from '#engine';
import type { auto_PrefabUI_HeroBulletAdditionLvUpTip } from '#views';
import { PrefabUI_HeroBulletAdditionTip } from './PrefabUI_HeroBulletAdditionTip.ts';

/** Bullet levels at which the bonus is unlocked and upgraded. */
const [BEFORE, AFTER] = [2, 4];

/** Announces the upgrade of a hero's blessing. */
export class PrefabUI_HeroBulletAdditionLvUpTip extends PrefabUI_HeroBulletAdditionTip {
  protected override draw(bonus: BonusInfo): void {
    const { lb_name, rt_desc, rt_desc2 } = bindView<auto_PrefabUI_HeroBulletAdditionLvUpTip>(this.node);
    super.draw(bonus);
    this.setText(lb_name, bonus.getName());
    this.setRichText(rt_desc, bonus.getDesc(1, BEFORE));
    this.setRichText(rt_desc2, bonus.getDesc(1, AFTER));
  }
}
