/** Where texts are kept by key. `localStorage` has this shape. */
export interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** Texts that outlive the program. */
class Storage {
  /** Tests put a store of their own here. */
  store: TextStore | null = null;

  get(_key: string): string | null {
    return null;
  }

  /** False when the text could not be kept: the device is full or forbids it. */
  set(_key: string, _text: string): boolean {
    return false;
  }

  remove(_key: string): void {}
}

export const storage = new Storage();
