import type { Node } from '../core/Node.ts';

/**
 * The nodes of a view by name: `bindView<auto_PrefabUI_Top>(node).lb_chapter`. Of several nodes of one name the first
 * wins, a node before its children; the root stands under its own name.
 */
export function bindView<T extends object = Record<string, Node>>(root: Node): T {
  const view: Record<string, Node> = {};
  root.walk((node) => {
    view[node.name] ??= node;
  });
  return view as T;
}
