import { pictures } from '../draw/pictures.ts';
import { files } from '../platform/files.ts';
import type { Progress } from './Bundle.ts';
import type { StageFiles } from './formats.ts';

const LIST = 'assets/stages.json';
/** Requests at a time. A browser opens six connections to a server; the others stay free for the game's requests. */
const WAITING_REQUESTS = 4;
const BACKGROUND_REQUESTS = 3;

const isAtlas = (address: string): boolean => !address.endsWith('.json');

/**
 * Fetches files before they are needed, in the stages that the asset compiler derives from `loadOrder.ts`. This only
 * saves time: a file that fails here is fetched again, and its failure reported, when an asset needs it. Without a
 * renderer nothing can appear late, so `load` and `fetchInBackground` do nothing.
 */
class Stages {
  private list: Promise<StageFiles> | null = null;

  /** Starts the downloads of a stage, also before the renderer exists. Resolves once they are started. */
  async request(stage: string): Promise<void> {
    for (const address of (await this.files())[stage] ?? []) files.prefetch(address).catch(() => {});
  }

  /** Fetches the files of these stages and decodes their atlases. Never rejects. */
  async load(names: readonly string[], onProgress?: Progress): Promise<void> {
    if (!pictures.loader) return;
    const list = await this.files();
    const addresses = names.flatMap((name) => list[name] ?? []);
    const decoding: Promise<void>[] = [];
    let done = 0;
    await fetchAll(addresses, WAITING_REQUESTS, (address) => {
      if (isAtlas(address)) decoding.push(pictures.load(address).catch(() => {}));
      onProgress?.(++done, addresses.length);
    });
    await Promise.all(decoding);
  }

  /** Fetches all remaining files in the order of the stages. An atlas stays compressed until it is used. Never rejects. */
  async fetchInBackground(): Promise<void> {
    if (pictures.loader) await fetchAll(Object.values(await this.files()).flat(), BACKGROUND_REQUESTS);
  }

  private files(): Promise<StageFiles> {
    this.list ??= files.json<StageFiles>(LIST).catch(() => {
      this.list = null;
      return {};
    });
    return this.list;
  }
}

async function fetchAll(addresses: string[], requests: number, onFetched?: (address: string) => void): Promise<void> {
  const queue = addresses.values();
  const work = async (): Promise<void> => {
    for (const address of queue) {
      const fetched = isAtlas(address) ? pictures.fetch(address) : files.prefetch(address);
      await fetched.then(
        () => onFetched?.(address),
        () => {},
      );
    }
  };
  await Promise.all(Array.from({ length: requests }, work));
}

export const stages = new Stages();
