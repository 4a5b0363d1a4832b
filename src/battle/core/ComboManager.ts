import { singleton } from '#shell/events/singleton';
import { ComboJson } from '#shell/tables/ComboJson';
import type { ComboUI } from '../hud/ComboUI.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { RecordManager } from '../levels/RecordManager.ts';
import type { Combo } from './Combo.ts';
import { ComboAllData } from './ComboAllData.ts';

/** Number of counted hits after which `_additionNum` is added. */
const ADDITION_EVERY = 100;

interface ComboSave {
  bombos?: { id: number; _interval: number }[];
  _additionNum?: number;
}

/** Counts the hits of a volley and fires the combo triggers that the player has picked. */
export class ComboManager {
  static getInstance(): ComboManager {
    return singleton(ComboManager);
  }

  /** The on-screen counter; it registers itself when it loads. */
  ui: ComboUI | null = null;
  /** Triggers picked in this run, in their order. */
  readonly data_all = new ComboAllData();
  isStart = false;
  comboNum = 0;

  /** Default triggers, used by a beast's combo skill when the player has picked none. */
  private _beastCombos = new ComboAllData();
  private _isBeastCombo = false;
  private _numShowBei = 1;
  /** Hits added to the count after every hundred, for one volley. */
  private _additionNum = 0;
  private _additionFt = 0;

  /** The count shown on screen. */
  get comboShowNum(): number {
    return this.comboNum * this._numShowBei;
  }

  // ---- counting ----------------------------------------------------------------------------------------------------

  /** Starts counting. The screen shows the count multiplied by `showFactor`. */
  start(showFactor = 1, isBeast = false): void {
    this._isBeastCombo = isBeast;
    this._numShowBei = showFactor;
    this.isStart = true;
    this.comboNum = 0;
    this._additionFt = 0;
    this.ui?.begin();
  }

  /** Counts a bullet hit that did damage. */
  combo(): void {
    if (!this.isStart) return;
    this.comboNum++;
    if (this._additionNum > 0 && ++this._additionFt === ADDITION_EVERY) {
      this._additionFt = 0;
      this.comboNum += this._additionNum;
      this.ui?.showAdd(this._additionNum);
    }
    this.count(this.data_all.combos);
  }

  /** Counts one hit of a beast's combo skill. */
  beastSkillCombo(): void {
    if (!this.isStart) return;
    this.comboNum++;
    const { combos } = this.data_all;
    this.count(combos.length > 0 ? combos : this._beastCombos.combos);
  }

  private count(combos: readonly Combo[]): void {
    for (const combo of combos) combo.checkAttack(this.comboNum);
    this.ui?.show(this.comboShowNum);
  }

  /** Stops counting and records the count. Further calls do nothing. */
  over(): void {
    if (!this.isStart) return;
    this.isStart = false;
    if (!this._isBeastCombo) {
      LevelManager.getInstance().currentLevel.analytics.analCombo(this.comboNum);
      if (this.comboNum > 0) this._additionNum = 0;
      RecordManager.getInstance().combo(this.comboNum);
    }
    this.ui?.end();
  }

  // ---- picked triggers ----------------------------------------------------------------------------------------------

  newComboById(id: number, interval = 0): void {
    this.data_all.add(id, interval);
  }

  setInterval(id: number, interval: number): void {
    for (const combo of this.data_all.combos) if (combo.id === id) combo._interval = interval;
  }

  setAdditionNum(hits: number): void {
    this._additionNum = hits;
  }

  // ---- the run -----------------------------------------------------------------------------------------------------

  clearAll(): void {
    this.data_all.combos = [];
    this.isStart = false;
    this.comboNum = 0;
    this._additionNum = 0;
    this.ui?.end();
    this._beastCombos = new ComboAllData();
    for (const { id } of ComboJson.jsonData) this._beastCombos.add(id);
  }

  getSaveObj(): ComboSave {
    const { _additionNum } = this;
    return { bombos: this.data_all.combos.map(({ id, _interval }) => ({ id, _interval })), _additionNum };
  }

  setSaveObj(save?: ComboSave): void {
    this._additionNum = save?._additionNum ?? 0;
    for (const { id, _interval } of save?.bombos ?? []) this.newComboById(id, _interval);
  }
}
