import { bindView, type Node } from '#engine';
import type { RewardEntry } from '#shell/data/RewardEntry';
import { UIBase } from '#ui/panels/UIBase';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_FoundationBuyTip } from '#views';
import { claim } from '../claim.ts';

interface PassOffer {
  title: string;
  price: string;
  /** The paid rewards of the reached steps, or of all steps. */
  rewards(all: boolean): RewardEntry[];
  /** Buys the pass and claims everything that is claimable with it. */
  buyAndClaim(done: () => void): void;
}

/** Base of the dialogs that sell the pass of a reward ladder. */
export abstract class PassBuyTip extends UIBase {
  protected showOffer({ title, price, rewards, buyAndClaim }: PassOffer): void {
    const view = bindView<auto_PrefabUI_FoundationBuyTip>(this.node);
    const reached = rewards(false);
    this.setText(view.lb_title, title);
    this.setText(view.lb_price, price);
    view.nd_curCont.active = reached.length > 0;
    drawIcons(view.nd_now, reached);
    drawIcons(view.nd_all, rewards(true));
    this.onTapEvent(view.btnOK, () => claim(buyAndClaim, () => this.closeSelf()));
  }
}

function drawIcons(row: Node, rewards: readonly RewardEntry[]): void {
  drawRewards(
    row.children,
    rewards.map(({ id, num = 0 }) => [id, num]),
  );
}
