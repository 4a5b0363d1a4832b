import { singleton } from '#shell/events/singleton';
import { CellTargets } from './CellTargets.ts';
import { type CellSave, GameCell } from './GameCell.ts';

interface GroundSave {
  cells?: CellSave[][];
}

/** The battlefield's grid: occupants, ground effects and target queries. */
export class CellManager extends CellTargets {
  static getInstance(): CellManager {
    return singleton(CellManager);
  }

  constructor() {
    super((column, row) => new GameCell(column, row));
  }

  /** The ground's part of the run snapshot. Only `resetSaveObj` and loading the saved game replace it. */
  private saved: GroundSave = {};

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

  /** Called whenever the run takes its snapshot. */
  resetSaveObj(): void {
    this.saved = { cells: this.cells.map((row) => row.map((cell) => cell.getSaveObj())) };
  }

  getSaveObj(): GroundSave {
    return this.saved;
  }

  setSaveObj(save: GroundSave = {}): void {
    this.saved = save;
  }

  /** Restores the snapshot when its run resumes. */
  continueGame(): void {
    for (const cell of this.all) cell.setSaveObj(this.saved.cells?.[cell.index_Y]?.[cell.index_X]);
  }
}
