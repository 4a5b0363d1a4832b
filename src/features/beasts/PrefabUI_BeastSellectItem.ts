/*
 * Draws one candidate for a seat and reports taps on it. It doesn't change the seating itself: a
 * tap emits the beast's id as an event, and `PrefabUI_BeastSellectUpTip` edits its copy and has
 * the rows drawn again.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Language } from '#shell/text/Language';
import { Utility } from '#shell/util/Utility';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_BeastSellectItem } from '#views';
import type { BeastInfo } from './BeastInfo.ts';
import { drawBeastCard } from './beastLooks.ts';

/**
 * Bundles the three arguments of `refreshView`, because the base class passes a single data value
 * on to `onRender`.
 */
interface Candidate {
  info: BeastInfo;
  isSellect: boolean;
  hasEmpty: boolean;
}

/** A beast in the seating list. A tap seats or unseats it. */
export class PrefabUI_BeastSellectItem extends ListItemRender<Candidate> {
  private view!: auto_PrefabUI_BeastSellectItem;

  refreshView(info: BeastInfo, isSellect: boolean, hasEmpty: boolean): void {
    this.onBaseRender({ info, isSellect, hasEmpty });
  }

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    // Reads `data` when the tap comes, so a reused row sends the beast it shows now, and a row
    // without data sends nothing.
    this.onTapEvent(this.node, () => this.data && eventer.emit(GameEvent.EVENT_BEAST_UP_SELLECT, this.data.info.id));
  }

  protected override onRender({ info, isSellect, hasEmpty }: Candidate): void {
    const { icon_kuang, icon_ze, icon_beast, img_sellect, lb_lv, lb_name } = this.view;
    drawBeastCard(this, { icon_kuang, icon_ze, icon_beast }, info);
    this.setText(lb_lv, Language.getStrByStr('Lv.{num}', { num: info.lv }));
    this.setText(lb_name, info.name);
    img_sellect.active = isSellect;
    // Grays only a beast that a tap couldn't seat. Seated ones stay lit even when the altar is
    // full, since they can still be unseated.
    Utility.setNodeGray(this.node, !isSellect && !hasEmpty);
  }
}
