import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';
import type { Bundle, Progress } from './Bundle.ts';
import { bundles } from './bundles.ts';
import { instantiate } from './instantiate.ts';
import type { Prefab } from './Prefab.ts';

/** The bundle that holds the scene, and its path there. */
function locate(name: string): [Bundle, string] {
  for (const bundle of bundles.all) {
    for (const [path, entry] of Object.entries(bundle.index.assets)) {
      if (entry.kind === 'scene' && path.split('/').at(-1) === name) return [bundle, path];
    }
  }
  throw new Error(`no loaded bundle has a scene ${name}`);
}

/** Scenes by name, from the bundles that are loaded. */
export const scenes = {
  async preload(name: string, onProgress?: Progress): Promise<void> {
    const [bundle, path] = locate(name);
    onProgress?.(0, 1);
    await bundle.preload(path);
    onProgress?.(1, 1);
  },

  /** Loads the scene and puts it in the place of the running one. */
  async run(name: string): Promise<Node> {
    const [bundle, path] = locate(name);
    const scene = instantiate(await bundle.load<Prefab>(path));
    director.run(scene);
    return scene;
  },
};
