/*
 * Generates a TypeScript module from the prefabs: a union of their names, the game classes on each
 * root, and one interface per prefab with a field for each distinct node name. Sorting by name
 * keeps the text the same when differently named prefabs arrive in another order.
 */
import type { PrefabNode } from '../../engine/assets/formats.ts';

/** The source of `#views`: for each prefab the nodes that code finds by name, and the game's classes on its root. */
export function viewTypes(prefabs: PrefabNode[], componentFiles: ReadonlyMap<string, string | undefined>): string {
  const sorted = [...prefabs].sort((a, b) => (a.name < b.name ? -1 : 1));
  const names = sorted.map(({ name }) => `  | ${quote(name)}`).join('\n') || '  never';
  return `// Written by the asset compiler.
import type { Node } from '#engine';

export type PrefabName =
${names};

export interface RootComponents {
${sorted.map((prefab) => rootComponents(prefab, componentFiles)).join('')}}
${sorted.map(view).join('')}`;
}

function rootComponents({ name, components = [] }: PrefabNode, files: ReadonlyMap<string, string | undefined>): string {
  const types = components.flatMap(({ type }) => {
    const file = files.get(type);
    // Components from outside `src/` or without a known file are dropped; a prefab left with none
    // gets no entry.
    return file?.startsWith('src/') ? [`import('../../${file}').${type}`] : [];
  });
  return types.length > 0 ? `  ${quote(name)}: ${types.join(' | ')};\n` : '';
}

function view(root: PrefabNode): string {
  const names = new Set<string>();
  const visit = (node: PrefabNode): void => {
    names.add(node.name);
    node.children?.forEach(visit);
  };
  visit(root);
  // Nodes that share a name share one field, and those called `Node` get none.
  names.delete('Node');
  const fields = [...names].map((name) => `  readonly ${isPlain(name) ? name : quote(name)}: Node;\n`).join('');
  // A root named `btn-ok` gives `auto_btn_ok`.
  return `\nexport interface auto_${root.name.replace(/\W/g, '_')} {\n${fields}}\n`;
}

const quote = (name: string): string => `'${name.replace(/[\\']/g, '\\$&')}'`;

const isPlain = (name: string): boolean => /^[A-Za-z_$][\w$]*$/.test(name);
