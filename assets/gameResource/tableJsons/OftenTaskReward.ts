/*
 * Builds the chest rewards for four families of tasks from one nested list, in which a chest is a
 * point threshold followed by its items. The export flattens the list into one row per chest and
 * derives both id and type from positions, so the order of families and chests is part of the
 * data.
 */
import { EItemID } from '#shell/data/ItemConst';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { OftenTaskRewardRow } from '#shell/tables/OftenTaskRewardJson';
import { table } from '../../../tools/assets/table.ts';

const { WuhuiVoucher: TICKET } = EItemID;

/** Five chests for each family of tasks: daily, weekly, new player, the ball. */
const FAMILIES: { subType: number; chests: [point: number, ...items: ItemCount[]][] }[] = [
  {
    subType: 0,
    chests: [
      [20, [1, 25], [102001, 2000]],
      [40, [1, 25], [3, 100]],
      [60, [1, 25], [102001, 2000]],
      [80, [1, 50], [2, 20]],
      [100, [1, 75], [4, 1]],
    ],
  },
  {
    subType: 0,
    chests: [
      [20, [1, 100], [102001, 5000]],
      [40, [1, 200], [3, 80]],
      [60, [1, 300], [102002, 5]],
      [80, [1, 400], [2, 50]],
      [100, [1, 500], [2, 70]],
    ],
  },
  {
    subType: 0,
    chests: [
      [100, [2, 30], [1, 300], [103011, 30]],
      [300, [2, 50], [1, 500], [103011, 50]],
      [500, [2, 100], [1, 500], [103011, 70]],
      [700, [2, 200], [1, 700], [103011, 125]],
      [900, [2, 500], [1, 1000], [103011, 175]],
    ],
  },
  {
    subType: 10001,
    chests: [
      [60, [TICKET, 5], [1, 300]],
      [150, [TICKET, 8], [102002, 5]],
      [240, [TICKET, 10], [200006, 20]],
      [330, [TICKET, 15], [102002, 10]],
      [430, [TICKET, 20], [200007, 30]],
    ],
  },
];

/**
 * Ids advance by a fixed stride of 5 per family: the second chest of the fourth family gets 5 * 3
 * + 1 + 1 = 17. A sixth chest in one family would take the first id of the next.
 */
export default table<OftenTaskRewardRow>(
  'id',
  FAMILIES.flatMap(({ subType, chests }, family) =>
    chests.map(([point, ...items], i) => ({ id: 5 * family + i + 1, type: family + 1, subType, point, items })),
  ),
);
