import { GameConsts } from '#shell/data/GameConsts';
import { CellManager } from '../core/CellManager.ts';
import type { GameCell } from '../core/GameCell.ts';
import { EEffect_Type } from '../heroes/EEffect_Type.ts';
import { EffecManager } from '../heroes/EffecManager.ts';

const { CELL_NUM_X, CELL_NUM_Y, CELL_WIDTH } = GameConsts;

/** Heals the monsters on and around a cell, once for each cell that they cover. */
export function healAround(cell: GameCell, wide: boolean, amount: number): void {
  checkShowEffectCellAddHp(cell, wide);
  for (const { enemy } of CellManager.getInstance().getCellsByPriest(cell, wide)) {
    if (enemy?.data.canBeAdditionAttack()) enemy.addHp(amount);
  }
}

/** Shows the heal effect over the 3 × 3 block (5 × 5 if `wide`), cut at the edges of the field. */
function checkShowEffectCellAddHp(cell: GameCell, wide: boolean): void {
  const reach = wide ? 2 : 1;
  const [x, width] = inField(cell.index_X, reach, CELL_NUM_X);
  const [y, height] = inField(cell.index_Y, reach, CELL_NUM_Y);
  EffecManager.getInstance().showEffect_ByType(
    EEffect_Type.CellAddHp,
    cell.pos_X + x * CELL_WIDTH,
    cell.pos_Y - y * CELL_WIDTH,
    width,
    null,
    0,
    height,
  );
}

/** Clips a range around a row or column to the field. Returns the offset of its centre and its length, in cells. */
function inField(index: number, reach: number, count: number): [middle: number, length: number] {
  const first = Math.max(0, index - reach);
  const last = Math.min(count - 1, index + reach);
  return [(first + last) / 2 - index, last - first + 1];
}
