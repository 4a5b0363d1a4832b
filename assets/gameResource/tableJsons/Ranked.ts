/*
 * Describes seven ranked tiers once and repeats them for two seasons. The export numbers each tier
 * by its position, turns its compact weekly numbers into item lists through weekReward, and copies
 * the other tier fields unchanged. Position therefore decides ids, boss attack, the cross-server
 * flag and some reward items, so reordering the tiers changes more than the display.
 */
import type { ItemCount } from '#shell/tables/ItemCount';
import type { Places, RankedRow } from '#shell/tables/RankedJson';
import { table } from '../../../tools/assets/table.ts';

interface Tier {
  name: string;
  seasonInherit: number;
  /**
   * Together upRank, noChange and downRank cover ranks 1 to 50 without gap or overlap. An empty
   * array means the tier has no such change: the first has no downRank, the last no upRank.
   */
  upRank: Places;
  noChange: Places;
  downRank: Places;
  /**
   * A lower and an upper bound; in each tier here the upper one is four times the lower.
   */
  robotAddScore: [number, number];
  /**
   * The last entry is item 500000 plus the tier's position, so it must be changed by hand if tiers
   * move.
   */
  reward: ItemCount[];
  /** For each range of ranks: diamonds, gold, treasure stones, and pine cones or star stones. */
  week: [number, number, number, number][];
}

/**
 * Matched by index with the rows of a tier's `week`, so both lists need the same length and order.
 */
const RANK_RANGES: [from: number, to: number][] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
];

const tiers: Tier[] = [
  {
    name: '青铜',
    seasonInherit: 1,
    upRank: [1, 30],
    noChange: [31, 50],
    downRank: [],
    robotAddScore: [250000, 1000000],
    reward: [
      [2, 20],
      [1, 100],
      [9, 1],
      [500001, 1],
    ],
    week: [
      [200, 600, 120, 10000],
      [150, 450, 90, 7500],
      [100, 300, 60, 5000],
      [60, 180, 36, 3000],
      [45, 135, 27, 2250],
      [30, 90, 18, 1500],
    ],
  },
  {
    name: '白银',
    seasonInherit: 2,
    upRank: [1, 20],
    noChange: [21, 40],
    downRank: [41, 50],
    robotAddScore: [3000000, 12000000],
    reward: [
      [2, 200],
      [1, 600],
      [9, 5],
      [200008, 30],
      [14, 80],
      [500002, 1],
    ],
    week: [
      [300, 900, 180, 15000],
      [200, 600, 120, 10000],
      [150, 450, 90, 7500],
      [90, 270, 54, 4500],
      [65, 195, 39, 3250],
      [30, 135, 27, 2250],
    ],
  },
  {
    name: '黄金',
    seasonInherit: 2,
    upRank: [1, 15],
    noChange: [16, 35],
    downRank: [36, 50],
    robotAddScore: [12000000, 48000000],
    reward: [
      [2, 400],
      [1, 1200],
      [15, 80],
      [9, 10],
      [200008, 50],
      [500003, 1],
    ],
    week: [
      [400, 1200, 120, 20],
      [300, 900, 90, 15],
      [200, 600, 60, 10],
      [120, 360, 36, 6],
      [90, 270, 27, 4],
      [60, 180, 18, 3],
    ],
  },
  {
    name: '铂金',
    seasonInherit: 3,
    upRank: [1, 15],
    noChange: [16, 35],
    downRank: [36, 50],
    robotAddScore: [25000000, 100000000],
    reward: [
      [2, 700],
      [1, 2100],
      [16, 55],
      [9, 15],
      [200009, 30],
      [500004, 1],
    ],
    week: [
      [600, 1800, 180, 30],
      [450, 1350, 135, 22],
      [300, 900, 90, 15],
      [180, 540, 54, 9],
      [135, 405, 40, 6],
      [90, 270, 27, 4],
    ],
  },
  {
    name: '钻石',
    seasonInherit: 4,
    upRank: [1, 15],
    noChange: [16, 35],
    downRank: [36, 50],
    robotAddScore: [45000000, 180000000],
    reward: [
      [2, 1000],
      [1, 3000],
      [16, 80],
      [9, 20],
      [200009, 50],
      [500005, 1],
    ],
    week: [
      [800, 2400, 240, 40],
      [600, 1800, 180, 30],
      [400, 1200, 120, 20],
      [240, 720, 72, 12],
      [180, 540, 54, 9],
      [120, 360, 36, 6],
    ],
  },
  {
    name: '星钻',
    seasonInherit: 4,
    upRank: [1, 10],
    noChange: [11, 30],
    downRank: [31, 50],
    robotAddScore: [70000000, 280000000],
    reward: [
      [2, 1500],
      [1, 4500],
      [16, 120],
      [200012, 30],
      [200015, 1],
      [500006, 1],
    ],
    week: [
      [1000, 3000, 300, 50],
      [750, 2250, 225, 37],
      [500, 1500, 150, 25],
      [300, 900, 90, 15],
      [225, 675, 67, 11],
      [150, 450, 45, 7],
    ],
  },
  {
    name: '大师',
    seasonInherit: 5,
    upRank: [],
    noChange: [1, 20],
    downRank: [21, 50],
    robotAddScore: [100000000, 400000000],
    reward: [
      [2, 2000],
      [1, 6000],
      [16, 160],
      [200012, 50],
      [200016, 1],
      [500007, 1],
    ],
    week: [
      [1200, 3600, 360, 60],
      [900, 2700, 270, 45],
      [600, 1800, 180, 30],
      [360, 1080, 108, 18],
      [270, 810, 81, 13],
      [180, 540, 54, 9],
    ],
  },
];

/**
 * Expands a tier's weekly numbers into item lists headed by their range of ranks. `ranked` is the
 * position counted from 1, and it selects which items the last two columns stand for.
 */
function weekReward(ranked: number, week: Tier['week']): RankedRow['weekReward'] {
  // Tiers 1 and 2 pay 14 and 102001, later ones 15 and 102002. The amounts in `week` are scaled to
  // that, which is why the last column falls from 15000 to 20 between 白银 and 黄金.
  const [gem, coin] = ranked < 3 ? [14, 102001] : [15, 102002];
  return week.map(([diamonds, gold, gems, coins], i) => {
    // The fallback applies only if `week` has more rows than RANK_RANGES.
    const places = RANK_RANGES[i] ?? [0, 0];
    const items: ItemCount[] = [
      [2, diamonds],
      [1, gold],
      [gem, gems],
      [coin, coins],
    ];
    // First place alone gets one extra item, numbered by tier: 500008 for the first up to 500014
    // for the seventh.
    return i === 0 ? [places, ...items, [500007 + ranked, 1]] : [places, ...items];
  });
}

export default table<RankedRow>(
  'id',
  [1, 2].flatMap((season) =>
    tiers.map(({ week, ...tier }, i) => {
      const ranked = i + 1;
      // Season 1 takes ids 1 to 7 and season 2 takes 8 to 14, so the third tier of season 2 is 7 *
      // 1 + 3 = 10. Adding a tier shifts the ids of the whole second season. Boss attack rises
      // from 40 to 58 across the tiers.
      return {
        id: tiers.length * (season - 1) + ranked,
        season,
        ranked,
        crossServer: ranked < 4 ? 0 : 1,
        bossAttack: 37 + 3 * ranked,
        ...tier,
        weekReward: weekReward(ranked, week),
      };
    }),
  ),
);
