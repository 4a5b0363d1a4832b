import { prompt } from '../prompt.ts';
import { Language } from '../text/Language.ts';

/** For a refusal that somebody waits for: tells the player, and goes on. */
export const telling =
  (then?: () => void) =>
  (text: string): void => {
    then?.();
    if (text) prompt.toast(Language.getStrByStr(text));
  };
