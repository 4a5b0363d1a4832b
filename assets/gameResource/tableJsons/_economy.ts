import type { TalentType } from '#shell/tables/TrainTable';
import { MAIN_VALUE } from './_equipment.ts';
import AltarLvl from './AltarLvl.ts';
import Hero, { QUALITY_FACTOR } from './Hero.ts';
import TrainNormal from './TrainNormal.ts';
import TrainSpecial from './TrainSpecial.ts';

/**
 * The game's balance model, explained in docs/economy.md. Monsters and loot are derived from a typical player: their
 * progress at each level, and the strength that the hero, training, altar and equipment tables give them.
 */

/** A piecewise linear function, given by its points. It is constant outside their range. */
type Curve = readonly (readonly [x: number, y: number])[];

export function interpolate(line: Curve, x: number): number {
  const next = line.findIndex(([from]) => from >= x);
  const [x1, y1] = line[next < 0 ? line.length - 1 : next] ?? [0, 0];
  const [x0, y0] = line[next - 1] ?? [x1, y1];
  return x1 === x0 ? y1 : y0 + ((y1 - y0) * (x - x0)) / (x1 - x0);
}

/**
 * The typical player by level, interpolated linearly between rows. `npm run chapters` plays as this player. `chapter`
 * is the highest unlocked one; `talents` is the player level up to which talents are learned; `gear` is the average
 * level of the six equipment slots. Qualities: heroes 1 to 4, gear 0 to 4.
 */
// biome-ignore format: the names are aligned with the columns of PLAYER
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

/** Returns column `of` of `PLAYER` as a function of column `by`. */
function column(of: Column, by: Column = 'level'): Curve {
  const [x, y] = [COLUMNS.indexOf(by), COLUMNS.indexOf(of)];
  return PLAYER.map((row) => [row[x] ?? 0, row[y] ?? 0]);
}

/**
 * A monster's hit points per floor as a multiple of the player's attack, by chapter. The values are fitted with `npm
 * run chapters -- --fit 80`, because no formula predicts the damage of skills, magic and bonuses.
 */
const TOUGHNESS: Curve = [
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
  [43, 135], // the team reaches level 50 and its skills awaken
  [50, 178],
  [60, 300],
  [70, 385],
];
/** Damage factor for everything that `PLAYER` does not model, such as beasts and fashion. */
const UNMODELLED_DAMAGE = 1;
/** A boss's hit points as a multiple of those of a monster on its floor. */
const BOSS_HP_FACTOR = 4;

/**
 * Damage of one attack as a fraction of the main hero's hit points: on the first floor, on the last, and from the boss.
 */
const MONSTER_DAMAGE = { first: 0.04, last: 0.12, boss: 0.5 };

/** The endless tower: its height, and monster and boss hit points as multiples of the player's attack. */
export const TOWER = { floors: 300, attacksOfMonster: 20, attacksOfBoss: 250 };
const LEVEL_AT_TOWER: Curve = [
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

export const levelAtChapter = (chapter: number): number => interpolate(column('level', 'chapter'), chapter);

export interface TypicalPlayer {
  level: number;
  partners: number;
  heroLevel: number;
  /** The team's average, 1 to 4. */
  heroQuality: number;
  /** Sum of the learned talents of a type. */
  talent(type: TalentType): number;
  altar: Strength;
  equipment: Strength;
}

/** Returns the typical player of a level. */
export function typicalPlayer(level: number): TypicalPlayer {
  const talents = interpolate(column('talents'), level);
  const learned = [...TrainNormal.rows, ...TrainSpecial.rows].filter((row) => row.need_lvl <= talents);
  const talent = (type: TalentType): number =>
    sum(learned.filter((row) => row.talent_type === type).map((row) => row.talent_value));
  const partners = Math.round(interpolate(column('partners'), level));
  const altar = AltarLvl.rows.slice(0, Math.round(interpolate(column('altar'), level)) + 1);
  const quality = Math.round(interpolate(column('gearQuality'), level));
  // Three pieces give attack and three give hit points; each partner adds a quarter.
  const pieces = 3 * (1 + partners / 4) * (interpolate(column('gear'), level) / 10);
  return {
    level,
    partners,
    heroLevel: Math.round(interpolate(column('heroLevel'), level)),
    heroQuality: interpolate(column('heroQuality'), level),
    talent,
    altar: { attack: sum(altar.map((row) => row.majorAtkAdd)), hp: sum(altar.map((row) => row.majorHpAdd)) },
    equipment: { attack: pieces * (MAIN_VALUE.attack[quality] ?? 0), hp: pieces * (MAIN_VALUE.hp[quality] ?? 0) },
  };
}

const HERO_FACTOR: Curve = QUALITY_FACTOR.map((worth, i) => [i + 1, worth]);

/** Returns the attack and hit points of the typical player's main hero, without battle bonuses. */
export function strengthAt(level: number): Strength {
  const { partners, heroLevel, heroQuality, talent, altar, equipment } = typicalPlayer(level);
  const [plain] = Hero.rows;
  const worth = partners * interpolate(HERO_FACTOR, heroQuality);
  const grown = (base = 0, growth: readonly number[] = []): number =>
    worth * (base + sum(growth.slice(0, heroLevel - 1)));
  const attack = 100 + grown(plain?.atkBase, plain?.atkGrowup) + talent('attack') + altar.attack + equipment.attack;
  const hp = 500 + grown(plain?.hpBase, plain?.hpGrowup) + talent('hp') + altar.hp + equipment.hp;
  return { attack: attack * (1 + talent('attackRate') / 100), hp: hp * (1 + talent('hpRate') / 100) };
}

/** Rounds to two significant digits, and to at least 1. */
export function round(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(value)) - 1);
  return Math.max(1, Math.round(value / step) * step);
}

/** Returns monster and boss attributes for a run of `floors` floors, balanced for the typical player of `chapter`. */
export function monstersOf(chapter: number, floors: number) {
  const { attack, hp } = strengthAt(levelAtChapter(chapter));
  const perFloor = attack * interpolate(TOUGHNESS, chapter) * UNMODELLED_DAMAGE;
  return {
    hp_start: round(perFloor),
    hp_end: round(perFloor * floors),
    boss_hp: round(perFloor * floors * BOSS_HP_FACTOR),
    attack_start: round(hp * MONSTER_DAMAGE.first),
    attack_end: round(hp * MONSTER_DAMAGE.last),
    boss_attack: round(hp * MONSTER_DAMAGE.boss),
  };
}

/** Returns monster and boss attributes for a tower floor. The team does not grow during a tower run. */
export function towerMonsters(floor: number) {
  const { attack, hp } = strengthAt(interpolate(LEVEL_AT_TOWER, floor));
  return {
    monsterHp: round(attack * TOWER.attacksOfMonster),
    monsterAtk: round(hp * MONSTER_DAMAGE.last),
    bossHp: round(attack * TOWER.attacksOfBoss),
    bossAtk: round((hp * MONSTER_DAMAGE.boss) / 2),
  };
}
