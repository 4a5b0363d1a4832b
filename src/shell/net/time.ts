import { type Timer, timers } from '#engine';
import { Language } from '#shell/text/Language';
import type { Disposable } from '../events/Disposable.ts';
import { DAY, HOUR, MINUTE } from '../rules/durations.ts';
import { ServeTimeUtils } from './ServeTimeUtils.ts';

/** Replaces the first run of `letter` with `value`; a run of two letters pads it to two digits. */
function put(pattern: string, letter: string, value: number, decimals = 0): string {
  return pattern.replace(new RegExp(`${letter}+`), (run) => {
    const text = value.toFixed(decimals);
    return run.length === 2 && value < 10 ? `0${text}` : text;
  });
}

const two = (value: number): string => String(value).padStart(2, '0');

/** Delays, and formatting of times and durations on the server's clock. */
export const time = {
  /** Seconds until `end`, never below 0. */
  getLeftTime: (end: number): number => Math.max(0, end - ServeTimeUtils.Instance.getTime()),

  /** Seconds until `end`, which is in milliseconds. */
  getFloorLeftTime: (end: number): number => time.getLeftTime(end / 1000),

  /** Formats seconds by a pattern such as "mm:ss". Without a "d" in the pattern, days are added to the hours. */
  leftCountdown(seconds: number, pattern = 'mm:ss', decimals = 0): string {
    const days = Math.floor(seconds / DAY);
    const hours = Math.floor((seconds % DAY) / HOUR) + (pattern.includes('d') ? 0 : 24 * days);
    const unit = 10 ** decimals;
    const rest = Math.max(0, Math.floor((seconds % MINUTE) * unit) / unit);
    let text = put(pattern, 'd', days);
    text = put(text, 'h', hours);
    text = put(text, 'm', Math.floor((seconds % HOUR) / MINUTE));
    return put(text, 's', rest, decimals);
  },

  countdown: (end: number, pattern?: string, decimals?: number): string =>
    time.leftCountdown(time.getLeftTime(end), pattern, decimals),

  /** A duration as most panels show it: "1天1时", "1时02分", "02分05秒", "09秒". */
  commonLeftTimeFromat: (seconds: number): string => bySize(seconds, ['d天h时', 'h时mm分', 'mm分ss秒', 'ss秒']),

  /** How long ago: "1天前", "1小时前", "2分钟前", "09秒前". */
  commonLeftTimeFromat2: (seconds: number): string => bySize(seconds, ['d天前', 'h小时前', 'm分钟前', 'ss秒前']),

  /** A date, or seconds since 1970, in the device's time zone. */
  format(moment: Date | number, mask = 'yyyy-mm-dd HH:MM:ss'): string {
    const date = typeof moment === 'number' ? new Date(moment * 1000) : moment;
    const parts: Record<string, string> = {
      yyyy: String(date.getFullYear()),
      mm: two(date.getMonth() + 1),
      dd: two(date.getDate()),
      HH: two(date.getHours()),
      MM: two(date.getMinutes()),
      ss: two(date.getSeconds()),
    };
    return mask.replace(/yyyy|mm|dd|HH|MM|ss/g, (token) => parts[token] as string);
  },

  /** The local midnight that begins the day of a moment, in seconds. */
  getZeroTime: (seconds: number): number => new Date(seconds * 1000).setHours(0, 0, 0, 0) / 1000,

  /** Calls `work` on `target` after `seconds` of frame time, unless the target is destroyed first. */
  setTimeout(work: () => void, target: unknown, seconds: number, list?: Disposable[]): Disposable {
    const timer = timers.after(seconds, () => work.call(target), target);
    list?.push(timer);
    return timer;
  },

  /**
   * Calls `work` once the server's clock has reached `end`, independent of the game speed. Checks it at least every
   * minute, because a heartbeat may set that clock back or forward.
   */
  when(end: number, work: () => void): Disposable {
    let timer: Timer;
    const wait = (): void => {
      timer = timers.afterReal(Math.min(time.getLeftTime(end), MINUTE), () => {
        if (ServeTimeUtils.Instance.isOver(end)) work();
        else wait();
      });
    };
    wait();
    return { dispose: () => timer.dispose() };
  },
};

function bySize(seconds: number, patterns: [string, string, string, string]): string {
  const at = seconds >= DAY ? 0 : seconds >= HOUR ? 1 : seconds >= MINUTE ? 2 : 3;
  return time.leftCountdown(seconds, Language.getStrByStr(patterns[at] as string));
}
