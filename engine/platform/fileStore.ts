/*
 * Keeps whole files as byte arrays under plain path strings, either in IndexedDB or in a map. Both
 * classes answer an absent path with null, which lets the search in `Files.downloaded` move on to
 * its next folder.
 */
import { createStore, del, get, keys, set, type UseStore } from 'idb-keyval';

/** Stores files on the device, by path. */
export interface FileStore {
  read(path: string): Promise<Uint8Array | null>;
  write(path: string, bytes: Uint8Array): Promise<void>;
  remove(path: string): Promise<void>;
  paths(): Promise<string[]>;
}

/** Stores files in IndexedDB. */
export class DeviceFiles implements FileStore {
  private opened: UseStore | null = null;

  async read(path: string): Promise<Uint8Array | null> {
    // idb-keyval gives undefined for an absent key; the interface promises null.
    return (await get<Uint8Array>(path, this.store)) ?? null;
  }

  write(path: string, bytes: Uint8Array): Promise<void> {
    return set(path, bytes, this.store);
  }

  remove(path: string): Promise<void> {
    return del(path, this.store);
  }

  paths(): Promise<string[]> {
    return keys<string>(this.store);
  }

  /** Opened lazily: most devices never download an update. */
  private get store(): UseStore {
    // Later calls reuse this handle, so all four methods work on the same database.
    this.opened ??= createStore('downloads', 'files');
    return this.opened;
  }
}

/** Stores files in memory, for tests. */
export class MemoryFiles implements FileStore {
  readonly files = new Map<string, Uint8Array>();

  async read(path: string): Promise<Uint8Array | null> {
    return this.files.get(path) ?? null;
  }

  async write(path: string, bytes: Uint8Array): Promise<void> {
    // Keeps the caller's array itself, not a copy: changing it afterwards changes the stored file.
    this.files.set(path, bytes);
  }

  async remove(path: string): Promise<void> {
    this.files.delete(path);
  }

  async paths(): Promise<string[]> {
    return [...this.files.keys()];
  }
}
