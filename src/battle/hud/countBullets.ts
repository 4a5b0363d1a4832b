import { GameData } from '#shell/data/GameData';
import { BulletJson } from '#shell/tables/BulletJson';
import { HeroJson } from '#shell/tables/HeroJson';
import { battleHooks } from '../core/battleHooks.ts';

export interface CountedBullet {
  id: number;
  num: number;
}

const ELEMENT_SWORDS = [101, 102, 103, 104, 105];

/** A partner's bullet has the partner's id. */
export const isOfHero = (id: number): boolean => id > 0 && id < 100;

/** Every kind of bullet with its count in this run. Kinds that the run has come first, and swords first among those. */
export function countBullets(): CountedBullet[] {
  const counts = new Map<number, number>();
  for (const id of GameData.getInstance().getTotalBullets()) counts.set(id, (counts.get(id) ?? 0) + 1);
  const quality = (id: number): number => HeroJson.getData(id)?.quality ?? 0;
  const partners = BulletJson.jsonData.map(({ id }) => id).filter(isOfHero);
  partners.sort((a, b) => quality(a) - quality(b) || a - b);
  // A fashion's sword replaces the plain one.
  const sword = { id: battleHooks.upFashionBulletId(), num: counts.get(0) ?? 0 };
  const others = [...ELEMENT_SWORDS, ...partners].map((id) => ({ id, num: counts.get(id) ?? 0 }));
  return [sword, ...others].sort((a, b) => Number(b.num > 0) - Number(a.num > 0));
}
