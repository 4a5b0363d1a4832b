import { type Timer, timers } from '../core/timers.ts';
import { DeviceFiles, type FileStore } from './fileStore.ts';
import { storage } from './storage.ts';

/** Storage key of the folders that are searched before the shipped files, as a JSON array. */
const SEARCH_PATHS = 'HotUpdateSearchPaths';

/** Milliseconds between two attempts to fetch a file from an unreachable server. */
const RETRY_MS = 2000;
/** Seconds that loading may still take after a failed fetch, which may have been for some other file. */
const GRACE_SECONDS = 1;
/** HTTP statuses of a proxy whose server is down or overloaded. */
const UNAVAILABLE = [502, 503, 504];

/** A file could not be fetched because the connection or the server is down; a later attempt may succeed. */
export class UnreachableError extends Error {}

/** Reads the files that the program was shipped with. Rejects with the address when one is missing. */
export interface FileSource {
  read(address: string): Promise<Uint8Array>;
}

const overHttp: FileSource = {
  async read(address) {
    const fail = (error: Error): never => {
      // In a packaged application, `fetch` rejects in the same way for a file that does not exist.
      const isRemote = globalThis.location?.protocol.startsWith('http');
      throw new (isRemote ? UnreachableError : Error)(`${address}: ${error.message}`);
    };
    const reply = await fetch(address).catch(fail);
    if (UNAVAILABLE.includes(reply.status)) fail(new Error(`the server answered ${reply.status}`));
    if (!reply.ok) throw new Error(`${address}: the server answered ${reply.status}`);
    return new Uint8Array(await reply.arrayBuffer().catch(fail));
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
  /** Each starts the next attempt of a fetch that waits for the connection. */
  private readonly retries = new Set<() => void>();
  private readonly outageListeners = new Set<(error: UnreachableError) => void>();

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

  /**
   * For loading that the player waits for: retries all waiting fetches now, and rejects if the server turns out to be
   * unreachable before `loading` settles. The fetches go on in the background.
   */
  unlessUnreachable<T>(loading: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      let grace: Timer | undefined;
      const onOutage = (error: UnreachableError): void => {
        grace ??= timers.after(GRACE_SECONDS, () => reject(error));
      };
      this.outageListeners.add(onOutage);
      loading.then(resolve, reject).finally(() => {
        grace?.dispose();
        this.outageListeners.delete(onOutage);
      });
      for (const retry of this.retries) retry();
    });
  }

  /** Keeps trying while the server is unreachable, so that no asset cache ever holds the result of an outage. */
  private async fetch(address: string): Promise<Uint8Array> {
    const downloaded = await this.downloaded(address);
    if (downloaded) return downloaded;
    for (;;) {
      try {
        return await this.source.read(address);
      } catch (error) {
        if (!(error instanceof UnreachableError)) throw error;
        for (const listener of this.outageListeners) listener(error);
        await this.nextAttempt();
      }
    }
  }

  private nextAttempt(): Promise<void> {
    return new Promise((resolve) => {
      const retry = (): void => {
        clearTimeout(timeout);
        this.retries.delete(retry);
        resolve();
      };
      const timeout = setTimeout(retry, RETRY_MS);
      this.retries.add(retry);
    });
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
