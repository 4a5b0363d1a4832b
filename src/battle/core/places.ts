import type { EFlag_Type } from '#shell/data/GameConsts';

/**
 * What the battle asks of the features above it. `src/main.ts` fills these places; what is not there yet answers as
 * for a player who owns nothing of the kind.
 */
export const battlePlaces = {
  /** The worn fashion, 0 for none. */
  upFashionId: () => 0,
  /** The bullet of the worn fashion, 0 for none. */
  upFashionBulletId: () => 0,
  /** Elements that count for a skill of the worn fashion. */
  fashionFlag: (): EFlag_Type | null => null,
  /** Its rank, and who sits on it: beasts by their ids, below 1 nobody. */
  altar: (): { stage: number; site: readonly number[] } => ({ stage: 1, site: [] }),
  /** Tasks ask how often a beast has helped. */
  countBeastSkill: () => {},
  /** Titles owned at the start count as known. */
  checkTitleIdsInit: () => {},
};
