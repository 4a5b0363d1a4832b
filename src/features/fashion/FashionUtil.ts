import { Language } from '#shell/text/Language';
import type { FashionInfo } from './FashionInfo.ts';
import { FashionManager } from './FashionManager.ts';

const POSITIONS = ['1号位置', '2号位置', '3号位置'];

/** Look-ups and texts for the skills of fashions. */
export const FashionUtil = {
  getFashionInfoByFashionSkillId(skillId: number): FashionInfo | undefined {
    const fashions = FashionManager.getInstance();
    return fashions.getFashionInfoByFashionId(fashions.getFashionIdBySkillId(skillId));
  },

  getFashionSkillPosName: (index: number): string => Language.getStrByStr(POSITIONS[index] ?? ''),

  /** Turns a description from the tables into rich text, with its numbers highlighted. */
  getFashionSkillDesc(text: string, color = '#426a86', mark = '#e98328'): string {
    return `<color=${color}>${Language.getStrByStr(text, { color0: mark, color1: mark, color2: mark })}</color>`;
  },
};
