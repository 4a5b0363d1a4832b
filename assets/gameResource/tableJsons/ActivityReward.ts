/*
 * Builds the reward table from four short lists: sign-in days, tickets used, wheel draws and
 * ranks. Each list keeps only what differs between its rows, and `rows` expands them into one
 * common shape. The ids are given last, by position in the joined list.
 */
import { EItemID } from '#shell/data/ItemConst';
import type { ActivityRewardRow } from '#shell/tables/ActivityRewardJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';

/**
 * Ids of the two events in the activity table that these rewards belong to.
 */
const [BALL, WHEEL] = [10001, 10002];
/**
 * Values of `type`, which decides how `special` is read: a day, a count, or 0 for ranks.
 */
const [SIGN_IN, PROGRESS, RANK] = [1, 2, 3];
const { WuhuiVoucher: TICKET } = EItemID;

/**
 * A row before it is numbered.
 */
type Row = Omit<ActivityRewardRow, 'id'>;

/**
 * One reward per day, so the position is the day: the third entry, 100 of item 2, is for day 3.
 */
const signIn: ItemCount[] = [
  [TICKET, 5],
  [102001, 5000],
  [2, 100],
  [TICKET, 5],
  [102002, 10],
  [9, 3],
  [TICKET, 10],
];

/** The ball's progress rewards: tickets used, and the reward. */
const tickets: [count: number, ...reward: ItemCount[]][] = [
  [10, [200007, 5], [102002, 3]],
  [30, [200007, 5], [102002, 3]],
  [50, [200007, 10], [102002, 6]],
  [75, [200007, 30], [102002, 8], [9, 3], [TICKET, 5]],
  [100, [200007, 50], [102002, 8], [9, 3], [TICKET, 10]],
  [200, [200007, 100], [102002, 8], [9, 6], [TICKET, 10]],
  [300, [200007, 100], [102002, 16], [9, 8], [TICKET, 20]],
  [400, [200007, 250], [102002, 16], [9, 16], [TICKET, 40]],
];

/** The wheel's progress rewards: draws made, and the keys given. */
const turns: [count: number, keys: number][] = [
  [10, 1],
  [25, 3],
  [50, 5],
  [75, 5],
  [100, 5],
  [150, 10],
];

/** The ball's rank rewards: ranks, diamonds, shards of mythic heroes, star stones. */
const ranks: [range: number[], diamonds: number, shards: number, stones: number][] = [
  [[1], 3000, 300, 200],
  [[2], 2000, 200, 150],
  [[3], 1500, 150, 100],
  [[4, 10], 1000, 100, 60],
  [[11, 20], 600, 60, 40],
  [[21, 50], 400, 40, 25],
  [[51, 100], 200, 20, 15],
  [[101, 9999], 100, 10, 5],
];

/**
 * The threshold goes to `special`, except for ranks, which leave it at 0 and put their range in
 * `special2`. So `[[4, 10], 1000, 100, 60]` becomes `special2: [4, 10]` with the rewards `[2,
 * 1000]`, `[200007, 100]` and `[102002, 60]`. A single rank such as `[1]` stays an array of one.
 */
const rows: Row[] = [
  ...signIn.map((reward, i) => ({ type: SIGN_IN, activityId: BALL, special: i + 1, special2: [], reward: [reward] })),
  ...tickets.map(([special, ...reward]) => ({ type: PROGRESS, activityId: BALL, special, special2: [], reward })),
  ...turns.map(
    ([special, keys]): Row => ({ type: PROGRESS, activityId: WHEEL, special, special2: [], reward: [[10005, keys]] }),
  ),
  ...ranks.map(
    ([special2, diamonds, shards, stones]): Row => ({
      type: RANK,
      activityId: BALL,
      special: 0,
      special2,
      reward: [
        [2, diamonds],
        [200007, shards],
        [102002, stones],
      ],
    }),
  ),
];

/**
 * Ids run from 1 to 29: sign-in 1 to 7, tickets 8 to 15, wheel 16 to 21, ranks 22 to 29. A new
 * entry anywhere but at the end shifts the ids after it.
 */
export default table<ActivityRewardRow>(
  'id',
  rows.map((row, i) => ({ id: i + 1, ...row })),
);
