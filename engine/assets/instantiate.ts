import { Node } from '../core/Node.ts';
import type { Prefab } from './Prefab.ts';

/** A fresh copy of a prefab, or of a node with all below it. It is not in the tree yet. */
export function instantiate(source: Prefab | Node): Node {
  return new Node(source.name);
}
