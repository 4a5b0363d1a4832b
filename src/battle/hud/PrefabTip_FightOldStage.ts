/*
 * Offers two buttons that share one handler and differ only in the callback they run after the
 * panel closes.
 */
import { bindView, Toggle } from '#engine';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabTip_FightOldStage } from '#views';
import { LevelManager } from '../levels/LevelManager.ts';

interface OldStageChoice {
  okCallBack?: () => void;
  goCallBack?: () => void;
}

/** Asks whether to replay the selected, already cleared chapter or to go to the newest one. */
export class PrefabTip_FightOldStage extends UIBase {
  private view!: auto_PrefabTip_FightOldStage;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ okCallBack, goCallBack }: OldStageChoice): void {
    const choose = (work?: () => void) => (): void => {
      // Applies whichever button is tapped. The flag is only ever cleared here, so leaving the
      // toggle unticked changes nothing.
      if (this.view.tog_noShow.get(Toggle)?.checked) LevelManager.getInstance().level_normal.isShowOldStageTip = false;
      this.closeSelf();
      // Either callback may be absent; the panel then just closes.
      work?.();
    };
    this.onTapEvent(this.view.bt_yes, choose(okCallBack));
    this.onTapEvent(this.view.bt_go, choose(goCallBack));
  }
}
