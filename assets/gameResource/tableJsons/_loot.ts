import type { DropRow } from '#shell/tables/StageDropJson';
import { at } from './_economy.ts';
import { EQUIPMENT_LEVELS } from './_equipment.ts';

/** What a whole run yields, before chances. */
export interface Yield {
  exp: number;
  songguo: number;
  lankuang: number;
  gold: number;
  shengxing: number;
}

/** The boss keeps this share of the loot, the lesser boss half as much. */
const BOSS = 0.2;

/** Chances of an ordinary monster in percent. */
const RATE = { songguo: 50, lankuang: 25 };

/** Weights of equipment qualities 0 to 4 at levels 10 and 100. */
const QUALITIES: [first: number, last: number][] = [
  [600, 200],
  [300, 340],
  [85, 290],
  [14, 130],
  [1, 40],
];

const cents = (value: number): number => Math.round(value * 100) / 100;

/** Rows of the two levels that a player can wear and soon will; empty below level 10. */
export function equipmentRates(playerLevel: number): number[][] {
  const top = EQUIPMENT_LEVELS.filter((level) => level <= playerLevel).slice(-2);
  return top.map((level) => [
    level,
    ...QUALITIES.map(([first, last]) =>
      Math.round(
        at(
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

/** Spreads the yield of a run over its monsters and bosses, with stones and equipment for a player of that level. */
export function lootOf(run: Yield, monsters: number, playerLevel: number): Omit<DropRow, 'id'> {
  const each = (1 - BOSS) / monsters;
  const gold = Math.max(1, Math.ceil(run.gold * each));
  const equipmentRate = equipmentRates(playerLevel);
  const from = (level: number, value: number): number => (playerLevel >= level ? value : 0);
  return {
    total_exp: run.exp,
    exp: cents(run.exp * each),
    expRate: 100,
    songguo: cents((run.songguo * each * 100) / RATE.songguo),
    songguoRate: RATE.songguo,
    lankuang: cents((run.lankuang * each * 100) / RATE.lankuang),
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
    boss_exp: Math.round(run.exp * BOSS),
    boss_songguo: Math.round(run.songguo * BOSS),
    boss_lankuang: Math.round(run.lankuang * BOSS),
    boss_gold: Math.round(run.gold * BOSS),
    boss_shengxing: Math.min(10000, Math.round(run.shengxing * BOSS * 10000)),
    bossPtXunbao: playerLevel >= 10 ? [30, 40, 20, 10] : [],
    bossJyXunbao: playerLevel >= 25 ? [60, 30, 10] : [],
    bossDsXunbao: playerLevel >= 35 ? [80, 20] : [],
    senior_exp: Math.round((run.exp * BOSS) / 2),
    senior_songguo: Math.round((run.songguo * BOSS) / 2),
    senior_lankuang: Math.round((run.lankuang * BOSS) / 2),
    senior_gold: Math.round((run.gold * BOSS) / 2),
    eliteEquipmentDrop: equipmentRate.length > 0 ? [4000] : [],
    eliteEquipmentRate: equipmentRate,
    bossEquipmentDrop: equipmentRate.length > 0 ? [8000, 3000] : [],
    bossEquipmentRate: equipmentRate,
  };
}
