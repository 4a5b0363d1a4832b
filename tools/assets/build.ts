import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { PrefabNode } from '../../engine/assets/formats.ts';
import { packIndex } from '../../engine/assets/indexFile.ts';
import { packFrames } from './atlases.ts';
import { Cache } from './Cache.ts';
import { Mistakes } from './Mistakes.ts';
import { componentNames, Names } from './names.ts';
import { type Packed, packBundle } from './packs.ts';
import { checkNodes, link } from './references.ts';
import { Closures, findSources, type Source } from './sources.ts';
import { forgetStamp, stamp } from './stamp.ts';
import { type Thing, thingsOf } from './things.ts';
import { viewTypes } from './views.ts';

export interface Result {
  /** "file: names: reason" */
  mistakes: string[];
  assets: number;
}

/** The bundle whose "jsons" hold the name tables. */
const MAIN = 'gameResource';
const LARGEST_FILE = 512 * 1024;

/** Compiles `assets` below `root` to `build/assets`. What is sound is written even when there are mistakes elsewhere. */
export async function build(root: string): Promise<Result> {
  const sources = findSources(root);
  const began = Date.now();
  const closures = new Closures(root);
  const own = closures.of('tools/assets/things.ts');
  const mistakes = new Mistakes();
  const cache = new Cache(root);

  const made = await Promise.all(
    sources.map(async (source): Promise<[Source, Thing[]]> => {
      try {
        return [source, await thingsOf(root, source, own + closures.of(source.file), cache)];
      } catch (error) {
        mistakes.add(source.file, error instanceof Error ? error.message : String(error));
        return [source, []];
      }
    }),
  );

  const names = new Names();
  const things: { source: Source; thing: Thing }[] = [];
  for (const [source, all] of made) {
    for (const thing of all) {
      const mistake = names.add(source.bundle, thing);
      if (mistake) mistakes.add(source.file, mistake);
      else things.push({ source, thing });
    }
  }

  const registered = componentNames(root);
  const bundles = new Map<string, { frames: Thing[]; packed: Packed[] }>([
    [MAIN, { frames: [], packed: tables(names) }],
  ]);
  for (const { source, thing } of things) {
    const bundle = bundles.get(source.bundle) ?? { frames: [], packed: [] };
    bundles.set(source.bundle, bundle);
    const { kind } = thing;
    if (kind === 'frame') {
      bundle.frames.push(thing);
      continue;
    }
    const linked =
      kind === 'json' ? { content: thing.content, uses: [], mistakes: [] } : link(thing.content, source.bundle, names);
    if (kind === 'prefab' || kind === 'scene') {
      linked.mistakes.push(...checkNodes(linked.content as PrefabNode, registered));
    }
    for (const mistake of linked.mistakes) mistakes.add(source.file, mistake, thing.name);
    bundle.packed.push({ ...thing, kind, content: linked.content, uses: linked.uses });
  }

  const written = new Set<string>();
  for (const [name, { frames, packed }] of bundles) {
    const out = join(root, 'build/assets', name);
    mkdirSync(out, { recursive: true });
    const entries = await packFrames(cache, frames, out, (frame, reason) => {
      const file = things.find(({ thing }) => thing === frame)?.source.file;
      mistakes.add(file ?? name, `cannot be drawn: ${reason}`, frame.name);
    });
    for (const entry of entries.values()) written.add(join(out, entry.atlas));
    const { index, packs } = packBundle(name, packed, entries);
    packs.set('index.json', JSON.stringify(packIndex(index)));
    for (const [file, text] of packs) {
      write(join(out, file), text);
      written.add(join(out, file));
    }
  }
  for (const file of written) {
    const { size } = statSync(file);
    if (size > LARGEST_FILE) mistakes.add(file.slice(root.length + 1), `${size} bytes are too many for one file`);
  }
  removeOthers(join(root, 'build/assets'), written);
  cache.sweep();
  const prefabs = things.filter(({ thing }) => thing.kind === 'prefab').map(({ thing }) => thing.content as PrefabNode);
  write(join(root, 'build/gen/views.ts'), viewTypes(prefabs));

  if (mistakes.lines.length === 0) stamp(root, sources, closures, began, written);
  else forgetStamp(root);
  return { mistakes: mistakes.lines, assets: things.length };
}

const tables = (names: Names): Packed[] =>
  Object.entries(names.tables()).map(([name, content]) => ({
    kind: 'json',
    path: `jsons/${name}`,
    name,
    content,
    uses: [],
  }));

/** Readers never see half a file. */
function write(file: string, text: string): void {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.new`, text);
  renameSync(`${file}.new`, file);
}

function removeOthers(folder: string, written: ReadonlySet<string>): void {
  for (const entry of readdirSync(folder, { recursive: true }) as string[]) {
    const file = join(folder, entry);
    if (!written.has(file) && statSync(file).isFile()) rmSync(file);
  }
}
