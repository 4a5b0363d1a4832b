/*
 * Builds the table of boxes, which either draw one of their contents by weight or let the player
 * choose. All rows go through `box`, which splits a list of contents into the separate arrays of a
 * row. The helpers above it fill in the kind of box, the names for a quality, or contents taken
 * from the Hero and MythicalBeast tables. A hero or beast added to those tables thus joins the
 * boxes of its quality without a change here. The order of `boxes` determines the ids.
 */
import type { BoxRow } from '#shell/tables/BoxJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { table } from '../../../tools/assets/table.ts';
import Fashion from './Fashion.ts';
import Hero from './Hero.ts';
import MythicalBeast from './MythicalBeast.ts';

/**
 * Only boxes of the first type get weights; the second type has an empty weight list.
 */
const [BY_CHANCE, BY_CHOICE] = [1, 2];

type Content = [item: number, count: number, weight?: number];
type Box = Omit<BoxRow, 'id'>;

function box(type: number, name: string, instruction: string, quality: number, contents: Content[]): Box {
  // `items`, `weight` and `item_num` are parallel arrays, so entry n of each describes the same
  // content. An item may occur more than once: the first `purse` lists 102002 three times, with
  // counts 3, 6 and 15 and weights 700, 250 and 50. A content without a weight counts as 100,
  // which gives equal chances when none has one. The weights written out in this table add up to
  // 1000 per box.
  return {
    name,
    type,
    instruction,
    quality,
    items: contents.map(([item]) => item),
    weight: type === BY_CHANCE ? contents.map(([, , weight]) => weight ?? 100) : [],
    item_num: contents.map(([, count]) => count),
  };
}

const randomBox = (name: string, instruction: string, quality: number, contents: Content[]): Box =>
  box(BY_CHANCE, name, instruction, quality, contents);
const choice = (name: string, instruction: string, quality: number, contents: ItemCount[]): Box =>
  box(BY_CHOICE, name, instruction, quality, contents);

/**
 * The index is the quality, from 1 to 4. Index 0 only fills the gap.
 */
const QUALITIES = ['', '优秀', '史诗', '传说', '神话'];
/** A whole beast counts as this many of its shards. */
const SHARDS_PER_BEAST = 30;

const heroes = (quality: number): ItemCount[] =>
  Hero.rows.filter((hero) => hero.quality === quality).map((hero) => [hero.partId, 1]);
/**
 * The item is the shard of the beast, not the beast itself, so the count has to be that of a whole
 * beast.
 */
const beasts = (quality: number): ItemCount[] =>
  MythicalBeast.rows.filter((beast) => beast.quality === quality).map((beast) => [beast.partId, SHARDS_PER_BEAST]);

const heroChoice = (quality: number): Box =>
  choice(`${QUALITIES[quality]}伙伴自选卡`, `挑一位${QUALITIES[quality]}伙伴，获得TA的碎片`, quality, heroes(quality));
const randomHeroBox = (quality: number): Box =>
  randomBox(`${QUALITIES[quality]}伙伴随机卡`, `随机获得一位${QUALITIES[quality]}伙伴的碎片`, quality, heroes(quality));
const beastChoice = (quality: number): Box =>
  choice(`${QUALITIES[quality]}守护灵自选蛋`, `挑一只${QUALITIES[quality]}守护灵孵出来`, quality, beasts(quality));
const randomBeastBox = (quality: number): Box =>
  randomBox(
    `${QUALITIES[quality]}守护灵随机蛋`,
    `里面有动静，是哪只${QUALITIES[quality]}守护灵呢`,
    quality,
    beasts(quality),
  );

/** A box of treasure maps of the given level, one kind per equipment slot. */
const mapCase = (level: number): Box =>
  randomBox(
    `${level}级藏宝图匣`,
    `随机获得一张${level}级的普通藏宝图`,
    2,
    [1, 2, 3, 4, 5, 6].map((slot) => [610000 + 100 * slot + level / 10, 1]),
  );

/** A random box that gives `least` of an item (70 %), twice that (25 %) or five times that (5 %). */
const purse = (name: string, instruction: string, quality: number, item: number, least: number): Box =>
  randomBox(name, instruction, quality, [
    [item, least, 700],
    [item, 2 * least, 250],
    [item, 5 * least, 50],
  ]);

/**
 * Add new boxes at the end, because an id is 200001 plus the index. The sixth and seventh entries
 * are 200006 and 200007, which DanceDraw.ts gives out as prizes, and DailyStage.ts puts 200008,
 * 200009 and 200012 into its chests.
 */
const boxes: Box[] = [
  randomBox('木头宝箱', '森林里捡的，晃一晃有声音', 1, [
    [1, 50, 500],
    [102001, 500, 300],
    [3, 50, 200],
  ]),
  randomBox('白银宝箱', '锁是银的，钥匙就挂在锁上', 2, [
    [1, 150, 400],
    [102001, 1500, 300],
    [3, 150, 200],
    [4, 1, 100],
  ]),
  choice('补给自选箱', '金币、绿钻、蓝矿石，任选一样', 3, [
    [1, 200],
    [2, 30],
    [3, 200],
  ]),
  randomBox('黄金宝箱', '亮得晃眼，打开更亮', 3, [
    [1, 500, 400],
    [2, 50, 200],
    [3, 500, 200],
    [4, 3, 100],
    [102002, 3, 100],
  ]),
  randomBox('月卡惊喜箱', '每天一箱，每箱都不太一样', 4, [
    [102001, 5000, 300],
    [3, 300, 300],
    [4, 2, 200],
    [102002, 3, 150],
    [9, 1, 50],
  ]),
  heroChoice(3),
  heroChoice(4),
  randomHeroBox(2),
  randomHeroBox(3),
  randomHeroBox(1),
  heroChoice(2),
  randomHeroBox(4),
  beastChoice(3),
  randomBeastBox(2),
  randomBeastBox(3),
  randomBeastBox(4),
  choice('寻宝石自选箱', '三种寻宝石，任选一种', 3, [
    [14, 60],
    [15, 30],
    [16, 12],
  ]),
  purse('升星石袋', '沉甸甸的，像装了一袋星星', 3, 102002, 3),
  purse('召唤券信封', '信封上写着“请召唤我”', 3, 9, 1),
  beastChoice(4),
  ...[10, 20, 30, 40, 50, 60, 70, 80, 90, 100].map(mapCase),
  purse('松果小袋', '松鼠过冬剩下的', 1, 102001, 1000),
  purse('松果大袋', '松鼠搬家忘带的', 2, 102001, 3000),
  purse('松果箱', '一家子松鼠正在报案', 3, 102001, 10000),
  purse('蓝矿石袋', '挖矿的大叔说不够再来', 2, 3, 200),
  purse('晶核匣', '打开时会发出好听的“叮”', 3, 4, 2),
  purse('绿钻荷包', '绣着一只数钱的青蛙', 3, 2, 30),
  purse('灵石袋', '守护灵最爱的零食', 2, 7, 200),
  purse('勇者便当', '两荤一素，吃完还能再战', 2, 6, 10),
  choice(
    '自选传说时装',
    '四套时装，今天想当谁',
    4,
    Fashion.rows.map((fashion) => [fashion.itemId, 1]),
  ),
  choice('时装缝纫包', '升星、换新，随你安排', 3, [
    [430000, 1],
    [102002, 50],
  ]),
];

/** A box has the same id as its item. */
export default table<BoxRow>(
  'id',
  boxes.map((row, i) => ({ id: 200001 + i, ...row })),
);
