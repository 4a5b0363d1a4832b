/*
 * Draws one cell of the item bag and opens the matching panel when a usable item is tapped. The
 * item's type selects an entry in a table of panels, and a type without an entry counts as not
 * usable. The same lookup drives the drawing and the tap, so the red mark, the button and the
 * opened panel agree.
 */
import { bindView, type Node } from '#engine';
import { EItemType } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import type { PanelWithData } from '#shell/PanelName';
import { BoxJson, EBoxType } from '#shell/tables/BoxJson';
import { ItemJson } from '#shell/tables/ItemJson';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_BagItem } from '#views';

/** The panel and its data for each item type that can be used from the bag. */
const USES: { readonly [type in EItemType]?: (id: number, num: number) => PanelWithData } = {
  // A box without a table row is treated like a random one, because its type then differs from
  // choice.
  [EItemType.box]: (id, num) => ({
    panel: BoxJson.getData(id)?.type === EBoxType.choice ? 'PrefabUI_BoxChoosePanel' : 'PrefabUI_BoxRandomPanel',
    data: { id, num },
  }),
  [EItemType.fashion]: (itemId) => ({ panel: 'PrefabUI_FashionPreviewPanel', data: { itemId, isShowBtnGo: true } }),
};

/** A cell of the bag with an item, or an empty one (id 0). */
export class PrefabUI_BagItem extends ListItemRender<{ id: number }> {
  private view!: auto_PrefabUI_BagItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, this.ontapSelf);
  }

  ontapSelf(): void {
    const { id = 0 } = this.data ?? {};
    const use = this.useOf(id);
    // The amount is read at the tap, so the panel gets the current number and not the one last
    // drawn.
    if (use) ui.open(use(id, ItemManager.getInstance().getNum(id)));
  }

  protected override onRender({ id }: { id: number }): void {
    const { ItemIcon, red } = this.view;
    const canUse = this.useOf(id) !== undefined;
    ItemIcon.active = id > 0;
    red.active = canUse;
    this.setButtonInteractable(this.node, canUse);
    // An empty cell stops here, with its icon already hidden and its button disabled.
    if (!id) return;
    const num = ItemManager.getInstance().getNum(id);
    // The icon's tip is switched on only for items that can't be used; for usable ones the cell
    // itself handles the tap.
    const look = { isShowNum: true, isShowKuang: true, isFormat: false, isShowTip: !canUse };
    iconOf(ItemIcon).show({ id, num, ...look });
  }

  private useOf(id: number) {
    return id > 0 ? USES[ItemJson.getData(id)?.type as EItemType] : undefined;
  }
}

/**
 * Defined after the class that uses it, which works because it is first called at render time,
 * when the module has finished loading.
 */
const iconOf = (node: Node): ItemComponent => node.get(ItemComponent) as ItemComponent;
