/*
 * Builds the table of all items by joining fixed entries with ones derived from the hero, beast,
 * box, fashion and title tables. Derived items take their ids from those tables, so a new hero or
 * box gets its item without a change here. Everything passes through `item`, which fills in the
 * type number, bag flag and sort position, and treasure maps are generated for each combination of
 * quality, slot and level.
 */
import type { ItemRow } from '#shell/tables/ItemJson';
import { table } from '../../../tools/assets/table.ts';
import { EQUIPMENT_LEVELS, SLOTS } from './_equipment.ts';
import Box from './Box.ts';
import Fashion from './Fashion.ts';
import Hero from './Hero.ts';
import MythicalBeast from './MythicalBeast.ts';
import Title from './Title.ts';

/**
 * Numbers written to the `type` column. Code in this table refers to them by key only.
 */
const KIND = {
  currency: 1,
  heroMaterial: 2,
  heroPart: 3,
  material: 4,
  box: 5,
  beastPart: 6,
  points: 10,
  gem: 11,
  fashion: 13,
  fashionStar: 14,
  title: 15,
  map: 16,
  ticket: 101,
  coin: 102,
  score: 103,
};
type Kind = keyof typeof KIND;

/** Items that sort first in reward lists, in this order. All others follow by quality. */
const SORT_ORDER = [2, 1, 5, 6, 11, 3, 4, 102001, 102002, 7, 8, 9, 12, 13, 14, 15, 16, 17, 19];

/**
 * Sets `sort` only for ids in SORT_ORDER, counting from 1: id 2 gets 1 and id 102001 gets 8. Other
 * rows have no `sort` at all. `more` is spread last, so it can replace any default; `hiddenItem`
 * sets its flag after that and therefore wins even over `more`.
 */
const item = (
  id: number,
  kind: Kind,
  quality: number,
  name: string,
  instruction: string,
  more: Partial<ItemRow> = {},
): ItemRow => ({
  id,
  name,
  type: KIND[kind],
  instruction,
  quality,
  isBag: 1,
  ...(SORT_ORDER.includes(id) ? { sort: SORT_ORDER.indexOf(id) + 1 } : {}),
  ...more,
});

/** An item that has a count but is not shown in the bag. */
const hiddenItem = (...args: Parameters<typeof item>): ItemRow => ({ ...item(...args), isBag: 0 });

/** Quality of each title item, in tier order. */
const TITLE_QUALITY = [1, 1, 2, 2, 3, 3, 4, 1, 2, 3, 3, 3, 4, 4];
/**
 * Indexed directly by quality. Maps start at quality 2, so the first two places are only padding.
 */
const MAP_NAMES = ['', '', '普通', '精英', '大师'];

/**
 * The id encodes quality, slot and level: quality 3, the first slot and level 30 give 600000 +
 * 20000 + 100 + 3 = 620103. Levels must be multiples of ten below 1000, or ids become fractional
 * or run into the next slot.
 */
const maps = [2, 3, 4].flatMap((quality) =>
  SLOTS.flatMap(({ type, name }, slot) =>
    EQUIPMENT_LEVELS.map((level) =>
      item(
        600000 + 10000 * (quality - 1) + 100 * (slot + 1) + level / 10,
        'map',
        quality,
        `${level}级${MAP_NAMES[quality]}藏宝图`,
        `图上画了个叉，那里埋着${level}级的${name}`,
        { special: level, special2: type },
      ),
    ),
  ),
);

/**
 * Titles get their quality by position, so TITLE_QUALITY must follow the order of the title rows;
 * a title beyond its end gets quality 1. Shards point back to their hero or beast through
 * `special`.
 */
export default table<ItemRow>('id', [
  hiddenItem(1, 'currency', 2, '金币', '响当当的硬通货，酒馆老板只认这个'),
  hiddenItem(2, 'currency', 3, '绿钻', '绿得发亮，什么都能换'),
  item(3, 'currency', 2, '蓝矿石', '训练营的燃料，捏一块就有力气'),
  item(4, 'material', 3, '晶核', '用来领悟训练营的特殊天赋'),
  hiddenItem(5, 'currency', 2, '经验', '打过的架都算数'),
  hiddenItem(6, 'currency', 2, '体力', '没有它，勇者只想躺着'),
  item(7, 'material', 2, '灵石', '祭坛升级所需，守护灵拿它当零食'),
  item(8, 'material', 3, '星辉灵石', '祭坛升阶所需，夜里会自己发光'),
  item(9, 'material', 3, '召唤券', '撕开它，看看哪只守护灵闻声而来'),
  hiddenItem(10, 'points', 2, '新手活跃度', '完成新手任务获得，攒够了开宝箱'),
  hiddenItem(11, 'currency', 2, '战勋', '打开章节宝箱获得，攒够了领大宝箱'),
  hiddenItem(12, 'material', 3, '试炼券', '进入无尽试炼的门票，会慢慢恢复'),
  item(13, 'material', 3, '段位赛入场券', '凭票入场，对号挨打'),
  item(14, 'gem', 2, '普通寻宝石', '派队伍去普通探险时消耗'),
  item(15, 'gem', 3, '精英寻宝石', '派队伍去精英探险时消耗'),
  item(16, 'gem', 4, '大师寻宝石', '派队伍去大师探险时消耗'),
  item(17, 'material', 2, '探险加速券', '可减少探险等待时间5分钟'),
  hiddenItem(19, 'currency', 2, '声望经验', '探险家的名声，越传越响'),
  item(10001, 'ticket', 3, '舞会入场券', '庆典舞会上，一张票戳破一个气球', { exchanges: [[1, 100]] }),
  item(10002, 'coin', 3, '舞会纪念币', '在舞会的兑换商店使用，过期作废', { exchanges: [[1, 1]] }),
  hiddenItem(10003, 'score', 2, '舞会假面', '完成七日挑战获得，攒够了开宝箱'),
  hiddenItem(10004, 'score', 2, '魅力值', '舞池里的回头率'),
  item(10005, 'ticket', 3, '幸运钥匙', '转动幸运转盘，手气好不好就看它', { exchanges: [[1, 100]] }),
  item(102001, 'heroMaterial', 2, '松果', '伙伴升级的口粮，咔嚓咔嚓'),
  item(102002, 'heroMaterial', 3, '升星石', '伙伴升星所需，每颗都许过愿'),
  ...Hero.rows.map((hero) =>
    item(
      hero.partId,
      'heroPart',
      hero.quality,
      `${hero.name}碎片`,
      `集齐后招募${hero.occName}·${hero.name}，也用于升级`,
      {
        special: hero.id,
      },
    ),
  ),
  ...MythicalBeast.rows.map((beast) =>
    item(beast.partId, 'beastPart', beast.quality, `${beast.name}碎片`, `集齐30个合成守护灵${beast.name}，也用于升级`, {
      special: beast.id,
    }),
  ),
  hiddenItem(110001, 'points', 2, '日常活跃度', '完成每日任务获得，每天清零'),
  hiddenItem(110002, 'points', 2, '周常活跃度', '完成每周任务获得，每周清零'),
  item(120001, 'material', 4, '1元代金券', '购买商品时抵扣1元'),
  ...Box.rows.map((box) => item(box.id, 'box', box.quality, box.name, box.instruction)),
  item(430000, 'fashionStar', 3, '传说时装升星道具', '任意传说时装升星时都能使用'),
  ...Fashion.rows.map((fashion) =>
    item(fashion.itemId, 'fashion', fashion.quality, fashion.name, `解锁时装“${fashion.name}”，重复获得可用于升星`),
  ),
  ...Title.rows.map((title, i) =>
    hiddenItem(title.id, 'title', TITLE_QUALITY[i] ?? 1, title.name, title.desc, { exchanges: [[2, 50]] }),
  ),
  ...maps,
]);
