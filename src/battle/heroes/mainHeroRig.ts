import { battleHooks } from '../core/battleHooks.ts';

/** The name of the main hero's skeleton for the worn fashion. */
export function mainHeroRig(): string {
  const fashion = battleHooks.upFashionId();
  return fashion ? `hero_0_${fashion}` : 'hero_0';
}
