import { singleton } from '#shell/events/singleton';
import { Consts } from '#shell/launch/Consts';

interface AnalyseSave {
  timerNum: number;
  day: number;
}

/** Counts the days played and today's advertisements. Not connected to the game or to the saved game yet. */
export class AnalyseManager {
  static getInstance(): AnalyseManager {
    return singleton(AnalyseManager);
  }

  /** Advertisements shown today. */
  timerNum = 0;
  day = 1;

  newDay(): void {
    this.day++;
    this.timerNum = 0;
  }

  analyse_showAd(_id: number): void {
    if (Consts.IS_ANALYTICS) this.timerNum++;
  }

  getSaveObj(): AnalyseSave {
    return { timerNum: this.timerNum, day: this.day };
  }

  setSaveObj(save?: AnalyseSave): void {
    if (!save) return;
    this.timerNum = save.timerNum;
    this.day = save.day;
  }
}
