/*
 * Replays taps on a formation plan and compares what it would export. `laid` builds a plan from
 * taps in order, and the tests read it back through its getters. The last test covers the text
 * parsers, which need no plan.
 */
import { describe, expect, test } from 'vitest';
import { factorOf, spawnsOf } from './boxRules.ts';
import { FormationPlan, Tool } from './FormationPlan.ts';

const { BOSS, FLASH, WALL, STONE, FOG, MAIN, AUTO } = Tool;

function laid(...taps: [tool: number, cell: number][]): FormationPlan {
  const plan = new FormationPlan();
  for (const [tool, cell] of taps) plan.use(tool, cell);
  return plan;
}

describe('editing a formation', () => {
  // Each row holds a title, the taps and the expected `posArr`, which lists the boss first. A boss
  // on 24 covers 16 to 18, 23 to 25 and 30 to 32, so the monster on 16 goes and 32 is refused.
  test.each([
    [
      'a second tap takes a monster away',
      [
        [1, 9],
        [1, 9],
      ],
      [],
    ],
    [
      'another monster takes its place',
      [
        [1, 9],
        [3, 9],
      ],
      [[3, 9]],
    ],
    [
      'a wall keeps its hits',
      [
        [WALL, 35],
        [STONE, 8],
      ],
      [
        [WALL, 35, 10],
        [STONE, 8],
      ],
    ],
    [
      'a boss clears its nine cells, and nobody can stand there',
      [
        [1, 16],
        [1, 9],
        [BOSS, 24],
        [3, 32],
      ],
      [
        [BOSS, 24],
        [1, 9],
      ],
    ],
    [
      'a tap near the boss takes it away',
      [
        [BOSS, 24],
        [BOSS, 33],
      ],
      [],
    ],
    [
      'a teleporting stone only clears a cell that is taken',
      [
        [1, 9],
        [FLASH, 9],
      ],
      [],
    ],
    [
      'and goes with all its places',
      [
        [FLASH, 9],
        [FLASH, 10],
        [FLASH, 11],
        [FLASH, 10],
      ],
      [],
    ],
  ] as [string, [number, number][], unknown][])('%s', (_, taps, posArr) => {
    expect(laid(...taps).posArr).toEqual(posArr);
  });

  test('fog, the auto-aim target and the card monster follow their own rules', () => {
    const plan = laid([BOSS, 24], [FOG, 24], [AUTO, 24], [MAIN, 24], [5, 40], [MAIN, 40]);
    expect([plan.cloud, plan.autoPos, plan.main.id]).toEqual([[24], 24, 5]);
    for (const [tool, cell] of [
      [FOG, 24],
      [AUTO, 24],
      [5, 40],
    ] as const)
      plan.use(tool, cell);
    expect([plan.cloud, plan.autoPos, plan.main.id]).toEqual([[], 0, 0]);
  });

  test('teleporting stones keep separate numbers, also after one is removed', () => {
    const plan = laid([FLASH, 0], [FLASH, 0], [FLASH, 1]);
    // The stone on cell 1 has number 1 again. The loop takes the free numbers 2, 3 and 4, then
    // goes on to 5, 6 and 7; a repeated number would merge two stones into one entry.
    for (let cell = 2; cell < 8; cell++) {
      plan.startFlash();
      plan.use(FLASH, cell);
    }
    expect(plan.posArr).toHaveLength(7);
  });
});

test('what is typed becomes a number or a list that the table can hold', () => {
  // A minus sign counts only before a decimal fraction, so '-2' gives 2, while '-0.5' is negative
  // and falls back to 1.
  expect(['1.25x', '', '-2', '-0.5', 'a3'].map(factorOf)).toEqual([1.25, 1, 2, 1, 3]);
  expect(['[[1, 100]]', '[]', '[1]', 'x'].map(spawnsOf)).toEqual(['[[1,100]]', '""', '""', '""']);
});
