import type { SysRow } from '#shell/tables/SysJson';
import { table } from '../../../tools/assets/table.ts';

/** Constants by feature; a comment names the purpose of each row. Rows 2, 4, 10 and 27 are unused. */
export default table<SysRow>('id', [
  {
    id: 1, // tavern
    content_num: 1800,
    content_arr_int: [1800, 6, 4, 2, 3, 2, 4, 10, 15, 10, 15, 3],
    const_arr_arr: [
      [1, 100],
      [2, 73],
      [2, 219],
    ],
  },
  { id: 2, content_num: 3, item_id: 4 },
  { id: 3, content_arr_int: [50, 10, 360, 5, 3, 60, 30, 10] }, // stamina: see `staminaRule` for the columns
  { id: 4, content_arr_int: [1000, 3, 3] },
  { id: 5, content_arr_int: [1, 50] }, // revive
  {
    id: 6, // daily challenge
    content_arr_int: [2, 3, 20, 1, 1, 1, 1, 2, 3],
    const_arr_arr: [
      [10, 20, 30],
      [15, 15, 20],
      [25, 25, 25],
      [30, 30, 40],
    ],
  },
  { id: 7, content_arr_int: [-300, 12.5] }, // the tutorial's boss floor: position and aiming angle of the hero
  { id: 8, content_arr_int: [1800, 3, 8, 10, 3600, 20] }, // idle rewards and sweeps
  {
    id: 9, // daily clear: stamina and attempts; stars by number of turns
    content_arr_int: [10, 2],
    const_arr_arr: [
      [2, 3],
      [4, 2],
      [8, 1],
    ],
  },
  {
    id: 10,
    content_num: 5,
    content_arr_int: [9, 12],
    const_arr_arr: [
      [25, 26],
      [6, 17, 18],
      [8, 21],
    ],
    rule: [[], [1, 1, 2], [1, 2, 2], [1, 1, 4], [1, 1, 1], [2, 2, 2], [1, 1, 1], [1, 3, 3], [1, 1, 1], [1, 1, 1]],
    arr2: [8, 11],
  },
  {
    id: 11, // beast summon: guarantees, shards per synthesis; chances in ten-thousandths of [beast, shards] by quality
    content_arr_int: [50, 200, 30],
    const_arr_arr: [
      [890, 7200],
      [100, 1350],
      [10, 450],
    ],
  },
  {
    id: 12, // starter gifts of each round
    content_arr_int: [2, 3, 4],
    const_arr_arr: [
      [20, 21, 22, 23, 24, 25, 32, 33, 34],
      [35, 36, 37, 38, 39, 40, 41, 42, 43],
    ],
  },
  {
    id: 13, // growth funds: [steps, first task, feature, last]
    content_num: 4,
    const_arr_arr: [
      [24, 13001, 0, 0],
      [31, 14001, 0, 0],
    ],
    rule: [
      [50, 11001, 15, 0],
      [50, 11051, 15, 1],
      [30, 12001, 16, 0],
      [30, 12051, 16, 0],
      [32, 12100, 16, 1],
    ],
  },
  { id: 14, content_arr_int: [6, 7200] }, // tower vouchers: maximum, seconds to regain one
  { id: 15, content_arr_int: [18, 15, 1001, 1030], const_arr_arr: [[6, 5]] }, // rebate of recharge days
  {
    id: 16, // daily gifts: [count, first id]
    const_arr_arr: [
      [10, 31101, 7],
      [5, 31201, 0],
    ],
  },
  {
    id: 17, // weekly gifts
    const_arr_arr: [
      [9, 32101, 72],
      [10, 32201],
    ],
  },
  { id: 18, content_arr_int: [0, 2000, 10000, 50000] }, // power that the altar adds, by rank
  { id: 19, content_arr_int: [10, 10, 10] }, // berserk monsters of the tower
  {
    id: 20, // sign-in of the first seven days
    arr3: [[[1, 300]], [[103014, 50]], [[2, 100]], [[1, 500]], [[103014, 30]], [[2, 100]], [[103014, 70]]],
  },
  { id: 21, content_arr_int: [15, 20, 20, 8] }, // ranked match: first berserk turn, turn limit, boss attack, berserk factor
  { id: 22, content_arr_int: [250, 2, 10, 150] }, // equipment bag: initial slots; item, price and slots of an expansion
  { id: 23, content_num: 300, item_id: 5 }, // price of a name change, in diamonds
  { id: 24, content_arr_int: [1, 7] }, // minimum and maximum length of a name
  {
    id: 25, // lucky wheel: guarantee; prizes; gifts by number of draws
    content_arr_int: [80, 1, 30, 2],
    const_arr_arr: [
      [200039, 1, 20],
      [9, 1, 1000],
      [14, 10, 2000],
      [15, 5, 1500],
      [16, 5, 500],
      [102002, 5, 500],
      [3, 500, 1500],
      [1, 200, 2000],
      [200007, 5, 980],
    ],
    rule: [
      [10, 10005, 1],
      [25, 10005, 3],
      [50, 10005, 5],
      [75, 10005, 5],
      [100, 10005, 5],
      [150, 10005, 10],
    ],
  },
  { id: 26, content_arr_int: [5, 17, 5] }, // exploration speed-up: minutes saved per item
  { id: 27, content_num: 5 },
  {
    id: 28, // total yuan paid before the VIP button appears
    content_num: 1000,
    const_arr_arr: [
      [200039, 1, 20],
      [9, 1, 1000],
      [14, 10, 2000],
    ],
  },
]);
