import { bindView, List } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_BulletAddition } from '#views';
import { BonusManager } from '../heroes/BonusManager.ts';
import { PrefabTip_BulletAdditionItem } from './PrefabTip_BulletAdditionItem.ts';

interface Preview {
  heroId: number;
  /** The bullet level to describe, and whether the hero has reached it. */
  bulletLv: number;
  isUnlock: boolean;
}

/** Shows the bonus that a hero's bullet adds to runs, and the bonuses of which one must be taken first. */
export class PrefabTip_BulletAddition extends UIBase {
  override onUIOpen({ heroId, bulletLv, isUnlock }: Preview): void {
    const view = bindView<auto_PrefabTip_BulletAddition>(this.node);
    const bonus = BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(heroId);
    for (const part of [view.nd_unlock, view.nd_bgUnlock]) part.active = isUnlock;
    for (const part of [view.nd_lock, view.nd_bgLock]) part.active = !isUnlock;
    if (!bonus) return;
    this.setSpriteFrame(view.icon, bonus.getIcon());
    this.setSpriteFrame(view.icon_qyalityBg, `bonusQualityIconFangBg_${bonus.bgQuality}`);
    this.setRichText(view.rt_desc, bonus.getDesc(undefined, bulletLv));
    const [needs = []] = bonus.conf.preIds as number[][];
    const list = view.sc.get(List) as List;
    list.render = (row, i) => row.get(PrefabTip_BulletAdditionItem)?.refreshView(needs[i] ?? 0);
    list.count = needs.length;
  }
}
