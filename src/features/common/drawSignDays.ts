import type { Node } from '#engine';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ItemComponent } from '#ui/widgets/ItemComponent';

/** Days of a sign-in with what they bring; those up to `day` that were not claimed are lit and can be touched. */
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
