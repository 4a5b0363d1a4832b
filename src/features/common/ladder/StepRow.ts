import { bindView, type Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_FoundationItem } from '#views';
import { EFoundState, type LadderStep } from './LadderStep.ts';
/** A step of a ladder. A touch on a reward that waits claims all that do; on a locked one it leads to the pass. */
export abstract class StepRow<Step extends LadderStep> extends ListItemRender<Step> {
  private view!: auto_PrefabUI_FoundationItem;

  protected abstract take(): void;
  protected abstract offerPass(): void;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    const { item_node0, item_node1, item_node2 } = this.view;
    for (const holder of [item_node0, item_node1, item_node2]) this.onTapEvent(holder.find('btn_take'), this.take);
    for (const holder of [item_node1, item_node2]) this.onTapEvent(holder.find('nd_lock'), this.offerPass);
  }

  protected override onRender({ c, state, buyState, isBuy }: Step): void {
    const { view } = this;
    const isReached = state !== EFoundState.tooEarly;
    view.nd_card.active = !isReached;
    view.nd_card_reached.active = isReached;
    view.back_locked.active = !isReached;
    view.back_unlock.active = isReached;
    const target = c.target > 0 ? c.target : Language.getStrByStr('免费');
    this.setText(view.lb_locked, target);
    this.setText(view.lb_unlock, target);
    const [first, second] = c.buyReward ?? [];
    draw(view.item_node0, c.reward[0], state, false);
    draw(view.item_node1, first, buyState, !isBuy);
    draw(view.item_node2, second, buyState, !isBuy);
  }
}

function draw(holder: Node, reward: ItemCount | undefined, state: EFoundState, isLocked: boolean): void {
  holder.active = reward !== undefined;
  const show = (name: string, on: boolean): void => {
    const part = holder.child(name);
    if (part) part.active = on;
  };
  drawRewards(
    [holder.child('ItemIcon')].flatMap((icon) => icon ?? []),
    reward ? [reward] : [],
  );
  show('nd_light', state === EFoundState.waiting);
  show('btn_take', state === EFoundState.waiting);
  show('nd_get', state === EFoundState.claimed);
  show('nd_lock', state === EFoundState.tooEarly && isLocked);
}
