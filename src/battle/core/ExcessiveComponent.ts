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

/** Where each battle hero stands: 0 is the main hero, all others by their id. */
export type HeroPlaces = Map<number, Point>;

type Shake = 'max' | 'mid' | 'small' | 'lit';
const SHAKES: Record<Shake, number> = { max: 1, mid: 0.7, small: 0.4, lit: 0.15 };

/** What a panel shows of it: the columns with the hero before them. */
const PANEL_VIEW = { y: -115, height: 475 };

const { HERO_Y } = GameConsts;
/** The way between the camp and the field: the edge of the camp, the pass, the field's edge. */
const CAMP_EDGE = -1680;
const PASS = -1400;
const FIELD_EDGE = -850;
const PLACES = 11;
/** How much larger everybody is in the camp, which is seen from farther away. */
const CAMP_SIZE = 1.28;
/** Seconds that a fallen boss is seen to fall. */
const FALL = 1.2;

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
  /** Carries the figure; its post is its place in the camp. */
  node: Node;
  /** Shadow and figure; it grows on the way into the camp. */
  body: Node;
  spine: SpineDelegateComponent;
  post: Point;
  heroId: number;
}

/** From the field's edge down to the camp's figures grow. */
const sizeAt = (y: number): number =>
  1 + (CAMP_SIZE - 1) * Math.min(1, Math.max(0, (FIELD_EDGE - y) / (FIELD_EDGE - CAMP_EDGE)));

const sway = (width: number): number => (Math.random() * 2 - 1) * width;

/** Heroes walk between the camp and the battlefield, and the camera goes with them; it also shakes and slows down. */
export class ExcessiveComponent extends Component {
  private static instance: ExcessiveComponent | null = null;

  static getInstance(): ExcessiveComponent {
    return ExcessiveComponent.instance as ExcessiveComponent;
  }

  /** Sits on a node of its own below `eye`, so that a shake never disturbs a move. */
  camera!: Camera;
  eye!: Node;
  /** Shows the camp while `camera` draws the battlefield for a panel. */
  homeCamera!: Node;
  /** Holds the nine figures of the camp, slot 0 the main hero. */
  camp!: Node;

  isHome = true;

  private figures: Walker[] = [];
  /** Those who are in the team, the main hero first. */
  private walkers: Walker[] = [];
  private isFighting = false;
  private isGame = false;
  private isMoving = false;
  private isShaking = false;
  private panelX = 0;
  /** What the camera shows, or is on its way to: a window of another size must not turn it round. */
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
    const relay = (): void => this.refreshState();
    eventer.on(GameEvent.EVENG_HERO_TEAM_REFRESH, relay, this);
    eventer.on(GameEvent.EVENT_UPDATE_FASHION_UPID, relay, this);
    eventer.on(GameEvent.EVENT_CHANGEUI_HOME, () => this.setHome(true), this);
    eventer.on(GameEvent.EVENT_HIDEUI_HOME, () => this.setHome(false), this);
  }

  override onDestroy(): void {
    this.unlisten();
    eventer.offTarget(this);
    if (ExcessiveComponent.instance === this) ExcessiveComponent.instance = null;
  }

  /** Who stands lower in the camp is drawn above, and larger than on the field. */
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
   * Draws the battlefield on a picture while the camp stays on the screen; without one everything is as before. `x`: the
   * middle of what is seen.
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

  /** The battlefield at once; `reset` false leaves the camera where a walk has brought it. */
  doJumptoFight(reset = true): void {
    playMusic('beijing1');
    this.camp.active = false;
    this.isFighting = true;
    this.isGame = true;
    if (reset) this.changeCameraToFight();
    timers.after(0.1, () => eventer.emit(GameEvent.EVENT_CHANGEUI_GAME, true), this);
  }

  /** The camp at once. */
  doJumptoHome(): void {
    this.leaveFight();
    this.changeCameraToHome();
    eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
  }

  /** The team or its clothes changed. */
  refreshState(): void {
    if (this.isFighting || this.isMoving) return;
    // The camera stays where it is after the exit through the door, and while it renders a skill preview.
    if (this.looksAtCamp && !this.camera.into) this.doJumptoHome();
    else this.layCamp();
  }

  private leaveFight(): void {
    this.isFighting = false;
    this.isGame = false;
    this.layCamp();
  }

  /** Puts everybody on their post. */
  private layCamp(): void {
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
      if (spine.dbResPath !== name) this.dress(figure, name);
      node.setPosition(post.x, post.y).setScale(1);
      this.stand(figure);
    }
  }

  /** Somebody whose picture is still on its way is not there yet, nor is his shadow. */
  private async dress({ body, spine }: Walker, name: string): Promise<void> {
    body.active = false;
    await spine.initArmature(name);
    body.active = true;
  }

  private stand({ slot, spine }: Walker): void {
    spine.play(HeroAction.idle, { loop: true, skipSame: true });
    spine.node.scaleX = slot % 2 === 0 ? 1 : -1;
  }

  // ---- walks -------------------------------------------------------------------------------------------------------

  /** One leg of a way: turns, walks and goes on. */
  private leg(way: Tween<Node>, { node, spine }: Walker, to: Point, seconds: number): Tween<Node> {
    return way
      .call(() => {
        if (Math.abs(to.x - node.x) > 1) spine.node.scaleX = to.x > node.x ? -1 : 1;
        spine.play(HeroAction.walk, { loop: true, skipSame: true });
      })
      .to(seconds, { x: to.x, y: to.y });
  }

  /** Walks everybody along their own legs and calls `arrived` when the last one stands. */
  private walk(
    legsOf: (walker: Walker, order: number) => [to: Point, seconds: number][],
    arrived: () => void,
    eachArrived?: (walker: Walker) => void,
  ): void {
    playSound('Footsteps', true);
    let left = this.walkers.length;
    this.walkers.forEach((walker, order) => {
      const way = tween(walker.node);
      for (const [to, seconds] of legsOf(walker, order)) this.leg(way, walker, to, seconds);
      way
        .call(() => {
          this.stand(walker);
          eachArrived?.(walker);
          if (--left > 0) return;
          stopSound('Footsteps');
          arrived();
        })
        .start();
    });
  }

  /** Side steps of the two outermost slots. */
  private beside(slot: number, width: number): number {
    return slot === 7 ? -width : slot === 8 ? width : 0;
  }

  /** From the camp to a free place on the hero line each. */
  private walkToField(route: FieldRoute, arrived: (places: HeroPlaces) => void): void {
    const free = Array.from({ length: PLACES }, (_place, i) => i);
    this.walk(
      ({ slot }, order) => {
        const x = sway(50);
        const [place = 0] = free.splice(Math.floor(Math.random() * free.length), 1);
        const [toEdge, toField] = route.seconds(order);
        const lineX = slot === 0 && route.centresMainHero ? 0 : 60 * place - 300;
        return [
          [{ x: x + this.beside(slot, 120), y: CAMP_EDGE }, toEdge],
          [{ x, y: PASS }, 0.4],
          [{ x, y: FIELD_EDGE }, toField],
          [{ x: lineX, y: GameConsts.getHeroY(slot === 0) }, 0.5],
        ];
      },
      () => arrived(new Map(this.walkers.map(({ heroId, node }) => [heroId, { x: node.x, y: node.y }]))),
    );
  }

  /** Into a chapter: the camera goes with the heroes, and the later of both starts the level. */
  moveToFight(): void {
    let places: HeroPlaces | null = null;
    let seen = false;
    const begin = (): void => {
      if (!places || !seen) return;
      this.isMoving = false;
      this.doJumptoFight(false);
      LevelManager.getInstance().gotoLevelNormal(places);
    };
    if (!this.setOut()) return;
    this.walkToField(WITH_CAMERA, (found) => {
      places = found;
      begin();
    });
    tween(this.eye).delay(0.5).to(1.8, this.fieldPoint).start();
    tween(this.camera).delay(2.5).to(0.5, { height: this.orthoHeightGame }).start();
    timers.after(
      3,
      () => {
        seen = true;
        begin();
      },
      this,
    );
  }

  /** Into any other mode: the view is there at once, and the heroes come in. */
  moveToFight2(then: (places: HeroPlaces) => void): void {
    if (!this.setOut()) return;
    this.look(this.fieldPoint, this.orthoHeightHome);
    tween(this.camera).delay(1).to(0.5, { height: this.orthoHeightGame }).start();
    this.walkToField(OFF_CAMERA, (places) => {
      this.isMoving = false;
      then(places);
      this.doJumptoFight(false);
    });
  }

  private setOut(): boolean {
    if (this.isGame) return false;
    this.layCamp();
    this.looksAtCamp = false;
    this.isMoving = true;
    this.isGame = true;
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    return true;
  }

  /** The figures take over from the battle heroes, where these stand. */
  private takeOver(): void {
    eventer.emit(GameEvent.EVENT_HIDEUI_GAME);
    this.leaveFight();
    const { heros } = HeroManager.getInstance().data_all;
    for (const { slot, heroId, node, spine } of this.walkers) {
      const hero = heros.find((one) => (slot === 0 ? one.isMain : one.data.id === heroId));
      node.setPosition(hero?.node.x ?? sway(300), hero?.node.y ?? HERO_Y);
      spine.node.scaleX = hero?.spine.node.scaleX ?? 1;
    }
  }

  /** Back to the camp after a chapter. */
  moveToHome(): void {
    this.isMoving = true;
    this.looksAtCamp = true;
    this.takeOver();
    tween(this.camera).to(0.5, { height: this.orthoHeightHome }).start();
    tween(this.eye).delay(0.7).to(1.8, this.campPoint).start();
    timers.after(
      0.5,
      () =>
        this.walk(
          ({ slot, post }, order) => {
            const x = sway(50);
            const aside = this.beside(slot, 100);
            const home: [Point, number][] = aside
              ? [
                  [{ x: post.x + aside, y: post.y + 90 }, aside < 0 ? 0.45 : 0.55],
                  [post, 0.2],
                ]
              : [[post, 0.5]];
            return [[{ x, y: FIELD_EDGE }, 0.5 + 0.1 * order], [{ x, y: PASS - 100 }, 0.9], ...home];
          },
          () => {
            this.isMoving = false;
            playMusic('bgm');
            eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
            GuideManager.getInstance().checkSysGuide();
          },
        ),
      this,
    );
  }

  /** A won level: everybody goes through the door in the middle of the field. */
  moveToNext(): void {
    this.takeOver();
    this.walk(
      (_walker, order) => [[{ x: sway(25), y: sway(25) }, 0.8 + 0.1 * order]],
      () => {},
      ({ node }) => node.setScale(0),
    );
  }

  /** Another chapter was chosen: the heroes arrive in its camp. */
  moveToNewStage(): void {
    this.leaveFight();
    this.isMoving = true;
    eventer.emit(GameEvent.EVENT_HIDEUI_HOME);
    ui.open('PrefabUI_StageNameShow');
    timers.after(
      1.5,
      () => {
        eventer.emit(GameEvent.EVENT_CHANGEUI_HOME);
        eventer.emit(GameEvent.EVENT_HIDEUI_HOMEFIGHT);
        GuideManager.getInstance().checkSysGuide();
      },
      this,
    );
    for (const { node, post } of this.walkers) node.setPosition(post.x, post.y - 1350);
    this.walk(
      ({ post }, order) => [
        [{ x: post.x > 0 ? 190 : -180, y: post.y - 100 }, 2.2 + 0.2 * order],
        [post, 0.3],
      ],
      () => {
        this.isMoving = false;
        eventer.emit(GameEvent.EVENT_SHOWUI_HOMEFIGHT);
      },
    );
  }

  // ---- effects -----------------------------------------------------------------------------------------------------

  /** `force` false leaves a running shake alone. */
  hitShake(strength: Shake = 'max', force = true, duration = 0.4, times = 1): void {
    if (this.isShaking && !force) return;
    this.isShaking = true;
    Utility.hitShake(this.camera.node, timeBySpeed(duration), SHAKES[strength], times, () => {
      this.isShaking = false;
    });
  }

  /** A boss falls: for a moment everything is slow. */
  slowFrame(): void {
    const speed = SpeedManager.getInstance();
    stopSound('enemyDie');
    playSound('bossDie');
    speed.setControlSpeed(0.12);
    speed.doStartShoot();
    this.hitShake();
    timers.after(
      FALL,
      () => {
        speed.setControlSpeed(1);
        GameScene.getInstance()?.hideEnemyHeightLight();
      },
      this,
    );
  }
}
