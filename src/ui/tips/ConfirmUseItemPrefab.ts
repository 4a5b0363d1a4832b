/*
 * Wires the answers first and then fills the text, which for an item has to wait for its icon. The
 * buttons therefore work while the icon is still loading.
 */
import { bindView, RichText } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import type { Answer } from '#shell/prompt';
import { Language } from '#shell/text/Language';
import type { auto_ConfirmUseItemPrefab } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import type { ConfirmUseItemInfo } from './confirm.ts';

/** A dialog about spending an item, whose icon appears in the text. */
export class ConfirmUseItemPrefab extends UIBase {
  override onUIOpen(data: { confirmInfo: ConfirmUseItemInfo; callBack(answer: Answer): void }): void {
    const { confirmInfo: info, callBack } = data;
    const view = bindView<auto_ConfirmUseItemPrefab>(this.node);
    // A tap on the mask outside the dialog counts as "no".
    for (const [button, answer] of [
      [view.bt_yes, 'yes'],
      [view.bt_no, 'no'],
      [view.mask, 'no'],
    ] as const) {
      this.onTapEvent(button, () => {
        this.closeSelf();
        callBack(answer);
      });
    }
    // Blank until showItem has the icon, so that the raw text with its placeholder is not seen. An
    // itemId of 0 counts as no item.
    this.setRichText(view.rt_text, info.itemId ? '' : Language.getStrByStr(info.text));
    if (info.itemId) this.showItem(view.rt_text.get(RichText) as RichText, info, info.itemId);
  }

  private async showItem(
    label: RichText,
    { text, itemNum = 1, iconSize = 50 }: ConfirmUseItemInfo,
    id: number,
  ): Promise<void> {
    const icon = ItemManager.getItemIcon(id);
    const frame = await this.getSpriteFrame(icon);
    // Replaces {item} in the text: with itemNum 3 it becomes the icon followed by "x3", or the
    // item's name followed by "x3" if no frame was loaded.
    const item = `${frame ? `<img src='${icon}' width=${iconSize} height=${iconSize}/>` : ItemManager.getInstance().getName(id)}x${itemNum}`;
    // Set before the text, whose img tag refers to the icon by this name.
    if (frame) label.icons = { [icon]: frame };
    label.text = Language.getStrByStr(text, { item });
  }
}
