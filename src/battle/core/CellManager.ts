import { singleton } from '#shell/events/singleton';
import { CellTargets } from './CellTargets.ts';
import { type CellSave, GameCell } from './GameCell.ts';

/** The battlefield's grid: occupants, ground effects and target queries. */
export class CellManager extends CellTargets {
  static getInstance(): CellManager {
    return singleton(CellManager);
  }

  constructor() {
    super((column, row) => new GameCell(column, row));
  }

  /** Sets the cells on fire for two turns. */
  setCellMagicFlag(cells: readonly GameCell[], _flag: string, damage: number): void {
    for (const cell of cells) cell.setFire(2, damage);
  }

  setCellDilei(cells: readonly GameCell[], damage: number): void {
    for (const cell of cells) cell.setDilei(damage);
  }

  doCellRound(): void {
    for (const cell of this.all) cell.doCellRound();
  }

  clearAll(): void {
    this.forgetLandings();
    for (const cell of this.all) cell.clear();
  }

  getSaveObj(): { cells: CellSave[][] } {
    return { cells: this.cells.map((row) => row.map((cell) => cell.getSaveObj())) };
  }

  setSaveObj(save?: { cells?: CellSave[][] }): void {
    if (!save?.cells?.length) return;
    for (const cell of this.all) cell.setSaveObj(save.cells[cell.index_Y]?.[cell.index_X]);
  }

  continueGame(): void {
    for (const cell of this.all) cell.continueGame();
  }
}
