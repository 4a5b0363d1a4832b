/*
 * Shows the outcome of a chapter and leads on from it. onUIOpen keeps the result, hides the parts
 * and reveals them through a chain of callbacks: enter, showLevel, showReward and finally
 * showButtons, which decides from the same result which buttons apply. From there the player can
 * double the rewards for an ad, go on to the next stage or return to the camp.
 */
import { bindView } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { Language } from '#shell/text/Language';
import { pauseMusic, playSound } from '#ui/audio';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_GameOver_Normal } from '#views';
import { hudHooks } from '../core/hudHooks.ts';
import { AnalyseUtil } from '../levels/AnalyseUtil.ts';
import type { GameOverData } from '../levels/GameOverData.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { GameOverPanel } from './GameOverPanel.ts';

/** The shortcuts are offered from `GROW_STAGE` on; below `TAVERN_STAGE`, a defeat may add a hint at the tavern. */
const GROW_STAGE = 3;
const TAVERN_STAGE = 10;

/** The result panel of a chapter. */
export class PrefabUI_GameOver_Normal extends GameOverPanel {
  private view!: auto_PrefabUI_GameOver_Normal;
  /**
   * Holds the very object passed to onUIOpen, so setting isDoubled in onBtnAdds changes it for its
   * other holders too.
   */
  private result!: GameOverData;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(result: GameOverData): void {
    const { view } = this;
    const { stage = 1, level = 1, isWin, isMaxStage, rewards } = result;
    this.result = result;
    this._isTween = true;
    hudHooks.refreshIdle();
    ui.preload('Prefab_MapNormal').catch(() => {}); // a failure is reported when the map is opened
    pauseMusic();
    view.content.destroyChildren();
    const { title_success, title_fail, lb_stage, lb_level, exp, reward } = view;
    const { btn_ads, lb_adTimes, btn_backHome, btn_nextState, nd_goUp } = view;
    const later = [title_success, title_fail, lb_stage, lb_level, exp, reward];
    // The buttons are hidden along with the texts, so that none shows before showButtons has
    // chosen between them.
    for (const part of [...later, btn_ads, lb_adTimes, btn_backHome, btn_nextState, nd_goUp]) part.active = false;
    if (stage === 1 && isMaxStage) AnalyseUtil.doNewPlayerAnalytics(2600);
    if (stage === 2 && isMaxStage && isWin) AnalyseUtil.doNewPlayerAnalytics(6000);
    this.setText(lb_stage, `${Language.getStrByStr('章节')}${stage}`);
    this.setText(lb_level, Language.getStrByStr('第{level}层', { level }));
    this.bindButtons();
    const gain = rewards.find(({ id }) => id === EItemID.EXP)?.num ?? 0;
    this.scheduleOnce(() => {
      this.enter(view, isWin === 1, [lb_stage, lb_level], () => {
        this.showLevel(view, result.lv ?? 1, result.exp ?? 0, gain, () => {
          this.showReward(view, rewards, () => this.showButtons());
        });
      });
    }, 0.5);
  }

  private showButtons(): void {
    const { btn_ads, lb_adTimes, btn_nextState, btn_backHome, nd_goUp } = this.view;
    const { isWin, isMaxStage, isDoubled, rewards } = this.result;
    const { adRewardTimes } = ItemManager.getInstance();
    const doubles: number[] = [EItemID.BLUECOIN, EItemID.HeroUpCoin];
    // The offer needs all three: not doubled yet, ad views left today, and a positive amount of at
    // least one of the two items above. Rewards of experience alone bring no offer.
    btn_ads.active =
      !isDoubled && adRewardTimes > 0 && rewards.some(({ id, num = 0 }) => doubles.includes(id) && num > 0);
    lb_adTimes.active = btn_ads.active;
    this.setText(lb_adTimes, Language.getStrByStr('今日剩余次数：{num}', { num: adRewardTimes }));
    // Exactly one of these two buttons is shown. A win with isMaxStage set offers the next stage;
    // a defeat, or a win without it, offers the way home.
    btn_nextState.active = isWin === 1 && isMaxStage === true;
    btn_backHome.active = !btn_nextState.active;
    // Follows the highest chapter reached, not the one just played: a defeat in chapter 1 shows it
    // once maxStage is 3.
    nd_goUp.active = isWin === 0 && LevelManager.getInstance().level_normal.maxStage >= GROW_STAGE;
  }

  // ---- exits -------------------------------------------------------------------------------------------------------

  private bindButtons(): void {
    const { btn_ads, btn_nextState, btn_backHome } = this.view;
    this.bindButton(btn_ads, () => this.onBtnAdds());
    this.bindButton(btn_nextState, () => this.onNextState());
    this.bindButton(btn_backHome, () => this.onBackHome());
    this.bindShortcuts(this.view);
    this.bindButton(this.view.btn_tongji, () => this.onBtnTongji());
    this.bindDownload(this.view);
  }

  private onBtnAdds(): void {
    const { btn_ads, lb_adTimes } = this.view;
    cardHooks.playAdVideo(() => {
      // Hidden before the request is sent, so that the same result cannot be doubled twice while
      // the answer is pending.
      for (const part of [btn_ads, lb_adTimes]) part.active = false;
      this.result.isDoubled = true;
      const items = ItemManager.getInstance();
      // Has to come before the request, because the reward display in the callback works from the
      // amounts recorded here.
      items.recordsCurNum();
      LevelManager.getInstance().level_normal.reqAdDouble(() => items.doShowGetRewardByRecords());
    });
  }

  private onNextState(): void {
    this._isTween = true;
    // The panel stays open until gotoNextStage calls back.
    LevelManager.getInstance().gotoNextStage(() => this.closeSelf());
  }

  private onBackHome(): void {
    const isLost = this.result.isWin === 0;
    const levels = LevelManager.getInstance();
    this._isTween = true;
    playSound('ui_click');
    // Set after a win as well, so that the flag of an earlier defeat does not linger.
    hudHooks.setIsFallBack(isLost);
    // The hint needs a defeat, a maxStage of at most 9 and a recruitment that is due. The flag is
    // set before the return to the camp, so that it is already in place there.
    if (isLost && levels.level_normal.maxStage < TAVERN_STAGE && hudHooks.isRecruitmentDue()) {
      GuideManager.getInstance().isNeedShowJiuguanFingle = true;
    }
    levels.startLevel_NormalBack();
    this.closeSelf();
  }
}
