import {
  bindView,
  bundles,
  Component,
  instantiate,
  type Node,
  type Prefab,
  report,
  screen,
  tween,
  Widget,
} from '#engine';
import { Consts, versionText } from './Consts.ts';
import { HotUpdatePrefab } from './HotUpdatePrefab.ts';
import { LaunchComponent } from './LaunchComponent.ts';
import { launchHooks } from './launchHooks.ts';
import { setText } from './setText.ts';
import { untilDone } from './untilDone.ts';
import { getScreenScale, isWideScreen } from './WindowSize.ts';

/** Height of the background, in units from its bottom, that is visible on every screen. */
const HORIZON = 1390;

type View = Record<'rootZone' | 'back' | 'huoban1' | 'huoban2' | 'nd_hotUpdate' | 'rootNode' | 'lb_version', Node>;

/** The first scene: shows its background at once, then runs the update check and the login. */
export class FirstComponent extends Component {
  private view!: View;
  private stopListening = () => {};

  override onLoad(): void {
    this.view = bindView<View>(this.node);
    this.stopListening = screen.onResize(() => this.fit());
  }

  override start(): void {
    this.fit();
    setText(this.view.lb_version, versionText());
    bob(this.view.huoban1, -10, 22);
    bob(this.view.huoban2, 22, 31);
    this.launch().catch((error) => report('launch', error));
  }

  override onDestroy(): void {
    this.stopListening();
  }

  private async launch(): Promise<void> {
    // Start loading early. A failure is reported later, when the launch needs the data and retries.
    if (!Consts.IS_HotUpdate) launchHooks.loadConf().catch(() => {});
    const [update, launch] = await untilDone('launch prefabs', () =>
      Promise.all(['HotUpdatePrefab', 'LaunchPrefab', 'MessageBox'].map(loadPrefab)),
    );
    const check = this.view.nd_hotUpdate.add(instantiate(update as Prefab));
    await check.get(HotUpdatePrefab)?.startCheck(() => this.launchGame(launch as Prefab));
  }

  private launchGame(prefab: Prefab): void {
    this.view.rootNode.add(instantiate(prefab)).get(LaunchComponent)?.setRootNode(this.view.rootZone);
  }

  /** The root zone fills a tall screen; on a wide screen it is scaled down to fit. */
  private fit(): void {
    const { rootZone, back } = this.view;
    (back.get(Widget) as Widget).bottom = Math.min(0, screen.size.height - HORIZON);
    // Scale first, because the widget's size depends on the scale.
    rootZone.setScale(getScreenScale());
    (rootZone.get(Widget) as Widget).enabled = !isWideScreen();
    if (isWideScreen()) rootZone.setSize(750, 1334).setPosition(screen.size.width / 2, screen.size.height / 2);
  }
}

async function loadPrefab(name: string): Promise<Prefab> {
  return (await bundles.load('launchBound')).load<Prefab>(`prefabs/${name}`);
}

/** Moves a node back and forth by (x, y) forever. */
function bob(node: Node, x: number, y: number): void {
  tween(node)
    .by(1.5, { x, y }, { easing: 'sineInOut' })
    .by(1.5, { x: -x, y: -y }, { easing: 'sineInOut' })
    .forever()
    .start();
}
