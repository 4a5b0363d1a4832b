import type { Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemComponent } from './ItemComponent.ts';

/** Fills a row of item icons with as many as there are rewards, and hides the others. */
export function drawRewards(icons: readonly Node[], rewards: readonly ItemCount[] = []): void {
  icons.forEach((icon, i) => {
    const [id, num] = rewards[i] ?? [0, 0];
    icon.active = id > 0;
    if (id) icon.get(ItemComponent)?.show({ id, num, isShowNum: true, isShowKuang: true });
  });
}
