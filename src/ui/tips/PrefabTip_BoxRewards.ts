import { bindView, instantiate, Layout, type Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { auto_PrefabTip_BoxRewards } from '#views';
import { ItemComponent } from '../widgets/ItemComponent.ts';
import { BubblePanel } from './BubblePanel.ts';

/** Total horizontal padding around the items, in units. */
const MARGIN = 44;
/** The bubble opens upwards unless the chest is closer than this to the top of the screen. */
const HEADROOM = 220;

/** A bubble that lists a chest's contents. */
export class PrefabTip_BoxRewards extends BubblePanel {
  override onUIOpen({ items, target }: { items: readonly ItemCount[]; target: Node }): void {
    const { nd_items, bubble } = bindView<auto_PrefabTip_BoxRewards>(this.node);
    const [template] = nd_items.children;
    while (template && nd_items.children.length < items.length) nd_items.add(instantiate(template));
    nd_items.children.forEach((cell, i) => {
      const item = items[i];
      cell.active = item !== undefined;
      if (item) cell.get(ItemComponent)?.show({ id: item[0], num: item[1] });
    });
    nd_items.get(Layout)?.refresh();
    bubble.width = nd_items.width + MARGIN;
    this.openBeside(target, { flipAbove: this.node.height / 2 - HEADROOM, inset: 28 });
  }
}
