/** What a hero of quality 1, 2, 3 and 4 is worth beside the first. */
export const QUALITY_WORTH = [1, 1.6, 2.6, 4];

/** A hero of quality 1 at level 1, and what level 2 adds. */
export const HERO_LEVEL_1 = { attack: 29, attackGrowth: 4.75, hp: 158, hpGrowth: 25.9 };

/** Gains of levels 2 to 100: every fifth level counts double, and each ten levels bring half as much more again. */
export function heroGrowth(first: number): number[] {
  return Array.from({ length: 99 }, (_, i) => {
    const level = i + 2;
    const gain = first * (1 + Math.floor((level - 1) / 10) / 2) * (level % 5 === 0 ? 2 : 1);
    return Math.round(gain * 100) / 100;
  });
}
