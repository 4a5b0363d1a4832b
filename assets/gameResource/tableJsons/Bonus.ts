/*
 * Builds the table of bonuses: basic ones with three levels, stronger ones that need some of these
 * at maximum level, and blessings derived from partners. Small factories turn short argument lists
 * into rows, through `normal` for three levels and `special` for one. `normal` computes its texts
 * from the effect values, while most direct calls of `special` state a number twice, in the effect
 * and in the text, so both must change together. Ids come from the position in `rows`, and
 * prerequisites refer to them by number. Blessings are looked up in the Hero and Bullet tables
 * while this module loads.
 */
import type { EFlag_Type, EGame_StageType } from '#shell/data/GameConsts';
import type { BonusRow } from '#shell/tables/BonusJson';
import { table } from '../../../tools/assets/table.ts';
import { ELEMENT_NAMES, POWERS } from './_powers.ts';
import Bullet from './Bullet.ts';
import Hero from './Hero.ts';

const MODES: EGame_StageType[] = ['normal', 'dailyChallenge', 'dailyClear', 'tower', 'rank'];
/**
 * Bonuses that act when an enemy falls use this list, so their rows leave out the rank mode.
 */
const NOT_RANKED = MODES.filter((mode) => mode !== 'rank');

/** Highlights a value in rich text. */
const highlight = (text: string | number): string => `<color=#ff7132>${text}</color>`;
/**
 * Takes thousandths: 15 becomes 1.5% and 2500 becomes 250%. Plain counts go to `highlight`
 * directly.
 */
const percent = (perMille: number): string => highlight(`${perMille / 10}%`);

/**
 * `id` and `icon` are left out because both follow from the final position of a row, which the
 * factories do not know.
 */
type Row = Omit<BonusRow, 'id' | 'icon'>;

/** A bonus with three levels. Each level lists total values, not increments. */
function normal(
  name: string,
  type: string,
  subType: string | number,
  unlock: number,
  levels: [number[], number[], number[]],
  text: (values: number[], level: number) => string,
  StageType = MODES,
): Row {
  const [effect1, effect2, effect3] = levels;
  // `map` passes the index as the second argument, so `text` receives a level that counts from 0.
  // It sees the values of that level alone, which is why a text that shows a running sum needs the
  // index.
  const [desc1, desc2, desc3] = levels.map(text) as [string, string, string];
  return {
    quality: 1,
    unlock,
    name,
    type,
    subType: `${subType}`,
    weight: 200,
    desc1,
    desc2,
    desc3,
    StageType,
    preIds: [],
    effect1,
    effect2,
    effect3,
    effectPileup: 0,
  };
}

/**
 * A bonus with one level, offered once one (quality 2) or two (quality 3) of the bonuses in `needs` are at maximum
 * level.
 */
function special(
  quality: 2 | 3,
  name: string,
  type: string,
  subType: string | number,
  unlock: number,
  effect1: number[],
  needs: number[],
  desc1: string,
  more: Partial<Row> = {},
): Row {
  // `more` is spread last so that it can replace the defaults, as blessings do with `weight` and
  // `preIds`. `preIds` is a list of groups, hence the extra brackets around `needs`.
  return {
    quality,
    unlock,
    name,
    type,
    subType: `${subType}`,
    weight: quality === 2 ? 50 : 600,
    desc1,
    StageType: MODES,
    preIds: [needs],
    effect1,
    effectPileup: 0,
    ...more,
  };
}

/** A bonus that casts a spell after a number of consecutive hits. */
const combo = (name: string, id: number, unlock: number, magic: string): Row =>
  normal(name, 'combo', id, unlock, [[35], [15], [8]], ([hits = 0]) => `每连击${highlight(hits)}次，${magic}`);

/**
 * Serves three elements with gains of 12%, 30% and 55%. The ice row is written out in `rows`
 * because its levels also carry a freeze gain.
 */
const element = (flag: EFlag_Type, unlock: number): Row =>
  normal(
    `${ELEMENT_NAMES[flag]}专精`,
    'flagDamage',
    flag,
    unlock,
    [[120], [300], [550]],
    ([gain = 0]) => `${ELEMENT_NAMES[flag]}伤害提高${percent(gain)}`,
  );

/**
 * A level holds the number of swords added and the number changed, and one of the two is 0. Level
 * 1 is [0, 2], so its text speaks of changing 2 swords; levels 2 and 3 speak of 2 and 3 added
 * ones. If both were set, the text would mention only the added swords.
 */
const sword = (name: string, bullet: number): Row =>
  normal(
    `${name}附魔`,
    'swordMagic',
    bullet,
    0,
    [
      [0, 2],
      [2, 0],
      [3, 0],
    ],
    ([added = 0, changed = 0]) =>
      added > 0 ? `获得${highlight(added)}把${name}` : `将${highlight(changed)}把普通的剑变成${name}`,
  );

/**
 * The later levels are 2.5 and 4.5 times the first: 40 gives 40, 100 and 180, shown as 4%, 10% and
 * 18%. An even `first` keeps all three values whole.
 */
const attribute = (name: string, key: string, unlock: number, first: number, what: string): Row =>
  normal(
    name,
    'attribute',
    key,
    unlock,
    [[first], [first * 2.5], [first * 4.5]],
    ([gain = 0]) => `${what}提高${percent(gain)}`,
  );

const onKill = (
  name: string,
  flag: EFlag_Type,
  levels: [number[], number[], number[]],
  text: (values: number[]) => string,
): Row => normal(name, 'killEnemy', flag, 0, levels, (values) => `敌人倒下时，${text(values)}`, NOT_RANKED);

/**
 * Shows the first value only. The second one, which is negative at level 1, has no number in the
 * text.
 */
const iceText = ([damage = 0]: number[]): string =>
  `冰花炸开，对周围造成攻击力${percent(damage)}的伤害，并可能冻住它们`;
const windText = ([damage = 0, arrows = 0]: number[]): string =>
  `化作${highlight(arrows)}支追踪风矢，每支造成攻击力${percent(damage)}的伤害`;
const lightningText = ([damage = 0, strikes = 0]: number[]): string =>
  `落下${highlight(strikes)}道闪电，每道造成攻击力${percent(damage)}的伤害`;
/**
 * The order of the values is damage, burn damage per turn, turns, side length. [2500, 1667, 2, 3]
 * reads as 250% on 3×3 squares, then 166.7% per turn for 2 turns.
 */
const fireText = ([damage = 0, burn = 0, turns = 0, side = 0]: number[]): string =>
  `爆出火花，对${highlight(`${side}×${side}`)}范围造成攻击力${percent(damage)}的伤害，并灼烧${turns}回合，每回合${percent(burn)}`;

/**
 * `need` is the id of the `flagDamage` bonus of the same element, such as 5 for wind. A second
 * effect value adds the clause about freezing; only ice passes one.
 */
const magic = (flag: EFlag_Type, unlock: number, effect: number[], need: number): Row =>
  special(
    2,
    `${ELEMENT_NAMES[flag]}魔法精通`,
    'magicDmg',
    flag,
    unlock,
    effect,
    [need],
    `${ELEMENT_NAMES[flag]}魔法的伤害提高${percent(effect[0] ?? 0)}${effect[1] ? '，更容易冰冻敌人' : ''}`,
  );

/** Prerequisites of a blessing, by element: any one of these bonuses at maximum level. Other elements have none. */
const BLESSING_NEEDS: Partial<Record<EFlag_Type, number[]>> = {
  Lightning: [3, 7, 11, 19],
  Ice: [4, 8, 12, 17],
  Fire: [2, 6, 10, 20],
  Wind: [1, 5, 9, 18],
};

/** A bonus that grants a partner's bullet effect to all bullets. A physical effect applies to physical bullets only. */
function blessing(heroId: number): Row {
  const hero = Hero.rows.find((row) => row.id === heroId);
  // The path runs from the hero to its bullet and on to the key of that bullet's level 2 effect,
  // which selects the power text. `partner` in Bullet.ts puts the special effect at that level, so
  // moving it there would break this lookup.
  const bullet = Bullet.rows.find((row) => row.id === hero?.bullet);
  const power = POWERS[bullet?.effect2[0] ?? ''];
  const needs = BLESSING_NEEDS[bullet?.flag ?? 'Physics'];
  // The text gets a placeholder instead of a number, `{v0}` for a count and `{p0}` otherwise,
  // because the row itself fixes no amount: its `effect1` is just [0].
  const amount = highlight(power?.isCount ? '{v0}' : '{p0}');
  // Physical bullets have no entry in `BLESSING_NEEDS`. Their `preIds` must be replaced by an
  // empty list, since the default would be [[]], a group without members.
  return special(
    2,
    `${hero?.name}赐福`,
    'heroExtends',
    heroId,
    0,
    [0],
    needs ?? [],
    `${bullet?.flag === 'Physics' ? '所有物理子弹' : '所有子弹'}：${power?.text.replace('#', amount)}`,
    { weight: 75, preIds: needs ? [needs] : [] },
  );
}

/**
 * Each pair is a damage gain and a freeze gain. The damage gain is a total, but the freeze gains
 * are increments, so the texts show 20%, 50% and 90% for 200, 300 and 400.
 */
const ICE_LEVELS: [number[], number[], number[]] = [
  [100, 200],
  [270, 300],
  [550, 400],
];
/** Unlike all other values, the freeze gains of the levels add up. `level` counts from 0. */
const freezeGainAt = (level: number): number =>
  ICE_LEVELS.slice(0, level + 1).reduce((sum, [, gain = 0]) => sum + gain, 0);

/**
 * The position of a row is its id, counted from 1: the combos are 1 to 4, the element bonuses 5 to
 * 8, the swords 9 to 12, the attributes 13 to 16 and the basic effects on a kill 17 to 20.
 * Inserting or moving a row shifts the ids and icons after it, and with them the meaning of the
 * numbers in `needs` and `BLESSING_NEEDS`.
 */
const rows: Row[] = [
  combo('连击·风矢', 3, 6, '射出追踪敌人的风矢'),
  combo('连击·火焰', 4, 6, '点燃一名敌人'),
  combo('连击·闪电', 1, 7, '召来一道闪电'),
  combo('连击·寒冰', 2, 7, '用寒冰攻击一名敌人'),
  element('Wind', 4),
  element('Fire', 4),
  element('Lightning', 5),
  normal(
    '冰系专精',
    'flagDamage',
    'Ice',
    5,
    ICE_LEVELS,
    ([gain = 0], level) => `冰系伤害提高${percent(gain)}，冰冻几率提高${percent(freezeGainAt(level))}`,
  ),
  sword('风剑', 104),
  sword('火剑', 103),
  sword('雷剑', 101),
  sword('冰剑', 102),
  attribute('力量训练', 'attack', 0, 40, '攻击力'),
  attribute('多吃一碗', 'hp', 0, 80, '最大生命值'),
  attribute('早睡早起', 'recoverHp', 12, 200, '受到的治疗效果'),
  attribute('伙伴齐心', 'friendDmg', 12, 160, '伙伴技能的伤害'),
  onKill(
    '临终·冰花',
    'Ice',
    [
      [4000, -500],
      [10000, 750],
      [18000, 1000],
    ],
    iceText,
  ),
  onKill(
    '临终·风矢',
    'Wind',
    [
      [5000, 2],
      [12500, 2],
      [22500, 2],
    ],
    windText,
  ),
  onKill(
    '临终·闪电',
    'Lightning',
    [
      [5500, 2],
      [13750, 2],
      [24750, 2],
    ],
    lightningText,
  ),
  onKill(
    '临终·火花',
    'Fire',
    [
      [2500, 1667, 2, 3],
      [6250, 4167, 2, 3],
      [11250, 7500, 2, 3],
    ],
    fireText,
  ),
  special(2, '手疾眼快', 'comboSale', '', 6, [250], [1, 2, 3, 4], `触发连击魔法所需的次数减少${percent(250)}`),
  special(3, '连击回响', 'comboDouble', '', 7, [250], [1, 2, 3, 4], `连击魔法有${percent(250)}几率再来一次`),
  magic('Wind', 4, [500], 5),
  magic('Lightning', 5, [500], 7),
  magic('Fire', 4, [500], 6),
  magic('Ice', 5, [500, 500], 8),
  special(2, '剑意如虹', 'addAtkBySword', '', 0, [15], [9, 10, 11, 12], `每有1把附魔的剑，攻击力提高${percent(15)}`),
  special(
    3,
    '圣剑降临',
    'superSword',
    105,
    0,
    [1],
    [9, 10, 11, 12],
    `获得${highlight(1)}把圣剑，命中时触发全部四种魔法`,
  ),
  special(
    2,
    '大力出奇迹',
    'superAttack',
    '',
    0,
    [1],
    [13],
    `攻击有${percent(1)}几率造成${highlight(100)}倍伤害，前2轮几率翻倍`,
  ),
  special(
    2,
    '吃饱了抗揍',
    'superHp',
    '',
    0,
    [5, 1, 250],
    [14],
    `立即及每${highlight(5)}回合获得持续1回合的护盾，可抵挡${percent(250)}最大生命值的伤害`,
  ),
  special(
    2,
    '生机勃勃',
    'superRecoveHp',
    '',
    12,
    [3, 100],
    [15],
    `立即及每${highlight(3)}回合恢复${percent(100)}最大生命值`,
  ),
  special(
    2,
    '心有灵犀',
    'superFriend',
    '',
    12,
    [150, 1],
    [16],
    `伙伴技能每回合有${percent(150)}几率提前${highlight(1)}回合准备好`,
  ),
  special(
    3,
    '不倒翁',
    'superBody',
    '',
    12,
    [1],
    [13, 14, 15, 16],
    `受到致命伤害时留下${highlight(1)}点生命，并无敌1回合，只有一次`,
  ),
  ...(
    [
      ['冰花漫天', 'Ice', [28000, 2500], 17, iceText],
      ['风矢成群', 'Wind', [22500, 3], 18, windText],
      ['闪电成排', 'Lightning', [24750, 3], 19, lightningText],
      ['火花连营', 'Fire', [5625, 3750, 2, 5], 20, fireText],
    ] as const
  ).map(([name, flag, effect, need, text]) =>
    special(2, name, 'killEnemy', flag, 0, [...effect], [need], `敌人倒下时，${text([...effect])}`, {
      StageType: NOT_RANKED,
    }),
  ),
  special(
    3,
    '说两遍的遗言',
    'killEnemyDouble',
    '',
    0,
    [300],
    [17, 18, 19, 20],
    `敌人倒下时的效果有${percent(300)}几率再来一次`,
    { StageType: NOT_RANKED },
  ),
  ...[5, 6, 7, 17, 18, 13, 14, 12, 19, 23, 21, 15, 9, 26, 20, 10, 16, 25, 8, 11, 22, 24].map(blessing),
];

export default table<BonusRow>(
  'id',
  rows.map((row, i) => ({ id: i + 1, icon: `bonusIcon_${i + 1}`, ...row })),
);
