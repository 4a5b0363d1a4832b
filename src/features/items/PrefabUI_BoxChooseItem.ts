import { bindView } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { SellectNumberComp } from '#ui/widgets/SellectNumberComp';
import type { auto_PrefabUI_BoxChooseItem } from '#views';

interface Choice {
  /** The item that one box gives. */
  id: number;
  num: number;
  /** The selected and the maximum number of boxes for this reward. */
  count: number;
  most: number;
}

/** One reward of a choice box, with the number of boxes assigned to it. */
export class PrefabUI_BoxChooseItem extends ListItemRender<Choice> {
  protected override onRender({ id, num, count, most }: Choice): void {
    const { ItemIcon, lb_name, nd_itemNum } = bindView<auto_PrefabUI_BoxChooseItem>(this.node);
    ItemIcon.get(ItemComponent)?.show({ id, num, isShowKuang: true, isShowNum: true, isShowTip: true });
    this.setText(lb_name, ItemManager.getInstance().getName(id));
    nd_itemNum.get(SellectNumberComp)?.initShow(0, count, most, (chosen) => {
      eventer.emit(GameEvent.EVENT_BOX_CHOOSE, id, chosen);
    });
  }
}
