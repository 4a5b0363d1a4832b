/*
 * Runs the panel for one hero out of a list that the opener passes in, and pages through that
 * list. refreshView redraws the hero, the tabs and the price and also answers hero and item
 * events, while refreshRows handles the milestone list and works out which row has just been
 * reached. A purchase goes from upgrade through the hero's request to celebrate and
 * endCelebration; in between, a flag holds the attribute numbers back so that they can roll with
 * the animation. Rows come back through onItemUpdate, which starts the unlock animation and the
 * tip.
 */
import { hudHooks } from '#battle/core/hudHooks';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap, say } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, List, type Node, type Timer, timers, tween, tweens, Widget } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { time } from '#shell/net/time';
import { HeroUpgradeJson, type HeroUpgradeRow } from '#shell/tables/HeroUpgradeJson';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import { toast } from '#shell/toast';
import { Utility } from '#shell/util/Utility';
import { playSound } from '#ui/audio';
import { playCopy } from '#ui/motion/playCopy';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { HeroUtil } from '#ui/widgets/HeroUtil';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { NumberChangeComp } from '#ui/widgets/NumberChangeComp';
import type { auto_PrefabUI_HeroUpgrade } from '#views';
import { HeroShowMode } from './HeroShowMode.ts';
import { HeroSummonData } from './HeroSummonData.ts';
import { drawStars, heroTitle, starLook } from './heroLooks.ts';
import type { HeroEntry } from './PrefabUI_HeroItem.ts';
import { EHeroTab, MILESTONE, PrefabUI_HeroUpgradeItem } from './PrefabUI_HeroUpgradeItem.ts';

/**
 * Rows per tab. A level row stands for five levels, so 20 rows reach level 100; a star row stands
 * for one star.
 */
const ROWS = { [EHeroTab.Level]: 20, [EHeroTab.Star]: 15 };
/** Seconds for the list to scroll to the newest row. */
const TURN = 0.5;
/** Seconds after switching to the star tab during which taps buy nothing. */
const TAP_GUARD = 0.5;
const [ENOUGH, SHORT] = [0x82f13c, 0xff3f3c];
/** Distance from the top of the lower half to the milestone list. */
const LIST_TOP = 248;
/**
 * Means "nothing" for progress, pending rows and tabs alike. It can't be mistaken for level 0,
 * star 0 or tab 0.
 */
const NONE = -1;

/** Shows one hero's attributes and milestones, and sells its next level or star. */
export class PrefabUI_HeroUpgrade extends UIBase {
  private view!: auto_PrefabUI_HeroUpgrade;
  private _listData: readonly HeroInfo[] = [];
  private _index = 0;
  private _tabIndex = EHeroTab.Level;
  /** Freezes the displayed attributes from a purchase until its animation ends. */
  private _isPauseRefresh = false;
  /**
   * False while the tap guard runs. It blocks the star button alone, not upgrade() itself.
   */
  private isCanHeroStarUp = true;
  /** By tab: the progress that the list last showed, and the row reached since. */
  private reached = { [EHeroTab.Level]: NONE, [EHeroTab.Star]: NONE };
  /**
   * Holds a count from 1, not a row index: 3 means that the row with index 2 has its animation
   * still to play.
   */
  private pending = { [EHeroTab.Level]: NONE, [EHeroTab.Star]: NONE };
  /** Whether the tutorial's dialogue about the first skill is still to be shown. */
  private _isNeedShowGuidePlot = false;
  private celebration: Timer | null = null;
  private showMode!: HeroShowMode;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
    this.showMode = new HeroShowMode(this.view);
    // The list getter reads the view, so this has to follow bindView.
    this.list.render = (row, index) => this.onItemUpdate(row, index);
  }

  override onUIOpen({ info, listData, index }: HeroEntry): void {
    this._listData = listData;
    this._index = index;
    this._isNeedShowGuidePlot = false;
    this._isPauseRefresh = false;
    // Must precede refreshAll: with no earlier progress on record, the first drawing shows reached
    // rows at rest instead of animating the newest.
    this.forgetReached();
    // Both events redraw the hero and the price but not the rows. Those are redrawn on opening, on
    // a tab or page change and after a purchase.
    this.initEvent(GameEvent.EVENT_HERO_INFO_CHANGE, this.refreshView);
    this.initEvent(GameEvent.EVENT_REFRESH_ITEM, this.refreshView);
    this.listen();
    // Opens on the star tab just when a star is next and can be bought now. The 1 is the value of
    // EHeroTab.Star, as nextUpgradeType and the enum share their numbers.
    this._tabIndex = info.isCanUpgrade() && info.nextUpgradeType() === 1 ? EHeroTab.Star : EHeroTab.Level;
    this.refreshAll();
    this.showMode.arrive();
    this.view.nd_heroInfo.active = false;
    this.checkGuide();
  }

  protected override onUIDisable(): void {
    this.isCanHeroStarUp = true;
    // Without this, endCelebration could still run after the panel has closed.
    this.celebration?.dispose();
    this.celebration = null;
    // The loop runs over a copy because destroying a child can change the child list. Inactive
    // children are kept.
    for (const effect of [...this.view.nd_effects.children]) if (effect.active) effect.destroy();
  }

  private get hero(): HeroInfo {
    // The cast hides a missing entry, so the index must stay within the list and the list must not
    // be empty.
    return this._listData[this._index] as HeroInfo;
  }

  private get list(): List {
    return this.view.list.get(List) as List;
  }

  private listen(): void {
    const { view } = this;
    this.onTapEvent(view.btn_left, () => this.turnPage(-1));
    this.onTapEvent(view.btn_right, () => this.turnPage(1));
    for (const way of [view.btn_tab0, view.btn_goLvUp]) this.onTapEvent(way, () => this.chooseTab(EHeroTab.Level));
    this.onTapEvent(view.btn_tab1, () => this.chooseTab(EHeroTab.Star));
    this.onTapEvent(view.btn_goUpStar, this.goStarUp);
    this.onTapEvent(view.btn_lv, this.upgrade);
    this.onTapEvent(view.btn_starUp, () => {
      if (this.isCanHeroStarUp) this.upgrade();
    });
    this.onTapEvent(view.btn_goGet, this.goGet);
    for (const way of [view.icon_hero, view.btns_search]) this.onTapEvent(way, () => this.showMode.enter());
    this.onTapEvent(view.btn_info, () => {
      view.nd_heroInfo.active = true;
    });
    this.onTapEvent(view.btn_heroInfoBack, () => {
      view.nd_heroInfo.active = false;
    });
  }

  // ---- navigation ---------------------------------------------------------------------------------------------------

  private chooseTab(tab: EHeroTab): void {
    // Choosing a tab directly lifts the tap guard at once.
    this.isCanHeroStarUp = true;
    this._tabIndex = tab;
    this.refreshAll();
  }

  /** Switches to the star tab. Its button appears under the finger, so a second tap is ignored briefly. */
  private goStarUp(): void {
    this.chooseTab(EHeroTab.Star);
    // Has to come after chooseTab, which sets the flag to true and would otherwise cancel the
    // guard.
    this.isCanHeroStarUp = false;
    const allow = (): void => {
      this.isCanHeroStarUp = true;
    };
    time.setTimeout(allow, this, TAP_GUARD, this._disposeArr);
  }

  private turnPage(by: number): void {
    const count = this._listData.length;
    // Adding the count keeps the result from going negative, since % keeps the sign in JavaScript.
    // In a list of 5, going left from 0 gives (0 - 1 + 5) % 5 = 4, and going right from 4 gives 0.
    this._index = (this._index + by + count) % count;
    // The recorded progress belongs to the previous hero. Kept, it would make a move from a hero
    // at level 10 to one at level 30 look like a new milestone.
    this.forgetReached();
    this.refreshAll();
  }

  private goGet(): void {
    ui.closeAllUI();
    // The summon panel opens from the request's callback, after the other panels have been told to
    // close.
    HeroSummonData.getInstance().reqGacha(() => ui.open('HeroSummonPanel'));
  }

  private forgetReached(): void {
    this.reached = { [EHeroTab.Level]: NONE, [EHeroTab.Star]: NONE };
    this.pending = { [EHeroTab.Level]: NONE, [EHeroTab.Star]: NONE };
  }

  // ---- the hero ----------------------------------------------------------------------------------------------------

  private refreshAll(): void {
    this.refreshView();
    this.refreshRows();
  }

  private refreshView(): void {
    const { hero, view } = this;
    const isOwned = hero.getIsActive();
    this.drawFigure(hero);
    for (const label of [view.lb_name, view.lb_showName]) this.setText(label, heroTitle(hero));
    this.setText(view.lb_showDesc, hero.instruction);
    this.setSpriteFrame(view.icon_flag, `heroFlag_${hero.config.flag}`);
    this.setSpriteFrame(view.icon_quality, `heroQualityIcon_${hero.quality}`);
    view.nd_lock.active = !isOwned;
    view.nd_score.active = isOwned;
    Utility.setNodeGray(view.nd_info, !isOwned);
    view.nd_equiped.active = hero.teamIndex > 0;
    // During a purchase, events may bring the new values before the animation does. Skipping them
    // here lets celebrate roll the numbers from the old values.
    if (!this._isPauseRefresh) this.drawStrength(0);
    HeroUtil.refreshHeroSkillIcons(view.nd_skills, hero.id);
    this.drawTabs(hero);
    this.drawNext(hero);
  }

  private drawFigure(hero: HeroInfo): void {
    const { spine, icon_hero, nd_panelBg, img_dizuo } = this.view;
    const figure = spine.get(SpineDelegateComponent);
    const name = `heroBigShow_${hero.id}`;
    this.setSpriteFrame(nd_panelBg, `heroBonusQuality_${hero.quality}`);
    this.setSpriteFrame(img_dizuo, `heroQualityDizuo_${hero.quality}`);
    // refreshView runs on every item change, so the figure is loaded and popped in just when the
    // hero differs. Otherwise each change would restart its idle animation.
    if (figure && figure.dbResPath !== name) {
      figure.initArmature(name);
      figure.play('idle');
      tweens.stopTarget(icon_hero);
      tween(icon_hero.setScale(0.7)).to(0.25, { scale: 1 }, { easing: 'backOut' }).start();
    }
    Utility.setNodeGray(spine, !hero.getIsActive());
  }

  private drawStrength(seconds: number): void {
    const { hero, view } = this;
    // The score is rounded down, but attack and health are rounded up: 10.2 shows as 10 for the
    // score and as 11 for the others.
    this.roll(view.lb_score, Math.floor(hero.score), seconds);
    this.roll(view.lb_attack, Math.ceil(hero.getAttack()), seconds);
    this.roll(view.lb_hp, Math.ceil(hero.getHp()), seconds);
  }

  private roll(label: Node, value: number, seconds: number): void {
    label.get(NumberChangeComp)?.setNumber(value, seconds, seconds > 0);
  }

  private drawTabs(hero: HeroInfo): void {
    const { btn_tab0, btn_tab1, nd_tabs, list } = this.view;
    // The tab whose upgrade can be bought now, or NONE. Its red dot shows while the other tab is
    // open.
    const waiting = hero.isCanUpgrade() ? hero.nextUpgradeType() : NONE;
    const hasStars = HeroManager.getInstance().isUnlockStarUp();
    nd_tabs.active = hasStars;
    btn_tab1.active = hasStars;
    // Without the tabs, the list takes their space.
    (list.get(Widget) as Widget).top = nd_tabs.height * Number(hasStars) + LIST_TOP;
    // The position in this array is compared with EHeroTab values, so the buttons must stay in the
    // order of the enum.
    [btn_tab0, btn_tab1].forEach((button, tab) => {
      const isChosen = tab === this._tabIndex;
      for (const [face, on] of Object.entries({
        selected: isChosen,
        normal: !isChosen,
        red: !isChosen && tab === waiting,
      })) {
        const part = button.child(face);
        if (part) part.active = on;
      }
    });
  }

  // ---- next upgrade -------------------------------------------------------------------------------------------------

  /** A button that stays visible is never deactivated in between, as that would cancel a press. */
  private drawNext(hero: HeroInfo): void {
    const { nd_costs, nd_ways } = this.view;
    const shown = this.drawUpgradeOptions(hero);
    // Switches the children of these two nodes and no others, so a node returned by
    // drawUpgradeOptions has to be one of them to be shown or hidden here.
    for (const part of [...nd_costs.children, ...nd_ways.children]) part.active = shown.includes(part);
  }

  /** Draws the price or the requirement of the next upgrade and returns the nodes to show. */
  private drawUpgradeOptions(hero: HeroInfo): Node[] {
    const { view } = this;
    const next = HeroUpgradeJson.getHeroUpgradeTabe(hero.lv, hero.star)?.next;
    const isLevelTab = this._tabIndex === EHeroTab.Level;
    // Without a following row in the table, the hero has finished both kinds of upgrade, and
    // either tab shows its own maximum.
    if (!next) return [isLevelTab ? view.nd_levelMax : view.nd_starMax];
    // Levels and stars are bought in one fixed sequence. The tab that holds the next step shows a
    // price, and the other one shows what has to come first.
    if (hero.nextUpgradeType() === this._tabIndex) return this.drawPrice(hero, next);
    if (isLevelTab) return this.drawNeedStar(HeroUpgradeJson.getNeedStar(hero.lv + 1) ?? 0);
    // Reached on the star tab while a level is next. If the table has no level for the next star,
    // the star maximum is shown and the label just written stays hidden.
    const lv = HeroUpgradeJson.getNeedLv(hero.star + 1);
    this.setText(view.lb_needLv, Language.getStrByStr('需要满足等级{lv}', { lv }));
    return lv === undefined ? [view.nd_starMax] : [view.btn_goLvUp, view.lb_needLv];
  }

  private drawPrice(hero: HeroInfo, { heroPart, lvCoin, starCoin }: HeroUpgradeRow): Node[] {
    const { view } = this;
    const isOwned = hero.getIsActive();
    // A hero not yet owned gets the button that leads to summoning, on either tab, though the
    // costs are still listed.
    const button = !isOwned ? view.btn_goGet : this._tabIndex === EHeroTab.Level ? view.btn_lv : view.btn_starUp;
    const badge = button.child('red');
    if (badge) badge.active = hero.isCanUpgrade();
    const purse = ItemManager.getInstance();
    const costs: [row: Node, item: number, need: number][] = [
      [view.nd_suipian, hero.partId, heroPart],
      [view.nd_songguo, EItemID.HeroUpCoin, lvCoin],
      [view.nd_starCoin, EItemID.HeroStarCoin, starCoin],
    ];
    // Costs of zero are dropped, and drawNext then hides their rows. With 10 parts, 500 level
    // coins and 0 star coins, two rows remain.
    const asked = costs.filter(([, , need]) => need > 0);
    for (const [row, item, need] of asked) this.drawCost(row, item, purse.getNum(item), need);
    return [button, ...asked.map(([row]) => row)];
  }

  private drawCost(row: Node, item: number, held: number, need: number): void {
    row.find('ItemIcon')?.get(ItemComponent)?.show({ id: item });
    this.setText(row.find('lb_have'), getNumStr(held));
    // Holding exactly the needed amount counts as enough.
    this.setTextColor(row.find('lb_have'), held >= need ? ENOUGH : SHORT);
    this.setText(row.find('lb_need'), `/${getNumStr(need)}`);
  }

  private drawNeedStar(star: number): Node[] {
    const { btn_goUpStar, nd_needStar, icon_needStar, lb_needStar } = this.view;
    const { icon, count } = starLook(star);
    this.setSpriteFrame(icon_needStar, icon);
    this.setText(lb_needStar, `x${count}`);
    return [btn_goUpStar, nd_needStar];
  }

  // ---- milestones --------------------------------------------------------------------------------------------------

  /** Draws the rows of the tab and scrolls to the newest one. */
  private refreshRows(): void {
    const { hero, view, _tabIndex: tab } = this;
    drawStars(this, view.nd_star, hero.star);
    view.lb_lv.get(NumberChangeComp)?.setNumber(hero.lv, 0);
    // Progress as the number of rows reached: level 17 gives floor(17 / 5) = 3, while a star count
    // is used as it is.
    const now = tab === EHeroTab.Level ? Math.floor(hero.lv / MILESTONE) : hero.star;
    const before = this.reached[tab];
    // Going from level 14 to 15 raises the count from 2 to 3, so row index 2 is due to animate.
    // Going from 15 to 16 leaves it at 3 and nothing is due. This is set before the list is
    // touched because onItemUpdate reads it.
    this.pending[tab] = before !== NONE && now > before ? now : NONE;
    this.reached[tab] = now;
    this.list.count = ROWS[tab];
    // The newest row has index now - 1, so the target is the row before it: with 5 reached, index
    // 3. Below 3 the list goes to its start without the timed scroll.
    if (now >= 3) this.list.scrollTo(now - 2, TURN);
    else this.list.scrollTo(0);
  }

  private onItemUpdate(row: Node, index: number): void {
    const { hero, _tabIndex: tab } = this;
    const item = row.get(PrefabUI_HeroUpgradeItem);
    // Comes before showTween, since it fills in the texts and may put the row at rest.
    item?.refreshView(hero, tab, index);
    // With nothing pending this compares with -2, which matches no row.
    if (index !== this.pending[tab] - 1) return;
    // Cleared before the animation starts, so that another drawing of this row does not play it
    // again.
    this.pending[tab] = NONE;
    item?.showTween(tab);
    if (tab === EHeroTab.Level) this.showStageTip(hero, MILESTONE * (index + 1));
  }

  /** Opens the tip for a bullet or skill upgrade. */
  private showStageTip(hero: HeroInfo, level: number): void {
    const type = hero.isNeedShowUpTip(level);
    if (type === 0) return;
    // Type 1 reports the bullet's level, or 0 for a hero without a bullet. Other types report the
    // skill's level.
    const lv = type === 1 ? (hero.bullet?.lv ?? 0) : hero.skill.lv;
    ui.open({ panel: 'PrefabUI_HeroBulletUpTip', data: { info: hero, type, lv } });
    if (!this._isNeedShowGuidePlot) return;
    // checkGuide sets this flag on opening. Clearing it here limits the dialogue to the first tip
    // that appears.
    this._isNeedShowGuidePlot = false;
    AnalyseUtil.doNewPlayerAnalytics(3500);
    say('哇！大块头的技能解锁了，去战场看看他的实力。', undefined, 0.2);
  }

  // ---- the purchase ------------------------------------------------------------------------------------------------

  private upgrade(): void {
    const { hero } = this;
    if (!hero.isCanUpgrade(true)) return;
    // Set before the request, because change events may arrive ahead of its callback. Success
    // releases it in endCelebration, failure in the callback below.
    this._isPauseRefresh = true;
    hero.reqLvUp(
      () => this.celebrate(),
      (message) => {
        this._isPauseRefresh = false;
        this.refreshView();
        toast(message);
      },
    );
  }

  /** Plays the upgrade animation. With several quick purchases, only the last one ends it. */
  private celebrate(): void {
    // The reply can come after the panel has closed. The pause is then left set, and onUIOpen
    // clears it.
    if (!this.node.activeInTree) return;
    const { spine, spine_lvup } = this.view;
    playSound('yingxiongshengji');
    this.refreshRows();
    const seconds = playCopy(spine_lvup);
    const figure = spine.get(SpineDelegateComponent);
    figure?.play('shoot', { times: 1, done: () => figure.play('idle') });
    // Calls drawStrength directly and so gets past the pause, which still holds back refreshView.
    this.drawStrength(0.5);
    // A second purchase during the animation replaces the timer; otherwise the first one would end
    // the pause too early.
    this.celebration?.dispose();
    this.celebration = timers.after(seconds, () => this.endCelebration(), this);
  }

  private endCelebration(): void {
    this._isPauseRefresh = false;
    // The pause must be off by now, or this would skip the attribute numbers.
    this.refreshView();
    hudHooks.checkShowLimitGift();
  }

  // ---- tutorial ----------------------------------------------------------------------------------------------------

  private checkGuide(): void {
    const { hero, view } = this;
    const guide = GuideManager.getInstance();
    const isDue =
      guide.guideStep === EGuideStep.GuideHeroUpgrade &&
      LevelManager.getInstance().level_normal.maxStage === GuideConst.UnlockHeroSummonStage;
    // The level check also ensures that touchTimes below is at least 1.
    if (!isDue || !hero.getIsActive() || hero.lv >= GuideConst.HeroUpgradeLevel) return;
    this._isNeedShowGuidePlot = true;
    AnalyseUtil.doNewPlayerAnalytics(3400);
    mustTap({
      target: view.btn_lv,
      touchEffctNode: view.btn_lv,
      touchTimes: GuideConst.HeroUpgradeLevel - hero.lv,
      // The tutorial buys through the same method as the button, so the same checks and animation
      // apply.
      stepFunc: () => this.upgrade(),
      compFunc: () => guide.reqNextStep(),
    });
  }
}
