import type { Asset } from '#engine';

/** Keeps unused assets loaded, up to a limit; the least recently used is released first. */
export class RecentAssets<T extends Asset> {
  /** Unused assets, oldest first. Each keeps the reference of its last user. */
  private readonly kept = new Set<T>();

  constructor(private readonly limit: number) {}

  /** Starts a use of the asset. */
  take(asset: T): T {
    return this.kept.delete(asset) ? asset : asset.addRef();
  }

  /** Ends a use of the asset. */
  release(asset: T): void {
    if (this.kept.delete(asset)) asset.release();
    this.kept.add(asset);
    const [oldest] = this.kept;
    if (this.kept.size <= this.limit || !oldest) return;
    this.kept.delete(oldest);
    oldest.release();
  }
}
