import type { ItemCount } from '#shell/tables/ItemCount';
import type { MajorUpRow } from '#shell/tables/MajorUpJson';
import { table } from '../../../tools/assets/table.ts';

/** Experience for the next level: about one run at first, about twelve days at the end. See docs/economy.md. */
const expAt = (level: number): number => Math.round((50 + 1.1 * level ** 2.8) / 10) * 10;

function rewardAt(level: number): ItemCount[] {
  if (level === 100) return [];
  const reward: ItemCount[] = [
    [1, 20],
    [2, 5],
  ];
  return level < 7 ? reward : [...reward, [12, 1]];
}

export default table<MajorUpRow>(
  'id',
  Array.from({ length: 100 }, (_, i) => {
    const id = i + 1;
    return { id, exp: id === 100 ? 0 : expAt(id), reward: rewardAt(id) };
  }),
);
