import { bindView } from '#engine';
import type { Answer } from '#shell/prompt';
import { Language } from '#shell/text/Language';
import type { auto_PrefabTip_OnlyYes } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import { fitCard } from './fitCard.ts';

interface Message {
  str: string;
  /** None: the card has no title. */
  head?: string;
  yes?: string;
  callBack(answer: Answer): void;
}

/** A message with one button. */
export class Tip_OnlyYes extends UIBase {
  override onUIOpen({ str, head, yes, callBack }: Message): void {
    const view = bindView<auto_PrefabTip_OnlyYes>(this.node);
    this.setText(view.txtTip, str);
    this.setText(view.lb_title, head ?? '');
    view.title.active = Boolean(head);
    this.setText(view.btn_yes.child('Label'), yes ?? Language.getStrByStr('确定'));
    fitCard(view.Panel, view.txtTip, 160);
    this.onTapEvent(view.btn_yes, () => {
      this.closeSelf();
      callBack('yes');
    });
  }
}
