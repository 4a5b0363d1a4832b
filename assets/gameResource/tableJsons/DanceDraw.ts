import type { DanceDrawRow } from '#shell/tables/DanceDrawJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';

/** Prizes of five floors: the premium box, and the balloons beside it by how many hold the same. */
interface Stretch {
  premium: ItemCount[];
  others: [balloons: number, prize: ItemCount][];
}

const stretches: Stretch[] = [
  {
    premium: [
      [200006, 6],
      [102002, 1],
    ],
    others: [
      [1, [10002, 500]],
      [1, [1, 100]],
      [1, [10004, 100]],
    ],
  },
  {
    premium: [
      [200006, 10],
      [102002, 1],
      [14, 5],
      [4, 1],
    ],
    others: [
      [2, [10002, 250]],
      [3, [1, 100]],
      [2, [10004, 110]],
    ],
  },
  {
    premium: [
      [200007, 5],
      [102002, 2],
      [15, 5],
      [14, 5],
      [4, 1],
    ],
    others: [
      [3, [10002, 500]],
      [5, [1, 100]],
      [3, [10004, 110]],
    ],
  },
  {
    premium: [
      [200007, 10],
      [102002, 3],
      [15, 5],
      [14, 20],
      [4, 1],
    ],
    others: [
      [4, [10002, 500]],
      [7, [1, 100]],
      [4, [10004, 100]],
    ],
  },
  {
    premium: [
      [200007, 40],
      [102002, 6],
      [16, 5],
      [15, 5],
      [14, 10],
      [4, 2],
    ],
    others: [
      [4, [10002, 750]],
      [7, [1, 100]],
      [4, [10004, 125]],
    ],
  },
  {
    premium: [
      [200007, 50],
      [102002, 10],
      [16, 5],
      [15, 5],
      [14, 10],
      [4, 2],
    ],
    others: [
      [4, [10002, 750]],
      [7, [1, 100]],
      [4, [10004, 140]],
    ],
  },
  {
    premium: [
      [200007, 60],
      [102002, 10],
      [9, 5],
      [16, 5],
      [15, 10],
      [14, 10],
      [4, 2],
    ],
    others: [
      [4, [10002, 1000]],
      [7, [1, 150]],
      [4, [10004, 180]],
    ],
  },
  {
    premium: [
      [200007, 100],
      [102002, 15],
      [9, 10],
      [16, 5],
      [15, 10],
      [14, 10],
      [4, 2],
    ],
    others: [
      [4, [10002, 1250]],
      [7, [1, 220]],
      [4, [10004, 200]],
    ],
  },
];

/** For passing these floors: shards of mythic heroes, star stones, summon vouchers. */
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
  Array.from({ length: 5 * stretches.length }, (_, i) => {
    const lv = i + 1;
    const { premium, others } = stretches[Math.floor(i / 5)] as Stretch;
    const reward = [premium, ...others.flatMap(([balloons, prize]) => Array(balloons).fill([prize]))];
    const [shards, stones, vouchers] = GRAND_PRIZES.get(lv) ?? [];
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
