import type { Asset } from '#engine';
import { getConfigValue } from '#shell/tables/store';
import { splitAddress } from '../panels/prefabName.ts';
import { BundleLoader } from './BundleLoader.ts';

interface Entry<T> {
  /** The cache holds one reference on it. */
  asset: T | null;
  uses: number;
  loads: number;
}

/** Assets by name, with a count of their users. Unused assets are released once the cache knows too many names. */
export abstract class CountedCache<T extends Asset> {
  private readonly entries = new Map<string, Entry<T>>();

  /**
   * @param config The JSON config that maps names to addresses.
   * @param RemanberUrlCount Number of names, used and unused, up to which unused assets stay cached.
   */
  constructor(
    private readonly config: string,
    readonly RemanberUrlCount: number,
  ) {}

  /** Fetches assets one after the other, without taking a reference. */
  async preLoad(names: string | readonly string[]): Promise<void> {
    for (const name of [names].flat()) await BundleLoader.preload(...this.locate(name));
  }

  /** The asset if it is loaded already, otherwise null. */
  find(name: string): T | null {
    const asset = BundleLoader.get<T>(...splitAddress(getConfigValue<string>(this.config, name) ?? ''));
    return asset && this.hold(name, asset);
  }

  addUrlBeUsedCount(name: string): void {
    this.entry(name).uses++;
  }

  delUrlBeUsedCount(name: string): void {
    const entry = this.entries.get(name);
    if (entry) entry.uses = Math.max(0, entry.uses - 1);
    if (this.entries.size <= this.RemanberUrlCount) return;
    for (const [other, { uses, loads }] of this.entries) if (uses === 0 && loads === 0) this.releaseDBAssets(other);
  }

  addLoadingUrlCount(name: string): void {
    this.entry(name).loads++;
  }

  delLoadingUrlCount(name: string): void {
    const entry = this.entries.get(name);
    if (entry) entry.loads = Math.max(0, entry.loads - 1);
  }

  releaseDBAssets(name: string): void {
    this.entries.get(name)?.asset?.release();
    this.entries.delete(name);
  }

  protected async load(name: string): Promise<T> {
    this.addLoadingUrlCount(name);
    try {
      return this.hold(name, await BundleLoader.load<T>(...this.locate(name)));
    } finally {
      this.delLoadingUrlCount(name);
    }
  }

  /** After a restart the bundle yields a new asset under the same name, which replaces the old one. */
  private hold(name: string, asset: T): T {
    const entry = this.entry(name);
    if (entry.asset !== asset) {
      entry.asset?.release();
      entry.asset = asset.addRef();
    }
    return asset;
  }

  private locate(name: string): [bundle: string, path: string] {
    const address = getConfigValue<string>(this.config, name);
    if (!address) throw new Error(`${this.config} has no entry ${name}`);
    return splitAddress(address);
  }

  private entry(name: string): Entry<T> {
    const entry = this.entries.get(name) ?? { asset: null, uses: 0, loads: 0 };
    this.entries.set(name, entry);
    return entry;
  }
}
