/*
 * Holds the mailbox and the two counts behind its red dot, and sends the mail requests. A pushed
 * list replaces the held one, while the replies to read, claim and delete requests carry only ids,
 * which are then applied to the mails held here. parseConf has to run first, because it registers
 * the handlers that fill the list and the counts. For those three requests the caller's `done`
 * runs after the local mails have changed, so a panel can redraw from them at once.
 */
import { game } from '#proto';
import { EGAME_ERROR_CODE } from '#shell/data/GameConsts';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { prompt } from '#shell/prompt';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { EMailControlType, EMailStatus } from './MailConst.ts';

type Done = () => void;
type Refused = (message: string) => void;

/** The whole mailbox is fetched as one page. */
const PAGE = { page: 1, pageSize: 1000 };

export const hasItems = ({ items }: game.Email): boolean => items.length > 0;

/** Whether a mail is read and has no unclaimed attachments. */
export function isFinished(mail: game.Email): boolean {
  // A read mail with two items stays unfinished until it is claimed, while a read mail without
  // items is finished at once. An unread mail is not finished even when it has no items.
  return mail.status === EMailStatus.claimed || (mail.status === EMailStatus.read && !hasItems(mail));
}

/**
 * A missing status counts as unread, just like 0.
 */
const isUnread = ({ status }: game.Email): boolean => !status;

/** The mailbox as last fetched from the server. */
export class MailManager {
  static getInstance(): MailManager {
    return singleton(MailManager);
  }

  private mails: game.Email[] = [];
  private noReadNum = 0;
  private noReciveNum = 0;

  parseConf(): void {
    netChannel.subscribeHttp(game.EmailList, this.refreshMailList, this);
    eventer.on(GameEvent.EVENT_REFRESH_MAILNOREAD, this.refreshNoReadNum, this);
    eventer.on(GameEvent.EVENT_REFRESH_MAILNORECIVE, this.refreshNoReciveNum, this);
  }

  // ---- queries ------------------------------------------------------------------------------------------------------

  /** With `sorts` the list is re-sorted: unfinished mails first, each group newest first. It then keeps that order. */
  getMailList(sorts = false): game.Email[] {
    if (sorts) {
      // Sorts a copy, and the filters keep its order, so both groups stay newest first. Unfinished
      // mails from times 10 and 20 and a finished one from 30 come out as 20, 10, 30. A mail
      // without a creation time counts as 0 and ends up last in its group.
      const byTime = [...this.mails].sort((a, b) => (b.createTime ?? 0) - (a.createTime ?? 0));
      this.mails = [...byTime.filter((mail) => !isFinished(mail)), ...byTime.filter(isFinished)];
    }
    return this.mails;
  }

  hasEmptyMail(showsToast = false): boolean {
    return this.check(this.mails.some(isFinished), showsToast && '当前没有可删除的邮件');
  }

  hasReciveMail(showsToast = false): boolean {
    // An unread mail without attachments counts here too, since it is unfinished until it is read.
    const hasUnfinished = this.mails.some((mail) => isUnread(mail) || !isFinished(mail));
    return this.check(hasUnfinished, showsToast && '当前没有可领取的邮件');
  }

  getRed(): boolean {
    // The two counts come from events and are not derived from `mails`, so changing a mail here
    // does not move the red dot by itself.
    return SystemManager.getInstance().isOpenSystem(ESystem_ID.Mail) && this.noReadNum + this.noReciveNum > 0;
  }

  // ---- requests ----------------------------------------------------------------------------------------------------

  reqMailList(done?: Done, refused?: Refused): void {
    askGame('POST email', PAGE, done, { refused });
  }

  reqRead(ids: number[], done?: Done, refused?: Refused): void {
    askGame('POST email/reade', { ids, isAll: false }, this.applying(EMailControlType.read, done), { refused });
  }

  /** An empty `ids` claims all attachments. */
  reqReward(ids: number[], done?: Done, refused: Refused = (message) => message && prompt.toast(message)): void {
    askGame('POST email/reward', { ids, isAll: ids.length === 0 }, this.applying(EMailControlType.recive, done), {
      refused: (message, code) => {
        // A full equipment bag leads to an offer to clean it up, and the caller's `refused` is not
        // called for this code.
        if (code === EGAME_ERROR_CODE.BAG_EQUIPMENT_NO_POSITION) this.offerBagCleanup();
        else refused(message);
      },
    });
  }

  /** An empty `ids` deletes all finished mails. */
  reqDel(ids: number[], done?: Done, refused?: Refused): void {
    // Runs after the mails have left the list, so the caller redraws without them before the toast
    // appears.
    const deleted = (): void => {
      done?.();
      toast('删除成功');
    };
    askGame('POST email/del', { ids, isAll: ids.length === 0 }, this.applying(EMailControlType.del, deleted), {
      refused,
    });
  }

  private async offerBagCleanup(): Promise<void> {
    const text = Language.getStrByStr('装备背包已满, 无法继续领取, 是否前往背包分解装备?');
    if ((await confirm({ text })) !== 'yes') return;
    // Only opens the bag. The claim is not repeated from here, so the player has to start it
    // again.
    ui.open({ panel: 'PrefabUI_BagPanel', data: { tabSelectIdx: 1, isGuideDelEquip: true } });
  }

  // ---- replies and pushes -------------------------------------------------------------------------------------------

  private refreshMailList({ list }: game.EmailList): void {
    // Replaces the array, so an earlier sorting is lost until getMailList is called with `sorts`
    // again.
    this.mails = list;
  }

  /** A reply handler. The reply only lists ids, so the request supplies what happened to those mails. */
  private applying(control: EMailControlType, done?: Done): (reply: game.BaseData) => void {
    return ({ emailIds }) => {
      // The mails change before `done` because callers redraw in it. A reply without ids changes
      // no mail but still calls `done`.
      this.refreshUpdateIds(emailIds?.ids ?? [], control);
      done?.();
    };
  }

  /** Open panels hold the mail objects, so these are changed in place. */
  refreshUpdateIds(ids: readonly number[], control: EMailControlType): void {
    if (control === EMailControlType.del) {
      // This makes a new array, so a list handed out earlier still contains the deleted mails and
      // has to be fetched again.
      this.mails = this.mails.filter(({ id = 0 }) => !ids.includes(id));
      return;
    }
    // Every control other than `read` and `del` ends as claimed, so a new control type needs its
    // own case here.
    const status = control === EMailControlType.read ? EMailStatus.read : EMailStatus.claimed;
    for (const mail of this.mails) if (ids.includes(mail.id ?? 0)) mail.status = status;
  }

  /**
   * The event carries the new total, not a difference. Without an argument it sets the count to 0.
   */
  private refreshNoReadNum(count = 0): void {
    this.noReadNum = count;
  }

  private refreshNoReciveNum(count = 0): void {
    this.noReciveNum = count;
  }

  /**
   * Passes the condition through and shows the toast only when it fails. Callers hand over false
   * instead of a text to stay silent.
   */
  private check(holds: boolean, otherwise: string | false): boolean {
    if (!holds && otherwise) toast(otherwise);
    return holds;
  }
}
