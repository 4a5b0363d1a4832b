import { type Camera, Component, type Node, type Point, screen, tween, tweens, Widget } from '#engine';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { Consts } from '#shell/launch/Consts';
import { getScreenScale } from '#shell/launch/WindowSize';
import { prompt } from '#shell/prompt';
import { PanelPresenter } from '../tips/PanelPresenter.ts';
import { drawErrors } from './drawErrors.ts';
import { ui } from './ui.ts';

/** The parts of the battle's bars and of the reward layer that this layer uses. */
interface TopBar extends Component {
  /** Its nodes by name. */
  readonly ui: object;
  /** Acts like a tap on the speed button. */
  onBtnSpeed(): void;
}
interface BottomBar extends Component {
  /** Points at the button that starts a run. */
  showFigerFight(): void;
}
interface RewardLayer extends Component {
  /** Sends pieces of an item from a world position to its counter or the bag. */
  showItem(itemId: number, count: number, from: Point): void;
}

/** The main scene's interface root: creates the panel layers and holds references to the battle's bars. */
export class UIManager extends Component {
  private static instance: UIManager | null = null;

  static getInstance(): UIManager | null {
    return UIManager.instance;
  }

  /** Parent of the permanent bars. */
  fixContent!: Node;
  mainCamera: Camera | null = null;
  /** The bars and the reward layer register themselves here. */
  gameUI_Top: TopBar | null = null;
  gameUI_Bottom: BottomBar | null = null;
  rewardPartLayer: RewardLayer | null = null;
  /** Red overlay that flashes when the heroes are hit. */
  beattackLight: Node | null = null;

  private unlisten: (() => void) | null = null;

  get rootNode(): Node {
    return this.node;
  }

  override onLoad(): void {
    UIManager.instance = this;
    ui.init(this.node.child('UIRoot') as Node);
    this.fixContent = this.node.child('UIFixContent') as Node;
    prompt.use(new PanelPresenter());
    this.unlisten = screen.onResize(this.fit, this);
    this.fit();
    this.node.parent?.on('capture:touchstart', () => eventer.emit(GameEvent.EVENT_TOUCH_ERERYWHERE), this);
    if (Consts.IS_DrawError) drawErrors(this.node);
  }

  override onDestroy(): void {
    this.unlisten?.();
    if (UIManager.instance !== this) return;
    UIManager.instance = null;
    prompt.use(null);
  }

  /** A screen that is too short for the panels shows them smaller, as it does the battlefield. */
  private fit(): void {
    this.node.setScale(getScreenScale());
    this.node.get(Widget)?.refresh();
  }

  /** A node of the top bar. */
  topNode(name: string): Node | null {
    return (this.gameUI_Top?.ui as Record<string, Node> | undefined)?.[name] ?? null;
  }

  showBeattackLight(): void {
    const light = this.beattackLight;
    if (!light) return;
    tweens.stopTarget(light);
    light.opacity = 200;
    tween(light).to(0.6, { opacity: 0 }).start();
  }
}
