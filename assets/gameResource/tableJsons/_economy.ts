import { MAIN_VALUE } from './_equipment.ts';
import AltarLvl from './AltarLvl.ts';
import Hero, { QUALITY_WORTH } from './Hero.ts';
import TrainNormal from './TrainNormal.ts';
import TrainSpecial from './TrainSpecial.ts';

/**
 * The balance of the game in one place; docs/economy.md tells the reasoning. Everything that grows (monsters, loot,
 * prices) is measured against a typical player: how far they are when, and how strong that makes them by the tables of
 * heroes, training, altar and equipment.
 */

/** Points of a line; in between it is straight, outside it is level. */
type Line = readonly (readonly [x: number, y: number])[];

export function at(line: Line, x: number): number {
  const next = line.findIndex(([from]) => from >= x);
  const [x1, y1] = line[next < 0 ? line.length - 1 : next] ?? [0, 0];
  const [x0, y0] = line[next - 1] ?? [x1, y1];
  return x1 === x0 ? y1 : y0 + ((y1 - y0) * (x - x0)) / (x1 - x0);
}

/** Player level on reaching a chapter: the goals of the first week, then on to the end. */
const LEVEL_AT_CHAPTER: Line = [
  [1, 1],
  [15, 15],
  [20, 18],
  [25, 22],
  [30, 30],
  [70, 95],
];

/* What a player of some level has: */
const TRAINED = 0.75; // talents, as a share of the level
const HERO_LEVEL: Line = [
  [1, 1],
  [15, 12],
  [28, 30],
  [100, 100],
];
const HERO_WORTH: Line = [
  [1, QUALITY_WORTH[0] ?? 1],
  [15, QUALITY_WORTH[1] ?? 1],
  [35, QUALITY_WORTH[2] ?? 1],
  [90, QUALITY_WORTH[3] ?? 1],
];
const ALTAR_LEVEL: Line = [
  [7, 0],
  [22, 50],
  [35, 100],
  [60, 250],
  [100, 450],
];
const EQUIPMENT_QUALITY: Line = [
  [10, 1],
  [100, 4],
];
const EQUIPMENT_BEHIND = 9; // levels that a full set of pieces lags behind the player

/** How hard a chapter is, 1: a partner's plain strike fells one monster. */
const HARDNESS: Line = [
  [1, 0.08],
  [2, 0.4],
  [5, 0.9],
  [15, 1.4],
  [30, 2.2],
  [70, 4],
];
/** That strike in attacks, for each floor. */
const STRIKE = 6.4;
/** Hit points of a boss in monsters of its floor. */
const BOSS_MONSTERS = 10;

/** Strength of a blow as a share of the main hero's hit points: on the first floor, on the last, from the boss. */
const BLOW = { first: 0.04, last: 0.12, boss: 0.5 };

/** The endless tower: floors against the levels that reach them, and what one floor's monster and boss stand. */
export const TOWER = { floors: 300, attacksOfMonster: 20, attacksOfBoss: 250 };
const LEVEL_AT_TOWER: Line = [
  [1, 7],
  [20, 18],
  [40, 24],
  [80, 30],
  [300, 100],
];

export interface Strength {
  attack: number;
  hp: number;
}

const sum = (values: number[]): number => values.reduce((total, value) => total + value, 0);

export const levelAtChapter = (chapter: number): number => at(LEVEL_AT_CHAPTER, chapter);

/** Partners in the team of a player of that level. */
export function teamSize(level: number): number {
  return 2 + TrainSpecial.rows.filter((row) => row.talent_type === 'addHero' && row.need_lvl <= level).length;
}

/** The main hero of a typical player, outside of battle. */
export function strengthAt(level: number): Strength {
  const trained = Math.max(1, level * TRAINED);
  const talent = (type: string): number =>
    sum(
      [...TrainNormal.rows, ...TrainSpecial.rows]
        .filter((row) => row.talent_type === type && row.need_lvl < trained)
        .map((row) => row.talent_value),
    );
  const [plain] = Hero.rows;
  const gains = Math.round(at(HERO_LEVEL, level)) - 1;
  const partners = teamSize(level) * at(HERO_WORTH, level);
  const altar = AltarLvl.rows.slice(0, Math.round(at(ALTAR_LEVEL, level)) + 1);
  const pieces = 3 * (1 + teamSize(level) / 4) * (Math.max(0, level - EQUIPMENT_BEHIND) / 10);
  const quality = Math.round(at(EQUIPMENT_QUALITY, level));

  const attack =
    100 +
    partners * ((plain?.atkBase ?? 0) + sum(plain?.atkGrowup.slice(0, gains) ?? [])) +
    talent('attack') +
    sum(altar.map((row) => row.majorAtkAdd)) +
    pieces * (MAIN_VALUE.attack[quality] ?? 0);
  const hp =
    500 +
    partners * ((plain?.hpBase ?? 0) + sum(plain?.hpGrowup.slice(0, gains) ?? [])) +
    talent('hp') +
    sum(altar.map((row) => row.majorHpAdd)) +
    pieces * (MAIN_VALUE.hp[quality] ?? 0);
  return { attack: attack * (1 + talent('attackRate') / 100), hp: hp * (1 + talent('hpRate') / 100) };
}

/** Two leading digits: numbers that people can read. */
export function round(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(value)) - 1);
  return Math.max(1, Math.round(value / step) * step);
}

/** Monsters and boss of a run of so many floors, for a player who has come to that chapter. */
export function monstersOf(chapter: number, floors: number) {
  const { attack, hp } = strengthAt(levelAtChapter(chapter));
  const perFloor = attack * STRIKE * at(HARDNESS, chapter);
  return {
    hp_start: round(perFloor),
    hp_end: round(perFloor * floors),
    boss_hp: round(perFloor * floors * BOSS_MONSTERS),
    attack_start: round(hp * BLOW.first),
    attack_end: round(hp * BLOW.last),
    boss_attack: round(hp * BLOW.boss),
  };
}

/** There is no growth during a tower run: its monsters are made for a few volleys of a fresh team. */
export function towerMonsters(floor: number) {
  const { attack, hp } = strengthAt(at(LEVEL_AT_TOWER, floor));
  return {
    monsterHp: round(attack * TOWER.attacksOfMonster),
    monsterAtk: round(hp * BLOW.last),
    bossHp: round(attack * TOWER.attacksOfBoss),
    bossAtk: round((hp * BLOW.boss) / 2),
  };
}
