/*
 * Runs the tavern screen as a small state machine: the phase decides what is visible and whether
 * taps count. The offer itself lives in HeroSummonData; refreshView copies it onto the three
 * items, the guarantee bar, the price and the countdown. A recruit goes from asking through an
 * optional spin to revealing, and ends in goIdle, which redraws and fades the buttons back in. In
 * a phase other than idle refreshView returns without drawing, so every path through a recruit has
 * to get back to idle.
 */
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, say } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, Label, type Node, tween, tweens } from '#engine';
import { CampPanel } from '#features/common/CampPanel';
import type { game } from '#proto';
import { GameConsts } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Countdown } from '#shell/net/Countdown';
import { ServeTimeUtils } from '#shell/net/ServeTimeUtils';
import { time } from '#shell/net/time';
import { unlessPending } from '#shell/net/unlessPending';
import { RECRUITS_TO_MULTIPLY } from '#shell/rules/tavern';
import { SaveManager } from '#shell/save/SaveManager';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { ui } from '#ui/panels/ui';
import { confirm } from '#ui/tips/confirm';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import type { auto_HeroSummonPanel } from '#views';
import { HeroSummonData } from './HeroSummonData.ts';
import { grow, HeroSummonItem, type SummonSite } from './HeroSummonItem.ts';
import { type RefreshPayment, WITH_AD } from './HeroSummonRefreshTip.ts';
import { heroHooks } from './heroHooks.ts';
import { SummonRoulette } from './SummonRoulette.ts';

/**
 * Indices into the offer's per-site arrays as well as suffixes of the item nodes' names, so the
 * order matters.
 */
const SITES = [0, 1, 2];
const RECRUIT_FUND = 2;
/** Number of recruits after which the roulette can be skipped. */
const RECRUITS_TO_SKIP = 20;
/** Delay and duration of the buttons' fade-in, in seconds. */
const BUTTONS = { wait: 0.8, fade: 0.5 };
/** Seconds after the tutorial's recruit until a finger points at the back button. */
const BACK_HINT_DELAY = 5;

/** `entering`: the buttons fade in. `asking`: a recruit request is pending. Only `idle` accepts input. */
type Phase = 'entering' | 'idle' | 'asking' | 'spinning' | 'revealing';

/** The tavern: three heroes for hire, a roulette that chooses among them, and the shards that the chosen one brings. */
export class HeroSummonPanel extends CampPanel {
  private view!: auto_HeroSummonPanel;
  private items: HeroSummonItem[] = [];
  private roulette!: SummonRoulette;
  /**
   * Change it through setPhase, which also updates the parts that depend on it.
   */
  private phase: Phase = 'idle';
  /** True when the tutorial triggered the recruit. */
  private _isGuide = false;
  /** Sites that were not recruited when the panel was drawn last. */
  private spinning: HeroSummonItem[] = [];
  /** Final positions of the parts that slide in, restored if the panel closes during the slide. */
  private readonly slideTargets = new Map<Node, [x: number, y: number]>();
  private countdown: Countdown | null = null;

  protected override onUILoad(): void {
    const view = bindView<auto_HeroSummonPanel>(this.node);
    this.view = view;
    this.items = SITES.map(
      (site) => view.nd_items.find(`HeroSummonItem${site}`)?.get(HeroSummonItem) as HeroSummonItem,
    );
    this.roulette = new SummonRoulette(view.nd_items, view.nd_topItems);
  }

  override onUIOpen(): void {
    this._isGuide = false;
    // A phase left over from an earlier opening would make refreshView return without drawing.
    this.setPhase('idle');
    // refreshView replaces this with the offer's own multiplier when a hero of the offer has been
    // recruited.
    this.tavern.changeMultiple(1);
    this.refreshView(false, true);
    this.listen();
    this.view.nd_finger.active = false;
    this.showOpenAnim();
  }

  protected override onUIClose(): boolean {
    return !this._isTween;
  }

  protected override onUIDisable(): void {
    const { nd_btns, nd_times, nd_coundDown } = this.view;
    // Without this the next opening would take a half-slid position for the resting place, and the
    // part would stay displaced.
    for (const [node, position] of this.slideTargets) {
      tweens.stopTarget(node);
      node.setPosition(...position);
    }
    this.slideTargets.clear();
    this.roulette.stop();
    this.countdown?.dispose();
    for (const part of [...this.aside, nd_btns, nd_times, nd_coundDown]) tweens.stopTarget(part);
    // reveal() also returns the items to this parent, but it doesn't run if the panel is disabled
    // in mid-spin.
    for (const item of this.items) this.view.nd_items.add(item.node);
  }

  /** An animation or a request is running: taps are ignored and the panel refuses to close. */
  private get _isTween(): boolean {
    return this.phase !== 'idle';
  }

  private get tavern(): HeroSummonData {
    return HeroSummonData.getInstance();
  }

  private listen(): void {
    const { view } = this;
    // The arrow drops event arguments, which refreshView would take for its flags.
    this.initEvent(GameEvent.EVENT_REFRESH_HEROSUMMON, () => this.refreshView());
    this.initEvent(GameEvent.EVENT_REFRESH_FOUNDATION, this.refreshFund);
    this.refreshFund();
    this.onTapEvent(view.btn_summon, this.onBtnSummon);
    this.onTapEvent(view.btn_giveup, this.onBtnGiveup);
    this.onTapEvent(view.btn_refresh, this.onBtnRefresh);
    this.onTapEvent(view.btn_rule, () => ui.open('PrefabUI_HeroSummonOddsPanel'));
    this.onTapEvent(view.btn_found, () => {
      ui.open({ panel: 'PrefabUI_FoundationPanel', data: { foundId: RECRUIT_FUND } });
    });
    // The position in the list gives the multiplier: the first button stands for 1, the third for
    // 3.
    this.multiples.forEach(({ button }, i) => {
      this.onTapEvent(button, () => this.onMultiple(i + 1));
    });
  }

  private refreshFund(): void {
    this.view.red_found.active = heroHooks.isFoundRed(RECRUIT_FUND);
  }

  private get multiples(): { button: Node; on: Node; off: Node }[] {
    const { view } = this;
    return [
      { button: view.btn_mul1, on: view.btn_mulOn1, off: view.btn_mulOff1 },
      { button: view.btn_mul2, on: view.btn_mulOn2, off: view.btn_mulOff2 },
      { button: view.btn_mul3, on: view.btn_mulOn3, off: view.btn_mulOff3 },
    ];
  }

  // ---- drawing -----------------------------------------------------------------------------------------------------

  /** Sets the visibility of every part that depends on the phase, so that no phase can leave one behind. */
  private setPhase(phase: Phase): void {
    this.phase = phase;
    const { view, tavern } = this;
    const { recruitCount = 0 } = tavern.getData();
    // True from the first recruit of the offer on: getTimes() returns 1 for an untouched offer and
    // 2 after one recruit.
    const hasRecruit = tavern.getTimes() > 1;
    const isSpinning = phase === 'spinning';
    const showsControls = !isSpinning && phase !== 'revealing';
    for (const part of [...this.aside, view.nd_btns]) part.active = showsControls;
    for (const part of [view.nd_duck, view.nd_mask, view.nd_topItems]) part.active = isSpinning;
    view.nd_jump.active = isSpinning && recruitCount >= RECRUITS_TO_SKIP;
    view.nd_getTitle.active = phase === 'revealing';
    // The multiplier can be chosen only while the offer is untouched; onMultiple refuses it by the
    // same test.
    view.nd_times.active = showsControls && recruitCount >= RECRUITS_TO_MULTIPLY && !hasRecruit;
    view.nd_coundDown.active = showsControls && recruitCount > 0;
    view.btn_giveup.active = hasRecruit;
    for (const button of [view.btn_summon, view.btn_giveup, view.btn_refresh]) {
      this.setButtonInteractable(button, phase !== 'entering');
    }
  }

  private refreshView(isMultiple = false, appears = false): void {
    // A response that arrives during a recruit isn't drawn, so the outcome stays hidden until the
    // animation has shown it; goIdle draws it afterwards.
    if (this._isTween) return;
    const { view } = this;
    const { tavern } = this;
    const state = tavern.getData();
    const hasRecruit = tavern.getTimes() > 1;
    // A started offer keeps the multiplier stored in its state; 0 or a missing value counts as 1.
    if (hasRecruit) tavern.changeMultiple(state.multiple || 1);
    // The phase is idle already, but the visible parts also depend on the recruit count and the
    // offer, which may have changed.
    this.setPhase('idle');
    // An untouched offer drops in as new, while a started one is redrawn at once unless the panel
    // is just opening. A change of multiplier doesn't replay the entry.
    this.drawSites(state, isMultiple, appears || (!isMultiple && !hasRecruit));
    this.drawGuarantee(hasRecruit);
    this.drawPrice(isMultiple);
    this.countdown?.dispose();
    const component = view.lb_countdown.get(Label) as Label;
    this.countdown = new Countdown({ component, endTime: state.refreshAt ?? 0, format: 'mm分ss秒' });
  }

  private drawSites(state: game.RespGacha, isMultiple: boolean, appears: boolean): void {
    this.items.forEach((item, i) => {
      // Shards scale with the multiplier as the price does: 3 shards at multiplier 2 show as 6.
      const site: SummonSite = {
        heroId: state.heroPoolIdList[i] ?? 0,
        piece: (state.sitePiece[i] ?? 0) * this.tavern.multiple,
        isGeted: state.siteRecruit[i] === 1,
      };
      this.view.nd_items.add(item.node);
      item.refreshView(site, isMultiple, appears, i);
    });
    // Kept in site order, because doRecrutiTween looks up the chosen item's place in this list.
    this.spinning = this.items.filter((_item, i) => state.siteRecruit[i] !== 1);
  }

  /** Draws the progress towards the next guaranteed hero. */
  private drawGuarantee(hasRecruit: boolean): void {
    const { view } = this;
    const { quality, lockQuality, cur, max } = this.tavern.getStageInfo();
    // An active guarantee is announced until the first recruit of the offer; from then on the bar
    // shows the progress again.
    const isSure = lockQuality > 0 && !hasRecruit;
    const shown = isSure ? lockQuality : quality;
    const parameters = { quality: HeroUtil.getQualityName(quality), num: max - cur };
    // With cur 8 and max 10 the text asks for 2 more recruits and the bar stands at 0.8. At 10 of
    // 10 the text promises the hero for the next refresh.
    const text = isSure
      ? '当前保底生效中'
      : cur >= max
        ? '刷新后必定出现{quality}伙伴'
        : '招募{num}次必定出现{quality}伙伴';
    view.nd_shaoguang.active = isSure;
    this.setText(view.lb_baodi, Language.getStrByStr(text, parameters));
    this.setProgress(view.pb_baodi, isSure ? 1 : Math.min(1, cur / max));
    this.setSpriteFrame(view.pb_baodi.child('bar'), `heroSummBarQuality_${shown}`);
    this.setSpriteFrame(view.icon_baodi, `heroSummPartQuality_${shown}`);
    this.setTextColor(view.lb_baodi, GameConsts.getColorByQuality(shown) ?? 0xffffff);
  }

  private drawPrice(hasChanged: boolean): void {
    const { view } = this;
    const { multiple } = this.tavern;
    const { id, num } = this.tavern.getConst();
    this.multiples.forEach(({ on, off }, i) => {
      on.active = i + 1 === multiple;
      off.active = i + 1 !== multiple;
    });
    this.setSpriteFrame(view.icon_cost, ItemManager.getItemIcon(id, true));
    // getConst() gives the price at multiplier 1, so a price of 100 at multiplier 3 reads x300.
    this.setText(view.lb_cost, `x${num * multiple}`);
    if (hasChanged) grow(view.lb_cost);
  }

  // ---- entry animations ---------------------------------------------------------------------------------------------

  /** The parts that are hidden during a recruit. */
  private get aside(): Node[] {
    const { view } = this;
    return [view.nd_top, view.nd_midButtons, view.nd_bottom, view.nd_summonTitle];
  }

  private showOpenAnim(): void {
    const { view } = this;
    const from = (node: Node, x: number, y: number): void => {
      tweens.stopTarget(node);
      // Read after the old tween has stopped and before setPosition moves the node, since this is
      // the position to return to.
      const { x: atX, y: atY } = node;
      this.slideTargets.set(node, [atX, atY]);
      tween(node.setPosition(atX + x, atY + y))
        .to(0.5, { x: atX, y: atY }, { easing: 'quadOut' })
        .call(() => this.slideTargets.delete(node))
        .start();
    };
    from(view.nd_top, 0, 200);
    from(view.btn_rule, 200, 0);
    from(view.btn_found, -200, 0);
    tweens.stopTarget(view.nd_summonTitle);
    tween(view.nd_summonTitle.setScale(0)).delay(0.3).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
    for (const part of [view.nd_coundDown, view.nd_times, view.nd_bottom]) fadeIn(part);
    // The tutorial check waits for the fade, when the summon button accepts taps.
    this.bringButtons(() => this.checkGuide());
  }

  /** Fades the buttons in and accepts input again afterwards. */
  private bringButtons(done?: () => void): void {
    // Blocks input for 0.8 + 0.5 = 1.3 seconds. Disabling the panel stops the fade and with it the
    // callback below; the next onUIOpen then resets the phase.
    this.setPhase('entering');
    fadeIn(this.view.nd_btns, () => {
      this.setPhase('idle');
      done?.();
    });
  }

  // ---- a recruit ---------------------------------------------------------------------------------------------------

  private onBtnSummon(): void {
    if (this._isTween) return;
    const { tavern } = this;
    // The offer has expired: fetch the next one first.
    if (tavern.isOver && tavern.getTimes() > 1) {
      tavern.reqGacha();
      return;
    }
    // Read before the request, because the reply can raise the count. The value is 3 when one site
    // is left, and then there is nothing to spin between.
    const times = tavern.getTimes();
    const { id, num } = tavern.getConst();
    if (!ItemManager.getInstance().hasEnough(id, num * tavern.multiple, true)) return;
    // Set before the request, so that a second tap can't recruit again and redraws wait for the
    // reveal.
    this.setPhase('asking');
    tavern.reqRecruit(
      (site) => {
        if (this._isGuide) GuideManager.getInstance().reqNextStep();
        // The reply may come when the panel is no longer active in the tree; the tutorial still
        // advances, but no animation starts.
        if (this.node.activeInTree) this.doRecrutiTween(site, times < SITES.length);
      },
      (message) => {
        this.setPhase('idle');
        toast(message);
      },
    );
  }

  private doRecrutiTween(site: number, spins: boolean): void {
    const { view } = this;
    // A site of -1 means that no new recruit was found and matches no item here; the panel then
    // just redraws.
    const chosen = this.items[site];
    if (!chosen) {
      this.goIdle();
      return;
    }
    for (const item of this.items) item.hideLine();
    const reveal = (): void => this.reveal(chosen);
    if (!spins) {
      reveal();
      return;
    }
    this.setPhase('spinning');
    this.onTapEvent(view.nd_jump, () => {
      this.roulette.stop();
      reveal();
    });
    // The list dates from the draw before the recruit, so it still holds the chosen item. With
    // site 1 already taken, sites 0 and 2 spin, and site 2 has position 1.
    this.roulette.spin(this.spinning, this.spinning.indexOf(chosen), reveal);
  }

  private reveal(chosen: HeroSummonItem): void {
    const { view } = this;
    for (const item of this.items) {
      view.nd_items.add(item.node);
      item.hideLine2();
    }
    this.setPhase('revealing');
    tween(view.nd_getTitle.setScale(0)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    const showAll = (): void => {
      for (const item of this.items) item.showSuiPian();
    };
    chosen.showGet(showAll, (heroId) => {
      const info = HeroManager.getInstance().getInfoById(heroId);
      // The panel stays in the revealing phase until this runs, so HeroSummonShow has to call it
      // after presenting a new hero.
      const cb = (): void => this.goIdle();
      if (info) ui.open({ panel: 'HeroSummonShow', data: { info, cb } });
      else cb();
    });
  }

  private goIdle(): void {
    if (!this.node.activeInTree) return;
    // refreshView needs the idle phase to draw at all; bringButtons then blocks input again until
    // the fade has ended.
    this.setPhase('idle');
    this.refreshView();
    this.bringButtons(() => {
      if (this._isGuide) this.doGuideBack();
    });
  }

  // ---- other offers ------------------------------------------------------------------------------------------------

  private onMultiple(multiple: number): void {
    if (this._isTween || this.tavern.getTimes() > 1) return;
    this.tavern.changeMultiple(multiple);
    this.refreshView(true);
  }

  private onBtnRefresh(): void {
    if (this._isTween) return;
    const { tavern } = this;
    // An expired offer is replaced without asking for a payment: gacha stays false, and the tip
    // isn't opened.
    if (ServeTimeUtils.Instance.isOver(tavern.getData().refreshAt ?? 0)) {
      tavern.reqGacha();
      return;
    }
    // No onDone is needed: reqGacha emits the refresh event itself after a paid refresh, and that
    // redraws the panel.
    const cb = (way: RefreshPayment): void =>
      unlessPending(this, () => tavern.reqGacha(undefined, true, way === WITH_AD));
    ui.open({ panel: 'HeroSummonRefreshTip', data: { cb } });
  }

  private async onBtnGiveup(): Promise<void> {
    if (this._isTween) return;
    const { tavern } = this;
    // ishasHightQuality() also returns true when nothing has been recruited, so giving up an
    // untouched offer asks whatever its qualities are.
    if (tavern.ishasHightQuality() && tavern.isShowRefreshTipToday) {
      const answer = await confirm({
        title: Language.getStrByStr('提示'),
        text: Language.getStrByStr('场上还有高品质伙伴未招募，确定要放弃吗'),
        isShowTog: true,
        togText: Language.getStrByStr('今日不再弹窗提示'),
        togFunc: (on) => {
          // Takes effect and is saved as soon as the box is switched, whichever answer follows.
          tavern.isShowRefreshTipToday = !on;
          SaveManager.getInstance().saveGame();
        },
      });
      if (answer !== 'yes') return;
    }
    unlessPending(this, () => tavern.reqGiveup());
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const { btn_summon } = this.view;
    const guide = GuideManager.getInstance();
    const { maxStage } = LevelManager.getInstance().level_normal;
    // The second condition keeps the lesson away from players whose maxStage has moved past the
    // unlocking stage.
    if (guide.guideStep !== EGuideStep.GuideHeroSummon || maxStage !== GuideConst.UnlockHeroSummonStage) return;
    const { id, num } = this.tavern.getConst();
    if (!ItemManager.getInstance().hasEnough(id, num)) {
      // Skip the step, or the tutorial would keep sending the player here.
      guide.reqNextStep();
      return;
    }
    AnalyseUtil.doNewPlayerAnalytics(2800);
    const compFunc = (): void => {
      // Must precede the recruit: the reply reads the flag to advance the tutorial, and goIdle
      // reads it to schedule the finger.
      this._isGuide = true;
      AnalyseUtil.doNewPlayerAnalytics(2900);
      this.onBtnSummon();
    };
    const point = (): void => mustTap({ target: btn_summon, touchEffctNode: btn_summon, compFunc });
    say('我得去酒馆里招募一些新的伙伴。', point, 0.2);
  }

  private doGuideBack(): void {
    const point = (): void => {
      // The next onUIOpen hides it again.
      this.view.nd_finger.active = true;
    };
    time.setTimeout(point, this, BACK_HINT_DELAY, this._disposeArr);
  }
}

/** Fades a part in with the timing of the buttons. */
function fadeIn(part: Node, done?: () => void): void {
  // Ends a fade still running on the part, which would compete for the opacity and could call its
  // own done.
  tweens.stopTarget(part);
  part.opacity = 0;
  tween(part)
    .delay(BUTTONS.wait)
    .to(BUTTONS.fade, { opacity: 255 })
    .call(() => done?.())
    .start();
}
