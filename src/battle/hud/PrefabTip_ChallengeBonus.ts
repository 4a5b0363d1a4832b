/*
 * Runs the bonus rounds: draws offers, tracks which are selected, applies them and then starts the
 * next round or the battle. Cards don't call the panel; they emit an event with their index, and
 * the panel changes `_sellectIndexes` and redraws everything from it. The level's
 * `challenge_bonus_time` decides whether the next or the start button shows. A second list shows
 * the bonuses already taken.
 */
import { bindView, List } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameEvent } from '#shell/events/GameEvent';
import { SaveManager } from '#shell/save/SaveManager';
import { Language } from '#shell/text/Language';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabTip_ChallengeBonus } from '#views';
import { GameControl } from '../core/GameControl.ts';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import type { LevelData_Base } from '../levels/LevelData.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { PrefabTip_Bonus_Item } from './PrefabTip_Bonus_Item.ts';
import { PrefabTip_ChallengeBonusItem } from './PrefabTip_ChallengeBonusItem.ts';

/**
 * Number of bonuses requested for a round.
 */
const OFFERS = 9;
/** Number of bonuses to select in a round. */
const MAX_SELECT = 3;
/** The monster introduced before the first volley of a daily clear. */
const CHEST_MONSTER = { enemyIds: [100], sceneId: 1 };

/**
 * Rounds of bonus picks before the first volley. The level's data counts the rounds left, including the current one
 * until it is confirmed, so a run that is closed meanwhile resumes at the same round.
 */
export class PrefabTip_ChallengeBonus extends UIBase {
  private view!: auto_PrefabTip_ChallengeBonus;
  private _bonuses: BonusInfo[] = [];
  /**
   * Positions in `_bonuses`, not bonus ids, so they are valid only for the current draw.
   */
  private _sellectIndexes: number[] = [];
  private list!: List;
  private list2!: List;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.list = this.view.sc.get(List) as List;
    this.list2 = this.view.ScrollView.get(List) as List;
    this.list.render = (row, index) => {
      const info = this._bonuses[index];
      const isMarked = this._sellectIndexes.includes(index);
      if (info) row.get(PrefabTip_ChallengeBonusItem)?.refreshView(index, info, isMarked, this.isFull);
    };
    this.list2.render = (row, index) => {
      const taken = this.bonuses.getGotBoundIds()[index];
      if (taken) row.get(PrefabTip_Bonus_Item)?.setInfoArr(taken);
    };
  }

  private get bonuses() {
    return BonusManager.getInstance().data_all;
  }

  private get data(): LevelData_Base {
    return LevelManager.getInstance().currentLevel.data;
  }

  /** Whether the maximum number of bonuses is selected. */
  private get isFull(): boolean {
    // The cap follows the offers when there are few: with 2 offers, 2 selected is full. With none,
    // 0 >= 0 is full at once, so the player can still go on.
    return this._sellectIndexes.length >= Math.min(MAX_SELECT, this._bonuses.length);
  }

  override onUIOpen(): void {
    const { btnAgain, btnSelect, btnNext, btnStart, btn_showInfo, btn_backShow, nd_show } = this.view;
    nd_show.active = false;
    this.nextRound();
    this.initEvent(GameEvent.EVENT_CHALLENGE_BONUS_SELLECT, (index: number) => this.onSellectItem(index));
    this.onTapEvent(btnAgain, () => this.onAgain());
    this.onTapEvent(btnSelect, () => this.onQuickSelect());
    this.onTapEvent(btnNext, () => {
      // The picks must be applied first, because nextRound clears the selection and replaces the
      // offers its indexes refer to.
      this.sureSellect();
      this.nextRound();
    });
    this.onTapEvent(btnStart, () => this.onStart());
    this.onTapEvent(btn_showInfo, () => {
      nd_show.active = true;
      // Counted on each tap, since every confirmed round can add to the taken bonuses.
      this.list2.count = this.bonuses.getGotBoundIds().length;
    });
    this.onTapEvent(btn_backShow, () => {
      nd_show.active = false;
    });
  }

  private nextRound(): void {
    this._sellectIndexes = [];
    this._bonuses = this.bonuses.getRandInfos_challange(OFFERS);
    this.refreshList();
  }

  private refreshList(): void {
    const { btnAgain, btnNext, btnNextN, btnStart, btnStartN, txtSelected, txtTimer } = this.view;
    const { challenge_bonus_time: due, challenge_bonus_maxtime: rounds } = this.data;
    const { isFull } = this;
    // The count includes the current round, so 1 means that none follows.
    const isLast = due <= 1;
    this.list.count = this._bonuses.length;
    // Of these four buttons exactly one shows: next or start by round, and the plain or the N
    // variant by whether the selection is full.
    btnNext.active = !isLast && isFull;
    btnNextN.active = !isLast && !isFull;
    btnStart.active = isLast && isFull;
    btnStartN.active = isLast && !isFull;
    btnAgain.active = isLast && isFull && !LevelManager.getInstance().level_DailyClear.hasMoreBonuses;
    const num = `${this._sellectIndexes.length}/${MAX_SELECT}`;
    this.setText(txtSelected, Language.getStrByStr('已选择{num}', { num }));
    // With 3 rounds in total, 3 left gives (1/3) and 1 left gives (3/3).
    this.setText(txtTimer, `(${rounds - due + 1}/${rounds})`);
  }

  // ---- selection ----------------------------------------------------------------------------------------------------

  private onSellectItem(index: number): void {
    if (this._sellectIndexes.includes(index)) {
      // A second tap on a selected card deselects it, even when the selection is full.
      this._sellectIndexes = this._sellectIndexes.filter((one) => one !== index);
    } else if (!this.isFull) this._sellectIndexes.push(index);
    // The whole list is redrawn, because reaching or leaving the maximum also changes the cards
    // that weren't tapped.
    this.refreshList();
  }

  private onQuickSelect(): void {
    const left = this._bonuses.map((_, index) => index);
    this._sellectIndexes = [];
    // splice removes each pick from `left`, so no index comes twice. isFull is capped by the
    // number of offers, so the loop ends before `left` runs out: 2 offers stop it after 2 picks.
    while (!this.isFull) {
      this._sellectIndexes.push(...left.splice(Math.floor(Math.random() * left.length), 1));
    }
    this.refreshList();
  }

  // ---- the end of a round ------------------------------------------------------------------------------------------

  /** Applies the selected bonuses. With `goesOn` the round is counted as used. */
  private sureSellect(goesOn = true): void {
    for (const index of this._sellectIndexes) this._bonuses[index]?.selected();
    // Lowered before the save, so that the applied bonuses and the used round are stored together.
    if (goesOn) this.data.challenge_bonus_time--;
    SaveManager.getInstance().saveGame();
  }

  private onStart(): void {
    // On the last round this takes the count from 1 to 0 and saves before the battle begins.
    this.sureSellect();
    this.closeSelf();
    GameControl.getInstance().startBonus();
    const isClear = LevelManager.getInstance().gameType === EGame_StageType.DAILY_CLEAR;
    if (isClear) ui.open({ panel: 'PrefabUI_EnemyInfoTip', data: CHEST_MONSTER });
  }

  /** Grants one more round for an ad. */
  private onAgain(): void {
    // Applies the current picks before drawing new ones. The count isn't lowered, so with 1 left
    // the extra round is again the last one and ends with the start button.
    const grant = (): void => {
      this.sureSellect(false);
      this.nextRound();
    };
    cardHooks.playAdVideo(() => LevelManager.getInstance().level_DailyClear.reqMoreBonuses(grant));
  }
}
