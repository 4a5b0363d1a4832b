import type { SkeletonData } from '#engine';
import { CountedCache } from './CountedCache.ts';

/** Marks a text as the name of a skeleton. */
export const spineName = (name: string): string => name;

/** Skeleton data by name. Unused data stays cached for a while, because the same monsters keep coming back. */
export class SpineLoader extends CountedCache<SkeletonData> {
  static readonly Instance = new SpineLoader('spineJson', 100);

  /** Resolves with null when the data cannot be loaded. */
  async loadSpAssets(name: string): Promise<SkeletonData | null> {
    try {
      return await this.load(name);
    } catch (error) {
      console.error('捞汁加载不到龙骨资源', name, error);
      return null;
    }
  }
}
