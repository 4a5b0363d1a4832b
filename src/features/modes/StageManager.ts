/*
 * Decides whether the special modes deserve a badge, by combining each system's unlock state with
 * that mode's own condition. It also carries the daily challenge's difficulty into and out of the
 * saved game.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { singleton } from '#shell/events/singleton';

const isOpen = (system: ESystem_ID): boolean => SystemManager.getInstance().isOpenSystem(system);

interface Section {
  _challengeDif?: number;
}

/** The badges of the special modes, and the preferred difficulty of the daily challenge. */
export class StageManager {
  static getInstance(): StageManager {
    return singleton(StageManager);
  }

  /** The difficulty that was started last; a new day begins with it. */
  challengeDif = 1;

  getSaveObj(): Section {
    return { _challengeDif: this.challengeDif };
  }

  /**
   * A missing section leaves the current difficulty alone; a missing or zero value inside it
   * becomes 1.
   */
  setSaveObj(save?: Section): void {
    if (save) this.challengeDif = save._challengeDif || 1;
  }

  /**
   * The parent system must be open as well. After that, one mode with a badge is enough.
   */
  isRed(): boolean {
    return isOpen(ESystem_ID.Fuben) && (this.isDailyChallangeRed() || this.isDailyClearRed() || this.isTowerRed());
  }

  isDailyChallangeRed(): boolean {
    return isOpen(ESystem_ID.DailyChallenge) && LevelManager.getInstance().level_dailyChallenge.isRed();
  }

  isDailyClearRed(): boolean {
    return isOpen(ESystem_ID.DailyClear) && LevelManager.getInstance().level_DailyClear.isRed();
  }

  /**
   * A single voucher in hand is enough for the badge.
   */
  isTowerRed(): boolean {
    return isOpen(ESystem_ID.Tower) && ItemManager.getInstance().getNum(EItemID.TowerVoucher) > 0;
  }
}
