import { report } from '../core/report.ts';
import { pictures } from '../draw/pictures.ts';
import { SpriteFrame } from '../draw/SpriteFrame.ts';
import { files } from '../platform/files.ts';
import type { Asset } from './Asset.ts';
import { addressesIn, parseAddress } from './addresses.ts';
import type { AssetEntry, BundleIndex, FrameEntry, PackedEntry } from './formats.ts';
import { assetKinds } from './kinds.ts';
import { placeholder } from './placeholder.ts';
import { unpackPrefabs } from './prefabPack.ts';
import { unpackRows } from './rows.ts';

export type Progress = (done: number, total: number) => void;

/** Gives a bundle access to the other bundles that its assets reference. */
export interface BundleRegistry {
  load(name: string): Promise<Bundle>;
  get(name: string): Bundle | null;
}

type Pack = Record<string, unknown>;

/** One walk through the dependencies of an asset. */
interface Walk {
  /** The assets visited so far: references may form cycles. */
  seen: Set<string>;
  withPictures: boolean;
}

/** Maps a fetch error to the address of the file that caused it. */
const failedFiles = new WeakMap<object, string>();
/** Addresses of the assets and files whose failure has been reported, shared by all bundles. */
const reported = new Set<string>();

/** The assets of one folder of `build/assets`, by path. Each file is fetched only once. */
export class Bundle {
  private readonly assets = new Map<string, Asset>();
  /** Paths whose files were all fetched, atlases included. */
  private readonly complete = new Set<string>();
  private readonly packs = new Map<string, Pack>();
  /** Files that are loaded or loading. */
  private readonly fetched = new Map<string, Promise<void>>();
  /** Atlases are freed only with the bundle, because the engine does not track which frames are still shown. */
  private readonly atlases = new Set<string>();

  constructor(
    readonly name: string,
    readonly index: BundleIndex,
    private readonly registry: BundleRegistry,
  ) {}

  /** Loads an asset and everything it references. Rejects with an error that contains the address. */
  async load<T extends Asset>(path: string): Promise<T> {
    if (!this.complete.has(path)) await this.preload(path);
    return this.make(path) as T;
  }

  /** Loads a frame. On failure it reports the error once and returns a placeholder. */
  async loadFrame(path: string): Promise<SpriteFrame> {
    try {
      return await this.load<SpriteFrame>(path);
    } catch (error) {
      this.reportOnce(path, error);
      return placeholder('frame') as SpriteFrame;
    }
  }

  /** Returns the asset if it is usable now, or null. A frame is usable as soon as its atlas has been downloaded. */
  get<T extends Asset>(path: string): T | null {
    const entry = this.index.assets[path];
    if (entry?.kind === 'frame' && pictures.has(this.address(entry.atlas))) return this.make(path) as T;
    return (this.assets.get(path) as T | undefined) ?? null;
  }

  /**
   * Loads all assets below a folder, in the order of the index; one that fails is reported and left out. With
   * `withPictures` off it does not fetch their atlases: each is fetched when it is first drawn, unless it was prefetched.
   */
  async loadFolder<T extends Asset>(folder: string, onProgress?: Progress, { withPictures = true } = {}): Promise<T[]> {
    const paths = this.paths(folder);
    let done = 0;
    const loaded = await Promise.all(
      paths.map(async (path) => {
        const asset = await this.fetch(path, { seen: new Set(), withPictures })
          .then(() => this.make(path) as T)
          .catch((error) => this.reportOnce(path, error));
        onProgress?.(++done, paths.length);
        return asset;
      }),
    );
    return loaded.filter((asset) => asset !== null);
  }

  /** Fetches the files of the asset and its dependencies without creating it. */
  async preload(path: string): Promise<void> {
    await this.fetch(path, { seen: new Set(), withPictures: true });
    this.complete.add(path);
  }

  has(path: string): boolean {
    return Object.hasOwn(this.index.assets, path);
  }

  /** The paths of all assets below a folder, loaded or not. */
  paths(folder = ''): string[] {
    const start = folder ? `${folder}/` : '';
    return Object.keys(this.index.assets).filter((path) => path.startsWith(start));
  }

  /** Drops all cached assets and frees the atlases. */
  clear(): void {
    for (const atlas of this.atlases) pictures.free(this.address(atlas));
    for (const asset of this.assets.values()) asset._forget = null;
    for (const map of [this.assets, this.complete, this.packs, this.fetched, this.atlases]) map.clear();
    reported.clear();
  }

  // ---- files -------------------------------------------------------------------------------------------------------

  /** Fetches the files of an asset and of all assets that it references. */
  private async fetch(path: string, walk: Walk): Promise<void> {
    const key = `${this.name}:${path}`;
    if (walk.seen.has(key) || this.complete.has(path)) return;
    walk.seen.add(key);
    const entry = this.entry(path);
    if (entry.kind === 'frame') return walk.withPictures ? this.atlas(entry.atlas) : undefined;
    await Promise.all(packsOf(entry).map((file) => this.pack(file)));
    if (entry.kind === 'json') return;
    const references = [...addressesIn(this.content(path, entry))];
    await Promise.all(references.map((text) => this.fetchReference(text, walk)));
  }

  private async fetchReference(text: string, walk: Walk): Promise<void> {
    const { bundle, path } = parseAddress(text);
    try {
      const owner = bundle ? await this.registry.load(bundle) : this;
      await owner.fetch(path, walk);
    } catch (error) {
      this.reportOnce(text, error);
    }
  }

  private atlas(file: string): Promise<void> {
    this.atlases.add(file);
    return this.once(file, () => pictures.load(this.address(file)));
  }

  private pack(file: string): Promise<void> {
    return this.once(file, async () => {
      this.packs.set(file, unpackPrefabs(await files.json<Pack>(this.address(file))));
    });
  }

  private once(file: string, work: () => Promise<void>): Promise<void> {
    let result = this.fetched.get(file);
    if (!result) {
      result = work();
      this.fetched.set(file, result);
      result.catch((error) => {
        this.fetched.delete(file);
        failedFiles.set(error, this.address(file));
      });
    }
    return result;
  }

  private address(file: string): string {
    return `assets/${this.name}/${file}`;
  }

  private entry(path: string): AssetEntry {
    const entry = this.has(path) ? this.index.assets[path] : undefined;
    if (!entry) throw new Error(`assets/${this.name} has no ${path}`);
    return entry;
  }

  private content(path: string, entry: PackedEntry): unknown {
    const parts = packsOf(entry).map((file) => {
      const part = this.packs.get(file)?.[path];
      if (part === undefined) throw new Error(`${this.address(file)} does not hold ${path}`);
      return entry.kind === 'json' ? unpackRows(part) : part;
    });
    return parts.length === 1 ? parts[0] : parts.flat();
  }

  // ---- assets ------------------------------------------------------------------------------------------------------

  /** Returns the cached asset, or creates it from the fetched files. */
  private make(path: string): Asset {
    const ready = this.assets.get(path);
    if (ready) return ready;
    const entry = this.entry(path);
    const name = path.slice(path.lastIndexOf('/') + 1);
    const asset = entry.kind === 'frame' ? this.makeFrame(name, entry) : this.makePacked(name, path, entry);
    asset.path = path;
    asset.bundle = this.name;
    this.assets.set(path, asset);
    return asset;
  }

  private makeFrame(name: string, entry: FrameEntry): SpriteFrame {
    const { atlas } = entry;
    const frame = new SpriteFrame(name, this.address(atlas), entry);
    this.atlases.add(atlas);
    frame.requestAtlas = () => this.atlas(atlas).catch((error) => this.reportOnce(atlas, error));
    frame._forget = () => this.assets.delete(frame.path);
    return frame;
  }

  private makePacked(name: string, path: string, entry: PackedEntry): Asset {
    const held: Asset[] = [];
    const find = (text: string): Asset | null => {
      const asset = this.find(text);
      if (asset) held.push(asset.addRef());
      return asset;
    };
    const asset = assetKinds.make(entry.kind, name, this.content(path, entry), find);
    asset._forget = () => {
      this.assets.delete(path);
      for (const one of held.splice(0)) one.release();
    };
    return asset;
  }

  private find(text: string): Asset | null {
    const { kind, bundle, path } = parseAddress(text);
    try {
      const owner = bundle ? this.registry.get(bundle) : this;
      if (!owner) throw new Error(`bundle ${bundle} is not loaded`);
      return owner.make(path);
    } catch (error) {
      this.reportOnce(text, error);
      return placeholder(kind);
    }
  }

  /** Reports a failure once per asset, and a broken file only once for all assets in it. */
  private reportOnce(address: string, error: unknown): null {
    const asset = `${this.name}:${address}`;
    const cause = failedFiles.get(error as object) ?? asset;
    if (!reported.has(cause) && !reported.has(asset)) report(`asset ${asset}`, error);
    reported.add(cause).add(asset);
    return null;
  }
}

const packsOf = (entry: PackedEntry): string[] => [entry.pack, ...(entry.more ?? [])];
