import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';
import { Language } from '#shell/text/Language';
import { EChatContentType } from './ChatConst.ts';

const EMOJI = /^\[:(\d+):\]$/;

export const ChatUtil = {
  /** Formats a timestamp in seconds: the time for today and yesterday, the date for earlier days. */
  getChatTimeStr(seconds: number): string {
    const days = time.getZeroTime(ServeTimeUtils.Instance.getTime()) - time.getZeroTime(seconds);
    if (days === 0) return time.format(seconds, 'HH:MM');
    if (days <= DAY) return Language.getStrByStr('昨天') + time.format(seconds, 'HH:MM');
    return time.format(seconds, Language.getStrByStr('yyyy年mm月dd日'));
  },

  getChatEmojiStrByEmojiId: (id: number): string => `[:${id}:]`,

  getChatEmojiIconUrlFromChatStr: (content: string): string => `emoji_${Number(EMOJI.exec(content)?.[1])}`,

  /** A message is an emoji only when it consists of the emoji code alone. */
  getChatContentTypeFromChatStr: (content: string): EChatContentType =>
    EMOJI.test(content) ? EChatContentType.onlyEmoji : EChatContentType.onlyText,
};
