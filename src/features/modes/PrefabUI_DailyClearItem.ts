/*
 * Draws one difficulty of the daily clear and handles its start and sweep buttons. The parent list
 * calls updateView with a difficulty, which is kept for the later taps. What is open and how many
 * stars are shown follow from the record's highest difficulty and its stars, together with the
 * progress in the main chapters.
 */
import { leaveScreens } from '#battle/levels/curtain';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { DailyClearStageJson } from '#shell/tables/DailyClearStageJson';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import type { auto_PrefabUI_DailyClearItem } from '#views';

const ALL_STARS = 3;

/** One difficulty of the daily clear: its rewards and stars, and its buttons or unlock conditions. */
export class PrefabUI_DailyClearItem extends UIBase {
  private view!: auto_PrefabUI_DailyClearItem;
  private _stage = 1;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  protected override onUIEnable(): void {
    this.onTapEvent(this.view.btn_start, () => this.onBtnStart());
    this.onTapEvent(this.view.btn_shaodang, () => this.onBtnShaodang());
  }

  /** Checks for a try and its stamina, and shows what is missing. */
  private canTry(): boolean {
    const level = LevelManager.getInstance().level_DailyClear;
    // Tries are checked before stamina, so a player who lacks both sees only the message about the
    // tries.
    if (level.getHasTimes() > 0) return ItemManager.getInstance().hasEnough(EItemID.STAMINA, level.cost, true);
    toast('今日次数已用完');
    return false;
  }

  private onBtnStart(): void {
    if (!this.canTry()) return;
    const levels = LevelManager.getInstance();
    levels.level_DailyClear.reqEnterGame(this._stage, () => leaveScreens(() => levels.gotoLevelDailyClear(true, true)));
  }

  private onBtnShaodang(): void {
    if (!this.canTry()) return;
    const items = ItemManager.getInstance();
    // Recorded before the request, as the reward display in the callback relies on these counts.
    items.recordsCurNum();
    LevelManager.getInstance().level_DailyClear.reqSweep(this._stage, () => items.doShowGetRewardByRecords());
  }

  updateView(stage: number): void {
    const { view } = this;
    const row = DailyClearStageJson.getData(stage);
    // A difficulty without a table row leaves the display and the stored number untouched.
    if (!row) return;
    // Must be set before progress() is called below, which reads it.
    this._stage = stage;
    const { level_DailyClear, level_normal } = LevelManager.getInstance();
    this.setText(view.lb_nandu, Language.getStrByStr('难度: {num}', { num: stage }));
    view.ItemIcon1.get(ItemComponent)?.show({ id: EItemID.EXP, num: row.drop_exp });
    view.ItemIcon2.get(ItemComponent)?.show({ id: EItemID.GOLD, num: row.drop_gold });
    for (const label of [view.lb_cost1, view.lb_cost2]) this.setText(label, `x${level_DailyClear.cost}`);
    const [open, stars] = this.progress();
    this.showStars(stars);
    const isPassed = level_normal.cleared >= row.stage;
    // Both conditions are needed: the main chapter is passed, and the difficulty is no higher than
    // the highest open one. Each has its own hint below, and both hints can show at once.
    const isOpen = isPassed && stage <= open;
    view.btns.active = isOpen;
    view.locked.active = !isOpen;
    // Sweeping takes all three stars on this difficulty; one or two stars leave only the start
    // button.
    view.btn_shaodang.active = stars === ALL_STARS;
    view.lb_unlockStage.active = !isPassed;
    view.lb_maxStar.active = stage > open;
    this.setText(view.lb_unlockStage, Language.getStrByStr('通关主线第{num}章', { num: row.stage }));
  }

  /** The highest difficulty that is open, and the stars of this one. Three stars open the next. */
  private progress(): [open: number, stars: number] {
    // With maxStage 4 and 2 stars, 4 is the highest open: row 3 shows three stars, row 4 two and
    // row 5 none. With 3 stars, 5 opens: row 4 shows three and row 5 none, because the recorded
    // stars belong to 4.
    const { maxStage = 1, star = 0 } = LevelManager.getInstance().level_DailyClear.proxy ?? {};
    const open = star === ALL_STARS ? maxStage + 1 : maxStage;
    if (this._stage < open) return [open, ALL_STARS];
    return [open, this._stage === open && star < ALL_STARS ? star : 0];
  }

  private showStars(earned: number): void {
    const { view } = this;
    // Each target pairs a number of rounds with a star from 1 to 3, and the star number picks the
    // nodes by name. The earned and unearned looks are switched as opposites.
    for (const [num = 0, stars] of LevelManager.getInstance().level_DailyClear.targets) {
      const slot = stars as 1 | 2 | 3;
      this.setText(view[`lb_star${slot}`], Language.getStrByStr('{num}回合内清场', { num }));
      view[`star${slot}`].active = earned >= slot;
      view[`star${slot}N`].active = earned < slot;
    }
  }
}
