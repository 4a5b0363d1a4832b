/*
 * Shows the result of a tower floor and offers what the held vouchers allow. A win passes through
 * the rewards and a defeat goes straight to showBtns, which unlocks the panel and may start the
 * countdown to the next floor. Going on and going home both end in goBack, which opens the tower
 * panel, while a retry requests the floor again and enters it from here.
 */
import { bindView, Label } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { Countdown } from '#shell/net/Countdown';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { isChestFloor } from '#shell/rules/floors';
import { EndlessTowerJson } from '#shell/tables/EndlessTowerJson';
import { Language } from '#shell/text/Language';
import { pauseMusic } from '#ui/audio';
import type { auto_PrefabUI_GameOver_Tower } from '#views';
import { leaveScreens } from '../levels/curtain.ts';
import type { GameOverData } from '../levels/GameOverData.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { GameOverPanel } from './GameOverPanel.ts';

/** Seconds until the next floor is entered automatically. */
const AUTO_NEXT_SECONDS = 5;

const vouchers = (): number => ItemManager.getInstance().getNum(EItemID.TowerVoucher);

/** The result panel of a tower floor. After a win it goes on to the next floor after a countdown. */
export class PrefabUI_GameOver_Tower extends GameOverPanel {
  private view!: auto_PrefabUI_GameOver_Tower;
  private result!: GameOverData;
  private _cd: Countdown | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(result: GameOverData): void {
    const { view } = this;
    const { stage = 1, level = 1, isWin, rewards } = result;
    this.result = result;
    // While this is true, onNextState does nothing; showBtns clears it when the animations are
    // over.
    this._isTween = true;
    pauseMusic();
    view.content.destroyChildren();
    const { nd_btns, title_success, title_fail, lb_stage, lb_level, nd_goUp, reward } = view;
    for (const part of [nd_btns, title_success, title_fail, lb_stage, lb_level, nd_goUp, reward]) part.active = false;
    this.setText(lb_stage, Language.getStrByStr('试炼塔第{stage}层', { stage }));
    this.setText(lb_level, Language.getStrByStr(isWin ? '第{level}回合完成' : '第{level}回合失败', { level }));
    this.bindButton(view.btn_next, () => this.onNextState());
    this.bindButton(view.btn_again, () => this.onBtnAgain());
    this.bindButton(view.btn_backHome, () => this.onBackHome());
    this.bindShortcuts(view);
    this.bindDownload(view);
    this.scheduleOnce(() => {
      this.enter(view, isWin === 1, [lb_stage, lb_level], () => {
        if (isWin) this.showReward(view, rewards, () => this.showBtns());
        else this.showBtns();
      });
    }, 0.5);
  }

  private showBtns(): void {
    const { nd_btns, nd_again, nd_next, lb_num, lb_nextnum, nd_goUp } = this.view;
    const { isWin, stage = 1 } = this.result;
    const held = vouchers();
    this._isTween = false;
    nd_btns.active = true;
    // Going on takes a win, at least one voucher, a floor above this one, and a next floor without
    // a chest. If floor 10 is a chest floor, winning floor 9 leaves only the way home.
    nd_next.active = isWin === 1 && held > 0 && !EndlessTowerJson.isMax(stage) && !isChestFloor(stage + 1);
    nd_again.active = isWin === 0 && held > 0;
    nd_goUp.active = isWin === 0;
    // Held vouchers over the one that an entry needs, so 3 vouchers read 3/1.
    for (const label of [lb_num, lb_nextnum]) this.setText(label, `${held}/1`);
    // The countdown runs only while the next floor is on offer, since its end enters that floor.
    if (nd_next.active) this.countDown();
  }

  private countDown(): void {
    this._cd = new Countdown({
      component: this.view.lb_cd.get(Label) as Label,
      endTime: ServeTimeUtils.Instance.getTime() + AUTO_NEXT_SECONDS,
      format: Language.getStrByStr('s秒后自动选择'),
      // Running out has the same effect as tapping the next button.
      complete: () => this.onNextState(),
    });
    // Handed to the panel's list of disposables too, in case the panel goes away without passing
    // through goBack.
    this._disposeArr.push(this._cd);
  }

  // ---- exits -------------------------------------------------------------------------------------------------------

  private onNextState(): void {
    if (!this._isTween) this.goBack(true);
  }

  private onBackHome(): void {
    this.goBack(false);
  }

  /** `isAuto`: the tower screen enters the next floor automatically. */
  private goBack(isAuto: boolean): void {
    // Stops the count first, so that it cannot choose the next floor after the player has decided
    // to go home.
    this._cd?.dispose();
    // The tower panel receives the outcome and whether to go on, so the next floor is not entered
    // from this class.
    this.goBackTo(EGame_StageType.TOWER, { panel: 'PrefabUI_TowerPanel', data: { isOver: this.result.isWin, isAuto } });
  }

  private onBtnAgain(): void {
    const levels = LevelManager.getInstance();
    // Locks the panel while the entry request is pending. The last callback lifts the lock, so
    // that the player can choose again when the floor is not entered.
    this._isTween = true;
    levels.startLevel_NormalBack(EGame_StageType.TOWER);
    // The floor is started inside leaveScreens, and only after the entry request has called back.
    const entered = (): void => leaveScreens(() => levels.gotoLevelTower(true, true));
    levels.level_tower.reqEnterGame(levels.level_tower.floor, entered, () => {
      this._isTween = false;
    });
  }
}
