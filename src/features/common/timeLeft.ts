import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';

/** How long an offer lasts, for its countdown. */
export const timeLeft = (seconds: number): string =>
  Language.getStrByStr('剩余时间: {time}', { time: time.commonLeftTimeFromat(seconds) });
