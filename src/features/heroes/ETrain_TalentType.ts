import type { TalentType } from '#shell/tables/TrainTable';

/** What a talent of the training camp gives. */
export const ETrain_TalentType = {
  attack: 'attack',
  hp: 'hp',
  /** In whole percent, like `hpRate`. */
  attackRate: 'attackRate',
  hpRate: 'hpRate',
  /** Bullets and bonus picks granted at the start of a run. */
  bulletNum: 'bulletNum',
  bonus: 'bonus',
  /** An additional team slot. */
  addHero: 'addHero',
} as const satisfies { [Type in TalentType]: Type };
