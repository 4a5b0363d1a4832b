import type { Prefab } from '#engine';
import { CountedCache } from './CountedCache.ts';

/** Prefabs by name. A prefab is released as soon as its last user is done with it. */
export class PrefabLoad extends CountedCache<Prefab> {
  static readonly Instance = new PrefabLoad('prefabJson', 0);

  /** Rejects when the prefab cannot be loaded. */
  loadAssets(name: string): Promise<Prefab> {
    return this.load(name);
  }
}
