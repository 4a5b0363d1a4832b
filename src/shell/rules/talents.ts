import type { TalentType } from '../tables/TrainTable.ts';

/** Talents that change the start of a run. They raise no attribute, so each counts as a fixed amount of power. */
const START_TALENTS: readonly TalentType[] = ['bonus', 'bulletNum', 'addHero'];
const START_POWER = 1000;

/** The power that a talent adds directly; 0 for a talent that raises an attribute. */
export const talentPower = (type: TalentType | undefined): number =>
  type && START_TALENTS.includes(type) ? START_POWER : 0;
