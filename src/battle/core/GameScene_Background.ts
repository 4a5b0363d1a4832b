import { Component, type Node } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { LevelManager } from '../levels/LevelManager.ts';
import { CellManager } from './CellManager.ts';
import { FIELD_ROWS } from './fieldGeometry.ts';

/** On the root of every background prefab. */
export class GameScene_Background extends Component {
  /** The danger line along the bottom edge of the field. */
  spLine!: Node;

  /** Shows the danger line while a monster is in the last row of a chapter. */
  resetWarn(): void {
    const isChapter = LevelManager.getInstance().gameType === EGame_StageType.NORMAL;
    const lastRow = CellManager.getInstance().cells[FIELD_ROWS - 1] ?? [];
    this.spLine.active = isChapter && lastRow.some(({ enemy }) => enemy?.data.isMonster());
  }
}
