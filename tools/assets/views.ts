import type { PrefabNode } from '../../engine/assets/formats.ts';

/** The typed bindings: for each prefab the nodes that code finds by name. */
export function viewTypes(prefabs: PrefabNode[]): string {
  const sorted = [...prefabs].sort((a, b) => (a.name < b.name ? -1 : 1));
  const names = sorted.map(({ name }) => `  | ${quote(name)}`).join('\n') || '  never';
  return `// Written by the asset compiler.
import type { Node } from '#engine';

export type PrefabName =
${names};
${sorted.map(view).join('')}`;
}

function view(root: PrefabNode): string {
  const names = new Set<string>();
  const visit = (node: PrefabNode): void => {
    names.add(node.name);
    node.children?.forEach(visit);
  };
  visit(root);
  names.delete('Node');
  const fields = [...names].map((name) => `  readonly ${isPlain(name) ? name : quote(name)}: Node;\n`).join('');
  return `\nexport interface auto_${root.name.replace(/\W/g, '_')} {\n${fields}}\n`;
}

const quote = (name: string): string => `'${name.replace(/[\\']/g, '\\$&')}'`;

const isPlain = (name: string): boolean => /^[A-Za-z_$][\w$]*$/.test(name);
