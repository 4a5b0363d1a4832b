import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';

/** Seconds for which the banner is shown. */
const STAY = 1.5;

/** Announces that the monsters go berserk. The turn continues when the banner has closed. */
export class PrefabUI_KuangbaoTip extends UIBase {
  override onUIOpen({ cb }: { cb?: () => void } = {}): void {
    playSound('jinggao');
    this.scheduleOnce(() => {
      this.closeSelf();
      cb?.();
    }, STAY);
  }
}
