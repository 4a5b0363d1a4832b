/*
 * Turns the counters of one run into labelled lines of text. `runReport` fixes the order of the
 * sections; `named` fills those whose keys have a label in a table here, and `skills` those keyed
 * by skill id. The counters are only read, and the lines are returned, not printed.
 */
import type { RunCounters } from './AnalyticsForLevel.ts';

type Labels = Readonly<Record<string, string>>;

const ELEMENT_DAMAGE: Labels = {
  Lightning: '雷元素伤害',
  Ice: '冰元素伤害',
  Fire: '火元素伤害',
  Wind: '风元素伤害',
  Physics: '物理伤害',
};
/**
 * A sum under a key missing here, such as `Wind`, gets no line.
 */
const MAGIC_DAMAGE: Labels = {
  Lightning: '天降雷电伤害',
  Ice: '天降冰雪伤害',
  Fire: '火焰冲击伤害',
  Arrow: '追踪箭伤害',
};
const DEATH_DAMAGE: Labels = {
  Lightning: '击败雷电伤害',
  Ice: '击败冰爆伤害',
  Fire: '击败火焰伤害',
  Wind: '击败风剑伤害',
};
const BULLETS: Labels = {
  Lightning: '雷子弹数',
  Ice: '冰子弹数',
  Fire: '火子弹数',
  Wind: '风子弹数',
  Physics: '物理子弹数',
};
const TRIGGERS: Labels = { Fire: '火系触发', Ice: '冰系触发', Lightning: '雷系触发', Wind: '风系触发' };

/**
 * Lines follow the order of `sums`, not of `labels`, and a key without a label yields none. With
 * `TRIGGERS` and its unit, `{ Fire: 3 }` gives '火系触发 3 次'.
 */
const named = (sums: Record<string, number>, labels: Labels, unit = ''): string[] =>
  Object.entries(sums).flatMap(([key, sum]) => (labels[key] ? `${labels[key]} ${sum}${unit}` : []));

/**
 * The total comes first, then one line per id; unlike in `named`, no id is dropped for want of a
 * label.
 */
const skills = (source: string, total: number, sums: Record<string, number>): string[] => [
  `${source}总伤害 ${total}`,
  ...Object.entries(sums).map(([id, sum]) => `${source}${id}伤害 ${sum}`),
];

/** The lines of a run's statistics report, for balancing. */
export function runReport(id: number, sums: RunCounters): string[] {
  const rule = '-'.repeat(23);
  // Averages have two decimals: 7 hits by 2 bullets read 3.50.
  return [
    `${rule}关卡：${id}统计${rule}-`,
    `基础攻击力 ${sums.baseAttack}`,
    `总伤害 ${sums.totalDamage}`,
    ...named(sums.flagDamageMap, ELEMENT_DAMAGE),
    ...named(sums.magicDamageMap, MAGIC_DAMAGE),
    ...skills('伙伴技能', sums.heroSkillTotalDamage, sums.heroSkillDamageMap),
    ...skills('神兽技能', sums.beastSkillTotalDamage, sums.beastSkillDamageMap),
    ...skills('时装技能', sums.fashionSkillTotalDamage, sums.fashionSkillDamageMap),
    ...named(sums.enemyDieDamageMap, DEATH_DAMAGE),
    `最高连击数 ${sums.maxCombo}`,
    `平局连击数 ${(sums.totalCombo / sums.comboTimes).toFixed(2)}`,
    `玩家平均每个子弹击中数 ${(sums.bulletTotalHitNum / sums.bulletNum).toFixed(2)}`,
    `伙伴平均每个子弹击中数 ${(sums.heroBulletTotalHitNum / sums.heroBulletNum).toFixed(2)}`,
    `总回血量 ${sums.totalAddHp}`,
    `伙伴技能回血 ${sums.heroAddHp}`,
    `吸血回复 ${sums.leechHp}`,
    `总子弹数 ${sums.bulletNum}`,
    ...named(sums.bulletNumFlagMap, BULLETS),
    ...named(sums.flagTriggerMap, TRIGGERS, ' 次'),
    `${rule}统计${rule}-`,
  ];
}
