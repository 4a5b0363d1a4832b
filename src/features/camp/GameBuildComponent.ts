/*
 * Decides which of the camp's four buildings stand open, and turns taps, timers and guide events
 * into screens, badges and forced taps. Loading binds the background and the separate layer of
 * signs and creates the buildings; enabling then adds listeners, taps and the badge timer. The
 * home event works out the open states anew from the stage reached, the guide steps and the
 * feature switches. Guide events first close all screens and then play an unlock or force a tap.
 */
import { GameScene } from '#battle/core/GameScene';
import { HeroManager } from '#battle/heroes/HeroManager';
import { AnalyseUtil } from '#battle/levels/AnalyseUtil';
import { EGuideStep, GuideConst } from '#battle/levels/GuideConst';
import { GuideManager } from '#battle/levels/GuideManager';
import { mustTap } from '#battle/levels/guidePanels';
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, type Node, type Point } from '#engine';
import { HeroSummonData } from '#features/heroes/HeroSummonData';
import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { SystemUnlockComponent } from '#shell/data/SystemUnlockComponent';
import type { EventName } from '#shell/events/eventer';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { SaveManager } from '#shell/save/SaveManager';
import { toast } from '#shell/toast';
import { visibleRedPoint } from '#ui/badges/visibleRedPoint';
import { UIBase } from '#ui/panels/UIBase';
import { ui } from '#ui/panels/ui';
import { TipManager } from '#ui/tips/TipManager';
import type { auto_CampSigns, auto_GameScene_Background_Normal1 } from '#views';
import { CampBuilding } from './CampBuilding.ts';
import { campHooks } from './campHooks.ts';

/**
 * Screen names as literal constants, which lets `openTab` restrict its argument to two of them
 * through `typeof`.
 */
const TAVERN = 'HeroSummonPanel';
const TRAINING = 'PrefabUI_TrainingCampMainPanel';
const DUNGEON = 'PrefabUI_StagePanel';
const STATUE = 'PrefabUI_MythicalBeastPanel';
const EQUIPMENT = 'PrefabUI_EquipmentPanel';
const HEROES = 'PrefabUI_HeroPanel';

/** Seconds between two refreshes of the badges. */
const BADGE_INTERVAL = 0.5;
/** Seconds after which an unlocked statue is shown even if its unlock animation has not played. */
const STATUE_RECHECK = 2;
/** Features behind the dungeon gate; the icons of their unlock tips fly to it. */
const BEHIND_GATE = [ESystem_ID.DailyChallenge, ESystem_ID.Tower];

/**
 * These helpers look up their manager on each call, so the answers are current and loading the
 * module creates no manager.
 */
const guide = (): GuideManager => GuideManager.getInstance();
const maxStage = (): number => LevelManager.getInstance().level_normal.maxStage;
const isOpen = (system: ESystem_ID): boolean => SystemManager.getInstance().isOpenSystem(system);

/**
 * The buildings of the camp: which are open, their badges and taps, and the guides that point at them.
 * Every background prefab has this component.
 */
export class GameBuildComponent extends UIBase {
  /**
   * Every background is bound to this one type, so they have to share its node names.
   */
  private view!: auto_GameScene_Background_Normal1;
  private signs!: auto_CampSigns;
  private tavern!: CampBuilding;
  private training!: CampBuilding;
  private gate!: CampBuilding;
  private statue!: CampBuilding;
  /**
   * Looks at the feature switch alone and not at `beastGuideStep`, so it opens a statue that
   * `onChangeUIHome` still held back for the guide.
   */
  private readonly updateBuildState = (): void => {
    this.statue.setOpen(isOpen(ESystem_ID.MythicalBeast));
  };

  protected override onUILoad(): void {
    const view = bindView<auto_GameScene_Background_Normal1>(this.node);
    // The signs belong to the scene's home layer and not to the background, so the scene and that
    // layer must exist before a background loads.
    const signs = bindView<auto_CampSigns>(GameScene.getInstance()?.layer_homeUI as Node);
    const { jiuguan, jiuguan_lock, xunlianying, xunlianying_lock, fuben, fuben_lock, shengxiang, shenxiang_lock } =
      view;
    this.view = view;
    this.signs = signs;
    this.tavern = new CampBuilding({ building: jiuguan, lock: jiuguan_lock, signs: [signs.nd_ui_jiuguan] });
    this.training = new CampBuilding({
      building: xunlianying,
      lock: xunlianying_lock,
      signs: [signs.nd_ui_xunlianying],
    });
    this.gate = new CampBuilding({ building: fuben, lock: fuben_lock, signs: [signs.nd_ui_stage] });
    this.statue = new CampBuilding({ building: shengxiang, lock: shenxiang_lock, signs: [signs.nd_ui_shenxiang] });
    // Needs the view, the signs and all four buildings, so it comes last. Without an argument
    // nothing is animated.
    this.onChangeUIHome();
  }

  protected override onUIEnable(): void {
    const { view, signs } = this;
    for (const system of BEHIND_GATE) SystemUnlockComponent.addSystemNode(system, view.fuben);
    // The event may carry the `pops` flag; without it the buildings change without animation.
    this.initEvent(GameEvent.EVENT_CHANGEUI_HOME, (pops?: boolean) => this.onChangeUIHome(pops));
    this.initEvent(GameEvent.EVENT_HIDEUI_HOME, () => this.setInteractable(false));
    // The camp is off screen during a battle, where its animations would only cost time.
    this.initEvent(GameEvent.EVENT_CHANGEUI_GAME, () => this.showCamp(false));
    this.initEvent(GameEvent.EVENT_HIDEUI_GAME, () => this.showCamp(true));
    this.listenToGuides();
    // A building and its sign button share one action. The locked placeholders answer with a
    // message: a fixed text for the tavern, the feature's own reason for the others.
    const taps: [Node[], () => void][] = [
      [[view.fuben, signs.btn_stage], () => this.openDungeon()],
      [[view.shengxiang, signs.btn_jitan], () => ui.open(STATUE)],
      [[view.jiuguan, signs.btn_heroSummon], () => this.openTavern()],
      [[view.xunlianying, signs.btn_train], () => ui.open(TRAINING)],
      [[signs.btn_Hero], () => ui.open(HEROES)],
      [[view.jiuguan_lock], () => toast('功能暂未开启')],
      [[view.xunlianying_lock], () => showLockReason(ESystem_ID.Train)],
      [[view.fuben_lock], () => showLockReason(ESystem_ID.Fuben)],
      [[view.shenxiang_lock], () => showLockReason(ESystem_ID.MythicalBeast)],
    ];
    for (const [nodes, open] of taps) for (const node of nodes) this.onTapEvent(node, open);
    // These two badges follow badge rules. The others are polled in `refreshBadges`.
    this._disposeArr.push(
      visibleRedPoint('训练营入口', badge(signs.nd_ui_xunlianying)),
      visibleRedPoint('神像入口', badge(signs.nd_ui_shenxiang)),
    );
    // Called once directly, so the badges need not wait for the timer's first run.
    this.refreshBadges();
    this.schedule(this.refreshBadges, BADGE_INTERVAL);
  }

  protected override onUIDisable(): void {
    // The counterpart of `addSystemNode` in `onUIEnable`. Without it the features would stay tied
    // to the gate of a disabled background.
    for (const system of BEHIND_GATE) SystemUnlockComponent.removeSystemNode(system, this.view.fuben);
    // Ends the badge timer and also a statue recheck that is still waiting.
    this.unscheduleAll();
  }

  // ---- open or locked -----------------------------------------------------------------------------------------------

  private onChangeUIHome(pops = false): void {
    const { guideStep, beastGuideStep } = guide();
    const newest = maxStage();
    // The tavern's unlock animation plays only in its own chapter.
    const awaitsUnlock = guideStep === EGuideStep.GuideUnlockHeroSummon && newest === GuideConst.UnlockHeroSummonStage;
    // Training needs its guide step to be over, but from `TrainAlwaysOpenStage` on it opens
    // whatever the guide says, so an unfinished tutorial cannot keep it locked for good.
    const isTaught = guideStep > EGuideStep.GuideUnlockTrain || newest >= GuideConst.TrainAlwaysOpenStage;
    // Undoes what the battle and the walk to it did: the camp is shown and takes taps again.
    this.showCamp(true);
    this.setInteractable(true);
    // While its guide step is due, the tavern stays locked although its stage is reached, because
    // `playUnlock` needs the placeholder. If the unlock stage were 5, it would be held back at 5
    // and open at 6 even with the step unchanged.
    this.tavern.setOpen(newest >= GuideConst.UnlockHeroSummonStage && !awaitsUnlock, pops);
    this.training.setOpen(newest >= GuideConst.UnlockTrainStage && isTaught, pops);
    // Held locked during its own guide step too, but with no stage that overrides this.
    this.gate.setOpen(isOpen(ESystem_ID.Fuben) && guideStep !== EGuideStep.GuideUnlockFuben, pops);
    // A `beastGuideStep` of 0 keeps the statue locked even though its feature is open. This lasts
    // until the next refresh with another step, or until the recheck below.
    const isStatueOpen = isOpen(ESystem_ID.MythicalBeast) && beastGuideStep !== 0;
    this.statue.setOpen(isStatueOpen);
    // The recheck shows the sign again without touching its plate, so the plate depends on this
    // line.
    plate(this.signs.nd_ui_shenxiang).active = isStatueOpen;
    this.scheduleOnce(this.updateBuildState, STATUE_RECHECK);
  }

  private showCamp(on: boolean): void {
    this.view.camp.active = on;
  }

  /** The buildings ignore taps while the heroes walk to the battlefield. */
  private setInteractable(on: boolean): void {
    const { view, signs } = this;
    const buildings = [view.fuben, view.shengxiang, view.shenxiang_lock, view.jiuguan, view.xunlianying];
    const buttons = [signs.btn_jitan, signs.btn_heroSummon, signs.btn_train, signs.btn_Hero];
    for (const node of [...buildings, ...buttons]) this.setButtonInteractable(node, on);
  }

  // ---- badges -------------------------------------------------------------------------------------------------------

  private refreshBadges(): void {
    // Runs twice a second, so additions should be cheap. Polling also picks up the finger flags,
    // which this class changes without sending an event.
    const { signs } = this;
    const roster = HeroManager.getInstance().data_all;
    badge(signs.btn_Hero).active = roster.teamRed();
    signs.red2.active = roster.upgradeRed();
    badge(signs.nd_ui_stage).active = campHooks.isDungeonRed();
    badge(signs.nd_ui_jiuguan).active = HeroSummonData.getInstance().isRed();
    signs.nd_fingerStage.active = guide().isNeedShowFubenFingle;
    signs.nd_fingerJiuguan.active = guide().isNeedShowJiuguanFingle;
  }

  // ---- taps ---------------------------------------------------------------------------------------------------------

  private openDungeon(): void {
    // Saves only if the finger was still due, so ordinary visits cause no save.
    if (guide().isNeedShowFubenFingle) {
      guide().isNeedShowFubenFingle = false;
      SaveManager.getInstance().saveGame();
    }
    ui.open(DUNGEON);
  }

  private openTavern(): void {
    guide().isNeedShowJiuguanFingle = false;
    // The screen opens from the request's callback, so it does not appear before the answer.
    HeroSummonData.getInstance().reqGacha(() => ui.open(TAVERN));
  }

  // ---- the tutorial ------------------------------------------------------------------------------------------------

  private listenToGuides(): void {
    const { view, signs } = this;
    // An open screen would cover the building, so every guide event closes them all before it
    // acts.
    const onGuide = (event: EventName, act: () => void): void => {
      this.initEvent(event, () => {
        ui.closeAllUI();
        act();
      });
    };
    onGuide(GameEvent.EVENT_GUIDE_UNLOCKHEROSUMMON, () => playUnlock(view.jiuguan_lock));
    onGuide(GameEvent.EVENT_GUIDE_UNLOCKTRAIN, () => playUnlock(view.xunlianying_lock));
    onGuide(GameEvent.EVENT_GUIDE_UNLOCKBEAST, () =>
      playUnlock(view.shenxiang_lock, { sysId: ESystem_ID.MythicalBeast }),
    );
    onGuide(GameEvent.EVENT_GUIDE_UNLOCKFUBEN, () => {
      // Passed to the unlock screen, which itself waits for `checkDoShowUnlockTip` to call back.
      // The finger thus comes last and appears with the next badge refresh.
      const cb = (): void => {
        guide().isNeedShowFubenFingle = true;
      };
      SystemManager.getInstance().checkDoShowUnlockTip(() => playUnlock(view.fuben_lock, { cb }));
    });
    onGuide(GameEvent.EVENT_GUIDE_HEROSUMMON, () => {
      AnalyseUtil.doNewPlayerAnalytics(2700);
      // Goes through `openTavern`, so the forced tap makes the same request as an ordinary one and
      // clears the finger flag.
      forceTap(view.jiuguan, () => this.openTavern());
    });
    onGuide(GameEvent.EVENT_GUIDE_TRAINUPGRADE, () => {
      AnalyseUtil.doNewPlayerAnalytics(6100);
      forceTap(view.xunlianying, () => ui.open(TRAINING));
    });
    onGuide(GameEvent.EVENT_GUIDE_EXPLORE, () => forceTap(view.xunlianying, () => openTab(TRAINING)));
    onGuide(GameEvent.EVENT_GUIDE_BEASTSUMMON, () => forceTap(view.shengxiang, () => ui.open(STATUE)));
    onGuide(GameEvent.EVENT_GUIDE_EQUIPMENT, () => forceTap(view.shengxiang, openEquipment));
    onGuide(GameEvent.EVENT_GUIDE_HEROUPGRADE, () =>
      forceTap(signs.btn_Hero, () => ui.open(HEROES), { scale: 0.8, pos: { x: -10, y: -30 } }),
    );
  }
}

/**
 * The casts assume that the signs have these children. One without 'red' would fail as soon as its
 * badge is set.
 */
const badge = (sign: Node): Node => sign.find('red') as Node;
const plate = (sign: Node): Node => sign.find('nd_name') as Node;

const showLockReason = (system: ESystem_ID): void =>
  TipManager.getInstance().openTip_Text(SystemManager.getInstance().getOpenString(system));

/** Plays the unlock animation over a locked building. */
function playUnlock(target: Node, more: { sysId?: number; cb?: () => void } = {}): void {
  ui.open({ panel: 'PrefabTip_SysOpen', data: { target, ...more } });
}

/** Forces a tap on the building. */
function forceTap(target: Node, compFunc: () => void, look: { scale?: number; pos?: Point } = {}): void {
  // Sent first, so that the fight finger does not compete with the forced tap.
  eventer.emit(GameEvent.EVENT_GUIDE_HIDE_FIGHTFINGER);
  mustTap({ target, isScene: true, compFunc, ...look });
}

/**
 * Index 1 is the second tab, which on the statue's screen is equipment, after the beasts at 0.
 * `void` discards the result of `ui.open`.
 */
const openTab = (panel: typeof STATUE | typeof TRAINING): void => void ui.open({ panel, data: { selectTabIndex: 1 } });

/** Loads the equipment tab before the statue's screen opens, so that the guide finds its target at once. */
async function openEquipment(): Promise<void> {
  ui.showLoadingUI();
  // `finally` takes the loading cover away even if the preload fails. In that case the error
  // passes on and the statue's screen does not open.
  try {
    await ui.preload(EQUIPMENT);
  } finally {
    ui.hideLoadingUI();
  }
  openTab(STATUE);
}
