import type { Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemComponent } from './ItemComponent.ts';

/** Shows one reward on each item icon, and hides the icons left over. */
export function drawRewards(icons: readonly Node[], rewards: readonly ItemCount[] = []): void {
  icons.forEach((icon, i) => {
    const [id, num] = rewards[i] ?? [0, 0];
    icon.active = id > 0;
    if (id) icon.get(ItemComponent)?.show({ id, num, isShowNum: true, isShowKuang: true });
  });
}
