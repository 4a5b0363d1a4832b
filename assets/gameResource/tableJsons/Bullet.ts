/*
 * Builds the table of bullets: the plain sword, those of the partners, the enchanted swords and
 * those with the `FASHION` levels. A list of levels holds one effect per level, as a key and an
 * amount, and `bullet` turns it into both the stored effects and their descriptions. Stored
 * amounts are increments, whereas descriptions show the sum reached so far. Bonus.ts reads the
 * level 2 effect of these rows to describe blessings, so the special effect of a partner has to
 * stay there.
 */
import type { EFlag_Type } from '#shell/data/GameConsts';
import type { BulletEffect, BulletRow } from '#shell/tables/BulletJson';
import { table } from '../../../tools/assets/table.ts';
import { describe, ELEMENT_NAMES, ELEMENT_TAGS, POWERS, TAG } from './_powers.ts';

const EXTRA_BULLET: BulletEffect = ['addHeroBullet', 1];
/**
 * Marks a level without an effect. `bullet` then produces no text for it, and level 1 falls back
 * to the plain description.
 */
const NONE: BulletEffect = [];

/**
 * Index 0 is level 1. A list may be shorter than five levels, or empty.
 */
type Levels = readonly BulletEffect[];

/** The five levels of a partner's bullet. Its special effect unlocks at level 2 and improves at level 4. */
const partner = (key: string, second: number, fourth: number, first: BulletEffect = NONE): Levels => [
  first,
  [key, second],
  EXTRA_BULLET,
  [key, fourth],
  EXTRA_BULLET,
];
const EXTRA_DAMAGE: BulletEffect = ['attackAddition', 100];
/**
 * These bullets have three levels; the effects of levels 4 and 5 end up empty and their texts
 * undefined.
 */
const SIMPLE: Levels = [['attackAddition', 50], EXTRA_BULLET, EXTRA_BULLET];
/**
 * The amounts for levels 2 and 4. The second is added to the first, so level 4 reaches 3000.
 */
const SPLASH = [2500, 500] as const;
const FIRST_HIT = [7700, 1540] as const;
/**
 * Increments again: the odds described for the five levels are 100, 120, 150, 170 and 200.
 */
const FASHION: Levels = [100, 20, 30, 20, 30].map((odds) => ['flagOdds', odds]);

function bullet(
  id: number,
  name: string,
  quality: number,
  flag: EFlag_Type,
  flagRate: number,
  levels: Levels = [],
  awakeName = '',
): BulletRow {
  // The battle sums an effect over the levels, so a level's text names the sum.
  const sums: Record<string, number> = {};
  // Relies on `map` visiting the levels in order, as `sums` grows along the way. With
  // `backAddition` 600 at level 2 and 120 at level 4, the texts name 600 and 720; the extra
  // bullets of levels 3 and 5 read as 1 and 2. A missing key or an amount of 0 gives no text.
  const texts = levels.map(([key, amount]) => {
    if (!key || !amount) return undefined;
    sums[key] = (sums[key] ?? 0) + amount;
    return describe(key, sums[key]);
  });
  const [first] = texts;
  // Used only when level 1 has no effect of its own. `flagRate` is in thousandths, so 500 reads as
  // 50%. Of the bullets with a rate of 0, just the plain sword gets the second text.
  const plain = flagRate
    ? { text: `命中时有${flagRate / 10}%几率触发${ELEMENT_NAMES[flag]}魔法`, short: `${flagRate / 10}%触发魔法` }
    : { text: '结结实实的一击', short: '普通攻击' };
  // Level 2 holds the special effect of a partner. Other bullets can have a different effect
  // there, so `awakeType` also requires an `awakeName`.
  const power = POWERS[levels[1]?.[0] ?? ''];
  // Copies the effect, because constants such as `EXTRA_BULLET` stand at several levels of many
  // bullets and rows would otherwise share one array. A level beyond the list gives an empty
  // effect.
  const effect = (level: number): BulletEffect => [...(levels[level - 1] ?? NONE)];
  return {
    id,
    name,
    awakeName,
    quality,
    flag,
    flagRate,
    hero: id < 100 ? id : 0,
    baseAttack: 1000,
    type: [TAG.bullet, ...ELEMENT_TAGS[flag]],
    awakeType: awakeName && power ? [TAG.awake, power.tag, ...ELEMENT_TAGS[flag]] : [],
    effectDesc1: (first ?? plain).text,
    effectDesc2: texts[1]?.text,
    effectDesc3: texts[2]?.text,
    effectDesc4: texts[3]?.text,
    effectDesc5: texts[4]?.text,
    simpleDesc1: (first ?? plain).short,
    simpleDesc2: texts[1]?.short,
    simpleDesc3: texts[2]?.short,
    simpleDesc4: texts[3]?.short,
    simpleDesc5: texts[4]?.short,
    effect1: effect(1),
    effect2: effect(2),
    effect3: effect(3),
    effect4: effect(4),
    effect5: effect(5),
  };
}

export default table<BulletRow>('id', [
  bullet(0, '剑', 1, 'Physics', 0),
  bullet(1, '骨头', 1, 'Physics', 0, SIMPLE),
  bullet(2, '肉块', 1, 'Physics', 0, SIMPLE),
  bullet(3, '石斧', 1, 'Physics', 0, SIMPLE),
  bullet(4, '菜刀', 1, 'Physics', 0, SIMPLE),
  bullet(5, '扑克牌', 2, 'Physics', 0, partner('backAddition', 600, 120, EXTRA_DAMAGE), '背后王牌'),
  bullet(6, '双刃斧', 2, 'Physics', 0, partner('frontAddition', 600, 120, EXTRA_DAMAGE), '迎头痛击'),
  bullet(7, '扇子', 2, 'Physics', 0, partner('sideAddition', 600, 120, EXTRA_DAMAGE), '侧身回旋'),
  bullet(8, '手里剑', 3, 'Wind', 500, partner('windFirstAoe', ...SPLASH), '一镖穿风'),
  bullet(9, '寒冰刺', 4, 'Ice', 1000, partner('addIceOdds', 900, 180), '冷到骨头'),
  bullet(10, '烈焰弹', 3, 'Fire', 500, partner('fireFirstAoe', ...SPLASH), '火花带闪'),
  bullet(11, '弓箭', 3, 'Wind', 500, partner('firstDamage', ...FIRST_HIT), '百步穿杨'),
  bullet(12, '雷暴珠', 4, 'Lightning', 1000, partner('lightningAddition', 750, 150), '雷链增压'),
  bullet(13, '望远镜', 2, 'Physics', 0, partner('farAddition', 43, 9, EXTRA_DAMAGE), '看得远打得疼'),
  bullet(14, '雷锤', 3, 'Lightning', 500, partner('firstDamage', ...FIRST_HIT), '当头一锤'),
  bullet(15, '水弹', 3, 'Ice', 500, partner('iceFirstAoe', 2500, 1500), '惊涛溅射'),
  bullet(16, '火念珠', 4, 'Fire', 1000, partner('fireAOE', 450, 90), '业火燎原'),
  bullet(17, '扳手', 2, 'Physics', 0, partner('fission', 200, 40, EXTRA_DAMAGE), '暴力拆解'),
  bullet(18, '乐符', 2, 'Physics', 0, partner('nearAddition', 43, 9, EXTRA_DAMAGE), '贴脸摇滚'),
  bullet(19, '雷水晶', 3, 'Lightning', 500, partner('lightningFirstAoe', ...SPLASH), '星雷迸溅'),
  bullet(20, '毁灭弹', 3, 'Fire', 500, partner('firstDamage', ...FIRST_HIT), '一炮而红'),
  bullet(21, '冰刃', 3, 'Ice', 500, partner('firstDamage', ...FIRST_HIT), '霜刃初试'),
  bullet(22, '破空矛', 4, 'Wind', 1000, partner('arrowTriple', 250, 50), '三重风压'),
  bullet(23, '雷傀爪', 4, 'Lightning', 1000, partner('extraLightning', 2, 1), '千丝引雷'),
  bullet(24, '绘星', 4, 'Wind', 1000, partner('arrowDouble', 500, 100), '双星连珠'),
  bullet(25, '乾坤圈', 4, 'Fire', 1000, partner('fireAddition', 1000, 200), '火上浇油'),
  bullet(26, '龙晶弹', 4, 'Ice', 1000, partner('iceAddition', 3500, 700), '龙霜碎骨'),
  bullet(101, '雷剑', 2, 'Lightning', 1000),
  bullet(102, '冰剑', 2, 'Ice', 1000),
  bullet(103, '火剑', 2, 'Fire', 1000),
  bullet(104, '风剑', 2, 'Wind', 1000),
  bullet(105, '圣剑', 4, 'All', 1000),
  bullet(201, '雷光剑', 2, 'Lightning', 0, FASHION),
  bullet(202, '波浪剑', 2, 'Ice', 0, FASHION),
  bullet(203, '烈焰剑', 2, 'Fire', 0, FASHION),
  bullet(204, '疾风剑', 2, 'Wind', 0, FASHION),
]);
