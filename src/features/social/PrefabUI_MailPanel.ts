/*
 * Shows one mail and lets the player claim its attachments or delete it. The panel keeps the mail
 * object it was opened with, and MailManager changes the status in that object, so a plain redraw
 * is enough after a claim. After a claim or a deletion it emits an event so that the mailbox
 * behind it redraws too.
 */
import { bindView, List } from '#engine';
import { claim } from '#features/common/claim';
import type { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { refreshList } from '#ui/lists/refreshList';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_MailPanel } from '#views';
import { EMailStatus } from './MailConst.ts';
import { hasItems, MailManager } from './MailManager.ts';
import { type Attachment, PrefabUI_MailIRewardItem } from './PrefabUI_MailIRewardItem.ts';

/** Indentation of a mail's first line. */
const INDENT = '    ';

/** One mail with its attachments. */
export class PrefabUI_MailPanel extends UIBase {
  private view!: auto_PrefabUI_MailPanel;
  private mail!: game.Email;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ data }: { data: game.Email }): void {
    this.mail = data;
    this.onTapEvent(this.view.btn_get, () => this.onBtnGet());
    this.onTapEvent(this.view.btn_delete, () => this.onBtnDelete());
    this.refreshView();
  }

  private get isClaimed(): boolean {
    return this.mail.status === EMailStatus.claimed;
  }

  private refreshView(): void {
    const { view, mail, isClaimed } = this;
    this.setText(view.lb_title, mail.title ?? '');
    this.setText(view.lb_desc, INDENT + (mail.content ?? ''));
    this.setText(view.lb_time, time.format(mail.createTime ?? 0));
    const isClaimable = hasItems(mail) && !isClaimed;
    // Exactly one of the two buttons is visible. A mail with unclaimed attachments offers only the
    // claim, so it cannot be deleted from here before that.
    view.btn_get.active = isClaimable;
    view.btn_delete.active = !isClaimable;
    view.nd_items.active = hasItems(mail);
    // The id 0 applies only to an item that has no id of its own, because the spread comes after
    // it. `isClaimed` comes last and is the same for all items.
    const items = mail.items.map((item): Attachment => ({ id: 0, ...item, isClaimed }));
    refreshList(view.sc_items.get(List) as List, items, PrefabUI_MailIRewardItem);
  }

  private onBtnGet(): void {
    const { mail } = this;
    // Stops a further tap from sending a request once the mail is claimed.
    if (this.isClaimed || !hasItems(mail)) return;
    claim(
      (done) => MailManager.getInstance().reqReward([mail.id ?? 0], done),
      () => {
        this.refreshView();
        eventer.emit(GameEvent.EVENT_REFRESH_MAILINFO);
      },
    );
  }

  private onBtnDelete(): void {
    const mails = MailManager.getInstance();
    // The list must contain this id, as an empty one would delete all finished mails. The mail has
    // left the mailbox when the callback runs, so the panel closes before the list redraws.
    mails.reqDel([this.mail.id ?? 0], () => {
      this.closeSelf();
      eventer.emit(GameEvent.EVENT_REFRESH_MAILINFO);
    });
  }
}
