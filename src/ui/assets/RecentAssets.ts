import type { Asset } from '#engine';

/** Assets that nobody uses any more stay loaded until so many newer ones came. */
export class RecentAssets<T extends Asset> {
  /** Each with the one reference of its last user, the oldest first. */
  private readonly kept = new Set<T>();

  constructor(private readonly most: number) {}

  /** Somebody uses it from now on. */
  take(asset: T): T {
    return this.kept.delete(asset) ? asset : asset.addRef();
  }

  /** He does not any more. */
  give(asset: T): void {
    if (this.kept.delete(asset)) asset.release();
    this.kept.add(asset);
    const [oldest] = this.kept;
    if (this.kept.size <= this.most || !oldest) return;
    this.kept.delete(oldest);
    oldest.release();
  }
}
