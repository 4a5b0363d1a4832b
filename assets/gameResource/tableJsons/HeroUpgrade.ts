import type { HeroUpgradeRow } from '#shell/tables/HeroUpgradeJson';
import { table } from '../../../tools/assets/table.ts';

/** Shards per level-up, for levels up to and including `level`. */
const LEVEL_PARTS: [level: number, parts: number][] = [
  [1, 1],
  [10, 5],
  [20, 10],
  [30, 15],
  [35, 25],
  [40, 30],
  [45, 35],
  [50, 40],
  [55, 50],
  [60, 60],
  [65, 80],
  [70, 100],
  [75, 120],
  [80, 140],
  [85, 160],
  [90, 180],
  [100, 200],
];

/** Increase of the pine cone cost per level, for each ten levels. */
const CONE_COST_STEPS = [100, 120, 140, 160, 200, 250, 300, 400, 400, 400, 400];

/** Levels at which a hero must gain three stars to continue: shards per star, and star stones for each star. */
const STARS = new Map<number, { parts: number; stones: number[] }>([
  [35, { parts: 90, stones: [10, 10, 20] }],
  [45, { parts: 120, stones: [30, 50, 70] }],
  [55, { parts: 150, stones: [100, 130, 160] }],
  [65, { parts: 500, stones: [200, 235, 270] }],
  [75, { parts: 1000, stones: [300, 340, 380] }],
]);

const rows: Omit<HeroUpgradeRow, 'id'>[] = [];
let star = 0;
let lvCoin = 0;
for (let level = 1; level <= 100; level++) {
  const heroPart = LEVEL_PARTS.find(([last]) => level <= last)?.[1] ?? 0;
  if (level > 1) lvCoin += CONE_COST_STEPS[Math.floor(level / 10)] ?? 0;
  rows.push({ level, star, heroPart, lvCoin, starCoin: 0 });
  const stars = STARS.get(level);
  for (const starCoin of stars?.stones ?? []) {
    star++;
    rows.push({ level, star, heroPart: stars?.parts ?? 0, lvCoin: 0, starCoin });
  }
}

export default table<HeroUpgradeRow>(
  'id',
  rows.map((row, i) => ({ id: i + 1, ...row })),
);
