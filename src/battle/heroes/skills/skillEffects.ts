import type { EHero_SkillEffect } from '../HeroConsts.ts';
import { fieldSkills } from './fieldSkills.ts';
import type { HeroSkill } from './HeroSkill.ts';
import { supportSkills } from './supportSkills.ts';
import { sweepSkills } from './sweepSkills.ts';
import { thrownSkills } from './thrownSkills.ts';

/** The effect function of each partner skill. */
export type SkillEffects = Partial<Record<EHero_SkillEffect, (skill: HeroSkill) => void>>;

/** The effect of a skill. The revive has none here: it runs when the main hero falls. */
export const skillEffectOf = (id: EHero_SkillEffect): SkillEffects[EHero_SkillEffect] =>
  supportSkills[id] ?? thrownSkills[id] ?? sweepSkills[id] ?? fieldSkills[id];
