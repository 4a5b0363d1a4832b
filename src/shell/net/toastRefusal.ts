import { toast } from '../toast.ts';

/** Builds a refusal handler that runs `then` and shows the reason from the server as a toast. */
export const toastRefusal =
  (then?: () => void) =>
  (text: string): void => {
    then?.();
    if (text) toast(text);
  };
