/*
 * Turns a short list of heroes into full table rows. A hero states only name, quality, element,
 * texts and an optional bias, and the attributes follow from quality and bias. `growth` spreads
 * the level gains over levels 2 to 100, and `starsOf` spreads the star gains over the stars.
 * HandBook.ts and HeroRate.ts build on the resulting rows.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import type { HeroRow } from '#shell/tables/HeroJson';
import { table } from '../../../tools/assets/table.ts';

interface Hero {
  name: string;
  occName: string;
  /**
   * From 1 to 4. It picks the entry in `QUALITY_FACTOR` here and in the shard ranges of
   * HeroRate.ts, both at index `quality - 1`.
   */
  quality: number;
  /**
   * Also the element whose damage the hero raises, through `addFlagType`.
   */
  flag: EFlag_Type;
  /** Defaults to the hero's id. */
  skillId?: number;
  /** Fraction by which attack is raised and hit points are lowered: positive for fighters, negative for supporters. */
  attackBias?: number;
  /**
   * Short line, stored as `instruction1`.
   */
  line: string;
  /**
   * Longer text, stored as `instruction` and shown again as the description in HandBook.ts.
   */
  story: string;
}

/**
 * A hero's id is the position in this list plus 1, so new heroes belong at the end: one inserted
 * earlier would shift the ids, skills and bullets of those after it. Heroes 11 and 17 to 22 swap
 * skills in a ring: 11 uses 17, 17 uses 18, and so on until 22 uses 11. Each skill id thus still
 * has one hero, and removing a single `skillId` from the ring would give two heroes the same
 * skill.
 */
const heroes: Hero[] = [
  {
    name: '阿汪',
    occName: '看门狗',
    quality: 1,
    flag: 'Wind',
    line: '会刨箱子的好狗狗',
    story: '勇者的第一位伙伴。鼻子比剑还灵，总能从土里刨出点什么，偶尔是昨天的骨头。',
  },
  {
    name: '墩墩',
    occName: '大块头',
    quality: 1,
    flag: 'Fire',
    line: '甩肉块，一块顶俩',
    story: '力气和饭量一样大。扔出去的肉块事后会捡回来洗洗吃掉，从不浪费。',
  },
  {
    name: '石牙',
    occName: '野人',
    quality: 1,
    flag: 'Lightning',
    line: '喊一声，石头就来',
    story: '话不多，基本是“嗷”。山上的石头都认识他，一叫就滚下来。',
  },
  {
    name: '勺叔',
    occName: '厨师',
    quality: 1,
    flag: 'Fire',
    line: '刀工了得，谁来切谁',
    story: '开了三十年小饭馆，见不得食材乱跑。只要敌人排好队，他能切成一样厚。',
  },
  {
    name: '皮皮',
    occName: '小丑',
    quality: 2,
    flag: 'Lightning',
    attackBias: 0.05,
    line: '甩牌一整行',
    story: '藏了一袖子的牌，没有一张是好牌。最喜欢绕到敌人背后说“惊喜”。',
  },
  {
    name: '铁须',
    occName: '维京人',
    quality: 2,
    flag: 'Ice',
    attackBias: 0.1,
    line: '飞斧劈到底',
    story: '胡子结着冰碴子，斧头磨得能照镜子。打架从不拐弯，劈也是直着劈。',
  },
  {
    name: '舞樱',
    occName: '舞者',
    quality: 2,
    flag: 'Wind',
    attackBias: -0.15,
    line: '跳支舞，回口血',
    story: '看她跳舞的人，伤口会忘记疼。扇子收起来的时候，请往旁边让一让。',
  },
  {
    name: '夜羽',
    occName: '忍者',
    quality: 3,
    flag: 'Wind',
    attackBias: 0.05,
    line: '指谁谁消失',
    story: '没人见过他走路，只见过他已经到了。怕黑，所以总在夜里点一盏小灯。',
  },
  {
    name: '霜针',
    occName: '冰法师',
    quality: 4,
    flag: 'Ice',
    line: '竖冰墙，子弹再来一轮',
    story: '说话冷，手也冷，心倒是热的。她的冰墙后面常年排着来乘凉的伙伴。',
  },
  {
    name: '焰兔',
    occName: '炎术士',
    quality: 3,
    flag: 'Fire',
    attackBias: 0.1,
    line: '兔子炸弹，哪里人多扔哪里',
    story: '养了一窝会爆炸的兔子，每只都有名字。扔出去的那只，晚饭前总会自己回来。',
  },
  {
    name: '翠弦',
    occName: '精灵',
    quality: 3,
    flag: 'Wind',
    skillId: 17,
    attackBias: 0.1,
    line: '龙卷风扫两列',
    story: '从风里借箭，从不忘记还。她说每一阵龙卷风都有脾气，要顺着毛摸。',
  },
  {
    name: '雷灯',
    occName: '灯神',
    quality: 4,
    flag: 'Lightning',
    attackBias: 0.1,
    line: '十字天雷，一劈一片',
    story: '在灯里睡了一千年，起床气化成了雷。愿望只接受一个：帮忙打怪。',
  },
  {
    name: '独眼',
    occName: '斥候',
    quality: 2,
    flag: 'Ice',
    line: '盯上谁，谁就倒霉',
    story: '另一只眼睛其实好好的，只是为了用望远镜方便。被他盯上，挨打会更疼。',
  },
  {
    name: '雷锤',
    occName: '圣骑士',
    quality: 3,
    flag: 'Lightning',
    attackBias: -0.1,
    line: '护盾在手，心里不慌',
    story: '发誓守护所有比他矮的人，而他很高。锤子落下之前会先说一声“抱歉”。',
  },
  {
    name: '潮歌',
    occName: '人鱼',
    quality: 3,
    flag: 'Ice',
    attackBias: -0.15,
    line: '唱一句，回一大口血',
    story: '上岸是为了听掌声。歌声能治伤，也能把螃蟹怪唱到睡着。',
  },
  {
    name: '火珠',
    occName: '武僧',
    quality: 4,
    flag: 'Fire',
    line: '念句真言，攻击力上头',
    story: '脾气早就修好了，拳头还没有。念珠一颗颗飞出去，又一颗颗数回来。',
  },
  {
    name: '扳手',
    occName: '机械师',
    quality: 2,
    flag: 'Lightning',
    skillId: 18,
    attackBias: 0.05,
    line: '导弹包邮到家',
    story: '什么都能修，也什么都能拆。她的导弹偶尔会飞回来要求加油。',
  },
  {
    name: '小夜',
    occName: '吟游诗人',
    quality: 2,
    flag: 'Wind',
    skillId: 19,
    line: '高音一响，全场眩晕',
    story: '自称天籁，听众自称没听见。离得越近，他的歌越“动人”。',
  },
  {
    name: '星盘',
    occName: '占星师',
    quality: 3,
    flag: 'Lightning',
    skillId: 20,
    attackBias: -0.05,
    line: '算一卦，血条变长',
    story: '看星星算命，十次准九次，剩下那次是阴天。出门前总要先算今天穿什么。',
  },
  {
    name: '黑焰',
    occName: '爆破手',
    quality: 3,
    flag: 'Fire',
    skillId: 21,
    attackBias: 0.1,
    line: '埋地雷，等人踩',
    story: '走过的地方请绕行。他记得每一颗雷埋在哪儿，大概记得。',
  },
  {
    name: '冰牙',
    occName: '剑客',
    quality: 3,
    flag: 'Ice',
    skillId: 22,
    attackBias: 0.1,
    line: '一剑横扫全场',
    story: '剑很快，话很慢。等他说完“承让”，对手已经冻住半天了。',
  },
  {
    name: '追风',
    occName: '枪骑士',
    quality: 4,
    flag: 'Wind',
    skillId: 11,
    line: '倒下了？拉你起来',
    story: '骑着风来，骑着风走。她答应过，只要风还在吹，就不会让勇者躺着。',
  },
  {
    name: '傀线',
    occName: '傀儡师',
    quality: 4,
    flag: 'Lightning',
    attackBias: 0.05,
    line: '缴了械，再电一下',
    story: '十根手指牵着一百根线，没有一根打结。敌人举起手时，才发现手不是自己的。',
  },
  {
    name: '画星',
    occName: '画师',
    quality: 4,
    flag: 'Wind',
    attackBias: 0.05,
    line: '画里跑出大灵兽',
    story: '画什么来什么，所以从不画作业。灵兽只听一句话：“上，回来给你上色。”',
  },
  {
    name: '火轮',
    occName: '莲火童',
    quality: 4,
    flag: 'Fire',
    attackBias: 0.1,
    line: '一圈扔出去，全场炸开花',
    story: '踩着火轮上学，从不迟到，只是鞋很费。圈圈扔出去，自己会认路回来。',
  },
  {
    name: '龙晶',
    occName: '龙女',
    quality: 4,
    flag: 'Ice',
    attackBias: 0.1,
    line: '冰龙吐息冻两行',
    story: '龙角是真的，不要摸。打喷嚏的时候，请离她前方两行远一点。',
  },
];

/** Factor on the attributes of a hero of quality 1, 2, 3 and 4. */
export const QUALITY_FACTOR = [1, 1.6, 2.6, 4];

/** Attributes of a hero of quality 1 at level 1, and their gain at level 2. */
const FIRST = { attack: 29, attackGrowth: 4.75, hp: 158, hpGrowth: 25.9 };

/**
 * Returns the gains of levels 2 to 100. The gain rises by half of `first` every ten levels and doubles at every fifth. At
 * the last level it is six times as high, which gives three fully grown heroes the power for the last exploration.
 */
function growth(first: number): number[] {
  // Index 0 is the gain on reaching level 2, since level 1 is covered by the base value.
  return Array.from({ length: 99 }, (_, i) => {
    const level = i + 2;
    // Level 100 is tested first because it is also a multiple of 5 and would otherwise only
    // double.
    const times = level === 100 ? 6 : level % 5 === 0 ? 2 : 1;
    // The step up comes at levels 11, 21 and so on, because of `level - 1`. With `first` at 4.75,
    // level 15 gives 4.75 * 1.5 * 2 = 14.25 and level 100 gives 4.75 * 5.5 * 6 = 156.75. Results
    // are rounded to two decimals.
    return Math.round(first * (1 + Math.floor((level - 1) / 10) / 2) * times * 100) / 100;
  });
}

/** Attack or hit points per star, per mille. Stars raise hit points, element damage and attack in rotation. */
const STAR_GAIN = 50;
/**
 * Each list has 14 entries, and at each index just one of the three turns is not zero: first
 * element damage (2), then attack (0), then hit points (1). Hit points get only four entries here,
 * but `hpStarBase` adds a fifth, so all three are raised five times.
 */
const starsOf = (turn: number, gain: number): number[] =>
  Array.from({ length: 14 }, (_, i) => ((i + 2) % 3 === turn ? gain : 0));

export default table<HeroRow>(
  'id',
  heroes.map((hero, i) => {
    const id = i + 1;
    const worth = QUALITY_FACTOR[hero.quality - 1] ?? 1;
    // The bias moves strength between attack and hit points while their sum stays at twice
    // `worth`. Hero 6, with quality 2 and bias 0.1, gets 1.6 * 1.1 = 1.76 for attack and 1.44 for
    // hit points, hence an `atkBase` of 51 and an `hpBase` of 228.
    const attack = worth * (1 + (hero.attackBias ?? 0));
    const hp = worth * (1 - (hero.attackBias ?? 0));
    // The same factors scale base and growth, so the bias holds at every level. The elemental
    // bonus depends on quality alone: quality 3 starts at 26 and gains 26 at each of its star
    // turns.
    return {
      id,
      name: hero.name,
      occName: hero.occName,
      instruction: hero.story,
      instruction1: hero.line,
      partId: 103000 + id,
      quality: hero.quality,
      flag: hero.flag,
      skillId: hero.skillId ?? id,
      bullet: id,
      baseBulletNum: hero.quality > 2 ? 2 : 1,
      selfBulletAdd: 1,
      atkBase: Math.round(FIRST.attack * attack),
      atkGrowup: growth(FIRST.attackGrowth * attack),
      atkStarBase: 0,
      atkStarGrowup: starsOf(0, STAR_GAIN),
      hpBase: Math.round(FIRST.hp * hp),
      hpGrowup: growth(FIRST.hpGrowth * hp),
      hpStarBase: STAR_GAIN,
      hpStarGrowup: starsOf(1, STAR_GAIN),
      addFlagType: hero.flag,
      addFlagValue: 10 * worth,
      flagStarGrowup: starsOf(2, 10 * worth),
    };
  }),
);
