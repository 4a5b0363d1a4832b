/*
 * Builds one table for all kinds of tasks: daily, weekly, new player, growth funds, rebates, and
 * the tasks and pass of the ball. Handwritten tasks are short tuples that `task` expands, while
 * the longer series are calculated from a start, an end and a budget. `pack` turns such a budget
 * into item counts, and the funds take theirs from the shop table, so a changed price there also
 * changes rewards here. All kinds share one id space, so their ranges must not overlap.
 */
import { EItemID } from '#shell/data/ItemConst';
import type { ItemCount } from '#shell/tables/ItemCount';
import { ETaskCount, type OftenTaskRow } from '#shell/tables/OftenTaskJson';
import { table } from '../../../tools/assets/table.ts';
import { interpolate } from './_economy.ts';
import { pack } from './_worth.ts';
import ShopItem from './ShopItem.ts';

const TYPE = { daily: 1, weekly: 2, newPlayer: 3, fund: 4, rebate: 5, activity: 6, battlePass: 7 };
/**
 * The `subType` that ties the ball's tasks and its pass to the same event. The equal number in GO
 * is used as a jump target instead.
 */
const BALL = 10001;
const { WuhuiVoucher: TICKET } = EItemID;

/** Jump targets of the go button that are not feature ids. */
const GO = { fight: 10000, tavern: 10001, heroes: 10002 };

/** One task. `more` holds its jump target and the filter of its count. */
type Task = [
  id: number,
  name: string,
  counts: keyof typeof ETaskCount,
  target: number,
  point: number,
  reward: ItemCount,
  more?: Partial<OftenTaskRow>,
];

/**
 * Wraps the single reward in a list and translates the counter's name into its number. `more`
 * comes last, so it can add `jump` and `aux` or replace a default such as `subType`.
 */
const task = (type: keyof typeof TYPE, [id, name, counts, target, point, reward, more]: Task): OftenTaskRow => ({
  id,
  type: TYPE[type],
  subType: 0,
  name,
  point,
  target,
  recordType: ETaskCount[counts],
  reward: [reward],
  ...more,
});

/**
 * Keeps all numbers in order, so go(3, 1) gives a jump of [3, 1]. Tasks that also need `aux` write
 * the whole object by hand, because a tuple has room for just one.
 */
const go = (...jump: number[]): Partial<OftenTaskRow> => ({ jump });

/**
 * Ids 10 to 15 belong to the weekly tasks, which is why the last one here continues at 16. The
 * points add up to 110.
 */
const daily: Task[] = [
  [1, '登录游戏', 'logins', 1, 10, [1, 50]],
  [2, '游玩清场挑战2次', 'dailyClear', 2, 20, [1, 50], go(8)],
  [3, '游玩主线关卡1次', 'stageRuns', 1, 20, [4, 1], go(GO.fight)],
  [4, '消耗50点体力', 'stamina', 50, 20, [4, 1]],
  [5, '招募伙伴3次', 'recruits', 3, 10, [1, 50], go(GO.tavern)],
  [6, '升级1次训练营', 'training', 1, 10, [3, 200], go(11)],
  [7, '游玩每日挑战1次', 'dailyChallenge', 1, 10, [1, 50], go(10)],
  [16, '挑战无尽试炼1次', 'tower', 1, 10, [12, 1], go(12)],
];

/**
 * The points add up to 130. Going by the names, the targets count over the week and not per day.
 */
const weekly: Task[] = [
  [10, '累计登录5天', 'logins', 5, 30, [1, 200]],
  [11, '招募伙伴80次', 'recruits', 80, 10, [1, 200], go(GO.tavern)],
  [12, '每日商店购买3次', 'shopping', 3, 20, [1, 100], go(3, 1)],
  [13, '消耗600点体力', 'stamina', 600, 30, [3, 500]],
  [14, '完成探险40次', 'explorations', 40, 20, [15, 20], go(27)],
  [15, '参与段位赛7次', 'rankedMatches', 7, 20, [1, 200], go(26)],
];

/** Goals of a new player's first seven days. The economy is balanced to this pace. */
const newPlayer: Task[][] = [
  [
    [20, '登录游戏1天', 'logins', 1, 10, [1, 50]],
    [21, '消耗150体力', 'stamina', 150, 10, [1, 50]],
    [22, '任意一名伙伴达到10级', 'heroLevel', 1, 10, [1, 50], { aux: [10, 0], jump: [GO.heroes] }],
    [23, '升级训练营25次', 'training', 25, 10, [3, 80], go(11)],
    [24, '招募伙伴30次', 'recruits', 30, 20, [2, 10], go(GO.tavern)],
    [25, '玩家等级达到15级', 'playerLevel', 15, 20, [1, 100]],
    [26, '通关主线第15章', 'chapter', 15, 20, [1, 50], go(GO.fight)],
    [27, '击杀怪物550只', 'kills', 550, 10, [102001, 1800]],
  ],
  [
    [28, '登录游戏2天', 'logins', 2, 10, [1, 50]],
    [29, '消耗380体力', 'stamina', 380, 10, [1, 50]],
    [30, '招募伙伴60次', 'recruits', 60, 20, [2, 10], go(GO.tavern)],
    [31, '通关无尽试炼第20层', 'towerFloor', 20, 20, [12, 2], go(12)],
    [32, '完成4次清场挑战', 'dailyClear', 4, 20, [6, 10], go(8)],
    [33, '玩家等级达到18级', 'playerLevel', 18, 20, [1, 50]],
    [34, '通关主线第20章', 'chapter', 20, 20, [1, 50], go(GO.fight)],
    [35, '击杀怪物1500只', 'kills', 1500, 10, [102001, 3600]],
    [71, '完成普通探险10次', 'explorations', 10, 10, [14, 30], { aux: [1, 4], jump: [27] }],
  ],
  [
    [36, '登录游戏3天', 'logins', 3, 10, [1, 50]],
    [37, '消耗600体力', 'stamina', 600, 10, [1, 50]],
    [38, '祭坛达到2阶', 'altarRank', 2, 10, [1, 50], go(14)],
    [39, '玩家等级达到22级', 'playerLevel', 22, 10, [1, 50]],
    [40, '通关主线第25章', 'chapter', 25, 10, [1, 50], go(GO.fight)],
    [41, '招募伙伴100次', 'recruits', 100, 20, [2, 10], go(GO.tavern)],
    [42, '完成4次每日挑战', 'dailyChallenge', 4, 20, [102001, 5400], go(10)],
    [74, '参与段位赛2次', 'rankedMatches', 2, 20, [1, 50], go(26)],
  ],
  [
    [43, '登录游戏4天', 'logins', 4, 10, [1, 50]],
    [44, '消耗850体力', 'stamina', 850, 20, [1, 50]],
    [45, '玩家等级达到24级', 'playerLevel', 24, 30, [1, 50]],
    [46, '招募伙伴150次', 'recruits', 150, 20, [2, 10], go(GO.tavern)],
    [47, '通关无尽试炼第40层', 'towerFloor', 40, 20, [12, 2], go(12)],
    [48, '召唤守护灵5次', 'summons', 5, 20, [9, 1], go(14, 1)],
    [49, '击杀怪物3000只', 'kills', 3000, 20, [102001, 7200]],
    [72, '完成普通探险40次', 'explorations', 40, 10, [15, 20], { aux: [1, 4], jump: [27] }],
  ],
  [
    [50, '登录游戏5天', 'logins', 5, 10, [1, 50]],
    [51, '消耗1100体力', 'stamina', 1100, 20, [1, 100]],
    [52, '玩家等级达到26级', 'playerLevel', 26, 20, [102001, 9000]],
    [53, '通关主线第28章', 'chapter', 28, 30, [4, 1], go(GO.fight)],
    [54, '招募伙伴200次', 'recruits', 200, 20, [2, 10], go(GO.tavern)],
    [55, '升级训练营60次', 'training', 60, 20, [3, 240], go(11)],
    [56, '完成10次清场挑战', 'dailyClear', 10, 20, [1, 50], go(8)],
    [75, '参与段位赛6次', 'rankedMatches', 6, 20, [13, 1], go(26)],
  ],
  [
    [57, '登录游戏6天', 'logins', 6, 10, [1, 100]],
    [58, '消耗1300体力', 'stamina', 1300, 20, [1, 50]],
    [59, '玩家等级达到28级', 'playerLevel', 28, 20, [4, 1]],
    [60, '招募伙伴250次', 'recruits', 250, 20, [2, 10], go(GO.tavern)],
    [61, '通关无尽试炼第80层', 'towerFloor', 80, 20, [12, 2], go(12)],
    [62, '任意两名伙伴达到35级', 'heroLevel', 2, 20, [1, 50], { aux: [35, 0], jump: [GO.heroes] }],
    [63, '击杀怪物4500只', 'kills', 4500, 20, [102001, 14400]],
    [73, '完成精英探险2次', 'explorations', 2, 10, [16, 15], { aux: [2, 5], jump: [27] }],
  ],
  [
    [64, '登录游戏7天', 'logins', 7, 10, [1, 200]],
    [65, '消耗1500体力', 'stamina', 1500, 20, [1, 100]],
    [66, '玩家等级达到30级', 'playerLevel', 30, 20, [4, 2]],
    [67, '通关主线第30章', 'chapter', 30, 20, [102002, 5], go(GO.fight)],
    [68, '招募伙伴300次', 'recruits', 300, 20, [2, 10], go(GO.tavern)],
    [69, '召唤守护灵15次', 'summons', 15, 20, [9, 1], go(14, 1)],
    [70, '完成8次每日挑战', 'dailyChallenge', 8, 20, [102001, 18000], go(10)],
    [76, '参与段位赛8次', 'rankedMatches', 8, 20, [13, 1], go(26)],
  ],
];

/** A growth fund: one list of steps per round, with targets rising from the first to the last. */
interface Fund {
  /**
   * Must be the id of a row in the shop table. Without a match the budget falls to 0 instead of
   * raising an error.
   */
  shopId: number;
  /**
   * Used only for targets above 0; a step with target 0 gets a fixed text saying that it can be
   * claimed at once.
   */
  name: (target: number) => string;
  counts: keyof typeof ETaskCount;
  /**
   * Each window is a complete run from `first` to `last` with its own ids. The count must be at
   * least 2, because the spacing is divided by count - 1, and the id ranges of two windows must
   * not overlap.
   */
  windows: [firstId: number, count: number][];
  first: number;
  last: number;
  /** Targets are rounded to multiples of this. */
  unit: number;
  /** The item of the free track, and the item that the paid track gives besides diamonds. */
  free: number;
  paid: number;
}

/**
 * The position sets the `subType`, from 1 for stamina to 4 for chapters, so reordering the funds
 * would change which steps belong to which fund.
 */
const funds: Fund[] = [
  {
    shopId: 27,
    name: (target) => `累计消耗${target}点体力`,
    counts: 'stamina',
    windows: [
      [11001, 50],
      [11051, 50],
    ],
    first: 10,
    last: 1500,
    unit: 10,
    free: 1,
    paid: 102001,
  },
  {
    shopId: 28,
    name: (target) => `累计招募伙伴${target}次`,
    counts: 'recruits',
    windows: [
      [12001, 30],
      [12051, 30],
      [12100, 32],
    ],
    first: 0,
    last: 290,
    unit: 5,
    free: 1,
    paid: 200006,
  },
  {
    shopId: 29,
    name: (target) => `玩家等级达到${target}级`,
    counts: 'playerLevel',
    windows: [[13001, 24]],
    first: 8,
    last: 100,
    unit: 1,
    free: 3,
    paid: 102002,
  },
  {
    shopId: 30,
    name: (target) => `通关主线第${target}章`,
    counts: 'chapter',
    windows: [[14001, 31]],
    first: 0,
    last: 70,
    unit: 1,
    free: 102001,
    paid: 4,
  },
];

/** The paid track is worth the pass's price times its advertised rebate, and the free track a twentieth of that. */
function fundSteps(fund: Fund, subType: number): OftenTaskRow[] {
  // Both lookups below fall back to 0 when the pass is not found.
  const pass = ShopItem.rows.find((row) => row.id === fund.shopId);
  // `discount` is a percentage: a price of 30 with 500 gives 30 × 10 × 500 / 100 = 1500, the worth
  // of one whole window.
  const total = ((pass?.price ?? 0) * 10 * (pass?.discount ?? 0)) / 100;
  // The budget is divided by the window's own count, so each window pays out the full total, and a
  // fund with two windows pays it twice. Within a window every step gets the same budget, whatever
  // its target.
  return fund.windows.flatMap(([firstId, count]) =>
    Array.from({ length: count }, (_, i): OftenTaskRow => {
      // Spreads the targets evenly and then rounds them. For stamina, the second of 50 steps is 10
      // + 1490 / 49 ≈ 40.4, rounded to 40, and the last is exactly 1500. If `unit` were larger
      // than the spacing, neighboring steps could get the same target.
      const target = fund.unit * Math.round((fund.first + ((fund.last - fund.first) * i) / (count - 1)) / fund.unit);
      return {
        id: firstId + i,
        type: TYPE.fund,
        subType,
        name: target > 0 ? fund.name(target) : '开始即可领取',
        point: 0,
        target,
        recordType: ETaskCount[fund.counts],
        reward: pack(total / count / 20, fund.free),
        buyReward: pack(total / count, 2, fund.paid),
      };
    }),
  );
}

/** The daily rebate. Its second reward is the `common` item, and on every third day the `rare` one. */
const rebate = (firstId: number, [common, rare]: [number, number]): OftenTaskRow[] =>
  Array.from({ length: 15 }, (_, i) => ({
    id: firstId + i,
    type: TYPE.rebate,
    subType: 0,
    name: `累计充值${i + 1}天`,
    point: 0,
    target: 30,
    recordType: ETaskCount.rechargeDays,
    day: i + 1,
    reward: [
      [2, 50],
      i % 3 === 2 ? [rare, 50 + 25 * Math.floor(i / 3)] : [common, 20 + 10 * (i % 3)],
      [1, 100 * (i + 1)],
      [102001, 6000 + 1500 * i],
    ],
  }));

/** The ball's tasks repeat every day with a higher target. */
type BallTask = [
  name: string,
  counts: keyof typeof ETaskCount,
  first: number,
  more: number,
  point: number,
  jump?: number[],
];
/**
 * The # marks where the day's target goes. The two numbers after the counter are the target on day
 * 1 and the increase per day. Positions become part of the ids, so add new tasks at the end.
 */
const ballTasks: BallTask[] = [
  ['登录游戏#天', 'logins', 1, 1, 10],
  ['累计消耗#点体力', 'stamina', 100, 150, 10],
  ['累计招募伙伴#次', 'recruits', 10, 15, 10, [GO.tavern]],
  ['累计升级伙伴#次', 'heroUpgrades', 3, 4, 10, [GO.heroes]],
  ['累计击杀怪物#只', 'kills', 300, 400, 10],
  ['完成清场挑战#次', 'dailyClear', 2, 2, 10, [8]],
  ['累计获得舞会纪念币#个', 'eventCoins', 500, 1500, 15],
];
/**
 * The id combines day and position: the second task of day 3 is 60000 + 300 + 2 = 60302. This
 * leaves room for 99 tasks per day.
 */
const ballDays = [1, 2, 3, 4, 5, 6, 7].flatMap((day) =>
  ballTasks.map(([name, counts, first, more, point, jump], i): OftenTaskRow => {
    // Day 1 uses `first` unchanged. The stamina task rises from 100 to 100 + 150 × 6 = 1000 on day
    // 7.
    const target = first + more * (day - 1);
    // The task that counts commemorative coins is marked as special and pays three tickets instead
    // of one. The points are also handed out as item 10003, so `point` and that reward stay equal.
    return {
      id: 60000 + 100 * day + i + 1,
      type: TYPE.activity,
      subType: BALL,
      day,
      name: name.replace('#', `${target}`),
      point,
      target,
      recordType: ETaskCount[counts],
      special: counts === 'eventCoins' ? 1 : 0,
      reward: [
        [TICKET, counts === 'eventCoins' ? 3 : 1],
        [10003, point],
      ],
      jump: jump ?? [],
    };
  }),
);

/** Number of steps of the ball's pass. The charm needed per step rises slowly. */
const PASS_STEPS = 40;
/**
 * Pairs of step number and charm, between which `interpolate` fills in the rest. The last step
 * number must agree with PASS_STEPS, so change both together.
 */
const CHARM = [
  [1, 100],
  [10, 2000],
  [40, 15000],
] as const;
/**
 * Steps have no counter of their own, hence `none`; their names state the charm that is needed.
 * Ids run from 70001 to 70040.
 */
const passSteps = Array.from({ length: PASS_STEPS }, (_, i): OftenTaskRow => {
  // Rounding to multiples of 50 keeps the thresholds readable. `i + 1` is used because CHARM
  // counts steps from 1.
  const target = Math.round(interpolate(CHARM, i + 1) / 50) * 50;
  // The free budget grows from 20 to 98 and the paid one from 400 to 1180. Every fifth step gives
  // a ticket on the free track, and the paid track alternates between items 200007 and 102002,
  // starting with 200007.
  return {
    id: 70001 + i,
    type: TYPE.battlePass,
    subType: BALL,
    name: `魅力值达到${target}`,
    point: 0,
    target,
    recordType: ETaskCount.none,
    reward: pack(20 + 2 * i, i % 5 === 4 ? TICKET : 102001),
    buyReward: pack(400 + 20 * i, 2, i % 2 ? 102002 : 200007),
  };
});

/**
 * The order of the groups has no effect on ids, which are fixed above. New player tasks get their
 * day from the position of their inner list. The two rebates cover 1001 to 1015 and 1030 to 1044,
 * so the first could grow to 29 days before reaching the second.
 */
export default table<OftenTaskRow>('id', [
  ...daily.map((one) => task('daily', one)),
  ...weekly.map((one) => task('weekly', one)),
  ...newPlayer.flatMap((tasks, i) => tasks.map((one) => ({ ...task('newPlayer', one), day: i + 1 }))),
  ...funds.flatMap((fund, i) => fundSteps(fund, i + 1)),
  ...rebate(1001, [103010, 103022]),
  ...rebate(1030, [200006, 200007]),
  ...ballDays,
  ...passSteps,
]);
