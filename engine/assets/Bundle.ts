import type { Asset } from './Asset.ts';
import type { BundleIndex } from './formats.ts';

export type Progress = (done: number, total: number) => void;

/** A folder of `build/assets`: its assets by path. Each file is fetched once, whoever asks for it. */
export class Bundle {
  constructor(
    readonly name: string,
    readonly index: BundleIndex,
  ) {}

  /** Resolves at once when the asset is loaded already. Rejects with an error that holds the address. */
  load<T extends Asset>(_path: string): Promise<T> {
    return Promise.reject(new Error('not loaded'));
  }

  /** What is loaded already, or null. */
  get<T extends Asset>(_path: string): T | null {
    return null;
  }

  /** Everything below a folder, in the order of the paths. What cannot be loaded is reported and left out. */
  loadFolder<T extends Asset>(_folder: string, _onProgress?: Progress): Promise<T[]> {
    return Promise.resolve([]);
  }

  /** Fetches what the asset needs, without making it. */
  preload(_path: string): Promise<void> {
    return Promise.resolve();
  }

  has(path: string): boolean {
    return path in this.index.assets;
  }

  /** The paths of all assets below a folder, loaded or not. */
  paths(folder = ''): string[] {
    const start = folder ? `${folder}/` : '';
    return Object.keys(this.index.assets).filter((path) => path.startsWith(start));
  }
}
