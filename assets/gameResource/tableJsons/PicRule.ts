/*
 * Builds the single row of rule texts for the ranked mode, with coloured highlights. The third
 * text takes its promotion and demotion ranks from the Ranked rows, so it follows changes made
 * there.
 */
import type { PicRuleRow } from '#shell/tables/PicRuleJson';
import type { Places } from '#shell/tables/RankedJson';
import { table } from '../../../tools/assets/table.ts';
import Ranked from './Ranked.ts';

const highlight = (text: string): string => `<color=#ff7132>${text}</color>`;
const UP = '<color=#318a34>晋级</color>';
const DOWN = '<color=#d92f1d>降级</color>';

/** The ranks that change the tier, with one line for all tiers that have the same ones. */
function tierChanges(): string {
  // An empty range leaves `from` undefined and yields no text, as for the downRank of 青铜.
  const ranks = ([from, to]: Places, change: string): string[] => (from ? [`${from}-${to}名${change}`] : []);
  const tiers = new Map<string, string[]>();
  for (const { name, season, upRank, downRank } of Ranked.rows) {
    // Both seasons hold the same tiers, so without this a name would be listed twice.
    if (season !== 1) continue;
    const changes = [...ranks(upRank, UP), ...ranks(downRank, DOWN)].join('，');
    // 黄金, 铂金 and 钻石 share 1-15 up and 36-50 down, so they collect under one key.
    tiers.set(changes, [...(tiers.get(changes) ?? []), name]);
  }
  return [...tiers].map(([changes, names]) => `${names.join('、')}：${changes}`).join('\n');
}

export default table<PicRuleRow>('id', [
  {
    id: 1,
    funct: 26,
    special: 1,
    rule1: `每个赛季持续${highlight('9周')}，每周一轮。每天可以免费挑战${highlight('2次')}，之后需要段位赛入场券。`,
    rule2: `赤灵魔像不会倒下，只会碎成几块。击中${highlight('发光的弱点')}把它打散，再把碎片狠狠教训一顿，伤害都算数！`,
    rule3: `每周按总伤害在小组里排名：\n${tierChanges()}`,
    rule4: `每周结束按名次发奖，第1名还有${highlight('专属称号')}；首次达到新段位，另有一份大礼。`,
  },
]);
