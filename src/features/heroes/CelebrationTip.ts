import { time } from '#shell/net/time';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';

/** An announcement that refuses to close at first, so that a stray tap cannot dismiss it. */
export abstract class CelebrationTip extends UIBase {
  /** Seconds before it can be closed. */
  protected abstract readonly closeDelay: number;
  private isBusy = false;

  protected celebrate(): void {
    playSound('win');
    this.isBusy = true;
    const end = (): void => {
      this.isBusy = false;
    };
    time.setTimeout(end, this, this.closeDelay, this._disposeArr);
  }

  protected override onUIClose(): boolean {
    return !this.isBusy;
  }
}
