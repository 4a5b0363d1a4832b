import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** A module below `assets/<bundle>`. */
export interface Source {
  /** Path from the project root, with "/" as the separator. */
  file: string;
  bundle: string;
  /** Folder of its assets within the bundle. */
  folder: string;
  /** File name without the extension. */
  name: string;
}

export function findSources(root: string): Source[] {
  return filesBelow(root, 'assets')
    .filter((file) => /^assets\/[^/]+\/.+\.tsx?$/.test(file) && !/\/_|\.test\.tsx?$|\.d\.ts$/.test(file))
    .map((file) => {
      const [, bundle = '', ...parts] = file.split('/');
      const name = (parts.pop() ?? '').replace(/\.tsx?$/, '');
      return { file, bundle, folder: parts.join('/'), name };
    });
}

/** The files that decide which components prefabs may use: the engine's list, the game's entry and the lists it imports. */
export function componentLists(root: string): string[] {
  const entry = 'src/main.ts';
  const imports = readFileSync(join(root, entry), 'utf8').matchAll(/^import '\.\/(.+\/components\.ts)'/gm);
  return ['engine/components.ts', entry, ...[...imports].map(([, file]) => `src/${file}`)];
}

/** Sorted paths from the root; empty if the folder does not exist. */
function filesBelow(root: string, folder: string): string[] {
  if (!existsSync(join(root, folder))) return [];
  const files = readdirSync(join(root, folder), { recursive: true }) as string[];
  return files.map((file) => `${folder}/${file.replaceAll('\\', '/')}`).sort();
}

export const hash = (...parts: (string | Uint8Array)[]): string => {
  const sum = createHash('sha1');
  for (const part of parts) sum.update(part).update('\0');
  return sum.digest('hex').slice(0, 20);
};

/**
 * Hashes the dependencies of a module: its own text and that of every project file it imports, directly or not.
 * Packages are represented by the lock file.
 */
export class Dependencies {
  private readonly texts = new Map<string, { sum: string; imports: string[] }>();
  private readonly aliases: [start: string, end: string, target: string][];
  private readonly packages: string;

  constructor(private readonly root: string) {
    const read = (file: string): string => (existsSync(join(root, file)) ? readFileSync(join(root, file), 'utf8') : '');
    const { imports = {} } = JSON.parse(read('package.json') || '{}') as { imports?: Record<string, string> };
    this.aliases = Object.entries(imports).map(([alias, target]) => {
      const [start = '', end = ''] = alias.split('*');
      return [start, alias.includes('*') ? end : '\0', target];
    });
    this.packages = hash(read('package-lock.json'));
  }

  /** A hash that changes when the module or any of its dependencies changes. */
  of(file: string): string {
    const files = [...this.reach(file)].sort();
    return hash(this.packages, ...files.map((one) => one + this.text(one).sum));
  }

  /** The module and all project files that it imports, directly or not. */
  reach(file: string, seen = new Set<string>()): Set<string> {
    if (seen.has(file)) return seen;
    seen.add(file);
    for (const next of this.text(file).imports) this.reach(next, seen);
    return seen;
  }

  private text(file: string): { sum: string; imports: string[] } {
    let known = this.texts.get(file);
    if (!known) {
      const text = existsSync(join(this.root, file)) ? readFileSync(join(this.root, file), 'utf8') : '';
      const jsx = file.endsWith('.tsx') ? ['#prefab/jsx-runtime'] : [];
      const names = [...jsx, ...[...text.matchAll(IMPORT)].map((match) => match[1] ?? match[2] ?? '')];
      known = { sum: hash(text), imports: names.flatMap((name) => this.resolve(file, name) ?? []) };
      this.texts.set(file, known);
    }
    return known;
  }

  private resolve(from: string, name: string): string | null {
    if (name.startsWith('.')) return join(dirname(from), name).replaceAll('\\', '/');
    for (const [start, end, target] of this.aliases) {
      if (end === '\0' ? name === start : name.startsWith(start) && name.endsWith(end))
        return join(target.replace('*', name.slice(start.length, name.length - end.length))).replaceAll('\\', '/');
    }
    return null;
  }
}

const IMPORT =
  /(?:^|\n)\s*(?:import|export)\s+(?!type\b)[^'";]*?\bfrom\s*['"]([^'"]+)['"]|(?:^|\n)\s*import\s*['"]([^'"]+)['"]/g;
