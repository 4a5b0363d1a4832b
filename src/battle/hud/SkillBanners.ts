import { instantiate, type Node } from '#engine';
import { playSound } from '#ui/audio';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { SkillBanner } from './SkillBanner.ts';

const MOST = 3;

/** Banners of the latest skills, the newest at the bottom. */
export abstract class SkillBanners<Skill> extends UINodeComponent {
  /** The template from which banners are instantiated. */
  nd_item!: Node;

  /** The newest first. */
  private readonly _items: SkillBanner<Skill>[] = [];
  private readonly _pools: SkillBanner<Skill>[] = [];

  show(skill: Skill): void {
    const oldest = this._items[MOST - 1];
    if (oldest) this.removeItems(oldest);
    const banner = this._pools.pop() ?? (instantiate(this.nd_item).get(SkillBanner) as SkillBanner<Skill>);
    this.node.add(banner.node.setPosition(0, 0));
    banner.node.active = true;
    this._items.unshift(banner);
    banner.show(skill, () => this.removeItems(banner));
    for (const [slot, one] of this._items.entries()) one.move(slot);
    playSound('zhuanshujineng');
  }

  /** The remaining banners keep their slots until the next one is added. */
  private removeItems(banner: SkillBanner<Skill>): void {
    banner.stop();
    banner.node.detach();
    this._items.splice(this._items.indexOf(banner), 1);
    this._pools.push(banner);
  }

  clearAll(): void {
    for (const banner of this._items.splice(0)) banner.node.destroy();
  }
}
