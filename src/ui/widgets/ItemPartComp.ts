import { type Node, type Point, Trail, tween, tweens } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ItemJson } from '#shell/tables/ItemJson';
import { MathUtils } from '#shell/util/MathUtils';
import { playSound } from '../audio.ts';
import { UIManager } from '../panels/UIManager.ts';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { TITLE_ICON } from './ItemComponent.ts';
import { UICommon_MyProp } from './UICommon_MyProp.ts';

/** Item types without an outlined icon. */
const PLAIN: (number | undefined)[] = [EItemType.heroPart, EItemType.fashion, EItemType.fashionGeneral];

/** A small item icon that bursts out of a reward and flies to the item's counter. */
export class ItemPartComp extends UINodeComponent {
  itemId = 0;
  /** It flies to the bag, because the item has no counter on the screen. */
  isFlyBg = false;

  private trail: Node | null = null;

  setId(id: number): void {
    this.itemId = id;
    this.setSpriteFrame(this.node.child('icon'), iconOf(id));
  }

  /** Starts a flight from a world position. `bag` is the fallback target, in the parent's space. */
  show(start: Point, trails: Node, bag: Point): void {
    const parent = this.node.parent as Node;
    const from = parent.toLocal(start.x, start.y);
    const scattered = { x: from.x + 120 * Math.random() - 60, y: from.y + 200 * Math.random() - 100 };
    const target = this.target();
    this.isFlyBg = target === null;
    const to = target ? parent.toLocal(target.x, target.y) : bag;
    this.trail ??= this.node.child('nd_motion');
    if (this.trail) this.trail.active = false;
    tweens.stopTarget(this.node);
    tween(this.node.setPosition(from.x, from.y))
      .to(0.9 + 0.5 * Math.random(), scattered)
      .delay(0.3)
      .call(() => this.fly(scattered, { x: (to.x + from.x) / 2, y: from.y - 50 }, to, trails))
      .start();
  }

  override onEnable(): void {
    this.reuse();
    if (this.itemId) this.setId(this.itemId);
  }

  override onDisable(): void {
    this.dispose();
  }

  /** The trail flies on a layer of its own, below all pieces. */
  override lateUpdate(): void {
    if (this.trail && this.trail.parent !== this.node) this.trail.setPosition(this.node.x, this.node.y);
  }

  private fly(from: Point, control: Point, to: Point, trails: Node): void {
    const { trail } = this;
    if (trail) {
      trails.add(trail).setPosition(from.x, from.y).active = true;
      trail.get(Trail)?.reset();
    }
    playSound('recycle', false, 500);
    const land = (): void => {
      if (trail) this.node.add(trail).active = false;
      eventer.emit(GameEvent.EVENT_REMOVE_ITEM_PART, this);
    };
    MathUtils.Instance.doBezier(this.node, from, control, to, 0.7, land, 'cubicOut', false);
  }

  /** World position of the item's newest counter, or of the top bar's target for it. */
  private target(): Point | null {
    const counter = UICommon_MyProp.flyTarget(this.itemId);
    return (counter ?? UIManager.getInstance()?.topNode(`nd_itemFlyPos_${this.itemId}`))?.toWorld() ?? null;
  }
}

function iconOf(id: number): string {
  const row = ItemJson.getData(id);
  if (row?.type === EItemType.title) return ItemManager.getItemIcon(TITLE_ICON);
  if (row?.type === EItemType.explore) return ItemManager.getItemIconForExplore(row.special2 ?? '', true);
  return ItemManager.getItemIcon(id, !PLAIN.includes(row?.type));
}

declare module '#shell/events/GameEvent' {
  interface GameEventPayloads {
    EVENT_REMOVE_ITEM_PART: [piece: ItemPartComp];
  }
}
