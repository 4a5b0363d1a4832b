import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';

/** Countdown text for the remaining time of an offer. */
export const timeLeft = (seconds: number): string =>
  Language.getStrByStr('剩余时间: {time}', { time: time.commonLeftTimeFromat(seconds) });
