/*
 * Draws one mailbox row and opens its mail on a tap. Most parts exist twice in the view, as
 * `_normal` and `_open`, and drawing fills both sets of texts but shows one set. An unread mail is
 * reported as read first and opens only in the callback of that request. MailManager changes the
 * status in the mail object itself, and the event then makes the mailbox redraw.
 */
import { bindView } from '#engine';
import type { game } from '#proto';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { DAY, HOUR } from '#shell/rules/durations';
import { Language } from '#shell/text/Language';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_MailItem } from '#views';
import { hasItems, isFinished, MailManager } from './MailManager.ts';

function timeLeft(expire: number): string {
  const seconds = time.getLeftTime(expire);
  // Below a day the hours are rounded up, so 90 minutes show as 2 hours. From a day on the days
  // are rounded down, so 36 hours show as 1 day.
  return seconds < DAY
    ? Language.getStrByStr('({num}小时后到期)', { num: Math.ceil(seconds / HOUR) })
    : Language.getStrByStr('({num}天后到期)', { num: Math.floor(seconds / DAY) });
}

/** A row of the mailbox. A tap opens the mail. */
export class PrefabUI_MailItem extends ListItemRender<game.Email> {
  private view!: auto_PrefabUI_MailItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.node, () => this.onTap());
  }

  protected override onRender(mail: game.Email): void {
    const { view } = this;
    const isOpen = isFinished(mail);
    const texts = {
      lb_title: mail.title ?? '',
      lb_time: time.format(mail.createTime ?? 0),
      lb_timeleft: timeLeft(mail.expire ?? 0),
    };
    for (const part of ['lb_title', 'lb_time', 'lb_timeleft'] as const) {
      this.setText(view[`${part}_normal`], texts[part]);
      this.setText(view[`${part}_open`], texts[part]);
    }
    for (const part of ['bg', 'lb_title', 'lb_time', 'lb_timeleft', 'img_tri', 'img_gift'] as const) {
      view[`${part}_normal`].active = !isOpen;
      view[`${part}_open`].active = isOpen;
    }
    // The icon follows the read status, while the rest of the row follows isFinished. A read mail
    // with unclaimed items thus has the open icon but keeps the normal background and the red dot.
    view.icon_normal.active = !mail.status;
    view.icon_open.active = Boolean(mail.status);
    view.reddot.active = !isOpen;
    view.nd_withgift.active = hasItems(mail);
  }

  private onTap(): void {
    const mail = this.data;
    if (!mail) return;
    const open = () => ui.open({ panel: 'PrefabUI_MailPanel', data: { data: mail } });
    if (mail.status) {
      open();
      return;
    }
    const mails = MailManager.getInstance();
    // The status is already changed when this callback runs, so the redraw caused by the event
    // shows the mail as read.
    mails.reqRead([mail.id ?? 0], () => {
      open();
      eventer.emit(GameEvent.EVENT_REFRESH_MAILINFO);
    });
  }
}
