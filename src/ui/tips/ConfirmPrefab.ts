/*
 * Fills the dialog from a ConfirmInfo, with default texts for what it omits, and passes the tapped
 * button's answer to the callback. The check box reports separately through togFunc and has no
 * part in the answer.
 */
import { bindView, Label, Layout, type Node, Toggle } from '#engine';
import type { Answer } from '#shell/prompt';
import { Language } from '#shell/text/Language';
import type { auto_ConfirmPrefab } from '#views';
import { UIBase } from '../panels/UIBase.ts';
import type { ConfirmInfo } from './confirm.ts';
import { fitCard } from './fitCard.ts';

/** A dialog with up to two buttons and an optional check box. */
export class ConfirmPrefab extends UIBase {
  override onUIOpen(data: { confirmInfo: ConfirmInfo; callBack(answer: Answer): void }): void {
    const { confirmInfo: info, callBack } = data;
    const view = bindView<auto_ConfirmPrefab>(this.node);
    this.setText(view.lb_title, info.title ?? Language.getStrByStr('提示'));
    this.setText(view.lb_text, info.text);
    // An omitted showYes or showNo arrives as undefined and takes the default, so a button is
    // hidden only when told so.
    const offer = (button: Node, answer: Answer, text: string, isShown = true): void => {
      button.active = isShown;
      this.setText(button.child('Label'), text);
      this.onTapEvent(button, () => {
        // Closed before answering, because the callback may open the next question in this same
        // panel at once.
        this.closeSelf();
        callBack(answer);
      });
    };
    offer(view.btn_yes, 'yes', info.yes ?? Language.getStrByStr('确定'), info.showYes);
    offer(view.btn_no, 'no', info.no ?? Language.getStrByStr('取消'), info.showNo);
    view.btn_group.get(Layout)?.refresh();
    this.showCheckBox(view.tog, info);
    fitCard(view.Panel, view.lb_text, info.isShowTog ? 230 : 160);
  }

  private showCheckBox(node: Node, { isShowTog = false, togText, togFunc }: ConfirmInfo): void {
    node.active = isShowTog;
    const box = node.get(Toggle);
    // Drops the listener of an earlier opening, so that togFunc does not run twice for one tap.
    node.offTarget(this);
    if (!isShowTog || !box) return;
    this.setText(node.getAll(Label)[0], Language.getStrByStr(togText ?? '今日不再弹窗提示'));
    // Cleared before the listener is added, so this reset does not reach togFunc.
    box.checked = false;
    node.on('toggle', () => togFunc?.(box.checked), this);
  }
}
