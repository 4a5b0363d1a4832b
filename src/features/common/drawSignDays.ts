import type { Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemComponent } from '#ui/widgets/ItemComponent';

/** Draws the days of a sign-in with their rewards. Unclaimed days up to `day` are highlighted and tappable. */
export function drawSignDays(
  cells: readonly Node[],
  rewards: readonly ItemCount[][],
  day: number,
  isClaimed: (day: number) => boolean,
): void {
  cells.forEach((cell, i) => {
    const isGot = isClaimed(i + 1);
    const isLit = i < day && !isGot;
    const shown = { light: isLit, img_touch: isLit, nd_got: isGot };
    for (const [name, isShown] of Object.entries(shown)) {
      const part = cell.find(name);
      if (part) part.active = isShown;
    }
    const [id, num] = rewards[i]?.[0] ?? [];
    if (id) cell.find('ItemIcon')?.get(ItemComponent)?.show({ id, num });
  });
}
