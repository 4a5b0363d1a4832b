import { Asset } from './Asset.ts';
import type { PrefabNode } from './formats.ts';

/** A tree of nodes with components, as data. `instantiate` makes nodes of it. */
export class Prefab extends Asset {
  /** Cache for `instantiate`: the tree with its component classes and assets resolved. */
  _plan: unknown = null;

  /** `find` resolves an asset address in the components' settings. */
  constructor(
    name: string,
    readonly root: PrefabNode,
    readonly find: (address: string) => Asset | null = () => null,
  ) {
    super(name);
  }
}
