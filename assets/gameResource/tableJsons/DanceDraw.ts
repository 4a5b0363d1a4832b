/*
 * Builds 40 floors of a balloon game from eight sets of prizes, each shared by five consecutive
 * floors. The rewards of a floor are the premium box followed by its balloons, and their number
 * determines the odds. Certain floors also carry a grand prize.
 */
import type { DanceDrawRow } from '#shell/tables/DanceDrawJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';

/**
 * The prizes of five floors: the premium box as alternating items and counts, then each kind of balloon with its
 * reward.
 */
interface FloorPrizes {
  premium: number[];
  coins: [balloons: number, count: number];
  gold: [balloons: number, count: number];
  charm: [balloons: number, count: number];
}

/**
 * Entry n covers the floors 5n + 1 to 5n + 5, counting n from 0. The number of floors follows from
 * the length of this list.
 */
const floorPrizes: FloorPrizes[] = [
  { premium: [200006, 6, 102002, 1], coins: [1, 500], gold: [1, 100], charm: [1, 100] },
  { premium: [200006, 10, 102002, 1, 14, 5, 4, 1], coins: [2, 250], gold: [3, 100], charm: [2, 110] },
  { premium: [200007, 5, 102002, 2, 15, 5, 14, 5, 4, 1], coins: [3, 500], gold: [5, 100], charm: [3, 110] },
  { premium: [200007, 10, 102002, 3, 15, 5, 14, 20, 4, 1], coins: [4, 500], gold: [7, 100], charm: [4, 100] },
  { premium: [200007, 40, 102002, 6, 16, 5, 15, 5, 14, 10, 4, 2], coins: [4, 750], gold: [7, 100], charm: [4, 125] },
  { premium: [200007, 50, 102002, 10, 16, 5, 15, 5, 14, 10, 4, 2], coins: [4, 750], gold: [7, 100], charm: [4, 140] },
  {
    premium: [200007, 60, 102002, 10, 9, 5, 16, 5, 15, 10, 14, 10, 4, 2],
    coins: [4, 1000],
    gold: [7, 150],
    charm: [4, 180],
  },
  {
    premium: [200007, 100, 102002, 15, 9, 10, 16, 5, 15, 10, 14, 10, 4, 2],
    coins: [4, 1250],
    gold: [7, 220],
    charm: [4, 200],
  },
];

/**
 * Turns [200006, 6, 102002, 1] into [[200006, 6], [102002, 1]]. The length must be even; a single
 * number left at the end would be dropped.
 */
const pairs = (flat: number[]): ItemCount[] =>
  Array.from({ length: flat.length / 2 }, (_, i) => [flat[2 * i] ?? 0, flat[2 * i + 1] ?? 0]);
/**
 * Every balloon is a reward list of its own with one item, whereas the premium box is one list
 * with several.
 */
const balloons = (item: number, [number, count]: [number, number]): ItemCount[][] =>
  Array.from({ length: number }, () => [[item, count]]);

/** Grand prizes by the floor to pass: shards of mythic heroes, star stones, summon vouchers. */
const GRAND_PRIZES = new Map<number, [number, number, number]>([
  [15, [25, 5, 2]],
  [20, [25, 5, 2]],
  [25, [50, 10, 4]],
  [30, [75, 15, 6]],
  [35, [100, 20, 8]],
  [40, [150, 30, 12]],
]);

export default table<DanceDrawRow>(
  'id',
  Array.from({ length: 5 * floorPrizes.length }, (_, i) => {
    const lv = i + 1;
    const { premium, coins, gold, charm } = floorPrizes[Math.floor(i / 5)] as FloorPrizes;
    // The premium box comes first, at index 0. The first set makes 1 + 1 + 1 + 1 = 4 rewards, and
    // from the fourth set on there are 1 + 4 + 7 + 4 = 16.
    const reward = [pairs(premium), ...balloons(10002, coins), ...balloons(1, gold), ...balloons(10004, charm)];
    // Floors without an entry leave `shards` undefined, which makes their `grandPrize` an empty
    // list.
    const [shards, stones, vouchers] = GRAND_PRIZES.get(lv) ?? [];
    // `num` must equal the length of `reward`, and the odds shrink as it grows. With 4 rewards,
    // `originalProb` is 1250, `behindTimes` 2 and `behindProb` 5000; with 16 they are 313, 8 and
    // 1250.
    return {
      id: lv,
      activityId: 10001,
      lv,
      num: reward.length,
      needNum: lv <= 10 ? 1 : lv <= 35 ? 2 : 3,
      reward,
      grandPrize: shards
        ? [
            [200007, shards],
            [102002, stones ?? 0],
            [9, vouchers ?? 0],
          ]
        : [],
      originalProb: Math.round(5000 / reward.length),
      behindTimes: Math.ceil(reward.length / 2),
      behindProb: Math.round(20000 / reward.length),
    };
  }),
);
