import { report } from '../core/report.ts';

/** A string store by key, with the interface of `localStorage`. */
export interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** An in-memory store, for tests and for devices without persistent storage. */
export class MemoryStore implements TextStore {
  private readonly texts = new Map<string, string>();

  getItem(key: string): string | null {
    return this.texts.get(key) ?? null;
  }

  setItem(key: string, text: string): void {
    this.texts.set(key, text);
  }

  removeItem(key: string): void {
    this.texts.delete(key);
  }
}

/** In some browsers even reading `localStorage` throws. */
function deviceStore(): TextStore {
  try {
    return globalThis.window?.localStorage ?? new MemoryStore();
  } catch {
    return new MemoryStore();
  }
}

/** Persistent strings by key. */
class Storage {
  /** Tests replace it. */
  store = deviceStore();

  get(key: string): string | null {
    return this.store.getItem(key);
  }

  /** Returns false if the device's storage is full; the old value then remains. */
  set(key: string, text: string): boolean {
    try {
      this.store.setItem(key, text);
      return true;
    } catch (error) {
      report(`storage of ${key}, ${text.length} characters`, error);
      return false;
    }
  }

  remove(key: string): void {
    this.store.removeItem(key);
  }
}

export const storage = new Storage();
