/*
 * Runs the daily challenge screen, where the player turns three cards to pick a difficulty and
 * then starts or sweeps the day's level. The level object from LevelManager holds the day's
 * record; the screen keeps only the selected difficulty, a turning flag and a countdown. Opening
 * reads the recorded difficulty and wires the taps, and refreshView redraws the screen from the
 * level and the selection. A newly picked difficulty is sent as a request first, and its success
 * callback changes the selection and moves the cards.
 */
import { leaveScreens } from '#battle/levels/curtain';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, Label, type Node, tween, tweens, Widget } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { heightShare } from '#shell/launch/WindowSize';
import { Countdown } from '#shell/net/Countdown';
import { SaveManager } from '#shell/save/SaveManager';
import { DailyChallengeTermJson } from '#shell/tables/DailyChallengeTermJson';
import { DailyStageJson } from '#shell/tables/DailyStageJson';
import type { ItemCount } from '#shell/tables/ItemCount';
import { Language } from '#shell/text/Language';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_DailyChallenge } from '#views';
import { StageManager } from './StageManager.ts';

const DIFFICULTIES = [1, 2, 3] as const;
/** The x positions of the cards: left, middle, right. */
const SLOTS = [-218, 0, 218];
/**
 * Scale of the two cards at the sides; the selected card is drawn at 1.
 */
const SIDE_SCALE = 0.7;
/** The y positions between which the sword drops into the shield. */
const SWORD = { from: 250, to: 12 };
/** Distances of the lower blocks from the bottom: on the shortest phone, and how much more it is on a tall one. */
const LOWER = { chests: [252, 190], buttons: [4, 126] } as const;
const RULES = [
  '1.每次消耗20体力，关卡奖励为对应主线章节的 3倍，通关成功后当日开启扫荡功能。',
  '2.玩家主线章节进度越高，每日挑战难度越大， 关卡产出越多。',
  '3.玩家每日开启挑战后的当日不可更改难度。',
  '4.每日0点重置挑战。',
];

/** The daily challenge's screen: difficulty, today's terms, chests, and the start and sweep buttons. */
export class PrefabUI_DailyChallenge extends UIBase {
  private view!: auto_PrefabUI_DailyChallenge;
  /**
   * Runs from 1 to 3, so lists are read at this value minus 1.
   */
  private _curDifficult = 1;
  /**
   * Set when an arrow tap sends its request, cleared by the failure callback or by the last step
   * of the sword animation. While it is set, turn() ignores the arrows.
   */
  private _isTween = false;
  private _cd: Countdown | null = null;

  private get level() {
    return LevelManager.getInstance().level_dailyChallenge;
  }

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen(): void {
    const { view } = this;
    // An absent record and a recorded 0 both count as no choice yet.
    const chosen = this.level.proxy?.difficulty ?? 0;
    // onUIDisable may stop a turn before its last step has cleared the flag, so it is reset here
    // in case the same instance is opened again.
    this._isTween = false;
    this.fitHeight();
    this._curDifficult = chosen || 1;
    this.refreshView();
    // With no choice recorded, difficulty 1 is not just shown but also sent as the choice. The
    // call is not animated, so success ends in a plain refreshView.
    if (chosen === 0) this.onChangeDifficult(1);
    this.onTapEvent(view.btn_left, () => this.onBtnLeft());
    this.onTapEvent(view.btn_right, () => this.onBtnRight());
    this.onTapEvent(view.btn_start, () => this.onBtnStart());
    this.onTapEvent(view.btn_sweep, () => this.omBtnSweep());
    this.onTapEvent(view.btn_hongdian, () => this.onShowRule());
    this.terms.forEach((icon, i) => {
      this.onTapEvent(icon, () => this.onTapBuff(icon, i));
    });
    this.chests.forEach((chest, i) => {
      this.onTapEvent(chest, () => this.onTapBox(chest, i));
    });
    this.initEvent(GameEvent.EVENT_REFRESH_NEWDAY, () => this.closeSelf());
  }

  /**
   * Ends the countdown and the card tweens with the screen. A card stopped halfway is put back in
   * its place by refreshView at the next opening.
   */
  protected override onUIDisable(): void {
    this._cd?.dispose();
    for (const card of this.cards) tweens.stopTarget(card);
  }

  /** Moves the lower blocks up on taller screens. */
  private fitHeight(): void {
    // With a share of 0.5 the chests sit at 252 + 190 × 0.5 = 347 and the buttons at 4 + 126 × 0.5
    // = 67. A negative share is cut to 0, so the blocks do not drop below their least distance.
    const share = heightShare(this.node.height);
    const { nd_mid2, nd_mid3 } = this.view;
    for (const [node, [least, more]] of [
      [nd_mid2, LOWER.chests],
      [nd_mid3, LOWER.buttons],
    ] as const) {
      const widget = node.get(Widget);
      if (!widget) continue;
      widget.bottom = least + more * Math.max(0, share);
      widget.refresh();
    }
  }

  /**
   * Ordered by difficulty, not by place on the screen: index + 1 is the difficulty, and slotOf
   * gives the place.
   */
  private get cards(): Node[] {
    const { nd_difficulty1, nd_difficulty2, nd_difficulty3 } = this.view;
    return [nd_difficulty1, nd_difficulty2, nd_difficulty3];
  }

  private get terms(): Node[] {
    const { nd_buffItem0, nd_buffItem1, nd_buffItem2, nd_buffItem3, nd_buffItem4 } = this.view;
    return [nd_buffItem0, nd_buffItem1, nd_buffItem2, nd_buffItem3, nd_buffItem4];
  }

  private get chests(): Node[] {
    const { nd_box0, nd_box1, nd_box2 } = this.view;
    return [nd_box0, nd_box1, nd_box2];
  }

  private refreshView(): void {
    const { view, level } = this;
    // Without a record the screen shows floor 0 of stage 1 and treats the challenge as not
    // started.
    const { todayLvl = 0, todayStage = 1, challenge = 0 } = level.proxy ?? {};
    const left = level.getHasTimes();
    // A new countdown is made on each refresh, so the previous one has to go first or both would
    // write to the same label.
    this._cd?.dispose();
    this._cd = new Countdown({
      component: view.lb_timeleft.get(Label) as Label,
      endTime: level.endTime,
      format: Language.getStrByStr('剩余时间：hh:mm:ss'),
    });
    this.cards.forEach((card, i) => {
      this.drawCard(card, i + 1);
      // Cards jump to their places here without a tween. After an animated turn these are the
      // values the tweens have already reached, so nothing visibly moves.
      card.setPosition(this.slotOf(i + 1), 0).setScale(this.sizeOf(i + 1));
    });
    DIFFICULTIES.forEach((difficulty) => {
      view[`lb_difficul${difficulty}`].active = difficulty === this._curDifficult;
    });
    const num = `${todayLvl}/${DailyStageJson.getData(todayStage)?.levelNum ?? 0}`;
    this.setText(view.nd_maxlevel, Language.getStrByStr('最高层数：{num}', { num }));
    this.setText(view.lb_timesleft, Language.getStrByStr('今日剩余次数:{num}', { num: left }));
    // A nonzero challenge hides the arrows, so the difficulty can no longer be turned. onBtnStart
    // reads the same field to skip the confirmation.
    for (const arrow of [view.btn_left, view.btn_right]) arrow.active = challenge === 0;
    view.btn_sweep.active = level.canSweep;
    view.nd_btns.active = left > 0;
    view.nd_tomorrow.active = left <= 0;
    for (const label of [view.lb_cost1, view.lb_cost2]) this.setText(label, `x${level.cost}`);
    this.showTerms();
    this.showChests();
  }

  private onShowRule(): void {
    ui.open({ panel: 'PrefabTip_Rule', data: { txt: RULES.map((line) => Language.getStrByStr(line)).join('\n') } });
  }

  // ---- difficulty --------------------------------------------------------------------------------------------------

  /** The x position of a card: the selected difficulty in the middle, the next one on its right. */
  private slotOf(difficulty: number): number {
    // With 1 selected, difficulty 1 gives (0 + 3 + 1) % 3 = 1, the middle; 2 gives 5 % 3 = 2, the
    // right; 3 gives 6 % 3 = 0, the left. Adding the length keeps the sum positive, as % would
    // otherwise return a negative index: with 3 selected, difficulty 1 gives −2 + 4 = 2.
    return SLOTS[(difficulty - this._curDifficult + DIFFICULTIES.length + 1) % DIFFICULTIES.length] ?? 0;
  }

  private sizeOf(difficulty: number): number {
    return difficulty === this._curDifficult ? 1 : SIDE_SCALE;
  }

  private drawCard(card: Node, difficulty: number): void {
    const isChosen = difficulty === this._curDifficult;
    for (const [name, on] of [
      ['sellected', isChosen],
      ['normal', !isChosen],
    ] as const) {
      const look = card.child(name);
      if (look) look.active = on;
    }
  }

  private onBtnLeft(): void {
    this.turn(-1);
  }

  private onBtnRight(): void {
    this.turn(1);
  }

  private turn(by: 1 | -1): void {
    if (this._isTween) return;
    const count = DIFFICULTIES.length;
    // Wraps round at both ends: left from 1 gives (0 − 1 + 3) % 3 + 1 = 3, and right from 3 gives
    // (2 + 1 + 3) % 3 + 1 = 1.
    this.onChangeDifficult(((this._curDifficult - 1 + by + count) % count) + 1, true);
  }

  /** Stores the choice on the server, then shows it. */
  private onChangeDifficult(difficulty: number, animated = false): void {
    // Set before the request goes out, so that further arrow taps are ignored while the answer is
    // pending.
    this._isTween = animated;
    const chosen = (): void => {
      this._curDifficult = difficulty;
      if (animated) this.turnCards();
      else this.refreshView();
    };
    // The selection changes only in the success callback. On failure the cards stay where they are
    // and the arrows work again.
    this.level.reqDifficultSellect(difficulty, chosen, () => {
      this._isTween = false;
    });
  }

  private turnCards(): void {
    this.cards.forEach((card, i) => {
      const isChosen = i + 1 === this._curDifficult;
      this.drawCard(card, i + 1);
      const move = tween(card).to(0.3, { x: this.slotOf(i + 1), scale: this.sizeOf(i + 1) });
      if (isChosen) {
        // Gives the selected card the last index among the three, so that it lies over its
        // neighbours while they cross. The cards are looked up through the view, so the new order
        // does not affect their numbering.
        card.index = this.cards.length - 1;
        // Only the selected card goes on to the sword, so the closing refreshView runs once per
        // turn and not three times.
        move.call(() => this.dropSword(card));
      }
      move.start();
    });
  }

  /**
   * The sword falls in 0.1, then the card is squashed and springs back in 0.05 each. Added to the
   * 0.3 of the slide, a whole turn takes 0.5.
   */
  private dropSword(card: Node): void {
    const [sword, light] = [card.find('jian'), card.find('light')];
    if (!sword || !light) return;
    light.active = false;
    sword.y = SWORD.from;
    const squash = (): void => {
      tween(card)
        .to(0.05, { scaleX: 1.2, scaleY: 0.8 })
        .to(0.05, { scaleX: 1, scaleY: 1 })
        .call(() => {
          light.active = true;
          this._isTween = false;
          // The terms and chests of the new difficulty appear only now, after the motion has
          // ended; turnCards changes nothing but the cards.
          this.refreshView();
        })
        .start();
    };
    tween(sword).to(0.1, { y: SWORD.to }).call(squash).start();
  }

  // ---- today's terms -----------------------------------------------------------------------------------------------

  private showTerms(): void {
    const ids = this.level.getTermIds(this._curDifficult);
    this.terms.forEach((node, i) => {
      // Icons without a term at their index are hidden, so a day may have fewer than five.
      node.active = ids[i] !== undefined;
      if (node.active) this.setSpriteFrame(node.child('icon'), `termIcon_${ids[i]}`);
    });
  }

  private onTapBuff(target: Node, at: number): void {
    // The ids are read again at the tap, because the handlers are bound once on opening while the
    // selected difficulty can change afterwards.
    const term = DailyChallengeTermJson.getData(this.level.getTermIds(this._curDifficult)[at] ?? 0);
    if (!term) return;
    ui.open({ panel: 'PrefabTip_PopDesc2', data: { target, title: term.name, desc: term.comment } });
  }

  // ---- chests ------------------------------------------------------------------------------------------------------

  private showChests(): void {
    const { level } = this;
    this.chests.forEach((chest, i) => {
      const isOpened = level.isChestOpened(i);
      const isReady = level.isChestReady(i);
      const part = (name: string): Node | null => chest.find(name);
      const show = (name: string, on: boolean): void => {
        const node = part(name);
        if (node) node.active = on;
      };
      for (const difficulty of DIFFICULTIES) {
        // A chest has a closed and an opened look for each difficulty. Both conditions include the
        // selected difficulty, so at most one of the six looks is on.
        show(`locked${difficulty}`, difficulty === this._curDifficult && !isOpened);
        show(`unlocked${difficulty}`, difficulty === this._curDifficult && isOpened);
      }
      show('line', isReady);
      show('nd_require', !isOpened);
      this.setText(part(`lb_requireLevel${i + 1}`), level.chestFloors[i] ?? 0);
      const wobble = part('box')?.get(RotaComp2D);
      if (isReady) wobble?.play();
      else wobble?.stop();
    });
  }

  /** A tap on a ready chest opens all ready chests; a tap on any other previews its contents. */
  private onTapBox(target: Node, at: number): void {
    if (!this.level.isChestReady(at)) {
      ui.open({ panel: 'PrefabTip_BoxRewards', data: { items: this.contents[at] ?? [], target } });
      return;
    }
    const items = ItemManager.getInstance();
    // Has to come before the request: the reward display in the callback works from the counts
    // recorded here.
    items.recordsCurNum();
    this.level.reqOpenBox(() => {
      items.doShowGetRewardByRecords();
      this.refreshView();
    });
  }

  /**
   * The row comes from today's stage, the column from the selected difficulty, and the outer index
   * is the chest. A missing row gives an empty list, so the preview opens without items.
   */
  private get contents(): readonly ItemCount[][] {
    const row = DailyStageJson.getData(this.level.proxy?.todayStage ?? 1);
    return [row?.box_normal, row?.box_hard, row?.box_nightmare][this._curDifficult - 1] ?? [];
  }

  // ---- start and sweep ---------------------------------------------------------------------------------------------

  /** Shows the shortage tip if the stamina is too low. */
  private canPay(): boolean {
    return ItemManager.getInstance().hasEnough(EItemID.STAMINA, this.level.cost, true);
  }

  private onBtnStart(): void {
    if (!this.canPay()) return;
    const cb = (): void => this.onConfirmYes();
    // The confirmation is asked only while challenge is 0 or there is no record; later starts go
    // straight to the request.
    if (this.level.proxy?.challenge) cb();
    else ui.open({ panel: 'PrefabUI_DailyChallengeConfirm', data: { difficult: this._curDifficult, cb } });
  }

  private onConfirmYes(): void {
    this.level.reqEnterGame(() => {
      // Remembered for the hub, which sends this difficulty again when the day's record has none.
      // It is set before the save and before the screens are left.
      StageManager.getInstance().challengeDif = this._curDifficult;
      SaveManager.getInstance().saveGame();
      leaveScreens(() => LevelManager.getInstance().gotoLevelDailyChallenge(true, true));
    });
  }

  private omBtnSweep(): void {
    if (!this.canPay()) return;
    const items = ItemManager.getInstance();
    items.recordsCurNum();
    this.level.reqSweep(() => {
      items.doShowGetRewardByRecords();
      this.refreshView();
    });
  }
}
