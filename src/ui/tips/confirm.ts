import type { Answer } from '#shell/prompt';
import { DialogQueue } from './DialogQueue.ts';

/** A question, in texts that are translated already. */
export interface ConfirmInfo {
  text: string;
  title?: string;
  yes?: string;
  no?: string;
  showYes?: boolean;
  showNo?: boolean;
  /** False, with `showNo` false: a notice with one button, which keeps its usual word. */
  showClose?: boolean;
  /** A check box, such as "not again today", that tells each change of its state. */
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

/** Questions wait for each other. Settles once, with "close" when the dialog went away without an answer. */
export const confirm = (confirmInfo: ConfirmInfo): Promise<Answer> =>
  DialogQueue.of('ConfirmPrefab').ask((callBack) => ({ confirmInfo, callBack }));

export const confirmUseItem = (confirmInfo: ConfirmUseItemInfo): Promise<Answer> =>
  DialogQueue.of('ConfirmUseItemPrefab').ask((callBack) => ({ confirmInfo, callBack }));
