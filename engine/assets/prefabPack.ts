import type { PrefabComponent, PrefabNode } from './formats.ts';

/**
 * Many nodes of a pack of prefabs have identical components. The stored pack lists each component once under this key,
 * and its nodes hold indexes into that list, which makes the files a third smaller.
 */
const SHARED_COMPONENTS = '$components';

type StoredNode = Omit<PrefabNode, 'components' | 'children'> & {
  components?: (PrefabComponent | number)[];
  children?: StoredNode[];
};

export function packPrefabs(prefabs: Record<string, PrefabNode>): Record<string, unknown> {
  const shared: PrefabComponent[] = [];
  const indexes = new Map<string, number>();
  const indexOf = (component: PrefabComponent): number => {
    const key = JSON.stringify(component);
    const index = indexes.get(key) ?? shared.push(component) - 1;
    indexes.set(key, index);
    return index;
  };
  const store = (node: PrefabNode): StoredNode => ({
    ...node,
    components: node.components?.map(indexOf),
    children: node.children?.map(store),
  });
  const stored = Object.entries(prefabs).map(([path, root]) => [path, store(root)]);
  return { ...Object.fromEntries(stored), [SHARED_COMPONENTS]: shared };
}

/** Restores the packs that `packPrefabs` wrote, and returns other packs unchanged. */
export function unpackPrefabs(pack: Record<string, unknown>): Record<string, unknown> {
  const { [SHARED_COMPONENTS]: list, ...prefabs } = pack;
  const shared = list as PrefabComponent[] | undefined;
  if (!shared) return pack;
  const restore = (node: StoredNode): void => {
    node.components &&= node.components.map((index) => shared[index as number] as PrefabComponent);
    node.children?.forEach(restore);
  };
  for (const root of Object.values(prefabs)) restore(root as StoredNode);
  return prefabs;
}
