import type { Node } from '../core/Node.ts';

/**
 * Returns the nodes of a tree by name, the root included: `bindView<auto_PrefabUI_Top>(node).lb_chapter`. Of nodes with
 * the same name, the first in depth-first order wins.
 */
export function bindView<T extends object = Record<string, Node>>(root: Node): T {
  const view: Record<string, Node> = {};
  root.walk((node) => {
    view[node.name] ??= node;
  });
  return view as T;
}
