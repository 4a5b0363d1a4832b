import { battleHooks } from '../core/battleHooks.ts';

/** The main hero's skeleton, in the clothes that he wears. */
export function mainHeroRig(): string {
  const fashion = battleHooks.upFashionId();
  return fashion ? `hero_0_${fashion}` : 'hero_0';
}
