import { GameConsts } from '#shell/data/GameConsts';
import { Language } from '#shell/text/Language';

const STAGES = ['一阶', '二阶', '三阶', '四阶', '五阶'];
/** The perk of each altar rank, starting with rank 1. */
export const RANK_PERKS = [
  '解锁第一个守护灵位置',
  '解锁第二个守护灵位置',
  '解锁第三个守护灵位置',
  '使用守护灵技能后，本回合攻击力+20%',
] as const;
const BLACK = 0x000000;

/** Names and colours of the altar ranks. */
export const BeastUtil = {
  getStageStr(stage: number): string {
    const name = STAGES[stage - 1];
    return name ? Language.getStrByStr(name) : '';
  },

  getAltarName(stage: number): string {
    return Language.getStrByStr('{stage}祭坛', { stage: BeastUtil.getStageStr(stage) });
  },

  /** Outline colour of the rank's name. */
  getStageColor(stage: number): number {
    return (stage > 1 && GameConsts.getColorByQuality(stage - 1)) || BLACK;
  },
} as const;
