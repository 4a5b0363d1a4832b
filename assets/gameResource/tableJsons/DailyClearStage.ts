import type { DailyClearStageRow } from '#shell/tables/DailyClearStageJson';
import { table } from '../../../tools/assets/table.ts';
import { squaresOf } from './_boards.ts';
import { interpolate, levelAtChapter, round, strengthAt } from './_economy.ts';

/** The chapter that unlocks each board, and the layout of its chest monsters. */
const BOARDS: [chapter: number, drawing: string][] = [
  [
    2,
    `.#####.
     #######
     #######
     .#####.
     ..#.#..`,
  ],
  [
    8,
    `.##.##.
     #######
     #######
     .#####.
     ...#...`,
  ],
  [
    10,
    `#.#.#.#
     .#.#.#.
     #.#.#.#
     .#.#.#.
     #.#.#.#
     .#.#.#.`,
  ],
  [
    15,
    `...#...
     ..###..
     .#####.
     #######
     ..###..
     ..###..`,
  ],
  [
    20,
    `#######
     #.....#
     #.###.#
     #.....#
     #######`,
  ],
  [
    25,
    `##...##
     ###.###
     ..###..
     ###.###
     ##...##`,
  ],
  [
    30,
    `.#...#.
     .#...#.
     .......
     #.....#
     ##...##
     .#####.
     ..###..`,
  ],
  [
    35,
    `..###..
     .#...#.
     #.#.#.#
     #.....#
     #.###.#
     .#...#.
     ..###..`,
  ],
  [
    40,
    `#..#..#
     #..#..#
     #######
     #..#..#
     #..#..#`,
  ],
  [
    45,
    `...#...
     ...#...
     #######
     .#####.
     ..###..
     .##.##.`,
  ],
  [
    50,
    `#######
     .#####.
     ..###..
     .#####.`,
  ],
  [
    55,
    `##.#.##
     ##.#.##
     ...#...
     ##.#.##
     ##.#.##`,
  ],
  [
    60,
    `.#.#.#.
     #######
     #.#.#.#
     #######
     ..###..`,
  ],
  [
    65,
    `###....
     ####...
     .####..
     ..####.
     ...####
     ....###`,
  ],
  [
    70,
    `#..#..#
     ##.#.##
     #######
     #######`,
  ],
];

/**
 * Monster hit points on the first board. Later boards scale with the typical player's attack and with `TOUGHNESS`,
 * which offsets the growing damage of skills and magic. A board should take nine bonuses and about three volleys.
 */
const FIRST_HP = 2000;
const TOUGHNESS: [board: number, factor: number][] = [
  [1, 1],
  [2, 3.5],
  [6, 5],
  [9, 14],
  [15, 20],
];
const attackAt = (chapter: number): number => strengthAt(levelAtChapter(chapter)).attack;

export default table<DailyClearStageRow>(
  'id',
  BOARDS.map(([stage, drawing], i) => {
    const enemy_point = squaresOf(drawing).map(({ cell }) => cell);
    const share = i / (BOARDS.length - 1);
    return {
      id: i + 1,
      enemy_id: 100,
      enemy_hp: round((FIRST_HP * interpolate(TOUGHNESS, i + 1) * attackAt(stage)) / attackAt(2)),
      enemy_num: enemy_point.length,
      drop_gold: Math.round(150 + 270 * share),
      drop_exp: Math.round(200 + 810 * share) * 10,
      scene: 1 + ((i + 1) % 8),
      stage,
      enemy_point,
    };
  }),
);
