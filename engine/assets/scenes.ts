import type { Node } from '../core/Node.ts';
import type { Progress } from './Bundle.ts';

/** Scenes by name, from the bundles that are loaded. */
export const scenes = {
  preload(_name: string, _onProgress?: Progress): Promise<void> {
    return Promise.resolve();
  },

  /** Loads the scene and puts it in the place of the running one. */
  run(name: string): Promise<Node> {
    return Promise.reject(new Error(`scene ${name} cannot be loaded`));
  },
};
