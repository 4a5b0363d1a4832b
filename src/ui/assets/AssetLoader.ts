import { type Bundle, bundles, http, report } from '#engine';

/** Loads whole bundles, and files from outside the game's own bundles. */
export const AssetLoader = {
  /** A bundle is loaded only once. */
  loadBundle: (name: string): Promise<Bundle> => bundles.load(name),

  /** Releases all assets of the bundle. */
  removeBundle: (name: string): void => bundles.remove(name),

  /** Downloads a file. A failure is reported, and `done` is not called. */
  loadRemote(
    url: string,
    done: (error: null, bytes: Uint8Array) => void,
    { seconds }: { seconds?: number } = {},
  ): void {
    AssetLoader.preLoadRemote(url, seconds).then(
      (bytes) => done(null, bytes),
      () => {},
    );
  },

  /** Downloads a file. A failure is reported, and the promise rejects. */
  async preLoadRemote(url: string, seconds?: number): Promise<Uint8Array> {
    try {
      const { status, body } = await http.send({ url, seconds });
      if (status !== 200) throw new Error(`status ${status}`);
      return body;
    } catch (error) {
      report(`download of ${url}`, error);
      throw error;
    }
  },
};
