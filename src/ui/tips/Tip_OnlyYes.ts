import { bindView } from '#engine';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_OnlyYes } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { fitCard } from './fitCard.ts';

interface Message {
  str: string;
  /** Omit it for a message without a title. */
  head?: string;
  yes?: string;
  /** Called on `yesTarget` when the button is tapped. */
  yesFun?: (() => void) | null;
  yesTarget?: unknown;
}

/** A message with one button. */
export class Tip_OnlyYes extends UIBase {
  private message: Message | null = null;

  override onUIOpen(message: Message): void {
    const { str, head, yes } = message;
    this.message = message;
    const view = bindView<auto_PrefabTip_OnlyYes>(this.node);
    this.setText(view.txtTip, str);
    this.setText(view.lb_title, head ?? '');
    view.title.active = Boolean(head);
    this.setText(view.btn_yes.child('Label'), yes ?? Language.getStrByStr('确定'));
    fitCard(view.Panel, view.txtTip, 160);
    this.onTapEvent(view.btn_yes, this.onYesHandler);
  }

  /** Closes first, because the callback may open this panel again. */
  onYesHandler(): void {
    const { message } = this;
    this.closeSelf();
    message?.yesFun?.call(message.yesTarget);
  }
}
