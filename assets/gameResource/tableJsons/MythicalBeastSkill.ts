/*
 * Builds the skill table of the guardian beasts. Each call of `skill` turns an id, a target, a
 * text and five lists of numbers into a row. The ids match the `skillId` that the beast table
 * derives from its own order, so both lists must stay aligned.
 */
import type { MythicalBeastSkillRow } from '#shell/tables/MythicalBeastSkillJson';
import { table } from '../../../tools/assets/table.ts';

/**
 * Codes for the `target` column; the names are bound by position, so both lists must keep the same
 * order.
 */
const [ENEMY, FIELD, HERO, PARTNERS, AREA, WALL, CELL] = [1, 2, 3, 4, 5, 6, 7];
/** Conditions under which auto battle casts a skill. */
const [DANGER, BOSS, HURT] = [1, 2, 3];

type Effects = [number[], number[], number[], number[], number[]];

/**
 * Uses the id as `skillType` too. Left out, `autoUseType` means danger or a boss; the healing
 * skills 6 and 15 pass HURT instead, and skill 5 passes [0].
 */
function skill(
  id: number,
  name: string,
  target: number,
  desc: string,
  effects: Effects,
  autoUseType = [DANGER, BOSS],
): MythicalBeastSkillRow {
  const [effect1, effect2, effect3, effect4, effect5] = effects;
  return {
    id,
    name,
    skillType: id,
    target,
    desc,
    effect1,
    effect2,
    effect3,
    effect4,
    effect5,
    autoUseType,
    autoChooseType: 0,
  };
}

/**
 * Shared by skills 1 and 2, which receive the very same arrays. Changing a number here changes
 * both.
 */
const STORM: Effects = [[40000], [8000], [12000], [8000], [12000]];

/**
 * The digit of a placeholder is an index into the effect list: skill 10 starts with [50, 8000], so
 * {v0} refers to 50 and {p1} to 8000. Some numbers, such as the 7 in skill 7, do not appear in the
 * text.
 */
export default table<MythicalBeastSkillRow>('id', [
  skill(1, '疾风俯冲', AREA, '对3×3范围内的敌人造成攻击力*{p0}的风系伤害', STORM),
  skill(2, '静电风暴', AREA, '对3×3范围内的敌人造成攻击力*{p0}的雷系伤害', STORM),
  skill(3, '三头喷火', AREA, '对3×3范围内的敌人造成攻击力*{p0}的火系伤害，并灼烧2回合，每回合造成攻击力*{p1}的伤害', [
    [17100, 11429],
    [3400, 13715],
    [5100, 3429],
    [3400, 13715],
    [5100, 3429],
  ]),
  skill(4, '冰面入定', AREA, '对3×3范围内的敌人造成攻击力*{p0}的冰系伤害，并有0.05%几率冻住它们', [
    [38000, 10],
    [7600, 0],
    [11400, 0],
    [7600, 0],
    [11400, 0],
  ]),
  skill(
    5,
    '笔走龙蛇',
    HERO,
    '本轮瞄准线会像子弹一样不断反弹，反弹线长度+{p0}',
    [
      [1000, 1],
      [200, 1],
      [300, 1],
      [200, 1],
      [300, 1],
    ],
    [0],
  ),
  skill(
    6,
    '暖花环绕',
    HERO,
    '每回合恢复{p0}最大生命值，持续{v1}回合',
    [
      [100, 4],
      [20, 0],
      [30, 0],
      [20, 0],
      [30, 0],
    ],
    [HURT],
  ),
  skill(7, '分身连击', FIELD, '立刻获得{v0}次连击，触发相应的连击魔法', [
    [1000, 7],
    [200, 1],
    [300, 2],
    [200, 1],
    [300, 2],
  ]),
  skill(8, '冰角突刺', ENEMY, '对1名敌人造成攻击力*{p0}的大额冰系伤害', [[320000], [64000], [96000], [64000], [96000]]),
  skill(9, '破晓长啸', HERO, '本回合攻击力提高{p0}', [[330], [70], [100], [60], [100]]),
  skill(10, '万刺齐发', FIELD, '射出{v0}支风矢，每支造成攻击力*{p1}的风系伤害', [
    [50, 8000],
    [0, 1600],
    [0, 2400],
    [0, 1600],
    [0, 2400],
  ]),
  skill(11, '烈焰图腾', CELL, '在空地上立起图腾，每回合对周围敌人造成攻击力*{p0}的火系伤害，持续{v1}回合', [
    [80000, 2],
    [16000, 0],
    [0, 1],
    [16000, 0],
    [24000, 0],
  ]),
  skill(12, '鹰狮合击', FIELD, '立刻获得{v0}次连击；本轮每连击100次，再多获得{v2}次', [
    [1500, 10, 100],
    [300, 3, 20],
    [450, 3, 30],
    [300, 3, 20],
    [450, 3, 30],
  ]),
  skill(13, '九尾鼓舞', PARTNERS, '本场伙伴技能的伤害提高{p0}，当前冷却缩短{v1}回合', [
    [1000, 1],
    [200, 1],
    [300, 1],
    [200, 1],
    [300, 1],
  ]),
  skill(14, '霸皇之盾', WALL, '在底边竖起{v0}格宽的墙，把子弹弹回去，本轮最多持续{v1}秒', [
    [2, 10],
    [0, 2],
    [0, 3],
    [0, 2],
    [0, 3],
  ]),
  skill(
    15,
    '寒霄庇护',
    HERO,
    '本回合免疫伤害，并每回合恢复{p0}最大生命值，持续{v1}回合',
    [
      [100, 4],
      [30, 0],
      [45, 0],
      [30, 0],
      [45, 0],
    ],
    [HURT],
  ),
]);
