/*
 * Shows one prefab on its own, taking its address from the query string as bundle and path joined
 * by `$`. Placeholder classes are registered before the prefab is instantiated and the scene is
 * run. The promise on `window.shown` settles once the frames have been started, and rejects if a
 * load fails.
 */
import {
  bundles,
  Component,
  components,
  director,
  frames,
  instantiate,
  List,
  Node,
  type Prefab,
  screen,
} from '#engine';
import type { PrefabNode } from '#engine/assets/formats';
import '#engine/components';
import { openScreen } from '#engine/render/openScreen';

const ROWS = 5000;

/** Shows a prefab alone, without the code of the game; lists repeat their template. */
async function show(address: string): Promise<void> {
  const [bundle = '', path = ''] = address.split('$');
  await openScreen(document.getElementById('game') as HTMLElement);
  const prefab = await (await bundles.load(bundle)).load<Prefab>(path);
  standIn(prefab.root);
  const scene = new Node('Scene');
  const stage = scene.add(new Node('Stage').setSize(screen.size.width, screen.size.height));
  stage.setPosition(screen.size.width / 2, screen.size.height / 2);
  const shown = stage.add(instantiate(prefab));
  director.run(scene);
  for (const list of shown.getAll(List)) list.count = ROWS;
  frames.start();
}

/** Registers empty stand-ins for the game's components. */
function standIn({ components: parts = [], children = [] }: PrefabNode): void {
  // A type that is already registered keeps its real class, and one that occurs twice in the tree
  // is registered once.
  for (const { type } of parts) if (!components.find(type)) components.register({ [type]: class extends Component {} });
  children.forEach(standIn);
}

(window as unknown as { shown: Promise<void> }).shown = show(decodeURIComponent(location.search.slice(1)));
