import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';
import type { Bundle, Progress } from './Bundle.ts';
import { bundles } from './bundles.ts';
import { instantiate } from './instantiate.ts';
import type { Prefab } from './Prefab.ts';

/** Returns the bundle that holds the scene, and the scene's path in it. */
function locate(name: string): [Bundle, string] {
  for (const bundle of bundles.all) {
    for (const [path, entry] of Object.entries(bundle.index.assets)) {
      if (entry.kind === 'scene' && path.split('/').at(-1) === name) return [bundle, path];
    }
  }
  throw new Error(`no loaded bundle has a scene ${name}`);
}

/** Loads and runs scenes of the loaded bundles by name. */
export const scenes = {
  async preload(name: string, onProgress?: Progress): Promise<void> {
    const [bundle, path] = locate(name);
    onProgress?.(0, 1);
    await bundle.preload(path);
    onProgress?.(1, 1);
  },

  /** Loads the scene and replaces the running one. */
  async run(name: string): Promise<Node> {
    const [bundle, path] = locate(name);
    const scene = instantiate(await bundle.load<Prefab>(path));
    director.run(scene);
    return scene;
  },
};
