import type { PrefabNode } from '../../engine/assets/formats.ts';
import type { AssetAddress, Names } from './names.ts';

/** The result of resolving the references of one asset. */
interface Linked {
  content: unknown;
  /** The assets that it references; those that code looks up at run time are not included. */
  uses: AssetAddress[];
  errors: string[];
}

const MARK = /^(frame|prefab|rig|sound|music|clip|particles|json):(.+)$/;

/** Replaces the names in references such as "frame:itemIcon_1" by full addresses. */
export function link(content: unknown, bundle: string, names: Names): Linked {
  const uses: AssetAddress[] = [];
  const errors: string[] = [];
  const visit = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(visit);
    if (typeof value === 'object' && value !== null) {
      return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, visit(inner)]));
    }
    const [, kind, text] = (typeof value === 'string' && MARK.exec(value)) || [];
    if (!kind || !text) return value;
    const target = names.find(kind, text, bundle);
    if (!target) {
      errors.push(`there is no ${kind} "${text}"${names.like(kind, text)}`);
      return value;
    }
    uses.push(target);
    return `${kind}:${target.bundle === bundle ? '' : `${target.bundle}:`}${target.path}`;
  };
  return { content: visit(content), uses, errors };
}

/** Returns errors for unregistered components and for "node:" paths that match no node or several. */
export function checkNodes(root: PrefabNode, components: ReadonlySet<string>): string[] {
  const errors: string[] = [];
  const visit = (node: PrefabNode, path: string): void => {
    for (const { type, settings } of node.components ?? []) {
      if (!components.has(type)) errors.push(`"${type}" is in no components.ts that src/main.ts imports`);
      for (const value of Object.values(settings ?? {}).flat()) {
        if (typeof value !== 'string' || !value.startsWith('node:')) continue;
        const reached = follow(root, value.slice(5)).length;
        if (reached === 1) continue;
        const reason = reached === 0 ? 'there is no such node' : 'several nodes match: give them different names';
        errors.push(`${type} on ${path} names "${value}", ${reason}`);
      }
    }
    for (const child of node.children ?? []) visit(child, `${path}/${child.name}`);
  };
  visit(root, root.name);
  return errors;
}

/** All nodes of that path, more than one when siblings share a name. "#2" is the third child, whatever its name. */
function follow(root: PrefabNode, path: string): PrefabNode[] {
  let nodes = [root];
  for (const step of path ? path.split('/') : []) {
    const fits = (child: PrefabNode, i: number): boolean =>
      step.startsWith('#') ? step === `#${i}` : child.name === step;
    nodes = nodes.flatMap((node) => node.children?.filter(fits) ?? []);
  }
  return nodes;
}
