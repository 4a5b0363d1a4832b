/*
 * Builds the hero skill table from a compact list in which position stands for identity. Each
 * entry gives a name, element, tags, texts and five lists of numbers, and the mapping at the end
 * expands it into a full row, filling in shared texts, the default animation time and the element
 * tags. The texts contain placeholders such as {v0} or {p1}, whose digit lines up with an index in
 * the effect list of the same level, so a text and its numbers have to be edited together. Nothing
 * is computed from the numbers here; they pass into the row unchanged.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import type { HeroSkillRow } from '#shell/tables/HeroSkillJson';
import { table } from '../../../tools/assets/table.ts';
import { ELEMENT_TAGS, TAG } from './_powers.ts';

/**
 * Tags are written as keys of TAG, so a misspelled tag in the list fails type checking and the
 * lookup in `tags` needs no fallback.
 */
type Tag = keyof typeof TAG;

/**
 * Default text of level 4. The wording already says "shortened", while the level 4 lists store the
 * change as a negative first number, such as -1, so the minus sign belongs in the data and not in
 * the text.
 */
const COOLDOWN_TEXT = '冷却时间缩短{a0}回合';
/** Skill damage is the listed value × floor / 5. */
const BY_FLOOR = '（按第5层计，楼层越深越疼）';
/**
 * Fallback for levels 2 and 5 when a skill has no `more`. It speaks of attack damage at index 1,
 * so a skill that heals, shields or does something else at those levels must set `more` or
 * override both texts, as the first skill does through `texts`.
 */
const DAMAGE_TEXT = '伤害提高攻击力的{p1}%';

/**
 * The form in which a skill is written down. It has no id field, because the id comes from the
 * position in `skills`.
 */
interface Skill {
  name: string;
  /**
   * Copied to the row as it is, and also the source of the element tags unless `element` is set.
   * The skill 天雷 keeps Fire here but takes its tags from Lightning.
   */
  flag: EFlag_Type;
  /** The element of its damage, if different from `flag`. */
  element?: EFlag_Type;
  /**
   * Tags before awakening, without the element, which the mapping appends. Listing an element here
   * as well would put it in the row twice, since duplicates are not removed.
   */
  tags: Tag[];
  /** Name, tags and description of the awakening at level 3. */
  awake: [name: string, tags: Tag[], text: string];
  /** Description of level 1. `more` describes the gain at levels 2 and 5. */
  text: string;
  /**
   * One text serves both levels, even where their numbers differ: 地雷 gains 5400 at level 2 and
   * 7500 at level 5 under the same wording. If the two levels do different things, use `texts`
   * instead.
   */
  more?: string;
  /** Overrides for the descriptions of single levels. */
  texts?: Partial<Pick<HeroSkillRow, 'effectDesc2' | 'effectDesc4' | 'effectDesc5'>>;
  /** Duration in milliseconds; default 2100. */
  time?: number;
  /**
   * One list per level, from 1 to 5. The first holds the starting values and, going by the texts,
   * the later ones hold changes to them: 飞掷 starts with a cooldown of 4 and damage of 32000, level
   * 2 adds 4800 for 36800, and level 4 brings the cooldown to 3. Zero means that the level leaves
   * the value alone. Within a skill, all five lists have the same length, so an index keeps its
   * meaning across levels.
   */
  effects: [number[], number[], number[], number[], number[]];
}

/**
 * The order is part of the data: index + 1 becomes both `id` and `effectType`. New skills belong
 * at the end. Inserting one before 生命回响, which stands at index 10, would move it to id 12 while
 * REVIVE still says 11, and would shift the ids of all skills after the insertion.
 */
const skills: Skill[] = [
  {
    name: '搜寻',
    flag: 'Physics',
    tags: ['support'],
    text: '战斗开始时，在战场上刨出一个装着自己子弹的箱子',
    awake: ['狗鼻子真灵', ['support'], '战斗中每{v0}回合再刨出一个箱子'],
    texts: { effectDesc2: '刨出的箱子有几率改装另一位上阵伙伴的子弹', effectDesc5: COOLDOWN_TEXT },
    effects: [
      [0, 0, 0],
      [0, 1, 0],
      [10, 0, 0],
      [-1, 0, 0],
      [-1, 0, 0],
    ],
  },
  {
    name: '飞掷',
    flag: 'Physics',
    tags: ['single'],
    text: `每{v0}回合向1名敌人甩出大肉块，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['加量不加价', ['single'], '伤害提高攻击力的{p1}%，并有{p2}%几率造成双倍伤害'],
    effects: [
      [4, 32000, 0],
      [0, 4800, 0],
      [0, 11080, 300],
      [-1, 0, 0],
      [0, 4800, 0],
    ],
  },
  {
    name: '落石',
    flag: 'Physics',
    tags: ['single'],
    text: `每{v0}回合召来巨石砸向最远处的1名敌人，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['山崩了', ['group'], '巨石还会对目标及左右两侧的敌人额外造成攻击力{p2}%的伤害'],
    effects: [
      [6, 48000, 0],
      [0, 7200, 0],
      [0, 0, 36000],
      [-1, 0, 0],
      [0, 7200, 0],
    ],
  },
  {
    name: '切割',
    flag: 'Physics',
    tags: ['single'],
    text: `每{v0}回合对1名敌人施展刀工，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['一刀三段', ['group'], '刀光还会对目标及前后两侧的敌人额外造成攻击力{p2}%的伤害'],
    effects: [
      [5, 40000, 0],
      [0, 6000, 0],
      [0, 0, 30000],
      [-1, 0, 0],
      [0, 6000, 0],
    ],
  },
  {
    name: '齐发',
    flag: 'Physics',
    tags: ['group'],
    text: `每{v0}回合朝一整行敌人甩出七张牌，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['满堂彩', ['group'], '伤害提高攻击力的{p1}%，并且专挑敌人最多的一行'],
    effects: [
      [6, 38400, 0],
      [0, 5760, 0],
      [0, 6400, 1],
      [-1, 0, 0],
      [0, 5760, 0],
    ],
  },
  {
    name: '飞旋斧',
    flag: 'Physics',
    tags: ['group'],
    text: `每{v0}回合掷出飞斧劈开一整列敌人，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['劈到底', ['group'], '伤害提高攻击力的{p1}%，并且专挑敌人最多的一列'],
    effects: [
      [4, 32000, 0],
      [0, 4800, 0],
      [0, 5330, 1],
      [-1, 0, 0],
      [0, 4800, 0],
    ],
  },
  {
    name: '治愈之舞',
    flag: 'Physics',
    tags: ['heal'],
    text: '每{v0}回合跳一支舞，为勇者恢复{p1}%最大生命值',
    more: '多恢复{p1}%最大生命值',
    awake: ['满场安可', ['heal'], '多恢复{p1}%最大生命值'],
    effects: [
      [6, 192, 0],
      [0, 29, 0],
      [0, 144, 0],
      [-1, 0, 0],
      [0, 29, 0],
    ],
  },
  {
    name: '暗杀',
    flag: 'Physics',
    tags: ['execute', 'single'],
    text: '每{v0}回合让1名普通敌人悄悄消失',
    awake: ['不留痕迹', ['execute', 'group'], '专找离勇者最近的敌人，并对它周围造成其最大生命值{p1}%的伤害'],
    texts: { effectDesc2: COOLDOWN_TEXT, effectDesc5: COOLDOWN_TEXT },
    effects: [
      [7, 0, 0],
      [-1, 0, 0],
      [0, 120, 0],
      [-1, 0, 0],
      [-1, 0, 0],
    ],
  },
  {
    name: '冰墙',
    flag: 'Ice',
    tags: ['support'],
    text: '每{v0}回合在底边竖起{v1}格宽的冰墙，把子弹弹回去，本轮最多持续{v2}秒',
    more: '冰墙多坚持{v2}秒',
    awake: ['冰上加冰', ['support'], '冰墙加宽{v1}格，多坚持{v2}秒'],
    effects: [
      [7, 3, 10],
      [0, 0, 2],
      [0, 1, 2],
      [-1, 0, 0],
      [0, 0, 2],
    ],
  },
  {
    name: '爆炸兔',
    flag: 'Fire',
    tags: ['group'],
    text: `每{v0}回合向敌人最密集的地方扔出兔子炸弹，造成攻击力{p1}%的火系伤害${BY_FLOOR}`,
    awake: ['烫脚的窝', ['group'], '爆炸后留下火海，2回合内烧伤经过的敌人，伤害为攻击力的{p2}%'],
    effects: [
      [6, 43200, 0],
      [0, 6480, 0],
      [0, 0, 21600],
      [-1, 0, 0],
      [0, 6480, 0],
    ],
  },
  {
    name: '生命回响',
    flag: 'Wind',
    tags: ['revive'],
    text: '勇者倒下时将其唤醒，恢复{p1}%最大生命值，每场战斗{v2}次',
    more: '唤醒后多恢复{p1}%最大生命值',
    awake: ['再来一次', ['revive'], '每场战斗多唤醒{v2}次，两次之间相隔{v0}回合'],
    texts: { effectDesc4: '两次唤醒的间隔缩短{a0}回合' },
    effects: [
      [0, 500, 1],
      [0, 150, 0],
      [12, 0, 1],
      [-2, 0, 0],
      [0, 150, 0],
    ],
  },
  {
    name: '天雷',
    flag: 'Fire',
    element: 'Lightning',
    tags: ['group'],
    text: `每{v0}回合降下十字天雷，对同行同列的敌人造成攻击力{p1}%的雷系伤害${BY_FLOOR}`,
    awake: ['米字天雷', ['group'], '伤害提高攻击力的{p1}%，斜着站的也逃不掉'],
    effects: [
      [5, 51000, 0],
      [0, 7650, 0],
      [0, 12750, 1],
      [-1, 0, 0],
      [0, 7650, 0],
    ],
  },
  {
    name: '标记',
    flag: 'Physics',
    tags: ['single', 'debuff'],
    text: `每{v0}回合盯上1名首领以外的敌人，造成攻击力{p1}%的伤害${BY_FLOOR}，此后它受到的伤害提高{p2}%`,
    awake: ['一个都别跑', ['group', 'debuff'], '被盯上的敌人受到的伤害再提高{p2}%，并有{p3}%几率多盯1名'],
    effects: [
      [5, 27000, 90, 0],
      [0, 12000, 0, 0],
      [0, 0, 50, 300],
      [-1, 0, 0, 0],
      [0, 12000, 0, 0],
    ],
  },
  {
    name: '骑士守护',
    flag: 'Lightning',
    tags: ['shield'],
    text: '每{v0}回合给勇者套上持续1回合的护盾，可抵挡{p1}%最大生命值的伤害',
    more: '护盾加厚{p1}%最大生命值',
    awake: ['碎盾有福', ['shield', 'heal'], '护盾多坚持1回合，破碎时恢复{p2}%最大生命值'],
    effects: [
      [4, 288, 0],
      [0, 43, 0],
      [0, 0, 77],
      [-1, 0, 0],
      [0, 43, 0],
    ],
  },
  {
    name: '赐福',
    flag: 'Ice',
    tags: ['heal'],
    text: '每{v0}回合为勇者恢复{p1}%最大生命值',
    more: '多恢复{p1}%最大生命值',
    awake: ['潮水满溢', ['heal', 'shield'], '多恢复{p1}%最大生命值，溢出的部分化为护盾'],
    effects: [
      [5, 240, 0],
      [0, 36, 0],
      [0, 144, 1],
      [-1, 0, 0],
      [0, 36, 0],
    ],
  },
  {
    name: '真言',
    flag: 'Fire',
    tags: ['buff'],
    text: '每{v0}回合为勇者鼓劲，攻击力提高{p1}%，持续{v2}回合',
    more: '攻击力再提高{p1}%',
    awake: ['越念越上头', ['buff'], '攻击力再提高{p1}%，多持续{v2}回合'],
    effects: [
      [6, 180, 2],
      [0, 27, 0],
      [0, 30, 1],
      [-1, 0, 0],
      [0, 27, 0],
    ],
  },
  {
    name: '龙卷风',
    flag: 'Wind',
    tags: ['group'],
    text: `每{v0}回合放出龙卷风扫过相邻两列，造成攻击力{p1}%的风系伤害${BY_FLOOR}`,
    awake: ['原路退回', ['group', 'control'], '伤害提高攻击力的{p1}%，并把敌人往后推1格'],
    effects: [
      [5, 27000, 0],
      [0, 4050, 0],
      [0, 13500, 1],
      [-1, 0, 0],
      [0, 4050, 0],
    ],
  },
  {
    name: '导弹',
    flag: 'Physics',
    tags: ['group'],
    text: `每{v0}回合发射导弹轰炸2×2范围，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['震耳欲聋', ['group', 'control'], '伤害提高攻击力的{p1}%，并有{p2}%几率把敌人震晕{v3}回合'],
    effects: [
      [5, 44400, 0, 0],
      [0, 6670, 0, 0],
      [0, 17780, 300, 1],
      [-1, 0, 0, 0],
      [0, 6670, 0, 0],
    ],
  },
  {
    name: '序曲',
    flag: 'Physics',
    tags: ['group'],
    text: `每{v0}回合对离得最近的2名敌人开嗓，造成攻击力{p1}%的伤害${BY_FLOOR}`,
    awake: ['高音炸裂', ['group', 'control'], '伤害提高攻击力的{p1}%，最下面两行的非首领敌人会被震晕1回合'],
    effects: [
      [4, 32000, 0],
      [0, 4800, 0],
      [0, 12800, 1],
      [-1, 0, 0],
      [0, 4800, 0],
    ],
  },
  {
    name: '占星',
    flag: 'Lightning',
    tags: ['buff'],
    text: '每{v0}回合为勇者换个好运势，最大生命值提高{p1}%',
    more: '最大生命值多提高{p1}%',
    awake: ['开门大吉', ['buff'], '战斗开始时先占一卦，最大生命值提高{p3}%'],
    effects: [
      [6, 150, 0, 0],
      [0, 22, 0, 0],
      [0, 0, 0, 300],
      [-1, 0, 0, 0],
      [0, 22, 0, 0],
    ],
  },
  {
    name: '地雷',
    flag: 'Fire',
    tags: ['group'],
    text: `每{v0}回合埋下{v2}颗地雷，踩中后对周围造成攻击力{p1}%的火系伤害${BY_FLOOR}`,
    awake: ['寸步难行', ['group'], '伤害提高攻击力的{p1}%，多埋{v2}颗地雷'],
    effects: [
      [5, 36000, 2],
      [0, 5400, 0],
      [0, 6000, 1],
      [-1, 0, 0],
      [0, 7500, 0],
    ],
  },
  {
    name: '斩击',
    flag: 'Ice',
    tags: ['group'],
    text: `每{v0}回合一剑扫过全场，造成攻击力{p1}%的冰系伤害${BY_FLOOR}`,
    awake: ['到此为止', ['group', 'execute'], '伤害提高攻击力的{p1}%，直接带走生命值不足5%的敌人'],
    effects: [
      [6, 18000, 0],
      [0, 2700, 0],
      [0, 7200, 1],
      [-1, 0, 0],
      [0, 2700, 0],
    ],
  },
  {
    name: '缚影术',
    flag: 'Lightning',
    tags: ['group', 'control'],
    text: `每{v0}回合用丝线缠住全场敌人，造成3次攻击力{p1}%的雷系伤害${BY_FLOOR}；{p2}%几率缴械，敌人出手时反受攻击力{p4}%的电击`,
    more: '每次伤害提高攻击力的{p1}%，电击提高{p4}%',
    awake: ['提线木偶', ['group', 'control'], '每次伤害提高攻击力的{p1}%，电击提高{p4}%，首领也能被缴械'],
    time: 3200,
    effects: [
      [6, 7000, 300, 1, 52800, 0],
      [0, 1050, 0, 0, 7920, 0],
      [0, 5250, 0, 0, 39600, 1],
      [-1, 0, 0, 0, 0, 0],
      [0, 1050, 0, 0, 7920, 0],
    ],
  },
  {
    name: '绘灵化形',
    flag: 'Wind',
    tags: ['group'],
    text: `每{v0}回合把画里的灵兽放出来，对4×4范围造成攻击力{p1}%的风系伤害${BY_FLOOR}`,
    awake: ['点睛之笔', ['group', 'control'], '伤害提高攻击力的{p1}%，并有{p2}%几率让敌人晕头转向1回合'],
    time: 4000,
    effects: [
      [5, 32400, 0],
      [0, 4860, 0],
      [0, 12960, 300],
      [-1, 0, 0],
      [0, 4860, 0],
    ],
  },
  {
    name: '乾坤一掷',
    flag: 'Fire',
    tags: ['group'],
    text: `每{v0}回合掷出火轮，沿途造成攻击力{p1}%的火系伤害，落地后连斩{v2}次，每次{p3}%，最后全场爆炸{p4}%${BY_FLOOR}`,
    more: '沿途、连斩和爆炸的伤害分别提高攻击力的{p1}%、{p3}%和{p4}%',
    awake: ['天翻地覆', ['group'], '最后的全场爆炸伤害提高攻击力的{p4}%'],
    time: 4500,
    effects: [
      [5, 2500, 5, 8750, 5000],
      [0, 375, 0, 1312, 750],
      [0, 0, 0, 0, 21100],
      [-1, 0, 0, 0, 0],
      [0, 375, 0, 1312, 750],
    ],
  },
  {
    name: '龙息',
    flag: 'Ice',
    tags: ['group'],
    text: `每{v0}回合朝敌人最多的两行喷出龙息，造成攻击力{p1}%的冰系伤害${BY_FLOOR}`,
    awake: ['冻住，不许走', ['group', 'control'], '伤害提高攻击力的{p1}%，并有{p2}%几率冻住敌人1回合'],
    effects: [
      [4, 30240, 0],
      [0, 4540, 0],
      [0, 14210, 300],
      [-1, 0, 0],
      [0, 4540, 0],
    ],
  },
];

/** The only skill without a cooldown: it triggers when the hero dies. */
const REVIVE = 11;

/**
 * Rows are keyed by `id`, which runs from 1 without gaps because it is derived from the index.
 */
export default table<HeroSkillRow>(
  'id',
  skills.map((skill, i) => {
    // Shared by levels 2 and 5. Only a missing `more` falls back to the damage text; an empty
    // string would be kept.
    const more = skill.more ?? DAMAGE_TEXT;
    // The awakening happens at level 3, so its text becomes `effectDesc3`, while its name and tags
    // get columns of their own.
    const [awakeName, awakeTags, awakeText] = skill.awake;
    // Puts the skill's own tags first and the element tags last. Both `type` and `awakeType` go
    // through this helper, so an awakened skill keeps its element without repeating it in `awake`.
    // For 天雷 the result is the group tag followed by the Lightning tags.
    const tags = (names: Tag[]): number[] => [
      ...names.map((name) => TAG[name]),
      ...ELEMENT_TAGS[skill.element ?? skill.flag],
    ];
    // The row has a separate column for each level, so the tuple is taken apart here. Its fixed
    // length of five guarantees that none of them is undefined.
    const [effect1, effect2, effect3, effect4, effect5] = skill.effects;
    // `skill.texts` must be spread after the default descriptions, because the later property
    // wins: for 生命回响 it replaces the cooldown text of level 4 with one about the pause between two
    // revivals. Placed earlier, the overrides would be lost. `isNeedCD` is 0 just for the id in
    // REVIVE. `awakeType` always starts with the awake tag, which `type` does not get from this
    // mapping.
    return {
      id: i + 1,
      name: skill.name,
      awakeName,
      flag: skill.flag,
      effectType: i + 1,
      isNeedCD: i + 1 === REVIVE ? 0 : 1,
      actionTime: skill.time ?? 2100,
      type: tags(skill.tags),
      awakeType: [TAG.awake, ...tags(awakeTags)],
      effectDesc1: skill.text,
      effectDesc2: more,
      effectDesc3: awakeText,
      effectDesc4: COOLDOWN_TEXT,
      effectDesc5: more,
      ...skill.texts,
      effect1,
      effect2,
      effect3,
      effect4,
      effect5,
    };
  }),
);
