import { prompt } from '../prompt.ts';

let open = false;

/** The spinner while the host is busy with a payment or an advertisement. One wait, however often the host answers. */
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
