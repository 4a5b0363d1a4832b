/*
 * Compiles the asset sources into one folder of packed JSON and atlases per bundle, listing the
 * problems of single assets instead of stopping at the first. Sources are read in parallel; the
 * later steps keep a fixed order, because references need the complete name registry, atlases need
 * the load order, and the stage list needs the indexes of the written bundles. The paths collected
 * on the way decide which older files are deleted. A `Build` holds this state in its fields and
 * serves a single run.
 */
import { readdirSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleIndex, PrefabNode } from '../../engine/assets/formats.ts';
import { packIndex } from '../../engine/assets/indexFile.ts';
import { packFrames } from './atlases.ts';
import { BuildErrors } from './BuildErrors.ts';
import { Cache } from './Cache.ts';
import { LoadOrder, type StageEntries } from './LoadOrder.ts';
import { Names, registeredComponents } from './names.ts';
import { filesOf, type Packed, packBundle } from './packs.ts';
import { LOAD_ORDER, readSource, type SourceAsset } from './readSource.ts';
import { checkNodes, link } from './references.ts';
import { Dependencies, findSources, type Source } from './sources.ts';
import { forgetStamp, stamp } from './stamp.ts';
import { typeErrors } from './typeErrors.ts';
import { viewTypes } from './views.ts';
import { writeChanged } from './writeChanged.ts';

export interface Result {
  /** "file: names: reason" */
  errors: string[];
  assets: number;
}

/** An asset and its source module. */
interface SourcedAsset {
  source: Source;
  asset: SourceAsset;
}

/** The bundle whose "jsons" hold the name tables. */
const MAIN = 'gameResource';
/**
 * Exactly 524,288 bytes still pass. Packs are normally cut at 480 KB, but an entry that cannot be
 * split may be larger, so the finished files are measured too.
 */
const LARGEST_FILE = 512 * 1024;

/** Compiles `assets` below `root` to `build/assets`. Valid assets are written even when others have errors. */
export const build = (root: string): Promise<Result> => new Build(root).run();

class Build {
  private readonly began = Date.now();
  private readonly sources: Source[];
  private readonly dependencies: Dependencies;
  private readonly cache: Cache;
  private readonly components: ReadonlyMap<string, string | undefined>;
  private readonly names = new Names();
  private readonly errors = new BuildErrors();
  private readonly indexes = new Map<string, BundleIndex>();

  constructor(private readonly root: string) {
    this.sources = findSources(root);
    this.dependencies = new Dependencies(root);
    this.cache = new Cache(root);
    this.components = registeredComponents(root);
  }

  async run(): Promise<Result> {
    const { root, errors } = this;
    // Not awaited until the assets are written, so the type check can overlap with the build.
    const byTypes = typeErrors(root);
    const all = await this.runSources();
    // The load order is read like an asset but taken out here, so it is neither named, packed nor
    // counted.
    const stages = all.find(({ asset }) => asset.path === LOAD_ORDER);
    const made = this.named(all.filter((one) => one !== stages));
    const packed = this.link(made);
    const order = this.loadOrder(stages, made, packed);
    const written = new Set<string>();
    // MAIN is listed even when no source belongs to it, since the name tables go there. The set
    // reduces one entry per asset to one per bundle.
    for (const bundle of new Set([MAIN, ...made.map(({ source }) => source.bundle)])) {
      const frames = made.filter(({ source, asset }) => source.bundle === bundle && asset.kind === 'frame');
      for (const file of await this.write(bundle, frames, packed.get(bundle) ?? [], order)) written.add(file);
    }
    written.add(this.writeStages(order));
    // Must follow the last addition to `written`: a file missing from the set is deleted even if
    // it is new.
    removeOthers(join(root, 'build/assets'), written);
    this.cache.sweep();
    const prefabs = made.filter(({ asset }) => asset.kind === 'prefab').map(({ asset }) => asset.content as PrefabNode);
    writeChanged(join(root, 'build/gen/views.ts'), viewTypes(prefabs, this.components));

    for (const { file, reason } of await byTypes) errors.add(file, reason);
    // A run with errors drops the stamp even though its valid assets are already on disk.
    if (errors.lines.length === 0) stamp(root, this.sources, this.dependencies, this.began, written);
    else forgetStamp(root);
    return { errors: errors.lines, assets: made.length };
  }

  private async runSources(): Promise<SourcedAsset[]> {
    const own = this.dependencies.of('tools/assets/readSource.ts');
    const all = await Promise.all(
      this.sources.map(async (source): Promise<SourcedAsset[]> => {
        try {
          const assets = await readSource(this.root, source, own + this.dependencies.of(source.file), this.cache);
          return assets.map((asset) => ({ source, asset }));
        } catch (error) {
          // Caught per source, so that one failure does not reject the `Promise.all` and lose the
          // assets of the others.
          this.errors.add(source.file, error instanceof Error ? error.message : String(error));
          return [];
        }
      }),
    );
    // `Promise.all` keeps the order of `sources` whichever read ends first, so timing has no
    // influence on which of two clashing assets `named` keeps: it is the earlier one.
    return all.flat();
  }

  /** Registers the assets' names and drops those whose path or name is taken. */
  private named(made: SourcedAsset[]): SourcedAsset[] {
    return made.filter(({ source, asset }) => {
      const problem = this.names.add(source.bundle, asset);
      if (problem) this.errors.add(source.file, problem);
      return !problem;
    });
  }

  /** Resolves the references in all assets but pictures, and groups them by bundle. */
  private link(made: SourcedAsset[]): Map<string, Packed[]> {
    const components = new Set(this.components.keys());
    const bundles = new Map<string, Packed[]>([[MAIN, this.nameTables()]]);
    for (const { source, asset } of made) {
      const { kind } = asset;
      if (kind === 'frame') continue;
      // Content of kind `json` passes through as it is: strings in it that look like references
      // stay unresolved, and it counts as using nothing.
      const linked =
        kind === 'json' ? { ...asset, uses: [], errors: [] } : link(asset.content, source.bundle, this.names);
      const { content, uses, errors } = linked;
      if (kind === 'prefab' || kind === 'scene') errors.push(...checkNodes(content as PrefabNode, components));
      for (const problem of errors) this.errors.add(source.file, problem, asset.name);
      const bundle = bundles.get(source.bundle) ?? [];
      // `kind` is repeated for its narrowed type: `Packed` excludes frames, which the spread asset
      // alone would still allow. Assets with errors are packed too.
      bundle.push({ ...asset, kind, content, uses });
      bundles.set(source.bundle, bundle);
    }
    return bundles;
  }

  private nameTables(): Packed[] {
    return Object.entries(this.names.tables()).map(([name, content]) => {
      return { kind: 'json', path: `jsons/${name}`, name, content, uses: [] };
    });
  }

  private loadOrder(stages: SourcedAsset | undefined, made: SourcedAsset[], packed: Map<string, Packed[]>): LoadOrder {
    // Frames are not in `packed`, so they join the list separately, with no references of their
    // own.
    const frames = made.filter(({ asset }) => asset.kind === 'frame');
    const order = new LoadOrder((stages?.asset.content ?? {}) as StageEntries, [
      ...[...packed].flatMap(([bundle, assets]) => assets.map(({ path, uses }) => ({ bundle, path, uses }))),
      ...frames.map(({ source, asset }) => ({ bundle: source.bundle, path: asset.path, uses: [] })),
    ]);
    for (const entry of order.unknown) this.errors.add(stages?.source.file ?? '', 'matches no asset or folder', entry);
    return order;
  }

  /** Returns the written file. */
  private writeStages(order: LoadOrder): string {
    // An asset needs its bundle's index besides its packs or atlas: one in the pack `jsons.json`
    // of `gameResource` gives `assets/gameResource/index.json` and
    // `assets/gameResource/jsons.json`. The index exists because `run` writes all bundles first.
    const stages = order.files(({ bundle, path }) => {
      const files = ['index.json', ...filesOf(this.indexes.get(bundle) as BundleIndex, path)];
      return files.map((file) => `assets/${bundle}/${file}`);
    });
    const file = join(this.root, 'build/assets/stages.json');
    writeChanged(file, JSON.stringify(stages));
    return file;
  }

  /** Returns the files of the bundle. */
  private async write(name: string, frames: SourcedAsset[], contents: Packed[], order: LoadOrder): Promise<string[]> {
    const out = join(this.root, 'build/assets', name);
    const pictures = frames.map(({ asset }) => asset);
    const entries = await packFrames(this.cache, pictures, order.stagesOf(name), out, (frame, reason) => {
      const file = frames.find(({ asset }) => asset === frame)?.source.file ?? name;
      this.errors.add(file, `cannot be drawn: ${reason}`, frame.name);
    });
    const { index, packs } = packBundle(name, contents, entries);
    this.indexes.set(name, index);
    // Added to the packs so that it is written, measured and returned like them.
    packs.set('index.json', JSON.stringify(packIndex(index)));
    for (const [file, text] of packs) writeChanged(join(out, file), text);
    const files = [...new Set([...packs.keys(), ...[...entries.values()].map(({ atlas }) => atlas)])];
    for (const file of files) {
      const { size } = statSync(join(out, file));
      if (size > LARGEST_FILE)
        this.errors.add(`build/assets/${name}/${file}`, `${size} bytes are too many for one file`);
    }
    return files.map((file) => join(out, file));
  }
}

function removeOthers(folder: string, written: ReadonlySet<string>): void {
  for (const entry of readdirSync(folder, { recursive: true }) as string[]) {
    const file = join(folder, entry);
    // The listing includes folders; they stay, even when they end up empty.
    if (!written.has(file) && statSync(file).isFile()) rmSync(file);
  }
}
