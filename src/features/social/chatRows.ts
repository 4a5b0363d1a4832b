import type { game } from '#proto';
import { time } from '#shell/net/time';
import { DAY } from '#shell/rules/durations';

/** A line of the talk: a message, or when the following ones were written. */
export type ChatRow = { time: number; msg?: undefined } | { msg: game.MsgOfChat };

/** Days back to which the time stands above messages; before them the date does, once a day. */
const RECENT = 2;
/** Seconds of silence after which the time is told again. */
const SILENCE = 600;
/** A date stands for one o'clock. */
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
