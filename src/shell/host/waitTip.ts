import { prompt } from '../prompt.ts';

let open = false;

/** The spinner shown during a payment or an ad. It counts as one wait, however often the host replies. */
export const waitTip = {
  open(): void {
    if (!open) prompt.showLoading(2);
    open = true;
  },
  close(): void {
    if (open) prompt.hideLoading();
    open = false;
  },
};
