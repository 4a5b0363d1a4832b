import { timeBySpeed } from '#battle/core/SpeedManager';
import { bindView } from '#engine';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_BeastSkillShow } from '#views';
import { showBeastBanner } from './showBeastBanner.ts';

interface Opening {
  /** Skill id. */
  id: number;
  /** Called when the entrance has ended. */
  cb?: () => void;
}

/** Plays a guardian beast's entrance before its skill. */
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
