import { type Asset, type Bundle, bundles, type Prefab, type Progress } from '#engine';
import { AssetLoader } from './AssetLoader.ts';

const open = async (bundle: Bundle | string): Promise<Bundle> =>
  typeof bundle === 'string' ? AssetLoader.loadBundle(bundle) : bundle;

/** Loads assets from a bundle. A bundle that is given by name is loaded first if necessary. */
export const BundleLoader = {
  async load<T extends Asset>(bundle: Bundle | string, path: string): Promise<T> {
    return (await open(bundle)).load<T>(path);
  },

  /** `load` with callbacks. */
  loadAsset<T extends Asset>(
    path: string,
    bundle: Bundle | string,
    done: (error: unknown, asset?: T) => void,
    onProgress?: Progress,
  ): void {
    onProgress?.(0, 1);
    BundleLoader.load<T>(bundle, path).then((asset) => {
      onProgress?.(1, 1);
      done(null, asset);
    }, done);
  },

  /** The asset if it is loaded already, otherwise null. */
  get<T extends Asset>(bundle: Bundle | string, path: string): T | null {
    return (typeof bundle === 'string' ? bundles.get(bundle) : bundle)?.get<T>(path) ?? null;
  },

  async loadDir<T extends Asset>(bundle: Bundle | string, folder: string, onProgress?: Progress): Promise<T[]> {
    return (await open(bundle)).loadFolder<T>(folder, onProgress);
  },

  loadScene(bundle: Bundle, name: string): Promise<Prefab> {
    return bundle.load<Prefab>(`scenes/${name}`);
  },

  /** Fetches the asset's files, so that a later `load` does not wait for the network. */
  async preload(bundle: Bundle | string, path: string): Promise<void> {
    await (await open(bundle)).preload(path);
  },
};
