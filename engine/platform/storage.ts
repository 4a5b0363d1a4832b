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

/** Replaces the storage of a browser that keeps nothing: it lasts until the page is closed. */
class PageStore extends MemoryStore {}

function deviceStore(): TextStore {
  if (!globalThis.window) return new MemoryStore();
  try {
    return window.localStorage ?? new PageStore();
  } catch {
    return new PageStore(); // the player has blocked cookies
  }
}

/** Persistent strings by key. */
class Storage {
  /** Tests replace it. */
  store = deviceStore();

  get(key: string): string | null {
    return this.store.getItem(key);
  }

  /** Returns false if the text will be gone after a restart. If the device's storage is full, the old value remains. */
  set(key: string, text: string): boolean {
    try {
      this.store.setItem(key, text);
      return !(this.store instanceof PageStore);
    } catch (error) {
      report(`storage of ${key}, ${text.length} characters`, error);
      return false;
    }
  }

  remove(key: string): void {
    this.store.removeItem(key);
  }

  /** Calls `listener` with the key of each text that another page of the game stores. */
  onOtherPage(listener: (key: string) => void): void {
    globalThis.window?.addEventListener('storage', ({ key, newValue }) => {
      if (key !== null && newValue !== null) listener(key);
    });
  }
}

export const storage = new Storage();
