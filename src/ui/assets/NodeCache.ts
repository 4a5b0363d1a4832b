import { instantiate, type Node, type Prefab } from '#engine';
import { loadPrefab } from './loadPrefab.ts';

/** Prefabs that somebody makes nodes of again and again. They stay loaded until their owner gives them back. */
export class NodeCache {
  static readonly Instance = new NodeCache();

  private owners = new Map<string, Map<string, Prefab>>();

  /** A fresh node. */
  async getNode(owner: string, name: string): Promise<Node> {
    return instantiate(await this.keep(owner, name));
  }

  /** A fresh node at once, or null while the prefab is not here. */
  findNode(owner: string, name: string): Node | null {
    const prefab = this.owners.get(owner)?.get(name);
    return prefab ? instantiate(prefab) : null;
  }

  async preload(owner: string, name: string): Promise<true> {
    await this.keep(owner, name);
    return true;
  }

  dispose(owner: string): void {
    for (const prefab of this.owners.get(owner)?.values() ?? []) prefab.release();
    this.owners.delete(owner);
  }

  clear(): void {
    for (const owner of [...this.owners.keys()]) this.dispose(owner);
  }

  /** Rejects when the owner gave everything back meanwhile. */
  private async keep(owner: string, name: string): Promise<Prefab> {
    const kept = this.owners.get(owner) ?? new Map<string, Prefab>();
    this.owners.set(owner, kept);
    const known = kept.get(name);
    if (known) return known;
    const prefab = await loadPrefab(name);
    if (this.owners.get(owner) !== kept) throw new Error(`${owner} no longer waits for ${name}`);
    if (!kept.has(name)) kept.set(name, prefab.addRef());
    return prefab;
  }
}
