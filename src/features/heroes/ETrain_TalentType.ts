import type { TalentType } from '#shell/tables/TrainTable';

/** What a talent of the training camp gives. */
export const ETrain_TalentType = {
  attack: 'attack',
  hp: 'hp',
  /** In whole percent, like `hpRate`. */
  attackRate: 'attackRate',
  hpRate: 'hpRate',
  /** At the start of a run: bullets, and bonuses to pick. */
  bulletNum: 'bulletNum',
  bonus: 'bonus',
  /** Another place in the hero team. */
  addHero: 'addHero',
} as const satisfies { [Type in TalentType]: Type };
