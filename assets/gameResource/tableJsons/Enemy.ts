/*
 * Builds the enemy table, with one row for each monster and boss. Entries go through `monster`,
 * which fills in the defaults and works out the frame ids from the rows of HomeScene.ts. `boss`
 * wraps `monster` and sets the boss flag, while `weakTo` makes a fragment that is passed in as the
 * last argument. That argument is spread over the defaults, so an entry states only what differs.
 */
import type { EnemyRow } from '#shell/tables/EnemyJson';
import { table } from '../../../tools/assets/table.ts';
import HomeScene from './HomeScene.ts';

/**
 * The order counts, because `monster` unpacks the three values by position: how it moves, how it
 * attacks, then its special trait.
 */
type Kind = [EnemyRow['moveType'], EnemyRow['attackType'], EnemyRow['specialType']];

const walker: Kind = ['walk', 'melee', 'normal'];
const shooter: Kind = ['walk', 'archer', 'normal'];

/** `hp` and `attack` are percentages of the floor's base values. */
function monster(
  id: number,
  name: string,
  desc: string,
  hp: number,
  attack: number,
  [moveType, attackType, specialType]: Kind,
  more: Partial<EnemyRow> = {},
): EnemyRow {
  // Each scene may have a column such as `enemy5` that holds the look of enemy 5 there. A scene
  // without that column counts as look 1, so every enemy gets a frame id as long as there is at
  // least one scene.
  const looks = HomeScene.rows.map((scene) => scene[`enemy${id}`] ?? 1);
  // The set drops repeated looks and keeps the order of first use: looks 1, 2, 1 of enemy 5 give
  // `5_1` and `5_2`. `more` is spread last, so a `mult_spe` or `bodyFlag` in it replaces the empty
  // default.
  return {
    id,
    name,
    desc,
    mult_hp: hp,
    mult_att: attack,
    isBoss: 0,
    moveType,
    attackType,
    specialType,
    mult_spe: [],
    bodyFlag: [],
    frameIds: [...new Set(looks)].map((look) => `${id}_${look}`),
    ...more,
  };
}

/**
 * The flag comes after the spread, so it wins over the 0 set by `monster`.
 */
const boss = (...args: Parameters<typeof monster>): EnemyRow => ({ ...monster(...args), isBoss: 1 });

/** Takes double damage from one element and none from the other. */
const weakTo = (weak: 'Ice' | 'Fire' | 'Wind' | 'Lightning', perMille = 2000): Pick<EnemyRow, 'bodyFlag'> => {
  // The elements form two opposing pairs, Ice with Fire and Wind with Lightning, and the lookup
  // works in both directions.
  const immune = { Ice: 'Fire', Fire: 'Ice', Wind: 'Lightning', Lightning: 'Wind' } as const;
  // Damage factors are per mille: `weakTo('Ice', 1500)` gives one and a half times the damage from
  // Ice and 0 from Fire.
  return {
    bodyFlag: [
      [weak, perMille],
      [immune[weak], 0],
    ],
  };
};

/**
 * Rows are grouped by kind, not sorted by id, which is why 55 and 56 follow 14.
 * EndlessTowerFormation.ts names these ids as plain numbers, so a changed id must be changed there
 * too. Some descriptions repeat a number from the row, such as the 20% less damage beside
 * `mult_spe: [80]` of boss 12, and the two must stay in step.
 */
export default table<EnemyRow>('id', [
  monster(1, '呸呸仙人掌', '隔得老远也要呸你一脸刺', 80, 35, ['walk', 'archerRange', 'normal']),
  boss(2, '仙人掌大王', '据说它的拥抱无人生还', 80, 35, ['walk', 'archerRange', 'normal']),
  monster(3, '赖床僵尸', '躺进墓碑里就刀枪不入，起床气很重', 70, 100, ['walk', 'melee', 'tombstone']),
  boss(4, '失眠巫师', '自己睡不着，就把僵尸全都喊起来', 70, 20, ['flash', 'archer', 'summoner'], {
    mult_spe: [12, 250],
  }),
  monster(5, '蹦蹦蛙', '从不好好走路，落地前先吐口水', 80, 20, ['jump', 'archer', 'normal']),
  boss(6, '蛙司令', '一跳三格，呱呱就是命令', 80, 20, ['jump', 'archer', 'normal']),
  monster(7, '装死石龟', '一缩头就变成石头，打不动的', 60, 100, ['walk', 'melee', 'stone']),
  boss(8, '磐石龟将军', '壳上写着“此处不宜敲打”', 60, 100, ['walk', 'melee', 'stone']),
  monster(9, '毒针小蜂', '飞得慢，扎得准', 80, 20, shooter),
  boss(10, '胖蜂女王', '甜的归她，针归你', 80, 20, shooter),
  monster(11, '愣头蘑菇', '没什么本事，就是爱往前冲', 100, 100, walker),
  boss(12, '蘑菇大王', '脸皮厚，受到的伤害减少20%', 90, 90, walker, { mult_spe: [80] }),
  monster(13, '果冻史莱姆', '一戳就分成两个，越戳越热闹', 80, 100, ['walk', 'melee', 'fission'], {
    mult_spe: [50, 50],
  }),
  boss(14, '史莱姆之王', '打碎它，你会收获更多史莱姆', 80, 100, ['walk', 'melee', 'fission'], { mult_spe: [20, 50] }),
  monster(55, '大块史莱姆', '史莱姆之王掉下来的一大勺', 100, 100, ['walk', 'melee', 'fission'], {
    mult_spe: [50, 50],
  }),
  monster(56, '王室小果冻', '血统高贵，但只有一口', 100, 100, walker),
  monster(15, '铁盾螃蟹', '正面打不动，请绕到它背后讲道理', 100, 100, ['walk', 'melee', 'shield']),
  boss(16, '螃蟹元帅', '横着走了一辈子，从没让过路', 100, 100, ['walk', 'melee', 'shield']),
  monster(17, '隐身小幽灵', '一隐身子弹就穿过去，吓人先吓自己', 60, 100, ['walk', 'melee', 'ghost']),
  boss(18, '幽灵伯爵', '藏得很好，直到打喷嚏', 60, 100, ['walk', 'melee', 'ghost']),
  monster(19, '猫头鹰祭司', '专给身边的怪物熬鸡汤', 60, 15, ['walk', 'archer', 'priest'], { mult_spe: [20] }),
  boss(20, '大祭司咕咕', '祈祷很灵，就是有点吵', 60, 15, ['flash', 'archer', 'priest'], { mult_spe: [10] }),
  boss(21, '夜袭蝙蝠王', '飞到天上再砸下来，不讲武德', 100, 25, ['teleport', 'archer', 'normal']),
  monster(22, '小果冻', '史莱姆分出来的，还没学会分身', 100, 100, walker),
  monster(23, '迎风鹦鹉', '风吹不动，怕打雷', 80, 20, shooter, weakTo('Lightning')),
  boss(24, '风暴孔雀', '一开屏就刮风，见了闪电就炸毛', 80, 20, ['flash', 'archer', 'normal'], weakTo('Lightning')),
  monster(25, '漏电灯泡', '不怕雷劈，风一吹就闪', 80, 20, shooter, weakTo('Wind')),
  boss(26, '暴脾气雷云', '一言不合就打雷，一阵风就吹散', 80, 20, ['flash', 'archer', 'normal'], weakTo('Wind')),
  monster(27, '喷火小辣椒', '火上浇油它最开心，就怕冰镇', 80, 20, shooter, weakTo('Ice')),
  boss(28, '打嗝火龙', '吃太辣，停不下来', 80, 20, ['teleport', 'archer', 'normal'], weakTo('Ice')),
  monster(29, '冷笑雪人', '讲冷笑话的高手，碰到火就哭', 80, 20, shooter, weakTo('Fire')),
  boss(30, '钻冰企鹅王', '在地底下打洞，冒出来先滑一跤', 80, 20, ['recluse', 'archer', 'normal'], weakTo('Fire')),
  boss(51, '雷霆机甲', '正面全是装甲，排风扇在背后', 100, 25, ['teleport', 'archer', 'shield'], weakTo('Wind', 1500)),
  boss(52, '风之灯灵', '时隐时现，许愿请排队', 100, 25, ['teleport', 'archer', 'ghost'], weakTo('Lightning', 1500)),
  boss(53, '熔岩石像', '泡着岩浆澡，最烦有人泼冷水', 100, 25, ['teleport', 'archer', 'stone'], weakTo('Ice', 1500)),
  boss(54, '寒霜女祭司', '给手下发冰棍，自己怕热', 100, 25, ['teleport', 'archer', 'priest'], {
    mult_spe: [10],
    ...weakTo('Fire', 1500),
  }),
  monster(100, '贪吃宝箱怪', '一肚子金币，快帮它吐出来', 100, 100, walker),
  boss(2000, '赤灵魔像', '击中弱点后会炸成若干可被攻击的碎片', 100, 100, ['flash', 'archer', 'normal'], {
    mult_spe: [50, 20],
  }),
  monster(2001, '赤灵魔像碎片', '魔像身上掉下来的，还热着', 100, 100, walker),
]);
