import type { EndlessTowerFormationRow, Placed } from '#shell/tables/EndlessTowerFormationJson';
import { table } from '../../../tools/assets/table.ts';
import { squaresOf } from './_boards.ts';

const [BOSS, FLASH_STONE, WALL, STONE] = [100, 997, 998, 999];
const WALL_HITS = 10;

/**
 * Boards: a, b and c are monsters (capitals stand in fog), X the middle of a boss, # a stone, W a wall that breaks, F a
 * stone that comes and goes every other turn.
 */
const BOARDS = [
  `a.a.a.a
   .b.b.b.
   a.a.a.a`,
  `...a...
   ..aba..
   .ab.ba.
   ..aba..
   ...a...`,
  `a.....a
   ba...ab
   .ab.ba.
   ...c...`,
  `...a...
   ...b...
   abbcbba
   ...b...
   ...a...`,
  `a.b.b.a
   .a.c.a.
   #..a..#
   .W.W.W.`,
  `a..a..a
   b..b..b
   a..a..a
   b..b..b`,
  `##.a.##
   #.aba.#
   .abcba.
   ..b.b..`,
  `a#a#a#a
   .......
   b.b.b.b
   .a#.#a.`,
  `...c...
   ..bab..
   .b.a.b.
   b..a..b
   ...a...`,
  `.AABAA.
   .A...A.
   .ABCBA.`,
  `aa...aa
   ab...ba
   .......
   bc...cb`,
  `ab.....
   .ba....
   ..ab...
   ...ba..
   ....ab.`,
  `a.a.a.a
   .bb.bb.
   .a.c.a.
   ...F...`,
  `.ababa.
   .#...#.
   .#bcb#.
   .W#a#W.`,
  `abbbbba
   ..aba..
   ...c...
   ..aba..`,
  `.a...a.
   .a...a.
   b.....b
   .b...b.
   ..bcb..`,
  `.aa.aa.
   .ab.ba.
   ...c...
   .ab.ba.`,
  `.a...a.
   ab...ba
   .a...a.
   .c...c.
   ##...##`,
  `F.A.A.F
   .AB.BA.
   ..BCB..
   W..W..W`,
];

/** Who stands at a, b and c. */
const CASTS = [
  { a: 11, b: 1, c: 15 },
  { a: 13, b: 5, c: 19 },
  { a: 7, b: 9, c: 17 },
  { a: 23, b: 27, c: 29 },
];

const BOSS_BOARDS = [
  `.......
   .......
   ...X...
   .......
   a.b.b.a`,
  `.......
   a.....a
   b..X..b
   a.....a
   ..W.W..`,
  `.......
   .......
   ...X...
   #.....#
   AbAbAbA`,
  `.......
   .......
   ...X...
   .......
   ab...ba
   ...F...`,
  `.......
   #.....#
   ...X...
   .......
   .a.b.a.
   W.W.W.W`,
];

/** Bosses up to level 140, then those that the later levels share. */
const FIRST_BOSSES = [12, 2, 4, 6, 8, 10, 14, 16, 18, 20, 21, 24, 26, 28];
const LATER_BOSSES = [30, 51, 52, 53, 54, 24, 26, 28];

/** The card of this one shows a ghost that is not there. */
const GHOST = { id: 70, mainId: 17, cast: { a: 29, b: 3, c: 3 } };

/** Full hit points go to boards of so many monsters; where more stand, each has less. */
const CROWD = 14;

function formation(id: number, drawing: string, cast: Record<string, number>, bossId = 0): EndlessTowerFormationRow {
  const squares = squaresOf(drawing);
  const monsters = squares.filter(({ sign }) => cast[sign.toLowerCase()]);
  const posArr = squares.map(({ sign, cell }): Placed => {
    if (sign === 'X') return [BOSS, cell];
    if (sign === '#') return [STONE, cell];
    if (sign === 'W') return [WALL, cell, WALL_HITS];
    if (sign !== 'F') return [cast[sign.toLowerCase()] ?? 11, cell];
    return [
      FLASH_STONE,
      cell,
      [
        [cell, 1],
        [0, 0],
      ],
    ];
  });
  const obstacles = squares.length - monsters.length;
  return {
    id,
    mul_hp: Math.round((100 * CROWD) / Math.max(CROWD, monsters.length)) / 100,
    mul_atk: 1,
    mul_bossHp: 1,
    mul_bossAtk: 1,
    kbRound: bossId ? 10 : Math.min(9, 6 + Math.ceil(obstacles / 2)),
    mainId: bossId ? 0 : (cast.c ?? 0),
    bossId,
    autoPos: squares.find(({ sign }) => sign === 'X')?.cell ?? 0,
    autoRound: bossId ? 3 : 0,
    posArr,
    cloud: monsters.filter(({ sign }) => sign !== sign.toLowerCase()).map(({ cell }) => cell),
    enemyBorn: bossId
      ? [
          [cast.a ?? 11, 100],
          [cast.b ?? 1, 60],
          [cast.a ?? 11, 40],
        ]
      : [],
  };
}

const bossFormation =
  (firstId: number) =>
  (bossId: number, i: number): EndlessTowerFormationRow =>
    formation(
      firstId + i,
      BOSS_BOARDS[i % BOSS_BOARDS.length] ?? '',
      CASTS[Math.floor(i / 2) % CASTS.length] ?? {},
      bossId,
    );

const plain = BOARDS.flatMap((drawing, board) =>
  CASTS.map((cast, i) => formation(CASTS.length * board + i + 1, drawing, cast)),
).map((row) => {
  const drawing = BOARDS[Math.floor((row.id - 1) / CASTS.length)] ?? '';
  return row.id === GHOST.id ? { ...formation(row.id, drawing, GHOST.cast), mainId: GHOST.mainId } : row;
});

export default table<EndlessTowerFormationRow>('id', [
  ...plain,
  ...FIRST_BOSSES.map(bossFormation(10001)),
  ...LATER_BOSSES.map(bossFormation(20001)),
]);
