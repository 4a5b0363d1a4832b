/*
 * Runs the bottom bar, which has a camp part and a battle part that are switched by game events.
 * `onUILoad` binds the views and registers the bar with the UI manager and `hudTargets`;
 * `onUIEnable` then connects events and taps and draws the first state. From the camp, a tap on
 * the fight button leads through several checks to the camera's move into battle. In battle, one
 * corner holds either the counters or the fashion skills, and a flag guards the cross-fade between
 * them. `goToStage` stands outside the class because it changes the level and the camp, not the
 * bar.
 */
import { bindView, type Node, tween, tweens } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { EItemID } from '#shell/data/ItemConst';
import { ItemManager } from '#shell/data/ItemManager';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import type { PlainPanelName } from '#shell/PanelName';
import { SaveManager } from '#shell/save/SaveManager';
import { Language } from '#shell/text/Language';
import { toast } from '#shell/toast';
import { RotaComp2D } from '#ui/motion/RotaComp2D';
import { SpinnerType } from '#ui/panels/Spinner';
import { UIBase } from '#ui/panels/UIBase';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import type { auto_PrefabUI_Bottom } from '#views';
import { battleHooks } from '../core/battleHooks.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { GameScene } from '../core/GameScene.ts';
import { hudTargets } from '../core/hudTargets.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { AnalyseUtil } from '../levels/AnalyseUtil.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { entrances } from './entrances.ts';

/** Modes of `EVENT_BULLET_CHANGE`: dealt at the start, added or resumed, flown in from a partner. */
const [DEALT, , FLOWN_IN] = [1, 2, 3] as const;

/** Seconds of the cross-fade between the counters and the fashion skills. */
const SWAP = 0.3;
/** Seconds that the finger points at the fight button when something sends the player there. */
const POINTING = 2;

/** The bottom bar: the fight button in the camp, and the attack and bullet counters in battle. */
export class UI_GameBottom extends UIBase {
  ui!: auto_PrefabUI_Bottom;

  /**
   * The bullet count on display. It is kept apart from the player's data because bullets that fly
   * in are added to it one event at a time.
   */
  private _oldBulletNum = 0;
  /** The cross-fade is running. */
  private _isFightSkillTween = false;

  protected override onUILoad(): void {
    this.ui = bindView(this.node);
    const manager = UIManager.getInstance();
    if (manager) manager.gameUI_Bottom = this;
    // Registered as a function, so the node is looked up when a caller needs it.
    hudTargets.bulletCounter = () => this.getUIBullet();
  }

  protected override onUIEnable(): void {
    const { nd_fight, nd_home, nd_homeBottom, nd_fingerFight, btn_goFight, nd_zhangjie, btn_stageBox } = this.ui;
    const { gameUI_BeastSkillIcons, btn_showFashionSkill, btn_hideFishionSkill, btn_showDetailFashionSkill } = this.ui;
    // Builds a handler instead of acting at once: `show(nd_fight, false)` returns a function that
    // hides the node when its event arrives.
    const show = (node: Node, on: boolean) => (): void => {
      node.active = on;
    };
    this.initEvent(GameEvent.EVENT_CHANGEUI_HOME, () => {
      nd_fight.active = false;
      nd_home.active = true;
      nd_homeBottom.active = true; // still hidden if a walk into a new camp was broken off
    });
    // `isFresh` separates a new battle from a mere return to the battle view. Without it the
    // corner stays as the player left it, while the face is redrawn in both cases.
    this.initEvent(GameEvent.EVENT_CHANGEUI_GAME, (isFresh = false) => {
      nd_fight.active = true;
      nd_home.active = false;
      gameUI_BeastSkillIcons.active = SystemManager.getInstance().isOpenSystem(ESystem_ID.MythicalBeast);
      if (isFresh) this.resetCorner();
      this.refreshFace();
    });
    this.initEvent(GameEvent.EVENT_HIDEUI_GAME, show(nd_fight, false));
    this.initEvent(GameEvent.EVENT_HIDEUI_HOME, show(nd_home, false));
    this.initEvent(GameEvent.EVENT_HIDEUI_HOMEFIGHT, show(nd_homeBottom, false));
    this.initEvent(GameEvent.EVENT_SHOWUI_HOMEFIGHT, () => {
      nd_homeBottom.active = true;
      // Starts from transparent, since the node may still have full opacity from its last showing
      // and the fade would then not be seen.
      nd_homeBottom.opacity = 0;
      tween(nd_homeBottom).to(0.2, { opacity: 255 }).start();
    });
    this.initEvent(GameEvent.EVENT_CHANGE_GAMEDATA, () => this.refreshTexts());
    this.initEvent(GameEvent.EVENT_BULLET_CHANGE, (kind: number, count = 0) => this.refreshBullets(kind, count));
    this.initEvent(GameEvent.EVENT_REFRESH_STAGE, () => this.refreshBox());
    this.initEvent(GameEvent.EVENT_REFRESH_MERITBOX, () => this.refreshBox());
    this.initEvent(GameEvent.EVENT_GUIDE_SHOW_FIGHTFINGER, () => this.refreshFinger());
    this.initEvent(GameEvent.EVENT_GUIDE_HIDE_FIGHTFINGER, show(nd_fingerFight, false));
    this.onTapEvent(this.ui.btn_bullet, () => ui.open('PrefabTip_BulletList'));
    this.onTapEvent(btn_goFight, () => this.onStageHandler());
    this.onTapEvent(btn_showFashionSkill, () => this.switchCorner());
    this.onTapEvent(btn_hideFishionSkill, () => this.onHideFashionFightSkill());
    this.onTapEvent(btn_showDetailFashionSkill, () => toggle('PrefabUI_FashionSkillBattlePreviewPanel'));
    this.onTapEvent(nd_zhangjie, () => entrances.nd_zhangjie.open());
    this.onTapEvent(btn_stageBox, () => entrances.btn_stageBox.open());
    this.refreshTexts();
    this.refreshBox();
    this.refreshFinger();
    this.refreshFace();
    // The map badge is polled, as no event handled here refreshes it.
    this.schedule(() => this.refreshMapBadge(), 1);
  }

  getUIBullet(): Node {
    return this.ui.img_bulleticon;
  }

  // ---- starting a chapter -------------------------------------------------------------------------------------------

  private onStageHandler(): void {
    const level = LevelManager.getInstance().level_normal;
    const camera = ExcessiveComponent.getInstance();
    // Without the server there is neither a stamina check nor a request; the camera moves straight
    // into battle.
    if (!Consts.IS_USESERCER) camera.moveToFight();
    else if (Consts.IS_GM && level.stage > level.maxStage) {
      // The developer panel selected a locked chapter, which the server would refuse.
      toast('调的关卡不是我解锁的关卡，不走上发');
      // Marks the run as not requested from the server, then takes the same direct way into battle
      // as the mode without one.
      level.isReqStart = false;
      camera.moveToFight();
    } else if (level.stage < level.maxStage && level.isShowOldStageTip) {
      // An already passed chapter asks first. With stage 3 and maxStage 7, confirming starts a run
      // in 3, while the other choice moves the camp to 7 and starts no run.
      const data = { okCallBack: () => this.startRun(), goCallBack: () => goToStage(level.maxStage) };
      ui.open({ panel: 'PrefabTip_FightOldStage', data });
    } else this.startRun();
  }

  private startRun(): void {
    const items = ItemManager.getInstance();
    // Too little stamina ends the attempt before any state is touched or a request is sent.
    if (!items.hasEnough(EItemID.STAMINA, items.getNormalCost(), true)) return;
    const level = LevelManager.getInstance().level_normal;
    GuideManager.getInstance().isNeedShowJiuguanFingle = false;
    // The camera moves only in the callback of the request, so the camp stays in view until then.
    level.reqEnterGame(() => ExcessiveComponent.getInstance().moveToFight());
  }

  // ---- counters or fashion skills -----------------------------------------------------------------------------------

  /** A battle begins with the counters. */
  private resetCorner(): void {
    const { nd_bulletAndAttack, nd_fashionSkills, btn_showFashionSkill } = this.ui;
    // Both fades must be stopped before the values below are set, or a fade from the previous
    // battle would go on changing opacity and visibility.
    for (const part of [nd_bulletAndAttack, nd_fashionSkills]) tweens.stopTarget(part);
    // The fade that was just stopped can no longer clear the flag. Left set, it would make
    // `switchCorner` ignore taps.
    this._isFightSkillTween = false;
    nd_bulletAndAttack.active = true;
    nd_bulletAndAttack.opacity = 255;
    nd_fashionSkills.active = false;
    // With no fashion skill equipped there is nothing to switch to, so the button is hidden.
    btn_showFashionSkill.active = FashionSkillManager.getInstance().equipSkills.length > 0;
  }

  private switchCorner(): void {
    // A tap during the fade is dropped. Otherwise the choice below could go wrong, because
    // `nd_fashionSkills` is active while it fades in and also while it fades out.
    if (this._isFightSkillTween) return;
    if (this.ui.nd_fashionSkills.active) this.onHideFashionFightSkill();
    else this.onShowFashionFightSkill();
  }

  /** Calls `done` after the cross-fade, or emits `EVENT_RESETE_FIGHTESKILLVISIBLE` when there is none. */
  onShowFashionFightSkill(done?: () => void): void {
    this.swap(this.ui.nd_bulletAndAttack, this.ui.nd_fashionSkills, done);
  }

  onHideFashionFightSkill(done?: () => void): void {
    this.swap(this.ui.nd_fashionSkills, this.ui.nd_bulletAndAttack, done);
  }

  /**
   * Cross-fades two parts of the corner in 0.3 seconds. Both are active during the fade, and
   * `from` is switched off only at its end. The flag is set here and not in `switchCorner`,
   * because the public show and hide methods come here directly.
   */
  private swap(from: Node, to: Node, done?: () => void): void {
    this._isFightSkillTween = true;
    // Needed for those direct calls, which do not look at the flag: two fades on one node would
    // pull its opacity in different directions.
    for (const part of [from, to]) tweens.stopTarget(part);
    to.active = true;
    to.opacity = 0;
    tween(to).to(SWAP, { opacity: 255 }).start();
    tween(from)
      .to(SWAP, { opacity: 0 })
      .call(() => {
        // Deactivated before `done` runs, so the callback finds the corner in its final state and
        // may start another swap.
        from.active = false;
        this._isFightSkillTween = false;
        if (done) done();
        else this.scheduleOnce(() => eventer.emit(GameEvent.EVENT_RESETE_FIGHTESKILLVISIBLE), 0.1);
      })
      .start();
  }

  /** The player's picture, in the worn fashion. */
  private refreshFace(): void {
    // Ids above 0 name a fashion, and 0 means the plain picture: fashion 5 gives `playerIcon_0_5`.
    const fashion = battleHooks.upFashionId();
    this.setSpriteFrame(this.ui.icon_player, fashion > 0 ? `playerIcon_0_${fashion}` : 'playerIcon_0');
  }

  // ---- labels and badges --------------------------------------------------------------------------------------------

  private refreshTexts(): void {
    const { lb_attack, lb_deltl } = this.ui;
    this.setText(lb_attack, Language.getStrByStr('攻击力:{attack}', { attack: GameData.getInstance().getAttack() }));
    this.setText(lb_deltl, `x${ItemManager.getInstance().getNormalCost()}`);
  }

  private refreshBullets(kind: number, count: number): void {
    const player = GameData.getInstance();
    // Bullets from a partner are added to the number on display: 40 with a count of 3 becomes 43,
    // and a negative count adds nothing. The other modes read the number afresh from the player's
    // data, so they also correct any difference that has built up.
    if (kind === FLOWN_IN) this._oldBulletNum += Math.max(0, count);
    else this._oldBulletNum = kind === DEALT ? player.getBulletNum() : player.getTotalBulletNum();
    const { lb_bullet } = this.ui;
    this.setText(lb_bullet, Language.getStrByStr('子弹:{bullet}', { bullet: this._oldBulletNum }));
    // The opening deal sets the number without the bounce that marks later changes.
    if (kind === DEALT) return;
    // Several changes can follow within a quarter of a second; stopping the old bounce keeps two
    // from fighting over the scale.
    tweens.stopTarget(lb_bullet);
    tween(lb_bullet).to(0.15, { scale: 1.2 }).to(0.1, { scale: 1 }).start();
  }

  /** The chest wobbles while one can be opened. */
  private refreshBox(): void {
    const { baoxiang, red_stageBox } = this.ui;
    const waits = LevelManager.getInstance().level_normal.isStageBoxRed() || ItemManager.getInstance().isMeritBoxRed();
    const wobble = baoxiang.get(RotaComp2D);
    if (waits) wobble?.play();
    else wobble?.stop();
    red_stageBox.active = waits;
  }

  private refreshMapBadge(): void {
    // An entrance may come without `isRed`; the badge is then hidden.
    this.ui.red_zhangjie.active = entrances.nd_zhangjie.isRed?.() ?? false;
  }

  // ---- the pointing finger -----------------------------------------------------------------------------------------

  private refreshFinger(): void {
    const { maxStage } = LevelManager.getInstance().level_normal;
    const { nd_fingerFight } = this.ui;
    // From maxStage 3 on the finger stays hidden, and the guide is not even asked.
    nd_fingerFight.active = maxStage < 3 && GuideManager.getInstance().isReadyToFight();
    if (nd_fingerFight.active && maxStage === 2) AnalyseUtil.doNewPlayerAnalytics(3600);
  }

  showFigerFight(): void {
    const { nd_fingerFight } = this.ui;
    // A finger that is already visible is left alone. Otherwise the timer below would take away
    // one that the guide has put there.
    if (nd_fingerFight.active) return;
    nd_fingerFight.active = true;
    this.scheduleOnce(() => {
      nd_fingerFight.active = false;
    }, POINTING);
  }
}

/**
 * Opens the panel, or closes it if it is open, so one button serves both ways.
 */
function toggle(panel: PlainPanelName): void {
  if (ui.hasOpen(panel)) ui.close(panel);
  else ui.open(panel);
}

/** Moves the camp to another chapter: loads its background, then lets the heroes walk in. */
export async function goToStage(stage: number): Promise<void> {
  // The background is loaded before any level state changes. If loading fails, `finally` still
  // removes the spinner, the error goes on to the caller, and the old chapter remains selected.
  const levels = LevelManager.getInstance();
  ui.showLoadingUI(SpinnerType.loading);
  try {
    await GameScene.preloadBackground(stage);
  } finally {
    ui.hideLoadingUI();
  }
  // The order matters from here on: the stage and mode are set before the save, so the save can
  // hold them, and before the event, whose listeners read the level again. The walk comes last.
  levels.level_normal.setStage(stage);
  levels.gameType = EGame_StageType.HOME;
  levels.BackHome();
  SaveManager.getInstance().saveGame();
  eventer.emit(GameEvent.EVENT_LEVEL_CHANGE);
  ExcessiveComponent.getInstance().moveToNewStage();
}
