import type { DropRow } from '#shell/tables/StageDropJson';
import { interpolate } from './_economy.ts';
import { EQUIPMENT_LEVELS } from './_equipment.ts';

/** The expected total loot of a run. */
export interface Yield {
  exp: number;
  songguo: number;
  lankuang: number;
  gold: number;
  shengxing: number;
}

/** The fraction of the loot that the boss drops. The mini-boss drops half as much. */
const BOSS_SHARE = 0.2;

/** Drop chances of an ordinary monster, in percent. */
const RATE = { songguo: 50, lankuang: 25 };

/** Weights of equipment qualities 0 to 4 at levels 10 and 100. */
const QUALITIES: [first: number, last: number][] = [
  [600, 200],
  [300, 340],
  [85, 290],
  [14, 130],
  [1, 40],
];

const roundToHundredths = (value: number): number => Math.round(value * 100) / 100;

/** Returns quality weights for the two highest equipment levels that the player can wear; empty below level 10. */
function equipmentRates(playerLevel: number): number[][] {
  const top = EQUIPMENT_LEVELS.filter((level) => level <= playerLevel).slice(-2);
  return top.map((level) => [
    level,
    ...QUALITIES.map(([first, last]) =>
      Math.round(
        interpolate(
          [
            [10, first],
            [100, last],
          ],
          level,
        ),
      ),
    ),
  ]);
}

/**
 * Distributes a run's loot over its monsters and bosses. Treasure stones and equipment depend on the player's level.
 */
export function lootOf(run: Yield, monsters: number, playerLevel: number): Omit<DropRow, 'id'> {
  const each = (1 - BOSS_SHARE) / monsters;
  const gold = Math.max(1, Math.ceil(run.gold * each));
  const equipmentRate = equipmentRates(playerLevel);
  const from = (level: number, value: number): number => (playerLevel >= level ? value : 0);
  return {
    total_exp: run.exp,
    exp: roundToHundredths(run.exp * each),
    expRate: 100,
    songguo: roundToHundredths((run.songguo * each * 100) / RATE.songguo),
    songguoRate: RATE.songguo,
    lankuang: roundToHundredths((run.lankuang * each * 100) / RATE.lankuang),
    langkuangRate: RATE.lankuang,
    gold,
    goldRate: Math.round((run.gold * each * 100) / gold),
    shengxing: 1,
    shengxingRate: Math.round(run.shengxing * each * 10000),
    ptXunbao: 1,
    ptXunbaoRate: from(10, 600),
    jyXunbao: 1,
    jyXunbaoRate: from(25, 200),
    dsXunbao: 1,
    dsXunbaoRate: from(35, 80),
    boss_exp: Math.round(run.exp * BOSS_SHARE),
    boss_songguo: Math.round(run.songguo * BOSS_SHARE),
    boss_lankuang: Math.round(run.lankuang * BOSS_SHARE),
    boss_gold: Math.round(run.gold * BOSS_SHARE),
    boss_shengxing: Math.min(10000, Math.round(run.shengxing * BOSS_SHARE * 10000)),
    bossPtXunbao: playerLevel >= 10 ? [30, 40, 20, 10] : [],
    bossJyXunbao: playerLevel >= 25 ? [60, 30, 10] : [],
    bossDsXunbao: playerLevel >= 35 ? [80, 20] : [],
    senior_exp: Math.round((run.exp * BOSS_SHARE) / 2),
    senior_songguo: Math.round((run.songguo * BOSS_SHARE) / 2),
    senior_lankuang: Math.round((run.lankuang * BOSS_SHARE) / 2),
    senior_gold: Math.round((run.gold * BOSS_SHARE) / 2),
    eliteEquipmentDrop: equipmentRate.length > 0 ? [4000] : [],
    eliteEquipmentRate: equipmentRate,
    bossEquipmentDrop: equipmentRate.length > 0 ? [8000, 3000] : [],
    bossEquipmentRate: equipmentRate,
  };
}
