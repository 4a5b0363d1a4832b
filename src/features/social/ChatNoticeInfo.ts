import type { game } from '#proto';
import { MarqueeJson, type MarqueeRow } from '#shell/tables/MarqueeJson';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';

/** Names of other players go into a rich text, so they are filtered and must not contain markup. */
const plain = (text = ''): string => TrieUtil.replace(text).replace(/[<>]/g, '');

/** A scrolling notice about something that a player achieved. */
export class ChatNoticeInfo {
  /** Undefined when the table has no row for this notice. */
  readonly configData: MarqueeRow | undefined;

  constructor(readonly p: game.MsgOfMarquee) {
    this.configData = MarqueeJson.getData(p.marqueeId ?? 0);
  }

  get key(): string {
    return `${this.p.marqueeId}_${this.p.timestamp}`;
  }

  get playerUid(): number {
    return this.p.suid ?? 0;
  }

  get order(): number {
    return this.configData?.order ?? 0;
  }

  /** How many times it scrolls past. */
  get cycleNum(): number {
    return this.configData?.times ?? 0;
  }

  getRichTextStr(): string {
    const [param0, param1] = this.p.argStr.map(plain);
    return Language.getStrByStr(this.configData?.content ?? '', { param0, param1 });
  }
}
