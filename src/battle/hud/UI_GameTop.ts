import { Button, bindView, type Node, type Point, tween, tweens } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { GameEvent } from '#shell/events/GameEvent';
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
import { GuideConst } from '../levels/GuideConst.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { type EntranceName, entrances } from './entrances.ts';

const { DAILY_CHALLENGE, DAILY_CLEAR, NORMAL, RANK, TOWER } = EGame_StageType;

/** The chapter from which the newest chapter offers the auto button at all, and the same for the tower. */
const AUTO_STAGE = 5;
const AUTO_STAGE_TOWER = 100;
/** The auto button is wider while it is on. */
const AUTO_WIDTH = { off: 135, on: 176 };
const SLIDE = { from: -55, to: -14 };
/** Seconds in which the speed button takes no second tap. */
const SPEED_REST = 0.3;

type DropMap = Readonly<Record<number, number>>;

/** The top bar, and the switches of a battle: the camp's half or the battle's half shows, or neither on the way. */
export class UI_GameTop extends UIBase {
  ui!: auto_PrefabUI_Top;

  private readonly ways: [badge: Node | null, button: Node, name: string][] = [];

  protected override onUILoad(): void {
    this.ui = bindView(this.node);
    const manager = UIManager.getInstance();
    if (manager) manager.gameUI_Top = this;
    hudTargets.dropCounter = (id) => this.getDropToPos(id);
    UICommon_MyProp.addPropFlyPos(EItemID.EXP, this.ui.lb_exp);
    for (const name of Object.keys(this.ui).filter((key) => key.startsWith('btn_'))) this.layWay(name);
  }

  protected override onUIEnable(): void {
    const { nd_fight, nd_home, btn_pause, btn_doubleSpeed, btn_auto, nd_player, red_player } = this.ui;
    const half = (fight: boolean | null, home: boolean | null) => () => {
      if (fight !== null) nd_fight.active = fight;
      if (home !== null) nd_home.active = home;
    };
    this.initEvent(GameEvent.EVENT_CHANGEUI_HOME, half(false, true));
    this.initEvent(GameEvent.EVENT_HIDEUI_GAME, half(false, null));
    this.initEvent(GameEvent.EVENT_HIDEUI_HOME, half(null, false));
    this.initEvent(GameEvent.EVENT_CHANGEUI_GAME, () => {
      half(true, false)();
      this.refreshSpeed();
      this.refreshAuto();
    });
    this.initEvent(GameEvent.EVENT_LEVEL_CHANGE, () => this.refreshLevel());
    this.initEvent(GameEvent.EVENT_REFRESH_DROP_TXT, (map: DropMap, animated: boolean) =>
      this.refreshDrops(map, animated),
    );
    this.initEvent(GameEvent.EVENT_REFRESH_RANKDAMAGE, (total: number) =>
      this.setText(this.ui.lb_rankDmg, getNumStr(Math.ceil(total))),
    );
    this.initEvent(GameEvent.EVENT_AUTOSHOOT_CHANGE, () => this.refreshAuto());
    this.initEvent(GameEvent.EVENT_REFRESH_GAMESPEED, () => this.refreshSpeed());
    this.initEvent(GameEvent.EVENT_CHANGE_GAMEDATA, () => this.refreshPlayer());
    this.onTapEvent(btn_pause, () => this.onPause());
    this.onTapEvent(btn_doubleSpeed, () => this.onBtnSpeed());
    this.onTapEvent(btn_auto, () => this.onAuto());
    this.onTapEvent(nd_player, () => entrances.nd_player?.open());
    for (const [, button, name] of this.ways) this.onTapEvent(button, () => entrances[name as EntranceName]?.open());
    visibleRedPoint('主界面头像入口', red_player);
    this.refreshPlayer();
    this.refreshSpeed();
    this.refreshAuto();
    this.refreshBadges();
    this.schedule(() => this.refreshBadges(), 1);
  }

  /** The place of the counter that an item of the battlefield flies to. */
  getDropToPos(itemId: number): Point {
    const { lb_heroUpCoin, lb_blueCoin, lb_dailyClear_gold } = this.ui;
    const counters: Record<number, Node> = {
      [EItemID.HeroUpCoin]: lb_heroUpCoin,
      [EItemID.GOLD]: lb_dailyClear_gold,
    };
    return (counters[itemId] ?? lb_blueCoin).toWorld();
  }

  // ---- ways into features ------------------------------------------------------------------------------------------

  private layWay(name: string): void {
    const button = (this.ui as unknown as Record<string, Node>)[name];
    if (!button || !this.ui.nd_home.find(name)) return;
    if (entrances[name as EntranceName]) this.ways.push([button.find(name.replace('btn_', 'red_')), button, name]);
    else button.destroy();
  }

  private refreshBadges(): void {
    for (const [badge, button, name] of this.ways) {
      const way = entrances[name as EntranceName];
      if (badge) badge.active = way?.isRed?.() ?? false;
      if (way?.isShown) button.active = way.isShown();
      if (way?.caption) this.setText(button.child('Label'), way.caption());
      if (way?.icon) this.setSpriteFrame(button.child('icon'), way.icon());
    }
  }

  // ---- texts -------------------------------------------------------------------------------------------------------

  private refreshLevel(): void {
    const { ui } = this;
    const levels = LevelManager.getInstance();
    this.setText(ui.lb_homeChapter, levels.level_normal.getTopInfoStrs()[0] ?? '');
    const [title = '', progress = '', , ratio = 0, isFurious = false] = levels.getTopInfoStrs();
    if (levels.gameType === RANK) {
      this.setText(ui.lb_rankRound, title);
      return;
    }
    this.setText(ui.lb_chapter, title);
    for (const label of [ui.lb_ceng, ui.lb_ceng2]) this.setText(label, progress);
    for (const part of [ui.pb_ceng, ui.lb_ceng]) part.active = !isFurious;
    for (const part of [ui.pb_ceng2, ui.lb_ceng2]) part.active = isFurious;
    this.setProgress(isFurious ? ui.pb_ceng2 : ui.pb_ceng, ratio, true);
  }

  private refreshDrops(map: DropMap, animated: boolean): void {
    const { ui } = this;
    const { gameType } = LevelManager.getInstance();
    const isClear = gameType === DAILY_CLEAR;
    ui.zhangjie.active = gameType !== RANK;
    ui.huobi.active = !isClear && gameType !== TOWER && gameType !== RANK;
    ui.huobi_dailyClear.active = isClear;
    ui.nd_tower.active = gameType === TOWER;
    ui.nd_rank.active = gameType === RANK;
    if (isClear) this.count(ui.lb_dailyClear_gold, map[EItemID.GOLD], animated);
    if (!ui.huobi.active) return;
    this.count(ui.lb_heroUpCoin, map[EItemID.HeroUpCoin], animated);
    this.count(ui.lb_blueCoin, map[EItemID.BLUECOIN], animated);
  }

  private count(label: Node, amount = 0, animated = false): void {
    const text = String(Math.ceil(amount));
    const isNew = this.getTextStr(label) !== text;
    this.setText(label, text);
    if (!isNew || !animated) return;
    tweens.stopTarget(label);
    tween(label.setScale(0.5)).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
  }

  private refreshPlayer(): void {
    const { ui } = this;
    const player = GameData.getInstance();
    const level = player.getPlayerLevel();
    const need = MajorUpJson.getData(level)?.exp;
    const share = need ? Math.floor((player.getPlayerExp() / need) * 100) : 100;
    this.setText(ui.lb_exp, need ? `${share}%` : Language.getStrByStr('Max'));
    this.setProgress(ui.pb_exp, share / 100);
    this.setText(ui.lb_score, player.score);
    this.setText(ui.lb_level, level);
    this.setText(ui.lb_userId, `id:${player.userId}`);
  }

  // ---- auto battle -------------------------------------------------------------------------------------------------

  /** Whether the button shows, and whether it glows. */
  private autoOffer(): [isShown: boolean, glows: boolean] {
    const { gameType, level_normal } = LevelManager.getInstance();
    const { maxStage, stage } = level_normal;
    if (gameType === DAILY_CLEAR || gameType === DAILY_CHALLENGE || gameType === RANK) return [false, false];
    if (gameType === TOWER)
      return [maxStage >= AUTO_STAGE_TOWER, this.towerFloor >= GuideConst.UnlockAutoFightTownStage];
    if (gameType === NORMAL && stage !== maxStage) return [true, true];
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
    const wasOn = img_sellect.active;
    img_light.active = glows && !isOn;
    img_normal.active = !isOn;
    img_sellect.active = isOn;
    if (!isOn) btn_auto.setSize(AUTO_WIDTH.off, btn_auto.height);
    if (!isOn || wasOn) return;
    this.setText(lb_autoSellect, Language.getStrByStr('自动战斗'));
    img_sellectBg.x = SLIDE.from;
    tween(img_sellectBg)
      .to(0.2, { x: SLIDE.to })
      .call(() => {
        this.setText(lb_autoSellect, Language.getStrByStr('自动战斗中...'));
        if (img_sellect.active) btn_auto.setSize(AUTO_WIDTH.on, btn_auto.height);
      })
      .start();
  }

  private onAuto(): void {
    const { gameType, level_normal } = LevelManager.getInstance();
    const { maxStage, stage } = level_normal;
    const { UnlockAutoFightStage, UnlockAutoFightTownStage } = GuideConst;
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
    auto.setAuto(!isOn);
  }

  // ---- speed and pause ---------------------------------------------------------------------------------------------

  private refreshSpeed(): void {
    const { btn_doubleSpeed, speed_sellect, speed_normal, lb_speed2 } = this.ui;
    const speed = SpeedManager.getInstance();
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
    this.refreshSpeed();
    button.interactable = false;
    this.scheduleOnce(() => {
      button.interactable = true;
    }, SPEED_REST);
  }

  private onPause(): void {
    const panel = 'PrefabUI_PausePanel';
    if (!ui.hasOpen(panel)) {
      ui.open(panel);
      return;
    }
    GameManager.getInstance()?.resumeByControl();
    ui.close(panel);
  }
}
