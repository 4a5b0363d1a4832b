/*
 * Turns touches or an automatic search into the direction of a volley. Both ways of aiming write
 * to the shared point `aim`, and in each unpaused frame `update` draws the predicted path from it
 * and passes its x to the heroes. A release, or the end of the automatic swing, clears the line
 * with `endAim` and then calls `launch`, which hands the speeds to `GameControl`. A shot leaves
 * only while the step is `WAIT`. The dots of the line are recycled between `idle` and `shown`.
 */
import { type ClipAnimation, Component, instantiate, type Node, type Point, type Touch, tween, tweens } from '#engine';
import { EGame_StageType, GameConsts } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { toast } from '#shell/toast';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { playSound } from '#ui/audio';
import { BulletManager } from '../heroes/BulletManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { AnalyseUtil } from '../levels/AnalyseUtil.ts';
import { ELevelTermEffectType } from '../levels/ELevelTermEffectType.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { AimSearch } from './AimSearch.ts';
import { AutoManager } from './AutoManager.ts';
import { CellManager } from './CellManager.ts';
import { EGameControl_Step } from './EGameControl_Step.ts';
import { ExcessiveComponent } from './ExcessiveComponent.ts';
import { launchTowards, walkPath } from './flight.ts';
import { GameControl } from './GameControl.ts';
import { GameManager } from './GameManager.ts';
import { SpeedManager } from './SpeedManager.ts';

const { HERO_Y } = GameConsts;
/** Releasing the touch below this y cancels the shot. */
const CANCEL_Y = HERO_Y - 100;
/** Lowest y that can be aimed at. */
const LOWEST_Y = HERO_Y + 70;

/** Length of the aiming line in bullet steps: normal, under the term `ShootLineHalf`, and with the long-line buff. */
const FULL_LINE = 400;
const HALF_LINE = 32;
const SUPER_LINE = 100;
/**
 * Dots made in advance by `onLoad`. A line of `FULL_LINE` steps with a dot at every second step
 * can need about 200, so `showPoint` makes more when `idle` runs out, and these stay in the pool.
 */
const READY_POINTS = 60;

/** Seconds into a volley at which the recall button appears. */
const RECALL_SHOWN = 1.7;
/** Seconds that auto aim takes to swing to its target. */
const SWING = 1;

/** Analytics step for a new player's shot, by floor. */
const FIRST_SHOTS: Record<number, number> = { 1: 500, 2: 700 };

/** Aiming: the prediction line, the launch on release, auto aim and the recall button. */
export class LineManager extends Component {
  /**
   * Set to every step of the path in turn, so it comes to rest at the far end of the line.
   */
  light!: Node;
  animLight: ClipAnimation | null = null;
  btnRecover!: Node;

  /**
   * Hidden dots ready for reuse. A dot is in either `idle` or `shown`, never in both.
   */
  private readonly idle: Node[] = [];
  private readonly shown: Node[] = [];
  /**
   * True while an aim is in progress, by touch or automatic. Moves and releases are ignored
   * without it.
   */
  private isStart = false;
  /**
   * True while auto aim swings. It keeps `changeAuto` from asking for a second swing and lets
   * `stopAutoShoot` leave a manual aim alone.
   */
  private isGliding = false;
  /**
   * Changed in place and never replaced, because the tween of auto aim runs on this object and
   * `tweens.stopTarget` is given the same one.
   */
  private readonly aim: Point = { x: 0, y: 0 };
  /** The aim point of the last drawn line. The shot uses it, so that it matches what the player saw. */
  private drawnAim: Point | null = null;

  override onLoad(): void {
    for (let i = 0; i < READY_POINTS; i++) this.idle.push(this.makePoint());
    this.node.on('touchstart', this.onTouchStart, this);
    this.node.on('touchmove', this.onTouchMove, this);
    this.node.on('touchend', this.onTouchEnd, this);
    this.node.on('touchcancel', this.onTouchEnd, this);
    this.btnRecover.on('click', this.onRecoverHandler, this);
    eventer.on(GameEvent.EVENT_AUTOSHOOT_CHANGE, this.changeAuto, this);
    eventer.on(GameEvent.EVENT_GAME_CLEAR, this.clear, this);
    this.light.active = false;
    this.btnRecover.active = false;
  }

  override onDestroy(): void {
    // `eventer` is shared and outlives this component, so its listeners have to be removed here.
    eventer.offTarget(this);
  }

  override update(): void {
    // During a pause the line and the recall button stay as they are.
    if (GameManager.getInstance()?.isPause) return;
    if (this.isStart || this.isGliding) {
      this.drawLine();
      HeroManager.getInstance().beforeShoot(this.aim.x);
    }
    const speed = SpeedManager.getInstance();
    const isFlying = GameControl.getInstance().step === EGameControl_Step.SHOOTING;
    this.btnRecover.active = isFlying && speed.shootTime > RECALL_SHOWN;
  }

  // ---- manual aim ---------------------------------------------------------------------------------------------------

  private get isWaiting(): boolean {
    return GameControl.getInstance().step === EGameControl_Step.WAIT;
  }

  private onTouchStart(touch: Touch): void {
    if (LevelManager.getInstance().gameType === EGame_StageType.HOME) return;
    const auto = AutoManager.getInstance();
    if (auto.getIsAutoShoot()) {
      auto.setAuto(false);
      toast('已退出自动战斗');
    }
    // The touch that ends automatic play goes on to start a manual aim, provided that the step is
    // `WAIT`.
    if (!this.isWaiting) return;
    this.isStart = true;
    GuideManager.getInstance().startGuideShoot();
    this.animLight?.play();
    this.follow(touch);
  }

  private onTouchMove(touch: Touch): void {
    if (this.isStart && this.isWaiting) this.follow(touch);
  }

  private onTouchEnd(touch: Touch): void {
    if (!this.isStart || !this.isWaiting) return;
    // Comes before the cancel check, so that the line and the light vanish whether or not a shot
    // follows.
    this.endAim();
    this.aimAt(touch);
    if (this.aim.y < CANCEL_Y) {
      GuideManager.getInstance().checkRetryGuideShoot();
      return;
    }
    // Has to follow the cancel check, which needs the real point of release and not the drawn one.
    if (this.drawnAim) Object.assign(this.aim, this.drawnAim);
    this.launch();
    this.reportFirstShots();
  }

  private follow(touch: Touch): void {
    this.aimAt(touch);
    HeroManager.getInstance().beforeShoot(this.aim.x);
  }

  /**
   * Converts from the screen through the camera to this node's own space, in which the dots and
   * the light are placed too.
   */
  private aimAt(touch: Touch): void {
    const world = ExcessiveComponent.getInstance().camera.toWorld(touch.x, touch.y);
    Object.assign(this.aim, this.node.toLocal(world.x, world.y));
  }

  private launch(): void {
    // A release between `CANCEL_Y` and `LOWEST_Y` still shoots, but from the raised point: `HERO_Y
    // + 20` becomes `HERO_Y + 70`.
    this.aim.y = Math.max(this.aim.y, LOWEST_Y);
    const { speedX, speedY } = launchTowards(HeroManager.getInstance().getMainHeroX(), this.aim);
    GameControl.getInstance().startShoot(speedX, speedY);
  }

  private endAim(): void {
    this.isStart = false;
    this.isGliding = false;
    this.hidePoints();
    this.animLight?.stop();
    this.light.active = false;
    HeroManager.getInstance().mainHero?.onShootEnd();
  }

  /**
   * Floors 1 and 2 of a chapter report steps 500 and 700; other floors have no entry and report
   * nothing.
   */
  private reportFirstShots(): void {
    const levels = LevelManager.getInstance();
    const step = FIRST_SHOTS[levels.currentLevel.data.currentLevel];
    if (step && levels.gameType === EGame_StageType.NORMAL) AnalyseUtil.doNewPlayerAnalytics(step);
  }

  // ---- the line ----------------------------------------------------------------------------------------------------

  private drawLine(): void {
    // The line is rebuilt in every frame. Hiding the old dots first also leaves no line behind
    // when one of the returns below is taken.
    this.hidePoints();
    const guide = GuideManager.getInstance();
    guide.checkGuideShootStep(this.aim.y);
    if (!guide.isShowLine()) return;
    this.light.active = this.aim.y >= CANCEL_Y;
    if (!this.light.active) return;
    this.aim.y = Math.max(this.aim.y, LOWEST_Y);
    // A copy, since `aim` goes on changing with the next touch or tween step.
    this.drawnAim = { ...this.aim };

    const heroes = HeroManager.getInstance();
    const sight = heroes.mainHero?.getSuperLine() ?? 0;
    const half = LevelManager.getInstance().currentLevel.getTermEffectValue(ELevelTermEffectType.ShootLineHalf) > 0;
    // The long-line buff takes precedence over the term. A `sight` of 25 gives 100 + 3 = 103
    // steps.
    const length = sight > 0 ? SUPER_LINE + Math.ceil(sight / 10) : half ? HALF_LINE : FULL_LINE;
    // The limit on walls passed to `walkPath`: none with the buff, 0 under the term and 1
    // otherwise.
    const walls = sight > 0 ? Number.POSITIVE_INFINITY : half ? 0 : 1;
    let step = 0;
    walkPath(CellManager.getInstance(), launchTowards(heroes.getMainHeroX(), this.aim), length, {
      bounces: sight > 0,
      walls,
      visit: (x, y) => {
        // one dot for every second step, beginning a little above the hero
        if (step % 2 === 0 && step >= 2) this.showPoint(x, y);
        this.light.setPosition(x, y);
        step++;
      },
    });
  }

  private showPoint(x: number, y: number): void {
    const point = this.idle.pop() ?? this.makePoint();
    point.setPosition(x, y);
    point.active = true;
    this.shown.push(point);
  }

  /**
   * `splice(0)` empties `shown` while returning its dots, so a second call in a row does nothing.
   */
  private hidePoints(): void {
    for (const point of this.shown) point.active = false;
    this.idle.push(...this.shown.splice(0));
  }

  private makePoint(): Node {
    const point = instantiate(LoaderManager.getInstance().prefabGame_LinePoint);
    point.active = false;
    return this.node.add(point, 0);
  }

  // ---- auto aim ----------------------------------------------------------------------------------------------------

  /** Looks for a good angle, swings the line there and launches. */
  autoShoot(): void {
    const heroX = HeroManager.getInstance().getMainHeroX();
    const { currentLevel } = LevelManager.getInstance();
    this.isStart = true;
    GuideManager.getInstance().closeGuideShoot();
    this.light.active = true;
    this.animLight?.play();
    Object.assign(this.aim, { x: heroX, y: GameConsts.AUTO_START_Y });
    const blind = currentLevel.getTermEffectValue(ELevelTermEffectType.ShootBack) > 0;
    const target = new AimSearch(CellManager.getInstance(), heroX).find(currentLevel.getAutoPos(), blind);
    // From here on `update` redraws the line while the tween moves `aim`, which makes the swing
    // visible.
    this.isGliding = true;
    tween(this.aim)
      .to(SWING, target)
      .call(() => {
        this.hidePoints();
        // The step may have changed during the swing, and then no volley may start.
        if (!this.isWaiting) return;
        this.endAim();
        this.launch();
      })
      .start();
  }

  /**
   * Switching auto off stops a swing under way. Switching it on during `WAIT` hands over to
   * `GameControl`, unless a swing is already running.
   */
  changeAuto(): void {
    if (!AutoManager.getInstance().getIsAutoShoot()) this.stopAutoShoot();
    else if (this.isWaiting && !this.isGliding) GameControl.getInstance().wait(true);
  }

  stopAutoShoot(): void {
    if (this.isGliding) this.endAim();
    // Without this the tween would run to its end and its callback could still launch a volley.
    tweens.stopTarget(this.aim);
  }

  // ---- recall ------------------------------------------------------------------------------------------------------

  onRecoverHandler(): void {
    playSound('ui_click');
    this.btnRecover.active = false;
    // With no bullets in the list there is nothing to call back, so the step is left alone.
    if (BulletManager.getInstance().data_all.bullets.length > 0) GameControl.getInstance().startRecover();
  }

  private clear(): void {
    this.endAim();
    tweens.stopTarget(this.aim);
  }
}
