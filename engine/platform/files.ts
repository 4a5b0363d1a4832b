import { DeviceFiles, type FileStore } from './fileStore.ts';
import { storage } from './storage.ts';

/** Storage key of the folders that are searched before the shipped files, as a JSON array. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';

/** Reads the files that the program was shipped with. Rejects with the address when one is missing. */
export interface FileSource {
  read(address: string): Promise<Uint8Array>;
}

const overHttp: FileSource = {
  async read(address) {
    const reply = await fetch(address).catch((error) => {
      throw new Error(`${address}: ${error.message}`);
    });
    if (!reply.ok) throw new Error(`${address}: the server answered ${reply.status}`);
    return new Uint8Array(await reply.arrayBuffer());
  },
};

/**
 * The only access to the program's own files. Addresses are relative to its folder: "assets/gameResource/index.json".
 * Downloaded files take precedence over the shipped ones.
 */
class Files {
  /** The shipped files; tests read from disk. */
  source = overHttp;
  /** The downloaded files. */
  store: FileStore = new DeviceFiles();
  private folders: readonly string[] | null = null;
  /** Prefetched files, until their first `read`. */
  private readonly prefetched = new Map<string, Promise<Uint8Array>>();
  private readonly wasRead = new Set<string>();

  /** Folders of downloaded files in search order; stored for the next start. */
  get searchPaths(): readonly string[] {
    this.folders ??= readPaths();
    return this.folders;
  }

  set searchPaths(paths: readonly string[]) {
    this.folders = paths;
    this.remember();
  }

  /** Stores the search paths for the next start; returns false if the device's storage refuses. */
  remember(): boolean {
    return storage.set(SEARCH_PATHS, JSON.stringify(this.searchPaths));
  }

  read(address: string): Promise<Uint8Array> {
    const early = this.prefetched.get(address);
    this.prefetched.delete(address);
    this.wasRead.add(address);
    return early ?? this.fetch(address);
  }

  /** Fetches a file and keeps it for its first `read`. Does nothing for a file that was read before. */
  async prefetch(address: string): Promise<void> {
    if (this.wasRead.has(address)) return;
    const bytes = this.prefetched.get(address) ?? this.fetch(address);
    this.prefetched.set(address, bytes);
    await bytes.catch((error) => {
      this.prefetched.delete(address);
      throw error;
    });
  }

  async json<T>(address: string): Promise<T> {
    const text = new TextDecoder().decode(await this.read(address));
    try {
      return JSON.parse(text);
    } catch (error) {
      throw new Error(`${address}: ${(error as Error).message}`);
    }
  }

  /** The downloaded file of that address, if there is one. */
  async downloaded(address: string): Promise<Uint8Array | null> {
    for (const folder of this.searchPaths) {
      const bytes = await this.store.read(`${folder}/${address}`);
      if (bytes) return bytes;
    }
    return null;
  }

  private async fetch(address: string): Promise<Uint8Array> {
    return (await this.downloaded(address)) ?? this.source.read(address);
  }
}

function readPaths(): string[] {
  try {
    const paths = JSON.parse(storage.get(SEARCH_PATHS) ?? '[]');
    return Array.isArray(paths) ? paths.filter((path) => typeof path === 'string') : [];
  } catch {
    return [];
  }
}

export const files = new Files();
