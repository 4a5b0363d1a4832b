import { GameConsts } from '#shell/data/GameConsts';
import { Language } from '#shell/text/Language';

const STAGES = ['一阶', '二阶', '三阶', '四阶', '五阶'];
/** What each rank of the altar brings, from the first on. */
export const RANK_PERKS = [
  '解锁第一个守护灵位置',
  '解锁第二个守护灵位置',
  '解锁第三个守护灵位置',
  '使用守护灵技能后，本回合攻击力+20%',
] as const;
const BLACK = 0x000000;

/** How the ranks of the altar are called and coloured. */
export const BeastUtil = {
  getStageStr(stage: number): string {
    const name = STAGES[stage - 1];
    return name ? Language.getStrByStr(name) : '';
  },

  getAltarName(stage: number): string {
    return Language.getStrByStr('{stage}祭坛', { stage: BeastUtil.getStageStr(stage) });
  },

  /** Of the outline around its name. */
  getStageColor(stage: number): number {
    return (stage > 1 && GameConsts.getColorByQuality(stage - 1)) || BLACK;
  },
} as const;
