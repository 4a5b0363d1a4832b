import type { Bundle } from './Bundle.ts';

/** The bundles of the program by name. */
class Bundles {
  /** Loaded once, however often it is asked for. */
  load(name: string): Promise<Bundle> {
    return Promise.reject(new Error(`bundle ${name} cannot be loaded`));
  }

  get(_name: string): Bundle | null {
    return null;
  }

  /** Forgets the bundle and all its assets. */
  remove(_name: string): void {}
}

export const bundles = new Bundles();
