import { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { worldHooks } from '#shell/data/worldHooks';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { askGame } from '#shell/net/askGame';
import { netChannel } from '#shell/net/netChannel';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { CHANNEL } from '#shell/rules/chat';
import { DAY } from '#shell/rules/durations';
import { SaveManager } from '#shell/save/SaveManager';
import { ui } from '#ui/panels/ui';
import { ChatNoticeInfo } from './ChatNoticeInfo.ts';

/** Maximum number of stored messages, and their lifetime in seconds. */
const MAX_MESSAGES = 150;
const LIFETIME = 7 * DAY;

const timeOf = ({ timestamp = 0 }: { timestamp?: number }): number => timestamp;

interface Section {
  _chatList?: game.MsgOfChat[];
  /** By channel: the timestamp of the newest message that the player has seen. */
  _readChatTime?: Record<number, number>;
}

/** The server's chat, and the notices that scroll across the home screen. Any reply may carry both. */
export class ChatManager {
  static getInstance(): ChatManager {
    return singleton(ChatManager);
  }

  /** When the player last sent a text, in seconds of `clock.uptime`; 0 before the first. */
  playerSendChatMsgTime = 0;

  /** The oldest first. */
  private chats: game.MsgOfChat[] = [];
  private readTimes: Record<number, number> = {};
  private redNum = 0;
  private notices: ChatNoticeInfo[] = [];
  private readonly shownNotices = new Set<string>();
  private isShowNotice = false;

  parseConf(): void {
    netChannel.subscribeHttp(game.ChatList, this.refreshChatList, this);
    netChannel.subscribeHttp(game.MarqueeList, this.updateNoticeList, this);
  }

  getSaveObj(): Section {
    return { _chatList: this.chats, _readChatTime: this.readTimes };
  }

  setSaveObj(section?: Section): void {
    if (!section) return;
    this.add(section._chatList ?? []);
    this.readTimes = section._readChatTime ?? {};
  }

  // ---- chat ---------------------------------------------------------------------------------------------------------

  getChatList(): readonly game.MsgOfChat[] {
    return this.chats;
  }

  /** How many messages the player has not seen. */
  isRed(): number {
    return this.redNum;
  }

  reSetReadChatTime(channel: number): void {
    const newest = this.chats.at(-1);
    if (!newest) return;
    this.readTimes[channel] = timeOf(newest);
    this.redNum = 0;
  }

  /** The sent message is not added here: the reply pushes it like any other. */
  reqSendMsg(content: string, channel: number, done?: () => void, refused?: (message: string) => void): void {
    askGame('POST chat/send', { content, channel }, done, { refused });
  }

  private refreshChatList({ list }: game.ChatList): void {
    this.add(list);
    const read = this.readTimes[CHANNEL] ?? 0;
    this.redNum = this.chats.filter((chat) => timeOf(chat) > read).length;
    SaveManager.getInstance().saveGame();
    eventer.emit(GameEvent.EVENT_REFRESH_CHATLIST);
  }

  private add(list: readonly game.MsgOfChat[]): void {
    const now = ServeTimeUtils.Instance.getTime();
    this.chats = [...this.chats, ...list]
      .sort((a, b) => timeOf(a) - timeOf(b))
      .slice(-MAX_MESSAGES)
      .filter((chat) => now - timeOf(chat) < LIFETIME);
  }

  // ---- notices ------------------------------------------------------------------------------------------------------

  /** Allows notices from now on. Called with the home pop-ups, when no guide is running. */
  initShowNotice(): void {
    this.isShowNotice = true;
    if (this.notices.length > 0) this.showNotice();
  }

  getOneNoticeInfo(): ChatNoticeInfo | undefined {
    const notice = this.notices.shift();
    if (notice) this.shownNotices.add(notice.key);
    return notice;
  }

  showNotice(): void {
    const panel = 'PrefabUI_ChatNotice';
    const isOpen = SystemManager.getInstance().isOpenSystem(ESystem_ID.ChatNotice);
    if (this.isShowNotice && worldHooks.isHome() && isOpen && !ui.hasOpen(panel)) ui.open(panel);
  }

  /** Notices about the player come first and are shown once; the rest is sorted by priority, then oldest first. */
  private updateNoticeList({ list }: game.MarqueeList): void {
    const isOwn = ({ playerUid }: ChatNoticeInfo): boolean =>
      String(playerUid) === String(GameData.getInstance().userId);
    const known = list.map((notice) => new ChatNoticeInfo(notice)).filter(({ configData }) => configData);
    this.notices = [...this.notices, ...known]
      .filter((notice) => !isOwn(notice) || !this.shownNotices.has(notice.key))
      .sort((a, b) => Number(isOwn(b)) - Number(isOwn(a)) || b.order - a.order || timeOf(a.p) - timeOf(b.p));
    this.showNotice();
  }
}
