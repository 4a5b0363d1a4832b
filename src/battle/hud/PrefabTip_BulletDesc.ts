import { bindView, type Node } from '#engine';
import { HeroJson } from '#shell/tables/HeroJson';
import { Language } from '#shell/text/Language';
import { BulletTip } from '#ui/tips/BulletTip';
import { resizeFoot } from '#ui/tips/fitCard';
import type { auto_PrefabTip_BulletDesc } from '#views';
import { BulletManager } from '../heroes/BulletManager.ts';
import { type CountedBullet, isOfHero } from './countBullets.ts';

/** Partners of at least this quality have a bullet that awakens at `level` and whose power grows at `growth`. */
const AWAKENING = { quality: 2, level: 2, growth: 4 } as const;
/** Height of the card with and without the awakened power. */
const [HIGH, LOW] = [540, 402];

/** A bullet of the run: its element, how many there are, and its powers. */
export class PrefabTip_BulletDesc extends BulletTip {
  override onUIOpen({ id, num }: CountedBullet): void {
    const view = bindView<auto_PrefabTip_BulletDesc>(this.node);
    const bullet = BulletManager.getInstance().data_all.getBulletInfo(id);
    const row = bullet?.config;
    if (!row) return;
    this.showHead(view, row);
    this.setText(view.lb_num, Language.getStrByStr('当前数量：{num}', { num }));
    this.showPower(view.item1, !isOfHero(id) || bullet.lv >= 1, row.simpleDesc1);
    view.item2.active = isOfHero(id) && (HeroJson.getData(id)?.quality ?? 0) >= AWAKENING.quality;
    resizeFoot(view.Panel, view.item2.active ? HIGH : LOW);
    const awakened = bullet.getDescByLv(bullet.lv < AWAKENING.growth ? AWAKENING.level : AWAKENING.growth);
    this.showPower(view.item2, bullet.lv >= AWAKENING.level, awakened, row.awakeName);
  }

  private showPower(item: Node, isUnlocked: boolean, text = '', title = ''): void {
    for (const part of item.children) part.active = part.name.endsWith('_normal') === isUnlocked;
    const look = isUnlocked ? 'normal' : 'lock';
    this.setText(item.child(`lb_desc_${look}`), Language.getStrByStr(text));
    this.setText(item.child(`lb_title_${look}`), Language.getStrByStr(title));
  }
}
