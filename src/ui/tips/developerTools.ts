import type { EditBox } from '#engine';
import { ItemManager } from '#shell/data/ItemManager';
import { Consts } from '#shell/launch/Consts';
import { toast } from '#shell/toast';

export const showsDeveloperTools = (): boolean => Consts.IS_GM;

const confirmAdded = (): void => toast('添加道具成功');

/** Adds the number of items typed in the box, at least one. */
export function giveItems(id: number, box: EditBox | null, done: () => void = confirmAdded): void {
  const count = Math.max(1, Number(box?.text) || 0);
  ItemManager.getInstance().reqAddItem(id, count, done);
}
