/*
 * Generates 100 levels of basic training with three talents each, in the order attack, hit points,
 * attack.
 */
import type { TrainRow } from '#shell/tables/TrainTable';
import { table } from '../../../tools/assets/table.ts';

/** Increase of a talent's ore cost per level, from `level` on. */
const COST_STEPS: [level: number, ore: number][] = [
  [80, 2000],
  [60, 1000],
  [50, 500],
  [40, 200],
  [30, 150],
  [20, 100],
  [10, 50],
  [5, 20],
  [2, 10],
  [1, 50],
];

const rows: TrainRow[] = [];
let cost = 0;
for (let level = 1; level <= 100; level++) {
  // `COST_STEPS` runs from high to low, so the first match is the highest step reached. The cost
  // accumulates: 50, 60, 70, 80, then 100 at level 5.
  cost += COST_STEPS.find(([from]) => level >= from)?.[1] ?? 0;
  const attack = 10 + 5 * Math.floor((level - 1) / 5);
  for (const talent_type of ['attack', 'hp', 'attack'] as const) {
    const name = talent_type === 'attack' ? '攻击力' : '生命值';
    const talent_value = talent_type === 'attack' ? attack : attack * 10;
    const desc = `${name}+${talent_value}`;
    rows.push({ id: rows.length + 1, need_lvl: level, name, desc, talent_type, talent_value, cost });
  }
}

export default table<TrainRow>('id', rows);
