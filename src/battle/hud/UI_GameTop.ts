/*
 * Runs the top bar: player data, feature buttons and badges in the camp; chapter, drops, speed,
 * auto battle and pause in battle. `onUILoad` binds the views, then `onUIEnable` connects events
 * to small refresh methods and calls several of them once for the first state. These methods keep
 * hardly any state of their own: they read the managers and write to the nodes, so they can be
 * called at any time after binding. Badges have no single source of events and are therefore also
 * polled. Taps change a manager or open a panel, and the nodes are then redrawn from there.
 */
import { Button, bindView, type Node, type Point, tween, tweens } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { MajorUpJson } from '#shell/tables/MajorUpJson';
import { Language } from '#shell/text/Language';
import { getLongNumber, getNumStr } from '#shell/text/numbers';
import { toast } from '#shell/toast';
import { playSound } from '#ui/audio';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { UICommon_MyProp } from '#ui/widgets/UICommon_MyProp';
import type { auto_PrefabUI_Top } from '#views';
import { AutoManager } from '../core/AutoManager.ts';
import { GameManager } from '../core/GameManager.ts';
import { hudHooks } from '../core/hudHooks.ts';
import { hudTargets } from '../core/hudTargets.ts';
import { SpeedManager } from '../core/SpeedManager.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import { BeastSkillUtil } from '../heroes/beasts/BeastSkillUtil.ts';
import { GuideConst } from '../levels/GuideConst.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { entrances, TOP_BUTTONS } from './entrances.ts';

const { DAILY_CHALLENGE, DAILY_CLEAR, NORMAL, RANK, TOWER } = EGame_StageType;

/** The highest chapter from which the auto button is shown in that chapter. */
const AUTO_STAGE = 5;
/** The auto button is wider while it is on. */
const AUTO_WIDTH = { off: 135, on: 176 };
/**
 * Start and end x of the highlight that slides across when auto battle is switched on.
 */
const SLIDE = { from: -55, to: -14 };
/** Seconds for which the speed button ignores a second tap. */
const SPEED_COOLDOWN = 0.3;

/**
 * `Object.keys` is typed as plain strings; the cast restores the button names, which index both
 * the views and `entrances`.
 */
const BUTTONS = Object.keys(TOP_BUTTONS) as (keyof typeof TOP_BUTTONS)[];

/**
 * Amounts by item id. An id may be missing at run time although the type does not say so; `count`
 * then takes 0.
 */
type DropMap = Readonly<Record<number, number>>;

/** The top bar. It has one half for the camp and one for battle; while the camera moves between them neither is shown. */
export class UI_GameTop extends UIBase {
  ui!: auto_PrefabUI_Top;

  protected override onUILoad(): void {
    this.ui = bindView(this.node);
    const manager = UIManager.getInstance();
    if (manager) manager.gameUI_Top = this;
    // Registered as a function because the counters' world positions are worked out when an item
    // flies.
    hudTargets.dropCounter = (id) => this.getDropToPos(id);
    UICommon_MyProp.addPropFlyPos(EItemID.EXP, this.ui.lb_exp);
    this.ui.img_wechatTop.active = Consts.IS_GM && Consts.IS_SHOWWECHAT_TOP;
  }

  protected override onUIEnable(): void {
    const { nd_fight, nd_home, btn_pause, btn_doubleSpeed, btn_auto, red_player } = this.ui;
    this.initEvent(GameEvent.EVENT_CHANGEUI_HOME, () => this.showHalf(nd_home));
    // The two hide events name the half that goes, and the other one must survive. If the camp is
    // already showing when the battle half is hidden, it stays; otherwise neither is left.
    this.initEvent(GameEvent.EVENT_HIDEUI_GAME, () => this.showHalf(nd_home.active ? nd_home : null));
    this.initEvent(GameEvent.EVENT_HIDEUI_HOME, () => this.showHalf(nd_fight.active ? nd_fight : null));
    // Speed and auto battle are redrawn on each entry, as their buttons depend on the mode and
    // chapter now being played.
    this.initEvent(GameEvent.EVENT_CHANGEUI_GAME, () => {
      this.showHalf(nd_fight);
      this.refreshSpeed();
      this.refreshAuto();
    });
    this.initEvent(GameEvent.EVENT_BEASTSKILL_START, (skill, beast) => this.showBeastSkill(skill.id, beast));
    this.initEvent(GameEvent.EVENT_BEASTSKILL_END, () => {
      this.ui.nd_beastSkillTop.active = false;
    });
    this.initEvent(GameEvent.REFRESH_TOTAL_AMOUNT, () => this.refreshEntrance('btn_vip'));
    this.initEvent(GameEvent.EVENT_REFRESH_SHOPLIMIT, () => this.refreshEntrance('btn_limitGift'));
    this.initEvent(GameEvent.EVENT_REFRESH_SHOP, () => this.refreshEntrance('btn_firstPay'));
    this.initEvent(GameEvent.EVENT_LEVEL_CHANGE, () => this.refreshLevel());
    this.initEvent(GameEvent.EVENT_REFRESH_DROP_TXT, (map: DropMap, animated: boolean) =>
      this.refreshDrops(map, animated),
    );
    // Rounded up before formatting, so even a fraction of damage counts as 1.
    this.initEvent(GameEvent.EVENT_REFRESH_RANKDAMAGE, (total: number) =>
      this.setText(this.ui.lb_rankDmg, getNumStr(Math.ceil(total))),
    );
    this.initEvent(GameEvent.EVENT_AUTOSHOOT_CHANGE, () => this.refreshAuto());
    this.initEvent(GameEvent.EVENT_REFRESH_GAMESPEED, () => this.refreshSpeed());
    this.initEvent(GameEvent.EVENT_CHANGE_GAMEDATA, () => this.refreshPlayer());
    this.onTapEvent(btn_pause, () => this.onPause());
    this.onTapEvent(btn_doubleSpeed, () => this.onBtnSpeed());
    this.onTapEvent(btn_auto, () => this.onAuto());
    for (const name of ['nd_player', ...BUTTONS] as const) this.onTapEvent(this.ui[name], () => entrances[name].open());
    visibleRedPoint('主界面头像入口', red_player);
    this.refreshPlayer();
    this.refreshSpeed();
    this.refreshAuto();
    this.refreshBadges();
    // Other refreshes wait for events, but badges and captions also depend on time and on other
    // features.
    this.schedule(() => this.refreshBadges(), 1);
  }

  /** World position of the counter to which a dropped item flies. */
  getDropToPos(itemId: number): Point {
    const { lb_heroUpCoin, lb_blueCoin, lb_dailyClear_gold } = this.ui;
    const counters: Record<number, Node> = {
      [EItemID.HeroUpCoin]: lb_heroUpCoin,
      [EItemID.GOLD]: lb_dailyClear_gold,
    };
    // Items without a counter of their own fly to the blue coins.
    return (counters[itemId] ?? lb_blueCoin).toWorld();
  }

  /**
   * Keeps at most one half active; null hides both.
   */
  private showHalf(shown: Node | null): void {
    for (const half of [this.ui.nd_fight, this.ui.nd_home]) half.active = half === shown;
  }

  // ---- buttons that open features ----------------------------------------------------------------------------------

  /** Also advances the countdown of the limited gift. */
  private refreshBadges(): void {
    for (const name of BUTTONS) this.refreshEntrance(name);
  }

  private refreshEntrance(name: keyof typeof TOP_BUTTONS): void {
    const button = this.ui[name];
    const { isRed, isShown, caption, icon } = entrances[name];
    // `TOP_BUTTONS` maps a button's name to that of its badge node. A button without `isRed` shows
    // no badge.
    this.ui[TOP_BUTTONS[name]].active = isRed?.() ?? false;
    // The remaining parts of an entrance are optional, and a missing one leaves what the view
    // already has.
    if (isShown) button.active = isShown();
    if (caption) this.setText(button.child('Label'), caption());
    if (icon) this.setSpriteFrame(button.child('icon'), icon());
  }

  // ---- texts -------------------------------------------------------------------------------------------------------

  private showBeastSkill(skillId: number, beast: string): void {
    const { nd_beastSkillTop, lb_beastSkillName, lb_beastSkillDesc } = this.ui;
    // A beast skill that the player does not have in the list is described at level 1.
    const level = BeastSkillManager.getInstance().getSkill(skillId)?.lv ?? 1;
    nd_beastSkillTop.active = true;
    this.setText(lb_beastSkillName, Language.getStrByStr(beast));
    this.setRichText(lb_beastSkillDesc, BeastSkillUtil.getSkillEffectStr(skillId, level, '#FFDC52'));
  }

  private refreshLevel(): void {
    const { ui } = this;
    const levels = LevelManager.getInstance();
    // The camp label follows the normal chapter whatever mode is being played; the texts below
    // come from the current mode.
    this.setText(ui.lb_homeChapter, levels.level_normal.getTopInfoStrs()[0] ?? '');
    // The third entry is skipped, and the defaults cover a mode that returns a shorter list.
    const [title = '', progress = '', , ratio = 0, isBerserk = false] = levels.getTopInfoStrs();
    // Ranking has only a round label, so the progress bars are not touched.
    if (levels.gameType === RANK) {
      this.setText(ui.lb_rankRound, title);
      return;
    }
    this.setText(ui.lb_chapter, title);
    // There are two sets of bar and label, one for the berserk state. Both labels get the text,
    // and then just the matching set is made visible.
    for (const label of [ui.lb_ceng, ui.lb_ceng2]) this.setText(label, progress);
    for (const part of [ui.pb_ceng, ui.lb_ceng]) part.active = !isBerserk;
    for (const part of [ui.pb_ceng2, ui.lb_ceng2]) part.active = isBerserk;
    this.setProgress(isBerserk ? ui.pb_ceng2 : ui.pb_ceng, ratio, true);
  }

  private refreshDrops(map: DropMap, animated: boolean): void {
    const { ui } = this;
    const { gameType } = LevelManager.getInstance();
    const isClear = gameType === DAILY_CLEAR;
    // Picks the one group of counters that fits the mode: daily clear, tower and ranking each have
    // their own, and the remaining modes share `huobi`.
    ui.zhangjie.active = gameType !== RANK;
    ui.huobi.active = !isClear && gameType !== TOWER && gameType !== RANK;
    ui.huobi_dailyClear.active = isClear;
    ui.nd_tower.active = gameType === TOWER;
    ui.nd_rank.active = gameType === RANK;
    if (isClear) this.count(ui.lb_dailyClear_gold, map[EItemID.GOLD], animated);
    // Tower and ranking show none of these counters, and daily clear has filled its own by now.
    if (!ui.huobi.active) return;
    this.count(ui.lb_heroUpCoin, map[EItemID.HeroUpCoin], animated);
    this.count(ui.lb_blueCoin, map[EItemID.BLUECOIN], animated);
  }

  private count(label: Node, amount = 0, animated = false): void {
    const text = String(Math.ceil(amount));
    // Compares the rounded texts, not the amounts: going from 12.3 to 12.8 leaves "13" in place
    // and causes no pop.
    const isNew = this.getTextStr(label) !== text;
    this.setText(label, text);
    if (!isNew || !animated) return;
    // A pop still running is stopped first, so that the new one alone sets the scale from 0.5 back
    // to 1.
    tweens.stopTarget(label);
    tween(label.setScale(0.5)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
  }

  private refreshPlayer(): void {
    const { ui } = this;
    const player = GameData.getInstance();
    const level = player.getPlayerLevel();
    // No row for the level, or a need of 0, counts as the top level: the label says Max and the
    // bar is full.
    const need = MajorUpJson.getData(level)?.exp;
    // Rounded down, so 100% does not appear early: 45 of 120 points are 37.5 percent and show as
    // 37%. The bar uses the same rounded share.
    const share = need ? Math.floor((100 * player.getPlayerExp()) / need) : 100;
    this.setText(ui.lb_exp, need ? `${share}%` : Language.getStrByStr('Max'));
    this.setProgress(ui.pb_exp, share / 100);
    this.setText(ui.lb_score, player.score);
    this.setText(ui.lb_level, level);
    this.setText(ui.lb_userId, `id:${player.userId}`);
  }

  // ---- auto battle -------------------------------------------------------------------------------------------------

  /** Whether the button shows, and whether it glows. */
  private autoOffer(): [isShown: boolean, glows: boolean] {
    const { gameType, level_normal, hasAutoTower } = LevelManager.getInstance();
    const { maxStage, stage } = level_normal;
    if (gameType === DAILY_CLEAR || gameType === DAILY_CHALLENGE || gameType === RANK) return [false, false];
    if (gameType === TOWER) return [hasAutoTower, this.towerFloor >= GuideConst.UnlockAutoFightTownStage];
    // A chapter below the newest one has been cleared, so auto battle is offered there without
    // regard to the unlock stage.
    if (gameType === NORMAL && stage !== maxStage) return [true, true];
    // Reached in the newest chapter and in modes not named above. With maxStage 4 the button is
    // hidden and with 5 it shows, but it glows only in normal mode from the unlock stage on. A
    // button that shows without glowing answers a tap with the explanation in `onAuto`.
    return [maxStage >= AUTO_STAGE, gameType === NORMAL && maxStage >= GuideConst.UnlockAutoFightStage];
  }

  private get towerFloor(): number {
    return getLongNumber(ItemManager.getInstance().towerProxy?.lvl);
  }

  private refreshAuto(): void {
    const { btn_auto, img_light, img_normal, img_sellect, img_sellectBg, lb_autoSellect } = this.ui;
    const [isShown, glows] = this.autoOffer();
    btn_auto.active = isShown;
    if (!isShown) return;
    const isOn = AutoManager.getInstance().getIsAutoShoot();
    // Read before the node is overwritten below. The old visibility is the only record of the
    // previous state, and it tells a real switch-on from a repeated refresh.
    const wasOn = img_sellect.active;
    img_light.active = glows && !isOn;
    img_normal.active = !isOn;
    img_sellect.active = isOn;
    if (!isOn) btn_auto.setSize(AUTO_WIDTH.off, btn_auto.height);
    // The slide plays only on the change from off to on; a refresh while auto battle runs must not
    // restart it.
    if (!isOn || wasOn) return;
    this.setText(lb_autoSellect, Language.getStrByStr('自动战斗'));
    img_sellectBg.x = SLIDE.from;
    tween(img_sellectBg)
      .to(0.2, { x: SLIDE.to })
      .call(() => {
        this.setText(lb_autoSellect, Language.getStrByStr('自动战斗中...'));
        // Auto battle may have been switched off during the 0.2 seconds of the slide. Without this
        // check the button would end up wide in its off state.
        if (img_sellect.active) btn_auto.setSize(AUTO_WIDTH.on, btn_auto.height);
      })
      .start();
  }

  private onAuto(): void {
    const { gameType, level_normal } = LevelManager.getInstance();
    const { maxStage, stage } = level_normal;
    const { UnlockAutoFightStage, UnlockAutoFightTownStage } = GuideConst;
    // Refuses in the same cases in which `autoOffer` shows the button without a glow, for chapters
    // here and for the tower below. A change to one of the two methods needs the matching change
    // in the other.
    if (gameType === NORMAL && stage === maxStage && maxStage < UnlockAutoFightStage) {
      const text = '{stage}章之前只在<color=#00ff00>已通关章节</color>可用';
      toast(text, { stage: UnlockAutoFightStage });
      return;
    }
    if (gameType === TOWER && this.towerFloor < UnlockAutoFightTownStage) {
      toast('试炼塔达到{lvl}层后可用', { lvl: UnlockAutoFightTownStage });
      return;
    }
    const auto = AutoManager.getInstance();
    const isOn = auto.getIsAutoShoot();
    if (isOn) toast('已退出自动战斗');
    // The button is not redrawn here; that is left to `EVENT_AUTOSHOOT_CHANGE`.
    auto.setAuto(!isOn);
  }

  // ---- speed and pause ---------------------------------------------------------------------------------------------

  private refreshSpeed(): void {
    const { btn_doubleSpeed, speed_sellect, speed_normal, lb_speed2 } = this.ui;
    const speed = SpeedManager.getInstance();
    // One value serves both the label and the speed manager, so the button shows the factor that
    // is really set: 2 with the double speed opened, else 1.5.
    const factor = hudHooks.isOpenDoubleSpeed() ? 2 : 1.5;
    speed_sellect.active = speed.isActive();
    speed_normal.active = !speed.isActive();
    btn_doubleSpeed.active = GuideManager.getInstance().checkSpeedVisible();
    this.setText(lb_speed2, `x${factor}`);
    speed.setActiveSpeedNum(factor);
  }

  onBtnSpeed(): void {
    const { btn_doubleSpeed } = this.ui;
    const button = btn_doubleSpeed.get(Button) as Button;
    playSound('ui_click');
    SpeedManager.getInstance().switchSpeed();
    // Comes after the switch, because it reads the new state from the speed manager.
    this.refreshSpeed();
    button.interactable = false;
    this.scheduleOnce(() => {
      button.interactable = true;
    }, SPEED_COOLDOWN);
  }

  private onPause(): void {
    const panel = 'PrefabUI_PausePanel';
    const loop = GameManager.getInstance();
    if (ui.hasOpen(panel)) {
      // The same button also ends the pause: the loop is resumed and the open panel closed.
      loop?.resumeByControl();
      ui.close(panel);
      return;
    }
    loop?.pauseByControl(); // at once, because the panel may have to be loaded first
    // If the panel fails to show, the battle is resumed; otherwise it would stand still with no
    // panel from which to continue. On success the pause stays.
    ui.open({ panel, onShowed: (error) => error && loop?.resumeByControl() });
  }
}
