import type { game } from '#proto';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';

/** A row of the chat: a message, or the time of the messages that follow. */
export type ChatRow = { time: number; msg?: undefined } | { msg: game.MsgOfChat };

/** Messages up to this many days old get time separators; older ones get one date separator per day. */
const RECENT = 2;
/** Seconds after the last separator from which a message gets a new one. */
const SILENCE = 600;
/** A date separator carries the time 01:00 of its day. */
const ONE = 3600;

export function chatRows(messages: readonly game.MsgOfChat[], now: number): ChatRow[] {
  const rows: ChatRow[] = [];
  let lastTime = 0;
  let lastDay = 0;
  for (const msg of messages) {
    const { timestamp = 0 } = msg;
    const day = time.getZeroTime(timestamp);
    if (time.getZeroTime(now) - day <= RECENT * DAY) {
      if (timestamp - lastTime > SILENCE) {
        rows.push({ time: timestamp });
        lastTime = timestamp;
      }
    } else if (day !== lastDay) {
      rows.push({ time: day + ONE });
      lastDay = day;
    }
    rows.push({ msg });
  }
  return rows;
}
