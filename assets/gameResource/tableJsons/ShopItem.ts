/*
 * Assembles the goods of the shop, from daily items and diamond purchases to timed gifts, event
 * packs and funds. Small builders fill in what a group has in common and pass through `goods`,
 * which lets the caller's extra columns override the defaults. Prices or contents come from item
 * values in several groups, through worthOf and pack, so a change of an item's worth moves them
 * too. Ids are either written out or counted up from a first id, and the ranges lie close
 * together, so a longer price list can run into a neighbour's ids.
 */
import { EItemID } from '#shell/data/ItemConst';
import { DAY } from '#shell/rules/durations';
import type { ItemCount } from '#shell/tables/ItemCount';
import type { ShopItemRow } from '#shell/tables/ShopItemJson';
import { table } from '../../../tools/assets/table.ts';
import { pack, worthOf } from './_worth.ts';

/**
 * The numbers written to shop_type. Builders take the key, not the number, so a misspelt kind
 * fails type checking.
 */
const KIND = {
  daily: 1,
  diamonds: 2,
  card: 3,
  firstCharge: 4,
  cumulative: 5,
  heroGift: 6,
  starter: 7,
  beastVoucher: 8,
  fund: 9,
  dailyGift: 10,
  weeklyGift: 11,
  heroGift2: 12,
  altarGift: 13,
  chapterGift: 14,
  activityGift: 15,
  battlePass: 16,
  levelGift: 17,
  levelGift2: 18,
  heroLevelGift: 19,
  heroLevelGift2: 20,
};
/**
 * Currency codes, which also decide the unit of `price`: 30 is thirty yuan with YUAN but thirty
 * diamonds with DIAMONDS.
 */
const [FREE, YUAN, DIAMONDS] = [0, 1, 2];
const { WuhuiVoucher: TICKET } = EItemID;

type More = Partial<ShopItemRow>;

/**
 * The common base of the rows: the other builders end here, and one-off goods call it directly.
 */
function goods(
  id: number,
  kind: keyof typeof KIND,
  name: string,
  currency: number,
  price: number,
  more: More,
): ShopItemRow {
  // `more` is spread last, so it wins over the fixed columns. That is how a row replaces the
  // default limit of 1, for example with 0 for diamond purchases.
  return { id, name, shop_type: KIND[kind], currency, price, limit: 1, ...more };
}

/** Goods of the daily shop, priced in diamonds at half their value. */
const daily = (
  id: number,
  name: string,
  item_id: number,
  item_num: number,
  limit: number,
  more: More = {},
): ShopItemRow =>
  goods(id, 'daily', name, DIAMONDS, Math.max(1, Math.round((item_num * worthOf(item_id)) / 2)), {
    item_id,
    item_num,
    limit,
    discount: 50,
    ...more,
  });
/**
 * The first number tells the kind of condition: 2 goes with a player level here, while the chapter
 * gifts below use 1 with a chapter.
 */
const fromLevel = (level: number): More => ({ unlockArr: [[2, level]] });

/**
 * `first_gift` repeats the purchased amount, while `gift` is the separate bonus. For 30 yuan the
 * row holds item_num 300, first_gift 300 and gift 30.
 */
const diamonds = (id: number, name: string, price: number, item_num: number, gift: number): ShopItemRow =>
  goods(id, 'diamonds', name, YUAN, price, {
    item_id: 2,
    item_num,
    limit: 0,
    first_gift: item_num,
    gift,
    jump: [3, 2],
  });

/** A real-money pack: diamonds worth its price, and the same value in each other item. */
const yuanPack = (price: number, ...items: number[]): ItemCount[] => [
  [2, 10 * price],
  ...pack(10 * price * items.length, ...items),
];

/** The gifts of one round: the first is free, and the others rise in price. */
function round(
  firstId: number,
  kind: 'starter' | 'dailyGift' | 'weeklyGift',
  name: string,
  prices: number[],
  items: number[],
) {
  return prices.map((price, i) => {
    // Takes two neighbouring items and wraps at the end of the list. With the six starter items, i
    // = 5 gives 9 and 102001, and i = 6 starts over with 102001 and 3. The fallbacks matter only
    // for an empty list, but indexed access may need them for its type.
    const others = [items[i % items.length] ?? 1, items[(i + 1) % items.length] ?? 3];
    // The free gift is chosen by a price of 0, not by position, so a 0 later in the list would
    // produce another free one.
    return price
      ? goods(firstId + i, kind, `${price}元${name}`, YUAN, price, {
          buy_items: yuanPack(price, ...others),
          ad_times: 0,
        })
      : goods(firstId + i, kind, `免费${name}`, FREE, 0, {
          free_times: 1,
          ad_times: 0,
          buy_items: pack(30, 2, ...others),
        });
  });
}

/** A limited gift. Buying one with `next` offers the following one. */
const limited = (
  id: number,
  kind: keyof typeof KIND,
  name: string,
  price: number,
  buy_items: ItemCount[],
  more: More = {},
): ShopItemRow =>
  goods(id, kind, name, YUAN, price, { expire: DAY, discount: 100 * (buy_items.length + 1), buy_items, ...more });

/**
 * Order matters in these three lists, because `round` pairs each item with the one after it.
 * Moving an entry changes the contents of several gifts.
 */
const STARTER_ITEMS = [102001, 3, 1, 4, 102002, 9];
const DAILY_ITEMS = [102001, 14, 3, 7, 102002];
const WEEKLY_ITEMS = [102002, 15, 9, 4, 16, 8];
/**
 * Shared by two hero gift series, with ids from 301 and from 311. Each gift names the following id
 * in `next` and the fourth ends the chain; the test `i < 3` there assumes exactly four prices.
 */
const HERO_GIFT_PRICES = [30, 68, 98, 128];
/**
 * Keep these even, since the event packs hold price / 2 of two items: 6 yuan gives 3 of each. A
 * repeated price is recognised with indexOf and gets Ⅱ in its name. Discounts and limits depend on
 * the index, so the first 68 has limit 2 and the second limit 1; inserting a price shifts those
 * and the ids after it.
 */
const EVENT_PRICES = [6, 12, 30, 30, 68, 68, 128, 198, 328, 648];

/**
 * Derives the level gifts from their ids alone; name, price, contents and `special` all follow
 * from the level found there.
 */
const levels = (ids: number[], kind: 'levelGift' | 'levelGift2', title: string, price: (level: number) => number) =>
  ids.map((id) => {
    // Drops the last digit, which only keeps the two series apart: 40451 and 40452 both give level
    // 45, and 41001 gives level 100.
    const level = Math.floor((id - 40000) / 10);
    return limited(id, kind, `${level}级${title}`, price(level), yuanPack(price(level), 102001, 3, 102002), {
      special: level,
    });
  });

/**
 * Watch the ids when extending a round. The first starter round has six prices from id 20 and ends
 * at 25, directly before the voucher at 26; a seventh price would reuse that id. Likewise the
 * three from 32 end at 34, just before the next round starts at 35.
 */
export default table<ShopItemRow>('id', [
  goods(1, 'daily', '绿钻', FREE, 0, { item_id: 2, item_num: 10, limit: 2, free_times: 1, ad_times: 1 }),
  goods(2, 'daily', '松果', FREE, 0, { item_id: 102001, item_num: 2000, limit: 3, ad_times: 3 }),
  daily(3, '金币', 1, 200, 5),
  daily(4, '蓝矿石', 3, 500, 5),
  daily(5, '晶核', 4, 2, 2),
  daily(6, '升星石', 102002, 5, 3),
  daily(7, '松果', 102001, 5000, 3),
  daily(31, '召唤券', 9, 2, 3, fromLevel(7)),
  daily(103, '试炼券', 12, 2, 2, fromLevel(7)),
  daily(109, '普通寻宝石', 14, 20, 3, fromLevel(12)),
  daily(110, '精英寻宝石', 15, 15, 3, fromLevel(27)),
  daily(111, '大师寻宝石', 16, 10, 3, fromLevel(37)),
  daily(112, '探险加速券', 17, 10, 3, fromLevel(12)),

  diamonds(8, '零星绿钻', 6, 60, 0),
  diamonds(9, '一把绿钻', 30, 300, 30),
  diamonds(10, '一捧绿钻', 68, 680, 80),
  diamonds(11, '一袋绿钻', 128, 1280, 180),
  diamonds(12, '一桶绿钻', 328, 3280, 600),
  diamonds(13, '整箱绿钻', 648, 6480, 1600),

  goods(10001, 'card', '超值月卡', YUAN, 30, {
    limit: 0,
    special: 30,
    buy_items: [[2, 300]],
    daily_gift: [
      [2, 50],
      [1, 200],
    ],
    privileges: [1, 2, 3, 4],
  }),
  goods(10002, 'card', '至尊月卡', YUAN, 68, {
    limit: 0,
    special: 30,
    buy_items: [[2, 680]],
    daily_gift: [
      [2, 120],
      [200005, 1],
    ],
    privileges: [6, 8, 7, 5],
  }),

  goods(14, 'firstCharge', '首充礼包', YUAN, 6, {
    special: 0,
    giftPack: [
      [
        [103010, 50],
        [102001, 5400],
      ],
      [
        [4, 3],
        [1, 300],
      ],
      [
        [2, 60],
        [1, 300],
      ],
    ],
  }),
  goods(107, 'firstCharge', '高级首充', YUAN, 98, {
    special: 2,
    giftPack: [
      [
        [104008, 30],
        [7, 1000],
      ],
      [
        [9, 10],
        [8, 20],
      ],
      [
        [2, 980],
        [9, 20],
      ],
    ],
  }),
  goods(108, 'firstCharge', '超级首充', YUAN, 198, {
    special: 3,
    giftPack: [
      [
        [200039, 1],
        [14, 250],
      ],
      [
        [200013, 1],
        [15, 100],
      ],
      [
        [102002, 70],
        [200020, 1],
      ],
    ],
  }),
  goods(15, 'cumulative', '超值赠礼', YUAN, 36, {
    daily_gift: [
      [103010, 60],
      [1, 500],
      [102001, 9600],
      [4, 3],
    ],
  }),
  goods(16, 'cumulative', '豪华赠礼', YUAN, 100, {
    daily_gift: [
      [103010, 100],
      [1, 1000],
      [102001, 14400],
      [102002, 15],
    ],
  }),

  ...HERO_GIFT_PRICES.map((price, i) =>
    limited(
      301 + i,
      'heroGift',
      '常驻橙色伙伴限时礼包',
      price,
      i === 0
        ? [
            [2, 300],
            [102001, 7200],
          ]
        : yuanPack(price, 102001),
      { item_num: 2 * price, ...(i < 3 ? { next: 302 + i } : {}) },
    ),
  ),
  limited(19, 'heroGift', '8级礼包', 6, [[102001, 9000]], { item_id: 103007, item_num: 100, privileges: [8] }),
  limited(100, 'heroGift2', '12级礼包', 12, [[102001, 15000]], { item_id: 103013, item_num: 120, privileges: [12] }),
  ...HERO_GIFT_PRICES.map((price, i) =>
    limited(311 + i, 'heroGift2', '限定红色伙伴限时礼包', price, yuanPack(price, 102001, 102002), {
      item_num: price,
      ...(i < 3 ? { next: 312 + i } : {}),
    }),
  ),
  limited(104, 'altarGift', '祭坛解锁礼包', 12, [...yuanPack(12, 7), [9, 10]]), // its page promises ten summons
  limited(105, 'altarGift', '祭坛二阶礼包', 30, yuanPack(30, 7, 8, 9)),
  limited(106, 'altarGift', '祭坛三阶礼包', 68, yuanPack(68, 7, 8, 9)),

  ...round(20, 'starter', '新手礼包', [0, 1, 3, 6, 6, 12], STARTER_ITEMS),
  ...round(32, 'starter', '新手礼包', [18, 30, 68], STARTER_ITEMS),
  ...round(35, 'starter', '进阶礼包', [0, 3, 6, 12, 12, 18, 30, 68, 98], STARTER_ITEMS),
  goods(26, 'beastVoucher', '召唤券', DIAMONDS, worthOf(9), { item_id: 9, item_num: 1, limit: 0 }),

  ...(
    [
      [27, '冒险基金', 98, 1500],
      [28, '招募基金', 68, 2000],
      [29, '等级基金', 128, 2000],
      [30, '关卡基金', 98, 2600],
    ] as const
  ).map(([id, name, price, discount], i) => goods(id, 'fund', name, YUAN, price, { discount, special: i + 1 })),

  ...round(31101, 'dailyGift', '每日礼包', [0, 1, 3, 6, 6, 12, 12, 18, 30, 68], DAILY_ITEMS),
  ...round(31201, 'dailyGift', '每日礼包', [0, 3, 6, 12, 30], DAILY_ITEMS),
  ...round(32101, 'weeklyGift', '每周礼包', [0, 6, 12, 30, 30, 68, 68, 128, 198], WEEKLY_ITEMS),
  ...round(32201, 'weeklyGift', '每周礼包', [0, 6, 12, 30, 30, 68, 68, 128, 198, 328], WEEKLY_ITEMS),

  /** Prices grow by a constant factor from 188 to 10888 diamonds; each gift is worth five times its price. */
  ...Array.from({ length: 14 }, (_, i) => {
    // Fourteen gifts, for chapters 5, 10 and so on up to 70.
    const chapter = 5 * (i + 1);
    // Rounds the geometric curve to whole hundreds and subtracts 12, so prices end in 88. The
    // second step is about 257, which becomes 300 - 12 = 288; the two ends come out at exactly 188
    // and 10888.
    const price = Math.round((188 * (10888 / 188) ** (i / 13)) / 100) * 100 - 12;
    // The third item changes with the chapter: 4 for the first five gifts, up to chapter 25, and
    // 102002 from chapter 30. The first gift packs items for a value of 5 * 188 = 940.
    return goods(20001 + i, 'chapterGift', `第${chapter}章礼包`, DIAMONDS, price, {
      discount: 20,
      buy_items: pack(5 * price, 102001, 3, i < 5 ? 4 : 102002),
      unlockArr: [[1, chapter, 0]],
    });
  }),

  goods(10001001, 'activityGift', '免费舞会礼包', FREE, 0, {
    special: 10001,
    limit: 2,
    free_times: 1,
    ad_times: 1,
    buy_items: [[TICKET, 1]],
  }),
  ...[200, 500].map((price, i) =>
    goods(10001002 + i, 'activityGift', `绿钻舞会礼包${'ⅠⅡ'[i]}`, DIAMONDS, price, {
      special: 10001,
      buy_items: [[TICKET, price / 20], ...pack(price, 102001)],
    }),
  ),
  ...EVENT_PRICES.map((price, i) =>
    goods(
      10001004 + i,
      'activityGift',
      `${price}元舞会礼包${EVENT_PRICES.indexOf(price) < i ? 'Ⅱ' : ''}`,
      YUAN,
      price,
      {
        special: 10001,
        discount: i === 0 ? 1600 : i < 3 ? 1000 : 900,
        limit: i < 5 ? 2 : 1,
        buy_items: [
          [2, 10 * price],
          [TICKET, price / 2],
          [102002, price / 2],
        ],
      },
    ),
  ),

  goods(10002001, 'activityGift', '免费幸运礼包', FREE, 0, {
    special: 10002,
    limit: 2,
    free_times: 1,
    ad_times: 1,
    buy_items: [[10005, 1]],
  }),
  goods(10002002, 'activityGift', '绿钻幸运礼包Ⅰ', DIAMONDS, 60, {
    special: 10002,
    limit: 10,
    buy_items: [[10005, 1]],
  }),
  goods(10002003, 'activityGift', '绿钻幸运礼包Ⅱ', DIAMONDS, 200, {
    special: 10002,
    limit: 0,
    buy_items: [[10005, 1]],
  }),
  ...(
    [
      ['超值幸运礼包', 6, 1600, 3, 3],
      ['精选幸运礼包Ⅰ', 30, 1000, 3, 8],
      ['精选幸运礼包Ⅱ', 68, 900, 3, 16],
      ['进阶幸运礼包Ⅰ', 128, 900, 3, 30],
      ['进阶幸运礼包Ⅱ', 198, 900, 3, 46],
      ['豪华幸运礼包', 328, 900, 3, 76],
      ['尊享幸运礼包', 648, 900, 5, 160],
    ] as const
  ).map(([name, price, discount, limit, keys], i) =>
    goods(10002004 + i, 'activityGift', name, YUAN, price, {
      special: 10002,
      discount,
      limit,
      buy_items: [
        [2, 10 * price],
        [10005, keys],
      ],
    }),
  ),
  goods(10001901, 'battlePass', '舞会手册', YUAN, 98, { special: 10001, discount: 30000 }),

  ...levels(
    [40201, 40251, 40301, 40351, 40401, 40451, 40501, 40601, 40701, 40801, 40901, 41001],
    'levelGift',
    '成长礼包',
    (level) => (level < 50 ? 30 : 68),
  ),
  ...levels([40452, 40502, 40602, 40702, 40802, 40902, 41002], 'levelGift2', '高级成长礼包', (level) =>
    level < 70 ? 128 : 198,
  ),
  /** One for each level at which heroes gain a star. */
  ...[35, 45, 55, 65, 75].flatMap((level, i) => [
    limited(54001 + 2 * i, 'heroLevelGift', `伙伴${level}级礼包`, 30, yuanPack(30, 102002), {
      item_num: 60,
      special: level,
    }),
    limited(54002 + 2 * i, 'heroLevelGift2', `伙伴${level}级豪华礼包`, 98, yuanPack(98, 102002), {
      item_num: 200,
      special: level,
    }),
  ]),
]);
