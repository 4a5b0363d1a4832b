import {
  Camera,
  Component,
  type Node,
  type Point,
  type RenderPicture,
  screen,
  type Tween,
  timers,
  tween,
  tweens,
} from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { getScreenScale } from '#shell/launch/WindowSize';
import { Utility } from '#shell/util/Utility';
import { playMusic, playSound, stopSound } from '#ui/audio';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { ui } from '#ui/panels/ui';
import { HeroAction } from '../heroes/HeroConsts.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { mainHeroRig } from '../heroes/mainHeroRig.ts';
import { GuideManager } from '../levels/GuideManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { GameScene } from './GameScene.ts';
import { FIGHT_VIEW, GameSceneUtil, HOME_VIEW } from './GameSceneUtil.ts';
import { SpeedManager, timeBySpeed } from './SpeedManager.ts';

/** Positions of the battle heroes by hero id; 0 is the main hero. */
export type HeroPlaces = Map<number, Point>;

type Shake = 'max' | 'mid' | 'small' | 'lit';
const SHAKES: Record<Shake, number> = { max: 1, mid: 0.7, small: 0.4, lit: 0.15 };

/** Camera framing for a skill preview in a panel: the columns and the hero below them. */
const PANEL_VIEW = { y: -115, height: 475 };

const { HERO_Y } = GameConsts;
/** Waypoints (y) between camp and field: the edge of the camp, the pass, the edge of the field. */
const CAMP_EDGE = -1680;
const PASS = -1400;
const FIELD_EDGE = -850;
const LINE_POSITIONS = 11;
/** Scale of the figures in the camp, to make up for the wider camera there. */
const CAMP_SIZE = 1.28;
/** Duration of the slow motion after a boss kill, in real seconds. */
const SLOW_MOTION_SECONDS = 1.2;

/** How the heroes walk from the camp to the hero line. */
interface FieldRoute {
  /** Durations of the two legs that differ between routes, for the n-th walker. */
  seconds(order: number): [toCampEdge: number, toFieldEdge: number];
  centresMainHero: boolean;
}

const WITH_CAMERA: FieldRoute = { seconds: (order) => [0.15 + 0.1 * order, 0.9], centresMainHero: false };
/** Quicker, because the camera already shows the battlefield. */
const OFF_CAMERA: FieldRoute = { seconds: (order) => [0.1, 0.15 + 0.1 * order], centresMainHero: true };

interface Walker {
  slot: number;
  /** The node that is moved. `post` is its resting position in the camp. */
  node: Node;
  /** Shadow and figure, scaled by `sizeAt`. */
  body: Node;
  spine: SpineDelegateComponent;
  post: Point;
  heroId: number;
}

/** Scale of a figure at this y: 1 on the field, growing to `CAMP_SIZE` in the camp. */
const sizeAt = (y: number): number =>
  1 + (CAMP_SIZE - 1) * Math.min(1, Math.max(0, (FIELD_EDGE - y) / (FIELD_EDGE - CAMP_EDGE)));

const sway = (width: number): number => (Math.random() * 2 - 1) * width;

/** Moves the camera and the hero figures between camp and battlefield; also camera shake and slow motion. */
export class ExcessiveComponent extends Component {
  private static instance: ExcessiveComponent | null = null;

  static getInstance(): ExcessiveComponent {
    return ExcessiveComponent.instance as ExcessiveComponent;
  }

  /** On a child node of `eye`, so that shaking does not disturb a camera move. */
  camera!: Camera;
  eye!: Node;
  /** Shows the camp while `camera` draws the battlefield for a panel. */
  homeCamera!: Node;
  /** Holds the nine figures of the camp, slot 0 the main hero. */
  camp!: Node;

  isHome = true;

  private figures: Walker[] = [];
  /** The figures of the current team, the main hero first. */
  private walkers: Walker[] = [];
  private isFighting = false;
  private isGame = false;
  private isMoving = false;
  /** The timers of the current walk. */
  private delays: Disposable[] = [];
  private isShaking = false;
  private panelX = 0;
  /** Whether the camera shows the camp or is moving there; a window resize keeps that view. */
  private looksAtCamp = true;
  private readonly unlisten = screen.onResize(() => this.resetCameraOrthiHeight());

  override onLoad(): void {
    ExcessiveComponent.instance = this;
    this.camera = this.eye.getAll(Camera)[0] as Camera;
    this.figures = this.camp.children
      .filter((node) => node.name.startsWith('hero'))
      .map((node, slot) => ({
        slot,
        node,
        body: node.child('body') as Node,
        spine: node.getAll(SpineDelegateComponent)[0] as SpineDelegateComponent,
        post: { x: node.x, y: node.y },
        heroId: 0,
      }));
    for (const { node } of this.figures) node.on('touchend', this.onTapHero, this);
    const refresh = (): void => this.refreshState();
    eventer.on(GameEvent.EVENG_HERO_TEAM_REFRESH, refresh, this);
    eventer.on(GameEvent.EVENT_UPDATE_FASHION_UPID, refresh, this);
    eventer.on(GameEvent.EVENT_CHANGEUI_HOME, () => this.setHome(true), this);
    eventer.on(GameEvent.EVENT_HIDEUI_HOME, () => this.setHome(false), this);
  }

  override onDestroy(): void {
    this.unlisten();
    eventer.offTarget(this);
    if (ExcessiveComponent.instance === this) ExcessiveComponent.instance = null;
  }

  /** Scales the figures and sorts them so that lower ones draw on top. */
  override update(): void {
    if (this.isFighting) return;
    for (const { node, body } of this.walkers) body.scale = sizeAt(node.y);
    const order = [...this.walkers].sort((a, b) => b.node.y - a.node.y);
    const first = Math.min(...order.map(({ node }) => node.index));
    order.forEach(({ node }, i) => {
      if (node.index !== first + i) node.index = first + i;
    });
  }

  private setHome(on: boolean): void {
    this.isHome = on;
  }

  private onTapHero(): void {
    if (!this.isMoving && !this.isFighting) ui.open('PrefabUI_HeroPanel');
  }

  // ---- views -------------------------------------------------------------------------------------------------------

  private get campPoint(): Point {
    return { x: 0, y: GameSceneUtil.getCampCameraY() };
  }

  private get fieldPoint(): Point {
    return { x: 0, y: GameSceneUtil.getTopSceneCameraY() };
  }

  get orthoHeightGame(): number {
    return FIGHT_VIEW * GameSceneUtil.getViewScale();
  }

  get orthoHeightHome(): number {
    return HOME_VIEW * GameSceneUtil.getViewScale();
  }

  changeCameraToFight(): void {
    this.looksAtCamp = false;
    this.look(this.fieldPoint, this.orthoHeightGame);
  }

  changeCameraToHome(): void {
    this.looksAtCamp = true;
    this.look(this.campPoint, this.orthoHeightHome);
  }

  private look(at: Point, height: number): void {
    tweens.stopTarget(this.eye);
    tweens.stopTarget(this.camera);
    this.eye.setPosition(at.x, at.y);
    this.camera.height = height;
  }

  /**
   * Renders the battlefield, centred on `x`, into a texture while the camp stays on screen. Null restores normal
   * rendering.
   */
  drawField(into: RenderPicture | null, x = 0): void {
    this.camera.into = into;
    this.panelX = x;
    this.homeCamera.active = into !== null;
    this.resetCameraOrthiHeight();
  }

  private lookForPanel(): void {
    this.look({ x: this.panelX, y: PANEL_VIEW.y }, PANEL_VIEW.height * getScreenScale());
    this.homeCamera.setPosition(this.campPoint.x, this.campPoint.y);
    (this.homeCamera.get(Camera) as Camera).height = this.orthoHeightHome;
  }

  resetCameraOrthiHeight(): void {
    if (this.camera.into) this.lookForPanel();
    else if (this.looksAtCamp) this.changeCameraToHome();
    else this.changeCameraToFight();
  }

  /** Switches to the battlefield at once. With `reset` false the camera stays where a walk left it. */
  doJumptoFight(reset = true): void {
    playMusic('beijing1');
    this.camp.active = false;
    this.isFighting = true;
    this.isGame = true;
    if (reset) this.changeCameraToFight();
    timers.after(0.1, () => eventer.emit(GameEvent.EVENT_CHANGEUI_GAME, true), this);
  }

  /** Switches to the camp at once. */
  doJumptoHome(): void {
    this.leaveFight();
    this.changeCameraToHome();
    eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
  }

  /** Called when the team or the main hero's fashion changes. */
  refreshState(): void {
    if (this.isFighting || this.isMoving) return;
    // The camera stays where it is after the exit through the door, and while it renders a skill preview.
    if (this.looksAtCamp && !this.camera.into) this.doJumptoHome();
    else this.refreshHeros();
  }

  private leaveFight(): void {
    this.isFighting = false;
    this.isGame = false;
    this.refreshHeros();
  }

  /** Shows the current team, each figure at its post. Breaks off a walk. */
  private refreshHeros(): void {
    this.endWalk();
    this.camp.active = true;
    const team = HeroManager.getInstance().getTeamHeros();
    this.walkers = [];
    for (const figure of this.figures) {
      const { slot, node, spine, post } = figure;
      const hero = slot === 0 ? null : team[slot - 1];
      tweens.stopTarget(node);
      node.active = slot === 0 || hero !== undefined;
      if (!node.active) continue;
      this.walkers.push(figure);
      figure.heroId = hero?.id ?? 0;
      const name = hero ? `hero_${hero.id}` : mainHeroRig();
      if (spine.dbResPath !== name) this.loadFigure(figure, name);
      node.setPosition(post.x, post.y).setScale(1);
      this.idle(figure);
    }
  }

  /** Loads a figure's skeleton, hiding figure and shadow meanwhile. */
  private async loadFigure({ body, spine }: Walker, name: string): Promise<void> {
    body.active = false;
    await spine.initArmature(name);
    body.active = true;
  }

  private idle({ slot, spine }: Walker): void {
    spine.play(HeroAction.idle, { loop: true, skipSame: true });
    spine.node.scaleX = slot % 2 === 0 ? 1 : -1;
  }

  // ---- walks -------------------------------------------------------------------------------------------------------

  private later(seconds: number, work: () => void): void {
    this.delays.push(timers.after(seconds, work, this));
  }

  /** Ends the state of a walk, whether it has arrived or is broken off. */
  private endWalk(): void {
    this.isMoving = false;
    this.delays = dispose(this.delays);
    stopSound('Footsteps');
  }

  /** Appends one leg of a walk to the tween. */
  private leg(path: Tween<Node>, { node, spine }: Walker, to: Point, seconds: number): Tween<Node> {
    return path
      .call(() => {
        if (Math.abs(to.x - node.x) > 1) spine.node.scaleX = to.x > node.x ? -1 : 1;
        spine.play(HeroAction.walk, { loop: true, skipSame: true });
      })
      .to(seconds, { x: to.x, y: to.y });
  }

  /** Walks each figure along its legs and calls `arrived` when the last one has arrived. */
  private walk(
    legsOf: (walker: Walker, order: number) => [to: Point, seconds: number][],
    arrived: () => void,
    eachArrived?: (walker: Walker) => void,
  ): void {
    playSound('Footsteps', true);
    let left = this.walkers.length;
    this.walkers.forEach((walker, order) => {
      const path = tween(walker.node);
      for (const [to, seconds] of legsOf(walker, order)) this.leg(path, walker, to, seconds);
      path
        .call(() => {
          this.idle(walker);
          eachArrived?.(walker);
          if (--left > 0) return;
          stopSound('Footsteps');
          arrived();
        })
        .start();
    });
  }

  /** Sideways offset of a waypoint for the two outermost slots, 0 for the others. */
  private sideOffset(slot: number, width: number): number {
    return slot === 7 ? -width : slot === 8 ? width : 0;
  }

  /** Walks the figures from the camp to free positions on the hero line. */
  private walkToField(route: FieldRoute, arrived: (places: HeroPlaces) => void): void {
    const free = Array.from({ length: LINE_POSITIONS }, (_place, i) => i);
    this.walk(
      ({ slot }, order) => {
        const x = sway(50);
        const [place = 0] = free.splice(Math.floor(Math.random() * free.length), 1);
        const [toEdge, toField] = route.seconds(order);
        const lineX = slot === 0 && route.centresMainHero ? 0 : 60 * place - 300;
        return [
          [{ x: x + this.sideOffset(slot, 120), y: CAMP_EDGE }, toEdge],
          [{ x, y: PASS }, 0.4],
          [{ x, y: FIELD_EDGE }, toField],
          [{ x: lineX, y: GameConsts.getHeroY(slot === 0) }, 0.5],
        ];
      },
      () => arrived(new Map(this.walkers.map(({ heroId, node }) => [heroId, { x: node.x, y: node.y }]))),
    );
  }

  /** Enters a chapter. The camera follows the heroes, and the level starts when both have arrived. */
  moveToFight(): void {
    let places: HeroPlaces | null = null;
    let seen = false;
    const begin = (): void => {
      if (!places || !seen) return;
      this.endWalk();
      this.doJumptoFight(false);
      LevelManager.getInstance().gotoLevelNormal(places);
    };
    if (!this.beginWalkToField()) return;
    this.walkToField(WITH_CAMERA, (found) => {
      places = found;
      begin();
    });
    tween(this.eye).delay(0.5).to(1.8, this.fieldPoint).start();
    tween(this.camera).delay(2.5).to(0.5, { height: this.orthoHeightGame }).start();
    this.later(3, () => {
      seen = true;
      begin();
    });
  }

  /** Enters the tutorial or a special mode: the camera jumps to the field and the heroes walk in. */
  moveToFight2(then: (places: HeroPlaces) => void): void {
    if (!this.beginWalkToField()) return;
    this.look(this.fieldPoint, this.orthoHeightHome);
    tween(this.camera).delay(1).to(0.5, { height: this.orthoHeightGame }).start();
    this.walkToField(OFF_CAMERA, (places) => {
      this.endWalk();
      then(places);
      this.doJumptoFight(false);
    });
  }

  private beginWalkToField(): boolean {
    if (this.isGame) return false;
    this.refreshHeros();
    this.looksAtCamp = false;
    this.isMoving = true;
    this.isGame = true;
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    return true;
  }

  /** Puts the camp figures at the positions of the battle heroes, which they replace. */
  private replaceBattleHeroes(): void {
    eventer.emit(GameEvent.EVENT_HIDEUI_GAME);
    this.leaveFight();
    const { heros } = HeroManager.getInstance().data_all;
    for (const { slot, heroId, node, spine } of this.walkers) {
      const hero = heros.find((one) => (slot === 0 ? one.isMain : one.data.id === heroId));
      node.setPosition(hero?.node.x ?? sway(300), hero?.node.y ?? HERO_Y);
      spine.node.scaleX = hero?.spine.node.scaleX ?? 1;
    }
  }

  /** Walks back to the camp after a chapter. */
  moveToHome(): void {
    this.looksAtCamp = true;
    this.replaceBattleHeroes();
    this.isMoving = true;
    tween(this.camera).to(0.5, { height: this.orthoHeightHome }).start();
    tween(this.eye).delay(0.7).to(1.8, this.campPoint).start();
    this.later(0.5, () =>
      this.walk(
        ({ slot, post }, order) => {
          const x = sway(50);
          const aside = this.sideOffset(slot, 100);
          const home: [Point, number][] = aside
            ? [
                [{ x: post.x + aside, y: post.y + 90 }, aside < 0 ? 0.45 : 0.55],
                [post, 0.2],
              ]
            : [[post, 0.5]];
          return [[{ x, y: FIELD_EDGE }, 0.5 + 0.1 * order], [{ x, y: PASS - 100 }, 0.9], ...home];
        },
        () => {
          this.refreshHeros();
          playMusic('bgm');
          eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
          GuideManager.getInstance().checkSysGuide();
        },
      ),
    );
  }

  /** After a win, the heroes walk into the door in the middle of the field. */
  moveToNext(): void {
    this.replaceBattleHeroes();
    this.walk(
      (_walker, order) => [[{ x: sway(25), y: sway(25) }, 0.8 + 0.1 * order]],
      () => {},
      ({ node }) => node.setScale(0),
    );
  }

  /** Walks the heroes into the camp of a newly chosen chapter. */
  moveToNewStage(): void {
    this.leaveFight();
    this.isMoving = true;
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    ui.open('PrefabUI_StageNameShow');
    this.later(1.5, () => {
      eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
      eventer.emit(GameEvent.EVENT_HIDEUI_HOMEFIGHT);
      GuideManager.getInstance().checkSysGuide();
    });
    for (const { node, post } of this.walkers) node.setPosition(post.x, post.y - 1350);
    this.walk(
      ({ post }, order) => [
        [{ x: post.x > 0 ? 190 : -180, y: post.y - 100 }, 2.2 + 0.2 * order],
        [post, 0.3],
      ],
      () => {
        this.refreshHeros();
        eventer.emit(GameEvent.EVENT_SHOWUI_HOMEFIGHT);
      },
    );
  }

  // ---- effects -----------------------------------------------------------------------------------------------------

  /** Shakes the camera. With `force` false a running shake is not interrupted. */
  hitShake(strength: Shake = 'max', force = true, duration = 0.4, times = 1): void {
    if (this.isShaking && !force) return;
    this.isShaking = true;
    Utility.hitShake(this.camera.node, timeBySpeed(duration), SHAKES[strength], times, () => {
      this.isShaking = false;
    });
  }

  /** Slow motion after a boss kill. */
  slowFrame(): void {
    const speed = SpeedManager.getInstance();
    stopSound('enemyDie');
    playSound('bossDie');
    speed.setControlSpeed(0.12);
    speed.doStartShoot();
    this.hitShake();
    timers.after(
      SLOW_MOTION_SECONDS,
      () => {
        speed.setControlSpeed(1);
        GameScene.getInstance()?.hideEnemyHeightLight();
      },
      this,
    );
  }
}
