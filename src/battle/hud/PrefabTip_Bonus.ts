/*
 * Runs the bonus choice that a turn waits for. Opening draws offers for a new turn or continues
 * those of the same one; picks arrive by tap, from the auto battle countdown or all at once after
 * an ad. Each pick shrinks `ranked` and `_chooseTimes`, and when either runs out, finish announces
 * the bonuses and lets GameControl go on. `_isSellect` locks the panel while a picked card
 * animates, so no two picks or ads overlap.
 */
import { bindView, instantiate, List, type Node, type Prefab, RichText, tween, tweens } from '#engine';
import { cardHooks } from '#shell/data/cardHooks';
import { EGame_StageType } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';
import type { auto_PrefabTip_Bonus } from '#views';
import { AutoManager } from '../core/AutoManager.ts';
import { GameControl } from '../core/GameControl.ts';
import type { Turn } from '../core/Turn.ts';
import type { BonusInfo } from '../heroes/BonusInfo.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { DailyTerm } from './DailyTerm.ts';
import { PrefabTip_Bonus_Item } from './PrefabTip_Bonus_Item.ts';
import { PrefabTip_Bonus_SellectItem } from './PrefabTip_Bonus_SellectItem.ts';

const CARDS = 3;
/** Maximum number of picks in one choice. */
const PICKS = 2;
/** Seconds after which auto battle picks. */
const AUTO = 2;
/** Ad rewards: new offers, or all offers. Each works once a run, and take-all `ALL_A_DAY` times a day. */
const [REDRAW, TAKE_ALL] = [0, 1] as const;
const ALL_A_DAY = 3;

/** The choice of a bonus between two volleys. */
export class PrefabTip_Bonus extends UIBase {
  /** Prefab of a choice card. */
  itemPrefab: Prefab | null = null;

  private view!: auto_PrefabTip_Bonus;
  /**
   * The offers as drawn; the index is the card's position, so picked ones stay in here and leave
   * only `ranked`.
   */
  private infos: BonusInfo[] = [];
  /**
   * Picks left in this choice.
   */
  private _chooseTimes = 1;
  /** The offers left, the best first. */
  private ranked: BonusInfo[] = [];
  /**
   * Bonuses gained in this choice, collected for the announcement in finish.
   */
  private _showInfos: BonusInfo[] = [];
  /**
   * Set while a picked card animates; further picks and ads are refused until then.
   */
  private _isSellect = false;
  /**
   * The running auto countdown, if there is one.
   */
  private _cd: Disposable[] = [];
  /** The auto countdown has run out: each remaining pick is taken as soon as no other one is animating. */
  private isAutoPickDue = false;
  /** The turn that still waits for this choice. A panel that is reopened for it continues with the same offers. */
  private waitingTurn: Turn | null = null;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    const list = this.view.list.get(List) as List;
    list.render = (row, index) => {
      const taken = this.bonuses.getGotBoundIds()[index];
      if (taken) row.get(PrefabTip_Bonus_Item)?.setInfoArr(taken);
    };
  }

  private get bonuses() {
    return BonusManager.getInstance().data_all;
  }

  override onUIOpen(): void {
    const { btn_chage, btn_all, btn_showInfo, btn_backShow, nd_show, list } = this.view;
    const { currentLevel } = LevelManager.getInstance();
    const { turn } = GameControl.getInstance();
    // Closing the panel stops the card animations, so the callback that clears this flag may never
    // have run.
    this._isSellect = false;
    // Drawing again for the same turn would let the player reroll the offers, or regain spent
    // picks, by reopening the panel.
    if (this.waitingTurn !== turn) {
      this.waitingTurn = turn;
      this._showInfos = [];
      this.drawOffers();
      // A term value of 0 gives one pick and 1 gives two; a higher value is still capped at two.
      this._chooseTimes = Math.min(PICKS, 1 + currentLevel.getTermEffectValue(ELevelTermEffectType.AddBonusChoose));
    }
    this.refreshSellects();
    this.showBtns();
    this.onTapEvent(btn_chage, () => this.onChange());
    this.onTapEvent(btn_all, () => this.onGetAll());
    this.onTapEvent(btn_showInfo, () => {
      nd_show.active = true;
      (list.get(List) as List).count = this.bonuses.getGotBoundIds().length;
    });
    this.onTapEvent(btn_backShow, () => {
      nd_show.active = false;
    });
    nd_show.active = false;
    this.refreshDailyBuff();
    this.moveAutoButton(true);
    this.initEvent(GameEvent.EVENT_AUTOSHOOT_CHANGE, () => this.changeAuto());
    const isHome = LevelManager.getInstance().gameType === EGame_StageType.HOME;
    if (isHome) this.scheduleOnce(() => this.closeSelf());
    else if (this.isDone) this.scheduleOnce(() => this.finish());
  }

  /** No pick or no offer is left. */
  private get isDone(): boolean {
    return this._chooseTimes <= 0 || this.ranked.length === 0;
  }

  protected override doUIclose(): void {
    this._cd = dispose(this._cd);
    // Stops the callbacks too, so a pick that is still animating can't finish or pick again on a
    // closed panel.
    for (const card of this.view.nd_content.children) tweens.stopTarget(card);
    this.moveAutoButton(false);
  }

  /** Moves the auto battle button onto the panel while it is open, and back afterwards. */
  private moveAutoButton(on: boolean): void {
    const manager = UIManager.getInstance();
    const button = manager?.topNode('btn_auto');
    const parent = on ? this.view.nd_fight : manager?.topNode('nd_fight');
    // A hidden button isn't brought onto the panel, but on the way back it is moved even when
    // hidden, so it never stays behind.
    if (button?.isValid && (button.active || !on)) parent?.add(button);
  }

  /** Shows the terms of the daily challenge. */
  private refreshDailyBuff(): void {
    const { dailyBuff } = this.view;
    const { gameType, level_dailyChallenge } = LevelManager.getInstance();
    dailyBuff.active = gameType === EGame_StageType.DAILY_CHALLENGE;
    if (!dailyBuff.active) return;
    for (const [i, row] of dailyBuff.children.entries()) {
      // Rows beyond the active terms receive undefined and hide themselves.
      row.get(DailyTerm)?.refreshView(level_dailyChallenge.activeTermIds[i]);
    }
  }

  // ---- offers ------------------------------------------------------------------------------------------------------

  private drawOffers(): void {
    const infos = this.bonuses.getRandInfos();
    const dropsFirst = LevelManager.getInstance().currentLevel.getTermEffectValue(ELevelTermEffectType.SubBonus) > 0;
    // With the term active, three drawn offers become two.
    this.infos = dropsFirst ? infos.slice(1) : infos;
    // Sorts a copy, because the order of `infos` decides which card shows which offer. Equal
    // qualities keep their drawn order.
    this.ranked = [...this.infos].sort((a, b) => b.qulityLv() - a.qulityLv());
  }

  private refreshSellects(): void {
    const { nd_content } = this.view;
    // Cards are created once and reused by later openings.
    while (nd_content.children.length < CARDS) nd_content.add(instantiate(this.itemPrefab as Prefab));
    nd_content.children.forEach((card, i) => {
      const info = this.infos[i];
      card.active = info !== undefined && this.ranked.includes(info);
      if (!info || !card.active) return;
      // A reused card may still be enlarged, shrunk or transparent from an earlier pick, so its
      // animation is stopped before its look is reset.
      tweens.stopTarget(card);
      card.setScale(1).opacity = 255;
      card.get(PrefabTip_Bonus_SellectItem)?.refreshView(info, i, (picked) => this.onSellect(picked));
    });
    this.changeAuto();
  }

  private cardOf(info: BonusInfo | undefined): PrefabTip_Bonus_SellectItem | undefined {
    return this.view.nd_content.children
      .map((card) => card.get(PrefabTip_Bonus_SellectItem) as PrefabTip_Bonus_SellectItem)
      .find((card) => card.node.active && card.info === info);
  }

  // ---- auto battle -------------------------------------------------------------------------------------------------

  private changeAuto(): void {
    const { lb_auto } = this.view;
    // The old countdown goes first, so there is never more than one; a restart grants the full
    // time again.
    this._cd = dispose(this._cd);
    this.isAutoPickDue = false;
    lb_auto.active = AutoManager.getInstance().getIsAutoShoot() && !this.isDone;
    if (!lb_auto.active) return;
    const text = Language.getStrByStr('<color=#ff510c>s</color>秒后自动选择');
    const countdown = new Countdown({
      component: lb_auto.get(RichText) as RichText,
      endTime: ServeTimeUtils.Instance.getTime() + AUTO,
      // Puts the seconds, rounded up, in place of the s between the colour tags: 1.4 seconds left
      // reads as 2.
      textFlowKey: (seconds) => text.replace('>s<', `>${Math.ceil(seconds)}<`),
      complete: () => this.pickBest(),
    });
    this._cd.push(countdown);
  }

  private pickBest(): void {
    // Set before the pick, so that a pick already animating, which makes onSellect return at once,
    // is followed by another attempt when it ends.
    this.isAutoPickDue = true;
    const best = this.cardOf(this.ranked[0]);
    if (best) this.onSellect(best);
  }

  // ---- picks -------------------------------------------------------------------------------------------------------

  private onSellect(card: PrefabTip_Bonus_SellectItem): void {
    const { btn_all, btn_chage, lb_allLimit, nd_content } = this.view;
    const { info } = card;
    if (this._isSellect || !info) return;
    // A locked offer is refused only while some remaining offer can be had. If all are locked, one
    // may be picked so that the choice can end.
    if (!info.isCanGet() && this.ranked.some((one) => one.isCanGet())) {
      TipManager.getInstance().openTip_Text(card.lockDesc.replace('\n', '')); // picking a locked card would waste the pick
      return;
    }
    this._isSellect = true;
    GameControl.getInstance().isHeld = false;
    // The count and the list must both be updated before isDone is read. With three offers and two
    // picks, the first pick leaves 1 and 2, so it is not the last.
    this._chooseTimes--;
    this.ranked = this.ranked.filter((one) => one !== info);
    const isLast = this.isDone;
    if (isLast) this._cd = dispose(this._cd);
    // Asked before selected() takes effect. A locked offer uses up the pick but is not announced.
    if (info.isCanGet()) this._showInfos.push(info);
    info.selected();
    // The ad rewards apply to untouched offers only, so they go with the first pick.
    for (const part of [btn_all, lb_allLimit, btn_chage]) part.active = false;
    playSound('bonusChosen');
    if (isLast) {
      for (const other of nd_content.children) if (other !== card.node) this.vanish(other);
    } else TipManager.getInstance().showBonusAddChoose(Language.getStrByStr('额外选择一项'));
    tween(card.node)
      .to(0.2, { scale: 1.3 }, { easing: 'backOut' })
      .to(0.1, { opacity: 0 })
      .call(() => {
        card.node.active = false;
        if (isLast) this.finish();
        else {
          // The lock is lifted before the next auto pick, which would otherwise be refused.
          this._isSellect = false;
          if (this.isAutoPickDue) this.pickBest();
        }
      })
      .start();
  }

  private vanish(card: Node): void {
    tween(card).to(0.2, { scale: 0, opacity: 0 }).start();
  }

  /** Announces the picks and resumes the turn. */
  private finish(): void {
    // Marks the turn as served, so the next opening draws new offers.
    this.waitingTurn = null;
    if (this._showInfos.length > 0) ui.open({ panel: 'PrefabTip_GetBonusTxt', data: { infos: this._showInfos } });
    // The turn resumes only if closeSelf reports success.
    if (this.closeSelf()) GameControl.getInstance().startBonus();
  }

  // ---- ad rewards ---------------------------------------------------------------------------------------------------

  private showBtns(): void {
    const { btn_all, btn_chage, lb_allLimit, lb_changeTimes } = this.view;
    const today = ItemManager.getInstance().getDailyAdLimit(TAKE_ALL);
    // False as soon as one offer has been picked, also when the panel is reopened for the same
    // turn.
    const isUntouched = this.ranked.length === this.infos.length;
    btn_all.active = isUntouched && this.bonuses.useAllTimes < 1 && today < ALL_A_DAY;
    lb_allLimit.active = btn_all.active;
    // With one take-all used today, the label shows 2 left.
    this.setText(lb_allLimit, Language.getStrByStr('今日剩余次数：{num}', { num: ALL_A_DAY - today }));
    btn_chage.active = isUntouched && this.bonuses.useRefreshTimes < 1;
    this.setText(lb_changeTimes, `${1 - this.bonuses.useRefreshTimes}/1`);
  }

  /** Plays the ad and reports it to the server; the auto pick is suspended meanwhile. */
  private watchAd(kind: typeof REDRAW | typeof TAKE_ALL, then: () => void): void {
    if (this._isSellect) return;
    const resumeAuto = (): void => this.changeAuto();
    const { currentLevel } = LevelManager.getInstance();
    // Otherwise the countdown could pick a bonus behind the ad. resumeAuto starts it afresh if the
    // reward doesn't come through.
    this._cd = dispose(this._cd);
    cardHooks.playAdVideo(() => currentLevel.reqRecordDailyAdOpt(kind, then, resumeAuto), resumeAuto);
  }

  private onChange(): void {
    this.watchAd(REDRAW, () => {
      // Counted before showBtns runs, so that the button disappears after its single use.
      this.bonuses.addUseRefresh();
      this.drawOffers();
      this.refreshSellects();
      this.showBtns();
    });
  }

  private onGetAll(): void {
    this.watchAd(TAKE_ALL, () => {
      this.bonuses.addUseAll();
      GameControl.getInstance().isHeld = false;
      // The filter builds its list before the first bonus is applied, so taking one can't change
      // which others are taken. Locked offers are skipped, and the number of picks left plays no
      // part.
      for (const info of this.infos.filter((one) => one.isCanGet())) {
        info.selected();
        this._showInfos.push(info);
      }
      this.finish();
    });
  }
}
