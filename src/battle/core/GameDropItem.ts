/*
 * Shows a drop on the battlefield and later carries it to the place where it counts. `show` stores
 * the kind, id and hit points, picks the icon, then lets the drop either hop in place or fly out
 * to a given point. `doBack` relies on those stored values: a heal goes to the main hero, anything
 * else to its counter in the interface. Both stop the node's running tweens first, so that an old
 * movement cannot compete with the new one.
 */
import { type Node, type Point, tween, tweens } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { EquipmentJson } from '#shell/tables/EquipmentJson';
import { MathUtils } from '#shell/util/MathUtils';
import { playSound } from '#ui/audio';
import { UIManager } from '#ui/panels/UIManager';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { HeroManager } from '../heroes/HeroManager.ts';
import { battleClock } from './BattleClock.ts';
import { GameScene } from './GameScene.ts';
import { hudTargets } from './hudTargets.ts';
import { timeBySpeed } from './SpeedManager.ts';

export enum EDropItemType {
  /** Heals the main hero when it is collected. */
  Hp = 0,
  Item = 1,
  Equipment = 2,
}

/** One drop on the battlefield. */
export class GameDropItem extends UINodeComponent {
  type = EDropItemType.Item;
  /**
   * Called at the end of `doBack`: after the heal is applied, on arrival at the counter, or at
   * once if there is no counter to fly to.
   */
  onCollected: () => void = () => {};

  /** Hit points that it restores. */
  hp = 100;
  /** Where it lies once it has landed. */
  ground: Point = { x: 0, y: 0 };

  /**
   * An item id or a row of `EquipmentJson`, depending on `type`.
   */
  private id = 0;

  show(type: EDropItemType, id: number, hp = 100, scale = 1, mute = false, flyTo?: Point): void {
    this.type = type;
    this.id = id;
    this.hp = hp;
    // With `flyTo`, this is already the landing point while the node is still at its start.
    this.ground = flyTo ?? { x: this.node.x, y: this.node.y };
    tweens.stopTarget(this.node);
    this.node.setScale(scale);
    this.node.angle = 0;
    this.part('streak', false);
    this.showIcon();
    if (type === EDropItemType.Item && id === EItemID.GOLD && !mute) playSound('drop_gold');
    if (flyTo) this.flyOut(flyTo, scale);
    else this.hop();
  }

  /**
   * Flies to its counter or to the hero in `seconds` of game time. A heal is applied on the battle clock, not by the
   * tween.
   */
  doBack(seconds: number): void {
    const { node } = this;
    tweens.stopTarget(node);
    this.part('streak', true);
    this.part('icon_equipQuality', false);
    this.part('shodow', false);
    if (this.type === EDropItemType.Hp) {
      // Read once, so the flight does not follow a hero that moves later.
      const hero = HeroManager.getInstance().getMainHeroPos();
      tween(node)
        .to(timeBySpeed(seconds), { x: hero.x, y: hero.y + 50 })
        .start();
      battleClock.after(seconds, () => {
        playSound('effect_huifu', false, 500);
        HeroManager.getInstance().mainHero?.addHp(this.hp, { type: 1 });
        this.onCollected();
      });
      return;
    }
    this.flyToCounter(timeBySpeed(seconds));
  }

  private flyToCounter(seconds: number): void {
    const { node } = this;
    const root = UIManager.getInstance()?.fixContent;
    const target = hudTargets.dropCounter(this.id);
    if (!root || !target) {
      // Without a destination no tween would run, so the collection is reported here instead.
      this.onCollected();
      return;
    }
    // Must come before `root.add`: the node's coordinates are battlefield positions only while it
    // is in its old parent.
    const from = GameScene.getInstance()?.convertToUIPosition(node) ?? { x: 0, y: 0 };
    root.add(node);
    node.setPosition(from.x, from.y);
    const to = root.toLocal(target.x, target.y);
    tween(node)
      .to(seconds, { x: to.x, y: to.y }, { easing: 'quadIn' })
      .call(() => this.onCollected())
      .start();
  }

  private flyOut(to: Point, scale: number): void {
    const { node } = this;
    const from = { x: node.x, y: node.y };
    // Bends the path upwards: from (0, 0) to (200, -40), the control point has x = 100 and y from
    // 100 to just under 150.
    const pull = { x: (from.x + to.x) / 2, y: from.y + 100 + 50 * Math.random() };
    this.part('shodow', false);
    node.setScale(0);
    tween(node)
      .delay(0.05)
      .call(() => {
        node.setScale(scale);
        const landed = (): void => void this.part('shodow', true);
        MathUtils.Instance.doBezier(node, from, pull, to, timeBySpeed(0.2), landed, 'quintIn', false);
      })
      .start();
  }

  private hop(): void {
    // Taken before the tween starts, so the drop falls back to exactly the height it left.
    const { y } = this.node;
    this.part('shodow', false);
    tween(this.node)
      .to(timeBySpeed(0.2), { y: y + 100 + 20 * Math.random() }, { easing: 'quadOut' })
      .to(timeBySpeed(0.4), { y }, { easing: 'elasticOut' })
      .call(() => this.part('shodow', true))
      .start();
  }

  private showIcon(): void {
    this.part('hpIcon', this.type === EDropItemType.Hp);
    const item = this.part('nd_item', this.type === EDropItemType.Item);
    const equipment = this.part('nd_equipment', this.type === EDropItemType.Equipment);
    if (this.type === EDropItemType.Item) this.setSpriteFrame(item, `itemIcon_${this.id}`);
    if (this.type !== EDropItemType.Equipment) return;
    const row = EquipmentJson.getData(this.id);
    if (!row) return;
    this.setSpriteFrame(equipment?.child('icon_equipment') ?? null, `${row.type}_${row.quality}`);
    // Quality 1 has no frame. Type 2 with quality 3 shows `2_3` inside `equipmentDropQuality_3`.
    const frame = this.part('icon_equipQuality', row.quality > 1);
    if (row.quality > 1) this.setSpriteFrame(frame, `equipmentDropQuality_${row.quality}`);
  }

  /**
   * Switches a named part on or off and returns it, or null if the node has no such part.
   */
  private part(name: string, on: boolean): Node | null {
    const part = this.node.find(name);
    if (part) part.active = on;
    return part;
  }
}
