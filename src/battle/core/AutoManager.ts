import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { singleton } from '#shell/events/singleton';
import { API } from '#shell/host/API';

interface AutoSave {
  fastAutoFt: number;
  isAuto?: boolean;
}

/** The auto battle switch: while it is on, the game aims and shoots by itself. */
export class AutoManager {
  static getInstance(): AutoManager {
    return singleton(AutoManager);
  }

  isAuto = false;
  /** Milliseconds of game time left. */
  fastAutoFt = 0;

  getIsAutoShoot(): boolean {
    return this.isAuto;
  }

  /** Whether a long volley is recalled automatically. */
  getIsAutoReceive(): boolean {
    return this.isAuto;
  }

  setAuto(on: boolean): void {
    this.isAuto = on;
    API.setScreeOn(on ? 'on' : 'off');
    eventer.emit(GameEvent.EVENT_AUTOSHOOT_CHANGE);
  }

  mUpdate(dt: number): void {
    if (this.isAuto) this.fastAutoFt = this.fastAutoFt > 0 ? this.fastAutoFt - 1000 * dt : 0;
  }

  getSaveObj(): AutoSave {
    return { fastAutoFt: this.fastAutoFt, isAuto: this.isAuto };
  }

  setSaveObj(save?: AutoSave): void {
    if (!save) return;
    this.fastAutoFt = save.fastAutoFt;
    this.isAuto = save.isAuto ?? false;
  }
}
