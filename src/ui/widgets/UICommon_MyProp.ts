import type { Node } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { worldHooks } from '#shell/data/worldHooks';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ItemJumpJson } from '#shell/tables/ItemJumpJson';
import { UINodeComponent } from '../panels/UINodeComponent.ts';
import { ui } from '../panels/ui.ts';
import { ItemComponent } from './ItemComponent.ts';

/** Page of the shop. */
const DIAMONDS = 2;

/** Shows the player's count of an item, with a button that leads to its sources. */
export class UICommon_MyProp extends UINodeComponent {
  /** Targets of flying rewards by item id, newest last. */
  static readonly mapPropFlyPos = new Map<number, Node[]>();

  static addPropFlyPos(itemId: number, node: Node | null): void {
    if (!node) return;
    const nodes = UICommon_MyProp.mapPropFlyPos.get(itemId) ?? [];
    UICommon_MyProp.mapPropFlyPos.set(itemId, [...nodes, node]);
  }

  /** Without a node, removes the item's newest target. */
  static removePropFlyPos(itemId: number, node?: Node | null): void {
    const nodes = UICommon_MyProp.mapPropFlyPos.get(itemId);
    if (!nodes?.length) return;
    const at = node ? nodes.lastIndexOf(node) : nodes.length - 1;
    UICommon_MyProp.mapPropFlyPos.set(
      itemId,
      nodes.filter((_, i) => i !== at),
    );
  }

  /** The item's newest target that still exists. */
  static flyTarget(itemId: number): Node | null {
    return UICommon_MyProp.mapPropFlyPos.get(itemId)?.findLast(({ isValid }) => isValid) ?? null;
  }

  id: number = EItemID.GOLD;
  /** A tap on the icon opens the item's details. */
  showTip = true;
  showAdd = true;
  txt: Node | null = null;
  btn_add: Node | null = null;
  /** Close all panels before opening a source. */
  isJumpClossAll = true;
  /** If not empty, the add button calls these instead. */
  addEvents: (() => void)[] = [];

  private get icon(): Node | null {
    return this.node.find('ItemIcon');
  }

  override onLoad(): void {
    eventer.on(GameEvent.EVENT_REFRESH_ITEM, this.refreshValue, this);
    eventer.on(GameEvent.EVENT_GUIDE_REFRESH_ID, this.refreshValue, this);
    eventer.on(GameEvent.EVENT_ACTIVITY_ITEM_REFRESH, this.refreshValue, this);
    this.btn_add?.on('click', this.onAddHandler, this);
  }

  override onEnable(): void {
    UICommon_MyProp.addPropFlyPos(this.id, this.icon);
    this.show(this.id);
  }

  override onDisable(): void {
    UICommon_MyProp.removePropFlyPos(this.id, this.icon);
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  show(itemId: number): void {
    if (itemId !== this.id && this.node.activeInTree) {
      UICommon_MyProp.removePropFlyPos(this.id, this.icon);
      UICommon_MyProp.addPropFlyPos(itemId, this.icon);
    }
    this.id = itemId;
    const look = { id: itemId, isShowTip: this.showTip, isShowName: false, isShowNum: false };
    this.icon?.get(ItemComponent)?.show(look);
    this.refreshValue();
  }

  refreshValue(): void {
    this.setText(this.txt, ItemManager.getInstance().getNum(this.id));
    if (this.btn_add) this.btn_add.active = this.showAdd && worldHooks.isCanShowItemJump();
  }

  onAddHandler(): void {
    const { id, isJumpClossAll } = this;
    if (this.addEvents.length > 0) for (const work of this.addEvents) work();
    else if (id === EItemID.STAMINA) ui.open('PrefabTip_BuyStamina');
    else if (id === EItemID.DIAMOND) {
      if (isJumpClossAll) ui.closeAllUI();
      ui.open({ panel: 'PrefabUI_ShopPanel', data: { type: DIAMONDS } });
    } else openItemSources(id, isJumpClossAll);
  }
}

/** Opens the item's source list, if it has any sources. */
export function openItemSources(itemId: number, isJumpClossAll = true): void {
  if (!ItemJumpJson.getItemJumpsByItemId(itemId)) return;
  ui.open({ panel: 'PrefabTip_ItemJump', data: { itemId, isJumpClossAll } });
}
