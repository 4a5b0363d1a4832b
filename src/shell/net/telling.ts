import { toast } from '../toast.ts';

/** For a refusal that somebody waits for: tells the player, and goes on. */
export const telling =
  (then?: () => void) =>
  (text: string): void => {
    then?.();
    if (text) toast(text);
  };
