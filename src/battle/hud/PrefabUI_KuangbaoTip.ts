import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';

/** Seconds that it stays. */
const STAY = 1.5;

/** The monsters go berserk. The turn goes on when it has closed. */
export class PrefabUI_KuangbaoTip extends UIBase {
  override onUIOpen({ cb }: { cb?: () => void } = {}): void {
    playSound('jinggao');
    this.scheduleOnce(() => {
      this.closeSelf();
      cb?.();
    }, STAY);
  }
}
