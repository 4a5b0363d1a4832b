import { readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleIndex, PrefabNode } from '../../engine/assets/formats.ts';
import { packIndex } from '../../engine/assets/indexFile.ts';
import { packFrames } from './atlases.ts';
import { Cache } from './Cache.ts';
import { LoadOrder, type StageEntries } from './LoadOrder.ts';
import { Mistakes } from './Mistakes.ts';
import { Names, registeredComponents } from './names.ts';
import { filesOf, type Packed, packBundle } from './packs.ts';
import { checkNodes, link } from './references.ts';
import { Closures, findSources, type Source } from './sources.ts';
import { forgetStamp, stamp } from './stamp.ts';
import { LOAD_ORDER, type Thing, thingsOf } from './things.ts';
import { typeMistakes } from './typeMistakes.ts';
import { viewTypes } from './views.ts';
import { writeChanged } from './writeChanged.ts';

export interface Result {
  /** "file: names: reason" */
  mistakes: string[];
  assets: number;
}

/** An asset and its source module. */
interface Made {
  source: Source;
  thing: Thing;
}

/** The bundle whose "jsons" hold the name tables. */
const MAIN = 'gameResource';
const LARGEST_FILE = 512 * 1024;

/** Compiles `assets` below `root` to `build/assets`. Valid assets are written even when others have errors. */
export const build = (root: string): Promise<Result> => new Build(root).run();

class Build {
  private readonly began = Date.now();
  private readonly sources: Source[];
  private readonly closures: Closures;
  private readonly cache: Cache;
  private readonly components: ReadonlyMap<string, string | undefined>;
  private readonly names = new Names();
  private readonly mistakes = new Mistakes();
  private readonly indexes = new Map<string, BundleIndex>();

  constructor(private readonly root: string) {
    this.sources = findSources(root);
    this.closures = new Closures(root);
    this.cache = new Cache(root);
    this.components = registeredComponents(root);
  }

  async run(): Promise<Result> {
    const { root, mistakes } = this;
    const byTypes = typeMistakes(root);
    const all = await this.runSources();
    const stages = all.find(({ thing }) => thing.path === LOAD_ORDER);
    const made = this.named(all.filter((one) => one !== stages));
    const packed = this.link(made);
    const order = this.loadOrder(stages, made, packed);
    const written = new Set<string>();
    for (const bundle of new Set([MAIN, ...made.map(({ source }) => source.bundle)])) {
      const frames = made.filter(({ source, thing }) => source.bundle === bundle && thing.kind === 'frame');
      for (const file of await this.write(bundle, frames, packed.get(bundle) ?? [], order)) written.add(file);
    }
    written.add(this.writeStages(order));
    removeOthers(join(root, 'build/assets'), written);
    this.cache.sweep();
    const prefabs = made.filter(({ thing }) => thing.kind === 'prefab').map(({ thing }) => thing.content as PrefabNode);
    writeChanged(join(root, 'build/gen/views.ts'), viewTypes(prefabs, this.components));

    for (const { file, reason } of await byTypes) mistakes.add(file, reason);
    if (mistakes.lines.length === 0) stamp(root, this.sources, this.closures, this.began, written);
    else forgetStamp(root);
    return { mistakes: mistakes.lines, assets: made.length };
  }

  private async runSources(): Promise<Made[]> {
    const own = this.closures.of('tools/assets/things.ts');
    const all = await Promise.all(
      this.sources.map(async (source): Promise<Made[]> => {
        try {
          const things = await thingsOf(this.root, source, own + this.closures.of(source.file), this.cache);
          return things.map((thing) => ({ source, thing }));
        } catch (error) {
          this.mistakes.add(source.file, error instanceof Error ? error.message : String(error));
          return [];
        }
      }),
    );
    return all.flat();
  }

  /** Registers the assets' names and drops those whose path or name is taken. */
  private named(made: Made[]): Made[] {
    return made.filter(({ source, thing }) => {
      const mistake = this.names.add(source.bundle, thing);
      if (mistake) this.mistakes.add(source.file, mistake);
      return !mistake;
    });
  }

  /** Resolves the references in all assets but pictures, and groups them by bundle. */
  private link(made: Made[]): Map<string, Packed[]> {
    const components = new Set(this.components.keys());
    const bundles = new Map<string, Packed[]>([[MAIN, this.nameTables()]]);
    for (const { source, thing } of made) {
      const { kind } = thing;
      if (kind === 'frame') continue;
      const linked =
        kind === 'json' ? { ...thing, uses: [], mistakes: [] } : link(thing.content, source.bundle, this.names);
      const { content, uses, mistakes } = linked;
      if (kind === 'prefab' || kind === 'scene') mistakes.push(...checkNodes(content as PrefabNode, components));
      for (const mistake of mistakes) this.mistakes.add(source.file, mistake, thing.name);
      const bundle = bundles.get(source.bundle) ?? [];
      bundle.push({ ...thing, kind, content, uses });
      bundles.set(source.bundle, bundle);
    }
    return bundles;
  }

  private nameTables(): Packed[] {
    return Object.entries(this.names.tables()).map(([name, content]) => {
      return { kind: 'json', path: `jsons/${name}`, name, content, uses: [] };
    });
  }

  private loadOrder(stages: Made | undefined, made: Made[], packed: Map<string, Packed[]>): LoadOrder {
    const frames = made.filter(({ thing }) => thing.kind === 'frame');
    const order = new LoadOrder((stages?.thing.content ?? {}) as StageEntries, [
      ...[...packed].flatMap(([bundle, things]) => things.map(({ path, uses }) => ({ bundle, path, uses }))),
      ...frames.map(({ source, thing }) => ({ bundle: source.bundle, path: thing.path, uses: [] })),
    ]);
    for (const entry of order.unknown)
      this.mistakes.add(stages?.source.file ?? '', 'matches no asset or folder', entry);
    return order;
  }

  /** Returns the written file. */
  private writeStages(order: LoadOrder): string {
    const stages = order.files(({ bundle, path }) => {
      const files = ['index.json', ...filesOf(this.indexes.get(bundle) as BundleIndex, path)];
      return files.map((file) => `assets/${bundle}/${file}`);
    });
    const file = join(this.root, 'build/assets/stages.json');
    writeChanged(file, JSON.stringify(stages));
    return file;
  }

  /** Returns the files of the bundle. */
  private async write(name: string, frames: Made[], contents: Packed[], order: LoadOrder): Promise<string[]> {
    const out = join(this.root, 'build/assets', name);
    const pictures = frames.map(({ thing }) => thing);
    const entries = await packFrames(this.cache, pictures, order.stagesOf(name), out, (frame, reason) => {
      const file = frames.find(({ thing }) => thing === frame)?.source.file ?? name;
      this.mistakes.add(file, `cannot be drawn: ${reason}`, frame.name);
    });
    const { index, packs } = packBundle(name, contents, entries);
    this.indexes.set(name, index);
    packs.set('index.json', JSON.stringify(packIndex(index)));
    for (const [file, text] of packs) writeChanged(join(out, file), text);
    const files = [...new Set([...packs.keys(), ...[...entries.values()].map(({ atlas }) => atlas)])];
    for (const file of files) {
      const { size } = statSync(join(out, file));
      if (size > LARGEST_FILE)
        this.mistakes.add(`build/assets/${name}/${file}`, `${size} bytes are too many for one file`);
    }
    return files.map((file) => join(out, file));
  }
}

function removeOthers(folder: string, written: ReadonlySet<string>): void {
  for (const entry of readdirSync(folder, { recursive: true }) as string[]) {
    const file = join(folder, entry);
    if (!written.has(file) && statSync(file).isFile()) rmSync(file);
  }
}
