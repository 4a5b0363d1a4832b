import { type Camera, Component, type Node, tween, tweens } from '#engine';
import { prompt } from '#shell/prompt';
import { PanelSpeaker } from '../tips/PanelSpeaker.ts';
import { ui } from './ui.ts';

/** The interface's root in the main scene: brings up the panel layers and leads to the bars of the battle. */
export class UIManager extends Component {
  private static instance: UIManager | null = null;

  static getInstance(): UIManager | null {
    return UIManager.instance;
  }

  /** Stays where it is on every screen; flying things live here. */
  fixContent!: Node;
  mainCamera: Camera | null = null;
  /** The bars and the layer of flying rewards; each puts itself here. */
  gameUI_Top: Component | null = null;
  gameUI_Bottom: Component | null = null;
  rewardPartLayer: Component | null = null;
  /** Red light over the screen when the heroes are hit. */
  beattackLight: Node | null = null;

  get rootNode(): Node {
    return this.node;
  }

  override onLoad(): void {
    UIManager.instance = this;
    ui.init(this.node.child('UIRoot') as Node);
    this.fixContent = this.node.child('UIFixContent') as Node;
    prompt.use(new PanelSpeaker());
  }

  override onDestroy(): void {
    if (UIManager.instance !== this) return;
    UIManager.instance = null;
    prompt.use(null);
  }

  showBeattackLight(): void {
    const light = this.beattackLight;
    if (!light) return;
    tweens.stopTarget(light);
    light.opacity = 200;
    tween(light).to(0.6, { opacity: 0 }).start();
  }
}
