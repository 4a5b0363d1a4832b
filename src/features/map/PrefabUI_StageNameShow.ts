/*
 * Runs two tweens side by side on one node: a rise of 250 units in 0.5 s, and a fade that starts
 * at 1.5 s and closes the panel at 1.8 s.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { stageName } from '#battle/levels/stageTitle';
import { bindView, tween, tweens } from '#engine';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_StageNameShow } from '#views';

/** Shows the chapter's name while the heroes walk into its camp, then closes itself. */
export class PrefabUI_StageNameShow extends UIBase {
  override onUIOpen(): void {
    const { tip_show, lb_name } = bindView<auto_PrefabUI_StageNameShow>(this.node);
    const { stage } = LevelManager.getInstance().level_normal;
    this.setText(lb_name, Language.getStrByStr('第{stage}章-{name}', { stage, name: stageName(stage) }));
    // A fade left from an earlier opening would otherwise close the panel too soon.
    tweens.stopTarget(tip_show);
    tip_show.opacity = 255;
    tween(tip_show.setPosition(0, 0)).to(0.5, { y: 250 }, { easing: 'quadOut' }).start();
    tween(tip_show)
      .delay(1.5)
      .to(0.3, { opacity: 0 })
      .call(() => this.closeSelf())
      .start();
  }
}
