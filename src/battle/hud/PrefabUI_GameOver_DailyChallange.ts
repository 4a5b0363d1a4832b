/*
 * Reveals the result of a daily challenge step by step. onUIOpen hides the parts, binds the
 * buttons and, after half a second, starts a chain of inherited steps: enter, showLevel and
 * showReward, each given the next one as its callback. The button back home appears only when the
 * chain has ended.
 */
import { bindView } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { Language } from '#shell/text/Language';
import { pauseMusic } from '#ui/audio';
import type { auto_PrefabUI_GameOver_DailyChallange } from '#views';
import type { GameOverData } from '../levels/GameOverData.ts';
import { GameOverPanel } from './GameOverPanel.ts';

/** The result panel of the daily challenge. */
export class PrefabUI_GameOver_DailyChallange extends GameOverPanel {
  private view!: auto_PrefabUI_GameOver_DailyChallange;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ isWin, rewards, level = 1, lv = 1, exp: before = 0 }: GameOverData): void {
    const { view } = this;
    const { title_success, title_fail, lb_stage, lb_level, exp, reward, btn_backHome, nd_goUp } = view;
    this._isTween = true;
    pauseMusic();
    view.content.destroyChildren();
    for (const part of [title_success, title_fail, lb_stage, lb_level, exp, reward, btn_backHome, nd_goUp]) {
      part.active = false;
    }
    this.setText(lb_level, Language.getStrByStr('第{level}层', { level }));
    this.bindButton(btn_backHome, () =>
      this.goBackTo(EGame_StageType.DAILY_CHALLENGE, { panel: 'PrefabUI_DailyChallenge' }),
    );
    this.bindShortcuts(view);
    this.bindButton(view.btn_tongji, () => this.onBtnTongji());
    this.bindDownload(view);
    // Experience arrives as one entry among the rewards. Without such an entry the gain is 0, so
    // the level display gets lv and the earlier experience with nothing to add.
    const gain = rewards.find(({ id }) => id === EItemID.EXP)?.num ?? 0;
    const showButtons = (): void => {
      btn_backHome.active = true;
      // Here isWin is a number, compared with 0 for a defeat and with 1 for a win, so this part
      // stays hidden after a win.
      nd_goUp.active = isWin === 0;
    };
    this.scheduleOnce(() => {
      this.enter(view, isWin === 1, [lb_stage, lb_level], () => {
        this.showLevel(view, lv, before, gain, () => this.showReward(view, rewards, showButtons));
      });
    }, 0.5);
  }
}
