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

/** Units of the picture, from its foot, that are seen on every screen. */
const HORIZON = 1390;

type View = Record<'rootZone' | 'back' | 'huoban1' | 'huoban2' | 'nd_hotUpdate' | 'rootNode' | 'lb_version', Node>;

/** The first scene: its picture stands at once, then come the update and the login. */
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
    // On its way while the player reads the notice. A failure is met again, and told, by who needs the data.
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

  /** Fills a tall screen; a wide one shows the whole zone, smaller. */
  private fit(): void {
    const { rootZone, back } = this.view;
    (back.get(Widget) as Widget).bottom = Math.min(0, screen.size.height - HORIZON);
    // First, since it fills the screen by it.
    rootZone.setScale(getScreenScale());
    (rootZone.get(Widget) as Widget).enabled = !isWideScreen();
    if (isWideScreen()) rootZone.setSize(750, 1334).setPosition(screen.size.width / 2, screen.size.height / 2);
  }
}

async function loadPrefab(name: string): Promise<Prefab> {
  return (await bundles.load('launchBound')).load<Prefab>(`prefabs/${name}`);
}

/** Up and down without end, with a little step aside. */
function bob(node: Node, x: number, y: number): void {
  tween(node)
    .by(1.5, { x, y }, { easing: 'sineInOut' })
    .by(1.5, { x: -x, y: -y }, { easing: 'sineInOut' })
    .forever()
    .start();
}
