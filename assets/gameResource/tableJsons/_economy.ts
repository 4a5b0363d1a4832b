import type { TalentType } from '#shell/tables/TrainTable';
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

/**
 * The typical player, by level; between the rows everything grows in a straight line. `npm run chapters` plays with it.
 * `chapter` is the newest one; talents are learned up to that player level; `gear` is the level of a full set of
 * equipment, as far as it is complete. Qualities: heroes 1 to 4, gear 0 to 4.
 */
// biome-ignore format: the names stand over their numbers
const COLUMNS = ['level', 'chapter', 'partners', 'heroLevel', 'heroQuality', 'talents', 'altar', 'gear', 'gearQuality'] as const;
// biome-ignore format: a table
const PLAYER: readonly (readonly number[])[] = [
  [                1,         1,          0,           1,             1,         0,       0,      0,             1],
  [                2,         2,          2,           1,             1,         1,       0,      0,             1],
  [                5,         5,          4,           3,           1.3,         4,       0,      0,             1],
  [                7,         7,          4,           4,           1.5,         5,       0,      0,             1],
  [               15,        15,          5,           7,             2,         9,      18,      6,             1],
  [               22,        25,          6,          16,           2.4,        16,      50,     13,             1],
  [               30,        30,          7,          23,           2.8,        22,      80,     21,             2],
  [               35,        33,          7,          32,             3,        26,     100,     26,             2],
  [               60,        48,          8,          60,           3.5,        45,     250,     51,             3],
  [               95,        70,          8,          95,             4,        71,     425,     86,             4],
  [              100,        74,          8,         100,             4,        75,     450,     91,             4],
];
type Column = (typeof COLUMNS)[number];

/** One column of the table against another one. */
function column(of: Column, by: Column = 'level'): Line {
  const [x, y] = [COLUMNS.indexOf(by), COLUMNS.indexOf(of)];
  return PLAYER.map((row) => [row[x] ?? 0, row[y] ?? 0]);
}

/**
 * Attacks that a monster stands for each floor, by chapter. `npm run chapters -- --fit 80` finds them: it knows better than
 * any formula what skills, magic and bonuses make of an attack by then.
 */
const TOUGHNESS: Line = [
  [1, 0.95],
  [2, 4.5],
  [4, 6.5],
  [6, 9.5],
  [15, 14.5],
  [22, 19],
  [27, 26],
  [30, 43],
  [36, 58],
  [39, 71],
  [43, 135], // the team comes to level 50, and its skills awaken
  [50, 178],
  [60, 300],
  [70, 385],
];
/** By how much what `PLAYER` leaves out (beasts, fashion, whatever comes later) multiplies an ordinary player's damage. */
const UNCOUNTED = 1;
/** Hit points of a boss in monsters of its floor. */
const BOSS_MONSTERS = 4;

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

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const levelAtChapter = (chapter: number): number => at(column('level', 'chapter'), chapter);

export interface TypicalPlayer {
  level: number;
  partners: number;
  heroLevel: number;
  /** 1 to 4, of the team on average. */
  heroQuality: number;
  /** Sum of the learned talents of a type. */
  talent(type: TalentType): number;
  altar: Strength;
  equipment: Strength;
}

/** What a player of that level has. */
export function typicalPlayer(level: number): TypicalPlayer {
  const talents = at(column('talents'), level);
  const learned = [...TrainNormal.rows, ...TrainSpecial.rows].filter((row) => row.need_lvl <= talents);
  const talent = (type: TalentType): number =>
    sum(learned.filter((row) => row.talent_type === type).map((row) => row.talent_value));
  const partners = Math.round(at(column('partners'), level));
  const altar = AltarLvl.rows.slice(0, Math.round(at(column('altar'), level)) + 1);
  const quality = Math.round(at(column('gearQuality'), level));
  // three pieces for attack and three for hit points; the heroes of the team lend them strength
  const pieces = 3 * (1 + partners / 4) * (at(column('gear'), level) / 10);
  return {
    level,
    partners,
    heroLevel: Math.round(at(column('heroLevel'), level)),
    heroQuality: at(column('heroQuality'), level),
    talent,
    altar: { attack: sum(altar.map((row) => row.majorAtkAdd)), hp: sum(altar.map((row) => row.majorHpAdd)) },
    equipment: { attack: pieces * (MAIN_VALUE.attack[quality] ?? 0), hp: pieces * (MAIN_VALUE.hp[quality] ?? 0) },
  };
}

const HERO_WORTH: Line = QUALITY_WORTH.map((worth, i) => [i + 1, worth]);

/** The main hero of that player, outside of battle. */
export function strengthAt(level: number): Strength {
  const { partners, heroLevel, heroQuality, talent, altar, equipment } = typicalPlayer(level);
  const [plain] = Hero.rows;
  const worth = partners * at(HERO_WORTH, heroQuality);
  const grown = (base = 0, growth: readonly number[] = []): number =>
    worth * (base + sum(growth.slice(0, heroLevel - 1)));
  const attack = 100 + grown(plain?.atkBase, plain?.atkGrowup) + talent('attack') + altar.attack + equipment.attack;
  const hp = 500 + grown(plain?.hpBase, plain?.hpGrowup) + talent('hp') + altar.hp + equipment.hp;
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
  const perFloor = attack * at(TOUGHNESS, chapter) * UNCOUNTED;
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
