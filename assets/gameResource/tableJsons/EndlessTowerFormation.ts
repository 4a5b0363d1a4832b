import type { EndlessTowerFormationRow, Placed } from '#shell/tables/EndlessTowerFormationJson';
import { table } from '../../../tools/assets/table.ts';
import { squaresOf } from './_boards.ts';

const [BOSS, FLASH_STONE, WALL, STONE] = [100, 997, 998, 999];
const WALL_HITS = 10;

/**
 * Board layouts: a, b and c are monsters (upper case: under fog), X is the centre of a boss, # a stone, W a breakable
 * wall, F a stone that is present every other turn.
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

/** Monster ids for the letters a, b and c. */
const LINEUPS = [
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

/** Bosses up to floor 140, then the bosses that later floors cycle through. */
const FIRST_BOSSES = [12, 2, 4, 6, 8, 10, 14, 16, 18, 20, 21, 24, 26, 28];
const LATER_BOSSES = [30, 51, 52, 53, 54, 24, 26, 28];

/** This formation's card shows a ghost, although none is on the board. */
const GHOST = { id: 70, mainId: 17, lineup: { a: 29, b: 3, c: 3 } };

/** On boards with more monsters than this, each monster's hit points are reduced in proportion. */
const FULL_HP_MONSTERS = 14;

function formation(id: number, drawing: string, lineup: Record<string, number>, bossId = 0): EndlessTowerFormationRow {
  const squares = squaresOf(drawing);
  const monsters = squares.filter(({ sign }) => lineup[sign.toLowerCase()]);
  const posArr = squares.map(({ sign, cell }): Placed => {
    if (sign === 'X') return [BOSS, cell];
    if (sign === '#') return [STONE, cell];
    if (sign === 'W') return [WALL, cell, WALL_HITS];
    if (sign !== 'F') return [lineup[sign.toLowerCase()] ?? 11, cell];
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
    mul_hp: Math.round((100 * FULL_HP_MONSTERS) / Math.max(FULL_HP_MONSTERS, monsters.length)) / 100,
    mul_atk: 1,
    mul_bossHp: 1,
    mul_bossAtk: 1,
    kbRound: bossId ? 10 : Math.min(9, 6 + Math.ceil(obstacles / 2)),
    mainId: bossId ? 0 : (lineup.c ?? 0),
    bossId,
    autoPos: squares.find(({ sign }) => sign === 'X')?.cell ?? 0,
    autoRound: bossId ? 3 : 0,
    posArr,
    cloud: monsters.filter(({ sign }) => sign !== sign.toLowerCase()).map(({ cell }) => cell),
    enemyBorn: bossId
      ? [
          [lineup.a ?? 11, 100],
          [lineup.b ?? 1, 60],
          [lineup.a ?? 11, 40],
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
      LINEUPS[Math.floor(i / 2) % LINEUPS.length] ?? {},
      bossId,
    );

const plain = BOARDS.flatMap((drawing, board) =>
  LINEUPS.map((lineup, i) => formation(LINEUPS.length * board + i + 1, drawing, lineup)),
).map((row) => {
  const drawing = BOARDS[Math.floor((row.id - 1) / LINEUPS.length)] ?? '';
  return row.id === GHOST.id ? { ...formation(row.id, drawing, GHOST.lineup), mainId: GHOST.mainId } : row;
});

export default table<EndlessTowerFormationRow>('id', [
  ...plain,
  ...FIRST_BOSSES.map(bossFormation(10001)),
  ...LATER_BOSSES.map(bossFormation(20001)),
]);
