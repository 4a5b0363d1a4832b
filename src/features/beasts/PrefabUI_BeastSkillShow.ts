import { timeBySpeed } from '#battle/core/SpeedManager';
import { bindView } from '#engine';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_BeastSkillShow } from '#views';
import { showBeastBanner } from './showBeastBanner.ts';

interface Opening {
  /** Of the skill. */
  id: number;
  /** When the beast has been seen. */
  cb?: () => void;
}

/** A guardian beast comes in to use its skill. */
export class PrefabUI_BeastSkillShow extends UIBase {
  override onUIOpen({ id, cb }: Opening): void {
    const { nd_banner } = bindView<auto_PrefabUI_BeastSkillShow>(this.node);
    playSound('beastSkillStart');
    showBeastBanner(this, nd_banner, id, timeBySpeed(1), () => {
      cb?.();
      this.closeSelf();
    });
  }
}
