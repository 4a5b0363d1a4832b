import { Asset } from './Asset.ts';
import type { PrefabNode } from './formats.ts';

/** A tree of nodes with components, as data. `instantiate` makes nodes of it. */
export class Prefab extends Asset {
  /** What `instantiate` worked out the first time. */
  _plan: unknown = null;

  /** `find`: the asset that a text in the settings names. */
  constructor(
    name: string,
    readonly root: PrefabNode,
    readonly find: (address: string) => Asset | null = () => null,
  ) {
    super(name);
  }
}
