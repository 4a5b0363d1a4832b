/*
 * Draws one filter option with its text, quality colour and chosen background, and emits the
 * option's index when tapped. The row keeps no choice itself: isChosen comes in with the data at
 * each render.
 */
import { bindView } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ListItemRender } from '#ui/lists/ListItemRender';
import type { auto_PrefabUI_EquipmentOptionItem } from '#views';
import { EquipmentUtil } from './EquipmentUtil.ts';

export interface Option {
  text: string;
  /** The quality that colours the text. */
  quality: number;
}

/** An option of a filter menu. It reports taps to the menu. */
export class PrefabUI_EquipmentOptionItem extends ListItemRender<Option & { index: number; isChosen: boolean }> {
  protected override onItemEnable(): void {
    this.onTapEvent(
      this.node,
      () => this.data && eventer.emit(GameEvent.EVENT_TOUCH_EQUIP_DEL_OPTION, this.data.index),
    );
  }

  protected override onRender({ text, quality, isChosen }: Option & { isChosen: boolean }): void {
    const { lb_option, img_optionBg } = bindView<auto_PrefabUI_EquipmentOptionItem>(this.node);
    img_optionBg.active = isChosen;
    this.setText(lb_option, text);
    EquipmentUtil.paint(this, lb_option, quality);
  }
}
