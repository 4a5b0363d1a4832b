import { bindView, type Node } from '#engine';

const views = new WeakMap<Node, Partial<Record<string, Node>>>();

/**
 * The descendants of a widget by name, bound once per node. Names are checked against the view type, but a variant of
 * the widget may lack some of the nodes.
 */
export function partsOf<View>(root: Node) {
  const view = views.get(root) ?? bindView(root);
  views.set(root, view);
  return {
    get: (name: keyof View & string): Node | null => view[name] ?? null,
    toggle(name: keyof View & string, isActive: boolean): void {
      const part = view[name];
      if (part) part.active = isActive;
    },
  };
}
