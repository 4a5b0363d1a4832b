import type { game } from '#proto';
import { MarqueeJson, type MarqueeRow } from '#shell/tables/MarqueeJson';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';

/** What others are called stands in a rich text: it must not bring marks of its own. */
const plain = (text = ''): string => TrieUtil.replace(text).replace(/[<>]/g, '');

/** News about a player. */
export class ChatNoticeInfo {
  /** None when the table does not know the occasion. */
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

  /** How often it passes. */
  get cycleNum(): number {
    return this.configData?.times ?? 0;
  }

  getRichTextStr(): string {
    const [param0, param1] = this.p.argStr.map(plain);
    return Language.getStrByStr(this.configData?.content ?? '', { param0, param1 });
  }
}
