/*
 * Draws one login day as claimed, claimable or not yet reached, from two numbers in loginGift. A
 * tap makes no request itself but emits an event, which the login-day panel turns into a claim for
 * all days.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { DrawSignInRow } from '#shell/tables/DrawSignInJson';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { drawRewards } from '#ui/widgets/drawRewards';
import type { auto_PrefabUI_QianChouGiftItem } from '#views';
import { ShopManager } from './ShopManager.ts';

/** One day of the login-day gift. It glows while claimable, and a tap claims all claimable days. */
export class PrefabUI_QianChouGiftItem extends ListItemRender<DrawSignInRow> {
  private view!: auto_PrefabUI_QianChouGiftItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_click, () => eventer.emit(GameEvent.EVENT_QIAN_CHOU_GIFT_CLICK_ONE_REWARD));
  }

  protected override onRender({ id, day, reward }: DrawSignInRow): void {
    const { view } = this;
    const { qianChouGiftLoginNum, qianChouGiftAwardId } = ShopManager.getInstance().loginGift;
    // Claims are recorded as the highest claimed id, so every row up to it counts as taken. Where
    // ids equal days, an award id of 3 and 5 login days leave rows 4 and 5 to be tapped.
    const isClaimed = id <= qianChouGiftAwardId;
    this.setText(view.lb_day, Language.getStrByStr('第{day}天', { day }));
    drawRewards([view.ItemIcon], [reward]);
    view.img_gotReward.active = isClaimed;
    view.btn_click.active = !isClaimed && day <= qianChouGiftLoginNum;
    view.img_light.active = view.btn_click.active;
  }
}
