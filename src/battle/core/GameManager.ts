import { Component, Node, screen, tweens, Widget } from '#engine';
import { EGame_StageType } from '#shell/data/GameConsts';
import { SystemManager } from '#shell/data/SystemManager';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { ServerConst } from '#shell/events/ServerConst';
import { getScreenScale, isWideScreen } from '#shell/launch/WindowSize';
import { PanelLayerEnum } from '#ui/panels/panelTypes';
import { ui } from '#ui/panels/ui';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import { BonusManager } from '../heroes/BonusManager.ts';
import { BulletManager } from '../heroes/BulletManager.ts';
import { EffecManager } from '../heroes/EffecManager.ts';
import { FashionSkillManager } from '../heroes/FashionSkillManager.ts';
import { HeroManager } from '../heroes/HeroManager.ts';
import { HeroSkillManager } from '../heroes/HeroSkillManager.ts';
import { MagicManager } from '../heroes/MagicManager.ts';
import { LevelManager } from '../levels/LevelManager.ts';
import { AutoManager } from './AutoManager.ts';
import { battleClock, STEP } from './BattleClock.ts';
import { battleHooks } from './battleHooks.ts';
import { CellManager } from './CellManager.ts';
import { ComboManager } from './ComboManager.ts';
import { DropItemManager } from './DropItemManager.ts';
import { GameControl } from './GameControl.ts';
import { GameScene } from './GameScene.ts';
import { SpeedManager } from './SpeedManager.ts';

/** Seconds of game time that may be carried over to the next frame: nearly two steps, to smooth out uneven frames. */
const SLACK = 0.03;
const WIDE_ROOT = { width: 750, height: 1334 };

/** What can pause the battle: the player, a boss's introduction, or the result of a run until the player leaves it. */
type PauseReason = 'player' | 'introduction' | 'result';

/** The battle loop, which turns frames into fixed steps. It is on the root of the main scene. */
export class GameManager extends Component {
  private static instance: GameManager | null = null;

  static getInstance(): GameManager | null {
    return GameManager.instance;
  }

  /** Game time not yet consumed by steps, in seconds. */
  private timer = 0;
  private readonly pauses = new Set<PauseReason>();
  private resumeMotion: (() => void)[] = [];
  private readonly unlisten = [screen.onResize(() => this.changeScreen())];

  override onLoad(): void {
    GameManager.instance = this;
    battleClock.clear(); // a logout during a battle leaves timers behind
    this.changeScreen();
  }

  override start(): void {
    LevelManager.getInstance().startInitLevel();
    SystemManager.getInstance().setIsInitUnlock(true);
    battleHooks.checkTitleIdsInit();
    eventer.on(ServerConst.EVENT_NET_DO_NET_ERROR, this.onNetError, this);
  }

  override update(dt: number): void {
    if (this.isPause || LevelManager.getInstance().gameType === EGame_StageType.HOME) return;
    const speed = SpeedManager.getInstance();
    this.timer += dt * speed.getGameSpeed();
    while (this.timer > SLACK && !this.isPause) {
      this.timer -= STEP;
      speed.mUpdate(STEP / speed.getGameSpeed());
      battleClock.advance();
      GameControl.getInstance().mUpdate(STEP);
    }
    const ratio = 1 - (SLACK - this.timer) / STEP;
    BulletManager.getInstance().show(ratio);
    EnemyManager.getInstance().show(ratio);
  }

  override onDestroy(): void {
    for (const off of this.unlisten) off();
    eventer.offTarget(this);
    if (GameManager.instance === this) GameManager.instance = null;
  }

  /** While true no fixed step runs; animations and panels continue. */
  get isPause(): boolean {
    return this.pauses.size > 0;
  }

  /** Pauses only the fixed steps, so that introductions and results can animate over the field. */
  pauseGame(reason: PauseReason = 'result'): void {
    this.pauses.add(reason);
  }

  /** The battle goes on when no other reason to pause is left. */
  resumeGame(reason: PauseReason = 'result'): void {
    this.pauses.delete(reason);
  }

  /** Pauses the fixed steps, the field's animations, and all tweens beneath the pause panel. */
  pauseByControl(): void {
    const field = GameScene.getInstance()?.node;
    this.resumeMotion.push(tweens.pauseAll(isAbovePausePanel), field?.hold() ?? (() => {}));
    this.pauseGame('player');
  }

  /** Undoes all calls of `pauseByControl`. */
  resumeByControl(): void {
    for (const resume of this.resumeMotion.splice(0)) resume();
    this.resumeGame('player');
  }

  /** Clears the battle. Keep the order: some services depend on the state of others while they clear. */
  clearAll(): void {
    eventer.emit(GameEvent.EVENT_BEASTSKILL_END);
    EnemyManager.getInstance().clearAll();
    CellManager.getInstance().clearAll();
    HeroManager.getInstance().clearAll();
    HeroSkillManager.getInstance().clearAll();
    BeastSkillManager.getInstance().clearAll();
    BulletManager.getInstance().clearAll();
    MagicManager.getInstance().clearAll();
    GameControl.getInstance().clearAll();
    ComboManager.getInstance().clearAll();
    BonusManager.getInstance().clearAll();
    DropItemManager.getInstance().clearAll();
    FashionSkillManager.getInstance().clearAll();
    EffecManager.getInstance().clear();
    battleClock.clear();
    eventer.emit(GameEvent.EVENT_REFRESH_ATTRIBUTE);
    eventer.emit(GameEvent.EVENT_GAME_CLEAR);
    ui.close('PrefabTip_GetBonusTxt');
    GameScene.getInstance()?.clearAll();
  }

  /** Fits the battle's root to the window. In a wide window it keeps its aspect ratio and leaves the sides free. */
  changeScreen(): void {
    const root = this.node.child('rootZone');
    if (!root) return;
    const wide = isWideScreen();
    const widget = root.get(Widget);
    if (widget) widget.enabled = !wide;
    root.setScale(getScreenScale());
    if (wide) root.setSize(WIDE_ROOT.width, WIDE_ROOT.height);
    else root.setSize(this.node.width, this.node.height);
  }

  /** A network error switches auto battle off. */
  private onNetError(): void {
    const auto = AutoManager.getInstance();
    if (auto.getIsAutoShoot()) auto.setAuto(false);
  }
}

/** The tweens of a panel that covers the pause panel must go on: it might never go away otherwise, and block the screen. */
function isAbovePausePanel(target: object): boolean {
  let node = target instanceof Component ? target.node : target instanceof Node ? target : null;
  while (node && node.parent !== ui.rootNode) node = node.parent;
  return node !== null && node.index > (ui.getLayerNode(PanelLayerEnum.PopLayer)?.index ?? 0);
}
