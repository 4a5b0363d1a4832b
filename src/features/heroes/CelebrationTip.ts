import { time } from '#shell/net/time';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';

/** A tip to be proud of: it cannot be closed by a tap that was meant for something else. */
export abstract class CelebrationTip extends UIBase {
  /** Seconds for which it stays. */
  protected abstract readonly calm: number;
  private isBusy = false;

  protected celebrate(): void {
    playSound('win');
    this.isBusy = true;
    const end = (): void => {
      this.isBusy = false;
    };
    time.setTimeout(end, this, this.calm, this._disposeArr);
  }

  protected override onUIClose(): boolean {
    return !this.isBusy;
  }
}
