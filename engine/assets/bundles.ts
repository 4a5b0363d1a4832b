/*
 * Opens bundles by reading their index files and keeps one `Bundle` per name. `load` stores its
 * promise at once, while `open` fills `loaded` only when the index has arrived, so `get` and `all`
 * do not show a bundle that is still loading.
 */
import { files } from '../platform/files.ts';
import { Bundle, type BundleRegistry } from './Bundle.ts';
import { unpackIndex } from './indexFile.ts';

/** All bundles by name. */
class Bundles implements BundleRegistry {
  private readonly loaded = new Map<string, Bundle>();
  private readonly loading = new Map<string, Promise<Bundle>>();

  /** Loads the bundle's index; repeated calls share one load. */
  load(name: string): Promise<Bundle> {
    let result = this.loading.get(name);
    if (!result) {
      result = this.open(name);
      this.loading.set(name, result);
      // A failed load is forgotten so that the next call tries again; the caller still receives
      // the rejection.
      result.catch(() => this.loading.delete(name));
    }
    return result;
  }

  get(name: string): Bundle | null {
    return this.loaded.get(name) ?? null;
  }

  get all(): Bundle[] {
    return [...this.loaded.values()];
  }

  /** Drops the bundle and all its assets. */
  remove(name: string): void {
    this.get(name)?.clear();
    this.loaded.delete(name);
    this.loading.delete(name);
  }

  private async open(name: string): Promise<Bundle> {
    const index = unpackIndex(await files.json(`assets/${name}/index.json`));
    const bundle = new Bundle(name, index, this);
    this.loaded.set(name, bundle);
    return bundle;
  }
}

export const bundles = new Bundles();
