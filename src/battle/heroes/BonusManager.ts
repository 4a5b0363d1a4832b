/*
 * Gives the battle one shared bonus pool and forwards parsing, saving, restoring and clearing to
 * it; showing the choice goes through the current turn, which is asked for the bonus panel.
 */
import { singleton } from '#shell/events/singleton';
import { GameControl } from '../core/GameControl.ts';
import { BonusAllData, type BonusSave } from './BonusAllData.ts';

/** The bonuses that the player picks during a run. */
export class BonusManager {
  static getInstance(): BonusManager {
    return singleton(BonusManager);
  }

  readonly data_all = new BonusAllData();

  parseConf(): void {
    this.data_all.parseConf();
  }

  showBonusTip(): void {
    GameControl.getInstance().turn.ask({ panel: 'PrefabTip_Bonus' });
  }

  getSaveObj(): BonusSave {
    return this.data_all.getSaveObj();
  }

  /**
   * Called without a save, it still passes undefined on to the pool.
   */
  setSaveObj(save?: Partial<BonusSave>): void {
    this.data_all.setSaveObj(save);
  }

  clearAll(): void {
    this.data_all.clearAll();
  }
}
