import type { EHero_SkillEffect } from '../HeroConsts.ts';
import { fieldSkills } from './fieldSkills.ts';
import type { HeroSkill } from './HeroSkill.ts';
import { supportSkills } from './supportSkills.ts';
import { sweepSkills } from './sweepSkills.ts';
import { thrownSkills } from './thrownSkills.ts';

/** What partners do when their skill is cast. */
export type SkillEffects = Partial<Record<EHero_SkillEffect, (skill: HeroSkill) => void>>;

/** All of them; the revive alone is not here: it waits for the main hero's fall. */
export const skillEffects: SkillEffects = { ...supportSkills, ...thrownSkills, ...sweepSkills, ...fieldSkills };
