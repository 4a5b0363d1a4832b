import type { EditBox } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { Language } from '#shell/text/Language';
import { TipManager } from './TipManager.ts';

export const showsDeveloperTools = (): boolean => Consts.IS_GM;

const tell = (): void => TipManager.getInstance().openTip_Text(Language.getStrByStr('添加道具成功'));

/** As many as the box says, one at least. */
export function giveItems(id: number, box: EditBox | null, done: () => void = tell): void {
  const count = Math.max(1, Number(box?.text) || 0);
  ItemManager.getInstance().reqAddItem(id, count, done);
}
