/*
 * Shows the mailbox with buttons that delete all finished mails and claim all attachments. The
 * mails and their order belong to MailManager, and this panel fetches the list again for each
 * redraw. Rows and the panel of a single mail announce their changes with an event that leads to
 * the same redraw.
 */
import { bindView, List } from '#engine';
import { claim } from '#features/common/claim';
import { GameEvent } from '#shell/events/GameEvent';
import { refreshList, TopOrBottomType } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_MailListPanel } from '#views';
import { MailManager } from './MailManager.ts';
import { PrefabUI_MailItem } from './PrefabUI_MailItem.ts';

/** The mailbox. It is sorted on opening only, so that rows do not move while it is open. */
export class PrefabUI_MailListPanel extends UIBase {
  private view!: auto_PrefabUI_MailListPanel;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    this.onTapEvent(this.view.btn_delete, () => this.onBtnDelete());
    this.onTapEvent(this.view.btn_get, () => this.onBtnGet());
    this.initEvent(GameEvent.EVENT_REFRESH_MAILINFO, () => this.refreshView());
    this.refreshView(true);
  }

  private refreshView(isOpening = false): void {
    // Only opening sorts the list and scrolls it to the top. A mail finished later keeps its place
    // until the next opening.
    const mails = MailManager.getInstance().getMailList(isOpening);
    this.view.nd_empty.active = mails.length === 0;
    refreshList(this.view.ScrollView.get(List) as List, mails, PrefabUI_MailItem, {
      topOrBottom: isOpening ? TopOrBottomType.Top : TopOrBottomType.None,
    });
  }

  private onBtnDelete(): void {
    const mails = MailManager.getInstance();
    // The check shows its own toast when there is nothing to delete, and no request is sent.
    if (!mails.hasEmptyMail(true)) return;
    mails.reqDel([], () => this.refreshView());
  }

  private onBtnGet(): void {
    const mails = MailManager.getInstance();
    if (!mails.hasReciveMail(true)) return;
    // The empty id list claims everything, and the redraw is left to the second function.
    claim(
      (done) => mails.reqReward([], done),
      () => this.refreshView(),
    );
  }
}
