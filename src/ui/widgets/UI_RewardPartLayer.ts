/*
 * Launches reward pieces and recycles them. showItem() takes each piece from the pool of its item
 * id or from the node cache, adds it to the pieces layer and starts its flight. The remove event
 * brings it back through land(), which detaches and pools it. The bag button appears with a pulse
 * and is hidden after a pause or when no piece is left.
 */
import { Component, Node, type Point, tween, tweens, Widget } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { NodeCache } from '../assets/NodeCache.ts';
import { UIManager } from '../panels/UIManager.ts';
import { ItemPartComp } from './ItemPartComp.ts';
import { UICommon_MyProp } from './UICommon_MyProp.ts';

const OWNER = 'UI_RewardPartLayer';
const WHOLE = { top: 0, bottom: 0, left: 0, right: 0 };

/** The layer above all panels on which rewards fly to their counters or to a temporary bag button. */
export class UI_RewardPartLayer extends Component {
  private trails!: Node;
  private pieces!: Node;
  private bag: Node | null = null;
  /** Pool of free pieces, by item id. */
  private readonly pools = new Map<number, ItemPartComp[]>();

  override onLoad(): void {
    const root = UIManager.getInstance();
    if (root) root.rewardPartLayer = this;
    this.trails = this.addLayer('trails', 0);
    this.pieces = this.addLayer('pieces', 1);
    this.bag = this.node.child('btn_Bag');
    if (this.bag) this.bag.active = false;
    eventer.on(GameEvent.EVENT_REMOVE_ITEM_PART, this.land, this);
    this.schedule(this.refreshBadge, 1);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
    // Pooled pieces are detached, so destroying this layer would not reach them.
    for (const piece of [...this.pools.values()].flat()) piece.node.destroy();
  }

  async showItem(itemId: number, count: number, from: Point): Promise<void> {
    const { bag } = this;
    const position = UIManager.getInstance()?.topNode('btn_Bag')?.toWorld();
    // Only items without a living counter target need the bag, which is then placed over the
    // button of the same name that UIManager finds.
    if (bag && position && !UICommon_MyProp.flyTarget(itemId)) bag.setWorldPosition(position.x, position.y);
    for (let i = 0; i < count; i++) {
      const piece = await this.take(itemId);
      // Loading can fail, or the layer can be destroyed during the wait; either ends the whole
      // batch.
      if (!piece || !this.isValid) return;
      piece.node.active = true;
      this.pieces.add(piece.node);
      piece.show(from, this.trails, bag ?? { x: 0, y: 0 });
    }
  }

  private async take(itemId: number): Promise<ItemPartComp | null> {
    // A pooled piece already carries this item id, so setId() is needed only for one from the
    // cache.
    const pooled = this.pools.get(itemId)?.pop();
    if (pooled) return pooled;
    const cache = NodeCache.Instance;
    const node = cache.findNode(OWNER, 'ItemPart') ?? (await cache.getNode(OWNER, 'ItemPart').catch(() => null));
    const piece = node?.get(ItemPartComp) ?? null;
    piece?.setId(itemId);
    return piece;
  }

  private land(piece: ItemPartComp): void {
    // Detaching comes first, so that the count of children below no longer includes this piece.
    piece.node.detach().active = false;
    if (piece.isFlyBg) this.pulseBag();
    this.pools.set(piece.itemId, [...(this.pools.get(piece.itemId) ?? []), piece]);
    if (this.bag && this.pieces.children.length === 0) {
      tweens.stopTarget(this.bag);
      // A stopped pulse can leave the scale between 1 and 1.15, so it is reset before hiding.
      this.bag.setScale(1).active = false;
    }
  }

  private pulseBag(): void {
    const { bag } = this;
    if (!bag) return;
    bag.active = true;
    // Also cancels the hiding at the end of the previous pulse, which would come 1.3 seconds after
    // its start and cut this one short.
    tweens.stopTarget(bag);
    tween(bag)
      .to(0.15, { scale: 1.15 })
      .to(0.15, { scale: 1 })
      .delay(1)
      .call(() => {
        bag.active = false;
      })
      .start();
  }

  private refreshBadge(): void {
    const badge = this.bag?.child('red_Bag');
    if (badge) badge.active = ItemManager.getInstance().isBagRed;
  }

  private addLayer(name: string, index: number): Node {
    const layer = this.node.add(new Node(name), index);
    layer.addComponent(Widget, WHOLE);
    return layer;
  }
}
