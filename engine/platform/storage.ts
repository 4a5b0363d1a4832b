import { report } from '../core/report.ts';

/** Where texts are kept by key; `localStorage` has this shape. */
export interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** Keeps texts until the program ends, where the device offers nothing better. */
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

/** A browser may forbid the mere look at its storage. */
function deviceStore(): TextStore {
  try {
    return globalThis.window?.localStorage ?? new MemoryStore();
  } catch {
    return new MemoryStore();
  }
}

/** Texts that outlive the program. */
class Storage {
  /** Tests put a fresh one here. */
  store = deviceStore();

  get(key: string): string | null {
    return this.store.getItem(key);
  }

  /** False when the text could not be kept, because the device is full; the old text is still there then. */
  set(key: string, text: string): boolean {
    try {
      this.store.setItem(key, text);
      return true;
    } catch (error) {
      report(`storage of ${key}, ${text.length} letters`, error);
      return false;
    }
  }

  remove(key: string): void {
    this.store.removeItem(key);
  }
}

export const storage = new Storage();
