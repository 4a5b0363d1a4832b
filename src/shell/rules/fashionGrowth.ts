import type { AttributeMap } from '../data/battleSources.ts';
import { EAttribute } from '../data/GameConsts.ts';
import type { FashionRow } from '../tables/FashionJson.ts';

export const MOST_STARS = 5;

const ATTRIBUTES = Object.values(EAttribute);
/** Power factors by quality, and for skills by star. */
const qualityScoreMap: Record<number, number> = { 1: 1, 2: 1, 3: 1.5, 4: 2 };
const starScoreMap: Record<number, number> = { 1: 1, 2: 2, 3: 3.5, 4: 4.5, 5: 6.5 };
const PERCENT = 0.01;

/** A fashion's non-zero attributes at a star; for a locked fashion, those of its first star. */
export function fashionAttributes(row: FashionRow, star: number): AttributeMap {
  const columns = row as { readonly [K in EAttribute]?: readonly number[] };
  const at = Math.max(star, 1) - 1;
  return Object.fromEntries(ATTRIBUTES.flatMap((key) => (columns[key]?.[at] ? [[key, columns[key][at]]] : [])));
}

/** The fraction of the main hero's power that the worn fashion adds. */
export const wornPower = ({ quality }: FashionRow, star: number): number =>
  (qualityScoreMap[quality] ?? 0) * PERCENT * star;

/** The fraction of the main hero's power that an equipped skill adds. */
export const skillPower = ({ quality }: FashionRow, star: number): number =>
  (qualityScoreMap[quality] ?? 0) * PERCENT * (starScoreMap[star] ?? 0);

export const SKILLS_PER_SLOT = 3;
