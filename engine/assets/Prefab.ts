import { Asset } from './Asset.ts';
import type { PrefabNode } from './formats.ts';

/** A tree of nodes with components, as data. `instantiate` makes nodes of it. */
export class Prefab extends Asset {
  constructor(readonly root: PrefabNode) {
    super(root.name);
  }
}
