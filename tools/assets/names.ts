import { readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import type { SourceAsset } from './readSource.ts';
import { componentLists } from './sources.ts';

/** The address of an asset. */
export interface AssetAddress {
  bundle: string;
  path: string;
}

/** The name table of each kind of asset that the game looks up by name. */
const TABLES: Record<string, string> = {
  prefab: 'prefabJson',
  frame: 'iconJson',
  rig: 'spineJson',
  sound: 'audioJson',
};

/** All assets of all bundles, by address and by name. */
export class Names {
  /** By kind and name: "rig:hero_1". */
  private readonly byName = new Map<string, AssetAddress>();
  private readonly paths = new Set<string>();
  /** For each path, the first bundle that has it. */
  private readonly firstBundles = new Map<string, string>();

  /** Registers an asset; returns an error message if its path or name is taken. */
  add(bundle: string, { kind, path, name }: SourceAsset): string | undefined {
    const address = `${bundle}$${path}`;
    if (this.paths.has(address)) return `"${path}" is defined twice`;
    this.paths.add(address);
    if (!this.firstBundles.has(path)) this.firstBundles.set(path, bundle);
    const called = kind === 'music' ? 'sound' : kind;
    if (called === 'json' || (called === 'frame' && !path.startsWith('textures/icon/'))) return;
    const known = this.byName.get(`${called}:${name}`);
    if (known) return `the name "${name}" is taken by ${known.bundle}$${known.path}`;
    this.byName.set(`${called}:${name}`, { bundle, path });
    return;
  }

  /** Resolves a reference: a path (below `textures` for pictures) in this or another bundle, or a name. */
  find(kind: string, text: string, bundle: string): AssetAddress | undefined {
    const [, other, path = text] = /^([^$:]+)[$:](.+)$/.exec(text) ?? [];
    const tries = kind === 'frame' ? [path, `${path}/spriteFrame`, `textures/${path}/spriteFrame`] : [path];
    const home = other ?? bundle;
    const exact = tries.find((one) => this.paths.has(`${home}$${one}`));
    if (exact) return { bundle: home, path: exact };
    const elsewhere = other ? undefined : tries.find((one) => this.firstBundles.has(one));
    if (elsewhere) return { bundle: this.firstBundles.get(elsewhere) ?? bundle, path: elsewhere };
    return this.byName.get(`${kind}:${text}`);
  }

  /** Suggests similar names for the error message of a typo. */
  like(kind: string, text: string): string {
    const start = text.slice(text.lastIndexOf('/') + 1, -2).toLowerCase();
    const near = [...this.byName.keys()].filter((key) => key.toLowerCase().startsWith(`${kind}:${start}`)).slice(0, 3);
    return near.length ? `; there is ${near.map((key) => key.slice(kind.length + 1)).join(', ')}` : '';
  }

  /** The name tables, each mapping a name to "bundle$path". */
  tables(): Record<string, Record<string, string>> {
    const tables = Object.fromEntries(Object.values(TABLES).map((table) => [table, {} as Record<string, string>]));
    for (const [key, { bundle, path }] of this.byName) {
      const [kind = '', name = ''] = key.split(':');
      const table = tables[TABLES[kind] ?? ''];
      if (table) table[name] = `${bundle}$${path}`;
    }
    return tables;
  }
}

/**
 * The components in the `components.register({ … })` lists of the engine and the game: each name with the file that the
 * list imports it from (relative to `root`), if there is such an import.
 */
export function registeredComponents(root: string): Map<string, string | undefined> {
  const components = new Map<string, string | undefined>();
  for (const list of componentLists(root)) {
    const text = readFileSync(join(root, list), 'utf8').replace(/\/\*[\s\S]*?\*\/|\/\/.*/g, '');
    const files = new Map<string, string>();
    for (const [, names = '', path = ''] of text.matchAll(/import \{([^}]*)\} from '(\.[^']+)'/g)) {
      for (const name of names.split(',')) files.set(name.trim(), posix.join(posix.dirname(list), path));
    }
    for (const [, body = ''] of text.matchAll(/components\.register\(\{([^}]*)\}/g)) {
      for (const entry of body.split(',')) {
        const name = entry
          .split(':')[0]
          ?.trim()
          .replace(/^['"]|['"]$/g, '');
        if (name) components.set(name, files.get(name));
      }
    }
  }
  return components;
}
