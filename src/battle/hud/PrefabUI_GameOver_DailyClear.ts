/*
 * Reveals the result of a daily clear and stamps the earned stars before the level and the
 * rewards. onUIOpen hides the parts and, after half a second, runs enter, the star row, showStars,
 * showLevel and showReward, each starting the next through a callback. The number of stars comes
 * from starsOf, which compares the volleys used with the targets of the level.
 */
import { bindView, tween } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { Language } from '#shell/text/Language';
import { pauseMusic, playSound } from '#ui/audio';
import type { auto_PrefabUI_GameOver_DailyClear } from '#views';
import type { GameOverData } from '../levels/GameOverData.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { GameOverPanel } from './GameOverPanel.ts';

/** Seconds between two stars, and the pause before the experience bar. */
const STAR = 0.3;
const REST = 0.2;

/** The result panel of the daily clear, with up to three stars. */
export class PrefabUI_GameOver_DailyClear extends GameOverPanel {
  private view!: auto_PrefabUI_GameOver_DailyClear;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(result: GameOverData): void {
    const { view } = this;
    const { stage = 1, isWin, rewards, lv = 1, exp: before = 0 } = result;
    this._isTween = true;
    pauseMusic();
    view.content.destroyChildren();
    const { title_success, title_fail, lb_stage, star, exp, reward, btn_backHome } = view;
    for (const part of [title_success, title_fail, lb_stage, star, exp, reward, btn_backHome]) part.active = false;
    // The filled stars are hidden separately, because showStars only switches on the earned ones;
    // one left active would look earned.
    for (const filled of [view.star1, view.star2, view.star3]) filled.active = false;
    this.setText(lb_stage, Language.getStrByStr('清场挑战-难度{num}', { num: stage }));
    this.bindButton(btn_backHome, () => this.goBackTo(EGame_StageType.DAILY_CLEAR, { panel: 'PrefabUI_DailyClear' }));
    this.bindDownload(view);
    const gain = rewards.find(({ id }) => id === EItemID.EXP)?.num ?? 0;
    const showRest = (): void =>
      this.showLevel(view, lv, before, gain, () => {
        this.showReward(view, rewards, () => {
          btn_backHome.active = true;
        });
      });
    this.scheduleOnce(() => {
      this.enter(view, isWin === 1, [lb_stage], () => {
        // Called at the end of the tween for the star row, so the stars land on a row that has
        // already appeared.
        const fill = this.whileShown(() => this.showStars(starsOf(result), showRest));
        this.appear(star).call(fill).start();
      });
    }, 0.5);
  }

  /** Stamps the earned stars one after another. */
  private showStars(count: number, then: () => void): void {
    const { star1, star2, star3 } = this.view;
    [star1, star2, star3].slice(0, count).forEach((star, i) => {
      // Star i starts i times 0.3 seconds after the call, so three stars start at 0, 0.3 and 0.6
      // seconds. Each shrinks from seven times its size and sounds when it lands.
      this.scheduleOnce(() => {
        star.active = true;
        tween(star.setScale(7))
          .to(STAR, { scale: 1 }, { easing: 'quadIn' })
          .call(() => playSound('bonusShow'))
          .start();
      }, STAR * i);
    });
    // Waits for the last star to land plus a short rest: 3 * 0.3 + 0.2 = 1.1 seconds for three
    // stars. With no stars the next step follows after 0.2 seconds.
    this.scheduleOnce(then, STAR * count + REST);
  }
}

/** The stars earned, by the number of volleys used. */
function starsOf({ isWin, round = 0 }: GameOverData): number {
  if (!isWin) return 0;
  const { targets } = LevelManager.getInstance().level_DailyClear;
  // Takes the first target whose limit is not below round, so the limits have to be listed in
  // rising order. With targets of [[5, 3], [8, 2]], for instance, 7 volleys give 2 stars, and 9
  // volleys match nothing and fall back to 1.
  return targets.find(([most = 0]) => round <= most)?.[1] ?? 1;
}
