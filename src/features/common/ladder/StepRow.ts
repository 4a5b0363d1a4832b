/*
 * Draws one step of a reward ladder and turns taps into claims or a pass offer. Rendering derives
 * the reached look from the step and its neighbours, then fills one free and up to two paid reward
 * holders. Subclasses supply the claim request and the pass dialog, while `claim` wraps the
 * request so that the gains are shown afterwards.
 */
import { bindView, type Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_FoundationItem } from '#views';
import { claim } from '../claim.ts';
import { EFoundState, isReached, type LadderStep } from './LadderStep.ts';

interface StepWithNeighbours<Step> {
  step: Step;
  previous?: Step;
  next?: Step;
}

/** A row of a reward ladder. A tap on a claimable reward claims all of them; a tap on a lock offers the pass. */
export abstract class StepRow<Step extends LadderStep> extends ListItemRender<StepWithNeighbours<Step>> {
  private view!: auto_PrefabUI_FoundationItem;

  protected abstract claimAll(step: Step, done: () => void): void;
  protected abstract offerPass(step: Step): void;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    const { item_node0, item_node1, item_node2 } = this.view;
    // Both handlers read `this.data` at tap time, so they act on the step the row holds then, not
    // the one it held when enabled.
    const take = () => claim((done) => this.data && this.claimAll(this.data.step, done));
    const unlock = () => this.data && this.offerPass(this.data.step);
    for (const holder of [item_node0, item_node1, item_node2]) this.onTapEvent(holder.find('btn_take'), take);
    for (const holder of [item_node1, item_node2]) this.onTapEvent(holder.find('nd_lock'), unlock);
  }

  protected override onRender({ step, previous, next }: StepWithNeighbours<Step>): void {
    const { view } = this;
    const { c, state, buyState, isBuy } = step;
    const reached = isReached(step);
    view.nd_card.active = view.back_locked.active = !reached;
    view.nd_card_reached.active = view.back_unlock.active = view.img_line1.active = reached;
    // The last step has no next one and uses its own state. With steps 1 and 2 reached and step 3
    // not, this line shows on row 1 only, and `nd_line` below marks row 3.
    view.img_line.active = isReached(next ?? step);
    view.nd_line.active = !reached && previous !== undefined && isReached(previous);
    const target = c.target > 0 ? c.target : Language.getStrByStr('免费');
    this.setText(view.lb_locked, target);
    this.setText(view.lb_unlock, target);
    const [first, second] = c.buyReward ?? [];
    draw(view.item_node0, c.reward[0], state, false);
    // A step with fewer than two paid rewards passes undefined here, which hides the holder.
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
  // The free reward passes false for `isLocked`, so it never shows a lock, even when its step is
  // too early.
  show('nd_lock', state === EFoundState.tooEarly && isLocked);
}
