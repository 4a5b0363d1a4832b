import type { Answer } from '#shell/prompt';
import { DialogQueue } from './DialogQueue.ts';

/** Options of a confirm dialog. Texts must be translated already. */
export interface ConfirmInfo {
  text: string;
  title?: string;
  yes?: string;
  no?: string;
  showYes?: boolean;
  showNo?: boolean;
  /** False, together with `showNo` false, makes a notice with one button and its default label. */
  showClose?: boolean;
  /** Shows a check box, such as "not again today"; `togFunc` receives each change. */
  isShowTog?: boolean;
  togText?: string;
  togFunc?: (on: boolean) => void;
}

/** A question about spending an item: "{item}" in the text becomes its picture and count. */
export interface ConfirmUseItemInfo {
  text: string;
  itemId?: number;
  itemNum?: number;
  iconSize?: number;
}

/** Dialogs are queued. Resolves with the answer, or with "close" if the dialog was closed without one. */
export const confirm = (confirmInfo: ConfirmInfo): Promise<Answer> =>
  DialogQueue.of('ConfirmPrefab').ask((callBack) => ({ confirmInfo, callBack }));

export const confirmUseItem = (confirmInfo: ConfirmUseItemInfo): Promise<Answer> =>
  DialogQueue.of('ConfirmUseItemPrefab').ask((callBack) => ({ confirmInfo, callBack }));
