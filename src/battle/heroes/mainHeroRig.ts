import { battlePlaces } from '../core/places.ts';

/** The main hero's skeleton, in the clothes that he wears. */
export function mainHeroRig(): string {
  const fashion = battlePlaces.upFashionId();
  return fashion ? `hero_0_${fashion}` : 'hero_0';
}
