/*
 * Turns a price list into the shop table of the ball, with ids that follow the order of the list.
 */
import type { ActivityShopRow } from '#shell/tables/ActivityShopJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';

/** Most expensive first. One run of the ball yields about 100,000 coins. */
const GOODS: [goods: ItemCount, price: number, times: number][] = [
  [[200039, 1], 100000, 1],
  [[200020, 1], 50000, 1],
  [[200013, 1], 15000, 2],
  [[200007, 10], 6000, 10],
  [[200006, 10], 3000, 10],
  [[9, 1], 1200, 20],
  [[8, 10], 1000, 20],
  [[102002, 5], 800, 30],
  [[16, 5], 800, 20],
  [[4, 2], 600, 20],
  [[15, 10], 500, 20],
  [[12, 1], 400, 10],
  [[3, 500], 300, 50],
  [[102001, 1000], 200, 100],
  [[1, 50], 100, 9999],
];

/**
 * `needItem` holds the price alone, without an item id. The fourth entry becomes id 4: ten of item
 * 200007 for 6000, at most 10 times, so 60000 for all of them.
 */
export default table<ActivityShopRow>(
  'id',
  GOODS.map(([goods, price, limitTimes], i) => ({
    id: i + 1,
    activityId: 10001,
    limitTimes,
    goods,
    needItem: [price],
  })),
);
