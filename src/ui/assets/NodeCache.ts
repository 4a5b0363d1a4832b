import { instantiate, type Node, Prefab } from '#engine';
import { BundleLoader } from './BundleLoader.ts';
import { PrefabLoad } from './PrefabLoad.ts';

type Prefabs = Map<string, Prefab>;

/** Prefabs that are instantiated repeatedly, by owner and name. They stay loaded until their owner is disposed. */
export class NodeCache {
  static readonly Instance = new NodeCache();

  private readonly owners = new Map<string, Prefabs>();

  /** Returns a new instance, loading the prefab if necessary. */
  async getNode(owner: string, name: string): Promise<Node> {
    return instantiate(await this.load(owner, name));
  }

  /** Returns a new instance, or null if the owner has not loaded the prefab yet. */
  findNode(owner: string, name: string): Node | null {
    const prefab = this.owners.get(owner)?.get(name);
    return prefab ? instantiate(prefab) : null;
  }

  async preload(owner: string, name: string): Promise<true> {
    await this.load(owner, name);
    return true;
  }

  /** Caches the prefab at a path under its own name. */
  async preLoadPrefabByPath(owner: string, bundle: string, path: string): Promise<void> {
    this.keep(owner, this.prefabsOf(owner), await BundleLoader.load<Prefab>(bundle, path));
  }

  /** Caches every prefab of a folder under its own name. */
  async preloadDir(owner: string, bundle: string, folder: string): Promise<void> {
    const prefabs = this.prefabsOf(owner);
    for (const asset of await BundleLoader.loadDir(bundle, folder)) {
      if (asset instanceof Prefab) this.keep(owner, prefabs, asset);
    }
  }

  dispose(owner: string): void {
    for (const name of this.owners.get(owner)?.keys() ?? []) PrefabLoad.Instance.delUrlBeUsedCount(name);
    this.owners.delete(owner);
  }

  clear(): void {
    for (const owner of [...this.owners.keys()]) this.dispose(owner);
  }

  private async load(owner: string, name: string): Promise<Prefab> {
    const prefabs = this.prefabsOf(owner);
    return prefabs.get(name) ?? this.keep(owner, prefabs, await PrefabLoad.Instance.loadAssets(name), name);
  }

  /** Throws if the owner was disposed while the prefab was loading. */
  private keep(owner: string, prefabs: Prefabs, prefab: Prefab, name = prefab.name): Prefab {
    if (this.owners.get(owner) !== prefabs) throw new Error(`${owner} was disposed while ${name} was loading`);
    if (!prefabs.has(name)) PrefabLoad.Instance.addUrlBeUsedCount(name);
    prefabs.set(name, prefab);
    return prefab;
  }

  private prefabsOf(owner: string): Prefabs {
    const prefabs = this.owners.get(owner) ?? new Map();
    this.owners.set(owner, prefabs);
    return prefabs;
  }
}
